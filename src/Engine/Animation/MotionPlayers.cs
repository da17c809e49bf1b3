namespace Qel.Engine;

/// <summary>A component that moves things once a frame, after updates and routines.</summary>
internal interface IPlayer
{
    void Step();
}

/// <summary>Steps everything that plays motions.</summary>
internal static class MotionPlayers
{
    private static readonly List<Component> _turn = [];

    public static void Step()
    {
        Step<ClipPlayer>();
        Step<LayerMixer>();
        Step<Animator>();
        Step<TimelinePlayer>();
        Step<Emitter>();
        Step<TrailRenderer>();
    }

    private static void Step<T>() where T : Component, IPlayer
    {
        // Events may bring and remove players.
        _turn.Clear();
        _turn.AddRange(Components.All<T>());
        foreach (var component in _turn)
        {
            if (!component.IsRunning)
                continue;

            try
            {
                ((T)component).Step();
            }
            catch (Exception e)
            {
                Guard.Report(component, e);
            }
        }
    }
}
