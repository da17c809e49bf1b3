/*
 * Places single cells and one popup without their pages and checks the texts they show and the
 * callbacks they send. The constructor gives each test a new player and the full master data.
 * Tests change the player's items or cards where needed, place an element, fill it and read its
 * labels through TextsOf. The last two tests also pass frames and feed pointer or key events,
 * since there the order and the timing count.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;
using State = Qel.Client.App.UnitFrame.TouchState;

namespace Qel.Client.Tests;

/// <summary>How things and cards show in lists and popups.</summary>
public sealed class CellTests : World
{
    public CellTests()
    {
        Startup.Run(NewPlayer.Create());
        MasterdataManager.Fill(MasterTables.Load().Get);
        DataManager.Instance.InitSettingId();
    }

    /// <summary>
    /// A limit is shown only if it is asked for and the item has one; FREEGOLD has none, so its row
    /// falls back to the range. Equal ends give a single number. A most of -1 means no range, and
    /// only then does the x appear, though it is asked for in each row.
    /// </summary>
    [Theory]
    [InlineData(MstItemEnum.OPENTICKET, 3, 7, true, "3 / 100")] // its limit counts, not the range
    [InlineData(MstItemEnum.FREEGOLD, 3, 7, true, "3～7")]
    [InlineData(MstItemEnum.FREEGOLD, 4, 4, false, "4")]
    [InlineData(MstItemEnum.FREEGOLD, 9, -1, false, "x9")]
    public void Numbers_of_things_have_their_form(MstItemEnum item, int count, int most, bool showsLimit, string text)
    {
        var cell = Place(ItemUI.MakeReward());
        cell.Set(MasterdataManager.Get<MstItemRecord>((long)item)!, count, most, x: true, showsLimit);
        Assert.Equal(text, cell.Num!.Text);
    }

    /// <summary>Bought and given money is one to the player, until he asks for more.</summary>
    [Theory]
    [InlineData(MstItemEnum.GOLD, "x112", false)]
    [InlineData(MstItemEnum.FREECRYSTAL, "x170", true)]
    [InlineData(MstItemEnum.OPENTICKET, "3 / 100", false)]
    public void A_line_of_the_inventory_counts_money_together(MstItemEnum item, string text, bool hasDetails)
    {
        // The amounts make the sums plain: 100 + 12 = 112 for gold and 120 + 50 = 170 for
        // crystals. The sum is the same whether the line is opened with the bought or the given
        // kind.
        ItemDataModel[] held =
        [
            Held(MstItemEnum.GOLD, 100), Held(MstItemEnum.FREEGOLD, 12), Held(MstItemEnum.CRYSTAL, 120),
            Held(MstItemEnum.FREECRYSTAL, 50), Held(MstItemEnum.OPENTICKET, 3),
        ];
        // The line gets only one item, so the other half of the sum has to come from the user's
        // items, which must be set first.
        DataManager.Instance.User!.Items = held;
        var line = Place(new ItemInfoUI(ItemInfoUI.UsageObjective.Inventory));
        line.InventoryUpdate(0, held.First(each => each.ItemId == (int)item));
        Assert.Contains(text, TextsOf(line));
        // Only crystals have a button for details; gold is summed up without one.
        Assert.Equal(hasDetails, line.SceneObject.GetAllBelow<OvButton>().Count > 0);

        static ItemDataModel Held(MstItemEnum item, int count) => new() { ItemId = (int)item, ItemCount = count };
    }

    /// <summary>
    /// A received level leads to the next one, with the count back at 0, while a level still being
    /// worked on stays. After level 5 there is no next, so its full count remains.
    /// </summary>
    [Theory]
    [InlineData(0, 0, NicePlayRewardState.None, 1, "0/1")] // nobody has begun
    [InlineData(2, 3, NicePlayRewardState.Challenging, 2, "3/5")]
    [InlineData(2, 5, NicePlayRewardState.Received, 3, "0/20")] // the next one begins anew
    [InlineData(5, 100, NicePlayRewardState.Received, 5, "100/100")] // there is none after it
    public void A_nice_play_shows_the_level_that_it_is_at(byte level, int count, NicePlayRewardState state, int shown, string progress)
    {
        var card = MasterdataManager.Get<MstCardRecord>((long)MstCardEnum.ALICE)!;
        DataManager.Instance.User!.Cards!.First(own => own.CardId == card.Id).Level = 20;
        var cell = Place(new NiceplayMissionData());
        // Level 0 stands for a player without any record, which is passed as null.
        cell.Show(card, NicePlayGoal.Find(
            card.GetNicePlay(MstNiceplaySettingnumEnum.FIRST_NICE),
            level == 0 ? null : new() { NicePlayLevel = level, CrntCount = count, State = state }));
        Assert.Equal(shown, cell.Goal!.Row.Level);
        Assert.Contains(progress, TextsOf(cell));
    }

    [Fact]
    public void A_cell_tells_how_it_is_touched()
    {
        var (frame, told, finger) = (Place(new UnitFrame()), new List<State>(), new PointerEvent(0));
        // One callback for each state writes into the same list, so the list shows which were
        // called and in which order.
        foreach (var state in Enum.GetValues<State>())
            frame.AddButtonCallback(_ => told.Add(state), state);
        Step();
        Tap(isClick: true);
        Assert.Equal([State.Touch, State.Release, State.Click], told);
        Tap(isClick: true); // it was chosen
        Assert.Equal([State.Touch, State.Release, State.Deselect], told);
        Tap(isClick: false); // the finger has left it
        Assert.Equal([State.Touch, State.Release], told);
        // With both touch and release held back, the click isn't told either.
        frame.SetPreventTouchCallback(true);
        frame.SetPreventReleaseCallback(true);
        Tap(isClick: true);
        Assert.Empty(told);

        // Empties the list first, so that each check sees one tap alone. The click comes after the
        // release, and leaving it out plays a finger that was lifted elsewhere.
        void Tap(bool isClick)
        {
            told.Clear();
            frame.OnPointerDown(finger);
            Step(3);
            frame.OnPointerUp(finger);
            if (isClick)
                frame.OnPointerClick(finger);
            Step(3);
        }
    }

    /// <summary>Gold that came in place of a card is told on the card.</summary>
    [Fact]
    public void A_popup_shows_five_rewards_until_it_is_tapped_away()
    {
        var cards = new[]
        {
            MstCardEnum.MOUSE, MstCardEnum.ALICE, MstCardEnum.WOLFPOP,
            MstCardEnum.GRYPHON, MstCardEnum.TRUMPARC, MstCardEnum.KNIGHTWHITE,
        };
        // The gold names MOUSE as the card it was given for, so its amount is expected as a badge
        // and not as an icon of its own.
        var sold = new ItemModel { ItemType = MstItemTypeEnum.ITEM, ItemId = (int)MstItemEnum.FREEGOLD, ItemCount = 300 };
        sold.SetAutoSaleTargetItemId((long)MstCardEnum.MOUSE);
        var popup = Place(new ComItemGet());
        popup.ItemInit(new()
        {
            ItemList =
            [
                sold,
                .. cards.Select(card => new ItemModel { ItemType = MstItemTypeEnum.CARD, ItemId = (int)card, ItemCount = 1 }),
            ],
        });
        Step(60);
        var icons = Components.All<ComItemIcon>().Count;
        var badges = Components.All<Label>().Cast<Label>().Count(label => label.Text == "x300" && label.SceneObject.IsActive);
        // Seven entries go in, six cards and the gold, but only five icons show at a time, and one
        // of them carries the badge.
        Assert.Equal((5, 1), (icons, badges));
        // The back key is refused while the popup is up, yet the Escape fed below closes it like a
        // tap.
        Assert.False(BackKey.Push());

        Step(90);
        Assert.True(popup.IsAlive()); // it waits
        // One frame of the greatest length must not fade the waiting popup, so all its panels are
        // still opaque.
        GameLoop.Step(Time.LongestDelta);
        Assert.All(popup.SceneObject.GetAllBelow<Panel>(), panel => Assert.Equal(1, panel.Alpha, 0.01));
        Input.Feed(new InputEvent(InputKind.KeyDown) { Key = Key.Escape });
        Step(60);
        Assert.False(popup.IsAlive());
        // The popup must give back its ban on the back key when it goes.
        Assert.Equal(0, HomeSequence.ShowBanBackKeyRequester());
    }

    private static HashSet<string> TextsOf(Element element) => [.. element.SceneObject.GetAllBelow<Label>().Select(label => label.Text)];
}
