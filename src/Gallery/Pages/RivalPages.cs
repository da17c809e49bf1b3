/*
 * Builds the rivals' page at chosen moments of a season, and a board with its dialogs and loose
 * parts. For the page, Build prepares the user, moves the season in the master data around the
 * current time and gives a SampleServer the answer made by Entered or Data, which Draw and Pick
 * may alter. Visit then leads home to the rival scene and, once that is set up, runs the page's
 * last step. BuildWindows goes without server and visit: its buttons call Open for each tab. User,
 * season records and preferences are global state, so each build sets them anew.
 */
using System.Collections;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Rules;
using Qel.Shared.Serialization;
using Qel.Shared.User;

namespace Qel.Game;

/// <summary>The rivals' page in all its states, with what plays over it, and the parts that no screen has.</summary>
internal static class RivalPages
{
    /// <summary>
    /// Links the parts: the answers name this season, SetSeason counts the others from it, and the
    /// preferences store it as seen.
    /// </summary>
    private const long Season = 1;
    private const long Team = 1;

    /// <summary>
    /// Runs in step with _faces, which needs an entry for each name. Data also counts on eight
    /// names: place (i + 3) % 8 + 1 gives each its own rank, so the first is fourth with 24,400 - 3
    /// * 2930 = 15,610 points, and the sixth leads with 24,400.
    /// </summary>
    private static readonly string[] _names = ["ヒナ", "うさぎのポポ", "もりのクマ", "ふくろう先生", "はりねずみのトト", "あらいぐまのリン", "きつねの座長", "かえるのケロ"];

    private static readonly int[] _faces = [2, 3, 21, 22, 23, 24, 25, 4];

    /// <summary>
    /// Each lambda keeps its own tab, and Open runs only when called, so the season may be moved
    /// after this list is made.
    /// </summary>
    public static readonly (string Name, Action Open)[] Windows = [.. Enum.GetValues<RivalInfoDialogRenew.Tab>()
        .Select(tab => ($"{tab}", (Action)(() => Open(tab))))];

    /// <summary>
    /// Makes new pages at each read. The first number is the days until the start, negative once it
    /// has passed, and has to suit the day in the answer: -2.3 is in the third day, so day is 3.
    /// Data(day: 3, today: 2) gives days 1 and 2 three battles each and day 3 two. RivalClosed goes
    /// back 47 hours, which puts the present into the one hour between TimeEnd and TimeStart.
    /// </summary>
    public static IEnumerable<Page> All =>
    [
        new("RivalEntry", () => Build(daysToStart: 0.6, Entered(false))),
        new("RivalEntered", () => Build(daysToStart: 0.6, Entered(true))),
        new("RivalBattle", () => Build(-2.3, Data(day: 3, today: 2))),
        new("RivalSample", () => Build(-2.3, Draw(Data(day: 3, today: 2)))),
        new("RivalLastBattle", () => Build(
            -2.3, Data(day: 3, today: 2), before: () => DataManager.Instance.RivalShowLastBattleResult = true)),
        new("RivalAgain", () => Build(-4.3, Data(day: 5, today: 3))),
        new("RivalClosed", () => Build(-47 / 24.0, Data(day: 3, today: 0))),
        new("RivalNews", () => Build(-0.3, Data(day: 1, today: 0, isNew: true))),
        new("RivalResult", () => Build(-5.2, Data(day: 5, today: 3))),
        new("RivalOpening", () => Build(-0.3, Data(day: 1, today: 0, isNew: true), isKnown: false)),
        new("RivalEnd", () => Build(-5.2, Data(day: 5, today: 3), isKnown: false)),
        new("RivalReward", () => Build(-2.3, Data(day: 3, today: 3), after: page => page.StartDailyRewards(Result()))),
        new("RivalDraft", () => Build(-1.3, Pick(Data(day: 2, today: 0), cards: 3), after: page => page.SelectChoiceDeck())),
        new("RivalWindows", BuildWindows),
    ];

