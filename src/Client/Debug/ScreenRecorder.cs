using System.Globalization;

namespace Qel.Client.App;

/// <summary>Writes each frame as a picture. Meanwhile every frame counts as much as the others, however long it takes.</summary>
public sealed class ScreenRecorder : Component
{
    private int _frameCount;

    /// <summary>A folder for this recording among the player's files, where there is always a place to write.</summary>
    public string Path { get; } = System.IO.Path.Combine(
        Folders.Data, "Capture", DateTime.UtcNow.ToLocalTime().ToString(CultureInfo.InvariantCulture).Replace('/', '_').Replace(':', '_'));

    public static void Save(string file)
    {
        if (Device.IsOpen)
            File.WriteAllBytes(file, Pictures.EncodePng(Device.Read(Device.Frame)));
    }

    protected override void OnStart()
    {
        Directory.CreateDirectory(Path);
        Runner.CountsFrames = true;
        _frameCount = -1;
    }

    protected override void OnUpdate()
    {
        if (_frameCount > 0)
            Save(System.IO.Path.Combine(Path, string.Create(CultureInfo.InvariantCulture, $"frame{_frameCount:0000}.png")));
        _frameCount++;
    }

    protected override void OnDestroyed() => Runner.CountsFrames = false;
}
