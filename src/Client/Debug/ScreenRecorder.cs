using System.Globalization;

namespace Qel.Client.App;

/// <summary>Writes frames as numbered pictures.</summary>
public sealed class ScreenRecorder : Component
{
    private int _frameCount;

    /// <summary>
    /// What the names of its files begin with. If it isn't set,
    /// each recording gets a folder of its own among the player's files.
    /// </summary>
    public string Path { get; init; } = System.IO.Path.Combine(
        Folders.Data, "Capture",
        DateTime.UtcNow.ToLocalTime().ToString(CultureInfo.InvariantCulture).Replace('/', '_').Replace(':', '_'),
        "frame");

    /// <summary>
    /// Of so many frames one is kept. With 1 each frame counts the same time,
    /// however long it takes to write, so that motions stay smooth.
    /// </summary>
    public int Every { get; init; } = 1;

    /// <summary>Writes what shows, if there is a file for it.</summary>
    public static void Save(string? file)
    {
        if (file is not null && Device.IsOpen)
            File.WriteAllBytes(file, Pictures.EncodePng(Device.Read(Device.Frame)));
    }

    protected override void OnStart()
    {
        if (System.IO.Path.GetDirectoryName(Path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        Runner.CountsFrames = Every == 1;
        _frameCount = -1;
    }

    protected override void OnUpdate()
    {
        if (_frameCount > 0 && _frameCount % Every == 0)
            Save(string.Create(CultureInfo.InvariantCulture, $"{Path}{_frameCount:0000}.png"));
        _frameCount++;
    }

    protected override void OnDestroyed() => Runner.CountsFrames = false;
}
