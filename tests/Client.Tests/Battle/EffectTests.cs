/*
 * Checks that battle effects are created, timed, reused and retired as the battle needs. The class
 * is itself the only asset source: for the one test effect it returns a template that builds a
 * bare Emitter, and for other paths null. The tests create effects, let frames pass with Step and
 * read the emitter, whose SimulationSpeed shows whether it follows the battle's pause and speed.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Client.Tests.Battle;

public sealed class EffectTests : World, IAssetSource
{
    private const string Name = "be_Test";

    private readonly GameManager _game;

    public EffectTests()
    {
        Assets.Clear();
        Assets.Add(this);
        Place(new AssetManager());
        Place(new ObjectPoolManager());
        _game = Place(new GameManager());
        Place(new BattleLogicManager());
    }

    object? IAssetSource.Load(string path) =>
        path == BattleEffect.Path + Name ? new SceneTemplate(() => new Emitter { Rate = 10 }.SceneObject) : null;

    [Fact]
    public void Effects_that_fall_with_their_units_are_replaced()
    {
        for (var unit = 0; unit < 250; unit++)
        {
            // Each effect hangs below a holder that is destroyed at once, and the effect with it.
            // CreateEffect must still deliver in all 250 rounds, so it may not hand out or count
            // on destroyed ones.
            var holder = Place(new Emitter()).SceneObject;
            Assert.NotNull(BattleEffect.CreateEffect(Name, holder, Vector3.Zero));
            holder.DestroyNow();
        }
    }

    [Fact]
    public void An_effect_lives_in_battle_time_and_serves_again()
    {
        var effect = BattleEffect.CreateEffect(Name, Vector3.One, Quaternion.Identity, 2, lifetime: 0.5f, delaytime: 0.2f)!;
        var emitter = effect.SceneObject.GetBelow<Emitter>()!;
        _game.Pause = true;
        // Far longer than delay and lifetime together, yet the effect has not aged, because the
        // battle is paused.
        Step(60);
        Assert.Equal((true, 0), (emitter.IsEmitting, emitter.SimulationSpeed));

        _game.Pause = false;
        // Emission ends first while the object stays active; eight steps later the object is
        // switched off too.
        Step(17);
        Assert.Equal((false, 1, true), (emitter.IsEmitting, emitter.SimulationSpeed, effect.SceneObject.IsActive));
        Step(8);
        Assert.False(effect.SceneObject.IsActive);

        // The same instance comes back, so what the first use left must be reset: the scale goes
        // from 2 to 1 and the emitter runs again.
        Assert.Same(effect, BattleEffect.CreateEffect(Name, new SceneObject(), Vector3.UnitX));
        Assert.True(emitter.IsEmitting);
        Assert.Equal((Vector3.UnitX, 1), (effect.Transform.LocalPosition, effect.Transform.LocalScale.X));
    }

    [Fact]
    public void The_second_bullet_of_a_draw_keeps_the_battles_time()
    {
        // Both bullets share one effect name but have ids of their own, which the work's two
        // parameters refer to.
        MasterdataManager.Fill(type => type == typeof(MstBulletRecord)
            ? [new MstBulletRecord { Id = 1, Effect = Name }, new MstBulletRecord { Id = 2, Effect = Name }]
            : null);
        var work = new DrawBulletWork { cmnFlag = 1u << (int)DrawBulletBase.CmnFlag.Bullet2Enable };
        (work.param1.bulletID, work.param2.bulletID) = (1, 2);
        var bullet = UnitCreateManager.DrawBulletInstantiate(work);
        bullet.Init(Vector3.Zero, Vector3.UnitX, work, null);
        bullet.SetNextStatus(0.1f, work);
        bullet.SetNextStatus(0.1f, work);
        Step();
        bullet.EndUpdate();
        // The last emitter below the bullet is the one added latest, that of the second bullet; it
        // has to follow speed and pause like the first.
        var emitter = bullet.SceneObject.GetAllBelow<Emitter>()[^1];
        Step();
        Assert.Equal(1, emitter.SimulationSpeed);

        BattleLogicManager.Instance.SetUpdateSpeed(BattleLogicManager.SpeedType.Speed20);
        Step();
        Assert.Equal(2, emitter.SimulationSpeed);
        _game.Pause = true;
        Step();
        Assert.Equal(0, emitter.SimulationSpeed);
    }

    [Fact]
    public void A_flying_effect_arrives_once()
    {
        var arrivals = 0;
        var effect = BattleEffectMove.CreateEffectMove(Name, Vector3.Zero, new(0, 0, 4), spd: 8, callback: () => arrivals++)!;
        Step(10);
        // At speed 8, ten steps of about a thirtieth of a second cover some 2.7 of the 4 units.
        Assert.InRange(effect.Transform.Position.Z, 2, 3);
        // The steps go on well past the arrival, so a callback that ran again would be counted.
        Step(20);
        Assert.Equal(1, arrivals);
        Assert.False(effect.SceneObject.IsActive);
    }

    [Fact]
    public void Without_a_template_nothing_happens()
    {
        ExpectLog("There is no asset '3D/Effect/be_Nothing'");
        Assert.Null(BattleEffect.CreateEffect("be_Nothing", Vector3.Zero, Quaternion.Identity));
        // 99 stands for a kind without an effect; the cast lets it through, and the result must be
        // null, not an exception.
        Assert.Null(BattleEffect.CreateEffect((BattleEffect.EffectKind)99, Vector3.Zero, Quaternion.Identity));
    }
}
