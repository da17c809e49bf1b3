using Qel.Engine;

namespace Qel.Content.Figures;

/// <summary>Gives figures their clips, which are code, to the models that lie in files.</summary>
public sealed class FigureSource : IAssetSource
{
    /// <summary>Where the game looks for figures.</summary>
    public const string Folder = "3D/UnitTemplate/";

    /// <summary>Where their meshes lie.</summary>
    public const string Files = "3D/Figures/";

    private readonly Dictionary<string, Figure> _byPath =
        FigureList.All.ToDictionary(figure => Folder + figure.ModelName, StringComparer.OrdinalIgnoreCase);

    public object? Load(string path) =>
        _byPath.TryGetValue(path, out var figure) && Assets.Find<Model>(Files + figure.ModelName) is { } model
            ? new Model(model.Mesh, model.Nodes) { Clips = figure.Clips }
            : null;
}
