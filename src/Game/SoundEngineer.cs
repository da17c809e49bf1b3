using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Records the sound of battles, and of nothing else.</summary>
internal sealed class SoundEngineer : Component
{
    private readonly MixRecorder _recorder;

    public SoundEngineer(string folder) => (_recorder, SceneObject.SurvivesSceneLoads) = (new MixRecorder(folder), true);

    protected override void OnUpdate() =>
        Mixer.Recorder = GameSequence.Exists && GameSequence.Instance.IsDuringaBattle ? _recorder : null;

    protected override void OnDestroyed()
    {
        Mixer.Recorder = null;
        _recorder.Dispose();
    }
}
