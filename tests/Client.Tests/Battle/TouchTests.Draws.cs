/*
 * Tries the lines that a player draws from star units, from the press to the order in the mediator
 * and the effects on the field. A test brings a charged star with Summon, draws with Draw or
 * single Mouse events, and then looks at UnitDrawInput, OrderList or the scene. Input is handled
 * in frames, so a Step follows each event, and Wait lets frames pass until a condition holds. Kill
 * and UseUp go past the views and write straight into the simulation's memory.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Battle;

public sealed partial class TouchTests
{
    private const PlayerType Me = PlayerType.PType_Home01;

    [Theory]
    [InlineData(MstCardEnum.ALICE, 2, 8)] // a free line
    [InlineData(MstCardEnum.AMATERAS, 5, 7.1f)] // as far as the unit reaches on the field
    [InlineData(MstCardEnum.SNOWQUEEN, 2.5f, 3.3f)] // to the finger
    [InlineData(MstCardEnum.ATHENE, 2.5f, 3.3f)] // a throw
    public void A_line_drawn_from_a_star_becomes_its_draw(MstCardEnum card, float shortest, float longest)
    {
        var star = Summon(card);
        Draw(star, new(0, 0, 1), new(0, 0, 2), new(0, 0, 3));
        Assert.False(UnitDrawInput.IsDrawUnitExist());

        var order = Assert.Single(ServerMediator.Current.OrderList.OfType<ServerOrderRegistDrawDirectExec>());
        // Points are relative to the star, so the line begins at zero. Its reach is judged from
        // first to last point, while the finger went 3 ahead.
        var line = order.DrawInfo.LinePoint;
        Assert.Equal((Vector3.Zero, 2), (line[0], order.DrawInfo.RegistId));
        Assert.InRange(Vector3.Distance(line[^1], line[0]), shortest, longest);
        Wait(60, () => GameManager.Instance.GetDrawBulletBaseFromUnitNo(star.UnitNo).IsAlive());
        Assert.Equal(1, Book.DrawInputCount);
    }

    [Fact]
    public void A_draw_that_stops_is_drawn_on()
    {
        Draw(Summon(MstCardEnum.VISHNU), new(1, 0, 0), new(3, 0, 0)); // out of its way
        UnitDrawDrawBullet? link = null;
        // The link is kept outside the lambda for the draw below. The camera must be at rest as
        // well, because Draw aims through it.
        Wait(300, () =>
        {
            link = GameManager.Instance.DBulletList.Select(draw => draw.SceneObject.Get<UnitDrawDrawBullet>())
                .FirstOrDefault(each => each.IsAlive());
            return link.IsAlive() && link.IsStateToDraw() && link.DrawCtrl!.IsDrawWait() && !GameCamera.Instance.CameraMoving
                && InScene<CastCircle>().Any(circle => circle.SceneObject.Get<ClipPlayer>()!["Battle_BG_CastCircle_DrawLoop01"]!.IsPlaying);
        });
        // The way now counts from the link's place, not from the star's.
        Draw(link!, new(1, 0, 0), new(2, 0, 1));
        Assert.Single(ServerMediator.Current.OrderList.OfType<ServerOrderRegistDrawDirectFromDrawExec>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // a touch has sent the camera home before
    public void The_field_is_bright_again_when_the_drawing_star_dies(bool isCameraHome)
    {
        GameCamera.DrawCamActEnable = true;
        var star = Summon(MstCardEnum.ALICE);
        Draw(star, new(0, 0, 1), new(0, 0, 3));
        // Makes sure that there was a light at all, or the last check would pass for nothing.
        Assert.NotEmpty(InScene<UiSpotLight>());
        if (isCameraHome)
            GameCamera.Instance.ReleaseDrawCamera(star.UnitNo);

        Kill(star.UnitNo);
        Step(60);

        Assert.Empty(InScene<UiSpotLight>());
    }

    /// <summary>The simulation's jump tells only how far it has come.</summary>
    [Fact]
    public void Who_joins_late_sees_flames_along_the_whole_way_that_a_line_has_burnt()
    {
        var star = Summon(MstCardEnum.MIKUSA);
        var start = star.Transform.Position with { Y = 0 };
        Draw(star, new(0, 0, 1), new(0, 0, 2), new(0, 0, 3), new(1, 0, 3), new(2, 0, 3), new(3, 0, 3));
        var line = Assert.Single(ServerMediator.Current.OrderList.OfType<ServerOrderRegistDrawDirectExec>()).DrawInfo.LinePoint;
        // The line must have kept its corner: a straight cut from start to end has z equal to x
        // all the way.
        Assert.Contains(line, point => point.Z > point.X + 2);
        // Past 1.5 in x the flame has turned the corner, so the whole first leg has burnt.
        Wait(400, () => GameManager.Instance.GetDrawBulletBaseFromUnitNo(star.UnitNo) is var flame
            && flame.IsAlive()
            && flame.Transform.Position.X > start.X + 1.5f);
        var before = Flames().ToHashSet();

        GameManager.Instance.ResetBattleObject();
        Wait(30, () => Flames().Except(before).Any());

        var flames = Flames().Except(before).Select(flame => (flame.Transform.Position with { Y = 0 }) - start).ToArray();
        // Two sides of one claim: no new flame lies off the line, and the first leg has at least
        // one near 0, 1 and 2 metres.
        Assert.All(flames, flame => Assert.True(IsOnLine(flame), $"{flame} on {string.Join(' ', line)}"));
        Assert.All(Enumerable.Range(0, 3), metre => Assert.Contains(flames, flame => MathF.Abs(flame.Z - metre) < 1 && flame.X < 0.5f));

        static IEnumerable<SceneObject> Flames() =>
            InScene<BattleEffect>().Select(effect => effect.SceneObject)
                .Where(effect => effect.Name.Contains("AreaFree_Burn", StringComparison.Ordinal));

        bool IsOnLine(Vector3 flame) =>
            line.Zip(line.Skip(1)).Any(part => Distance(flame, part.First, part.Second) < 0.2f);

        // Distance to the stretch between two points, not to the endless line. From 0, 0, 0 to 0,
        // 0, 3 a flame at 1, 0, 4 has share 12 / 9, held to 1, and so lies 1.41 away. The lower
        // bound of the divisor covers two equal points.
        static float Distance(Vector3 place, Vector3 from, Vector3 to)
        {
            var share = Vector3.Dot(place - from, to - from) / MathF.Max((to - from).LengthSquared(), 0.001f);
            return Vector3.Distance(place, Vector3.Lerp(from, to, Math.Clamp(share, 0, 1)));
        }
    }

    [Fact]
    public void The_next_area_keeps_the_effect_that_one_has_left_to_it()
    {
        const string Name = "be_cmn_AreaCircle_Heal_a";
        Draw(Summon(MstCardEnum.GENJOU), new(0, 0, 1), new(0, 0, 3));
        BattleEffect? left = null;
        Wait(600, () => (left = InScene<BattleEffect>().FirstOrDefault(each => each.SceneObject.Name == Name)).IsAlive());
        Wait(900, () => !left!.SceneObject.IsActive);
        // The order matters: the effect is taken again while the old area still lives, and the end
        // of that area must not take it from its new user.
        Assert.NotEmpty(InScene<DrawBulletEffectArea>()); // its marker still closes

        var next = BattleEffect.CreateEffect(Name, Vector3.Zero, Quaternion.Identity);
        Assert.Same(left, next);
        Wait(600, () => !InScene<DrawBulletEffectArea>().Any());
        Assert.True(next.IsAlive());
    }

    [Fact]
    public void Back_at_its_star_a_line_is_taken_back()
    {
        var star = Summon(MstCardEnum.ALICE);
        // The last place is only 0.1 beside the star, near enough to count as a return.
        Draw(star, new(0, 0, 2), new(2, 0, 2), new(0.1f, 0, 0));
        Assert.Empty(ServerMediator.Current.OrderList);
        Assert.False(UnitDrawInput.IsDrawUnitExist());
        Assert.True(star.DrawCtrl!.IsDrawWait());
    }

    [Fact]
    public void The_right_button_takes_a_line_back()
    {
        var star = Summon(MstCardEnum.ALICE);
        var start = star.Transform.Position;
        Mouse(InputKind.PointerDown, start);
        Mouse(InputKind.PointerMove, start + new Vector3(0, 0, 3));
        Assert.True(UnitDrawInput.IsDrawUnitExist());
        // The left button is still down here, so its release below comes without a line and must
        // send nothing.
        Tap(_field, PointerButton.Right);
        Assert.False(UnitDrawInput.IsDrawUnitExist());

        Mouse(InputKind.PointerUp, start + new Vector3(0, 0, 3));
        Step(5);
        Assert.Empty(ServerMediator.Current.OrderList);
        Assert.True(star.DrawCtrl!.IsDrawWait());
    }

    [Fact]
    public void A_window_that_changes_its_shape_takes_a_line_back()
    {
        var star = Summon(MstCardEnum.ALICE);
        Mouse(InputKind.PointerDown, star.Transform.Position);
        Mouse(InputKind.PointerMove, star.Transform.Position + new Vector3(0, 0, 3));
        Assert.True(UnitDrawInput.IsDrawUnitExist());
        Screen.Resize(new(1280, 540));
        Screen.Resize(new(1280, 720));
        Assert.False(UnitDrawInput.IsDrawUnitExist());
        Mouse(InputKind.PointerUp, star.Transform.Position + new Vector3(0, 0, 3));
        Assert.Empty(ServerMediator.Current.OrderList);
    }

    [Theory]
    [InlineData(40, 0)]
    [InlineData(-40, 0)]
    [InlineData(0, 40)] // on the hat
    [InlineData(0, -40)]
    public void A_press_near_a_star_begins_its_line(float x, float y)
    {
        var star = Summon(MstCardEnum.ALICE);
        var middle = OnScreen(GameCamera.Instance.Camera, star.Transform.Position + new Vector3(0, 1.6f, 0));
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = middle + new Vector2(x, y) });
        Step();
        Assert.Equal(star.UnitNo, UnitDrawInput.DrawUnitNo);
    }

    [Fact]
    public void Two_stars_side_by_side_are_told_apart()
    {
        Summon(MstCardEnum.ALICE, 12, 13);
        // Sorted by x, so even rounds take the left star and odd ones the right.
        var stars = OwnStars().OrderBy(star => star.Transform.Position.X).ToArray();
        var caught = new List<int>();
        for (var i = 0; i < 20; i++)
        {
            // SinCos gives the sine first, hence y before x. The angle is i radians, which spreads
            // the first 18 presses around both stars.
            var (star, (y, x)) = (stars[i % 2], MathF.SinCos(i)); // all around its middle
            var offset = i < 18 ? new Vector2(x, y) * 12 : new(i % 2 == 0 ? -40 : 40, 0); // and far out on its own side
            var place = OnScreen(GameCamera.Instance.Camera, star.Transform.Position + new Vector3(0, 1.6f, 0)) + offset;
            Input.Feed(new InputEvent(InputKind.PointerDown) { Position = place });
            Step();
            // Zero when the press caught the star it aimed at. Checked after the loop, so that all
            // misses are told together.
            caught.Add(UnitDrawInput.DrawUnitNo - star.UnitNo);
            Input.Feed(new InputEvent(InputKind.PointerUp) { Position = place });
            Step(10); // nobody is quicker
        }

        Assert.All(caught, miss => Assert.Equal(0, miss));
    }

    [Fact]
    public void When_the_battle_is_over_nobody_draws_any_more()
    {
        var star = Summon(MstCardEnum.ALICE);
        BattleLogicManager.Instance.SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_ForceHomeWin, true);
        // The press has to wait until the sequence has left the battle, for the flag alone doesn't
        // end it at once.
        StepUntil(() => !GameSequence.Instance.IsDuringaBattle);
        Mouse(InputKind.PointerDown, star.Transform.Position);
        Mouse(InputKind.PointerMove, star.Transform.Position + new Vector3(0, 0, 3));
        Assert.False(UnitDrawInput.IsDrawUnitExist());
    }

    /// <summary>Who comes back into a battle finds such stars.</summary>
    [Fact]
    public void A_star_that_first_shows_without_draws_gets_its_circle_with_new_ones()
    {
        var star = Summon(MstCardEnum.ALICE);
        // The counter holds draws already used: 9 leaves none, 0 gives them back.
        UseUp(star.UnitNo, draws: 9);
        Wait(30, star.DrawCtrl!.IsEmptyDrawCount);
        // Made only after the star is empty, so the circle never meets it with draws left before
        // the check.
        var circle = CastCircleManager.Instance.CreateCastCircle();
        circle.Set("", Me);
        star.AddUnitObject(circle);
        circle.StartState(star);
        Step(30);
        Assert.False(circle.SceneObject.IsActive);

        UseUp(star.UnitNo, draws: 0);
        Wait(30, () => circle.SceneObject.IsActive);
    }

    private static IEnumerable<UnitDrawBase> OwnStars() =>
        GameManager.Instance.UnitList.OfType<UnitDrawBase>().Where(unit => unit.Playertype == Me);

    /// <summary>Brings a star without a card and lets it charge.</summary>
    private static UnitDrawBase Summon(MstCardEnum card) => Summon(card, 12);

    /// <summary>The same with one for each place, from left to right. Gives back the first.</summary>
    private static UnitDrawBase Summon(MstCardEnum card, params int[] places)
    {
        // The condition also forces the mana, in each frame until there is more than 9.
        Wait(100, () =>
        {
            BattleLogicManager.Instance.SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_ManaForceAdd, true);
            return BattleLogicManager.Instance.GetMp(Me) > 9;
        });
        foreach (var place in places)
            ServerMediator.Current.UnitCreateDirect(Me, card, place, 2);
        // Counts the player's stars on the field, so none may stand there when Summon is called,
        // or the numbers never match and the wait fails.
        Wait(
            400,
            () => OwnStars().Count() == places.Length && OwnStars().All(star => star.IsStateToDraw() && star.DrawCtrl!.IsDrawGaugeOk()));
        return OwnStars().First();
    }

    private static unsafe void Kill(int number)
    {
        // The ref loop changes units in place, and those with another number get their own value
        // back. Only the first player of the first team is reached; a number that isn't among his
        // units changes nothing.
        foreach (ref var unit in ((GameMngWork*)BattleLogicManager.Instance.WorkPtr)->team[0].players[0].unitBases[..])
            unit.reserveDamage = unit.unitNo == number ? 9999 : unit.reserveDamage;
    }

    private static unsafe void UseUp(int number, byte draws)
    {
        // Only the simulation's count changes here; the view follows some frames later, so callers
        // wait for it.
        foreach (ref var unit in ((GameMngWork*)BattleLogicManager.Instance.WorkPtr)->team[0].players[0].unitBases[..])
            unit.draw.cnt = unit.unitNo == number ? draws : unit.draw.cnt;
    }

    private static IEnumerable<T> InScene<T>() where T : Component =>
        Scenes.Loaded.SelectMany(scene => scene.Roots).SelectMany(root => root.GetAllBelow<T>());

    /// <summary>Goes down on the star and to places as seen from it.</summary>
    private static void Draw(UnitDrawBase star, params Vector3[] way)
    {
        // Read once, so a star that moves on doesn't bend the way. At least one place must be
        // given, for the release needs the last.
        var start = star.Transform.Position;
        Mouse(InputKind.PointerDown, start);
        foreach (var place in way)
            Mouse(InputKind.PointerMove, start + place);
        Mouse(InputKind.PointerUp, start + way[^1]);
        Step();
    }

    /// <summary>
    /// Projected anew for each event, because the camera may move while a line is drawn.
    /// </summary>
    private static void Mouse(InputKind kind, Vector3 place)
    {
        Input.Feed(new InputEvent(kind) { Position = OnScreen(GameCamera.Instance.Camera, place) });
        Step();
    }

    /// <summary>
    /// Asks before each step, so a condition that already holds costs no frame. Once it holds it is
    /// asked again for the assertion, so it must bear being repeated.
    /// </summary>
    private static void Wait(int frames, Func<bool> isSo)
    {
        for (var i = 0; i < frames && !isSo(); i++)
            Step();
        Assert.True(isSo());
    }
}
