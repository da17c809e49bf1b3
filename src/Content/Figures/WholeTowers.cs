namespace Qel.Content.Figures;

/// <summary>Towers as one with what stands on them, for whoever looks at them from near.</summary>
internal static class WholeTowers
{
    public static IReadOnlyList<Figure> All { get; } =
    [
        .. from tower in FigureList.All
           let top = FigureList.Find(tower.ModelName + "Top")
           where top is not null
           select tower with { Shape = clay => Stack(clay, tower, top) },
    ];

    public static Figure? Find(string modelName) =>
        All.FirstOrDefault(tower => tower.ModelName.Equals(modelName, StringComparison.OrdinalIgnoreCase));

    private static void Stack(Clay clay, Figure lower, Figure upper)
    {
        lower.Shape(clay);
        clay.At(new(0, lower.Name == "AcornMortar" ? 0.5f : Towers.Top, 0), default, () => upper.Shape(clay));
    }
}
