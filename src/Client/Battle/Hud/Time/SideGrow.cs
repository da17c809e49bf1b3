/*
 * Puts a spark emitter in each lower corner of the field, with no method to start or end it: the
 * sparks belong to the element itself.
 */
namespace Qel.Client.App;

/// <summary>After the stop, sparks rise at both sides for the rest of the battle.</summary>
public sealed class SideGrow : QelElement
{
    private readonly Emitter[] _particleSystems = [Sparks(), Sparks()];

    public SideGrow()
    {
        Stretch = 0;
        Children = [Side(Anchor.LowerLeft, _particleSystems[0]), Side(Anchor.LowerRight, _particleSystems[1])];
    }

    protected override void OnUpdate()
    {
        // Taken anew each frame, as the sparks have to follow the battle's time scale whenever it
        // changes, and don't read it by themselves.
        foreach (var sparks in _particleSystems)
            sparks.SimulationSpeed = BattleLogicManager.Instance.TimeScale;
    }

    private static Panel Side(Anchor side, Emitter sparks) => new()
    {
        Anchor = side, Width = 40, Height = 10, With = [sparks, new ParticleGraphic()],
    };

    private static Emitter Sparks() => new()
    {
        Pictures = [Art.IconStar], Rate = 3, Source = Sources.Fan(8, 60), Speed = (90, 170), Lifetime = (2.5f, 4), Size = (12, 26),
        Turn = (0, 90), Spin = (-60, 60), Colors = Gradient.Of(Inks.Gold, Color.White), MostParticles = 20, IsWarm = true, Duration = 4,
    };
}
