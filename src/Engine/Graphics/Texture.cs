namespace Qel.Engine;

public enum TextureFilter
{
    Smooth,
    Sharp,
}

public enum TextureWrap
{
    Clamp,
    Repeat,
}

/// <summary>A picture in memory: four bytes a pixel, red first, top row first. The device takes a copy when it draws.</summary>
public class Texture : IDestroyable
{
    public Texture(int width, int height, byte[]? pixels = null)
    {
        (Width, Height) = (width, height);
        Pixels = pixels;
    }

    public static Texture White { get; } = new(1, 1, [255, 255, 255, 255]) { Name = "White" };

    public string Name { get; set; } = "";

    public int Width { get; protected set; }

    public int Height { get; protected set; }

    /// <summary>Null where only the device has the pixels.</summary>
    public byte[]? Pixels { get; protected set; }

    public TextureFilter Filter { get; set; }

    public TextureWrap Wrap { get; set; }

    /// <summary>Smaller copies for things drawn small.</summary>
    public bool HasMipmaps { get; init; }

    /// <summary>Rises with each change of the pixels.</summary>
    public int Version { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Says that the pixels were written.</summary>
    public void Apply() => Version++;

    public void Destroy() => IsDestroyed = true;
}
