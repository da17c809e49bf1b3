using Qel.Client.App;
using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.Tests.Battle.Hud;

public sealed class AttachmentTests : HudWorld
{
    [Fact]
    public void A_draw_that_is_given_back_marks_its_unit_for_a_moment()
    {
        Enter();
        while (Game.UnitList.Count == 0)
            HudFrame();
        Game.UnitList[0].AddUnitObject(new UnitObjectDrawRecover());

        HudFrame();
        Assert.Equal(1, Marks());
        for (var i = 0; i < 120; i++)
            HudFrame();
        Assert.Equal(0, Marks());
    }

    private static int Marks() => Hud.GetTerrainLayer(TerrainLayer.Layer6).GetAllBelow<AreaCircleBase>().Count;
}
