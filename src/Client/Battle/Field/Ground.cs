namespace Qel.Client.App;

/// <summary>
/// The playing surface: it builds the stage, knows which cells are open, and takes the player's touches. The field has
/// its origin in the middle and a cell is a unit; on the terrain canvas a cell has 64 units; the grid counts from a
/// corner.
/// </summary>
public sealed partial class Ground : SingletonBehaviour<Ground>
{
    /// <summary>Layer of what rays from the screen find the ground by.</summary>
    public const string LayerName = "Ground";

    public const float GridSizeX = 64;
    public const float GridSizeY = 64;

    private const float Reach = 300;

    /// <summary>Cells beside the field from which a card still goes onto it; further away it is dropped.</summary>
    private const float Beside = 1;

    private readonly Map _map = new();
    private readonly StageScenery _scenery = new();
    private readonly StageGimmicks _gimmicks = new();
    private readonly List<Vector3>[] _towers = [[], []];
    private readonly List<Vector3>[] _cannons = [[], []];
    private TeamType _teamType;

    public static int MapSizeX { get; private set; } = 25;

    public static int MapSizeY { get; private set; } = 14;

    /// <summary>The texture that the ground wears.</summary>
    public required RenderTarget FieldRenderTarget { get; init; }

    /// <summary>The map's picture, below everything else on the ground.</summary>
    public required Image MapBg { get; init; }

    /// <summary>The music of the stadium.</summary>
    public FieldSound? FieldSound => _scenery.Sound;

    /// <summary>Towers of the home side, from left to right as that side sees them.</summary>
    public IReadOnlyList<Vector3> PlayerTowerPositionList => _towers[0];

    public IReadOnlyList<Vector3> EnemyTowerPositionList => _towers[1];

    /// <summary>From the middle of the field to the grid's corner.</summary>
    private static Vector2 MapOffset => new Vector2(MapSizeX, MapSizeY) / 2;

    /// <summary>The place on the terrain canvas of a place on the field.</summary>
    public static Vector2 GetGroundPosFFromUnitPos(Vector3 position) => new(position.X * GridSizeX, position.Z * GridSizeY);

    /// <summary>The place on the field of a place on the grid.</summary>
    public Vector2 GetGroundPosFromGrid(float x, float z) => new Vector2(x, z) - MapOffset;

    /// <summary>The cell that a card is sent to when it lands here.</summary>
    public Vector3 GetNearGrid(Vector3 point)
    {
        var corner = _teamType == TeamType.TType_Home ? 0.5f : 0;
        return new(point.X + MapOffset.X - corner, 0, point.Z + MapOffset.Y - corner);
    }

    /// <summary>Builds a stage from its master rows, as the local player's team sees it.</summary>
    public IEnumerator Init(TeamType teamType, long stageId)
    {
        _teamType = teamType;
        GameLight.Init(teamType);
        var rows = StageParam.RowsOf(stageId);
        var map = rows.Find(row => row.DataType == (int)StagePart.Map);
        StageScenery.LightHalves(teamType, map?.DataId ?? 0);
        if (map is not null)
        {
            (MapSizeX, MapSizeY) = (map.Width, map.Height);
            _scenery.LoadMap(map.DataId, FieldRenderTarget, MapBg);
        }

        _scenery.LoadStadium(teamType);
        foreach (var row in rows)
            AddPart(row);
        _map.Init(teamType, stageId);
        yield return AssetManager.Instance.WaitForLoading();
    }

    /// <summary>Shows what is closed for a card of that kind.</summary>
    public void ShowGrid(bool isFly, bool isBuiding) => _map.SetActiveUi(true, isFly, isBuiding);

    public void HideGrid() => _map.SetActiveUi(false, false, false);

    public AreaRectangle CreateCursor() => _map.CreateAreaRectangle(AreaRectangle.Type.Select, Vector2.Zero, new(GridSizeX));

    public void AddTower(BattleObjectBase battleObject) => _map.AddTower((TowerBase)battleObject);

    public void RemoveTower(BattleObjectBase battleObject) => _map.RemoveGrid(battleObject.SceneObject);

    /// <summary>A unit has come into the surroundings of an own tower.</summary>
    public bool CheckApproachEnemy(TowerBase tower, UnitBase unit) =>
        _map.Check(
            tower.SceneObject,
            GetGroundPosFFromUnitPos(unit.Transform.LocalPosition),
            isFly: false, isBuiding: false, isPlayer: false);

    /// <summary>A building stands, or is about to.</summary>
    public void AddSceneObject(SceneObject building) => _map.AddBuilding(building);

    public void MoveSceneObject(SceneObject building) => _map.MoveBuilding(building);

    public void RemoveSceneObject(SceneObject building) => _map.RemoveGrid(building);

