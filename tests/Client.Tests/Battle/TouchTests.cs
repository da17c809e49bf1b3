using System.Numerics;
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Client.Tests.Battle;

/// <summary>The whole scene of a battle, played by mouse.</summary>
public sealed partial class TouchTests : World, AssetManager.ILoadSelector, IBattleTables
{
    private static readonly MasterTables _master = MasterTables.Load();

    private readonly Vector2 _field;

    public TouchTests()
    {
        Startup.Run(NewPlayer.Create());
        BattleMaster.Tables = this;
        AssetManager.Instance.LoadSelectors.Add(this);
        Scenes.Load(SceneNames.Game);
        for (var frame = 0; !GameSequence.Instance.IsDuringaBattle && frame < 300; frame++)
            Step();
        // A strike of an enemy star would break off a draw.
        BattleLogicManager.Instance.SetDebugFlag(BtlLogicEnum.DEBUG_FLAG_TYPE.Dbg_CpuStop, true);
        Step(150);
        _field = OnScreen(GameCamera.Instance.Camera, new(4, 0, -1));
    }

    private static PlayerManager Players => PlayerManager.Instance;

    private static BattleBookKeepData Book => GameManager.Instance.BattleBookKeepData;

    IMasterRecord[] IBattleTables.Get(Type recordType) => _master.Get(recordType);

    IAssetLoader? AssetManager.ILoadSelector.Select<T>(IAssetAddress address) =>
        typeof(T) == typeof(SceneTemplate) ? new EmptyModels() : null;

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
    public void Who_changes_his_mind_keeps_his_card()
    {
        var card = CheapestCard();
        Drag(card, card + new Vector2(0, 40)); // let go over the hand
        Tap(card, PointerButton.Right);
        Assert.False(Players.IsCardSelect());
        Tap(card);
        Tap(card, PointerButton.Right); // anywhere
        Tap(_field);
        Step(30);

        Assert.Empty(ServerMediator.Current.OrderList);
        Assert.False(Players.IsCardSelect());
    }

    [Fact]
    public void A_card_that_finds_no_room_comes_back()
    {
        var logic = BattleLogicManager.Instance;
        logic.SetDebugFlag(BtlLogicEnum.DEBUG_FLAG_TYPE.Dbg_UnitInvincible, true);
        for (var (card, refusals) = (0, 0); refusals < 6; card++)
        {
            if (logic.LogicRegistDisposition(Me, 1000 + card, MstCardEnum.KNIGHTWHITE, 12, 2) == 0)
                continue;

            refusals++;
            Step(10);
        }

        Drag(CheapestCard(), _field);
        Assert.NotEqual(0, Players.GetUseMp(Me));
        Step(30);

        Assert.Equal(ServerOrder.OrderState.Failed, Assert.Single(ServerMediator.Current.OrderList).State);
        Assert.Equal((0, 0), (Players.GetUseMp(Me), Book.DragDeployCount));
        Drag(CheapestCard(), _field);
        Assert.Equal(2, ServerMediator.Current.OrderList.Count);
    }

    private static Vector2 OnScreen(Camera camera, Vector3 place)
    {
        var screen = camera.WorldToScreen(place);
        return new(screen.X, screen.Y);
    }

    private static Vector2 CheapestCard()
    {
        var cards = BattleLogicManager.Instance.GetCards(Me).Take(4).ToList();
        return CardAt(cards.IndexOf(cards.MinBy(card => card.MstCardRecord!.Cost)!));
    }

    private static Vector2 CardAt(int place) => OnScreen(BattleUiManager.Instance.GetCamera(), Players.GetCardPosition(Me, place));

    private static void Tap(Vector2 place, PointerButton button = PointerButton.Left)
    {
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = place, Button = button });
        Step(2);
        Input.Feed(new InputEvent(InputKind.PointerUp) { Position = place, Button = button });
        Step(2);
    }

    private static void Drag(Vector2 from, Vector2 to)
    {
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = from });
        for (var step = 1; step <= 5; step++)
        {
            Step();
            Input.Feed(new InputEvent(InputKind.PointerMove) { Position = Vector2.Lerp(from, to, step / 5f) });
        }

        Step(2);
        Input.Feed(new InputEvent(InputKind.PointerUp) { Position = to });
        Step(2);
    }

    private sealed class EmptyModels : AssetLoader
    {
        public override object Result => new SceneTemplate(() => new SceneObject(Path[(Path.LastIndexOf('/') + 1)..]));

        public override void Load(string path) => (Path, Status) = (path, LoadStatus.Complete);

        public override void LoadAsync(ILoadState state)
        {
            Load(state.Address.Path);
            CompleteLoad();
        }
    }
}
