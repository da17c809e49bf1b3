using System.Reflection;

namespace Qel.Engine;

/// <summary>The callbacks that cost something each frame or on each change: only components that have them are asked.</summary>
[Flags]
internal enum Callbacks
{
    None = 0,
    Start = 1,
    Update = 2,
    LateUpdate = 4,
    RectChanged = 8,
    ParentChanged = 16,
    ChildrenChanged = 32,
    Paused = 64,
    FocusChanged = 128,
    Animated = 256,
}

internal static class CallbackTable
{
    private static readonly Dictionary<Type, Callbacks> _byType = [];

    /// <summary>The callbacks that a type has filled in.</summary>
    public static Callbacks Of(Type type)
    {
        if (_byType.TryGetValue(type, out var found))
            return found;

        foreach (var callback in Enum.GetValues<Callbacks>())
        {
            if (callback != Callbacks.None && IsFilledIn(type, "On" + callback))
                found |= callback;
        }

        return _byType[type] = found;
    }

    private static bool IsFilledIn(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!.DeclaringType
            != typeof(Component);
}
