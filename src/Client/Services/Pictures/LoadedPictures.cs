namespace Qel.Client.App;

/// <summary>Takes pictures that arrive late. Their image may have gone meanwhile.</summary>
internal static class LoadedPictures
{
    public static void Show(this Image image, Sprite sprite)
    {
        if (image.IsAlive())
            image.Sprite = sprite;
    }

    /// <summary>The image was hidden until its picture came.</summary>
    public static void Reveal(this Image image, Sprite? sprite)
    {
        if (image.IsAlive())
            (image.Sprite, image.Enabled) = (sprite, sprite is not null);
    }
}
