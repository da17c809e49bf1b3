namespace Qel.Client.App;

/// <summary>Makes players' records from descriptors, which hold a list for each trait.</summary>
internal static class DescribedPlayers
{
    /// <summary>A player of whom no more is known than others may see.</summary>
    public static UserData Create(DeckData? deck, DisplayData display)
    {
        display.Message = "";
        return new()
        {
            DisplayData = display, Deckes = deck is null ? null : [deck],
            Titles = [], Items = [], CardPacks = [], Towers = [], CardCnts = [], Cards = [],
            VirtualDeckes = [], StampDeck = [], Icons = [], Stamps = [],
        };
    }

    /// <summary>Lists may be missing or too short.</summary>
    public static T? At<T>(this T[]? values, int index) => index < values?.Length ? values[index] : default;

    public static T At<T>(this T[]? values, int index, T otherwise) => index < values?.Length ? values[index] : otherwise;
}
