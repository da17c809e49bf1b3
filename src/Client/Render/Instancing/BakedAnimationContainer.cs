namespace Qel.Client.App;

/// <summary>What one kind of baked figure consists of.</summary>
public sealed class BakedAnimationContainer
{
    private readonly BakedModel _model;
    private readonly Dictionary<(Material Look, string Shader), Material> _table = [];

    /// <param name="model">Shape and poses.</param>
    /// <param name="look">A material whose shader draws many at once.</param>
    public BakedAnimationContainer(BakedModel model, Material look)
    {
        _model = model;
        Materials = [new(model.Mesh.Name, Dress(look, look.Shader))];
        Meshes = [model.Mesh];
        Offsets = [0];
    }

    /// <summary>By the name of the mesh, whose parts wear them in this order. They carry the poses too.</summary>
    public IReadOnlyList<StringAndMaterial> Materials { get; }

    public IReadOnlyList<Mesh> Meshes { get; }

    /// <summary>One for each mesh, handed to the shader.</summary>
    public IReadOnlyList<float> Offsets { get; }

    public IReadOnlyList<Clip> Clips => _model.Clips;

    /// <summary>Where the node that carries the figure stands in a pose.</summary>
    public Vector3 PivotAt(float frame) => _model.PivotAt(frame);

    /// <summary>Where among all poses a clip runs, in seconds.</summary>
    public (float Start, float End) StretchOf(string clip) => _model.StretchOf(clip);

    /// <summary>
    /// An ordinary figure's material for this one.
    /// All that want the same look share it, as only then one draw can show them.
    /// </summary>
    public Material Dress(Material look, string shader)
    {
        if (_table.TryGetValue((look, shader), out var known))
            return known;

        var material = new Material(look) { Shader = shader };
        material.Set("_PosTex", _model.Poses);
        material.Set("_Length", BakedModel.Rate);
        return _table[(look, shader)] = material;
    }
}
