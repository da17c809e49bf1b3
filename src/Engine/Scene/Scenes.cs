namespace Qel.Engine;

/// <summary>The loaded scenes. Each is built by a function that stands here under the scene's name.</summary>
public static class Scenes
{
    private static readonly Dictionary<string, Func<IEnumerable<SceneObject>>> _builders = [];
    private static readonly List<Scene> _loaded = [];
    private static readonly List<SceneLoad> _arriving = [];
    private static readonly Scene _kept = new("");

    /// <summary>The scenes that stand, the one that has come last at the end.</summary>
    public static IReadOnlyList<Scene> Loaded => _loaded;

    /// <summary>New root objects go here.</summary>
    public static Scene Active { get; set; } = _kept;

    internal static IEnumerable<Scene> All => _loaded.Prepend(_kept);

    public static void Register(string name, Func<IEnumerable<SceneObject>> build) => _builders[name] = build;

    public static Scene? Find(string name) => _loaded.Find(scene => scene.Name == name);

    /// <summary>Replaces all scenes at once. Start callbacks run in the next frame.</summary>
    public static void Load(string path)
    {
        var load = new SceneLoad(new Scene(NameOf(path)), isAdditive: false);
        Activate(load);
        load.Finish();
    }

    /// <summary>Brings a scene in over the next frames, in place of the others or beside them.</summary>
    public static SceneLoad LoadAsync(string path, bool additive = false)
    {
        var load = new SceneLoad(new Scene(NameOf(path)), additive);
        _arriving.Add(load);
        return load;
    }

    /// <summary>Removes a scene with its objects at the end of the frame.</summary>
    public static void Unload(string name)
    {
        if (Find(name) is not { } scene)
            return;

        _loaded.Remove(scene);
        foreach (var root in scene.Roots.ToArray())
        {
            if (root.SurvivesSceneLoads)
                root.Enter(_kept);
            else
                root.Destroy();
        }

        if (Active == scene)
            Active = _loaded.LastOrDefault() ?? _kept;
    }

    /// <summary>Puts an object into a scene, as a root; without one, into the active scene.</summary>
    public static void Place(SceneObject root, Scene? scene = null) => root.Enter(scene ?? Active);

    /// <summary>Puts the object of a component into the active scene.</summary>
    public static T Place<T>(T component) where T : Component
    {
        Place(component.SceneObject);
        return component;
    }

    internal static void ActivateLoads()
    {
        if (_arriving.Count == 0)
            return;

        foreach (var load in _arriving.Where(load => load.MayActivate && !_loaded.Contains(load.Scene)).ToArray())
            Activate(load);
    }

    /// <summary>A scene counts as loaded only after the start callbacks of its objects.</summary>
    internal static void FinishLoads()
    {
        if (_arriving.Count == 0)
            return;

        foreach (var load in _arriving.Where(load => _loaded.Contains(load.Scene)).ToArray())
        {
            _arriving.Remove(load);
            load.Finish();
        }
    }

    internal static void Clear()
    {
        DestroyRoots(withKept: true);
        _arriving.Clear();
        Active = _kept;
    }

    private static void Activate(SceneLoad load)
    {
        if (!load.IsAdditive)
            DestroyRoots(withKept: false);

        _loaded.Add(load.Scene);
        if (!load.IsAdditive)
            Active = load.Scene;

        if (!_builders.TryGetValue(load.Scene.Name, out var build))
        {
            Log.Error($"There is no scene '{load.Scene.Name}'.");
            return;
        }

        // All objects stand in the scene before the first of them is told.
        load.Scene.Fill(build());
    }

    private static void DestroyRoots(bool withKept)
    {
        foreach (var root in All.SelectMany(scene => scene.Roots).ToArray())
        {
            if (withKept || !root.SurvivesSceneLoads)
                root.DestroyNow();
            else
                root.Enter(_kept);
        }

        _loaded.Clear();
    }

    private static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..];
}
