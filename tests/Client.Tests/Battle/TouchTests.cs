/*
 * Plays cards from the hand with mouse and keys in a running battle. The constructor loads the
 * game scene, waits for the battle to begin and stops the computer's play, so that tests start
 * from a quiet field. A test usually taps or drags from a card's place to _field and then compares
 * the mediator's orders, the mana held back and the counters in Book. Mana is held back when a
 * card is put down and let go once its order has succeeded or failed; only success is counted in
 * Book.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Master;

namespace Qel.Client.Tests.Battle;

/// <summary>The whole scene of a battle, played by mouse.</summary>
public sealed partial class TouchTests : PlayedBattle
{
    private readonly Vector2 _field;

    public TouchTests()
    {
        Scenes.Load(SceneNames.Game);
        StepUntil(() => GameSequence.Instance.IsDuringaBattle);
        // A strike of an enemy star would break off a draw.
        BattleLogicManager.Instance.SetDebugFlag(BtlLogicEnum.DEBUG_FLAG_TYPE.Dbg_CpuStop, true);
        Step(150);
        // Projected after the frames above, as a screen point holds only for the camera's place at
        // that time.
        _field = OnScreen(GameCamera.Instance.Camera, new(4, 0, -1));
    }

    private static PlayerManager Players => PlayerManager.Instance;

    private static BattleBookKeepData Book => GameManager.Instance.BattleBookKeepData;

    [Fact]
    public void A_card_is_dragged_onto_the_field()
    {
        var card = CheapestCard();
        Drag(card, _field);

        var order = Assert.IsType<ServerOrderUnitSpawnLocal>(Assert.Single(ServerMediator.Current.OrderList), exactMatch: false);
        Assert.InRange(order.X, 15, 17);
        Assert.NotEqual(0, Players.GetUseMp(GameManager.Instance.MyPlayerType));
        Step(30);
        Assert.Equal(ServerOrder.OrderState.Success, order.State);
        Assert.Equal((1, 0, 0), (Book.DragDeployCount, Book.TouchDeployCount, Players.GetUseMp(GameManager.Instance.MyPlayerType)));
    }

    /// <summary>The next card comes only after a wait, so the others leave empty places.</summary>
    [Fact]
    public void Cards_in_quick_succession_are_all_carried_out()
    {
        // Full mana, so that cost stops none of the three cards.
        BattleLogicManager.Instance.SetDebugFlag(BtlLogicEnum.DEBUG_FLAG_TYPE.Dbg_HomeMana_Max, true);
        Step(10);
        for (var place = 0; place < 3; place++)
            Drag(CardAt(place), _field);
        Step(15);

        Assert.Equal((3, 0), (Book.DragDeployCount, Players.GetUseMp(Me)));
    }

    [Fact]
    public void A_card_is_chosen_by_a_tap_and_put_down_by_another()
    {
        Tap(CheapestCard());
        Assert.True(Players.IsCardSelect());
        Tap(_field);
        Step(30);

        Assert.Equal((0, 1), (Book.DragDeployCount, Book.TouchDeployCount));
        Assert.False(Players.IsCardSelect());
    }

    [Fact]
    public void Number_keys_choose_cards_but_close_no_window()
    {
        Hand.Press(Key.Number1);
        Step(5);
        Assert.True(Players.IsCardSelect());
        Hand.Press(Key.Number1);
        Hand.Press(Key.Escape);
        Step(30);
        // With the window open the key must neither choose a card nor close the window.
        Hand.Press(Key.Number1);
        Step(30);

        Assert.True(DialogManager.IsOpen());
        Assert.False(Players.IsCardSelect());
    }

    [Fact]
    public void Who_changes_his_mind_keeps_his_card()
    {
        var card = CheapestCard();
        Drag(card, card + new Vector2(0, 40)); // let go over the hand
        Tap(card, PointerButton.Right);
        Assert.False(Players.IsCardSelect());
        Tap(card);
        Tap(card, PointerButton.Right); // anywhere
        // This tap would put down a card that was still chosen.
        Tap(_field);
        Step(30);

        Assert.Empty(ServerMediator.Current.OrderList);
        Assert.False(Players.IsCardSelect());
    }

    /// <summary>And can be taken again when the lesson gives it back.</summary>
    [Fact]
    public void A_card_that_a_lesson_takes_away_leaves_the_finger()
    {
        var card = CheapestCard();
        Hand.PressAt(card);
        Hand.MoveTo(_field);
        Step(5);
        Assert.True(Players.IsCardSelect());
        Enable(false);
        Assert.False(Players.IsCardSelect());

        // This release must order nothing: the single order at the end belongs to the later drag.
        Hand.Release(_field);
        Enable(true);
        Drag(card, _field);
        Assert.Single(ServerMediator.Current.OrderList);

        static void Enable(bool value)
        {
            // The four places of the hand, as many as CheapestCard looks at.
            for (var slot = 0; slot < 4; slot++)
                Players.SetEnableCard(Me, slot, value);
            Step(5);
        }
    }

    [Theory]
    [InlineData(13, 1)] // on the fence
    [InlineData(14.5f, 0)]
    [InlineData(-14.5f, 0)]
    public void A_card_dropped_beside_the_field_goes_back_to_the_hand(float x, int orders)
    {
        Drag(CheapestCard(), OnScreen(GameCamera.Instance.Camera, new(x, 0, -2)));
        Assert.Equal(orders, ServerMediator.Current.OrderList.Count);
        Assert.False(Players.IsCardSelect());
    }

    [Fact]
    public void A_card_that_finds_no_room_comes_back()
    {
        var logic = BattleLogicManager.Instance;
        // Units that can't die keep their room, so the field around the cell fills up for good.
        logic.SetDebugFlag(BtlLogicEnum.DEBUG_FLAG_TYPE.Dbg_UnitInvincible, true);
        // Each try has a number of its own. Accepted units follow one another without a frame
        // between; after a refusal 10 frames pass, and if there is room again, more units go in
        // before the next refusal.
        for (var (card, refusals) = (0, 0); refusals < 6; card++)
        {
            if (logic.LogicRegistDisposition(Me, 1000 + card, MstCardEnum.KNIGHTWHITE, 12, 2) == 0)
                continue;

            refusals++;
            Step(10);
        }

        Drag(CheapestCard(), _field);
        // The card is still played although the field is full: the order goes out and its cost is
        // held until the answer comes.
        Assert.NotEqual(0, Players.GetUseMp(Me));
        Step(30);

        Assert.Equal(ServerOrder.OrderState.Failed, Assert.Single(ServerMediator.Current.OrderList).State);
        Assert.Equal((0, 0), (Players.GetUseMp(Me), Book.DragDeployCount));
        Drag(CheapestCard(), _field);
        // The failed order stays in the list, so 2 means that a card could be played again.
        Assert.Equal(2, ServerMediator.Current.OrderList.Count);
    }
}
