/*
 * Builds a stage from a StageParam: Initialize clears the old one, then makes the map, towers,
 * cannons and gimmick panes. Grid positions become world positions through GridToWorld, and Place
 * sets up the models. What is made is kept in the lists and in Map, because Clear destroys just
 * what it finds there.
 */
namespace Qel.Client.App;

/// <summary>Builds a stage to look at, without a battle: its map, towers and cannons, and a pane over each gimmick.</summary>
public sealed class StageBuilder
{
    private const float TowerScale = 0.7f;

    /// <summary>From a corner of the map to the middle of the field.</summary>
    private static readonly Vector3 _corner = new(-13, 0, -7.5f);
    private static readonly Color _pane = new(0, 1, 1, 0.4f);

    /// <summary>
    /// One unit wide and centred on its origin, so a pane's scale is also its size. The two
    /// triangles share the diagonal from the first corner to the third.
    /// </summary>
    private static readonly Mesh _square = new(
        [Corner(-1, -1), Corner(-1, 1), Corner(1, 1), Corner(1, -1)], [0, 1, 2, 0, 2, 3])
    { Name = "Pane" };

    private readonly List<SceneObject> _gimmicks = [];
    private readonly List<SceneObject> _cannons = [];
    private readonly List<SceneObject> _towers = [];

    public IReadOnlyList<SceneObject> Gimmicks => _gimmicks;

    public IReadOnlyList<SceneObject> Cannons => _cannons;

    public IReadOnlyList<SceneObject> Towers => _towers;

    public SceneObject? Map { get; private set; }

    public static StageParam? GetStageParam(long stageId) => StageParam.Of(stageId);

    /// <summary>
    /// A grid step is one world unit, and grid (13, 7.5) is the world's origin.
    /// </summary>
    public static Vector3 GridToWorld(float x, float z) => _corner + new Vector3(x, 0, z);

    /// <summary>Replaces the stage that was built before.</summary>
    public void Initialize(StageParam param)
    {
        Clear();
        CreateMap(param.MapId);
        foreach (var tower in param.Towers)
            CreateTower(tower);
        foreach (var cannon in param.Cannons)
            CreateCannon(cannon);
        foreach (var gimmick in param.Gimmicks)
            CreateGimmick(gimmick);
    }

    /// <summary>
    /// Objects are destroyed before the lists forget them. It may be called with nothing built.
    /// </summary>
    public void Clear()
    {
        foreach (var thing in _towers.Concat(_cannons).Concat(_gimmicks))
            thing.Destroy();
        foreach (var list in new[] { _towers, _cannons, _gimmicks })
            list.Clear();
        if (Map.IsAlive())
            Map.Destroy();
        Map = null;
    }

    /// <summary>The map wears its picture, not what lies on a battle's ground.</summary>
    private void CreateMap(long mapId)
    {
        // Without a record or a template name the stage has no map, but the rest is still built.
        if (MasterdataManager.Get<MstStageMapRecord>(mapId)?.TemplatePath is not { Length: > 0 } name)
            return;

        Map = AssetManager.Instance.Instantiate(StageTemplates.MapPath + name);
        // A template without a Field stays as it was instantiated.
        if (Map.IsAlive() && Map.Get<Field>() is var field && field.IsAlive())
            field.Init(mapId, Assets.Get<Sprite>(StageTemplates.MapPictures + name).Texture);
    }

    /// <summary>
    /// A tower at (4, 6) stands at grid (5, 7), which is (-8, 0, -0.5) in the world.
    /// </summary>
    private void CreateTower(TowerParam tower) =>
        Place(_towers, UnitCreateManager.TowerInstantiate(ColorOf(tower.TeamType), (MstTowerEnum)tower.TowerId), tower.TeamType,
            GridToWorld(tower.X + 1, tower.Y + 1), TowerScale);

    /// <summary>
    /// Cannons shift by half a step along the field, depending on the team: Y 6 becomes 6.5 for
    /// team 1 and 5.5 for others.
    /// </summary>
    private void CreateCannon(CannonParam cannon) =>
        Place(_cannons, UnitCreateManager.CannonInstantiate(ColorOf(cannon.TeamType), (MstCannonEnum)cannon.CannonId), cannon.TeamType,
            GridToWorld(cannon.X + 1, cannon.Y + (cannon.TeamType == 1 ? 0.5f : -0.5f)), 1);

    private void CreateGimmick(GimmickParam gimmick)
    {
        if (MasterdataManager.Get<MstStageGimmickRecord>(gimmick.GimmickId) is not { } record)
            return;

        var pane = CreateArea(_pane);
        pane.Transform.LocalScale = new(record.Width, 1, record.Height);
        // The pane is placed by its centre, so half its size is added: a width of 3 at X 4 centres
        // on 5.5. The slight height keeps it out of the plane at zero.
        pane.Transform.Position = GridToWorld(gimmick.X + record.Width / 2f, gimmick.Y + record.Height / 2f) with { Y = 0.01f };
        _gimmicks.Add(pane);
    }

    private static SceneObject CreateArea(Color color)
    {
        var material = new Material("Toon/Transparent/Plain");
        material.Set(UnitMaterial.ColorShaderId, color);
        var pane = new MeshRenderer { Mesh = _square, Material = material }.SceneObject;
        Scenes.Place(pane);
        return pane;
    }

    private static void Place(List<SceneObject> list, SceneObject? model, int team, Vector3 place, float scale)
    {
        // A model that couldn't be made is left out, so indices in the lists may not match those
        // in the StageParam.
        if (!model.IsAlive())
            return;

        (model.Transform.Position, model.Transform.LocalScale) = (place, new(scale));
        // Each team's models face the direction in which it plays.
        model.Transform.Rotation = Angles.Look(GameManager.GetTeamDirection((TeamType)team));
        list.Add(model);
    }

    /// <summary>
    /// Every team but 0 gets the enemy's colour.
    /// </summary>
    private static int ColorOf(int team) => team == 0 ? GameManager.MyColor : GameManager.EnemyColor;

    private static Vertex Corner(int x, int z) => new() { Position = new(x * 0.5f, 0, z * 0.5f), NormalY = 127, R = 255, G = 255, B = 255 };
}
