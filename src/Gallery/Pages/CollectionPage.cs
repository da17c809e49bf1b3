/*
 * Lays out card frames, reward icons and rarity marks on one page, with two buttons that open the
 * popup for received items. Small helpers each make one element and fill it through its own Init
 * or Set. All rewards, on the page and in the popup, come from the one table _rewards. The popup
 * runs as a routine on SpecialPerformanceManager, which is why that manager is yielded before the
 * page.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>Cards as collections show them, rewards of every kind, and the popup that brings them.</summary>
internal static class CollectionPage
{
    /// <summary>
    /// The position sets the level shown, 1 + 3 * i: MOUSE is at 1, ALICE at 7 and ZEUS at 16.
    /// </summary>
    private static readonly MstCardEnum[] _cards =
        [MstCardEnum.MOUSE, MstCardEnum.KNIGHTWHITE, MstCardEnum.ALICE, MstCardEnum.DRAGON, MstCardEnum.FRANKEN, MstCardEnum.ZEUS];

    /// <summary>
    /// The order matters, as parts are taken from the front. The first three fill the small icons
    /// and the first popup, the first five the league popup. A new kind is best added at the end.
    /// </summary>
    private static readonly (MstItemTypeEnum Type, long Id, int Count)[] _rewards =
    [
        (MstItemTypeEnum.ITEM, (long)MstItemEnum.FREEGOLD, 12_000), (MstItemTypeEnum.ITEM, (long)MstItemEnum.FREECRYSTAL, 50),
        (MstItemTypeEnum.CARD, (long)MstCardEnum.ALICE, 3), (MstItemTypeEnum.CARDPACK, 3, 1), (MstItemTypeEnum.TOWER, 50003, 1),
        (MstItemTypeEnum.STAMP, 2, 1), (MstItemTypeEnum.MASTERY_SOUL, (long)MstCardEnum.MOUSE, 1),
    ];

    /// <summary>
    /// The toolkit must start before any element is made, and as an iterator this does so only when
    /// enumerated.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        yield return new SpecialPerformanceManager().SceneObject;
        yield return Toolkit.MakePage("Collection", new Column
        {
            Stretch = 24, Gap = 16, Pack = Align.Center, Align = Align.Center,
            Children =
            [
                new Row { Gap = 24, Children = [.. _cards.Select((card, i) => Frame((long)card, 1 + i * 3)), Frame(50002, 4)] },
                new Row { Gap = 16, Children = [.. _rewards.Select(Reward)] },
                new Row { Gap = 16, Align = Align.Center, Children = [.. Rarities(), .. _rewards[..3].Select(Small)] },
                new Row
                {
                    Gap = 16,
                    Children =
                    [
                        new OvButton(Words.Of("ゲット！"), ButtonLook.Gold, () => Get(new() { ItemList = Items(3) })) { Width = 220 },
                        new OvButton(Words.Of("リーグ"), ButtonLook.Sky, () => Get(new()
                        {
                            ItemList = Items(5), LeagueID = 6,
                            Title = LeagueDialogRankDown.CalcLeagueParam(6).Name,
                            Message = Message.Get(MstMessageEnum.LeagueUpDBalloon),
                        })) { Width = 220 },
                    ],
                },
            ],
        });
    }

    /// <summary>
    /// The number of copies is the total needed for the level plus the level itself, so every frame
    /// is a little past its level: at 4 it has 4 copies to spare. The card must be in the master
    /// data.
    /// </summary>
    private static UnitFrame Frame(long card, int level)
    {
        var frame = new UnitFrame();
        frame.SetCard(card, level, 1, (int)MasterdataManager.Get<MstCardRecord>(card)!.GetTotalCount(level) + level);
        // The frame's object brings its own animator. It is made selectable here, without a
        // collection around it to do so.
        frame.SceneObject.Get<UnitFrameAnimator>()!.IsSelectable = true;
        return frame;
    }

    /// <summary>
    /// The icon is made empty and gets its look from Init, so it must not be handed out before.
    /// </summary>
    private static ComItemIcon Reward((MstItemTypeEnum Type, long Id, int Count) reward)
    {
        var icon = new ComItemIcon();
        icon.Init(reward.Type, reward.Id, reward.Count);
        return icon;
    }

    /// <summary>
    /// Takes the same entries as Reward, so one table feeds both sizes.
    /// </summary>
    private static LeagueInfoItem Small((MstItemTypeEnum Type, long Id, int Count) reward)
    {
        var item = new LeagueInfoItem();
        item.Init(reward.Type, reward.Id, reward.Count);
        return item;
    }

    /// <summary>
    /// Shows one element for each way of setting a rarity: by two numbers, by four, as a craft
    /// card, and as a chest by type and id.
    /// </summary>
    private static IEnumerable<Element> Rarities()
    {
        var (one, span, craft, chest) = (new RarityUI(), new RarityUI(), new RarityUI(), new TreasureUI());
        one.Set(2, 3);
        span.Set(1, 2, 1, 2);
        craft.SetCraft(4, 1);
        chest.Set(MstItemTypeEnum.CARDPACK, 3);
        return [one, span, craft, chest];
    }

    /// <summary>
    /// Builds new items at each call, so a popup never shares them with an earlier one. Asking for
    /// more than the table holds gives the whole table.
    /// </summary>
    private static List<ItemModel> Items(int count) =>
        [.. _rewards.Take(count)
            .Select(reward => new ItemModel { ItemType = reward.Type, ItemId = (int)reward.Id, ItemCount = reward.Count })];

    /// <summary>
    /// Needs the manager that Build yields first, since it both makes the routine and runs it.
    /// </summary>
    private static void Get(ComItemGet.Info info) =>
        SpecialPerformanceManager.Instance.StartRoutine(SpecialPerformanceManager.Instance.ShowItemGet(info));
}
