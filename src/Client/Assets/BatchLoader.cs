/*
 * Collects requests made through AssetManager, so that a routine can wait for them as one, by
 * yielding the batch itself or through WaitForLoading.
 */
namespace Qel.Client;

/// <summary>Several requests to wait for together.</summary>
public sealed class BatchLoader : IEnumerator
{
    private readonly List<ILoadState> _states = [];

    public IReadOnlyList<ILoadState> States => _states;

    /// <summary>
    /// An empty batch counts as done.
    /// </summary>
    public bool IsDone => _states.TrueForAll(state => state.IsDone);

    object? IEnumerator.Current => null;

    public LoadState<T> Load<T>(string path, Action<LoadState<T>>? callback = null) where T : class =>
        Load(new QelAssetAddress(path), callback);

    public LoadState<T> Load<T>(IAssetAddress address, Action<LoadState<T>>? callback = null) where T : class
    {
        var state = AssetManager.Instance.Load(address, callback);
        _states.Add(state);
        return state;
    }

    public IEnumerator WaitForLoading()
    {
        // A request added during this wait makes the enumeration throw.
        foreach (var state in _states)
            yield return state.WaitForLoading();
    }

    /// <summary>
    /// Comes on top of the reference that Load took; two requests for one path add 2 to their
    /// shared loader.
    /// </summary>
    public void AddRef() => _states.ForEach(state => state.Loader.AddRef());

    public void ReleaseRef() => _states.ForEach(state => state.Loader.ReleaseRef());

    bool IEnumerator.MoveNext() => !IsDone;

    void IEnumerator.Reset() { }
}
