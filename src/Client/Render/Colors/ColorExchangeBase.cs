namespace Qel.Client;

/// <summary>Shows by the colour of something whether it can be used.</summary>
public abstract class ColorExchangeBase : QelBehaviour
{
    public Color EnableColor { get; init; } = Color.White;

    public Color DisableColor { get; init; } = Color.White;

    public Color BanColor { get; init; } = Color.White;

    /// <summary>It may not be used at all, whatever is chosen.</summary>
    public bool Ban { get; private set; }

    public void ChangeColor(bool active, bool ban = false)
    {
        Ban = ban;
        Wear(ban ? BanColor : active ? EnableColor : DisableColor);
    }

    protected abstract void Wear(Color color);
}

public sealed class ColorExchangeImage(Image target) : ColorExchangeBase
{
    private Image _image = target;

    /// <summary>The next change is for another image.</summary>
    public void SetImage(Image image) => _image = image;

    protected override void Wear(Color color) => _image.Color = color;
}
