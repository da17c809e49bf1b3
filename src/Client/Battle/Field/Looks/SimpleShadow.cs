namespace Qel.Client.App;

/// <summary>A flat disc, a unit in radius, that stands for a shadow where the device draws none.</summary>
internal static class SimpleShadow
{
    private const int Corners = 16;

    private static readonly Mesh _disc = Build();

    public static SceneObject Create()
    {
        var material = new Material("Toon/Transparent/Plain");
        material.Set(UnitMaterial.ColorShaderId, new Color(0.1f, 0.07f, 0.2f, 0.3f));
        return new MeshRenderer { Mesh = _disc, Material = material }.SceneObject;
    }

    private static Mesh Build()
    {
        var edge = Enumerable.Range(0, Corners).Select(i => MathF.SinCos(i * MathF.Tau / Corners)).Select(turn => new Vector3(turn.Sin, 0, turn.Cos));
        var corners = edge.Prepend(Vector3.Zero).Select(place => new Vertex { Position = place, NormalY = 127, R = 255, G = 255, B = 255 });
        var triangles = Enumerable.Range(0, Corners).SelectMany(i => new[] { 0, i + 1, (i + 1) % Corners + 1 });
        return new Mesh([.. corners], [.. triangles.Select(i => (ushort)i)]) { Name = "Simple shadow" };
    }
}
