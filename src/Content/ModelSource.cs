using Qel.Content.Figures;
using Qel.Content.Scenery;
using Qel.Engine;

namespace Qel.Content;

/// <summary>Gives clips, which are code, to the models that lie in files.</summary>
public sealed class ModelSource : IAssetSource
{
    /// <summary>Where the game looks for units, towers and cannons.</summary>
    public const string Units = "3D/UnitTemplate/";

    /// <summary>The same with all poses worked out, to draw hundreds of them in one go.</summary>
    public const string Baked = "3D/UnitTemplateInstancing/";

    /// <summary>How those of them arrive who have no clip for it.</summary>
    private const string Arriving = Baked + "Summon";

    /// <summary>The node that carries a figure.</summary>
    private static readonly string _pivot = BoneNames.Usual.PathOf(Bone.Root);

    /// <summary>Figures in finer clay, for eyes that are near.</summary>
    public const string Near = "3D/Title/";

    /// <summary>Where the unit information looks for them: towers have all on them that belongs there.</summary>
    public const string Studio = "3D/UnitStudio/";

    /// <summary>Those who are met at home, outside the stadiums.</summary>
    public const string Home = "3D/Home/";

    /// <summary>Where the models lie without their clips.</summary>
    internal const string Files = "3D/Model/";

    private readonly Dictionary<string, (string File, Func<IReadOnlyList<Clip>> Clips)> _byPath = new(StringComparer.OrdinalIgnoreCase);

    public ModelSource()
    {
        foreach (var figure in FigureList.All)
            _byPath[Units + figure.ModelName] = _byPath[Studio + figure.ModelName] = (Files + figure.ModelName, () => figure.Clips);
        foreach (var tower in WholeTowers.All)
            _byPath[Studio + tower.ModelName] = (Files + "Whole_" + tower.ModelName, () => tower.Clips);
        foreach (var figure in Shopkeepers.All)
            _byPath[Home + figure.ModelName] = (Files + "Home_" + figure.ModelName, () => figure.Clips);
        foreach (var figure in Meadow.Friends)
            _byPath[Near + figure.ModelName] = (Files + "Near_" + figure.ModelName, () => figure.Clips);
        foreach (var kind in Chests.Kinds)
            _byPath[$"3D/TreasureBox/TreasureBox{kind}_01"] = ($"{Files}TreasureBox{kind}", () => ChestMoves.All);
        foreach (var kind in Cups.Kinds)
            _byPath["3D/TreasureTrophy/TreasureTrophy" + kind] = ($"{Files}TreasureTrophy{kind}", () => ChestMoves.All);
        foreach (var kind in Pots.Kinds)
            _byPath[$"3D/TreasureBox/TreasureCtaft{kind}_01"] = ($"{Files}TreasureCtaft{kind}", () => ChestMoves.All);
    }

    /// <summary>Where each animated model has its looks from.</summary>
    internal IEnumerable<(string Path, string File)> Sources => _byPath.Select(entry => (entry.Key, entry.Value.File))
        .Concat(FigureList.All.Where(figure => !figure.IsThing).Select(figure => (Baked + figure.ModelName, Files + figure.ModelName)));

    public object? Load(string path) => path.Equals(Arriving, StringComparison.OrdinalIgnoreCase) ? Arrivals.All
        : path.StartsWith(Baked, StringComparison.OrdinalIgnoreCase)
        ? Create(Units + path[Baked.Length..]) is { Clips.Count: > 0 } model ? BakedModel.Of(model, _pivot) : null
        : Create(path);

    private Model? Create(string path) =>
        _byPath.TryGetValue(path, out var entry) && Assets.Find<Model>(entry.File) is { } model
            ? new Model(model.Mesh, model.Nodes) { Clips = entry.Clips() }
            : null;
}