    /// <param name="daysToStart">Until the first battle.</param>
    /// <param name="data">What a server would say.</param>
    /// <param name="isKnown">The player has seen the season open and end.</param>
    /// <param name="before">Prepares home.</param>
    /// <param name="after">Goes on from the page.</param>
    private static IEnumerable<SceneObject> Build(
        double daysToStart, ProtocolCmdAppRivalGetDataResponse data, bool isKnown = true,
        Action? before = null, Action<RivalManager>? after = null)
    {
        // The order counts: the user and season are in place before the caller's step runs, and
        // that step runs before any of the page's objects are made.
        Toolkit.Start();
        // UserId 1 and the first name match the first entry of Data's UserList, so the player is
        // found among the eight; Team is also the team of every second entry there.
        var player = NewPlayer.Create(league: 6);
        var profile = player.DisplayData!; // players have one
        (profile.UserId, profile.UserName, profile.TeamId) = (1, _names[0], Team);
        DataManager.Instance.User = player;
        DataManager.Instance.InitSettingId();
        SetSeason(daysToStart);
        TriArenaManager.PlayAfterBattleCutIn = false;
        // Both keys are written at every build, since a preference would otherwise keep the value
        // of the page before. 0 is not the season's id, so RivalOpening and RivalEnd count as not
        // yet seen.
        foreach (var key in new[] { RivalManager.ConfigKeySeasonStart, RivalManager.ConfigKeySeasonEnd })
            Config.Prefs.SetInt(key, isKnown ? (int)Season : 0);
        DataManager.Instance.RivalDailyRewards =
        [
            new() { ItemType = MstItemTypeEnum.ITEM, ItemId = (int)MstItemEnum.FREEGOLD, ItemCount = 120 },
            new() { ItemType = MstItemTypeEnum.CARD, ItemId = (int)MstCardEnum.WOLFPOP, ItemCount = 4 },
        ];
        // RivalLastBattle uses this to raise its flag before home is built.
        before?.Invoke();
        // Replies are found by the type of the request, and a type without one is refused with
        // ResCode -1. The lambda returns the same data object however often it is asked.
        var server = new SampleServer()
            .On((ProtocolCmdAppRivalGetDataRequest _) => data)
            .On((ProtocolCmdAppLeagueGetRankingDataRequest _) => RankingTowerPage.MakeRanking(1000));
        // HomeSequence is present but disabled; Visit decides where home goes.
        return
        [
            server.SceneObject, new HomeSequence { Enabled = false }.SceneObject,
            new Visit(after).SceneObject, .. HomeScenes.BuildScreen(),
        ];
    }

    /// <summary>Moves the season to where it is to be seen.</summary>
    private static void SetSeason(double daysToStart)
    {
        // Cuts the start down to the full hour, because the season's daily times are kept as whole
        // hours. At 10:30 with -2.3 days the sum is 03:18 two days before, which becomes 03:00.
        var start = TimeUtil.ServerTime.UtcDateTime.AddDays(daysToStart);
        start = start.Date.AddHours(start.Hour);
        foreach (var arena in MasterdataManager.All<MstTriBaseRecord>())
            arena.End = arena.NoticeStart; // the page would show the tri-arena instead while that is on
        foreach (var season in MasterdataManager.All<MstRivalSeasonBaseRecord>())
        {
            // Seasons lie 14 days apart by their ids: season 1 starts at start, season 2 two weeks
            // later. From the check to the end a season takes six days, so no two overlap.
            var first = start.AddDays(14 * (season.Id - Season));
            // Entry is open from 24 hours to one hour before the start. RivalEntry and
            // RivalEntered, 0.6 days ahead, fall inside.
            season.CheckStart = first.AddDays(-1);
            season.CheckEnd = first.AddHours(-1);
            season.ArenaStart = first;
            // Five days of battles, so -5.2 is past the end. TimeEnd below is taken from the
            // shifted date and not as Hour - 1, so a start at midnight gives 23 and not -1.
            season.ArenaEnd = first.AddDays(5);
            (season.TimeStart, season.TimeEnd) = (first.Hour, first.AddHours(-1).Hour);
        }
    }

    /// <summary>
    /// Carries no Data: before the first battle there is only the entry to tell.
    /// </summary>
    private static ProtocolCmdAppRivalGetDataResponse Entered(bool isEntered) =>
        new() { ResCode = CommonResCode.Success, RivalSeasonId = Season, IsEntryComplete = isEntered };

