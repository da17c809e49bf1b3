using Qel.Engine;
using static Qel.Engine.Ease;

namespace Qel.Content.Figures;

/// <summary>
/// How those arrive who come out of towers and houses as well as from the sky. All of the figure moves, whatever else it
/// does, so the battle chooses one that suits where it comes from.
/// </summary>
internal static class Arrivals
{
    private const float OutSeconds = 0.45f;

    public static Clip[] All { get; } =
    [
        new(Fall, 0.7f) { Name = "SummonUnit" },
        new(HopOut, OutSeconds) { Name = "SummonHouseUnit" },
        new(FlyOut, OutSeconds) { Name = "SummonFly" },
    ];

    private static void Fall(Pose pose, float t)
    {
        var (height, stretch) = Fates.FallAt(t);
        pose.Move(y: height);
        pose.Scale(1 - stretch * 0.6f, 1 + stretch);
    }

    private static void HopOut(Pose pose, float t)
    {
        pose.Move(y: 0.7f * Hop(t));
        pose.Scale(Spring(t));
    }

    private static void FlyOut(Pose pose, float t)
    {
        pose.Move(y: InOut(t) - 1);
        pose.Scale(Spring(t));
    }
}
