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

    /// <summary>The object, or null when it has been destroyed: what `?.` and `??` can go on with.</summary>
    public static T? IfAlive<T>(this T? subject) where T : class => subject.IsAlive() ? subject : null;
}
