namespace Qel.Client.App;

/// <summary>
/// The stage of a battle as its scene takes it: the eye, the ground with the canvas that lies on it, light, and the
/// services for what happens there. <see cref="Ground.Init"/> then builds a certain stage.
/// </summary>
public static class BattleStage
{
    /// <summary>Layer of everything that lies on the ground.</summary>
    public const string TerrainLayer = "Terrain";

    /// <summary>Layer of the HUD.</summary>
    public const string UiLayer = "UI";

    /// <summary>Layer of the units that the player can draw with.</summary>
    public const string DrawUnitLayer = "UnitDraw";

    /// <summary>Size of the canvas that lies on the ground: 25 by 14 cells.</summary>
    public const float TerrainWidth = 25 * Ground.GridSizeX;
    public const float TerrainHeight = 14 * Ground.GridSizeY;

    /// <summary>The camera that shows the field, from the home side.</summary>
    public static Camera CreateCamera()
    {
        var camera = new Camera
        {
            Name = "Game camera",
            FieldOfView = 9,
            Near = 10, // draws are watched from nearby
            Far = 200,
            Background = Color.Rgb(0x8FD3F0),
            LayerMask = ~Layers.Mask(TerrainLayer, UiLayer),
            Transform = { LocalPosition = new(0, 83.5f, -70), LocalEulerAngles = new(50, 0, 0) },
        };
        var effects = camera.SceneObject.Add<PictureEffects>();
        effects.Bloom.IsActive = effects.Vignette.IsActive = true;
        (effects.Bloom.Threshold, effects.Bloom.Intensity) = (0.96f, 0.4f); // bright sand doesn't glow, light does
        camera.SceneObject.Add<CameraSetting>();
        camera.SceneObject.Add<GameCamera>();
        return camera;
    }

    public static IEnumerable<SceneObject> Build()
    {
        var map = new Image { Name = "Map", Stretch = 0 };
        var target = CreateTerrainCamera();
        return
        [
            target.SceneObject,
            CreateMapCanvas(map).SceneObject,
            new FlatCollider { Name = "Ground collider", SceneObject = { Layer = Layers.Find(Ground.LayerName) } }.SceneObject,
            new GameLight().SceneObject,
            new ShadowManager().SceneObject,
            new Ground { FieldRenderTarget = target, MapBg = map }.SceneObject,
            new FieldAnimation().SceneObject,
            new TeamRings().SceneObject,
            new SceneObject("Stage services")
            {
                With =
                [
                    new BattleEffectManager(), new ObjectPoolManager(), new UnitAudio(),
                    new TowerFlashManager(), new TowerCircleManager(), new TowerDestroyMpManager(), new SpotLightManager(),
                ],
            },
        ];
    }

    /// <summary>Sees the terrain canvases from above, so to speak: they stand upright behind the field.</summary>
    private static RenderTarget CreateTerrainCamera()
    {
        var camera = new Camera
        {
            Name = "Terrain camera",
            Order = -20,
            IsOrthographic = true,
            HalfHeight = TerrainHeight / 2,
            Near = 0,
            LayerMask = Layers.Mask(TerrainLayer),
        };
        var density = Quality.Level == Quality.Highest ? 1 : 0.5f;
        return camera.SceneObject.Add(new RenderTarget
        {
            Cameras = [camera],
            Width = (int)(TerrainWidth * density),
            Height = (int)(TerrainHeight * density),
        });
    }

    private static Canvas CreateMapCanvas(Image map) => new()
    {
        Name = "Map canvas",
        Mode = CanvasMode.World,
        SortingOrder = -1,
        Width = TerrainWidth,
        Height = TerrainHeight,
        SceneObject = { Layer = Layers.Find(TerrainLayer) },
        Transform = { LocalPosition = new Vector3(0, 0, 100) },
        Children = [map],
    };
}
