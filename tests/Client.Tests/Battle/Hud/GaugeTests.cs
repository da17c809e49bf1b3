/*
 * Checks the gauges of the HUD: the length and number of the HP bars, the rule for danger
 * warnings, and the glow of the MP gauge. The rules are called directly with numbers, while the
 * bars are counted in a running battle and compared with the game's own lists. The glow is tested
 * on a separate gauge whose MP the test sets itself.
 */
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.Tests.Battle.Hud;

public sealed class GaugeTests : HudWorld
{
    /// <summary>
    /// The width grows in steps and the borders differ: 50 and 1800 already belong to the wider
    /// step, while 1000 still belongs to the narrower one and 1001 starts the next.
    /// </summary>
    [Theory]
    [InlineData(49, 0)]
    [InlineData(50, 5)]
    [InlineData(1000, 30)]
    [InlineData(1001, 40)]
    [InlineData(1799, 40)]
    [InlineData(1800, 50)]
    public void Strong_units_have_long_bars(int hp, float width) => Assert.Equal(width, UnitHpGauge.OffsetOf(hp));

    [Fact]
    public void Every_unit_and_tower_wears_one_as_long_as_it_lives()
    {
        Enter();
        for (var i = 0; i < 1500; i++)
        {
            // Cards go out at frames 0, 90 and so on up to 1440, 17 times in all, so that units
            // come and fall during the run.
            if (i % 90 == 0)
                PlayCard(12, 4);
            HudFrame();
        }

        // Who falls in this frame keeps it until the next.
        for (var i = 0; i < 9 && Gauges<UnitHpGauge>() != Game.UnitList.Count; i++)
            HudFrame();
        // Without a unit the next comparison would be 0 with 0 and prove nothing.
        Assert.True(Game.UnitList.Count > 0);
        Assert.Equal(Game.UnitList.Count, Gauges<UnitHpGauge>());
        Assert.Equal(Game.TowerList.Count, Gauges<TowerHpGauge>());
    }

    [Theory]
    [InlineData(MstAttackAreaEnum.GROUND, MstActiveAreaEnum.GROUND, true)]
    [InlineData(MstAttackAreaEnum.GROUND, MstActiveAreaEnum.AIR, false)]
    [InlineData(MstAttackAreaEnum.AIR, MstActiveAreaEnum.GROUND, false)]
    [InlineData(MstAttackAreaEnum.AIR, MstActiveAreaEnum.FREE, true)]
    [InlineData(MstAttackAreaEnum.GROUND_AIR, MstActiveAreaEnum.AIR, true)]
    public void Warnings_know_whom_an_enemy_reaches(MstAttackAreaEnum attack, MstActiveAreaEnum unit, bool isInDanger) =>
        Assert.Equal(isInDanger, UnitCaution.IsCheckAttackArea(attack, unit));

    [Fact]
    public void Much_MP_glows_whenever_it_is_reached()
    {
        Enter();
        var gauge = Place(new MpGauge());
        gauge.Init(isPlayer: true);
        gauge.SetActiveUi(true);
        // Players without this clip drop out in OfType, and Single fails if the clip is missing or
        // there twice.
        var glow = gauge.SceneObject.GetAllBelow<ClipPlayer>(withInactive: true)
            .Select(player => player["Battle_GaugeMP_Alert08"]).OfType<ClipState>().Single();
        // The second round is the point: 5.5 must end the glow, and 8.1 must start it from the
        // beginning again. A clip left at its end from the first round would fail the check on its
        // time.
        for (var time = 1; time <= 2; time++)
        {
            gauge.SetMp(5.5f);
            Assert.False(glow.IsPlaying);
            gauge.SetMp(8.1f);
            Step(2);
            Assert.True(glow.IsPlaying && glow.Time < glow.Length / 2);
            Step(100);
        }
    }

    private static int Gauges<T>() where T : HpGaugeBase
    {
        // Unit bars are spread over two layers. Hidden ones count too, as a unit has its bar even
        // when it doesn't show.
        CanvasLayer[] layers = [CanvasLayer.Unit1Layer1, CanvasLayer.Unit2Layer1];
        return layers.Sum(layer => Hud.GetCanvasLayer(layer).GetAllBelow<T>(withInactive: true).Count);
    }
}
