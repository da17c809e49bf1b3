namespace Qel.Client;

/// <summary>An image that no mask cuts.</summary>
public sealed class NonMaskImage : Image
{
    public NonMaskImage() => IsMaskable = false;

    public NonMaskImage(Sprite sprite) : base(sprite) => IsMaskable = false;
}
