using static Qel.Client.App.DramaCommand.FaceType;
using static Qel.Client.App.DramaCommand.PositionType;
using static Qel.Content.Tutorial.Line;

namespace Qel.Content.Tutorial;

/// <summary>Pemble explains the chests when something about them is new. She leaves the view on them free.</summary>
internal static class CardPackStories
{
    /// <summary>The first key.</summary>
    public static Line[] CardPackKey =>
    [
        Hint("カギを手に入れたね！", "You've got a key!", at: Top),
        Hint("カギを使うと、宝箱が\nすぐにひらくよ。", "A key opens a chest\nat once.", Point, Top),
        Hint("ここぞ、というときに使ってね！", "Keep it for a chest\nyou can't wait for!", at: Top),
    ];

    /// <summary>The first chest that opens faster.</summary>
    public static Line[] CardpackTimeSaving =>
    [
        Hint("いまは、宝箱が\nはやくひらくよ！", "Chests open faster\nright now!", Point, Top),
        Hint("宝箱は、タップすると\nひらきはじめるよ。", "Tap a chest,\nand it begins to open.", at: Top),
        Hint("たくさんバトルして、\nどんどんあけちゃおう！", "Win some battles\nand open a lot of them!", at: Top),
    ];
}
