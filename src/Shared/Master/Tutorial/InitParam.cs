namespace Qel.Shared.Master;

/// <summary>Set-up of one scripted battle.</summary>
[MasterTable("mst_btltut_initparam")]
public partial class MstBtltutInitparamRecord : IMasterRecord
{
    /// <summary>Tutorial index.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Mode-rule row id.</summary>
    public int ModeRule { get; set; }
    /// <summary>1: starts from a white screen.</summary>
    public int FadeinWhite { get; set; }
    /// <summary>1: plays the battle-start animation.</summary>
    public int StartAction { get; set; }
    /// <summary>Script after the result; empty skips the result screen.</summary>
    public string? BattleResult { get; set; }
    /// <summary>Flag without effect.</summary>
    public int Init { get; set; }
    /// <summary>Stage id.</summary>
    public int MapId { get; set; }
    /// <summary>Above 0: scripted profile and deck.</summary>
    public int Player1use { get; set; }
    public int Palyer1level { get; set; }
    /// <summary>Scripted deck row id.</summary>
    [LookUp(typeof(MstBtltutDeckRecord))]
    public int Player1deck { get; set; }
    /// <summary>Lane of the scripted tower.</summary>
    public int Player1land { get; set; }
    public int Player1league { get; set; }
    /// <summary>1 scripted, 2 training CPU, else default opponent.</summary>
    public int Player2use { get; set; }
    public int Palyer2level { get; set; }
    /// <summary>Scripted deck row id.</summary>
    [LookUp(typeof(MstBtltutDeckRecord))]
    public int Player2deck { get; set; }
    /// <summary>Lane of the scripted tower.</summary>
    public int Player2land { get; set; }
    public int Player2league { get; set; }
    /// <summary>Training CPU row id.</summary>
    public int Trainingcomid { get; set; }
    /// <summary>Name of the starting script.</summary>
    public string? CommandTable { get; set; }
    [Localized("Player1name", JsonPosition = 11)]
    public string? _player1name;
    [Localized("Player2name", JsonPosition = 17)]
    public string? _player2name;
}

/// <summary>Scripted deck.</summary>
[MasterTable("mst_btltut_deck")]
public partial class MstBtltutDeckRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public long TowerId { get; set; }
    public int TowerLv { get; set; }
    public long Card1Id { get; set; }
    public int Card1Lv { get; set; }
    public long Card2Id { get; set; }
    public int Card2Lv { get; set; }
    public long Card3Id { get; set; }
    public int Card3Lv { get; set; }
    public long Card4Id { get; set; }
    public int Card4Lv { get; set; }
    public long Card5Id { get; set; }
    public int Card5Lv { get; set; }
    public long Card6Id { get; set; }
    public int Card6Lv { get; set; }
    public long Card7Id { get; set; }
    public int Card7Lv { get; set; }
    public long Card8Id { get; set; }
    public int Card8Lv { get; set; }
}

/// <summary>Tutorial index of a scripted battle.</summary>
public enum MstBtltutInitparamEnum
{
    INVALID,
    STEP0_BATTLE,
    STEP1_BATTLE,
    STEP2_BATTLE,
    GYM_TEST,
    GYM_01 = 101,
    GYM_02,
    GYM_03,
    GYM_04,
    GYM_05,
    GYM_06,
    GYM_07,
    GYM_08,
    GYM_09,
    GYM_10,
}