    /// <summary>
    /// Whether a card can be placed by a touch, and where: on the open cells nearest to it. A building takes several cells;
    /// while it is dragged, the finger may go beyond the far edge, and a little beyond the sides.
    /// </summary>
    public bool CheckDeploy(
        Vector2 screenPoint, int gridScale, bool isFly, bool isBuiding, bool isPlayer, bool isDrag, out Vector3 hitPosition,
        Vector3? lastHitPosition, GroundInputFilter? groundInputFilter = null)
    {
        hitPosition = Vector3.Zero;
        var size = new Vector2(
            groundInputFilter is { LimitMapSizeX: > 0 } ? groundInputFilter.LimitMapSizeX : MapSizeX,
            groundInputFilter is { LimitMapSizeY: > 0 } ? groundInputFilter.LimitMapSizeY : MapSizeY);
        var ray = GameCamera.Instance.Camera.ScreenToRay(screenPoint);
        if (Collider.Cast(ray, Layers.Mask(LayerName), Reach)?.Point is not { } touched || !IsInside(touched, size, isDrag)
            || _map.FindOpen(new(touched.X, touched.Z), gridScale, size, lastHitPosition, isFly, isBuiding, isPlayer) is not { } open)
        {
            return false;
        }

        hitPosition = new(open.X, 0, open.Y);
        return true;
    }

    /// <summary>Shows the stage while the players wait for the start.</summary>
    public void PlayBattleWaitAnimation(
        Action? callback = null, FieldAnimation.AnimationType animationType = FieldAnimation.AnimationType.Default)
    {
        _scenery.OnSide(side => side.SetActiveStartOn(true));
        SetActiveFieldArOff(true);
        var isHome = _teamType == TeamType.TType_Home;
        FieldAnimation.Instance.PlayWaitAnimation(
            new(
                _teamType, _scenery.MapId,
                SpTowerOf(isHome ? PlayerType.PType_Home01 : PlayerType.PType_Visitor01),
                SpTowerOf(isHome ? PlayerType.PType_Visitor01 : PlayerType.PType_Home01),
                _towers, _cannons),
            callback, animationType);
    }

    /// <summary>Brings the camera to its place; the battle has begun.</summary>
    public void PlayBattleStartAnimation(bool isSkip = false, Action? callback = null) =>
        FieldAnimation.Instance.PlayStartAnimation(isSkip, () =>
        {
            _scenery.OnSide(side => side.SetActiveStartOn(false));
            callback?.Invoke();
        });

    public void ForceSkipBattleStartWaitAnimation() => FieldAnimation.Instance.ForceSkipWaitAnimation();

    /// <summary>For the event of towers that appear: what stood in for them goes.</summary>
    public void DestructBattleStartAnimation(BattleObjectBase? battleObject = null)
    {
        if (FieldAnimation.Exists)
            FieldAnimation.Instance.Destruct();
    }

    public void ShowGimmick() => _gimmicks.Show();

    public void HideGimmick() => _gimmicks.Hide();

    public void ShowArrowGimmick() => _gimmicks.ShowNames();

    /// <summary>Hides what the real table has already.</summary>
    public void SetActiveFieldArOff(bool value) => _scenery.OnSide(side => side.SetActiveArOff(value));

    public void ApplyDrawCutInDefaultScale() => _scenery.OnSide(side => side.ApplyDrawCutInDefaultScale());

    public void ApplyDrawCutInExecuteScale() => _scenery.OnSide(side => side.ApplyDrawCutInExecuteScale());

    public void SetFieldColorNormal() => _scenery.OnSide(side => side.ChangeShaderColor(false));

    public void SetFieldColorMono() => _scenery.OnSide(side => side.ChangeShaderMono(false));

    public void PlayBattleBgm() => FieldSound?.PlayBattleBgm();

    public void PlayBattleBgmFirstBreak() => FieldSound?.PlayBattleBgmFirstBreak();

    public void PlayBattleBgmMpUp() => FieldSound?.PlayBattleBgmMpUp();

    public void PlayBattleBgmOverTime() => FieldSound?.PlayBattleBgmOverTime();

    public void PlaySilentBgm() => FieldSound?.PlaySilentBgm();

    protected override void OnSingletonAwake()
    {
        var selectors = AssetManager.Instance.LoadSelectors;
        if (!selectors.Exists(selector => selector is StageTemplates))
            selectors.Add(new StageTemplates());
    }

    protected override void OnSingletonDestroy() => FieldSound?.Destroy();

    private static FieldAnimation.SpTowerData SpTowerOf(PlayerType player) =>
        new(ServerMediator.Current.GetTowerData(player).TowerId, ServerMediator.Current.GetTowerLandId(player));

    private void AddPart(MstStageParameterRecord row)
    {
        var side = row.TeamType == 0 ? 0 : 1;
        var (x, z) = (row.X - MapOffset.X, row.Y - MapOffset.Y);
        switch ((StagePart)row.DataType)
        {
            case StagePart.Tower:
                _towers[side].Add(new(x + 1, 0, z + 1));
                break;
            case StagePart.Cannon:
                _cannons[side].Add(new(x + 1, 0, z + 0.5f));
                break;
            case StagePart.Gimmick when MasterdataManager.Get<MstStageGimmickRecord>(row.DataId) is { } gimmick:
                _gimmicks.Add(gimmick, new Vector3(x + gimmick.Width / 2f, 0, z + gimmick.Height / 2f));
                break;
        }
    }

    private bool IsInside(Vector3 point, Vector2 size, bool isDrag)
    {
        var end = (size.Y - 2) / 2;
        if (!isDrag)
            return MathF.Abs(point.X) <= size.X / 2 && MathF.Abs(point.Z) <= end;

        var toNearEdge = _teamType == TeamType.TType_Home ? point.Z : -point.Z;
        return MathF.Abs(point.X) <= size.X / 2 + Beside && toNearEdge >= -end;
    }
}
