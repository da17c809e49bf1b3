/*
 * Claims addresses that begin with 3D/UnitTemplate/ and answers null for others; its loader
 * finishes within Load and leaves a template that builds figures from the model.
 */
using Qel.Engine;

namespace Qel.Client.App;

/// <summary>Gives out figures as templates, in one colour.</summary>
public sealed class PlainModels : AssetManager.ILoadSelector
{
    public IAssetLoader? Select<T>(IAssetAddress address) where T : class =>
        address.Path.StartsWith("3D/UnitTemplate/", StringComparison.Ordinal) ? new Loader() : null;

    private sealed class Loader : AssetLoader
    {
        private SceneTemplate? _template;

        public override object? Result => _template;

        public override void Load(string path)
        {
            Path = path;
            // The lambda runs per figure, so each gets a Toon material of its own; a model that
            // isn't found leaves null, and the status becomes Error.
            _template = Assets.Find<Model>(path) is { } model ? new SceneTemplate(() => model.Create(new Material("Toon"))) : null;
            Status = _template is null ? LoadStatus.Error : LoadStatus.Complete;
        }
    }
}
