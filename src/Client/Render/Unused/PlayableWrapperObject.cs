namespace Qel.Client.Gfx;

/// <summary>A <see cref="PlayableWrapper"/> that goes by itself.</summary>
public sealed class PlayableWrapperObject : PlayableWrapper
{
    /// <summary>The first clip begins at once.</summary>
    public bool PlayAutomatically { get; init; }

    protected override void OnCreated()
    {
        if (PlayAutomatically)
            Play();
    }

    protected override void OnUpdate() => Step();
}
