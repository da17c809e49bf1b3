namespace Qel.Engine;

/// <summary>Something with a time of its own that a control clip can take over.</summary>
internal interface IDriven
{
    /// <summary>Shows itself at a time and doesn't go on by itself until it is let go.</summary>
    void Drive(double time);

    void LetGo();
}

/// <summary>A stretch in which an object is on, with the timelines and particles below it.</summary>
public sealed class ControlClip : TrackClip
{
    /// <summary>Screens may set it for each player.</summary>
    public SceneObject? Source { get; set; }

    /// <summary>Switches the object on within the clip and off outside it.</summary>
    public bool IsSwitching { get; init; } = true;

    internal List<IDriven> Driven { get; private set; } = [];

    protected internal override TrackClip Copy()
    {
        var copy = (ControlClip)base.Copy();
        copy.Driven = [];
        return copy;
    }
}

/// <summary>Starts other timelines and particles and keeps them at its own time, over jumps too.</summary>
public sealed class ControlTrack : Track
{
    protected internal override bool IsAlwaysAsked => false;

    protected internal override void Evaluate(TimelinePlayer player, double time)
    {
        foreach (var clip in Clips)
        {
            if (clip is not ControlClip { Source: { IsDestroyed: false } source } control)
                continue;

            var isWithin = player.IsWithin(clip, time);
            if (control.IsSwitching)
                source.SetActive(isWithin);
            if (isWithin)
                Drive(control, source, time);
            else
                LetGo(control);
        }
    }

    protected internal override void OnStopped(TimelinePlayer player)
    {
        foreach (var clip in Clips)
        {
            if (clip is ControlClip control)
                LetGo(control);
        }
    }

    private static void Drive(ControlClip clip, SceneObject source, double time)
    {
        if (clip.Driven.Count == 0)
            clip.Driven.AddRange(source.GetAllBelow<IDriven>());
        foreach (var driven in clip.Driven)
            driven.Drive(clip.LocalTime(time));
    }

    private static void LetGo(ControlClip clip)
    {
        foreach (var driven in clip.Driven.ToArray())
            driven.LetGo();
        clip.Driven.Clear();
    }
}
