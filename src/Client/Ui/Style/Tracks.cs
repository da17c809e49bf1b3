namespace Qel.Client;

/// <summary>Tracks with a single clip, of which most timelines consist. Code finds them by their names.</summary>
public static class Tracks
{
    /// <summary>Long enough for a slow frame to meet it.</summary>
    private const double Moment = 0.3;

    /// <summary>There from one moment to the other.</summary>
    public static ActivationTrack Show(string name, Element? part, double start, double end) => new()
    {
        Name = name, Target = part, Clips = [new() { Start = start, Duration = end - start }],
    };

    public static AnimationTrack Move(string name, Component? part, double start, Clip motion) => new()
    {
        Name = name, Target = part, Clips = [new AnimationClip(start, motion)],
    };

    public static QelAudioTrack Sound(string name, Audio.SeConstants sound, double start = 0) =>
        Cue(name, $"{sound}", QelAudioClip.Type.Se, start);

    public static QelAudioTrack Sound(string name, Audio.VoiceConstants voice, double start = 0) =>
        Cue(name, $"{voice}", QelAudioClip.Type.Voice, start);

    private static QelAudioTrack Cue(string name, string cue, QelAudioClip.Type kind, double start) => new()
    {
        Name = name, Clips = [new QelAudioClip { FilePath = cue, Kind = kind, Start = start, Duration = Moment }],
    };
}
