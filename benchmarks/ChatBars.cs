/*
 * Opens the long chat in the gallery, drives its scroll view to and fro for 900 frames and reports
 * the longest one.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;
using static Qel.Bench.GalleryVisit;

namespace Qel.Bench;

/// <summary>A chat as long as it gets, without the drawing.</summary>
internal static class ChatBars
{
    private const int Frames = 900;
    private const float Speed = 3000;

    public static IReadOnlyList<Bar> All { get; } =
        [new("Longest frame while 200 messages of all kinds scroll", 50, "ms", MeasureScrolling)];

    private static double MeasureScrolling()
    {
        Open("TeamChatLong", () => Components.Find<TeamChatContentBase>() is not null && !AssetManager.Instance.IsLoading);
        var log = Components.Find<TeamChatContentBase>()!.SceneObject.GetAbove<FreeSizeScrollView>()!; // messages are nowhere else
        // The speed is set anew for each frame, so scrolling doesn't die down. It turns round
        // after 300 and after 600 frames.
        return Close(MeasureFrames(Frames, frame => log.Velocity = new(0, frame / 300 % 2 == 0 ? -Speed : Speed)).Max());
    }
}
