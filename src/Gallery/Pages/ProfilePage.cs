/*
 * Shows two pages about one sample player: the windows of a profile, and the plates of titles.
 * Both begin with MakeOwner, which starts the toolkit, fills the shared player and creates the
 * home managers. Windows opens the owner's own profile, those of others through ShowOther, and the
 * editing pages through Open. BuildTitles lays out plates with MakePlate and MakeCard and then
 * plays in a title that was won.
 */
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Game;

/// <summary>The profile as each looks on it, its pages, and titles wherever they show.</summary>
internal static class ProfilePage
{
    private const long Self = 100_000_001;
    private const long Other = 100_000_002;
    /// <summary>
    /// The owner's team. A member and a deputy get the same number, which makes them his teammates;
    /// Fill takes 0 for no team and leaves its name empty.
    /// </summary>
    private const long Team = 7;
    /// <summary>
    /// Id of the title that Fill puts on each profile. MakeOwner lists it among the owned titles,
    /// so that the owner wears one he has.
    /// </summary>
    private const int BestOfSeason = 64;
    /// <summary>
    /// Also the number of extra plates in BuildTitles, as many as one row holds.
    /// </summary>
    private const int PlatesInRow = 4;

    public static readonly (string Name, Action Open)[] Windows =
    [
        ("My own", () => HomeDialogManager.Instance.ShowUserInfoDialog()),
        ("A stranger's", () => ShowOther(0, MstPostEnum.INVALID)), ("With an invitation", () => ShowOther(0, MstPostEnum.INVALID, Invite)),
        ("A member's", () => ShowOther(Team, MstPostEnum.MEMBER)), ("A deputy's", () => ShowOther(Team, MstPostEnum.SUB_LEADER)),
        ("Message", () => Open(
            MstMessageEnum.UserCommentChange,
            () => new ProfileDialogUpdateString(),
            page => page.Init(ProfileDialogUpdateString.StrType.Message, Sample.Of("よろしく！", "Hello!"), 1, 20, null))),
        ("Icon", () => Open(
            MstMessageEnum.UserIconChange,
            () => new ProfileDialogChangeIcon(),
            page => page.Init(UserDataSingleton.Instance.userData, null),
            hasOk: false)),
        ("Title", () => Open(MstMessageEnum.AcheiveChange, () => new ProfileDialogAchieveList(), page => page.Init(BestOfSeason, null))),
        ("Stamps", () => Open(MstMessageEnum.StampExchange, () => new ProfileDialogStamp(), page => page.Init(null))),
    ];

    public static IEnumerable<Page> All { get; } = [new("Profile", Build), new("Titles", BuildTitles)];

    private static IEnumerable<SceneObject> Build()
    {
        yield return MakeOwner();
        yield return Toolkit.MakePage("Profile", Toolkit.MakeOpeners(4, [.. Windows, ("Only words", ShareWords)]));
    }

    private static void ShareWords() => SnsSharer.Instance.ShareToSns(
        "Zuv", "https://example.com/", "", result => ModelessManager.ShowMessage($"{result}"));

    /// <summary>All plates, those of the season's best with all their gems, and a title that was just won.</summary>
    private static IEnumerable<SceneObject> BuildTitles()
    {
        // Has to come first: HaveOrAvailable and Have are given no player, so they depend on the
        // shared one.
        yield return MakeOwner();
        var titles = MasterdataManager.All<MstAchieveRecord>().HaveOrAvailable().ToArray();
        var plates = new Engine.Grid
        {
            Columns = PlatesInRow, CellSize = new(AchieveIcon.PlateWidth, AchieveIcon.PlateHeight),
            Spacing = new(8, 4), Align = Anchor.UpperCenter,
        };
        foreach (var title in titles)
            plates.Add(MakePlate(title, title.Have(), 1));
        // The second argument is a count, so this gives 2, 3, 4 and 5 wins, all for the last
        // title. titles[^1] needs at least one title.
        foreach (var wins in Enumerable.Range(2, PlatesInRow))
            plates.Add(MakePlate(titles[^1], true, wins));
        plates.Add(MakeCard());
        var won = new AchieveGet { Anchor = Anchor.LowerCenter, Y = 4 };
        yield return Toolkit.MakePage("Titles", new Panel
        {
            Stretch = new Border(10, 6),
            Children = [new Panel { Stretch = 0, Children = [plates] }, won],
        });
        // Runs when the caller asks for the next object, after it has taken the page. By then the
        // grid is in its panel, and the title plays in on a page already handed over.
        plates.Stretch = 0;
        won.PlayIn(titles[^1], againCount: 3);
    }

