/*
 * Holds a player's battle statistics as stored counters, with one BattleRecord per battle type
 * that nests usage counts per card and per tower.
 */
namespace Qel.Shared.User;

/// <summary>Battle statistics of one battle type.</summary>
[Record]
public partial class BattleRecord
{
    public BattleType BattleType { get; set; }
    /// <summary>
    /// Stored on its own and not computed from WinCount and LoseCount, so code that changes one has
    /// to keep the others in step.
    /// </summary>
    public long BattleCount { get; set; }
    public long WinCount { get; set; }
    public long LoseCount { get; set; }
    /// <summary>Wins in a row now.</summary>
    public long WinStreak { get; set; }
    /// <summary>
    /// Highest WinStreak reached, so it must not drop when the running streak goes back to 0.
    /// </summary>
    public long MaxWinStreak { get; set; }
    /// <summary>Losses in a row now.</summary>
    public long LoseStreak { get; set; }
    public long MaxLoseStreak { get; set; }
    public long BaseDestroyCount { get; set; }
    public long AllBaseDestroyWinCount { get; set; }
    public long AllBaseDefenceWinCount { get; set; }
    public long TowerBreak { get; set; }
    public long FirstTowerBreak { get; set; }
    /// <summary>
    /// Null is possible, as for TowerDetails.
    /// </summary>
    public BattleDetailCardRecord[]? CardDetails { get; set; }
    public BattleDetailTowerRecord[]? TowerDetails { get; set; }
}

[Record]
public partial class BattleDetailCardRecord
{
    public long CardId { get; set; }
    public long UseCount { get; set; }
    public long NicePlayCount { get; set; }
    public long DrawCount { get; set; }
}

[Record]
public partial class BattleDetailTowerRecord
{
    public long TowerId { get; set; }
    public long UseCount { get; set; }
}
