/*
 * Checks which cell of the ground a touch leads to while towers and buildings close cells, and
 * what stages consist of. The touch tests go through CellFor, which projects a ground point to the
 * screen and lets Ground find the cell from there. One-cell answers lie on whole x and half z, so
 * 4.3, -2.4 gives 4, -2.5. Towers and buildings change through Ground's own calls, and CellFor is
 * asked again after each change.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Client.Tests.Battle;

/// <summary>Where a touch puts a card.</summary>
public sealed partial class TouchTests
{
    [Fact]
    public void A_touch_finds_the_nearest_open_cell()
    {
        Assert.Equal(new(4, -2.5f), CellFor(4.3f, -2.4f));
        Assert.Equal(new(1, -2.5f), CellFor(0.7f, -2.4f));
        Assert.Equal(new(4, -1.5f), CellFor(4.3f, 3)); // the enemy's towers close his half
        Assert.Equal(new(0, -3.5f), CellFor(0.2f, -4.6f)); // an own tower stands there
        Assert.Null(CellFor(0, -6.4f)); // the last row takes no touches
        Assert.Null(CellFor(13, 0));
    }

    [Fact]
    public void A_fallen_tower_opens_its_surroundings()
    {
        var tower = GameManager.Instance.TowerList.Find(
            tower => tower.Teamtype != GameManager.Instance.MyTeam && tower.Transform.Position.X < -4)!;
        Assert.Equal(new(-9, -1.5f), CellFor(-9.2f, 2.4f));
        Ground.Instance.RemoveTower(tower);
        Assert.Equal(new(-9, 2.5f), CellFor(-9.2f, 2.4f));
        Assert.Equal(new(-9, 3.5f), CellFor(-9.2f, 5.4f)); // its last rows stay closed

        Step();
        // Read after a frame, and with inactive areas too, so an area that is merely hidden would
        // still fail the test.
        var areas = BattleUiManager.Instance.GetTerrainLayer(BattleUiManager.TerrainLayer.Layer6)
            .GetAllBelow<AreaRectangle>(withInactive: true);
        Assert.DoesNotContain(areas, area => area.Position == Ground.GetGroundPosFFromUnitPos(tower.Transform.Position));
    }

    /// <summary>A building takes two by two cells, so it stands between them.</summary>
    [Fact]
    public void A_building_closes_its_cells_and_takes_them_along()
    {
        var building = new SceneObject("Building") { Transform = { LocalPosition = new(4.5f, 0, -3) } };
        Scenes.Place(building);
        Ground.Instance.AddSceneObject(building);
        // The building covers x 4 and 5, z -3.5 and -2.5. The nearest free row is -4.5; two by two
        // cells need -5.5 as well and so centre on -5.
        Assert.Equal((new(4, -4.5f), new(4.5f, -5)), (CellFor(4.3f, -3.4f), CellFor(4.3f, -3.4f, cells: 2)));

        building.Transform.LocalPosition = new(8.6f, 0, -2.4f);
        Ground.Instance.MoveSceneObject(building);
        Assert.Equal((new(4, -3.5f), new(4.5f, -3)), (CellFor(4.3f, -3.4f), CellFor(4.3f, -3.4f, cells: 2)));
        // Now the building has x 8 and 9, so 7.9 falls to 7.
        Assert.Equal(new(7, -2.5f), CellFor(7.9f, -2.4f));

        Ground.Instance.RemoveSceneObject(building);
        Assert.Equal(new(8, -2.5f), CellFor(7.9f, -2.4f));
    }

    [Theory]
    [InlineData(MstStageEnum.Desert12, 3)] // each sand lies mirrored, the pond in the middle doesn't
    [InlineData(MstStageEnum.normal01, 0)]
    public void Stages_are_described_by_their_rows(MstStageEnum stage, int gimmicks)
    {
        var param = StageBuilder.GetStageParam((long)stage)!;
        Assert.Equal((3, 6, 4, gimmicks), (param.Lanes.Count, param.Towers.Count, param.Cannons.Count, param.Gimmicks.Count));
        Assert.Equal((long)stage, param.MapId); // each has a map of its own
        Assert.Null(StageBuilder.GetStageParam(-1));
    }

    /// <summary>
    /// Null when the ground refuses the touch. The second number of the answer is the ground's z,
    /// not a height. More than one cell counts as a building.
    /// </summary>
    private static Vector2? CellFor(float x, float z, int cells = 1) =>
        Ground.Instance.CheckDeploy(
            OnScreen(GameCamera.Instance.Camera, new(x, 0, z)), cells, isFly: false,
            isBuiding: cells > 1, isPlayer: true, isDrag: false, out var hit, null)
            ? new(hit.X, hit.Z)
            : null;
}
