/*
 * Measures a present box that holds 500 presents: how long it takes to open, and its longest frame
 * while the list scrolls. OpenBox fills the player's data, opens the dialog and leaves it open, so
 * that each of its two callers decides when to close the scene. MeasureScrolling drops the opening
 * time and goes on with the same box.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using static Qel.Bench.GalleryVisit;

namespace Qel.Bench;

/// <summary>What a player waits for at a full present box, without the drawing.</summary>
internal static class PresentBars
{
    private const int Presents = 500;
    private const int Frames = 600;

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("Box with 500 presents, from tap to pictures", 300, "ms", () => Close(OpenBox())),
        new("Longest frame while 500 presents scroll", 50, "ms", MeasureScrolling),
    ];

    private static double OpenBox()
    {
        Open("Gifts", () => DialogManager.Exists && !AssetManager.Instance.IsLoading);
        var cards = MasterdataManager.All<MstCardRecord>();
        // Cards repeat once the number passes the end of the table, so fewer than 500 cards will
        // do, but the table must have at least one.
        DataManager.Instance.PresentList =
        [
            .. Enumerable.Range(0, Presents).Select(number => new PresentInfo
            {
                ItemTypeId = (long)MstItemTypeEnum.CARD, ItemId = cards[number % cards.Count].Id, ItemCount = number,
                MessageId = (long)MstMessageEnum.PresentBoxMessage01,
            }),
        ];
        return Measure(() =>
        {
            DialogManager.OpenModeless(new Dialog.Element<OptionDialogPresentBox>("", () => new OptionDialogPresentBox())
            {
                ContentsInit = box => box.Init(null),
            });
            // A missing box or grid doesn't match the pattern, so the wait goes on until the grid
            // counts all 500.
            StepUntil(() => Grid is { MaxItemCount: Presents });
        });
    }

    private static EndlessGrid? Grid => Components.Find<OptionDialogPresentBox>()?.SceneObject.GetBelow<EndlessGrid>();

    private static double MeasureScrolling()
    {
        OpenBox();
        // The direction turns every 100 frames: 0 to 99 run at 3000, 100 to 199 at -3000, three
        // times there and back in 600 frames.
        return Close(MeasureFrames(Frames, frame => Grid!.Velocity = new(0, frame / 100 % 2 == 0 ? 3000 : -3000)).Max());
    }
}
