using Qel.Content.Master.Pieces;
using Qel.Content.Tutorial;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;
using static Qel.Shared.Master.MstCardEnum;

namespace Qel.Content.Master;

/// <summary>What a new account gets: its league, its decks and the little that it owns.</summary>
public static class NewPlayer
{
    private const int Tower = 50002;
    private const int DeckPages = 5;
    private const int Icon = 10001;
    private const int Icons = 8;

    // Until card packs give more of all this
    private const int SpareCopies = 10;
    private const int Gold = 5_000;
    private const int TowerStones = 100;

    /// <summary>What the tutorial's guide has brought the player's star to.</summary>
    private const int StarLevel = 2;
    private const int ExpOfStar = 4;
    private const int GoldLeft = 5;

    private static readonly MstCardEnum[] _deck = [MOUSE, TRUMPSWORD, TRUMPARC, KNIGHTWHITE, GRYPHON, WOLFPOP, HOUSEMOUSE, ALICE];
    private static readonly long[] _stamps = [1, 2, 3, 4];

    /// <param name="league">Tells how strong computer players are. It is the level of all cards too.</param>
    /// <param name="ownsFirstLeague">Adds all other cards and towers that the first league unlocks, and what it takes
    /// to raise them.</param>
    public static UserData Create(int league = 1, bool ownsFirstLeague = false)
    {
        var cards = _deck.Union(ownsFirstLeague ? Cards.Rows.Where(IsOfFirstLeague).Select(card => card.Id) : []).ToArray();
        var copies = ownsFirstLeague ? 1 + SpareCopies : 1;
        var towers = new[] { Tower }.Union(ownsFirstLeague ? Towers.Rows.Where(IsOfFirstLeague).Select(tower => tower.Id) : []);
        return new()
        {
            DisplayData = new()
            {
                UserName = Platform.Language == "ja" ? "ヒナ" : "Hina", Level = 1, IconId = Icon, LeagueId = league, MaxLeagueId = league,
            },
            Deckes = [.. Enumerable.Range(0, DeckPages).Select(_ => Deck(league))],
            Cards = [.. cards.Select(card => Card(card, league))],
            CardCnts = [.. cards.Select(card => new CardCntDataModel { CardId = (long)card, CrntCnt = copies, TotalCnt = copies })],
            Items = ownsFirstLeague ? [Item(MstItemEnum.FREEGOLD, Gold), Item(MstItemEnum.TOWERSTONE, TowerStones)] : [],
            Towers = [.. towers.Select(tower => new TowerData { TowerId = tower, Level = league })],
            Gyms = [.. LessonRows.Ids.Select(lesson => new GymDataModel { GymId = lesson })],
            Icons = [.. Enumerable.Range(Icon, Icons).Select(icon => new IconDataModel { IconId = icon })],
            Stamps = [.. _stamps.Select(stamp => new StampDataModel { StampId = stamp })],
            StampDeck = [.. _stamps.Select((stamp, place) => new StampDeckData { StampId = stamp, Idx = (byte)place })],
        };
    }

    /// <summary>
    /// What the tutorial ends with. It hides some of it first and lets the player get it before his eyes: the cat comes out of
    /// a chest and takes the place of the mouse, and the squirrel is raised.
    /// </summary>
    public static UserData CreateBeginner()
    {
        var player = Create();
        player.DisplayData!.Exp = ExpOfStar; // made above, as all that follows
        player.Gyms = [];
        player.Items = [Item(MstItemEnum.GOLD, GoldLeft)];
        player.Cards = [.. player.Cards!, Card(CENDRILLON, StarLevel)];
        player.CardCnts = [.. player.CardCnts!, new() { CardId = (long)CENDRILLON, TotalCnt = StarLevel, TotalUseCnt = StarLevel }];
        foreach (var deck in player.Deckes!)
            deck.Cards![Array.IndexOf(_deck, MOUSE)] = Card(CENDRILLON, StarLevel);
        return player;
    }

    private static ItemDataModel Item(MstItemEnum item, int count) => new() { ItemId = (int)item, ItemCount = count, TotalCount = count };

    private static bool IsOfFirstLeague(CardSheet card) => card is { League: MstLeagueIdEnum.LEAGUE1, IsBond: false };

    private static bool IsOfFirstLeague(TowerSheet tower) => tower.League == MstLeagueIdEnum.LEAGUE1;

    private static DeckData Deck(int level) =>
        new() { Cards = [.. _deck.Select(card => Card(card, level))], Tower = new() { TowerId = Tower, Level = level } };

    private static CardData Card(MstCardEnum card, int level) => new() { CardId = (long)card, Level = level };
}
