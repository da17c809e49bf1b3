using System.Globalization;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Takes a picture every so many frames and numbers the files by their frames.</summary>
internal sealed class Photographer : Component
{
    private readonly string _file;
    private readonly int _every;

    public Photographer(string file, int every)
    {
        (_file, _every) = (file, every);
        SceneObject.SurvivesSceneLoads = true;
    }

    protected override void OnUpdate()
    {
        if (Time.FrameCount % _every != 0 || !Device.IsOpen)
            return;

        var name = string.Create(CultureInfo.InvariantCulture, $"{Path.ChangeExtension(_file, null)}-{Time.FrameCount:00000}.png");
        File.WriteAllBytes(name, Pictures.EncodePng(Device.Read(Device.Frame)));
    }
}
