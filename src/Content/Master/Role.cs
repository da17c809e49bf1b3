using Qel.Shared.Master;

namespace Qel.Content.Master;

/// <summary>Somebody or something that can stand on the field, as its figure is shaped.</summary>
/// <param name="Unit">The unit row that it plays.</param>
/// <param name="Name">What players call it, in Japanese.</param>
/// <param name="English">The same in English; the figure's name is made from it.</param>
/// <param name="Look">Character and look in a line.</param>
/// <param name="TeamPiece">The large piece that wears its team's colour, to be seen from above and behind.</param>
public sealed record Role(MstUnitEnum Unit, string Name, string English, string Look, string TeamPiece)
{
    /// <summary>Name of the model and of all assets that belong to it, such as "Unit_StargazerCat".</summary>
    public string ModelName => "Unit_" + string.Concat(English.Where(char.IsAsciiLetter));
}
