namespace Qel.Shared.User;

[Record]
public partial class MasteryData
{
    /// <summary>Mastery gains still possible today.</summary>
    public long TodaysRemainCnt { get; set; }
    public CardMastery[]? CardMasteryDatas { get; set; }
}

[Record]
public partial class CardMastery
{
    public long CardId { get; set; }
    public long MasteryLevel { get; set; }
    /// <summary>Points the server counts now.</summary>
    public long CrntMasteryPoint { get; set; }
    /// <summary>Every point gained; the level gauge derives from it.</summary>
    public long TotalMasteryPoint { get; set; }
}

/// <summary>Card pack from which one card is still to be picked.</summary>
[Record]
public partial class ChoiceData
{
    public long CardpackId { get; set; }
    /// <summary>Candidate cards.</summary>
    public long[]? CardIdList { get; set; }
    /// <summary>0: pick still open.</summary>
    public int Opend { get; set; }
}
