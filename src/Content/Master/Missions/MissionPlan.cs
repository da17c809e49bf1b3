using System.Collections.Immutable;
using Qel.Shared.Master;
using static Qel.Content.Master.Missions.Feat;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstItemEnum;

namespace Qel.Content.Master.Missions;

/// <summary>A feat, how often, and what it pays.</summary>
internal sealed record Goal(Feat Feat, int Count, Reward Reward)
{
    /// <summary>Something to show to others, for the goals of chains.</summary>
    public Reward? Souvenir { get; init; }
}

/// <summary>Missions that come only for some time, all of them at once.</summary>
internal sealed record MissionEvent(string Value, Text Name, DateTime Start, TimeSpan Length, Goal[] Goals);

/// <summary>All missions that there are.</summary>
internal static class MissionPlan
{
    /// <summary>The next goal of a chain comes when the last one is paid.</summary>
    public static readonly ImmutableArray<Goal[]> Chains =
    [
        Chain(Battle, (5, (NCRAFTCARD, 20)), (30, (FREEGOLD, 300)), (100, (FREECRYSTAL, 50))),
        Chain(Win, (3, (FREEGOLD, 200)), (20, (FREECRYSTAL, 20)), (100, (OPENTICKET, 1))),
        Chain(Topple, (10, (TOWERSTONE, 5)), (50, (TOWERSTONE, 10)), (200, (TOWERSTONE, 30))),
        Chain(Play, (50, (FREEGOLD, 100)), (500, (RCRAFTCARD, 10)), (2000, (FREECRYSTAL, 30))),
        Chain(Draw, (20, (FREEGOLD, 100)), (200, (FREEGOLD, 500)), (1000, (FREECRYSTAL, 30))),
        Chain(Shine, (5, (FREEGOLD, 200)), (50, (FREECRYSTAL, 20)), (200, (HCRAFTCARD, 40))),
        Chain(Unpack, (3, (OPENTICKET_BRONZE, 1)), (20, (OPENTICKET_SILVER, 1)), (100, (OPENTICKET, 1))),
        Chain(Raise, (3, (FREEGOLD, 200)), (20, (FREEGOLD, 500)), (100, (FREEGOLD, 2000))),
        Chain(Craft, (3, (NCRAFTCARD, 20)), (10, (RCRAFTCARD, 10)), (30, (SCRAFTCARD, 20))),
        Chain(Collect, (25, (FREECRYSTAL, 10)), (40, (FREECRYSTAL, 20)), (60, (FREECRYSTAL, 50))),
        Chain(Buy, (1, (FREEGOLD, 100)), (10, (FREEGOLD, 500)), (50, (FREECRYSTAL, 30))),
        Chain(Watch, (1, (BETTICKET, 2)), (10, (BETTICKET, 5)), (50, (BETTICKET, 10))),
        Chain(Climb,
            (100, (FREEGOLD, 200)), (200, (FREECRYSTAL, 10)), (400, (OPENTICKET_SILVER, 1)), (800, (FREECRYSTAL, 20)),
            (1200, (FREEGOLD, 1000)), (1600, (OPENTICKET, 1)), (2200, (FREECRYSTAL, 50)), (3000, (FREECRYSTAL, 100))),
        Chain(Follow, (1, (FREECRYSTAL, 20))),
    ];

    /// <summary>One of them is always on, and often both are.</summary>
    public static readonly ImmutableArray<MissionEvent> Events =
    [
        new("TOWERS", ("タワーたおし まつり", "Tower tumble"), Day(7), TimeSpan.FromDays(21),
        [
            new(Topple, 5, (FREEGOLD, 200)), new(Topple, 15, (TOWERSTONE, 10)), new(Topple, 40, (FREECRYSTAL, 30)),
            new(Win, 5, (OPENTICKET_BRONZE, 1)), new(Win, 15, (OPENTICKET_SILVER, 1)), new(Shine, 10, (RCRAFTCARD, 10)),
        ]),
        new("DRAWS", ("ドローの お茶会", "Line party"), Day(21), TimeSpan.FromDays(21),
        [
            new(Draw, 10, (FREEGOLD, 200)), new(Draw, 40, (FREECRYSTAL, 10)), new(Draw, 120, (FREECRYSTAL, 30)),
            new(Unpack, 3, (NCRAFTCARD, 20)), new(Raise, 5, (FREEGOLD, 300)), new(Watch, 3, (BETTICKET, 5)),
        ]),
    ];