    /// <summary>A press tells how the title is won.</summary>
    private static AchieveIcon MakePlate(MstAchieveRecord title, bool isWon, int times)
    {
        var plate = new AchieveIcon();
        plate.Init((int)title.Id, title.Id, isWon, times);
        plate.AttachButton(_ => CommonPopupWindowManager.Instance.Create(
            () => new AchieveConditionPopup(), plate.Rect, popup => popup.Init(title.Name ?? "", title.Gettext ?? "")));
        return plate;
    }

    /// <summary>The title as it stands on a player's card. A press tells whose it is, and its place there.</summary>
    private static Panel MakeCard()
    {
        var player = UserDataSingleton.Instance.userData;
        var root = new Panel { Width = AchieveIcon.PlateWidth, Height = AchieveIcon.PlateHeight };
        var card = new UserDataViewController { AchieveRoot = root };
        card.SetUserData(player);
        card.SetAchieveButtonCallback(place => ModelessManager.ShowMessage($"{player.UserName}: {place}"));
        return root;
    }

    /// <summary>
    /// T makes init receive the very type that make creates, so each page's own Init can be called
    /// with its own arguments.
    /// </summary>
    private static void Open<T>(MstMessageEnum title, Func<T> make, Action<T> init, bool hasOk = true) where T : DialogContents
    {
        var page = new Dialog.Element<T>(title, make) { ContentsInit = init };
        DialogManager.OpenModeless(hasOk ? page.Ok() : page);
    }

    /// <summary>He leads a team, and has all cards of the first league.</summary>
    private static SceneObject MakeOwner()
    {
        Toolkit.Start();
        var player = NewPlayer.Create(ownsFirstLeague: true);
        Fill(player.DisplayData!, Self, Team, MstPostEnum.LEADER);
        player.DisplayData!.Message = Sample.Of("みんなで たのしく あそぼう！", "Let's all have fun!");
        player.RemainSetNameCount = 3;
        int[] titles = [11, 12, 21, 41, 51, 62, BestOfSeason];
        player.Titles = [.. titles.Select(title => new TitleDataModel { TitleId = title, Count = 1 })];
        player.Stamps = [.. Enumerable.Range(1, 16).Select(stamp => new StampDataModel { StampId = stamp })];
        player.Icons = [.. Enumerable.Range(10001, 30).Select(icon => new IconDataModel { IconId = icon })];
        // Recreate takes no player, so the new one is put into DataManager before it.
        DataManager.Instance.User = player;
        UserDataSingleton.Instance.Recreate();
        var cards = new HomeDataManager();
        cards.Init();
        // The dialog manager joins the scene object of the cards, so returning that one object
        // brings both into the page.
        cards.SceneObject.Add(new HomeDialogManager());
        return cards.SceneObject;
    }

    /// <summary>
    /// Shows the first living button whose text is the word for an invitation. First throws if
    /// there is none, so this may run only once the window has its buttons; ShowOther therefore
    /// calls it after Init.
    /// </summary>
    private static void Invite(ProfileDialogMain profile) =>
        profile.SceneObject.Tree()
            .Select(part => part.Get<OvButton>())
            .First(button => button.IsAlive() && button.Text == Words.Of("しょうたい"))!.IsShown = true;

    /// <summary>
    /// Makes a new profile at each press, so nothing carries over from one window to the next. The
    /// league is set by NewPlayer, and Fill adds the rest that all profiles share.
    /// </summary>
    private static void ShowOther(long team, MstPostEnum post, Action<ProfileDialogMain>? change = null)
    {
        var profile = NewPlayer.Create(league: 3).DisplayData!;
        Fill(profile, Other, team, post);
        profile.UserName = "Momo";
        profile.Message = Sample.Of("よろしく！", "Hello!");
        profile.DeckData = NewPlayer.Create(league: 3).Deckes![0];
        profile.IconId = 10018;
        DialogManager.OpenModeless(new Dialog.Element<ProfileDialogMain>(MstMessageEnum.Message_00115, () => new ProfileDialogMain())
        {
            ContentsInit = contents =>
            {
                contents.Init(new(new() { DisplayData = profile }), new()
                {
                    Deck = profile.DeckData, LeagueId = profile.LeagueId, ExpGauge = false,
                });
                change?.Invoke(contents);
            },
        });
    }

    private static void Fill(DisplayData profile, long id, long team, MstPostEnum post)
    {
        profile.UserId = id;
        profile.Level = 12;
        profile.WinCnt = 1_234;
        profile.Point = 2_345;
        profile.MaxPoint = 2_890;
        // LeagueId must be set before this: a profile in league 3 gets 4 as its highest.
        profile.MaxLeagueId = profile.LeagueId + 1;
        profile.TeamId = team;
        profile.TeamPosition = (int)post;
        (profile.TeamName, profile.TotalTeamPoint) = team > 0 ? ("Acorns", 420) : ("", 0);
        (profile.TitleId, profile.TitleCount) = (BestOfSeason, 3);
    }
}
