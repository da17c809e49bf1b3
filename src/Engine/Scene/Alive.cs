using System.Diagnostics.CodeAnalysis;

namespace Qel.Engine;

/// <summary>Something that can be destroyed while others still hold it.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }

    void Destroy();
}

public static class Alive
{
    /// <summary>
    /// Whether the object exists: a destroyed one counts as absent. `?.`, `??` and `is null` don't see that,
    /// so code outside the engine asks this.
    /// </summary>
    public static bool IsAlive([NotNullWhen(true)] this object? subject) =>
        subject is not (null or IDestroyable { IsDestroyed: true });
}
