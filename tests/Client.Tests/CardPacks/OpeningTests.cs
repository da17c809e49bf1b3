/*
 * Plays the opening of card packs and craft boxes from start to end and checks what the player
 * sees. A test fills the shared CardPackOpenManager with rewards, starts its routine, and Watch
 * steps the world until the routine is over, hurrying it along in the chosen way and keeping the
 * last contents of the view. Other tests cover the choice between two cards, the sums for copies
 * sold at once, and what must be gone or given back after an opening. The box has to be set up
 * before PlayScene runs.
 */
using System.Runtime.CompilerServices;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Client.Tests.Home;

/// <summary>Boxes of card packs are opened in front of the player.</summary>
public sealed class OpeningTests : HomeWorld
{
    private const long Pack = 3;
    private const int Gold = (int)MstItemEnum.FREEGOLD;

    /// <summary>
    /// The manager is a single shared instance, so each test starts by clearing the items and the
    /// type that another may have left.
    /// </summary>
    public OpeningTests() : base(ownsFirstLeague: true)
    {
        Manager.OpenType = CardPackOpenManager.OpenTypeEnum.CardPack;
        Manager.Items = [];
    }

    /// <summary>
    /// How Watch pushes the scene on: hardly at all, by a skip at each look, by the Enter key, or
    /// by skipping everything once and then tapping.
    /// </summary>
    private enum Hurry
    {
        None,
        Taps,
        Keys,
        SkipAll,
    }

    private static CardPackOpenManager Manager => CardPackOpenManager.Instance;

    private static CardPackSequence? Scene => Components.Find<CardPackSequence>();

    /// <summary>Six cards and five things are more than there are places for.</summary>
    [Theory]
    [InlineData("None")]
    [InlineData("Taps")]
    [InlineData("Keys")]
    [InlineData("SkipAll")]
    public void Everybody_sees_the_same_cards_however_much_he_hurries(string hurry)
    {
        // Rarities in the order of arrival. The view shows them from low to high, so places 1, 4,
        // 3, 2 and 0 are expected; the sixth card, a third one of rarity 1, finds no room.
        var cards = Cards(4, 1, 3, 2, 1, 1);
        Manager.Items =
        [
            .. Enumerable.Range(1, 5).Select(count => Give(MstItemTypeEnum.ITEM, Gold, count)),
            Give(MstItemTypeEnum.ITEM, Gold, 9, EnumAddType.BattleReward),
            .. cards,
        ];
        var seen = Play(Enum.Parse<Hurry>(hurry));

        Assert.Equal(
            [cards[1].ItemId, cards[4].ItemId, cards[3].ItemId, cards[2].ItemId, cards[0].ItemId],
            seen.Cells.Select(cell => (int)cell.Id));
        // The fifth thing, x5, finds no room either, and the reward of a battle, x9, isn't shown
        // as part of the pack.
        Assert.Equal(["x1", "x2", "x3", "x4"], seen.Things);
        Assert.All(seen.Cells, cell => Assert.Equal(($"{HaveOf(cell.Id)}", true), (cell.Copies, cell.IsOpen)));
        // A count of 0 means that each ban on the back key taken during the opening has been given
        // back.
        Assert.Equal(0, HomeSequence.ShowBanBackKeyRequester());
    }

    [Theory]
    [InlineData(CardPackOpenManager.OpenTypeEnum.CardPack, 0, 0)] // nothing to show: one tap
    [InlineData(CardPackOpenManager.OpenTypeEnum.CardPack, 2, 0)]
    [InlineData(CardPackOpenManager.OpenTypeEnum.CraftBox, 1, 3)]
    public void Boxes_without_cards_open_too(CardPackOpenManager.OpenTypeEnum type, int things, int crafts)
    {
        Manager.OpenType = type;
        Manager.Items =
        [
            .. Enumerable.Range(1, things).Select(count => Give(MstItemTypeEnum.ITEM, Gold, count)),
            .. Enumerable.Range(0, crafts).Select(rarity => Give(MstItemTypeEnum.ITEM, (int)MstItemEnum.NCRAFTCARD + rarity, 2)),
        ];
        var seen = Play(Hurry.Taps);
        // Craft cards arrive as items but are shown in card cells, so they count there and not
        // among the things.
        Assert.Equal((things, crafts), (seen.Things.Length, seen.Cells.Length));
        // The type falls back to CardPack after a craft box, or the next opening would take over
        // the wrong one.
        Assert.Equal(CardPackOpenManager.OpenTypeEnum.CardPack, Manager.OpenType);
    }

