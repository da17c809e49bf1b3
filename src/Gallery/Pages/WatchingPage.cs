/*
 * Fills the lists in which battles of others are watched: running ones, finished ones and the
 * player's own, each on a tab, with a further tab that opens the real dialog. The battles are made
 * up here, MakeBattle for running ones and MakeReplay for finished ones. Both describe players in
 * arrays of four slots, of which the first and third are taken and the others are empty, so the
 * arrays must keep the same order. MakeReplay derives everything that varies from one number,
 * which makes the lists repeatable apart from their times.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Game;

/// <summary>Battles of others, running and finished, as the live-battle dialog lists them.</summary>
internal static class WatchingPage
{
    /// <summary>
    /// The slots of every battle here: the names at 0 and 2 belong to the levels, icons, points and
    /// decks at the same places.
    /// </summary>
    private static readonly string[] _names = ["Hina", "", "Maximilian the Third", ""];
    private static readonly BattleType[] _kinds =
    [
        BattleType.Masters, BattleType.Room, BattleType.Rival, BattleType.Toubatsu, BattleType.TriArena,
    ];

    public static readonly (string Name, Action Open)[] Windows =
    [
        ("Live battles", () => DialogManager.OpenModeless(
            new Dialog.Element<LeagueHblDialog>("", () => new LeagueHblDialog())
            {
                ShowCloseButton = false,
                ContentsInit = contents => contents.Init(),
            },
            useSpecialDesign: true)),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(league: 5, ownsFirstLeague: true);
        // MakeReplay gives id 2 to the third slot, so the player finds himself there. It is set
        // after User is replaced, or it would be lost with the old one.
        DataManager.Instance.User.DisplayData!.UserId = 2; // a visitor
        yield return Toolkit.MakeHome(new ProtocolHome(), new HomeDialogManager());
        yield return new HomeMatcihngManager().SceneObject;
        var (replays, own) = (new ReplayList(LeagueReplayItem.ViewType.Hbl), new ReplayList(LeagueReplayItem.ViewType.History));
        // 200 replays, each ended an hour before the one in front of it, going through the five
        // kinds in turn.
        replays.Show(Enumerable.Range(1, 200).Select(MakeReplay));
        own.Show([MakeReplay(5), MakeReplay(1)]);
        yield return Toolkit.MakePage("Watching", new Image(Art.Window)
        {
            Width = 1130, Height = 640, Y = -20,
            Children = [new TabListManager
            {
                Stretch = new Border(30, 30, 30, 28),
                Pages =
                [
                    ("Live", MakeLive()), ("Replays", replays), ("Own battles", own),
                    ("Window", new Panel { Children = [Toolkit.MakeOpeners(1, Windows)] }),
                ],
            }],
        });
    }

    private static Column MakeLive()
    {
        // One begins, one has begun, and one is nearly over.
        ViewBattleInfo[] battles = [MakeBattle(2), MakeBattle(30), MakeBattle(90)];
        // ToArray makes the items once; the loop and the column then work on the same ones. Each
        // item is given all battles and its own index.
        var items = battles.Select(_ => new LeagueWatchingItem()).ToArray();
        for (var i = 0; i < items.Length; i++)
            items[i].Init(battles, i);
        return new() { Gap = 8, Align = Align.Stretch, Children = [.. items, MakeSpares()] };
    }

    /// <summary>No list has taken these yet: grounds for the battles of friends and rivals, and how long a battle runs.</summary>
    private static Row MakeSpares()
    {
        // The three grounds are coloured and sized in place, and the same array becomes the
        // children of the row.
        LeagueWatchingItem.Base[] grounds = [new(), new(), new()];
        grounds[0].SetDefaultColor();
        grounds[1].SetFriendColor();
        grounds[2].SetRivalColor();
        // Zip pairs ground and time by position: the default ground gets 0 seconds, the friend's
        // 95 and the rival's 200.
        foreach (var (ground, seconds) in grounds.Zip([0, 95, 200]))
        {
            (ground.Width, ground.Height) = (220, 64);
            var limit = ground.Add(new LeagueWatchingItem.Limit { Anchor = Anchor.MiddleCenter });
            limit.Set(seconds);
        }

        return new() { Gap = 8, Pack = Align.Center, Children = grounds };
    }

    /// <summary>
    /// The age in seconds is also the id, so battles in one list need different ages. Age 30 gives
    /// battle 30, matched half a minute ago.
    /// </summary>
    private static ViewBattleInfo MakeBattle(int age) => new()
    {
        BattleId = age, BattleType = BattleType.Masters, MatchingDateTime = TimeUtil.ServerTime.AddSeconds(-age),
        Names = _names, LeagueIds = [5, 0, 16, 0], Levels = [12, 0, 30, 0], IconIds = [2, 0, 3, 0],
        RankPoints = [920, 0, 3150, 0], RankingOrders = [12, 0, 10_000, 0], Decks = MakeDecks(),
    };

    /// <summary>
    /// Number 3 falls on Toubatsu: the third slot then has level 2 and a card as its icon, where
    /// others have level 30 and icon 3. It was played 111 times, ended three hours ago and, being
    /// odd, cost 12 points.
    /// </summary>
    internal static ReplayInfo MakeReplay(int number)
    {
        var kind = _kinds[number % _kinds.Length];
        var isRaid = kind == BattleType.Toubatsu;
        return new()
        {
            BattleId = number, BattleType = (int)kind, Names = _names, LeagueIds = [5, 0, 16, 0],
            Levels = [12, 0, isRaid ? 2 : 30, 0], UserIds = [1, 0, 2, 0],
            IconIds = [2, 0, isRaid ? (long)MstCardEnum.KNIGHTWHITE : 3, 0],
            Points = [920, 0, 3150, 0], RankingOrders = [9999, 0, 0, 0], Decks = MakeDecks(),
            PlayCount = number * 37, GetPoint = number % 2 == 0 ? 15 : -12, HomeDeadTower = 1, VisitorDeadTower = 3,
            EndDateTIme = TimeUtil.ServerTime.AddHours(-number),
        };
    }

    /// <summary>
    /// Slots 0 and 2 share one deck object, so a change to one shows in both. The empty slots get
    /// decks of their own instead of null.
    /// </summary>
    private static DeckData[] MakeDecks()
    {
        var deck = NewPlayer.Create(league: 5).Deckes![0]; // players have some
        return [deck, new(), deck, new()];
    }
}
