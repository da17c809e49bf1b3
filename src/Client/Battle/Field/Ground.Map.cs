using Type = Qel.Client.App.AreaRectangle.Type;

namespace Qel.Client.App;

public sealed partial class Ground
{
    /// <summary>Which cells are closed, by whom, and where the open ones are.</summary>
    public sealed class Map
    {
        private const float Cell = GridSizeX;

        /// <summary>The enemy's last rows are closed.</summary>
        private const float FarBandMiddle = 6;
        private const float FarBandRows = 3;

        /// <summary>A footprint is a little smaller than its cells, so that it may touch its neighbours.</summary>
        private const float HalfFootprint = 0.45f;

        private readonly Dictionary<object, AreaRectangle[]> _areas = [];
        private readonly Panel _outlineNode = new() { Name = "Outlines" };
        private TeamType _teamType;
        private long _stageId;

        private static int SideOfBuildings => GameManager.Instance.GetMstModeRuleRecord()?.BuildingPlace1x1 ?? 1;

        /// <summary>Begins anew with what the stage itself closes.</summary>
        public void Init(TeamType teamType, long stageId)
        {
            (_teamType, _stageId) = (teamType, stageId);
            _areas.Clear();
            var side = _teamType == TeamType.TType_Home ? 1 : -1;
            var band = CreateAreaRectangle(Type.Invalid, new(0, side * FarBandMiddle * Cell), new(MapSizeX * Cell, FarBandRows * Cell));
            AddGrid(this, [band, .. StageParam.RowsOf(stageId).Select(CloseCells).OfType<AreaRectangle>()]);
        }

        /// <summary>A tower closes its surroundings, the enemy's in a wide circle.</summary>
        public void AddTower(TowerBase tower)
        {
            var isOwn = tower.Teamtype == _teamType;
            var row = StageParam.RowsOf(_stageId)
                .Where(row => row.DataType == (int)StagePart.Tower && row.TeamType != 0 != isOwn)
                .ElementAt(tower.LaneId);
            var place = GetGroundPosFFromUnitPos(tower.Transform.LocalPosition);
            var around = new Vector2(2 * row.Width + 2, 2 * row.Height + (isOwn ? 2 : 4)) * Cell;
            if (isOwn)
            {
                AddGrid(
                    tower.SceneObject,
                    CreateAreaRectangle(Type.PlayerTowerArea, place, around),
                    CreateAreaRectangle(Type.Invalid, place, new(2 * Cell)));
            }
            else
            {
                AddGrid(tower.SceneObject, CreateAreaRectangle(Type.Invalid, place, around));
            }
        }

        /// <summary>A building closes its cells, and for other buildings those around a small one.</summary>
        public void AddBuilding(SceneObject building)
        {
            var side = SideOfBuildings;
            var place = GetGroundPosFFromUnitPos(building.Transform.LocalPosition);
            var own = CreateAreaRectangle(Type.Invalid, place, new(side * Cell));
            AddGrid(building, side == 1 ? [own, CreateAreaRectangle(Type.InvalidBuiding, place, new(3 * Cell))] : [own]);
        }

        /// <summary>Its cells follow it, from one place of the grid to the next.</summary>
        public void MoveBuilding(SceneObject building)
        {
            var areas = GetGrids(building);
            if (areas.Count == 0)
                return;

            var (offset, middle) = (GetOffset(SideOfBuildings), new Vector2(building.Transform.Position.X, building.Transform.Position.Z));
            // Halfway between two places the lower one counts.
            var step = middle - offset - new Vector2(0.5f);
            var place = (offset + new Vector2(MathF.Ceiling(step.X), MathF.Ceiling(step.Y))) * Cell;
            foreach (var area in areas)
                area.Position = place;
        }

        /// <summary>Who has areas already keeps them.</summary>
        public void AddGrid(object owner, params AreaRectangle[] areas) => _areas.TryAdd(owner, areas);

        public IReadOnlyList<AreaRectangle> GetGrids(object owner) => _areas.GetValueOrDefault(owner, []);

