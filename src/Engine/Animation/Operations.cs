namespace Qel.Engine;

/// <summary>Marks a method that clips, state scripts, timelines and the device may call by its name.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CalledByNameAttribute : Attribute;

/// <summary>
/// What comes with a call by name. A method takes it whole, or one part of it by its parameter's type: a number, a
/// text or the object.
/// </summary>
public readonly record struct Call(string Operation)
{
    internal Call(ClipEvent from, ClipState state) : this(from.Operation) =>
        (Object, Int, Float, Text, Time, State) = (from.Object, from.Int, from.Float, from.Text, from.Time, state);

    public object? Object { get; init; }

    public int Int { get; init; }

    public float Float { get; init; }

    public string Text { get; init; } = "";

    /// <summary>The event's time in its clip.</summary>
    public float Time { get; init; }

    /// <summary>How the clip stands that the call comes from.</summary>
    public ClipState? State { get; init; }
}

/// <summary>The operations that are called by name: a table made at build time from the marked methods.</summary>
public static class Operations
{
    private static readonly Dictionary<Type, Dictionary<string, Action<Component, Call>>> _byType = [];

    /// <summary>Generated code fills the table.</summary>
    public static void Register(Type type, string name, Action<Component, Call> run)
    {
        if (!_byType.TryGetValue(type, out var operations))
            _byType[type] = operations = [];
        operations[name] = run;
    }

    /// <summary>Calls an operation on all components of an object that have it. False where none has.</summary>
    public static bool Call(SceneObject target, in Call call)
    {
        var isKnown = false;
        for (var i = 0; i < target.Components.Count; i++)
        {
            var component = target.Components[i];
            if (Find(component.GetType(), call.Operation) is not { } run)
                continue;

            isKnown = true;
            try
            {
                run(component, call);
            }
            catch (Exception e)
            {
                Guard.Report(component, e);
            }
        }

        return isKnown;
    }

    private static Action<Component, Call>? Find(Type? type, string name)
    {
        for (; type is not null && type != typeof(Component); type = type.BaseType)
        {
            if (_byType.TryGetValue(type, out var operations) && operations.TryGetValue(name, out var run))
                return run;
        }

        return null;
    }
}
