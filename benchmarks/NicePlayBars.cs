using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using static Qel.Bench.GalleryVisit;

namespace Qel.Bench;

/// <summary>What a player waits for at the nice plays of all cards, without the drawing.</summary>
internal static class NicePlayBars
{
    private const int Frames = 600;

    public static IReadOnlyList<Bar> All { get; } = [new("Longest frame while all nice plays scroll", 50, "ms", MeasureScrolling)];

    private static double MeasureScrolling()
    {
        Open("NicePlays", () => Grid is { MaxItemCount: > 0 });
        return Close(MeasureFrames(Frames, frame => Grid!.Velocity = new(0, frame / 100 % 2 == 0 ? 3000 : -3000)).Max());
    }

    private static EndlessGrid? Grid => Components.Find<NicePlayMissionList>()?.SceneObject.GetBelow<EndlessGrid>();
}
