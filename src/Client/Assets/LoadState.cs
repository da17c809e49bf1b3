namespace Qel.Client;

/// <summary>One request's view of a loader. A routine can yield it to wait for the asset.</summary>
public interface ILoadState : IEnumerator
{
    IAssetAddress Address { get; }

    string? FullPath { get; }

    bool IsDone { get; }

    bool IsError { get; }

    LoadStatus Status { get; }

    IAssetLoader Loader { get; }

    void OnComplete();

    /// <summary>Ends when the asset is there. A failed load keeps it waiting for the retry.</summary>
    IEnumerator WaitForLoading();

    /// <summary>Takes back the callback; the load itself goes on.</summary>
    void Cancel();

    /// <summary>Lets go of the asset. It is unloaded at the next change of scenes, unless others hold it.</summary>
    void Unload();
}

/// <inheritdoc/>
public sealed class LoadState<T>(IAssetLoader loader, IAssetAddress address) : ILoadState where T : class
{
    public Action<LoadState<T>>? Completed { get; set; }

    public IAssetAddress Address => address;

    public IAssetLoader Loader => loader;

    public string? FullPath => loader.FullPath;

    public LoadStatus Status => loader.Status;

    public bool IsDone => Status == LoadStatus.Complete;

    public bool IsError => Status == LoadStatus.Error;

    /// <summary>The asset, or null while there is none.</summary>
    public T? Result => (T?)loader.Result;

    /// <summary>All that came with it, such as a sheet's texture followed by its sprites.</summary>
    public IReadOnlyList<object>? Results => loader.Results;

    object? IEnumerator.Current => null;

    public void OnComplete() => Completed?.Invoke(this);

    public IEnumerator WaitForLoading()
    {
        while (!IsDone)
            yield return null;
    }

    /// <summary>At the end of the program there may be nobody left who loads.</summary>
    public void Cancel()
    {
        if (AssetManager.Exists)
            AssetManager.Instance.Cancel(this);
    }

    public void Unload() => loader.ReleaseRef();

    bool IEnumerator.MoveNext() => !IsDone;

    void IEnumerator.Reset() { }
}
