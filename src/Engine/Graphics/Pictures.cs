using StbImageSharp;
using StbImageWriteSharp;

namespace Qel.Engine;

/// <summary>Picture files: PNG and JPEG to textures, textures to PNG.</summary>
public static class Pictures
{
    /// <summary>Null where the bytes are no picture.</summary>
    public static Texture? Decode(byte[] file)
    {
        try
        {
            var picture = ImageResult.FromMemory(file, StbImageSharp.ColorComponents.RedGreenBlueAlpha);
            return new Texture(picture.Width, picture.Height, picture.Data);
        }
        catch (Exception e) when (e is InvalidOperationException or IndexOutOfRangeException or ArgumentException)
        {
            Log.Warn($"A picture can't be read: {e.Message}");
            return null;
        }
    }

    public static byte[] EncodePng(Texture texture)
    {
        using var file = new MemoryStream();
        new ImageWriter().WritePng(
            texture.Pixels, texture.Width, texture.Height, StbImageWriteSharp.ColorComponents.RedGreenBlueAlpha, file);
        return file.ToArray();
    }
}
