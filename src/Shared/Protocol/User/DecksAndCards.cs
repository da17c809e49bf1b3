namespace Qel.Shared.User;

[Record]
public partial class CardData
{
    /// <summary>MstCardRecord id.</summary>
    public long CardId { get; set; }
    public int Level { get; set; }
}

[Record]
public partial class TowerData
{
    /// <summary>MstCardRecord id of the tower card.</summary>
    public long TowerId { get; set; }
    public int Level { get; set; }
    /// <summary>Lane; only the battle tutorial fills it.</summary>
    public int TowerLaneId { get; set; }
}

[Record]
public partial class DeckData
{
    /// <summary>Eight slots in order.</summary>
    public CardData[]? Cards { get; set; }
    public TowerData? Tower { get; set; }
}

/// <summary>One slot of the stamp set.</summary>
[Record]
public partial class StampDeckData
{
    public long StampId { get; set; }
    /// <summary>Slot from 0.</summary>
    public byte Idx { get; set; }
}

/// <summary>Crafts of one card.</summary>
[Record]
public partial class CraftCardCntData
{
    public long CardId { get; set; }
    /// <summary>Crafts made so far.</summary>
    public int Cnt { get; set; }
}
