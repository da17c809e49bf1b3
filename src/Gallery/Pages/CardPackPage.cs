/*
 * Opens card boxes with made-up contents, either from a page of buttons or at once in a scene of
 * its own. The contents come from Things, Cards and CraftCards, which all build their items
 * through Give. They are handed over through the shared CardPackOpenManager: its properties are
 * set first, then its PlayScene runs as a routine on HomeDialogManager. Both ways of building
 * therefore start the toolkit, set a user and make a home with a HomeDialogManager first.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>What comes out of boxes: few cards and many, common ones and the rarest, things alone, and a team's craft cards.</summary>
internal static class CardPackPage
{
    /// <summary>
    /// Things takes from the front, so the order decides what a box holds: Things(2) is 1200 GOLD
    /// and 15 FREECRYSTAL.
    /// </summary>
    private static readonly (MstItemEnum Item, int Count)[] _things =
    [
        (MstItemEnum.GOLD, 1200), (MstItemEnum.FREECRYSTAL, 15),
        (MstItemEnum.OPENTICKET, 1), (MstItemEnum.TOWERSTONE, 40),
    ];

    /// <summary>
    /// Runs step by step as the caller enumerates: the user is there before the home, and the home
    /// before the buttons that need it.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(ownsFirstLeague: true);
        yield return Toolkit.MakeHome(new HomeDialogManager(), new Exit());
        yield return Toolkit.MakePage("CardPacks", new Row
        {
            Stretch = 24, Gap = 8, Pack = Align.Center, Align = Align.Center,
            Children =
            [
                Opener("Common", "01", things: 1, 1, 1, 2),
                Opener("All", "03", things: 4, 1, 2, 2, 3, 4),
                Opener("One card", "07", things: 0, 4),
                Opener("Things", "05", things: 3),
                MakeButton("Craft box", ButtonLook.Gold, () => Open(
                    CardPackOpenManager.OpenTypeEnum.CraftBox, "08", [.. Things(2), .. CraftCards()])),
                MakeButton("Choice", ButtonLook.Leaf, Choose),
            ],
        });
    }

    /// <summary>The scene by itself, in which a box is opened at once.</summary>
    public static IEnumerable<SceneObject> BuildScene()
    {
        // Unlike Build this is no iterator, so the user and the items are set by the time it
        // returns, well before Viewer starts.
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(ownsFirstLeague: true);
        CardPackOpenManager.Instance.Items = [.. Things(2), .. Cards([1, 2, 3, 4])];
        return [Toolkit.MakeHome(new HomeDialogManager(), new Viewer()), .. CardPackSequence.Build()];
    }

    /// <summary>Without a server nothing is drawn: the choice stays open.</summary>
    private static void Choose()
    {
        // Takes the first pack that offers a choice, and throws if the master data has none.
        var pack = MasterdataManager.All<MstCardpackRecord>().First(pack => pack.ChoiceId > 0);
        var data = DataManager.Instance;
        var player = data.User!; // the page has made him
        // Only the ids are used here, not the counts. The two on offer are the first unit of
        // rarity 3 and the second of rarity 4, since the place in the list is also the index.
        var cards = Cards([3, 4]).Select(card => (long)card.ItemId);
        player.ChoiceData = new() { CardpackId = pack.Id, CardIdList = [.. cards] };
        // The pack's data carries the same id as the choice above and the box below. All three
        // must name the same pack.
        data.DisplayCardPackMstData =
        [
            new()
            {
                PackId = pack.Id,
                LeagueId = UserDataSingleton.Instance.userData.LeagueId,
                ChoiceCardCounts = [new() { Rarity = 3, Count = 4 }, new() { Rarity = 4, Count = 1 }],
            },
        ];
        // Called after the choice and the pack data are in place, and before the scene plays.
        CardPackOpenManager.Instance.SetBox(pack.Id);
        HomeDialogManager.Instance.StartRoutine(CardPackOpenManager.Instance.PlayScene());
    }

    /// <summary>
    /// The numbers after things are rarities, one card for each. "Common" thus holds 1200 GOLD, the
    /// first two units of rarity 1 and the third of rarity 2. The items are built at the press, not
    /// with the page.
    /// </summary>
    private static OvButton Opener(string name, string box, int things, params int[] rarities) =>
        MakeButton(name, ButtonLook.Sky, () => Open(
            CardPackOpenManager.OpenTypeEnum.CardPack, box, [.. Things(things), .. Cards(rarities)]));

    private static OvButton MakeButton(string name, ButtonLook look, Action press) =>
        new(name, look, press) { Width = 190 };

    /// <summary>
    /// The manager is shared by all buttons, so type, items and model are all replaced before each
    /// show. Box "08" gives the path 3D/TreasureBox/TreasureBox08_01.
    /// </summary>
    private static void Open(CardPackOpenManager.OpenTypeEnum type, string box, ItemModel[] items)
    {
        var manager = CardPackOpenManager.Instance;
        manager.OpenType = type;
        manager.Items = items;
        manager.TreasureModelPath = $"3D/TreasureBox/TreasureBox{box}_01";
        HomeDialogManager.Instance.StartRoutine(manager.PlayScene());
    }

    /// <summary>
    /// Zero gives nothing, and a number above the length of the list gives the whole list.
    /// </summary>
    private static IEnumerable<ItemModel> Things(int count) =>
        _things.Take(count).Select(thing => Give(MstItemTypeEnum.ITEM, (int)thing.Item, thing.Count));

    /// <summary>
    /// Counts up from NCRAFTCARD, so it relies on the four craft cards having consecutive ids. The
    /// counts fall with rarity: 5, 4, 3, 2.
    /// </summary>
    private static IEnumerable<ItemModel> CraftCards() => Enumerable.Range(0, 4)
        .Select(rarity => Give(MstItemTypeEnum.ITEM, (int)MstItemEnum.NCRAFTCARD + rarity, 5 - rarity));

    /// <summary>
    /// The place in the array picks which unit of that rarity is taken, so 1, 1 gives two different
    /// cards. ElementAt throws if a rarity has too few units for its place. Counts are 12, 6, 4 and
    /// 3 for rarities 1 to 4, and a rarity of 0 would divide by zero.
    /// </summary>
    private static IEnumerable<ItemModel> Cards(int[] rarities) => rarities.Select((rarity, place) =>
    {
        var card = MasterdataManager.All<MstCardRecord>()
            .Where(card => card.Rarity == rarity && card.CardType == MstCardTypeEnum.UNIT)
            .ElementAt(place);
        return Give(MstItemTypeEnum.CARD, (int)card.Id, 12 / rarity);
    });

    /// <summary>
    /// Odd ids are marked as new and even ones not, so a mixed box shows both looks.
    /// </summary>
    private static ItemModel Give(MstItemTypeEnum type, int id, int count) => new()
    {
        ItemType = type, ItemId = id, ItemCount = count, Tag = EnumAddType.CardPack,
        SubParamDic = new() { [EnumSubParamType.IsNew] = id % 2 },
    };

    /// <summary>
    /// Waits for OnStart, as the sequence is a separate object of the scene and has to be there to
    /// be found.
    /// </summary>
    private sealed class Viewer : Component
    {
        protected override void OnStart() => Components.Find<CardPackSequence>()!.ViewerStart(); // the page has it
    }

    /// <summary>Escape ends the show early.</summary>
    private sealed class Exit : Component
    {
        /// <summary>
        /// The or-assignment only ever sets Finish. A plain assignment would clear it again in the
        /// next frame.
        /// </summary>
        protected override void OnUpdate() => CardPackOpenManager.Instance.Finish |= Input.WentDown(Key.Escape);
    }
}
