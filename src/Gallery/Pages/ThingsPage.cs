/*
 * Shows lines for held items and for presents side by side, with a button that opens the question
 * before bait is used up. Build puts the player, presents and items into DataManager first and
 * makes the lines afterwards. Held hands its item to the line directly, whereas Present passes
 * just a position in the list. Feed serves both the button and the Windows table.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Game;

/// <summary>Lines about what the player has and what waits for him, and the question before something is used up.</summary>
internal static class ThingsPage
{
    /// <summary>
    /// The two presents differ in where their text comes from: the first names a master message,
    /// the second brings its own text and also an expiry date. Their order matters, since lines
    /// refer to them by position.
    /// </summary>
    private static readonly PresentInfo[] _presents =
    [
        new()
        {
            ItemTypeId = (long)MstItemTypeEnum.CARD, ItemId = (long)MstCardEnum.ALICE,
            ItemCount = 5, MessageId = (long)MstMessageEnum.BeginnerMission,
        },
        new()
        {
            ItemTypeId = (long)MstItemTypeEnum.ITEM, ItemId = (long)MstItemEnum.OPENTICKET, ItemCount = 2,
            Message = Sample.Of("メンテナンスのおわび", "Sorry for the maintenance"),
            ExpirationDate = new(2027, 4, 1, 19, 30, 0, default),
        },
    ];

    /// <summary>
    /// All four go to the player as items, but Build leaves CRYSTAL out of the lines, so three are
    /// shown.
    /// </summary>
    private static readonly ItemDataModel[] _held =
    [
        new() { ItemId = (int)MstItemEnum.FREEGOLD, ItemCount = 12_000 },
        new() { ItemId = (int)MstItemEnum.CRYSTAL, ItemCount = 120 },
        new() { ItemId = (int)MstItemEnum.FREECRYSTAL, ItemCount = 50 },
        new() { ItemId = (int)MstItemEnum.OPENTICKET, ItemCount = 3 },
    ];

    public static readonly (string Name, Action Open)[] Windows = [("Use up", Feed)];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(ownsFirstLeague: true);
        // Has to happen before Present is called, because PresentBoxUpdate receives a position and
        // no present.
        DataManager.Instance.PresentList = _presents;
        // Replaces whatever items the new player came with.
        DataManager.Instance.User.Items = _held;
        yield return Toolkit.MakePage("Things", new Row
        {
            Stretch = 24, Gap = 24, Pack = Align.Center, Align = Align.Center,
            Children =
            [
                new Column
                {
                    Width = 590, Gap = 8,
                    Children = [.. _held.Where(item => item.ItemId != (int)MstItemEnum.CRYSTAL).Select(Held)],
                },
                new Column
                {
                    Width = 590, Gap = 8,
                    Children =
                    [
                        .. _presents.Select((_, i) => Present(i)),
                        new OvButton(Message.Get(MstMessageEnum.BondsUnitReinforceTitle), ButtonLook.Gold, Feed),
                    ],
                },
            ],
        });
    }

    /// <summary>
    /// The item is handed over with the line, so it would show even if the player didn't hold it.
    /// The position is 0 for each line.
    /// </summary>
    private static ItemInfoUI Held(ItemDataModel item)
    {
        var line = new ItemInfoUI(ItemInfoUI.UsageObjective.Inventory);
        line.InventoryUpdate(0, item);
        return line;
    }

    /// <summary>
    /// The place is an index into _presents, which Build has stored as PresentList in the same
    /// order.
    /// </summary>
    private static ItemInfoUI Present(int place)
    {
        var line = new ItemInfoUI(ItemInfoUI.UsageObjective.PresentBox);
        line.PresentBoxUpdate(place);
        return line;
    }

    /// <summary>
    /// The numbers in the question are fixed: 6 to use out of 30, although _held contains no bait.
    /// Both master rows must exist, as they are used without a null check. ContentsInit is set
    /// before Cancel and Ok are chained on.
    /// </summary>
    private static void Feed() =>
        DialogManager.OpenModeless(new Dialog.Element<ComItemUseConfirm>(
            MstMessageEnum.BondsUnitReinforceTitle, () => new ComItemUseConfirm())
        {
            ContentsInit = question => question.InitializeEnergyConfirm(
                MasterdataManager.Get<MstCardRecord>((long)MstCardEnum.GARUDA)!,
                MasterdataManager.Get<MstItemRecord>((long)MstItemEnum.BONDSUNITBAIT)!,
                disp: 4, next: 20, use: 6, possession: 30),
        }.Cancel().Ok());
}
