using Qel.Engine;
using Qel.Shared.Master;
using Qel.Shared.User;
using static Qel.Shared.Master.MstCardEnum;

namespace Qel.Content.Master;

/// <summary>What a new account gets: its name, league and decks.</summary>
public static class NewPlayer
{
    private const int Tower = 50002;

    private static readonly MstCardEnum[] _deck = [MOUSE, TRUMPSWORD, TRUMPARC, KNIGHTWHITE, GRYPHON, WOLFPOP, HOUSEMOUSE, ALICE];

    /// <summary>The league decides how strong computer players are.</summary>
    public static UserData Create(int league = 1) => new()
    {
        DisplayData = new() { UserName = Platform.Language == "ja" ? "ヒナ" : "Hina", Level = 1, LeagueId = league, MaxLeagueId = league },
        Deckes = [new() { Cards = [.. _deck.Select(card => new CardData { CardId = (long)card, Level = league })], Tower = new() { TowerId = Tower, Level = league } }],
    };
}
