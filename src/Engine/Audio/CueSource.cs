namespace Qel.Engine;

/// <summary>A place from which cues are played; any number can sound at once.</summary>
public sealed class CueSource : Component
{
    /// <summary>Degrees from the middle to either loudspeaker.</summary>
    public const float WidestAngle = 30;

    private readonly Dictionary<string, string> _labels = [];

    public SoundKind Kind { get; init; }

    /// <summary>Also changes what is playing.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Degrees to the right of the middle, for the cues that follow.</summary>
    public float PanAngle { get; set; }

    /// <summary>Chooses among the takes of the cues that follow.</summary>
    public void SetSelectorLabel(string selector, string label) => _labels[selector] = label;

    /// <summary>Plays a cue of any registered sheet. An unknown one is a short silence, so that nobody waits for ever.</summary>
    public CuePlayback Play(string cue) => Mixer.Play(this, CueSheets.Find(cue), _labels);

    public void Stop()
    {
        foreach (var playback in Mixer.PlayingOf(this))
            playback.Stop();
    }

    public void Pause()
    {
        foreach (var playback in Mixer.PlayingOf(this))
            playback.Pause();
    }

    public void Resume()
    {
        foreach (var playback in Mixer.PlayingOf(this))
            playback.Resume();
    }

    protected internal override void OnDestroyed() => Stop();
}
