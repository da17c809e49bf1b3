using Qel.Engine;

namespace Qel.Client.App;

internal static class Pictures
{
    /// <summary>Shows a picture that was loaded. Until then, and without one, nothing is seen.</summary>
    public static void Reveal(this Image image, Sprite? sprite)
    {
        if (image.IsAlive())
            (image.Sprite, image.Enabled) = (sprite, sprite is not null);
    }
}
