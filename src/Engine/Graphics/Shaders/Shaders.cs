namespace Qel.Engine;

/// <summary>The engine's own shaders: names, sources and passes.</summary>
internal static class Shaders
{
    /// <summary>Ends the names of shaders that draw many things at once.</summary>
    private const string OfMany = "/Instancing";

    private static readonly Pass _ground = new(Phase.Ground)
    {
        Faces = Faces.Both,
        Stencil = new(Comparison.Always, 0, StencilOperation.Zero), // no shadow has fallen on it yet
    };

    /// <summary>Figures are closed, so their front faces alone throw the whole shadow.</summary>
    private static readonly Pass _shadow = new(Phase.Shadow, "SHADOW")
    {
        Depth = DepthUse.Test,
        Blends = true,
        Stencil = new(Comparison.Equal, 0, StencilOperation.Increase), // so that shadows don't add up
        LeavesOutDetails = true,
    };

    private static readonly Pass _shape = new(Phase.Silhouette, "SILHOUETTE") { LeavesOutDetails = true };
    private static readonly Pass _solid = new(Phase.Solid, "TOON");
    private static readonly Pass _mono = _solid with { Keywords = ["TOON", "MONO"] };
    private static readonly Pass _ink = new(Phase.Ink, "INK") { Faces = Faces.Back, LeavesOutDetails = true };
    private static readonly Pass _clear = new(Phase.Clear, "TOON", "CLEAR") { Blends = true };
    private static readonly Pass _over = new(Phase.Clear, "TOON") { Depth = DepthUse.None };
    private static readonly Pass _flat = new(Phase.Clear) { Depth = DepthUse.Test, Faces = Faces.Both, Blends = true };
    private static readonly Pass _canvas = new(Phase.Canvas) { Depth = DepthUse.None, Faces = Faces.Both, Blends = true };
    private static readonly Pass _copy = new(Phase.Copy) { Depth = DepthUse.None, Faces = Faces.Both };

    public static void RegisterAll()
    {
        AddFigure("Toon", _shadow, _shape, _solid, _ink);
        AddFigure("Toon/NoOutline", _shadow, _shape, _solid);
        AddFigure("Toon/Plain", _solid);
        AddFigure("Toon/Transparent", _shadow, _shape, _clear);
        AddFigure("Toon/Transparent/Plain", _clear);
        AddFigure("Toon/Over", _over); // seen through everything
        AddFigure("Toon/Mono", _shadow, _shape, _mono, _ink);
        Add("Audience", "Figure", OfInstances(_solid));
        Add("Audience/Mono", "Figure", OfInstances(_mono));
        Add("Ground", "Ground", _ground);
        Add("Ground/Painted", "Ground", _ground with { Keywords = ["PAINTED"] }); // in the colours of its corners
        Add("MaskThreshold", "MaskThreshold", _flat);
        Add("Flat", "Flat", _flat);
        Add("Flat/Ground", "Flat", _flat with { Phase = Phase.Marks });
        Add("Flat/Area", "Flat", _flat with { Keywords = ["AREA"] });

        AddCanvas("Canvas", "Canvas");
        AddCanvas("Canvas/Text", "Canvas", "TEXT");
        AddCanvas("Vexo/UI/Default", "Canvas");
        AddCanvas("Vexo/UI/AlphaMask", "AlphaMask");
        AddCanvas("Dasko/UI/MultiImage", "MultiImage");
        AddCanvas("Qel/GradationMap", "GradationMap");
        AddCanvas("UI/CustomMask", "CustomMask");
        AddCanvas("UI/Saturation", "Saturation");
        AddCanvas("UI/Saturation/Behind", "Saturation", "BEHIND");
        AddCanvas("UI/Backdrop", "Backdrop");
        AddCanvas("UI/Blur", "CanvasBlur");
        AddCanvas("UI/Wipe", "Wipe");

        Add("Copy", "Copy", _copy);
        Add("Effects", "Effects", _copy);
        Add("OV/ShadowBlur", "Copy",
            _copy,
            _copy with { Step = 1, Keywords = ["UP"] },
            _copy with { Step = 2, Keywords = ["ACROSS"] },
            _copy with { Step = 3, Keywords = ["UP", "WIDE"] },
            _copy with { Step = 4, Keywords = ["ACROSS", "WIDE"] });
    }

    /// <summary>The text of a source file; it lies in the program.</summary>
    public static string Read(string file)
    {
        using var stream = typeof(Shaders).Assembly.GetManifestResourceStream($"Shaders.{file}.glsl")
            ?? throw new ArgumentException($"There is no shader source '{file}'.", nameof(file));
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }

    /// <summary>Adds a shader for canvases, which has the properties of all of them and its own.</summary>
    public static void AddCanvas(string name, string file, params string[] keywords) =>
        Shader.Register(name, Read("CanvasCorner") + Read(file), _canvas with { Keywords = keywords });

    /// <summary>Each way to draw a figure has a twin that draws many at once.</summary>
    private static void AddFigure(string name, params Pass[] passes)
    {
        Add(name, "Figure", passes);
        Add(name + OfMany, "Figure", [.. passes.Select(OfInstances)]);
    }

    private static Pass OfInstances(Pass pass) => pass with { Keywords = [.. pass.Keywords, "INSTANCED"] };

    private static void Add(string name, string file, params Pass[] passes) => Shader.Register(name, Read(file), passes);
}
