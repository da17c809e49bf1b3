namespace Qel.Client;

/// <summary>A cue that begins when the time enters the clip.</summary>
public sealed class QelAudioClip : QelAudioBehaviour
{
    public enum Type
    {
        Se,
        Voice,
        Bgm,
    }

    public Type Kind { get; init; }

    public required string FilePath { get; init; }
}

/// <summary>How far it is.</summary>
public abstract class QelAudioBehaviour : TrackClip
{
    /// <summary>The cue was begun since the time entered the clip.</summary>
    public bool IsPlayed { get; internal set; }
}

/// <summary>Plays a cue once for each time that a clip is entered.</summary>
public sealed class QelAudioTrack : QelAudioMixerBehaviour;

/// <summary>Follows the time and begins the cues.</summary>
public abstract class QelAudioMixerBehaviour : Track
{
    protected override void Evaluate(TimelinePlayer player, double time)
    {
        foreach (var clip in Clips.OfType<QelAudioClip>())
        {
            var isWithin = clip.Holds(time);
            if (isWithin && !clip.IsPlayed)
                Play(clip);
            clip.IsPlayed = isWithin;
        }
    }

    private static void Play(QelAudioClip clip)
    {
        AudioPlayer player = clip.Kind switch
        {
            QelAudioClip.Type.Voice => Audio.Voice,
            QelAudioClip.Type.Bgm => Audio.Bgm,
            _ => Audio.Se,
        };
        if (clip.Kind == QelAudioClip.Type.Voice)
            player.Play("voice_announce", clip.FilePath);
        else
            player.Play(clip.FilePath);
    }
}
