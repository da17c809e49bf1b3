namespace Qel.Client.App;

/// <summary>A part of a battle model that can wear the colours of one side or another.</summary>
public interface IRenderParameter
{
    Color Color { get; set; }

    Color AddColor { set; }

    void ChangeMaterial(int colorid, bool transparent = false, bool nooutline = false);

    void SetDefaultColor();
}

/// <summary>One renderer of a battle model with the materials that it may wear, by colour id.</summary>
public class RenderParameter : IRenderParameter
{
    private const float HalfClear = 0.5f;

    private readonly Renderer _renderer;
    private readonly IReadOnlyList<Material> _matList;
    private Material _material;

    public RenderParameter(Renderer renderer, params IReadOnlyList<Material> matList)
    {
        (_renderer, _matList) = (renderer, matList);
        _material = matList[0];
        ChangeMaterial(0);
    }

    /// <summary>The colour of the material as it was put on.</summary>
    public Color DefaultColor { get; private set; }

    public Color Color
    {
        get => _material.GetColor(UnitMaterial.ColorShaderId);
        set => _material.Set(UnitMaterial.ColorShaderId, value);
    }

    public Color AddColor
    {
        set => _material.Set(UnitMaterial.AddColorShaderId, value);
    }

    /// <summary>A missing variant is replaced by the first.</summary>
    public void ChangeMaterial(int colorid, bool transparent = false, bool nooutline = false)
    {
        _material = new Material(_matList[colorid < _matList.Count ? colorid : 0])
        {
            Shader = InstancingMaterialReplaceHelper.ShaderFor(transparent, nooutline),
        };
        if (!_material.Vectors.ContainsKey(UnitMaterial.ColorShaderId))
            Color = Color.White;
        DefaultColor = Color;
        Color = DefaultColor with { A = HalfClear };
        _renderer.Material = _material;
    }

    public void SetDefaultColor() => Color = DefaultColor;
}

/// <summary>That of a part that moves.</summary>
public sealed class SkinParameter(FigureRenderer renderer, params IReadOnlyList<Material> matList) : RenderParameter(renderer, matList);

/// <summary>That of a stiff part.</summary>
public sealed class MeshParameter(Renderer renderer, params IReadOnlyList<Material> matList) : RenderParameter(renderer, matList);
