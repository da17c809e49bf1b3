namespace Qel.Client.App;

/// <summary>Makes the templates of grounds and stadiums out of their meshes.</summary>
public sealed class StageTemplates : AssetManager.ILoadSelector
{
    public const string MapPath = "3D/Map/";
    public const string FieldPath = "3D/Filed/";

    /// <summary>Where the pictures of maps lie.</summary>
    public const string MapPictures = "2D/Map/BattleMap/";

    private const string Crowd = FieldPath + "Crowd";

    /// <summary>The meshes themselves come from elsewhere.</summary>
    public IAssetLoader? Select<T>(IAssetAddress address) where T : class
    {
        var path = address.Path;
        Func<Mesh, SceneObject>? create = typeof(T) == typeof(Mesh) ? null
            : path.StartsWith(MapPath, StringComparison.OrdinalIgnoreCase) ? mesh => CreateMap(path[MapPath.Length..], mesh)
            : path.StartsWith(FieldPath, StringComparison.OrdinalIgnoreCase) ? mesh => CreateStadium(path[FieldPath.Length..], mesh)
            : null;
        return create is null ? null : new TemplateLoader<Mesh>(AssetManager.Instance.GetLoader<Mesh>(address), create);
    }

    private static SceneObject CreateMap(string name, Mesh mesh)
    {
        var ground = new MeshRenderer { Name = name, Mesh = mesh, Material = new Material("Ground") };
        ground.SceneObject.Add(new Field { FieldRenderers = [ground] });
        return ground.SceneObject;
    }

    /// <summary>The audience sits across from the viewer: a stadium without a turn is that of the visitors' side.</summary>
    private static SceneObject CreateStadium(string name, Mesh mesh)
    {
        var scenery = new MeshRenderer { Name = "Scenery", IsStill = true, Mesh = mesh, Material = new Material("Toon") };
        var place = new SceneObject("Place") { Children = [scenery.SceneObject], Transform = { LocalEulerAngles = new(0, 180, 0) } };
        var stadium = new SceneObject(name) { Children = [place], Transform = { LocalEulerAngles = new(0, 180, 0) } };
        if (Assets.Find<Throng[]>(Crowd) is { } crowd)
            new StadiumAudience(new(crowd), Assets.Find<Mesh>(FieldPath + "Awnings")).SceneObject.SetParent(place);
        stadium.SetLayerRecursively(Layers.Find("Scenery")); // its shadows don't fall on the field
        stadium.Add(new FieldSide { Field = stadium });
        return stadium;
    }
}
