namespace Qel.Engine.Tests;

/// <summary>A fresh engine that draws into memory. It needs the system's OpenGL, in software if need be.</summary>
public abstract class Studio : World, IDisposable
{
    protected Studio()
    {
        Screen.Resize(new(64, 48));
        Assert.Null(Platform.Open("Test", offscreen: true));
    }

    void IDisposable.Dispose()
    {
        GC.SuppressFinalize(this);
        try
        {
            Dispose();
        }
        finally
        {
            Platform.Close();
            Screen.Resize(new(1280, 720));
        }
    }

    /// <summary>Colour of a pixel of the last frame, counted from the lower left.</summary>
    protected static Color PixelAt(int x, int y) => PixelOf(Device.Frame, x, y);

    protected static Color PixelOf(RenderTexture picture, int x, int y)
    {
        var pixels = Device.Read(picture).Pixels.AsSpan(((picture.Height - 1 - y) * picture.Width + x) * 4, 4);
        return new Color(pixels[0] / 255f, pixels[1] / 255f, pixels[2] / 255f, pixels[3] / 255f);
    }

    protected static void AssertNear(Color expected, Color actual)
    {
        var difference = (expected + actual * -1).ToVector();
        Assert.True(System.Numerics.Vector4.Abs(difference).Length() < 0.02f, $"{expected} is not {actual}");
    }
}
