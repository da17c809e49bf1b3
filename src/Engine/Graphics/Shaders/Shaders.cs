namespace Qel.Engine;

/// <summary>The engine's own shaders: names, sources and passes.</summary>
internal static class Shaders
{
    private static readonly Pass _shadow = new(Phase.Shadow, "SHADOW")
    {
        Depth = DepthUse.Test,
        Faces = Faces.Both,
        Blends = true,
        Stencil = new(Comparison.Equal, 0, StencilOperation.Increase), // so that shadows don't add up
        LeavesOutDetails = true,
    };

    private static readonly Pass _solid = new(Phase.Solid, "TOON");
    private static readonly Pass _ink = new(Phase.Ink, "INK") { Faces = Faces.Back, LeavesOutDetails = true };
    private static readonly Pass _clear = new(Phase.Clear, "TOON", "CLEAR") { Blends = true };
    private static readonly Pass _particles = new(Phase.Clear) { Depth = DepthUse.Test, Faces = Faces.Both, Blends = true };
    private static readonly Pass _flat = new(Phase.Canvas) { Depth = DepthUse.None, Faces = Faces.Both, Blends = true };

    public static void RegisterAll()
    {
        Add("Vexo/UI/Default", "Canvas", _flat);
        Add("Toon", "Figure", _shadow, _solid, _ink);
        Add("Toon/NoOutline", "Figure", _shadow, _solid);
        Add("Toon/Plain", "Figure", _solid);
        Add("Toon/Transparent", "Figure", _shadow, _clear);
        Add("Toon/Transparent/Plain", "Figure", _clear);
        Add("Toon/Mono", "Figure", _shadow, _solid with { Keywords = ["TOON", "MONO"] }, _ink);
        Add("Flat", "Flat", _particles);
        Add("Flat/Area", "Flat", _particles with { Keywords = ["AREA"] });
        Add("Ground", "Ground", new Pass(Phase.Ground) { Faces = Faces.Both });
    }

    /// <summary>The text of a source file; it lies in the program.</summary>
    public static string Read(string file)
    {
        using var stream = typeof(Shaders).Assembly.GetManifestResourceStream($"Shaders.{file}.glsl")
            ?? throw new ArgumentException($"There is no shader source '{file}'.", nameof(file));
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }

    private static void Add(string name, string file, params Pass[] passes) => Shader.Register(name, Read(file), passes);
}
