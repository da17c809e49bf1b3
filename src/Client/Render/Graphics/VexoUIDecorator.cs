using System.Numerics;
using Qel.Engine;

namespace Qel.Client;

/// <summary>Greys a graphic, mixes it in another way, or tints it.</summary>
public sealed class VexoUIDecorator : MeshModifier, IMaterialModifier
{
    private (Material Base, VexoUIMaterialSettings Settings)? _held;

    /// <summary>Grey, as strongly as <see cref="SaturateStrength"/> says.</summary>
    public bool SaturateControl { get; set => Change(ref field, value); }

    public float SaturateStrength { get; set => Change(ref field, value); }

    public bool Alpha { get; init; }

    /// <summary>The picture's colour says how much it covers.</summary>
    public bool ColorAsAlpha { get; init; }

    public BlendControl BlendControl { get; set => Change(ref field, value); }

    /// <summary>Multiplied with the graphic's colours.</summary>
    public Color VertexColor { get; set; } = Color.White;

    /// <summary>Added to them.</summary>
    public Color AddColor { get; set; } = Color.Black;

    public void ChangeBlendControlAdd() => BlendControl = BlendControl.Add;

    public void ChangeBlendControlNormal() => BlendControl = BlendControl.Normal;

    public Material Modify(Material material)
    {
        var settings = new VexoUIMaterialSettings(SaturateControl, SaturateStrength, Alpha, BlendControl, ColorAsAlpha);
        var last = _held;
        _held = settings.NeedMyMaterial ? (material, settings) : null;
        var variant = settings.NeedMyMaterial ? VexoUIMaterial.Add(material, settings) : material;
        GiveBack(last);
        return variant;
    }

    public override void Modify(GraphicMesh mesh)
    {
        foreach (ref var vertex in mesh.Vertices)
        {
            vertex.Color = VertexColor.Shade(vertex.Color);
            vertex.Normal = new Vector3(AddColor.R, AddColor.G, AddColor.B);
        }
    }

    protected override void OnEnabled() => MarkMaterial();

    protected override void OnDisabled()
    {
        GiveBack(_held);
        _held = null;
        MarkMaterial();
    }

    private static void GiveBack((Material Base, VexoUIMaterialSettings Settings)? held)
    {
        if (held is var (material, settings))
            VexoUIMaterial.Remove(material, settings);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        MarkMaterial();
    }

    private void MarkMaterial()
    {
        if (Graphic is var graphic && graphic.IsAlive())
            graphic.MarkMaterial();
    }
}
