/*
 * Finds an asset by its path, either at once through Load or by a request that LoadAsync starts
 * and Update polls. Both ways end in Finish, which sets the result and the status together.
 */
using Qel.Engine;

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

        // Without a request this passes null, which ends in LoadStatus.Error.
        Finish(_request?.Asset);
        // Runs after Finish, so Result and Status are already set.
        CompleteLoad();
    }

    private void Finish(object? result)
    {
        _result = result;
        Status = result is null ? LoadStatus.Error : LoadStatus.Complete;
    }
}
