/*
 * Builds the pieces and one joint animation in the constructor; OnCreated then puts their root at
 * the starting place. Each piece runs its own clip from Fly, a little later than the one before.
 */
namespace Qel.Client.App;

/// <summary>A handful of one thing that springs up where it was got and flies in bows to where it is counted.</summary>
internal sealed class ThrownReward : Element
{
    private const float Size = 54;
    private const float Flight = 0.62f;
    private const float Apart = 0.055f;
    private const float Bow = 70;

    public ThrownReward(Sprite icon, int count, Vector3 from, Element target)
    {
        var root = Add(new Panel { Name = "Root", Width = 0, Height = 0 });
        var pieces = Enumerable.Range(0, count)
            .Select(_ => root.Add(new Image(icon) { Width = Size, Height = Size, PreserveAspect = true }))
            .ToArray();
        // Of 3 pieces the last starts at 0.11 and lands at 0.73.
        Clip[] flights = [.. pieces.Select((piece, i) => Fly(i, count, target).On(piece).Delay(i * Apart))];
        // The target hops at 0.675, just after the first piece lands at 0.62.
        var hop = Motions.Hop(8, 0.3f).On(target).Delay(Flight + Apart);
        SceneObject.Add(new Animator { States = new() { Start = "Throw", ["Throw"] = Motions.Together([.. flights, hop]) } });
        Started = () => root.Transform.Position = from;
    }

    private Action Started { get; }

    protected override void OnCreated() => Started();

    private static Clip Fly(int index, int count, Element target)
    {
        // Spaces the pieces evenly on a ring, four of them a quarter turn apart; a single one
        // springs up on the spot.
        var (sin, cos) = MathF.SinCos(index * MathF.Tau / count + 0.6f);
        var spread = count > 1 ? 46 : 0;
        return new Clip(
            (pose, t) =>
            {
                // The flight begins at 0.3, before the spring ends at 0.35, so the piece doesn't
                // halt between them.
                var (spring, way) = (Ease.Spring(Ease.Within(t, 0, 0.35f)), Ease.In(Ease.Within(t, 0.3f, 1)));
                var aim = pose.WayTo(target);
                pose.Move(
                    float.Lerp(cos * spread * spring, aim.X, way),
                    float.Lerp(sin * spread * spring, aim.Y, way) + Bow * Ease.Hop(way));
                pose.Scale(t < 1 ? spring * (1 - 0.35f * way) : 0);
            },
            Flight);
    }
}
