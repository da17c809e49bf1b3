/*
 * Checks what hangs on units during a battle: the mark left by a returned draw, the light on units
 * under an aim, and the name labels. Each test enters a battle through HudWorld, drives it with
 * HudFrame or Step, and then reads the state that results. Bring supplies a unit with a Glow
 * attached, which turns the colours sent to the unit's objects into a flag the tests can read.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.Tests.Battle.Hud;

public sealed class AttachmentTests : HudWorld
{
    [Fact]
    public void A_draw_that_is_given_back_marks_its_unit_for_a_moment()
    {
        Enter();
        // Units join the list as the battle runs, so the index below would throw if no frame had
        // brought one yet.
        while (Game.UnitList.Count == 0)
            HudFrame();
        Game.UnitList[0].AddUnitObject(new UnitObjectDrawRecover());

        HudFrame();
        Assert.Equal(1, Marks());
        // The test doesn't pin how long the mark lasts, just that it is gone after 120 more
        // frames.
        for (var i = 0; i < 120; i++)
            HudFrame();
        Assert.Equal(0, Marks());
    }

    [Theory]
    [InlineData(MstDrawEnum.DRAW_MARLIN, false, true)] // slows
    [InlineData(MstDrawEnum.DRAW_KOUMEI, true, false)] // strengthens
    [InlineData(MstDrawEnum.DRAW_GENJOU, true, false)] // heals
    [InlineData(MstDrawEnum.DRAW_PIPER, false, false)] // calls mice
    [InlineData(MstDrawEnum.DRAW_JEANNE, false, false)] // guards
    public void An_aim_lights_up_whom_its_draw_concerns(MstDrawEnum id, bool friends, bool foes)
    {
        Enter();
        var (own, other) = (Bring(BtlLogicEnum.PlayerType.PType_Home01, 2), Bring(BtlLogicEnum.PlayerType.PType_Visitor01, 10));
        var draw = MasterdataManager.Get<MstDrawRecord>((int)id)!;
        var aim = CastCircleManager.Instance.CreateAreaCircle((MstAreaCircleTypeEnum)draw.AreaCircleType)!;
        aim.SetScale(30, draw); // the whole field
        // IsLit holds the latest colour alone, so a light that comes and goes could be missed by
        // one look at the end. Each side therefore counts as lit if it was in any of the 20
        // frames.
        var seen = (false, false);
        for (var i = 0; i < 20; i++)
        {
            aim.SetAttackArea(draw);
            HudFrame();
            seen = (seen.Item1 || own.IsLit, seen.Item2 || other.IsLit);
        }

        Assert.Equal((friends, foes), seen);
    }

    [Theory]
    [InlineData(0, 0, 0)] // while the server is away several cards wait on one spot
    [InlineData(60, 20, 0)]
    [InlineData(0, 60, 1)]
    [InlineData(500, 0, 1)]
    public void Of_names_over_each_other_only_the_last_shows(float x, float y, float alpha)
    {
        Enter();
        var names = UnitNameManager.Instance;
        var (first, last) = (names.Create(), names.Create());
        first.Set("Stargazer Cat", 1);
        last.Set("Honey Lancer", 1);
        names.Place(last, default);
        names.Place(first, default);
        // Now this name is both the later created and the later placed. A shift of (60, 20) still
        // covers the first name, while 60 upwards or 500 sideways frees it.
        names.Place(last, new(x, y));
        Step();
        Assert.Equal((alpha, 1), (first.Alpha, last.Alpha));

        // The covered name must come back although neither name has been placed again.
        last.IsShown = false;
        Step();
        Assert.Equal(1, first.Alpha);
    }

    [Theory]
    [InlineData(-640, 0)]
    [InlineData(640, 360)]
    public void The_name_of_who_is_placed_at_the_edge_stays_on_the_screen(float x, float y)
    {
        Enter();
        var name = UnitNameManager.Instance.Create();
        name.Set("Midnight Bamboo Panda", 12);
        UnitNameManager.Instance.Place(name, new(x, y));
        Step();

        var corners = new Vector3[4];
        foreach (var text in name.SceneObject.GetAllBelow<TextElement>().Where(text => text.SceneObject.IsActive))
        {
            text.Rect.GetWorldCorners(corners);
            // The bounds are half of 1280 by 720 around zero. A label centred on x = 640 would
            // reach past them, so it has to be moved inwards.
            Assert.All(corners, corner => Assert.True(MathF.Abs(corner.X) <= 640 && MathF.Abs(corner.Y) <= 360, $"{text.Text}: {corner}"));
        }
    }

    /// <summary>Brings a knight, and tells whether he glows.</summary>
    private Glow Bring(BtlLogicEnum.PlayerType player, int z)
    {
        Logic.LogicRegistDisposition(player, 1000, MstCardEnum.KNIGHTWHITE, 12, z);
        // Looks anew at each call, because the unit appears some frames after it is registered and
        // Find gives null until then.
        UnitBase? Knight() => Game.UnitList.Find(unit => unit.Playertype == player && unit.UnitDisp);
        while (!Knight().IsAlive())
            HudFrame();
        var glow = new Glow();
        Knight()!.AddUnitObject(glow);
        while (glow.IsLit)
            HudFrame(); // he has just come
        return glow;
    }

    private static int Marks() => Hud.GetTerrainLayer(TerrainLayer.Layer6).GetAllBelow<AreaCircleBase>().Count;

    private sealed class Glow : UnitObjectBase
    {
        /// <summary>
        /// Starts as true so that Bring keeps waiting until a dark colour has really arrived.
        /// Starting as false would end the wait at once, and the light of arrival would pass for
        /// that of an aim.
        /// </summary>
        public bool IsLit { get; private set; } = true;

        public override void SetMaterialAddColor(Color color) => IsLit = color.R + color.G + color.B > 0;
    }
}
