namespace Qel.Shared.Master;

[MasterTable("mst_rival_season_base")]
public partial class MstRivalSeasonBaseRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Season begins, players confirm entry.</summary>
    public DateTime CheckStart { get; set; }
    /// <summary>Entry closes.</summary>
    public DateTime CheckEnd { get; set; }
    /// <summary>Battles begin.</summary>
    public DateTime ArenaStart { get; set; }
    /// <summary>Season ends.</summary>
    public DateTime ArenaEnd { get; set; }
    /// <summary>UTC hour when a day's battles open.</summary>
    public int TimeStart { get; set; }
    /// <summary>UTC hour when a day's battles close.</summary>
    public int TimeEnd { get; set; }
    public long RivalScoreRuleId { get; set; }
    /// <summary>Selects its MstRivalBattlesRuleDays rows.</summary>
    public MstRivalBattlesRuleEnum RivalBattlesRuleId { get; set; }
    public int RivalMatchBonusPerDay { get; set; }
}

/// <summary>Rules of one battle day.</summary>
[MasterTable("mst_rival_battles_rule_days")]
public partial class MstRivalBattlesRuleDaysRecord : IMasterRecord
{
    public long Id { get; set; }
    public MstRivalBattlesRuleEnum RivalBattlesRuleId { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Battle day, 1 to 5.</summary>
    public int Days { get; set; }
    public int BattleRuleId { get; set; }
    public int ModeRuleId { get; set; }
    /// <summary>MstStage row.</summary>
    public long MapId { get; set; }
    /// <summary>MstRivalDeckRule row.</summary>
    public int DeckRuleId { get; set; }
    /// <summary>MstRivalRuleIcon row, 0 for none.</summary>
    public int MainRuleIconId { get; set; }
    /// <summary>MstRivalRuleIcon row, 0 for none.</summary>
    public int SubRuleIconId { get; set; }
}

/// <summary>Arena of the rival league.</summary>
[MasterTable("mst_rival_group")]
public partial class MstRivalGroupRecord : IMasterRecord
{
    /// <summary>MstRivalGroupEnum value.</summary>
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Best league place assigned to it.</summary>
    public int MlOrderFrom { get; set; }
    /// <summary>Worst league place assigned to it, negative for no bound.</summary>
    public int MlOrderTo { get; set; }
    public int FreeChallange { get; set; }
    public string? Emblem { get; set; }
    /// <summary>HTML colour.</summary>
    public string? MainColor { get; set; }
    /// <summary>HTML colour.</summary>
    public string? SubColor { get; set; }
    /// <summary>HTML colour.</summary>
    public string? TextColor { get; set; }
    public int MinDeckPower { get; set; }
    public int WaitsecSameGroup { get; set; }
    /// <summary>MstRivalStadium row.</summary>
    [LookUp(typeof(MstRivalStadiumRecord))]
    public long StadiumId { get; set; }
}

[MasterTable("mst_rival_stadium")]
public partial class MstRivalStadiumRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Asset shown on home pages.</summary>
    public string? StadiumName { get; set; }
    /// <summary>Asset of the battle field.</summary>
    public string? FieldName { get; set; }
    /// <summary>Cue from the battle start.</summary>
    public string? BattleBgm { get; set; }
    /// <summary>Cue once a tower has fallen.</summary>
    public string? BattleBgmFirstBreak { get; set; }
    /// <summary>Cue for the MP-up phase.</summary>
    public string? BattleBgmMpUp { get; set; }
}

/// <summary>Rule set of a rival season.</summary>
public enum MstRivalBattlesRuleEnum
{
    INVALID,
    BATTLE_RULE1,
    BATTLE_RULE2,
}

/// <summary>Ids of MstRivalGroup rows, top arena first.</summary>
public enum MstRivalGroupEnum
{
    INVALID,
    GROUP_KING,
    GROUP_QUEEN,
    GROUP_ROOK,
    GROUP_BISHOP,
}
