using System.Globalization;

namespace Qel.Client.App;

/// <summary>Writes frames as numbered pictures.</summary>
public sealed class ScreenRecorder : Component
{
    private int _frameCount;

    /// <summary>
    /// What the names of its files begin with. Else there is a folder for each recording among the player's files, where there is
    /// always a place to write.
    /// </summary>
    public string Path { get; init; } = System.IO.Path.Combine(
        Folders.Data, "Capture",
        DateTime.UtcNow.ToLocalTime().ToString(CultureInfo.InvariantCulture).Replace('/', '_').Replace(':', '_'),
        "frame");

    /// <summary>
    /// One of so many frames. If it is each, all of them count the same, however long they take, so that motions are
    /// right.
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
