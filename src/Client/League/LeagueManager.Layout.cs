/*
 * Builds the league page's tree of elements and ties its buttons to the page's handlers. Parts
 * that need no handler are made in their fields; the constructor makes the others, in an order
 * where each part exists before another one takes it. The finished groups are placed in Body and
 * also given to LeagueTimelines.Make, whose set of timelines is shared by the page and the ranking
 * manager.
 */
namespace Qel.Client.App;

public sealed partial class LeagueManager
{
    private const float Safe = 28;

    /// <summary>The player's line on the tower, from above.</summary>
    private const float TowerLine = HeaderManager.Height + 152;

    /// <summary>The tower stands behind the packs.</summary>
    private const float TowerBottom = FooterManager.Height + 110;

    private readonly LeagueRankingManager _leagueRankingManager = new() { Anchor = Anchor.UpperLeft, X = Safe };
    private readonly OvertakingTimeline _overtaking = new() { Anchor = Anchor.UpperLeft, X = Safe + 96, Y = -HeaderManager.Height };
    private readonly LeagueBonusCounter _bonusCounter = new();
    private readonly CardPackKeyManager _keys = new();
    private readonly CardPackListManager _cardPacks;
    private readonly LeagueBattleStart _battleStart;
    private readonly HomeEntry _missions;
    private readonly HomeEntry _leagues;
    private readonly HomeEntry _news;
    /// <summary>
    /// InitInformationButton plays these states by name, so the keys must stay "Wait" and "Call".
    /// </summary>
    private readonly Animator _newsAppeal = new()
    {
        States = new() { Start = "Wait", ["Wait"] = Motions.Still, ["Call"] = Motions.Swing(6, 1.2f) },
    };
    private readonly HomeEntry _rooms;
    private readonly LiveBattleEntry _liveBattles;
    private readonly MissionSpButtonManager _specialMissions = new();
    private readonly Row _entries;
    private readonly TimeLineManager _homeTimeLineManager;

    public LeagueManager()
    {
        _cardPacks = new CardPackListManager(_keys.View) { IsToCome = HomeEventManager.Instance.GetRequestPlayCardPackGetAnimation };
        // Opening a bonus pack redraws the counter from the current data, where Come had drawn it
        // from ThreeBonusDataPrev.
        _cardPacks.BonusOpened += () => SetBonusCounter(DataManager.Instance.MastersThreeBonusData, appearFlag: true);
        _missions = new HomeEntry(ShowMissionDialog) { Icon = Art.IconMission, Text = Message.Get(MstMessageEnum.Mission) };
        _leagues = new HomeEntry(this.ShowLeagueInfoDialog) { Icon = Art.IconLeague, Text = Words.Of("リーグ表") };
        _news = new HomeEntry(this.OnInformationButton) { Icon = Art.IconNews, Text = Words.Of("お知らせ"), With = [_newsAppeal] };
        _rooms = new HomeEntry(ShowRoomMatchDialog) { Icon = Art.IconRoom, Text = Words.Of("ルーム") };
        _liveBattles = new LiveBattleEntry(ShowWatchingDialog);
        _specialMissions.ButtonEvent += ShowSpecialMissionDialog;
        GymInfo = new GymInfoButton(CheckInput) { IsShown = false };
        // It keeps the elements themselves and switches their IsShown, so all three must have been
        // made by now.
        UnlockService = new LeagueDisableService(_bonusCounter, _liveBattles, GymInfo);
        // The gym button sits in a panel of its own size, so hiding the button leaves the panel's
        // place in the row and the columns don't move.
        _entries = new Row
        {
            Anchor = Anchor.UpperRight, X = -Safe + 8, Y = -HeaderManager.Height, Align = Align.Start,
            Children =
            [
                new Panel { Width = GymInfo.Width, Height = GymInfo.Height, Children = [GymInfo] },
                new Column { Children = [_rooms, _specialMissions, _liveBattles] },
                new Column { Children = [_missions, _news, _leagues] },
            ],
        };
        _battleStart = new LeagueBattleStart(CheckInput) { Anchor = Anchor.LowerRight, X = -44, Y = FooterManager.Height - 8 };
        var packs = new Row
        {
            Anchor = Anchor.LowerLeft, X = Safe, Y = FooterManager.Height + 52, Gap = 8,
            Children = [_cardPacks.View, _bonusCounter],
        };
        var tower = new Crop { Stretch = new Border(0, TowerBottom, 0, 0), Children = [_leagueRankingManager, _overtaking] };
        // Y grows upwards, so the minus puts the tower's line this far below the top edge.
        _leagueRankingManager.Y = -TowerLine;
        // The order of arguments decides the way out: the first element slides left, the second
        // right, and those after the overtaking timeline down, 420 units each. The players lie in
        // the order of HomeTimeLineType, with the overtaking one behind them at index 4.
        _homeTimeLineManager = LeagueTimelines.Make(tower, _entries, _overtaking, _battleStart, packs);
        _leagueRankingManager.TimeLines = _homeTimeLineManager;
        Body = new Panel { Stretch = default, Children = [tower, packs, _battleStart, _entries, TutorialLeagueTower] };
        _homeTimeLineManager.SceneObject.SetParent(Body.SceneObject);
    }

    public GymInfoButton GymInfo { get; }

    public TutorialLeagueTower TutorialLeagueTower { get; } = new();

    public OvButton LiveButton => _liveBattles.SceneObject.GetBelow<OvButton>()!; // an entry has one

    protected override Element Body { get; }

    protected override IReadOnlyList<Component> Parts => [_cardPacks, _keys];
}
