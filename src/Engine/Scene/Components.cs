/*
 * Keeps running components in one list for frame callbacks and in further lists by asked type,
 * which serve the lookups. Components enter and leave through Add and Remove as they start and
 * stop running. In a frame RunStarts has to come before the update passes, because these skip
 * whatever hasn't started. The passes walk by index and re-read the count, so a callback may add
 * components at the end of the list meanwhile.
 */
namespace Qel.Engine;

/// <summary>All running components that want callbacks, in the order in which they began.</summary>
public static class Components
{
    private const Callbacks Listed = Callbacks.Start | Callbacks.Update | Callbacks.LateUpdate
        | Callbacks.Paused | Callbacks.FocusChanged;

    private static readonly List<Component> _listed = [];
    private static readonly Dictionary<Type, List<Component>> _byAskedType = [];
    private static readonly Dictionary<Type, List<Component>[]> _listsOf = [];

    /// <summary>A running component of that type anywhere in the scenes, or null.</summary>
    public static T? Find<T>() where T : class => ListOf(typeof(T)) is [var first, ..] ? first as T : null;

    /// <summary>All running components of that type. The list changes as they come and go.</summary>
    public static IReadOnlyList<Component> All<T>() where T : class => ListOf(typeof(T));

    internal static void Add(Component component)
    {
        // A component that stopped and runs again before the next clean-up is still listed; the
        // flag keeps it from standing there twice, and it keeps its old place.
        if (!component.IsListed && component.Has(Listed))
        {
            component.IsListed = true;
            _listed.Add(component);
        }

        foreach (var list in ListsOf(component.GetType()))
            list.Add(component);
    }

    /// <summary>It stays in the list of callbacks until the next frame: removing there would disturb the walk.</summary>
    internal static void Remove(Component component)
    {
        foreach (var list in ListsOf(component.GetType()))
            list.Remove(component);
    }

    internal static void RunStarts()
    {
        DropStopped();
        // Components that a start callback sets running land at the end and are started in this
        // same pass.
        for (var i = 0; i < _listed.Count; i++)
        {
            if (_listed[i] is { IsRunning: true, HasStarted: false } component)
                component.Start();
        }
    }

    internal static void RunUpdates()
    {
        for (var i = 0; i < _listed.Count; i++)
        {
            var component = _listed[i];
            if (!component.Has(Callbacks.Update) || !component.IsRunning || !component.HasStarted)
                continue;

            // Caught for each component, so that one failure doesn't end the pass for those after
            // it.
            try
            {
                component.OnUpdate();
            }
            catch (Exception e)
            {
                Guard.Report(component, e);
            }
        }
    }

    internal static void RunLateUpdates()
    {
        for (var i = 0; i < _listed.Count; i++)
        {
            var component = _listed[i];
            if (!component.Has(Callbacks.LateUpdate) || !component.IsRunning || !component.HasStarted)
                continue;

            try
            {
                component.OnLateUpdate();
            }
            catch (Exception e)
            {
                Guard.Report(component, e);
            }
        }
    }

    internal static void Tell(Callbacks callback, Action<Component> tell)
    {
        for (var i = 0; i < _listed.Count; i++)
        {
            if (_listed[i] is { IsRunning: true } component && component.Has(callback))
                Guard.Run(component, tell);
        }
    }

    /// <summary>
    /// Clears the flag along with the entry; otherwise Add would take the component for listed and
    /// it would get no more callbacks.
    /// </summary>
    private static void DropStopped() => _listed.RemoveAll(component =>
    {
        component.IsListed = component.IsRunning;
        return !component.IsRunning;
    });

    private static List<Component> ListOf(Type asked) =>
        _byAskedType.TryGetValue(asked, out var list) ? list : MakeList(asked);

    /// <summary>
    /// The first question about a type walks all scenes; from then on Add and Remove keep its list
    /// up to date.
    /// </summary>
    private static List<Component> MakeList(Type asked)
    {
        List<Component> list = [.. Scenes.All.SelectMany(scene => scene.Roots)
            .SelectMany(root => root.Tree())
            .SelectMany(place => place.Components)
            .Where(component => component.IsRunning && asked.IsInstanceOfType(component))];
        _byAskedType.Add(asked, list);
        // The cached arrays were gathered without the new list, so they have to be gathered again.
        _listsOf.Clear();
        return list;
    }

    private static List<Component>[] ListsOf(Type type) =>
        _listsOf.TryGetValue(type, out var lists) ? lists : _listsOf[type] = FindLists(type);

    /// <summary>
    /// A component goes into the list of each asked type it fits: with a base class and an
    /// interface asked for, that makes two.
    /// </summary>
    private static List<Component>[] FindLists(Type type) =>
        [.. _byAskedType.Where(pair => pair.Key.IsAssignableFrom(type)).Select(pair => pair.Value)];
}
