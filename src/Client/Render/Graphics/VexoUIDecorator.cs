namespace Qel.Client;

/// <summary>Greys a graphic, mixes it in another way, or tints it.</summary>
public sealed class VexoUIDecorator : MeshModifier, IMaterialModifier
{
    private Material? _material;

    /// <summary>Grey, as strongly as <see cref="SaturateStrength"/> says.</summary>
    public bool SaturateControl { get; set => Change(ref field, value); }

    [Animated]
    public float SaturateStrength { get; set => Change(ref field, value); }

    public bool Alpha { get; init; }

    /// <summary>The picture's colour says how much it covers.</summary>
    public bool ColorAsAlpha { get; init; }

    public BlendControl BlendControl { get; set => Change(ref field, value); }

    /// <summary>Multiplied with the graphic's colours.</summary>
    public Color VertexColor { get; set => ChangeMesh(ref field, value); } = Color.White;

    /// <summary>Added to them.</summary>
    public Color AddColor { get; set => ChangeMesh(ref field, value); } = Color.Black;

    private ColorControl ColorControl => SaturateControl ? ColorControl.Saturation : Alpha ? ColorControl.Alpha : ColorControl.None;

    public void ChangeBlendControlAdd() => BlendControl = BlendControl.Add;

    public void ChangeBlendControlNormal() => BlendControl = BlendControl.Normal;

    public Material Modify(Material material)
    {
        // Adding comes before removing, so that an unchanged material stays and isn't made again.
        var last = _material;
        _material = VexoUIMaterial.Add(material, new(ColorControl, SaturateStrength, BlendControl, ColorAsAlpha));
        VexoUIMaterial.Remove(last);
        return _material;
    }

    public override void Modify(GraphicMesh mesh)
    {
        foreach (ref var vertex in mesh.Vertices)
        {
            vertex.Color = VertexColor.Shade(vertex.Color);
            vertex.Normal = new Vector3(AddColor.R, AddColor.G, AddColor.B);
        }
    }

    protected override void OnEnabled() => Graphic.IfAlive()?.MarkMaterial();

    protected override void OnDisabled()
    {
        VexoUIMaterial.Remove(_material);
        _material = null;
        Graphic.IfAlive()?.MarkMaterial();
    }

    private void Change<T>(ref T field, T value)
    {
        if (SetPropertyUtility.Set(ref field, value))
            Graphic.IfAlive()?.MarkMaterial();
    }

    private void ChangeMesh(ref Color field, Color value)
    {
        if (SetPropertyUtility.Set(ref field, value))
            Graphic.IfAlive()?.MarkMesh();
    }
}
