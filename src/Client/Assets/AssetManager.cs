namespace Qel.Client;

/// <summary>
/// Gives out every asset of the game by its path, wherever it comes from. Each path in use has one loader, which the
/// first selector that serves the path provides; the youngest selector is asked first.
/// </summary>
public sealed class AssetManager : SingletonBehaviour<AssetManager>
{
    private readonly List<IAssetLoader> _loadings = [];
    private Dictionary<string, IAssetLoader> _resources = NewTable();

    /// <summary>Chooses where an asset comes from.</summary>
    public interface ILoadSelector
    {
        /// <summary>A new loader, or null for an address that it doesn't serve.</summary>
        IAssetLoader? Select<T>(IAssetAddress address) where T : class;
    }

    public List<ILoadSelector> LoadSelectors { get; } = [];

    /// <summary>Is told of each failed load until its status changes: it stops the loader and offers a retry.</summary>
    public Action<IAssetLoader>? LoadError { get; set; }

    /// <summary>The loaders that aren't done, in the order of their start.</summary>
    public IReadOnlyList<IAssetLoader> Loading => _loadings;

    public IReadOnlyDictionary<string, IAssetLoader> Resources => _resources;

    public bool IsLoading => _loadings.Count > 0;

    public LoadState<T> Load<T>(string path, Action<LoadState<T>>? callback = null, IAssetLoader? forceLoader = null)
        where T : class => Load(new QelAssetAddress(path), callback, forceLoader);

    /// <summary>
    /// Asks for an asset and holds on to it. The callback runs inside this call when the asset is there already, else
    /// in the frame in which it comes.
    /// </summary>
    public LoadState<T> Load<T>(
        IAssetAddress address, Action<LoadState<T>>? callback = null, IAssetLoader? forceLoader = null)
        where T : class
    {
        var isKept = _resources.TryGetValue(address.Path, out var loader);
        loader ??= forceLoader ?? GetLoader<T>(address);
        loader.Static |= address.Static;
        var state = new LoadState<T>(loader, address) { Completed = callback };
        if (!isKept)
            _resources.Add(address.Path, loader);

        if (loader.Status == LoadStatus.Complete)
            state.OnComplete();
        else if (callback is not null)
            loader.AddState(state);

        // The loader may be known already, but only from a synchronous request that it couldn't serve.
        if (loader.Status != LoadStatus.Complete && !_loadings.Contains(loader))
        {
            loader.LoadAsync(state);
            _loadings.Add(loader);
        }

        loader.AddRef();
        return state;
    }

    public T? GetObject<T>(string path, IAssetLoader? forceLoader = null) where T : class =>
        GetObject<T>(new QelAssetAddress(path), forceLoader);

    /// <summary>An asset that is there already or can be read at once; else null. Doesn't hold on to it.</summary>
    public T? GetObject<T>(IAssetAddress address, IAssetLoader? forceLoader = null) where T : class
    {
        if (!_resources.TryGetValue(address.Path, out var loader))
        {
            loader = forceLoader ?? GetLoader<T>(address);
            loader.Load(address.Path);
            _resources.Add(address.Path, loader);
        }

        return (T?)loader.Result;
    }

    /// <summary>A new object from the template at a path, or null when there is none.</summary>
    public SceneObject? Instantiate(string path, SceneObject? parent = null, bool worldPositionStays = false) =>
        GetObject<SceneTemplate>(path)?.Create(parent, worldPositionStays);

    /// <summary>A new loader from the youngest selector that serves the address.</summary>
    public IAssetLoader GetLoader<T>(IAssetAddress address) where T : class
    {
        for (var i = LoadSelectors.Count - 1; i >= 0; i--)
        {
            if (LoadSelectors[i].Select<T>(address) is { } loader)
                return loader;
        }

        throw new InvalidOperationException($"No selector serves '{address.Path}'.");
    }

    public IEnumerator WaitForLoading()
    {
        while (IsLoading)
            yield return null;
    }

    public void Cancel(ILoadState state)
    {
        if (_resources.TryGetValue(state.Address.Path, out var loader))
            loader.RemoveState(state);
    }

    /// <summary>Unloads everything but static assets, unless something is still loading.</summary>
    public void Clear()
    {
        if (IsLoading)
            return;

        Drop(loader => !loader.Static, unloadAllLoadedObjects: false);
        foreach (var loader in _resources.Values)
            loader.RemoveStateAll();
    }

    /// <summary>Unloads everything, unless something is still loading.</summary>
    public void ForceClear()
    {
        if (!IsLoading)
            Drop(_ => true, unloadAllLoadedObjects: false);
    }

    /// <summary>Forgets who held which asset: what the next scene asks for from now on stays.</summary>
    public void BeginSceneTransition()
    {
        foreach (var loader in _resources.Values)
        {
            loader.RefCount.Count = 0;
            loader.RemoveStateAll();
        }
    }

    /// <summary>Unloads what the new scene hasn't asked for.</summary>
    public void EndSceneTransition(bool unloadAllLoadedObjects)
    {
        Drop(IsUnwanted, unloadAllLoadedObjects);
        _loadings.RemoveAll(IsUnwanted);

        static bool IsUnwanted(IAssetLoader loader) => !loader.Static && loader.RefCount.IsFree;
    }

    /// <summary>Starts all stopped loaders again.</summary>
    public void RetryAll()
    {
        foreach (var loader in _loadings.Where(loader => loader.Status == LoadStatus.Stop).ToArray())
            loader.Retry();
    }

    protected override void OnSingletonAwake()
    {
        SceneObject.SurvivesSceneLoads = true;
        LoadSelectors.Add(new DefaultLoadSelector());
    }

    protected override void OnUpdate()
    {
        // Those that a loader starts meanwhile wait for the next frame.
        for (var i = _loadings.Count - 1; i >= 0; i--)
        {
            var loader = _loadings[i];
            if (loader.Status == LoadStatus.Loading)
                loader.Update();
            if (loader.Status == LoadStatus.Error)
                LoadError?.Invoke(loader);
        }

        _loadings.RemoveAll(loader => loader.Status == LoadStatus.Complete);
    }

    private static Dictionary<string, IAssetLoader> NewTable() => new(StringComparer.OrdinalIgnoreCase);

    private void Drop(Func<IAssetLoader, bool> isUnwanted, bool unloadAllLoadedObjects)
    {
        var kept = NewTable();
        foreach (var (path, loader) in _resources)
        {
            if (isUnwanted(loader))
                loader.Unload(unloadAllLoadedObjects);
            else
                kept.Add(path, loader);
        }

        _resources = kept;
    }
}

/// <summary>Serves every path from the assets that come with the program.</summary>
public sealed partial class DefaultLoadSelector : AssetManager.ILoadSelector
{
    public IAssetLoader Select<T>(IAssetAddress address) where T : class => new ResourcesLoader();
}