    /// <param name="day">Today.</param>
    /// <param name="today">Battles fought on it.</param>
    /// <param name="isNew">Nobody has fought yet.</param>
    private static ProtocolCmdAppRivalGetDataResponse Data(int day, int today, bool isNew = false) => new()
    {
        ResCode = CommonResCode.Success, RivalSeasonId = Season, IsEntryComplete = true, DeckRuletype = MstRivalDeckRuleTypeEnum.NORMAL,
        Data = new()
        {
            ArenaId = (long)MstRivalGroupEnum.GROUP_ROOK, DayIdx = day,
            RecordList =
            [
                .. Enumerable.Range(1, day).Select(past => new RivalLeagueBattleRecord
                {
                    DayIdx = past, HighScore = past == day && today == 0 ? 0 : 2300 + 410 * past,
                    SumScoreDetail =
                    [
                        .. Enumerable.Range(1, past == day ? today : 3).Select(battle => new SumScoreDetail
                        {
                            BattleIdx = battle, WinStatus = (WinState)((battle + past) % 3), Score = 700 + 140 * battle,
                        }),
                    ],
                }),
            ],
            UserList =
            [
                .. _names.Select((name, i) => new RivalLeagueGroupUserData
                {
                    UserId = i + 1,
                    Order = isNew ? 0 : (i + 3) % 8 + 1, Score = isNew ? 0 : 24_400 - 2930 * ((i + 3) % 8),
                    MastersOrder = i + 1, MastersScore = 1260 - 60 * i,
                    DisplayCache = Records.PackPlain(new DisplayData
                    {
                        UserId = i + 1, UserName = i % 3 == 2 ? ComputerName.Of(name) : name, IconId = _faces[i],
                        TeamId = i % 2 == 0 ? Team : 0,
                    }),
                }),
            ],
        },
    };

    /// <summary>The same players in a season that is another one each time.</summary>
    private static ProtocolCmdAppRivalGetDataResponse Draw(ProtocolCmdAppRivalGetDataResponse data)
    {
        var season = data.Data!; // it was made with the answer
        // As many players as there are names, so that the pairing below leaves nobody without a
        // DisplayCache; Zip stops at the shorter list.
        var drawn = RivalUtil.CreateDummyGroupUserData(_names.Length, userId: 1, rivalOrder: 1, mastersOrder: 5, noBattleCount: 1);
        // Must run before UserList is replaced, for it takes the names and faces from the old
        // list.
        foreach (var (place, player) in drawn.Zip(season.UserList!))
            place.DisplayCache = player.DisplayCache;
        season.UserList = drawn;
        // Keeps the day of the answer passed in. The 2 repeats the today of RivalSample, so change
        // them together.
        season.RecordList = RivalUtil.CreateDummyDailyBattleRecord(season.DayIdx, todayBattleCount: 2);
        return data;
    }

    /// <summary>
    /// Sends made-up battles through the same conversion as a server's records. The DayIdx put in
    /// and the index asked for at the end must agree.
    /// </summary>
    private static RivalBattleResultUtil.DayResult Result()
    {
        var results = new RivalBattleResultUtil();
        results.SetResultFromServer([new()
        {
            DayIdx = 1,
            SumScoreDetail =
            [
                new() { BattleIdx = 1, WinStatus = WinState.Win },
                new() { BattleIdx = 2, WinStatus = WinState.Lose },
                new() { BattleIdx = 3, WinStatus = WinState.Win },
            ],
        }]);
        return results.GetDayResultByDayIndex(1);
    }

    /// <summary>Some cards are picked already.</summary>
    private static ProtocolCmdAppRivalGetDataResponse Pick(ProtocolCmdAppRivalGetDataResponse data, int cards)
    {
        // The first cards of this list are in the deck and the next three are on offer. With
        // cards: 3 the deck has ZEUS, KNIGHTWHITE and TRUMPARC, and the other three can be chosen;
        // a higher number leaves fewer than three without failing.
        MstCardEnum[] all =
        [
            MstCardEnum.ZEUS, MstCardEnum.KNIGHTWHITE, MstCardEnum.TRUMPARC,
            MstCardEnum.GRYPHON, MstCardEnum.WOLFPOP, MstCardEnum.MOUSETEAM,
        ];
        // Data sets NORMAL, so the rule has to change along with the choice deck. The answer is
        // altered in place and returned.
        data.DeckRuletype = MstRivalDeckRuleTypeEnum.CHICE;
        data.ChoiceDeck = new()
        {
            NextChoiceCards = [.. all.Skip(cards).Take(3).Select(card => (long)card)],
            ChoicedDeckData = new()
            {
                Tower = new() { TowerId = 50005, Level = 7 },
                Cards = [.. all.Take(cards).Select(card => new CardData { CardId = (int)card, Level = 7 })],
            },
        };
        return data;
    }

