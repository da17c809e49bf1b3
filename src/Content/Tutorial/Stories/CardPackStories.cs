using static Qel.Client.App.DramaCommand.FaceType;
using static Qel.Content.Tutorial.Line;

namespace Qel.Content.Tutorial;

/// <summary>Pemble explains the chests when something about them is new.</summary>
internal static class CardPackStories
{
    /// <summary>The first key.</summary>
    public static Line[] CardPackKey =>
    [
        Enter(),
        Say("カギを手に入れたね！", "You've got a key!"),
        Say("カギを使うと、宝箱が\nすぐにひらくよ。", "A key opens a chest\nat once.", Point),
        Say("ここぞ、というときに使ってね！", "Keep it for a chest\nyou can't wait for!"),
        Leave(),
    ];

    /// <summary>The first chest that opens faster.</summary>
    public static Line[] CardpackTimeSaving =>
    [
        Enter(),
        Say("いまは、宝箱が\nはやくひらくよ！", "Chests open faster\nright now!", Point),
        Say("宝箱は、タップすると\nひらきはじめるよ。", "Tap a chest,\nand it begins to open."),
        Say("たくさんバトルして、\nどんどんあけちゃおう！", "Win some battles\nand open a lot of them!"),
        Leave(),
    ];
}
