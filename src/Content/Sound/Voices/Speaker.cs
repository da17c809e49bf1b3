namespace Qel.Content.Sound;

/// <summary>Somebody who babbles.</summary>
/// <param name="Hertz">The usual pitch.</param>
/// <param name="Size">Above 1 the mouth is small and bright, below 1 big and dark.</param>
/// <param name="Pace">Above 1 it speaks fast.</param>
public sealed record Speaker(float Hertz, float Size = 1, float Pace = 1)
{
    /// <summary>Air in the voice, from 0 to 1.</summary>
    public float Breath { get; init; } = 0.12f;

    /// <summary>Roughness, from 0 to 1.</summary>
    public float Growl { get; init; }

    /// <summary>Semitones of vibrato.</summary>
    public float Sway { get; init; } = 0.2f;
}
