using Qel.Client.Native;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>
/// Talks to the server for the whole game and keeps what it has said about the player. The commands stand beside this, a
/// family in a file.
/// </summary>
public sealed partial class DataManager : SingletonBehaviour<DataManager>
{
    private static IServerFront? _front;

    private readonly WebApiApp _webApiApp = new();
    private readonly WebApiApp _webApiStart = new() { NeedsAnswer = true };
    private readonly WebApiFramework _webApiFramework = new();
    private readonly List<ItemModel> _stackRewards = [];

    /// <summary>The player's record has changed.</summary>
    public event Action? OnUpdateUserData;

    /// <summary>Another player begins: nothing of the former one may stay.</summary>
    public event Action? PlayerChanging;

    /// <summary>The packs until now and those to come, before the record takes them over.</summary>
    public event Action<CardPackDataModel[]?, CardPackDataModel[]?>? CardPacksChanging;

    /// <summary>A league battle has changed the player; the record still shows him as he was before.</summary>
    public event Action<ProtocolCmdAppGetBattleResultResponse>? LeagueResultComing;

    /// <summary>Some of the player's missions have got on.</summary>
    public event Action<MissionData[]>? MissionsChanged;

    /// <summary>The list of all missions has come.</summary>
    public event Action<ProtocolCmdAppGetMissionListResponse>? MissionsListed;

    /// <summary>The player has removed a member of his team, or given him another post.</summary>
    public event Action? TeamMembersChanged;

    public static IServerFront Front
    {
        get => _front ?? throw new InvalidOperationException("Nothing shows the player what the server says.");
        set => _front = value;
    }

    /// <summary>The league setting of the running season.</summary>
    public static long SettingId { get; internal set; }

    /// <summary>The player's record. Screens read it and leave changes to commands.</summary>
    public UserData? User
    {
        get;
        set
        {
            field = value;
            PostprocessUserData();
            UserDataSingleton.Instance.userData.SetUserData(value ?? new UserData());
        }
    }

    public string? Country { get; internal set; }

    /// <summary>The server's time at the last login.</summary>
    public DateTimeOffset LastLoginTime { get; set; }

    /// <summary>The home screen hasn't greeted the player yet.</summary>
    public bool IsFreshLogin { get; set; }

    /// <summary>Much has happened since the player's record was read: home reads it again.</summary>
    public bool IsOutdated { get; set; }

    /// <summary>The live battle that the player has bet on, or -1.</summary>
    public long BettedBattleId { get; internal set; } = -1;

    public bool IsBetted => BettedBattleId > 0;

    /// <summary>Mode of a battle whose result waits for the player.</summary>
    public BattleType UnclaimedResultBattleType { get; internal set; }

    /// <summary>A battle that goes on without the player.</summary>
    public ViewBattleInfo? ReconnectBattleInfo { get; set; }

    public ViewBattleSupportInfo? ReconnectBattleSupportInfo { get; set; }

    public SupportInfo? ReconnectSupportInfo { get; set; }

    /// <summary>Cards that can be had from now on. The home screen shows them and clears the list, as with all news here.</summary>
    public List<long>? UnlockCardIdList { get; set; }

    /// <summary>Those of events come first.</summary>
    public List<LoginBonusData>? LoginBonusData { get; set; }

    public List<ItemModel>? LoginRewards { get; set; }

    /// <summary>By the event's login bonus.</summary>
    public Dictionary<long, List<ItemModel>>? EventLoginRewards { get; set; }

    public Dictionary<MstShopVipEnum, List<ItemModel>>? VipLoginRewards { get; set; }

    public List<ItemModel>? SeasonRewards { get; set; }

    /// <summary>Some reward was sold, as the player can't own more of it.</summary>
    public bool ItemAutoSale { get; set; }

    public MastersRewardDisplayData? MastersRewardDisplayDatas { get; set; }

    public MastersRewardGoldInfo? MastersRewardGoldInfo { get; set; }

    /// <summary>How far the player is from the pack for three wins.</summary>
    public MastersThreeBonusData? MastersThreeBonusData { get; set; }

    /// <summary>The player has reached a league for the first time.</summary>
    public bool RankIsFirstReach { get; set; }

    public List<ItemModel>? RivalDailyRewards { get; set; }

    public bool RivalShowLastBattleResult { get; set; }

    public List<ItemModel>? TriArenaRewards { get; set; }

    public TriArenaUserData? TriArenaUserData { get; set; }

    /// <summary>All packs that are on show, with what they hold.</summary>
    public List<CardPackMstData>? DisplayCardPackMstData { get; set; }

    /// <summary>What was paid in the store this month.</summary>
    public long PayAmountThisMonth { get; set; }

    public PresentInfo[]? PresentList { get; set; }

    public long PresentCount { get; set; }

    /// <summary>Presents that a link has brought.</summary>
    public List<PresentInfo>? NimbRewards { get; internal set; }

    /// <summary>News that the player hasn't seen.</summary>
    public NotificationInfo[]? NotificationInfos { get; internal set; }

    public DateTimeOffset InfoLastUpdateTime { get; internal set; }

    /// <summary>The list of missions is on its way.</summary>
    public bool AwaitsMissions { get; internal set; }

    /// <summary>Orders a team's mission even if others are ordered.</summary>
    public bool IsForceOrderTeamMssion { get; set; }

    /// <summary>Tokens of the marketing service, where the game has one.</summary>
    public AttributionParameter? AttributionParam { get; set; }

    /// <summary>Says how the game's files are written; comes before the first of them.</summary>
    public static void Initialize() => (Serializer.Cryptor, Serializer.Validator) = (new OvCryptor(), new DefaultValidator());

    /// <summary>Leaves whatever is shown. With the login the game then begins without a tap.</summary>
    public static void ReturnToTitle(bool autoLogin = false) => Front.ReturnToTitle(autoLogin);

    protected override void OnSingletonAwake()
    {
        SceneObject.SurvivesSceneLoads = true;
        if (!MasterdataManager.InstanceOrNull.IsAlive())
            SceneObject.Add<MasterdataManager>();
        MasterdataAccessor.Instance.InitializeLoader();
        MasterdataLocalizer.Instance = new LocalizeText.Localizer();
    }

    protected override void OnSingletonDestroy() => Config.Prefs.Save();
}
