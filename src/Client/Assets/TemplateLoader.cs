/*
 * Drives a source loader and mirrors its status through Follow, which also wraps the build
 * function in a template once the source has completed. Retries, unloading and reference counts go
 * through to the source.
 */
namespace Qel.Client;

/// <summary>Makes a template out of an asset, wherever that comes from. Without the asset there is no template.</summary>
public sealed class TemplateLoader<T>(IAssetLoader source, Func<T, SceneObject> build) : AssetLoader where T : class
{
    private SceneTemplate? _template;

    public override object? Result => _template;

    public override void Load(string path)
    {
        Path = path;
        source.Load(path);
        Follow();
    }

    public override void LoadAsync(ILoadState state)
    {
        Path = state.Address.Path;
        source.LoadAsync(state);
        Status = LoadStatus.Loading;
    }

    public override void Update()
    {
        // A source that finished within LoadAsync needs no update, but Follow must still run,
        // since this loader was set to Loading regardless.
        if (source.Status == LoadStatus.Loading)
            source.Update();
        Follow();
        CompleteLoad();
    }

    public override void Retry()
    {
        source.Retry();
        Status = source.Status;
    }

    public override void Unload(bool unloadAllLoadedObjects) => source.Unload(unloadAllLoadedObjects);

    public override void AddRef()
    {
        base.AddRef();
        source.AddRef();
    }

    public override void ReleaseRef()
    {
        base.ReleaseRef();
        source.ReleaseRef();
    }

    private void Follow()
    {
        Status = source.Status;
        // A null result or one of another type creates no template, yet the status is Complete all
        // the same.
        if (Status == LoadStatus.Complete && source.Result is T asset)
            _template = new SceneTemplate(() => build(asset));
    }
}
