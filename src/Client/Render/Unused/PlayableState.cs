namespace Qel.Client.Gfx;

public enum PlayState
{
    Paused,
    Playing,
}

/// <summary>A clip that a player has begun or keeps waiting.</summary>
public sealed class PlayableState(PlayableWrapper player, ClipState state)
{
    /// <summary>Nothing else has taken its place yet.</summary>
    public bool IsValid => player.Holds(state);

    public PlayState PlayState => state.IsPaused ? PlayState.Paused : PlayState.Playing;

    public Clip Clip => state.Clip;

    public bool IsPlaying => IsValid && !state.IsPaused && (state.Time < state.Length || state.Clip.IsEndless);

    /// <summary>Its part of what shows.</summary>
    public float Weight => state.Weight;

    /// <summary>Seconds from its start.</summary>
    public double Time { get => state.Time; set => state.Time = (float)value; }

    public double Speed { get => state.Speed; set => state.Speed = (float)value; }

    public void Pause() => state.IsPaused = true;

    public void Resume() => state.IsPaused = false;
}

public static class PlayableStateExtension
{
    public static bool IsNullOrInvalid([System.Diagnostics.CodeAnalysis.NotNullWhen(false)] this PlayableState? state) =>
        state is not { IsValid: true };
}
