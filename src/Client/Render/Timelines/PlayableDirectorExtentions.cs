namespace Qel.Client;

/// <summary>
/// Prepares a player's timeline: screens choose variants by muting tracks, and say which objects the tracks drive. What a
/// timeline doesn't have is passed over.
/// </summary>
public static class PlayableDirectorExtentions
{
    /// <summary>Waits until the last moment is shown.</summary>
    public static IEnumerator WaitForFinished(this TimelinePlayer director)
    {
        while (director.Time < director.Duration)
            yield return null;
    }

    public static void Restart(this TimelinePlayer director)
    {
        director.Time = 0;
        director.Stop();
        director.Evaluate();
        director.Play();
    }

    /// <summary>All tracks of a name, whatever group they are in.</summary>
    public static void SetMute(this TimelinePlayer director, string name, bool mute)
    {
        foreach (var track in Tracks(director, name))
            track.IsMuted = mute;
    }

    /// <summary>The tracks inside the groups of a name; false where there is no such group.</summary>
    public static bool SetMuteTrackGroup(this TimelinePlayer director, string name, bool mute)
    {
        var groups = (director.Timeline?.Tracks ?? []).Where(track => track.Name == name).ToArray();
        foreach (var track in groups.SelectMany(group => group.Tracks))
            track.IsMuted = mute;
        return groups.Length > 0;
    }

    public static void SetMuteTrackGroupAll(this TimelinePlayer director, bool mute)
    {
        foreach (var track in (director.Timeline?.Tracks ?? []).SelectMany(group => group.Tracks))
            track.IsMuted = mute;
    }

    /// <summary>Exchanges the motion of a clip.</summary>
    public static void SetAnimationClip(this TimelinePlayer director, string trackName, string clipName, Clip motion)
    {
        if (Find(director, trackName, clipName) is AnimationClip clip)
            clip.Motion = motion;
    }

    /// <summary>Says what the first track of a name drives.</summary>
    public static void BindObject(this TimelinePlayer director, string name, object target)
    {
        if (Tracks(director, name).FirstOrDefault() is { } track)
            track.Target = target;
    }

    /// <summary>The same for all tracks of that name.</summary>
    public static void BindObjects(this TimelinePlayer director, string name, object target)
    {
        foreach (var track in Tracks(director, name))
            track.Target = target;
    }

    /// <summary>Says which object a control clip switches on.</summary>
    public static void BindControlObject(this TimelinePlayer director, string name, string controlName, SceneObject source)
    {
        if (Find(director, name, controlName) is ControlClip clip)
            clip.Source = source;
    }

    private static IEnumerable<Track> Tracks(TimelinePlayer director, string name) =>
        (director.Timeline?.Outputs ?? []).Where(track => track.Name == name);

    private static TrackClip? Find(TimelinePlayer director, string trackName, string clipName) =>
        Tracks(director, trackName).FirstOrDefault()?.Clips.FirstOrDefault(clip => clip.Name == clipName);
}
