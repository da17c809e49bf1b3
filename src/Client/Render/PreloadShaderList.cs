namespace Qel.Client.App;

/// <summary>Assets that are loaded early and stay, so that the first battle doesn't wait for them.</summary>
public sealed class PreloadShaderList(params IReadOnlyList<string> assetList)
{
    /// <summary>Nobody needs to wait for it.</summary>
    public void Preload()
    {
        var loader = new BatchLoader();
        foreach (var path in assetList)
            loader.Load<object>(new QelAssetAddress(path) { Static = true });
    }
}
