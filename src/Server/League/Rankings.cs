using Qel.Shared.Constants.Common;
using Qel.Shared.Ranking;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>
/// How far everybody has got in each season:
/// people as they stood after their last battle in it, with the deck of that battle, and computers, who stand still.
/// </summary>
internal sealed class Rankings
{
    private readonly Store _store;

    public Rankings(Store store)
    {
        _store = store;
        store.Run("""
            CREATE TABLE IF NOT EXISTS standing (
                season INTEGER NOT NULL, player INTEGER NOT NULL, entry BLOB NOT NULL, PRIMARY KEY (season, player)) WITHOUT ROWID
            """);
        store.Seal("standing");
    }

    public void Save(long season, DisplayData profile, DeckData deck) => _store.Run(
        "REPLACE INTO standing VALUES ($0, $1, $2)", season, profile.UserId, Records.Pack(EntryOf(profile, deck)));

    /// <summary>All who take part, the best first. Who have the same points share a place.</summary>
    public RankerRankingDisplayData[] List(long season, ComputerPlayers computers, LanguageType language)
    {
        var people = _store.List(
            row => Records.Unpack<RankerRankingDisplayData>((byte[])row[0])!,
            "SELECT entry FROM standing WHERE season = $0", season);
        var all = people.Concat(computers.All(language).Select(computer => EntryOf(computer.Profile, computer.Deck)))
            .OrderByDescending(entry => entry.Score).ToArray();
        for (var i = 0; i < all.Length; i++)
            all[i].Order = i > 0 && all[i].Score == all[i - 1].Score ? all[i - 1].Order : i + 1;
        return all;
    }

    /// <summary>0 for who takes no part.</summary>
    public long PlaceOf(long player, long season, ComputerPlayers computers) =>
        Array.Find(List(season, computers, default), entry => entry.UserId == player)?.Order ?? 0;

    private static RankerRankingDisplayData EntryOf(DisplayData profile, DeckData deck) => new()
    {
        UserId = profile.UserId, Score = profile.Point, Name = profile.UserName, TeamName = profile.TeamName,
        TitleId = profile.TitleId, WinCnt = profile.LeagueRankingDispWinCnt, IconId = (int)profile.IconId, LastDeckData = deck,
    };
}
