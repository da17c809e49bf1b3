/*
 * Wraps an object given at construction, so either way of loading completes within the call and
 * merely records the path.
 */
namespace Qel.Client;

/// <summary>Hands out what is there already.</summary>
public sealed class ReadyLoader(object asset) : AssetLoader
{
    public override object Result => asset;

    public override void Load(string path) => (Path, Status) = (path, LoadStatus.Complete);

    public override void LoadAsync(ILoadState state)
    {
        Load(state.Address.Path);
        CompleteLoad();
    }
}
