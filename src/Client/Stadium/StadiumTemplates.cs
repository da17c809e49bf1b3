namespace Qel.Client.App;

/// <summary>Makes the templates of home's stadiums: what grows and stands there, the audience, the monitor and the camera.</summary>
public sealed class StadiumTemplates : AssetManager.ILoadSelector
{
    public const string Path = "3D/Stadium/";

    /// <summary>What the monitor's own camera sees; the stadium's doesn't.</summary>
    internal static readonly int MonitorLayer = Layers.Find("Monitor");

    private const string Crowd = Path + "Crowd";
    private const string Awnings = Path + "Awnings";

    /// <summary>The monitor, where all stadiums have a frame for it.</summary>
    internal static readonly Vector3 Monitor = new(0, 3.9f, 13.2f);

    internal static readonly Vector2 MonitorSize = new(7.2f, 4.05f);

    /// <summary>Clouds go slowly to one side and back.</summary>
    private static readonly Clip _drift = new((pose, t) => pose.Move(x: 14 * MathF.Sin(t * MathF.Tau)), 160) { Wrap = WrapMode.Loop };

    /// <summary>What has to be there before a stadium is made, or that would stop the picture for a moment.</summary>
    internal static IEnumerable<string> PartsOf(string path) => [path + "_Ground", path + "_Clouds", Crowd, Awnings];

    /// <summary>Meshes and the audience themselves come from elsewhere.</summary>
    public IAssetLoader? Select<T>(IAssetAddress address) where T : class =>
        typeof(T) == typeof(SceneTemplate)
        && address.Path.StartsWith(Path, StringComparison.OrdinalIgnoreCase)
        && address.Path.Length > Path.Length
            ? new TemplateLoader<Mesh>(AssetManager.Instance.GetLoader<Mesh>(address), mesh => Create(address.Path, mesh))
            : null;

    internal static SceneObject CreateCommon(string kind) => new MeshRenderer
    {
        Name = kind, IsStill = true, Mesh = Assets.Find<Mesh>($"{Path}Common_{kind}"), Material = new Material("Toon"),
    }.SceneObject;

    private static SceneObject Create(string path, Mesh mesh)
    {
        var ground = new MeshRenderer
        {
            Name = "Ground", IsStill = true, Mesh = Assets.Find<Mesh>(path + "_Ground"),
            Material = new Material("Ground/Painted"),
        };
        var scenery = new MeshRenderer { Name = "Scenery", IsStill = true, Mesh = mesh, Material = new Material("Toon") };
        var clouds = new MeshRenderer
        {
            Name = "Clouds", Mesh = Assets.Find<Mesh>(path + "_Clouds"), Material = new Material("Toon/Plain"),
        };
        clouds.SceneObject.Add(new ClipPlayer { Clips = [_drift] });
        var monitor = new MeshRenderer
        {
            Name = "Monitor", Mesh = MakeScreen(), Material = new Material("Ground"),
            Transform = { LocalPosition = Monitor },
        };
        var camera = StadiumCamera.Create(Monitor, MonitorSize);
        var stadium = new SceneObject(path[Path.Length..])
        {
            With = [new ArenaModel(monitor, camera.Get<Animator>()!)], // it has one
            Children = [ground.SceneObject, scenery.SceneObject, clouds.SceneObject, monitor.SceneObject, camera],
        };
        if (Assets.Find<Throng[]>(Crowd) is { } crowd)
            new StadiumAudience(new(crowd), Assets.Find<Mesh>(Awnings)).SceneObject.SetParent(stadium);

        AssetManager.Instance.Instantiate(BattleEffect.Path + "Air_" + stadium.Name, stadium);
        return stadium;
    }

    private static Mesh MakeScreen()
    {
        return new([Corner(0, 0), Corner(0, 1), Corner(1, 1), Corner(1, 0)], [0, 1, 2, 0, 2, 3]);

        static Vertex Corner(int u, int v) => new()
        {
            Position = new((u - 0.5f) * MonitorSize.X, (v - 0.5f) * MonitorSize.Y, 0), NormalZ = -127, U = (Half)u, V = (Half)v,
        };
    }
}
