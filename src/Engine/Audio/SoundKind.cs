namespace Qel.Engine;

/// <summary>What a source is for. Each kind is added up by itself before it comes into the mix.</summary>
public enum SoundKind
{
    Effect,
    Music,

    /// <summary>Everything else steps back while somebody speaks.</summary>
    Voice,
}
