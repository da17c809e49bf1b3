namespace Qel.Client;

/// <summary>Brings assets that come with the program.</summary>
public sealed class ResourcesLoader : AssetLoader
{
    private AssetLoad<object>? _request;
    private object? _result;

    public override object? Result => _result;

    public override void Load(string path)
    {
        Path = path;
        Finish(Assets.Find<object>(path));
    }

    public override void LoadAsync(ILoadState state)
    {
        Path = state.Address.Path;
        _request = Assets.Load<object>(Path);
        Status = LoadStatus.Loading;
    }

    public override void Update()
    {
        if (_request is { IsOver: false })
            return;

        Finish(_request?.Asset);
        CompleteLoad();
    }

    private void Finish(object? result)
    {
        // What doesn't come with the program can't be got by trying again.
        (_result, Status) = (result, LoadStatus.Complete);
        if (result is null)
            Engine.Log.Warn($"There is no asset '{Path}'.");
    }
}
