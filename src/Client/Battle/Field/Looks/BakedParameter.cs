namespace Qel.Client.App;

/// <summary>The same for a figure that is drawn together with its kind: they share materials, and only the tints are its own.</summary>
public sealed class BakedParameter(BakedAnimation figure, IReadOnlyList<Material> matList) : IRenderParameter
{
    public Color Color { get => figure.Color; set => figure.Color = value; }

    public Color AddColor { set => figure.AddColor = value; }

    public void ChangeMaterial(int colorid, bool transparent = false, bool nooutline = false) =>
        InstancingMaterialReplaceHelper.Replace(figure, matList[colorid < matList.Count ? colorid : 0], transparent, nooutline);

    public void SetDefaultColor() => Color = Color.White;
}
