using Qel.Content.Master;
using Qel.Content.Master.Pieces;

namespace Qel.Content.Portraits;

/// <summary>Who comes with a card that brings several.</summary>
internal static class Troops
{
    private static readonly Dictionary<string, string[]> _byCard = Cards.Rows.ToDictionary(
        NameOf,
        card => card.Units.Select(unit => NameOf(Cast.Of(unit).English)).ToArray(),
        StringComparer.OrdinalIgnoreCase);

    /// <summary>The names of all cards' pictures.</summary>
    public static IEnumerable<string> Names => _byCard.Keys;

    /// <summary>The figures of a card, by the name of its pictures. Others stand alone.</summary>
    public static string[] Of(string name) => _byCard.GetValueOrDefault(name, [name]);

    /// <summary>The name of a card's pictures.</summary>
    public static string NameOf(CardSheet card) => NameOf(CardTexts.Of(card.Id).Name?.English ?? Cast.Of(card.Units[0]).English);

    private static string NameOf(string english) => string.Concat(english.Where(char.IsAsciiLetter));
}
