namespace Qel.Client.App;

/// <summary>Makes the templates of grounds and stadiums out of their meshes.</summary>
public sealed class StageTemplates : AssetManager.ILoadSelector
{
    public const string MapPath = "3D/Map/";
    public const string FieldPath = "3D/Filed/";

    private const string Crowd = FieldPath + "Audience";

    public IAssetLoader? Select<T>(IAssetAddress address) where T : class
    {
        if (address.Path.StartsWith(MapPath, StringComparison.OrdinalIgnoreCase))
            return new TemplateLoader(CreateMap);
        return address.Path.StartsWith(FieldPath, StringComparison.OrdinalIgnoreCase) ? new TemplateLoader(CreateStadium) : null;
    }

    private static SceneObject CreateMap(string path)
    {
        var ground = new MeshRenderer { Name = path[MapPath.Length..], Mesh = Assets.Get<Mesh>(path), Material = new Material("Ground") };
        ground.SceneObject.Add(new Field { FieldRenderers = [ground] });
        return ground.SceneObject;
    }

    /// <summary>The audience sits across from the viewer: a stadium without a turn is that of the visitors' side.</summary>
    private static SceneObject CreateStadium(string path)
    {
        var scenery = new MeshRenderer { Name = "Scenery", IsStill = true, Mesh = Assets.Get<Mesh>(path), Material = new Material("Toon") };
        var place = new SceneObject("Place") { Children = [scenery.SceneObject], Transform = { LocalEulerAngles = new(0, 180, 0) } };
        var stadium = new SceneObject(path[FieldPath.Length..]) { Children = [place], Transform = { LocalEulerAngles = new(0, 180, 0) } };
        if (Assets.Find<Model>(Crowd) is { } crowd)
        {
            var audience = crowd.Create(new Material("Toon"));
            audience.Add<StadiumAudience>();
            audience.SetParent(place);
        }

        stadium.SetLayerRecursively(Layers.Find("Scenery")); // its shadows don't fall on the field
        stadium.Add(new FieldSide { Field = stadium });
        return stadium;
    }

    private sealed class TemplateLoader(Func<string, SceneObject> build) : AssetLoader
    {
        public override object Result => new SceneTemplate(() => build(Path));

        public override void Load(string path) => (Path, Status) = (path, LoadStatus.Complete);

        public override void LoadAsync(ILoadState state)
        {
            Load(state.Address.Path);
            CompleteLoad();
        }
    }
}