    /// <summary>
    /// Seven copies came, of which two were sold at once;
    /// before there were none, or as many as the player has now less five.
    /// </summary>
    [Theory]
    [InlineData(5, 1, 0)]
    [InlineData(30, 3, 25)]
    public void Copies_that_were_sold_never_came(long total, int level, long before)
    {
        var card = MasterdataManager.All<MstCardRecord>().First(card => card is { Rarity: 1, CardType: MstCardTypeEnum.UNIT });
        var price = MasterdataManager.Get<MstCardSaleResourceRecord>(1)!.ResourceNum;
        // Yields the copies left over at this level out of the total, so that the user's data
        // agree with each other.
        card.GetNext(level, total, out _, out var left);
        Data.User!.CardCnts = [new() { CardId = card.Id, TotalCnt = total, CrntCnt = left }];
        // The gold of two copies. The sub parameter ties the sale to its card; from it and the
        // price follows how many were sold.
        var sale = Give(MstItemTypeEnum.ITEM, Gold, 2 * price, EnumAddType.CardAutoSell);
        sale.SubParamDic = new() { [EnumSubParamType.AutoSaleTargetItemId] = card.Id };

        var rewards = RevealedRewards.OfCardPack([Give(MstItemTypeEnum.CARD, (int)card.Id, 7), sale]);
        var info = Assert.Single(rewards.Describe(RevealedRewards.CalcPrevCards(rewards.Cards, rewards.Golds)));
        // With a total of 30 now, 7 came and 2 were sold, so there were 25 before. The count shown
        // is 32, with the sold copies still in it, and their gold is told beside it.
        Assert.Equal((before, before + 7, 2L * price), (info.PrevTotalCount, info.TotalCount, info.Gold));
        Assert.Equal(before == 0 ? 1 : level, info.Level);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(-1, false)] // refused: nothing of an earlier reward may show up
    public void One_of_two_cards_is_chosen_first(int resCode, bool isMade)
    {
        var (first, second) = (Cards(3)[0], Cards(4)[0]);
        // The chosen card comes last in the answer and is told apart by its tag, yet must be shown
        // first.
        var drawn = Cards(1, 2).Append(Give(MstItemTypeEnum.CARD, second.ItemId, 2, EnumAddType.ChoiceCardpack)).ToList();
        Data.User!.ChoiceData = new() { CardpackId = Pack, CardIdList = [first.ItemId, second.ItemId] };
        long asked = 0;
        Wire.Answer = request =>
        {
            if (request is not ProtocolCmdAppCardPackChoiceRequest choice)
                return null;

            asked = choice.CardId;
            return new ProtocolCmdAppCardPackChoiceResponse { ResCode = resCode, LottedItems = drawn };
        };
        Manager.SetBox(Pack);
        var run = Data.StartRoutine(Manager.PlayScene())!;
        StepUntil(() => Components.Find<ChoicePackSelectView>().IsAlive());
        var view = Components.Find<ChoicePackSelectView>()!;
        // This press must not end the choice. After it the right card is picked and confirmed, and
        // the later press on the left must change nothing, so the server is asked for the second
        // card.
        view.OnConfirmButton(); // nothing is chosen yet
        view.OnSelectLeft();
        view.OnSelectRight();
        view.OnConfirmButton();
        view.OnSelectLeft();
        var seen = Watch(run, Hurry.Taps);

        Assert.Equal(second.ItemId, asked);
        // On refusal no cells may appear and the error message is what the player gets.
        Assert.Equal(isMade ? [second.ItemId, drawn[0].ItemId, drawn[1].ItemId] : [], seen.Cells.Select(cell => (int)cell.Id));
        Assert.Equal(isMade ? [] : [Message.Get(MstMessageEnum.Error)], Seen);
    }

