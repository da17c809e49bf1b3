using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Records the sound of battles, and of nothing else.</summary>
internal sealed class SoundEngineer : Component
{
    private readonly MixRecorder _recorder;

    private SoundEngineer(string folder) => (_recorder, SceneObject.SurvivesSceneLoads) = (new MixRecorder(folder), true);

    /// <summary>
    /// Without a folder to record into, the sound goes to the loudspeakers.
    /// A recording follows the frames, however fast they come.
    /// </summary>
    public static void Begin(string? folder)
    {
        if (folder is null)
            AudioOutput.Open();
        else
            Scenes.Place(new SoundEngineer(folder).SceneObject);
    }

    protected override void OnUpdate() =>
        Mixer.Recorder = GameSequence.Exists && GameSequence.Instance.IsDuringaBattle ? _recorder : null;

    protected override void OnDestroyed()
    {
        Mixer.Recorder = null;
        _recorder.Dispose();
    }
}
