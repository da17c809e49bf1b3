namespace Qel.Client;

/// <summary>
/// Serves shaders by their names, ready for the device: "Shader/Toon".
/// Textures and switches that they will have follow behind question marks.
/// </summary>
public sealed class ShaderLoadSelector : AssetManager.ILoadSelector
{
    private const string Folder = "Shader/";

    public IAssetLoader? Select<T>(IAssetAddress address) where T : class =>
        address.Path.StartsWith(Folder, StringComparison.OrdinalIgnoreCase) ? new ShaderLoader() : null;

    private sealed class ShaderLoader : AssetLoader
    {
        private static int _lastFrame;

        private Material? _material;

        public override object? Result => _material;

        public override void Load(string path)
        {
            Path = path;
            var words = path[Folder.Length..].Split('?');
            _material = new Material(words[0]) { Name = path };
            foreach (var word in words[1..])
                _material.SetKeyword(word, true);
            Device.Prepare(_material);
            Status = LoadStatus.Complete;
        }

        public override void LoadAsync(ILoadState state) => (Path, Status) = (state.Address.Path, LoadStatus.Loading);

        /// <summary>One in a frame, so that nobody sees it.</summary>
        public override void Update()
        {
            if (_lastFrame == Time.FrameCount)
                return;

            _lastFrame = Time.FrameCount;
            Load(Path);
            CompleteLoad();
        }
    }
}