    /// <summary>It comes back with its own pack.</summary>
    [Fact]
    public void An_open_choice_leaves_other_boxes_alone()
    {
        // The open choice belongs to pack 3 while box 1 is opened, so the single card is shown
        // without any question.
        Data.User!.ChoiceData = new() { CardpackId = Pack, CardIdList = [1, 2] };
        Manager.SetBox(1);
        Manager.Items = Cards(2);
        Assert.Single(Play(Hurry.SkipAll).Cells);
    }

    /// <summary>Cards of these rarities, none of them twice.</summary>
    private static ItemModel[] Cards(params int[] rarities)
    {
        var cards = MasterdataManager.All<MstCardRecord>()
            .Where(card => card.CardType == MstCardTypeEnum.UNIT)
            .ToLookup(card => card.Rarity);
        return [.. rarities.Select((rarity, place) => Give(MstItemTypeEnum.CARD, Next(rarity, place), 2))];

        // Counts the earlier places of the same rarity to find the next unused card. In 4, 1, 3,
        // 2, 1, 1 the last place has two such before it and takes the third card. Fails if the
        // table has too few of that rarity.
        int Next(int rarity, int place) =>
            (int)cards[rarity].ElementAt(rarities.Take(place).Count(other => other == rarity)).Id;
    }

    /// <summary>The scene of an opening goes with it, and nothing else has come.</summary>
    [Fact]
    public void Openings_leave_nothing_behind()
    {
        Open(); // what stays for good comes with the first one
        var parts = Components.All<Component>().Count;
        // The array makes all three openings run here; a lazy sequence would run them only when it
        // is checked, after the collection.
        var scenes = Enumerable.Range(0, 3).Select(_ => Open()).ToArray();
        Open(); // somebody may still know the last one
        // Weak references lose their target only once it has been collected, so this must come
        // before the checks.
        GC.Collect();
        Assert.All(scenes, scene => Assert.False(scene.IsAlive));
        Assert.Equal(parts, Components.All<Component>().Count);
    }

    /// <summary>On the highest screen, too. As soon as the cards come, the first frame is on its way.</summary>
    [Fact]
    public void Frames_of_the_comic_come_from_beyond_the_screen()
    {
        Screen.Resize(new(1280, 960));
        Manager.Items = Cards(1, 2, 3, 4, 4);
        Data.StartRoutine(Manager.PlayScene());
        // The frames show up twice. This waits for the first time, the next wait for their going,
        // and the one after skips ahead until they are back.
        StepUntil(() => Scene.IsAlive() && Frames().Length > 0); // once unseen, before the box
        Assert.All(Frames(), IsBeyond);
        StepUntil(() => Frames().Length == 0);
        StepUntil(() =>
        {
            Scene!.Skip();
            return Frames().Length > 0;
        });
        // The first frame is left out because it may have begun to move in by now.
        Assert.All(Frames()[1..], IsBeyond);
        Screen.Resize(new(1280, 720));

        static Element[] Frames() =>
        [
            .. Components.All<Element>().Cast<Element>()
                .Where(part => part.SceneObject.IsActive && part.Name.StartsWith("Frame", StringComparison.Ordinal)
                    && part.SceneObject.GetAbove<CardPackBgCommic>().IsAlive()),
        ];

        static void IsBeyond(Element frame)
        {
            // Beyond means wholly past the upper or the lower edge; a frame that only touches the
            // edge from outside still passes.
            var place = frame.Rect.OnScreen();
            Assert.True(place.Min.Y >= Screen.Size.Y || place.Max.Y <= 0, $"{frame.Name} stands at {place}.");
        }
    }

