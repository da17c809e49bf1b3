using Type = Qel.Client.App.AreaRectangle.Type;

namespace Qel.Client.App;

/// <summary>Which cells are closed: by the stage, by towers, by buildings.</summary>
public sealed partial class Ground
{
    private const float Cell = GridSizeX;

    /// <summary>The enemy's last rows are closed.</summary>
    private const float FarBandMiddle = 6;
    private const float FarBandRows = 3;

    private readonly Map _map = new();
    private readonly Panel _outlineNode = new() { Name = "Outlines" };
    private long _stageId;

    /// <summary>Shows what is closed for a card of that kind.</summary>
    public void ShowGrid(bool isFly, bool isBuiding) => _map.SetActiveUi(true, isFly, isBuiding);

    public void HideGrid() => _map.SetActiveUi(false, false, false);

    public AreaRectangle CreateCursor() => CreateAreaRectangle(Type.Select, Vector2.Zero, new(Cell));

    /// <summary>A tower stands: its surroundings are closed, for the enemy's tower in a wide circle.</summary>
    public void AddTower(BattleObjectBase battleObject)
    {
        var tower = (TowerBase)battleObject;
        var isOwn = tower.Teamtype == _teamType;
        var row = StageParam.RowsOf(_stageId).Where(row => row.DataType == (int)StagePart.Tower && row.TeamType != 0 != isOwn).ElementAt(tower.LaneId);
        var place = GetGroundPosFFromUnitPos(tower.Transform.LocalPosition);
        var around = new Vector2(2 * row.Width + 2, 2 * row.Height + (isOwn ? 2 : 4)) * Cell;
        if (isOwn)
            _map.AddGrid(tower.SceneObject, CreateAreaRectangle(Type.PlayerTowerArea, place, around), CreateAreaRectangle(Type.Invalid, place, new(2 * Cell)));
        else
            _map.AddGrid(tower.SceneObject, CreateAreaRectangle(Type.Invalid, place, around));
    }

    public void RemoveTower(BattleObjectBase battleObject) => _map.RemoveGrid(battleObject.SceneObject);

    /// <summary>A unit has come into the surroundings of an own tower.</summary>
    public bool CheckApproachEnemy(TowerBase tower, UnitBase unit) =>
        _map.Check(tower.SceneObject, GetGroundPosFFromUnitPos(unit.Transform.LocalPosition), isFly: false, isBuiding: false, isPlayer: false);

    /// <summary>A building stands, or is about to: its cells are closed, and for other buildings those around a small one.</summary>
    public void AddSceneObject(SceneObject building)
    {
        var side = SideOfBuildings;
        var place = GetGroundPosFFromUnitPos(building.Transform.LocalPosition);
        var own = CreateAreaRectangle(Type.Invalid, place, new(side * Cell));
        _map.AddGrid(building, side == 1 ? [own, CreateAreaRectangle(Type.InvalidBuiding, place, new(3 * Cell))] : [own]);
    }

    /// <summary>Its cells follow it, from one place of the grid to the next.</summary>
    public void MoveSceneObject(SceneObject building)
    {
        var areas = _map.GetGrids(building);
        if (areas.Count == 0)
            return;

        var (offset, middle) = (GetOffset(SideOfBuildings), new Vector2(building.Transform.Position.X, building.Transform.Position.Z));
        // Halfway between two places the lower one counts.
        var step = middle - offset - new Vector2(0.5f);
        var place = (offset + new Vector2(MathF.Ceiling(step.X), MathF.Ceiling(step.Y))) * Cell;
        foreach (var area in areas)
            area.Position = place;
    }

    public void RemoveSceneObject(SceneObject building) => _map.RemoveGrid(building);

    private static int SideOfBuildings => GameManager.Instance.GetMstModeRuleRecord()?.BuildingPlace1x1 ?? 1;

    /// <summary>What the stage itself closes.</summary>
    private void CloseStage(long stageId)
    {
        _stageId = stageId;
        _map.Clear();
        var side = _teamType == TeamType.TType_Home ? 1 : -1;
        var band = CreateAreaRectangle(Type.Invalid, new(0, side * FarBandMiddle * Cell), new(MapSizeX * Cell, FarBandRows * Cell));
        _map.AddGrid(SceneObject, [band, .. StageParam.RowsOf(stageId).Select(CloseCells).OfType<AreaRectangle>()]);
    }

    private AreaRectangle? CloseCells(MstStageParameterRecord row)
    {
        var gimmick = row.DataType == (int)StagePart.Gimmick ? BattleMaster.Get<MstStageGimmickRecord>(row.DataId) : null;
        var isPond = gimmick?.GimmickType == MstStageGimmickTypeEnum.Pond;
        if (!isPond && row.DataType != (int)StagePart.Forbidden)
            return null;

        var size = gimmick is null ? new Vector2(row.Width, row.Height) : new(gimmick.Width, gimmick.Height);
        return CreateAreaRectangle(isPond ? Type.InvalidWalk : Type.Invalid, (new Vector2(row.X, row.Y) - _mapOffset + size / 2) * Cell, size * Cell);
    }

    private AreaRectangle CreateAreaRectangle(Type type, Vector2 position, Vector2 size)
    {
        var layer = BattleUiManager.Instance.GetTerrainLayer(BattleUiManager.TerrainLayer.Layer6);
        var area = new AreaRectangle();
        area.SceneObject.SetParent(layer);
        _outlineNode.SceneObject.SetParent(layer);
        area.Set(type, position, size, _outlineNode);
        area.IsShown = false;
        _outlineNode.SceneObject.SetAsLastSibling();
        return area;
    }
}
