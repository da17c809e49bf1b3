namespace Qel.Client;

/// <summary>
/// Rules by which a selector can choose its loaders: by a path's first folder, by its whole folder or by its extension.
/// </summary>
public sealed class LoadSelectorHelper
{
    private readonly Dictionary<string, Func<IAssetLoader>> _rootDirectories = [];
    private readonly Dictionary<string, Func<IAssetLoader>> _directories = [];
    private readonly Dictionary<string, Func<IAssetLoader>> _extensions = [];

    public void AddRootDirectoryRule<T>(string path) where T : IAssetLoader, new() => _rootDirectories.Add(path, static () => new T());

    public void AddDirectoryRule<T>(string path) where T : IAssetLoader, new() => _directories.Add(path, static () => new T());

    /// <param name="ext">With its dot.</param>
    public void AddExtensionRule<T>(string ext) where T : IAssetLoader, new() => _extensions.Add(ext, static () => new T());

    /// <summary>A new loader, or null where no rule fits.</summary>
    public IAssetLoader? SelectLoaderByRootDirectoryRule(string path) => Select(_rootDirectories, path.Split('/')[0]);

    /// <inheritdoc cref="SelectLoaderByRootDirectoryRule"/>
    public IAssetLoader? SelectLoaderByDirectoryRule(string path) => Select(_directories, path[..Math.Max(path.LastIndexOf('/'), 0)]);

    /// <inheritdoc cref="SelectLoaderByRootDirectoryRule"/>
    public IAssetLoader? SelectLoaderByExtensionRule(string path) => Select(_extensions, Path.GetExtension(path));

    private static IAssetLoader? Select(Dictionary<string, Func<IAssetLoader>> rules, string key) => rules.GetValueOrDefault(key)?.Invoke();
}