    /// <summary>As when the player has logged in on another device.</summary>
    [Fact]
    public void Who_is_sent_away_from_an_open_box_has_his_back_key_and_the_cameras_button_in_its_place_again()
    {
        GoHome();
        Manager.Items = Cards(1);
        HomeDialogManager.Instance.StartRoutine(Manager.PlayScene());
        StepUntil(() => Scene.IsAlive());
        // Waits until the button is really covered. Sent away any earlier, the player would have
        // nothing to get back and the test would prove nothing.
        StepUntil(() => SnsButtonManager.Covers.IsExistsReference);
        DataManager.ReturnToTitle();
        StepUntil(() => Scenes.Active.Name == SceneNames.Title && !NowLoading.IsLoading);
        Assert.Equal(0, HomeSequence.ShowBanBackKeyRequester());
        Assert.False(SnsButtonManager.Covers.IsExistsReference);
    }

    /// <summary>Not inlined, so that nothing on the stack holds the scene.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference Open()
    {
        Manager.SetBox(Pack);
        Manager.Items = [Give(MstItemTypeEnum.ITEM, Gold, 1), .. Cards(1, 2, 3, 4, 4)];
        var run = Data.StartRoutine(Manager.PlayScene())!;
        StepUntil(() => Scene.IsAlive());
        var scene = new WeakReference(Scene);
        Watch(run, Hurry.SkipAll);
        // Gives the scene time to be taken down after the routine has ended.
        Step(60);
        return scene;
    }

    private static ItemModel Give(MstItemTypeEnum type, int id, long count, EnumAddType tag = EnumAddType.CardPack) =>
        new() { ItemType = type, ItemId = id, ItemCount = count, Tag = tag };

    /// <summary>
    /// The copies a cell should show at level 1. A total below 2 is taken as 2, the number that
    /// Cards gives of each card.
    /// </summary>
    private static long HaveOf(long cardId)
    {
        var card = MasterdataManager.Get<MstCardRecord>(cardId)!;
        var total = CardCalcurator.GetCardCountTotal(cardId);
        card.GetNext(1, total > 2 ? total : 2, out _, out var have);
        return have;
    }

    private (Cell[] Cells, string[] Things) Play(Hurry hurry) => Watch(Data.StartRoutine(Manager.PlayScene())!, hurry);

    /// <summary>Goes on to the end, and tells what stood there last.</summary>
    private (Cell[] Cells, string[] Things) Watch(RoutineHandle run, Hurry hurry)
    {
        (Cell[] Cells, string[] Things) seen = ([], []);
        var isOpen = false;
        // Looks once per step and closes windows that would hold up the scene. The contents are
        // overwritten at each look, so the last ones stay when the view is gone.
        StepUntil(() =>
        {
            CloseAll();
            var scene = Scene;
            if (!scene.IsAlive() || Manager.Finish)
                return run.IsOver;

            var view = scene.SceneObject.GetBelow<CardPackView>()?.SceneObject;
            if (view.IsAlive())
            {
                // Items inside a card cell belong to the card and are left out; of the others only
                // texts such as "x3" count.
                var things = view.GetAllBelow<ItemUI>()
                    .Where(item => item.SceneObject.GetAbove<CardPackCardUI>() is null)
                    .Select(item => item.Num!.Text)
                    .Where(text => text.StartsWith('x'));
                seen = ([.. view.GetAllBelow<CardPackCardUI>().Select(Cell.Of)], [.. things]);
            }
            // Skips everything only at the first look at a living scene; from the next look on,
            // this way of hurrying taps like Taps.
            if (hurry == Hurry.SkipAll && !isOpen)
                scene.SkipAll();
            isOpen = true;
            if (hurry == Hurry.Keys)
                Hand.Press(Key.Enter);
            else if (hurry != Hurry.None || Engine.Time.FrameCount % 600 == 0)
                scene.Skip();
            return run.IsOver;
        });
        return seen;
    }

    private sealed record Cell(long Id, string Copies, bool IsOpen)
    {
        /// <summary>
        /// Copies stays empty where the cell has no living counter. A face counts as open when it
        /// is almost at full width, which leaves room for a turn that is just ending.
        /// </summary>
        public static Cell Of(CardPackCardUI cell) =>
            new(
                cell.Id,
                cell.SceneObject.GetBelow<CardUI>()?.NextExp is var count && count.IsAlive() ? count.Text : "",
                cell.SceneObject.FindBelow("Face")!.Transform.LocalScale.X > 0.9f);
    }
}
