namespace Qel.Client;

/// <summary>Shows by its graphic's colour whether something can be used: images and texts alike.</summary>
public sealed class ColorExchange(Graphic target) : QelBehaviour
{
    public Color EnableColor { get; init; } = Color.White;

    public Color DisableColor { get; init; } = Color.White;

    public Color BanColor { get; init; } = Color.White;

    /// <summary>It may not be used at all, whatever is chosen.</summary>
    public bool Ban { get; private set; }

    public void ChangeColor(bool active, bool ban = false)
    {
        Ban = ban;
        target.Color = ban ? BanColor : active ? EnableColor : DisableColor;
    }
}
