/*
 * Remembers the name and status of the present piece, so that asking for it again returns the same
 * status instead of starting it over. One name serves as both sheet and cue. Stop and Clear forget
 * the name, after which the same piece can start afresh.
 */
namespace Qel.Client;

/// <summary>Plays one piece of music at a time. Asking for the present one again changes nothing.</summary>
public class BgmPlayer(IAudioPlayer player) : AudioPlayer(player)
{
    private string? _currentBgm;
    private IAudioStatus _prevAudioStatus = new CueAudioStatus();

    public override IAudioStatus Play(string name)
    {
        if (name == _currentBgm)
            return _prevAudioStatus;

        // Must come before Keep, as it empties the name that Keep sets.
        Stop();
        return Keep(name, Play(name, name));
    }

    public IAudioStatus CrossFade(string name, float duration = DefaultDuration) =>
        name == _currentBgm ? _prevAudioStatus : Keep(name, CrossFade(name, name, duration));

    public override void Stop(bool fade = false, float duration = DefaultDuration)
    {
        base.Stop(fade, duration);
        _currentBgm = "";
    }

    public override void Clear()
    {
        base.Clear();
        _currentBgm = "";
    }

    private IAudioStatus Keep(string name, IAudioStatus status)
    {
        // Nothing sounds yet, so the name isn't noted; otherwise a later request would be taken
        // for a repeat.
        if (!IsInitialized)
            return status;

        _currentBgm = name;
        status.Loop = true;
        return _prevAudioStatus = status;
    }
}
