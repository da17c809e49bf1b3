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
    private readonly LeagueNewsButton _news;
    private readonly LiveBattleEntry _liveBattles;
    private readonly MissionEntry _missions;
    private readonly MissionSpButtonManager _specialMissions = new();
    private readonly Column _training;
    private readonly Row _lookUps;
    private readonly Row _entries;
    private readonly TimeLineManager _homeTimeLineManager;

    public LeagueManager()
    {
        _cardPacks = new CardPackListManager(_keys.View) { IsToCome = HomeEventManager.Instance.GetRequestPlayCardPackGetAnimation };
        _cardPacks.BonusOpened += () => SetBonusCounter(DataManager.Instance.MastersThreeBonusData, appearFlag: true);
        _liveBattles = new LiveBattleEntry(ShowWatchingDialog);
        _missions = new MissionEntry(ShowMissionDialog);
        _specialMissions.ButtonEvent += ShowSpecialMissionDialog;
        _training = MakeEntry(Art.IconPower, "トレーニング", StartTraining);
        _news = new LeagueNewsButton(this.OnInformationButton);
        GymInfo = new GymInfoButton { Anchor = Anchor.UpperRight, X = -Safe - 286, Y = -HeaderManager.Height - 132, IsShown = false };
        UnlockService = new LeagueDisableService(_bonusCounter, _liveBattles, GymInfo);
        _lookUps = new Row { Gap = 6, Children = [new OvButton(Art.IconLeague, ButtonLook.RoundSky, this.ShowLeagueInfoDialog) { Width = 64, Height = 64 }, _news] };
        _entries = new Row
        {
            Anchor = Anchor.UpperRight, X = -Safe, Y = -HeaderManager.Height - 6, Gap = 10, Align = Align.Start,
            Children =
            [
                new Column { Gap = 16, Align = Align.Center, Children = [_missions, _specialMissions] },
                new Column { Gap = 16, Align = Align.Center, Children = [_training, _lookUps] },
                new Column { Gap = 16, Align = Align.Center, Children = [MakeEntry(Art.IconRoom, "ルーム", ShowRoomMatchDialog), _liveBattles] },
            ],
        };
        _battleStart = new LeagueBattleStart(CheckInput) { Anchor = Anchor.LowerRight, X = -44, Y = FooterManager.Height - 8 };
        var packs = new Row { Anchor = Anchor.LowerLeft, X = Safe, Y = FooterManager.Height + 46, Gap = 10, Children = [_cardPacks.View, _bonusCounter] };
        var tower = new Crop { Stretch = new Border(0, TowerBottom, 0, 0), Children = [_leagueRankingManager, _overtaking] };
        _leagueRankingManager.Y = -TowerLine;
        _homeTimeLineManager = LeagueTimelines.Make(tower, _entries, _overtaking, _battleStart, packs);
        _leagueRankingManager.TimeLines = _homeTimeLineManager;
        Body = new Panel { Stretch = default, Children = [tower, _entries, GymInfo, packs, _battleStart, TutorialLeagueTower] };
        _homeTimeLineManager.SceneObject.SetParent(Body.SceneObject);
    }

    public GymInfoButton GymInfo { get; }

    public TutorialLeagueTower TutorialLeagueTower { get; } = new();

    public OvButton TrainingButton => _training.SceneObject.GetBelow<OvButton>()!; // an entry has one

    public OvButton LiveButton => _liveBattles.SceneObject.GetBelow<OvButton>()!; // like all entries

    protected override Element Body { get; }

    protected override IReadOnlyList<Component> Parts => [_cardPacks, _keys];

    /// <summary>A way to something else, along the edge of the page.</summary>
    private static Column MakeEntry(Sprite icon, string text, Action open) => new()
    {
        Width = 130, Align = Align.Center,
        Children = [new OvButton(icon, ButtonLook.RoundSky, open) { Width = 84, Height = 84 }, new Words(text) { Font = Fonts.Tag, Height = 28 }],
    };
}