    /// <summary>
    /// What the members of a team take upon themselves, for crystals and as many points for the team's trophies. Everybody has
    /// the cards.
    /// </summary>
    public static readonly ImmutableArray<Goal> OfTeams =
    [
        new(Battle, 2, (FREECRYSTAL, 4)), new(Win, 1, (FREECRYSTAL, 4)), new(Win, 3, (FREECRYSTAL, 8)), new(Topple, 4, (FREECRYSTAL, 5)),
        new(Play, 40, (FREECRYSTAL, 4)), new(Draw, 12, (FREECRYSTAL, 4)), new(Shine, 2, (FREECRYSTAL, 5)), new(Unpack, 1, (FREECRYSTAL, 3)),
        new(WinWith(ALICE), 1, (FREECRYSTAL, 5)), new(WinWith(GRYPHON), 1, (FREECRYSTAL, 5)),
        new(WinWith(KNIGHTWHITE), 1, (FREECRYSTAL, 5)), new(WinWith(TRUMPARC), 2, (FREECRYSTAL, 7)),
    ];

    /// <summary>The missions of each day of the sheet for beginners. What they need for one has come with those before.</summary>
    public static readonly ImmutableArray<Goal[]> Days =
    [
        [new(Battle, 1, (FREEGOLD, 100)), new(Unpack, 1, (FREEGOLD, 100)), new(Raise, 1, (FREEGOLD, 200))],
        [new(Win, 1, (NCRAFTCARD, 20)), new(Train, 1, (FREEGOLD, 100)), new(Buy, 1, (FREEGOLD, 100))],
        [new(Topple, 3, (TOWERSTONE, 5)), new(Craft, 1, (FREEGOLD, 200)), new(Shine, 1, (FREEGOLD, 200))],
        [new(Draw, 10, (FREEGOLD, 200)), new(Raise, 3, (FREEGOLD, 300)), new(Unpack, 2, (OPENTICKET_BRONZE, 1))],
        [new(Play, 40, (NCRAFTCARD, 20)), new(Watch, 1, (BETTICKET, 2)), new(Buy, 2, (FREEGOLD, 200))],
        [new(Win, 3, (FREEGOLD, 300)), new(Craft, 2, (FREEGOLD, 300)), new(Shine, 3, (FREEGOLD, 300))],
        [new(Battle, 5, (FREEGOLD, 500)), new(Topple, 10, (TOWERSTONE, 10)), new(Raise, 5, (OPENTICKET_SILVER, 1))],
    ];

    /// <summary>What the sheet itself pays, by missions done.</summary>
    public static readonly ImmutableArray<(int Done, Reward Reward)> Steps =
        [(3, (FREEGOLD, 500)), (7, (FREECRYSTAL, 20)), (12, (SCRAFTCARD, 20)), (16, (OPENTICKET, 1)), (21, (ARTHUR, 2))];

    /// <summary>Players can copy it. Whoever has taken the lessons has its cards.</summary>
    public static readonly ImmutableArray<MstCardEnum> Model =
    [
        CENDRILLON, KNIGHTWHITE, GRYPHON, SHIELDSOLDIER, TRUMPSWORD, TRUMPARC, CANON, MOUSE,
    ];

    private static Goal[] Chain(Feat feat, params (int Count, Reward Reward)[] steps) =>
        [.. steps.Select(step => new Goal(feat, step.Count, step.Reward) { Souvenir = Souvenirs.Of(feat, step.Count) })];

    /// <summary>Servers move events to their next time.</summary>
    private static DateTime Day(int day) => new(2030, 1, day, 2, 0, 0, DateTimeKind.Utc);
}
