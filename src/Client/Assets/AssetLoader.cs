namespace Qel.Client;

public enum LoadStatus
{
    Stop,
    Loading,
    Complete,
    Error,
}

/// <summary>How many requests hold on to a loader.</summary>
public sealed class SharedCounter
{
    public int Count { get; set; }

    public bool IsFree => Count < 1;

    public void Addref() => Count++;

    public void Release() => Count--;
}

/// <summary>Brings the asset of one path. All requests for that path share it.</summary>
public interface IAssetLoader
{
    bool Static { get; set; }

    SharedCounter RefCount { get; }

    string Path { get; }

    /// <summary>The local file it reads, if any.</summary>
    string? FullPath { get; }

    object? Result { get; }

    IReadOnlyList<object>? Results { get; }

    LoadStatus Status { get; set; }

    void Load(string path);

    void LoadAsync(ILoadState state);

    void Unload(bool unloadAllLoadedObjects);

    void Update();

    void AddState(ILoadState state);

    void RemoveState(ILoadState state);

    void RemoveStateAll();

    void Retry();

    void AddRef();

    void ReleaseRef();
}

/// <summary>
/// Base of all loaders. One that has its asset sets <see cref="LoadStatus.Complete"/> and calls
/// <see cref="CompleteLoad"/>; after a failure the requests go on waiting for a retry.
/// </summary>
public abstract class AssetLoader : IAssetLoader
{
    private readonly List<ILoadState> _states = [];

    public bool Static { get; set; }

    public SharedCounter RefCount { get; } = new();

    public string Path { get; protected set; } = "";

    public string? FullPath { get; protected set; }

    public virtual object? Result => null;

    public virtual IReadOnlyList<object>? Results => null;

    public LoadStatus Status { get; set; }

    /// <summary>Loads at once, where a loader can.</summary>
    public virtual void Load(string path) { }

    public virtual void LoadAsync(ILoadState state) => Status = LoadStatus.Loading;

    public virtual void Unload(bool unloadAllLoadedObjects) { }

    public virtual void Update() { }

    public void AddState(ILoadState state) => _states.Add(state);

    public void RemoveState(ILoadState state) => _states.Remove(state);

    public void RemoveStateAll() => _states.Clear();

    /// <summary>Starts again after an error. A loader that can't stays failed.</summary>
    public virtual void Retry() => SetError();

    public virtual void AddRef() => RefCount.Addref();

    public virtual void ReleaseRef() => RefCount.Release();

    /// <summary>Tells all that wait for the asset. One that fails doesn't keep it from the others.</summary>
    protected void CompleteLoad()
    {
        if (Status != LoadStatus.Complete)
            return;

        while (_states is [var state, ..])
        {
            _states.RemoveAt(0); // one by one, as an answer may cancel requests that still wait
            try
            {
                state.OnComplete();
            }
            catch (Exception e)
            {
                Engine.Log.Error($"A request for '{Path}' failed on its answer: {e}");
            }
        }
    }

    protected void SetError() => Status = LoadStatus.Error;
}
