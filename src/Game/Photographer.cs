using System.Globalization;
using Qel.Client.App;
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

    /// <summary>Takes a single picture, if there is a file for it and anything is drawn.</summary>
    public static void Take(string? file)
    {
        if (file is not null)
            ScreenRecorder.Save(file);
    }

    protected override void OnUpdate()
    {
        if (Time.FrameCount % _every == 0)
            Take(string.Create(CultureInfo.InvariantCulture, $"{Path.ChangeExtension(_file, null)}-{Time.FrameCount:00000}.png"));
    }
}
