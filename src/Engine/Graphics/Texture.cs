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

public enum TextureFormat
{
    /// <summary>Four bytes a pixel, red first; the colours aren't multiplied by alpha.</summary>
    Color,

    /// <summary>One byte a pixel: white with this alpha, as pages of signs have it.</summary>
    Alpha,

    /// <summary>Four floats a pixel, for whoever looks numbers up.</summary>
    Numbers,
}

/// <summary>A picture in memory, top row first. The device takes a copy when it draws.</summary>
public class Texture : IDestroyable
{
    private int _firstChanged;
    private int _endOfChanged;

    public Texture(int width, int height, byte[]? pixels = null)
    {
        (Width, Height) = (width, height);
        Pixels = pixels;
    }

    public static Texture White { get; } = new(1, 1, [255, 255, 255, 255]) { Name = "White", Filter = TextureFilter.Sharp };

    public string Name { get; set; } = "";

    public int Width { get; protected set; }

    public int Height { get; protected set; }

    /// <summary>Null where only the device has the pixels.</summary>
    public byte[]? Pixels { get; protected set; }

    /// <summary>Nobody changes or reads it any more: when the device has its copy, the pixels here are given back.</summary>
    public bool IsFinished { get; init; }

    public TextureFormat Format { get; init; }

    public TextureFilter Filter { get; set; }

    public TextureWrap Wrap { get; set; }

    /// <summary>Smaller copies for things drawn small.</summary>
    public bool HasMipmaps { get; init; }

    /// <summary>Rises with each change of the pixels.</summary>
    public int Version { get; private set; }

    public bool IsDestroyed { get; private set; }

    internal DeviceCopy? OnDevice { get; set; }

    /// <summary>Made ahead on the thread that reads the picture, as a frame has no time for them.</summary>
    internal (int Width, int Height, byte[] Pixels)[]? Smaller { get; private set; }

    internal int BytesOfPixel => Format switch { TextureFormat.Alpha => 1, TextureFormat.Numbers => 16, _ => 4 };

    /// <summary>Says that the pixels were written.</summary>
    public void Apply() => Apply(0, Height);

    /// <summary>Says that only these rows were written, counted from the top.</summary>
    public void Apply(int firstRow, int rows)
    {
        _firstChanged = _firstChanged == _endOfChanged ? firstRow : Math.Min(_firstChanged, firstRow);
        _endOfChanged = Math.Max(_endOfChanged, firstRow + rows);
        Version++;
    }

    public void Destroy()
    {
        IsDestroyed = true;
        DropCopy();
    }

    /// <summary>Gives the texture another size with new pixels.</summary>
    protected void Replace(int width, int height, byte[] pixels)
    {
        (Width, Height, Pixels) = (width, height, pixels);
        DropCopy();
        Apply();
    }

    internal void MakeSmaller()
    {
        if (HasMipmaps && Device.IsOpen)
            Smaller = [.. Mipmaps.Of(Width, Height, Pixels!)]; // it was just read
    }

    internal void GiveBackPixels()
    {
        if (IsFinished)
            (Pixels, Smaller) = (null, null);
    }

    private void DropCopy()
    {
        if (OnDevice is not { } copy)
            return;

        OnDevice = null;
        Device.Release(copy);
    }

    internal (int First, int Count) TakeChangedRows()
    {
        var changed = (_firstChanged, _endOfChanged - _firstChanged);
        (_firstChanged, _endOfChanged) = (0, 0);
        return changed;
    }
}
