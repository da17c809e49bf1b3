using Qel.Client.App;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>One side of a battle, as it was when the battle was arranged. The cards lie in the order in which they were dealt.</summary>
internal sealed record Combatant(DisplayData Profile, DeckData Deck, byte TowerLane)
{
    private const int Lanes = 3;

    /// <summary>Opens this side's way into the battle. Nobody else learns it.</summary>
    public string Key { get; init; } = NewPlayers.NewSecret();

    /// <summary>The stamps that this side can show: its own pictures, and the phrases, which are everybody's.</summary>
    public IReadOnlySet<long> Stamps { get; init; } = new HashSet<long>();

    /// <summary>Those that this side's cards are out for.</summary>
    public IReadOnlyList<NicePlayData> NicePlays { get; init; } = [];

    /// <summary>How the computer plays, if it does.</summary>
    public MstTrainingComRecord? Computer { get; init; }

    /// <summary>Who has come to help, if anybody has. One of the cards may be his.</summary>
    public Helper? Helper { get; init; }

    /// <summary>That in the ranking; 0 for none.</summary>
    public long Place { get; init; }

    /// <summary>When the player queued up. The battle counts for that day.</summary>
    public DateTimeOffset Entered { get; init; }

    public long UserId => Profile.UserId;

    public PlayerEntry Entry => new(Profile.UserName, (int)Profile.Level, Deck.Cards!, NicePlays, Deck.Tower!, TowerLane);

    public string TeamNameIn(LanguageType language) => ComputerTeam.Find(Profile.TeamId)?.NameIn(language) ?? Profile.TeamName ?? "";

    /// <summary>A player with the deck of a page. It is read only now, as changed ones are saved while their players wait.</summary>
    public static Combatant Of(Season season, UserData user, PlayerState state, int deckPage, Random dice) =>
        Of(season, user, state, DeckRules.Refresh(user, user.Deckes![deckPage - 1]), dice);

    public static Combatant Of(Season season, UserData user, PlayerState state, DeckData deck, Random dice) =>
        Deal(user.DisplayData!, deck, dice) with
        {
            Stamps = season.Rows<MstStampRecord>().Where(row => row.Type == MstStampTypeEnum.Text).Select(row => row.Id)
                .Concat((user.Stamps ?? []).Select(stamp => stamp.StampId)).ToHashSet(),
            NicePlays = new NicePlayGoals(season, user, state).All,
        };

    /// <summary>Shuffles the deck, once for everybody, and chooses a place for the tower.</summary>
    public static Combatant Deal(DisplayData profile, DeckData deck, Random dice)
    {
        var cards = deck.Cards!.ToArray();
        dice.Shuffle(cards);
        return new(profile, new() { Cards = cards, Tower = deck.Tower }, (byte)dice.Next(Lanes));
    }
}
