namespace Qel.Shared.Master;

/// <summary>Hand, stamp and rate settings of a battle.</summary>
[MasterTable("mst_battle_rule")]
public partial class MstBattleRuleRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Seconds until the hand's next card is ready.</summary>
    public float NextcardCt { get; set; }
    /// <summary>MP that may be missing on a deploy.</summary>
    public float ShortcostBorder { get; set; }
    /// <summary>Seconds between a player's stamps.</summary>
    public int BtlchatCt { get; set; }
    /// <summary>Stamps of a player per battle.</summary>
    public int BtlchatNumMax { get; set; }
    /// <summary>Seconds for stamps after the battle.</summary>
    public float BtlchatTime { get; set; }
    /// <summary>Seconds between stamps of the audience.</summary>
    public int LivechatCt { get; set; }
    /// <summary>Stamps of an audience member.</summary>
    public int LivechatNumMax { get; set; }
    /// <summary>Simulation only.</summary>
    public int DebuffDuplicate { get; set; }
    /// <summary>Simulation only.</summary>
    public int BuffDuplicate { get; set; }
    public float UnitspdRateMin { get; set; }
    public float UnitspdRateMax { get; set; }
    public float AtkspdRateMin { get; set; }
    public float AtkspdRateMax { get; set; }
    public float PushspdRate { get; set; }
}

/// <summary>Clock, MP, minion and victory settings of a battle.</summary>
[MasterTable("mst_mode_rule")]
public partial class MstModeRuleRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Simulation only.</summary>
    public int FixedRank { get; set; }
    /// <summary>Simulation only.</summary>
    public int TagRankRule { get; set; }
    public int DeckRuleId { get; set; }
    /// <summary>Regular length in seconds.</summary>
    public int Time { get; set; }
    /// <summary>Overtime in seconds.</summary>
    public int ExtraTime { get; set; }
    /// <summary>Elapsed second of the mid-battle stop.</summary>
    public int PauseStarttime { get; set; }
    /// <summary>Duration of the stop.</summary>
    public float PauseTime { get; set; }
    /// <summary>Elapsed second of the first change.</summary>
    public int MinionIntervalChangeTime { get; set; }
    /// <summary>Size of the first change, 0 for none.</summary>
    public float MinionIntervalBuff { get; set; }
    /// <summary>Elapsed second of the second change.</summary>
    public int MinionIntervalChangeTime2 { get; set; }
    /// <summary>Size of the second change, 0 for none.</summary>
    public float MinionIntervalBuff2 { get; set; }
    /// <summary>Broken towers needed to win.</summary>
    public int WinBreakTower { get; set; }
    public int WinKeepTower { get; set; }
    public int WinBreakAlltower { get; set; }
    /// <summary>Unit whose defeat wins.</summary>
    public int WinCrushUnitid { get; set; }
    /// <summary>MP at the start.</summary>
    public float MpInit { get; set; }
    /// <summary>MP gain setting before the first step.</summary>
    public float MpAddSeconds0 { get; set; }
    /// <summary>Moment of step 1 in the simulation.</summary>
    public float MpAddTime1 { get; set; }
    /// <summary>Elapsed second at which step 1 is announced.</summary>
    public float MpAddTimeView1 { get; set; }
    /// <summary>MP gain setting after step 1.</summary>
    public float MpAddSeconds1 { get; set; }
    /// <summary>MP granted at step 1.</summary>
    public float MpAddBonus1 { get; set; }
    /// <summary>Moment of step 2 in the simulation.</summary>
    public float MpAddTime2 { get; set; }
    /// <summary>Elapsed second at which step 2 is announced.</summary>
    public float MpAddTimeView2 { get; set; }
    /// <summary>MP gain setting after step 2.</summary>
    public float MpAddSeconds2 { get; set; }
    /// <summary>MP granted at step 2.</summary>
    public float MpAddBonus2 { get; set; }
    /// <summary>MP gain per broken tower.</summary>
    public float MpAddBreakTower { get; set; }
    public MstVictoryTypeEnum VictoryType { get; set; }
    /// <summary>Side of a building's footprint in grid cells.</summary>
    [JsonName("building_place_1x1")]
    public int BuildingPlace1x1 { get; set; }
}

public enum MstVictoryTypeEnum
{
    INVALID,
    DEFAULT,
    SUDDEB_DEATH,
    DEFENSE,
    TOWER,
    BOSS,
}

/// <summary>Known battle-rule rows.</summary>
public enum MstBattleRuleEnum
{
    INVALID,
    NORMAL,
    MASTERS,
    TUT = 9000,
}
