namespace Qel.Client.App;

/// <summary>
/// The looks of a battle model: whose colours it wears, whether one sees through it, and the tints that battles lay
/// over it.
/// </summary>
public sealed class UnitMaterial : QelBehaviour
{
    public const string ColorShaderId = "_BaseColor";
    public const string AddColorShaderId = "_AddColor";

    private bool _transparent;

    /// <summary>The parts that move.</summary>
    public IReadOnlyList<IRenderParameter> SkinList { get; init; } = [];

    /// <summary>The stiff parts. They wear other materials only where nothing moves, but take on every tint.</summary>
    public IReadOnlyList<IRenderParameter> MeshList { get; init; } = [];

    public bool NoOutline { get; init; }

    /// <summary>Multiplied with the model's colours.</summary>
    public Color Color
    {
        get => SkinList.Concat(MeshList).FirstOrDefault()?.Color ?? Color.White;
        set
        {
            foreach (var part in SkinList)
                part.Color = value;
            foreach (var part in MeshList)
                part.Color = value;
        }
    }

    /// <summary>Added to the model's colours.</summary>
    public Color AddColor
    {
        set
        {
            foreach (var part in SkinList)
                part.AddColor = value;
            foreach (var part in MeshList)
                part.AddColor = value;
        }
    }

    private IReadOnlyList<IRenderParameter> Wearers => SkinList.Count > 0 ? SkinList : MeshList;

    public bool IsTransparent() => _transparent;

    public void ChangeMaterial(int colorid, bool transparent = false)
    {
        var color = Color;
        foreach (var part in Wearers)
            part.ChangeMaterial(colorid, transparent, NoOutline);
        _transparent = transparent;
        Color = color with { A = 0.5f };
    }

    /// <summary>Views outside battles show models in the own side's colours, as cards do.</summary>
    public void ChangeInfoMaterial(bool transparent = false)
    {
        foreach (var part in Wearers)
            part.ChangeMaterial(GameManager.MyColor, transparent, NoOutline);
    }

    /// <summary>Takes back all tints.</summary>
    public void SetDefaultColor()
    {
        foreach (var part in SkinList)
            part.SetDefaultColor();
        foreach (var part in MeshList)
            part.SetDefaultColor();
    }
}
