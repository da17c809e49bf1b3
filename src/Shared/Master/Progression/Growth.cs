namespace Qel.Shared.Master;

/// <summary>Experience needed per player level.</summary>
[MasterTable("mst_player_grow_materal")]
public partial class MstPlayerGrowMateralRecord : IMasterRecord
{
    /// <summary>Player level.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Total, counted from the start.</summary>
    public int Exp { get; set; }
}

/// <summary>Player experience earned by levelling cards.</summary>
[MasterTable("mst_exp_card_grow")]
public partial class MstExpCardGrowRecord : IMasterRecord
{
    /// <summary>Card level reached.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public float Exp { get; set; }
}

[MasterTable("mst_rarity")]
public partial class MstRarityRecord : IMasterRecord
{
    /// <summary>MstRarityEnum value.</summary>
    public long Id { get; set; }
    /// <summary>Short code inside sprite names.</summary>
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
}

/// <summary>Mastery gain, as standing setting or bonus period.</summary>
[MasterTable("mst_mastery_base")]
public partial class MstMasteryBaseRecord : IDatedRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    /// <summary>True = standing setting.</summary>
    public MstBoolEnum IsDefault { get; set; }
    public DateTime Start { get; set; }
    public DateTime End { get; set; }
    public int DailyCount { get; set; }
    /// <summary>Points per battle.</summary>
    public int GetMasteryPt { get; set; }
    public int ItemTypeWhenTeamUnit { get; set; }
    public int ItemIdWhenTeamUnit { get; set; }
    public int ItemCountWhenTeamUnit { get; set; }
    /// <summary>Notice during a bonus period.</summary>
    [Localized("Text", JsonPosition = 12)]
    public string? _text;

    DateTime IDatedRecord.StartTime { get => Start; set => Start = value; }

    DateTime IDatedRecord.EndTime { get => End; set => End = value; }
}

/// <summary>Mastery level of one card rarity.</summary>
[MasterTable("mst_mastery_rarity_table")]
public partial class MstMasteryRarityTableRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    /// <summary>MstRarityEnum value.</summary>
    public long Rarity { get; set; }
    public int MasteryLevel { get; set; }
    /// <summary>Points from this level to the next.</summary>
    public int MasterdPoint { get; set; }
    /// <summary>Cards given on completion.</summary>
    public int RewardCount { get; set; }
    /// <summary>Above 0: highest level.</summary>
    public int IsStopper { get; set; }
    /// <summary>Above 0: starts over endlessly.</summary>
    public int IsRepeat { get; set; }
}

public enum MstRarityEnum
{
    INVALID,
    N,
    R,
    SR,
    HR,
}
