namespace Qel.Engine;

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

    /// <summary>The same on the first object of a name in the scenes: the device's answers know their receiver so.</summary>
    public static bool Call(string receiver, in Call call)
    {
        foreach (var scene in Scenes.All)
        {
            foreach (var root in scene.Roots)
            {
                if (root.FindBelow(receiver) is { IsActive: true } found)
                    return Call(found, call);
            }
        }

        return false;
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
