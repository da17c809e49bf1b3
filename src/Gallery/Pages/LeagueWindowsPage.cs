/*
 * Shows buttons that open windows about leagues, rankings, news and lessons, next to a ranking
 * wheel that can be turned. Build() first sets up a player in DataManager, then makes home, the
 * wheel and the page. The ranking windows get their data from Rank() and PastRanking, which both
 * draw on MakePlayer(), so the same index gives the same person in each. The windows use the
 * managers and the user that Build() has set up, so they can be opened only after it.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Ranking;
using Qel.Shared.Serialization;
using Qel.Shared.User;

namespace Qel.Game;

/// <summary>What players look up about leagues, rankings and news, and the parts of rankings that no screen has yet.</summary>
internal static class LeagueWindowsPage
{
    /// <summary>
    /// The length of each made-up answer and also the number of rows in PastRanking.
    /// </summary>
    private const int Players = 100;
    private const int Lessons = 10;

    private static readonly string[] _names = ["アオイ", "もりのクマ", "Luna", Sample.Of("ハチミツ", "Honey"), "Hero", "きのこ博士"];

    /// <summary>
    /// The ranking windows take three answers each. They try a player near the top, an empty
    /// answer, a place around ten thousand and a missing answer (null).
    /// </summary>
    public static readonly (string Name, Action Open)[] Windows =
    [
        ("League", () => Open<LeagueInfoDialog>(MstMessageEnum.MastersLeagueTitle, () => new LeagueInfoDialog(), window => window.Init())),
        ("New maps", () => HomeDataManager.Instance.StartRoutine(LeagueManager.ShowLeagueMapChangeDialog(
            3, LeagueInfoDialog.GetMapIDList(3, 1)))),
        ("Ranking", () => ShowRanking([Rank(1), Rank(30), null])),
        ("No place", () => ShowRanking([Rank(1), new(), null])),
        ("Far below", () => ShowRanking([Rank(1), Rank(9_990), null])),
        ("Best of a season", () => Open<PastRanking>(MstMessageEnum.Opt_Ranking, () => new PastRanking(), _ => { })),
        ("News", () => ShowNews(pages: 1, link: true)), ("Help to read", () => ShowNews(pages: 3, link: false)),
        ("Lesson", () => ShowLesson(1)), ("Last lesson", () => ShowLesson(10)),
        ("Lesson help", () => TutorialManager.ShowPicture(
            Sample.Of("レッスン", "Lesson"),
            Enumerable.Range(1, Lessons).Select(number => $"Tutorial_Gym_{number:00}"),
            func: null)),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(ownsFirstLeague: true);
        // MakePlayer() gives this id to index 10 and 1000 + index to the rest, so no two players
        // share one.
        DataManager.Instance.User.DisplayData!.UserId = 1; // new players have one
        var home = Toolkit.MakeHome(new HomeDialogManager());
        var wheel = new RankingViewManager
        {
            OtherTemplate = new Template<RankingRank>(() => new RankingRank()),
            PlayrTemplate = new Template<RankingRank>(() => new RankingRank()),
            Tan = 0.3f, Width = 300, Height = 480,
        };
        // The first row shows 1 and the others multiples of 33: index 1 gives 33, index 2 gives
        // 66.
        wheel.Init(5, 0, (row, index) => row.Get<RankingRank>()!.Initialize(index == 0 ? 1 : index * 33));
        return
        [
            home, new PictureDialogManager().SceneObject,
            Toolkit.MakePage("LeagueWindows", new Board("League")
            {
                Width = 1140, Height = 600,
                Page = new Row
                {
                    Gap = 24, Pack = Align.Center, Align = Align.Center,
                    Children =
                    [
                        Toolkit.MakeOpeners(2, Windows),
                        wheel, new OvButton(Art.IconReplay, ButtonLook.RoundSky, () => wheel.UpdateRanking(4, 1.5f)),
                    ],
                },
            }),
        ];
    }

    /// <summary>
    /// The shared way to open a window here: make() creates the contents and init fills them
    /// through ContentsInit.
    /// </summary>
    private static void Open<T>(MstMessageEnum title, Func<T> make, Action<T> init) where T : DialogContents =>
        DialogManager.OpenModeless(new Dialog.Element<T>(title, make) { ContentsInit = init });

    private static void ShowRanking(ProtocolCmdAppLeagueGetRankingDataResponse?[] answers) =>
        Open<OptionDialogRanking>(MstMessageEnum.Opt_Ranking, () => new OptionDialogRanking(), window => window.Init(answers));

    /// <summary>
    /// Doesn't go through Open() because it needs a cancel button and its own label on the other
    /// one.
    /// </summary>
    private static void ShowLesson(int number) => DialogManager.OpenModeless(
        new Dialog.Element<TutDialogMissionInfo>(MstMessageEnum.BeginnerMission, () => new TutDialogMissionInfo())
        {
            ContentsInit = window => window.Init(number, Lessons),
        }.Cancel().Ok(Message.Get(MstMessageEnum.ButtonLabelStart)));

    /// <summary>
    /// The same picture is repeated for each page. With a link there are two buttons, Detail and
    /// Close; without one the only text is Close and CancelText is null. More than one page sets
    /// ForceRead.
    /// </summary>
    private static void ShowNews(int pages, bool link) => PictureDialogManager.Instance.Open(new()
    {
        ImagePath = [.. Enumerable.Repeat("2D/Banner/Event/News_Season", pages)], Title = Words.Of("お知らせ"),
        TitleSub = Sample.Of("ほたるの季節", "Season of Fireflies"),
        OkText = Message.Get(link ? MstMessageEnum.Detail : MstMessageEnum.Close),
        CancelText = link ? Message.Get(MstMessageEnum.Close) : null,
        ForceRead = pages > 1,
    });

    /// <summary>The player is the eleventh of them.</summary>
    private static ProtocolCmdAppLeagueGetRankingDataResponse Rank(int first)
    {
        // Made into an array because it is read twice below; orders and display data then come
        // from the same players, and their ids match. The player at index 10 gets place first +
        // 10: 11 for Rank(1), 40 for Rank(30) and 10000 for Rank(9_990).
        var players = Enumerable.Range(0, Players).Select(MakePlayer).ToArray();
        return new()
        {
            SeasonId = OptionDialogRanking.GetCurrentSeasonId(),
            RankingOrders = [.. players.Select((player, index) => new RankingOrder
            {
                Order = first + index, UserId = player.UserId, Score = player.Point,
            })],
            DisplayDataCaches = [.. players.Select(Records.PackPlain)],
        };
    }

    /// <summary>
    /// Values fall as the index rises, so the list is already in order of rank. Index 10 gives
    /// level 28, league 15 and 3000 points; index 99 gives level 11, league 4 and 1220 points.
    /// Divisions are whole, so five players share a level and eight a league. Every third player
    /// has a title.
    /// </summary>
    private static DisplayData MakePlayer(int index) => new()
    {
        UserId = index == 10 ? UserDataSingleton.Instance.userData.UserId : 1000 + index,
        UserName = _names[index % _names.Length], Level = 30 - index / 5,
        LeagueId = 16 - index / 8, Point = 3200 - 20 * index, LeagueRankingDispWinCnt = 220 - 2 * index, IconId = 2 + index % 7,
        TitleId = index % 3 == 0 ? 61 + index % 4 : 0, TitleCount = 1 + index % 7, TeamId = index % 2, TeamEmblemId = 3, TeamName = "ねぼすけ団",
    };

    /// <summary>The rows of a past season, which otherwise only a server knows.</summary>
    private sealed class PastRanking : DialogContents
    {
        public PastRanking()
        {
            (Width, Height) = (1000, 620);
            // Read when the window is made, and used as the last deck in all the rows. Without a
            // user or a first deck this throws.
            var deck = DataManager.Instance.User!.Deckes![0]; // the page has made them
            Layout = new Column
            {
                Padding = WindowLook.Page, Align = Align.Stretch,
                Children =
                [
                    new EndlessGrid<RankingContents>(() => new RankingContents(hasDeck: true), (row, index) => row.Init(
                        new()
                        {
                            RankingOrder = new() { Order = index + 1, Score = 3200 - 20 * index },
                            Info = MakePlayer(index),
                            RankerData = new() { LastDeckData = deck },
                        },
                        isOld: true))
                    {
                        // Limits the index given to the row callback's data to 0 to 99. Score is
                        // computed there as 3200 - 20 * index, the same as Point in MakePlayer(),
                        // and the two have to be changed together.
                        MaxItemCount = Players, FillsWidth = true, Spacing = new(0, 8),
                    },
                ],
            };
        }
    }
}
