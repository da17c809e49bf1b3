namespace Qel.Client.App;

/// <summary>
/// Serves the models of battles: figures that have their clips played by what they do, and that wear the colours of
/// one side or another.
/// </summary>
public sealed class UnitTemplates : AssetManager.ILoadSelector
{
    public const string Path = "3D/UnitTemplate/";

    /// <summary>Name of the flat disc that stands for a shadow.</summary>
    public const string Shadow = "unit_Shadow_01";

    /// <summary>Carries all of a figure.</summary>
    private const string Pelvis = "C_Pelvis";

    private const string TeamColor = "_TeamColor";

    /// <summary>The own side, the other one, and bosses that belong to nobody.</summary>
    private static readonly Material[] _teams = [Paint(0x388CFF), Paint(0xFF4F5E), Paint(0x9B5CE0)];

    /// <summary>For things in the colours of a side that aren't models of battles.</summary>
    public static Material ColorsOf(int colorid) => _teams[colorid];

    public static Color TeamColorOf(int colorid) => _teams[colorid].GetColor(TeamColor);

    public IAssetLoader? Select<T>(IAssetAddress address) where T : class =>
        address.Path.StartsWith(Path, StringComparison.OrdinalIgnoreCase) ? new Loader() : null;

    private static SceneObject Build(Model model)
    {
        var figure = model.Create(_teams[0]);
        var renderer = figure.GetBelow<Renderer>()!; // each model has one
        var parts = new[] { new RenderParameter(renderer, _teams) };
        figure.Add(renderer is FigureRenderer ? new UnitMaterial { SkinList = parts } : new UnitMaterial { MeshList = parts });
        if (figure.Get<ClipPlayer>() is var player && player.IsAlive())
            figure.Add(new UnitAnimation(player, figure.Add(new AnimationCallback())));
        if (figure.FindPath(Pelvis) is var pelvis && pelvis.IsAlive())
            pelvis.Add(new Leaning());
        return figure;
    }

    private static Material Paint(uint color)
    {
        var material = new Material("Toon");
        material.Set(TeamColor, Color.Rgb(color));
        return material;
    }

    private sealed class Loader : AssetLoader
    {
        private AssetLoad<Model>? _request;
        private SceneTemplate? _template;

        public override object? Result => _template;

        public override void Load(string path)
        {
            Path = path;
            if (IsShadow(path))
                Finish(new SceneTemplate(SimpleShadow.Create));
            else
                Finish(Assets.Find<Model>(path));
        }

        public override void LoadAsync(ILoadState state)
        {
            (Path, Status) = (state.Address.Path, LoadStatus.Loading);
            if (IsShadow(Path))
            {
                Load(Path);
                CompleteLoad();
                return;
            }

            _request = Assets.Load<Model>(Path);
        }

        public override void Update()
        {
            if (_request is { IsOver: false })
                return;

            Finish(_request?.Asset);
            CompleteLoad();
        }

        private static bool IsShadow(string path) => path.Equals(UnitTemplates.Path + Shadow, StringComparison.OrdinalIgnoreCase);

        private void Finish(Model? model) => Finish(model is null ? null : new SceneTemplate(() => Build(model)));

        private void Finish(SceneTemplate? template)
        {
            _template = template;
            Status = template is null ? LoadStatus.Error : LoadStatus.Complete;
        }
    }
}