        public void RemoveGrid(object owner)
        {
            if (!_areas.Remove(owner, out var areas))
                return;

            foreach (var area in areas)
                area.SceneObject.Destroy();
        }

        /// <summary>A point of the terrain canvas is closed by somebody's areas.</summary>
        public bool Check(object owner, Vector2 position, bool isFly, bool isBuiding, bool isPlayer) =>
            GetGrids(owner).Any(area => area.Check(position, isFly, isBuiding, isPlayer));

        public bool Check(Vector2 position, bool isFly, bool isBuiding, bool isPlayer)
        {
            foreach (var areas in _areas.Values)
            {
                foreach (var area in areas)
                {
                    if (area.Check(position, isFly, isBuiding, isPlayer))
                        return true;
                }
            }

            return false;
        }

        /// <summary>Shows what is closed for a card of that kind.</summary>
        public void SetActiveUi(bool value, bool isFly, bool isBuiding)
        {
            foreach (var area in _areas.Values.SelectMany(areas => areas))
                area.SetActive(value, isFly, isBuiding);
        }

        /// <summary>The open place nearest to a point of the field, on a part of it of that size.</summary>
        public Vector2? FindOpen(Vector2 point, int gridScale, Vector2 size, Vector3? last, bool isFly, bool isBuiding, bool isPlayer)
        {
            var (nearest, found) = (float.MaxValue, (Vector2?)null);
            foreach (var candidate in Candidates(point, gridScale, size, last))
            {
                var distance = Vector2.Distance(candidate, point);
                if (distance < nearest && IsOpen(candidate, gridScale, isFly, isBuiding, isPlayer))
                    (nearest, found) = (distance, candidate);
            }

            return found;
        }

        public AreaRectangle CreateAreaRectangle(Type type, Vector2 position, Vector2 size)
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

        private AreaRectangle? CloseCells(MstStageParameterRecord row)
        {
            var gimmick = row.DataType == (int)StagePart.Gimmick ? MasterdataManager.Get<MstStageGimmickRecord>(row.DataId) : null;
            var isPond = gimmick?.GimmickType == MstStageGimmickTypeEnum.Pond;
            if (!isPond && row.DataType != (int)StagePart.Forbidden)
                return null;

            var size = gimmick is null ? new Vector2(row.Width, row.Height) : new(gimmick.Width, gimmick.Height);
            return CreateAreaRectangle(
                isPond ? Type.InvalidWalk : Type.Invalid,
                (new Vector2(row.X, row.Y) - MapOffset + size / 2) * Cell,
                size * Cell);
        }

        /// <summary>Odd footprints on an odd map lie on cells, even ones between them.</summary>
        private static Vector2 GetOffset(int gridScale) => new(
            (MapSizeX - gridScale) % 2 == 0 ? 0 : 0.5f,
            (MapSizeY - gridScale) % 2 == 0 ? 0 : 0.5f);

        /// <summary>All rows of the touched column and of those beside it. A touch on a closed row so finds the next open one.</summary>
        private static IEnumerable<Vector2> Candidates(Vector2 point, int gridScale, Vector2 size, Vector3? last)
        {
            var (offset, room) = (GetOffset(gridScale), (size - new Vector2(gridScale)) / 2);
            for (var step = 0; step <= gridScale * 2; step++)
            {
                var column = (step + 1) / 2 * (step % 2 == 0 ? 1 : -1);
                var x = Math.Clamp(offset.X + MathF.Truncate(point.X + column), -room.X, room.X);
                for (var row = 0; row <= MapSizeY; row++)
                    yield return new(x, Math.Clamp(offset.Y + MathF.Truncate(row - size.Y / 2), -room.Y, room.Y));
            }

            if (last is { } place)
                yield return new(place.X, place.Z);
        }

        private bool IsOpen(Vector2 place, int gridScale, bool isFly, bool isBuiding, bool isPlayer)
        {
            var half = gridScale * HalfFootprint;
            return IsFree(-half, half) && IsFree(half, half) && IsFree(-half, -half) && IsFree(half, -half);

            bool IsFree(float x, float y) => !Check((place + new Vector2(x, y)) * Cell, isFly, isBuiding, isPlayer);
        }
    }
}
