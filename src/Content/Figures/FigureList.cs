/*
 * Joins the groups of figures into one list and indexes it by model name; lookups ignore case and
 * give null for unknown names.
 */
namespace Qel.Content.Figures;

/// <summary>Everybody and everything that is modelled.</summary>
public static class FigureList
{
    private static readonly Dictionary<string, Figure> _byName;

    /// <summary>
    /// Must stay above All, whose initializer reads it: static initializers run in textual order.
    /// </summary>
    private static readonly Figure[] _units =
    [
        .. Woodland.All, .. Garden.All, .. Ponds.All, .. Giants.All, .. Insects.All, .. Sweets.All, .. Toys.All,
        .. Crafts.All, .. Beasts.All, .. Birds.All, .. Travellers.All, .. Nutcrackers.All, .. Houses.All,
    ];

    public static IReadOnlyList<Figure> All { get; } =
        [.. _units, .. DroppedWeapons.Of(_units), .. Towers.All, .. Ruins.All, .. Missiles.All];

    /// <summary>
    /// Runs after the initializers, so All is filled; model names equal but for case throw here.
    /// </summary>
    static FigureList() => _byName = All.ToDictionary(figure => figure.ModelName, StringComparer.OrdinalIgnoreCase);

    /// <summary>The figure of a model, such as "Unit_FrogPrince".</summary>
    public static Figure? Find(string modelName) => _byName.GetValueOrDefault(modelName);
}