    /// <summary>
    /// An iterator: nothing here runs until the result is enumerated, and home is handed over
    /// before the board is made.
    /// </summary>
    private static IEnumerable<SceneObject> BuildWindows()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(league: 6, ownsFirstLeague: true);
        // Open reads its dates from the season records, so they are moved here too.
        SetSeason(-2.3);
        // Only a query; it is run when the spread in Init turns it into a collection.
        var rewards = MasterdataManager.All<MstRivalRankingRewardRecord>()
            .Where(row => row is { Id: 1, Order: 1 })
            .Select(row => new RivalReward { order = row.Order, itemId = row.ItemId, itemVal = row.ItemVal });
        var reward = new RivalRankingReward();
        reward.Init([.. rewards], new());
        yield return Toolkit.MakeHome(new HomeDialogManager(), new RivalColorManager(), new RivalEmblemResource());
        yield return Toolkit.MakePage("RivalWindows", new Board("Rivals", WindowLook.Rival)
        {
            Width = 1140, Height = 600,
            Page = new Column
            {
                Gap = 24, Align = Align.Center, Pack = Align.Center,
                Children =
                [
                    Toolkit.MakeOpeners(4, Windows),
                    reward,
                    new Row
                    {
                        Gap = 16, Align = Align.Center,
                        Children =
                        [
                            .. Enum.GetValues<RivalEmblem.ImageType>().Select(size => new Image
                            {
                                Width = 90, Height = 90, PreserveAspect = true, With = [new RivalEmblem(size)],
                            }),
                            new Label { Font = Fonts.Head, With = [new RivalArenaName()] },
                            new Label("League")
                            {
                                Font = Fonts.Head,
                                With = [new RivalChangeColorByMastersLeague(RivalChangeColorByMastersLeague.ColorType.TextColor)],
                            },
                            MakeSelector(
                                ["King", "Queen", "Rook", "Bishop"],
                                parts => new RivalSelectByArena(parts[0], parts[1], parts[2], parts[3])),
                            MakeSelector(
                                ["No stadium", "Acorn", "Mushroom", "Honey", "Star"],
                                parts => new RivalSelectByMastersLeague(parts)),
                        ],
                    },
                ],
            },
        });
    }

    /// <summary>
    /// The order of names is the order of parts, so the caller's lambda may index only as far as it
    /// gave names: parts[3] needs four.
    /// </summary>
    private static Row MakeSelector(string[] names, Func<SceneObject[], Component> select)
    {
        // ConvertAll makes the labels once, so the row shows the very objects that the selector
        // holds; a lazy sequence could make a second set.
        var labels = Array.ConvertAll(names, name => new Label(name) { Font = Fonts.Body });
        return new Row { Children = labels, With = [select(Array.ConvertAll(labels, label => label.SceneObject))] };
    }

    private static void Open(RivalInfoDialogRenew.Tab tab)
    {
        // Takes the first record, whatever its id, and fails if there is none.
        var season = MasterdataManager.All<MstRivalSeasonBaseRecord>()[0];
        var param = new RivalInfoDialogRenew.InitParam(
            tab, MstRivalGroupEnum.GROUP_ROOK, new(ShowHowTo: true),
            new(
                season.ArenaStart, season.ArenaEnd, season.TimeStart, season.TimeEnd,
                RivalUtil.GetSeasonRules(season.Id), (MstRivalScoreRuleEnum)season.RivalScoreRuleId),
            new(), new(MstStadiumEnum.INVALID), new(NeedCurrent: true, ArenaRankOrder: 3, SeasonRankOrder: 0));
        DialogManager.OpenModeless(
            new Dialog.Element<RivalInfoDialogRenew>(MstMessageEnum.RivalReague, () => new RivalInfoDialogRenew())
            {
                ContentsInit = contents => contents.Init(param),
            },
            templateType: DialogManager.DialogTemplateType.Rival);
    }

    /// <summary>
    /// Waits for OnStart to begin, as loading the scene takes several frames and needs a routine.
    /// </summary>
    private sealed class Visit(Action<RivalManager>? after) : Component
    {
        protected override void OnStart() => StartRoutine(Come());

        private IEnumerator Come()
        {
            // Comes before LoadScene, which is given no target of its own.
            HomeMultiSceneManager.SavePage(HomeMultiSceneManager.Scene.Rival);
            yield return HomeMultiSceneManager.Instance.LoadScene();
            // The rival page must have finished its setup before the last step acts on it, such as
            // opening rewards or the choice of cards. RivalManager.Instance has to exist by now,
            // since the condition reads it.
            yield return Wait.Until(() => !RivalManager.Instance.IsSettingUp);
            after?.Invoke(RivalManager.Instance);
        }
    }
}
