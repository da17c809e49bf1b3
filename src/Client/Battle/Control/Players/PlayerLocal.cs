/*
 * Turns gestures on cards and ground into choices, and keeps placements until the simulation
 * settles them. Init pairs each hand card with a PlayerLocalInputData and subscribes to the cards,
 * the deck, the ground and Gestures; OnDestroy leaves Gestures again. AddDeployRequest files a
 * PendingDeploy under its card. CompleteDeploys finishes it once the deck's update no longer lists
 * that card, while RefuseDeploy, ResetBattleObject and ReleaseInputData undo it. Gestures count
 * for nothing while IsInput holds.
 */
namespace Qel.Client.App;

/// <summary>The player at this device: his touches on cards and on the field become placements.</summary>
public sealed class PlayerLocal(PlayerBase.PlayerPosition position) : PlayerBase(PlayerRole.Local, position)
{
    /// <summary>
    /// Filled in Init from the hand's card objects; what changes later is the state within each
    /// value, not the pairs.
    /// </summary>
    private readonly Dictionary<CardBase, PlayerLocalInputData> _inputDataList = [];
    private readonly Dictionary<MstCardEnum, PendingDeploy> _requestDictionary = [];

    /// <summary>MP that a card may still lack when it is placed: they will be there when the simulation gets it.</summary>
    public float ShortcostBorder { get; private set; } = 0.95f;

    /// <summary>The local player's hand is always seen.</summary>
    public PlayerDeck PlayerDeck => (PlayerDeck)Deck;

    public MpGauge MpGauge => (MpGauge)MpGaugeBase;

    /// <summary>The player does something else.</summary>
    private static bool IsInput => BattleUiManager.Instance.GetInputStateType()
        is BattleUiManager.InputStateType.Draw or BattleUiManager.InputStateType.Dialog or BattleUiManager.InputStateType.Chat;

    /// <summary>
    /// A lazy query: it reads the inputs anew at each use, so code that changes them while walking
    /// it takes a copy first.
    /// </summary>
    private IEnumerable<PlayerLocalInputData> Selected => _inputDataList.Values.Where(data => data.SelectCardId is not null);

    public override void Init(PlayerType playerType)
    {
        // The base binds Deck and MpGaugeBase, which the lines below reach through PlayerDeck, so
        // it must run first.
        base.Init(playerType);
        // Without a rule record the border keeps its default of 0.95.
        ShortcostBorder = MasterdataManager.Get<MstBattleRuleRecord>(ServerMediator.Current.GetBattleRuleId())?.ShortcostBorder
            ?? ShortcostBorder;
        foreach (var card in PlayerDeck.GetHandCardList())
            Listen(card, _inputDataList[card] = new(this));
        PlayerDeck.UpdateCardEvent += CompleteDeploys;
        ListenToGround();
        Gestures.TouchStarted += CancelBySecond;
    }

    public override void UpdateBattle(float deltaTime)
    {
        if (IsInput)
        {
            // A window that has opened meanwhile takes the end of a drag.
            OnSuspend();
            return;
        }

        base.UpdateBattle(deltaTime);
        // Choices of 3 and 5 make 8, unless Most is lower. With 8 MP the gauge marks 8, with 7.9
        // it marks nothing; ShortcostBorder doesn't help here as it does in CanPay.
        var cost = Math.Min(_inputDataList.Values.Sum(data => data.SelectMp), MpGaugeBase.Most);
        MpGauge.SetSelectMp(GetMp() >= cost ? cost : 0);
        // Taken once, since the query would otherwise run again for the count and for both
        // questions to the grid.
        var cards = Selected.Select(data => data.SelectCardId!).ToArray(); // selected ones have a card
        if (Ground.Instance.EnableTouch && cards.Length > 0)
            Ground.Instance.ShowGrid(cards.Any(card => card.IsActiveAreaAir), cards.Any(card => card.IsUnitTypeBuilding));
        else
            Ground.Instance.HideGrid();
    }

    public override bool IsCardSelect() => _inputDataList.Values.Any(data => data.SelectMp >= 1);

    /// <summary>A card that can't be taken any more goes back, also from under the player's finger.</summary>
    public override void SetEnableCard(int index, bool value)
    {
        base.SetEnableCard(index, value);
        // This goes by EnableDrag over the whole hand, not by the index, so it must come after the
        // base has set the flag.
        foreach (var (card, data) in _inputDataList.Where(input => !input.Key.EnableDrag))
        {
            card.ClearInput();
            data.Release();
        }
    }

    public override void SetInputFilter(PlayerInputFilter value)
    {
        foreach (var data in _inputDataList.Values)
            data.SetInputFilter(value);
    }

    public override void RemoveInputFilter()
    {
        foreach (var data in _inputDataList.Values)
            data.RemoveInputFilter();
    }

    /// <summary>At the end of the battle nothing stays on the field that the simulation hasn't placed.</summary>
    public override void ReleaseInputData()
    {
        Release(_inputDataList.Values);
        UndoDeploys();
    }

    public override void OnFocus(bool hasFocus)
    {
        if (!hasFocus)
            OnSuspend();
    }

    /// <summary>
    /// A card that was chosen but isn't being dragged stays chosen.
    /// </summary>
    public override void OnSuspend() => Release(_inputDataList.Values.Where(data => data.IsDrag));

    public override void OnDestroy()
    {
        // The event belongs to Gestures, not to this player; left subscribed, it would go on
        // calling him after the battle.
        Gestures.TouchStarted -= CancelBySecond;
        _inputDataList.Clear();
        _requestDictionary.Clear();
    }

    /// <summary>The card goes back into the hand.</summary>
    public override void RefuseDeploy(MstCardEnum card)
    {
        // A card with no pending placement is passed over in silence, so a second refusal neither
        // undoes twice nor plays the sound.
        if (!_requestDictionary.Remove(card, out var deploy))
            return;

        deploy.Undo();
        Audio.Se.Play(Audio.SeConstants.se_cannot);
    }

    /// <summary>The simulation has run anew: what it hasn't carried out lies in the hand again.</summary>
    public override void ResetBattleObject()
    {
        base.ResetBattleObject();
        UndoDeploys();
    }

    /// <summary>
    /// A card that costs 4 can be placed from 3.05 MP on, with a border of 0.95. A card without a
    /// record costs 0.
    /// </summary>
    public bool CanPay(CardBase.Data card) => (card.MstCardRecord?.Cost ?? 0) - ShortcostBorder <= GetMp();

    /// <summary>
    /// One placement is held per card; while it waits, TryAdd leaves it in place.
    /// </summary>
    internal void AddDeployRequest(MstCardEnum card, PendingDeploy deploy) => _requestDictionary.TryAdd(card, deploy);

    private static void Release(IEnumerable<PlayerLocalInputData> inputs)
    {
        // The copy settles who is meant before the first release changes what the callers' queries
        // test.
        foreach (var data in inputs.ToArray())
            data.Release();
    }

    private void UndoDeploys()
    {
        foreach (var deploy in _requestDictionary.Values)
            deploy.Undo();
        _requestDictionary.Clear();
    }

    private void Listen(CardBase card, PlayerLocalInputData data)
    {
        card.TouchStartEvent += (_, _) => Do(data.TouchStartEvent);
        card.TouchDownEvent += (_, _) => Do(data.TouchDownEvent);
        card.TouchUpEvent += (_, _) => Do(data.TouchUpEvent);
        card.ClickEvent += (_, touched) => Do(() => Click(data, touched));
        card.StartDragEvent += (_, touched) => Do(() => StartDrag(data, touched));
        card.DragEvent += (gesture, _) => Do(() => data.DragEvent(gesture));
        card.EndDragEvent += (gesture, _) => Do(() => data.EndDragEvent(gesture));
    }

    private void ListenToGround()
    {
        var ground = Ground.Instance;
        // The start of a touch goes to each selected input, the later events only to those with
        // IsGroundInput, and dragging and its end only to those with IsDrag as well.
        ground.TouchStartEvent += gesture => Do(() => TouchGround(gesture));
        ground.ClickEvent += gesture => OnGround(_ => true, data => data.GroundClickEvent(gesture));
        ground.StartDragEvent += _ => OnGround(_ => true, data => data.StartDragEvent(data.SelectCardId!)); // OnGround takes selected ones
        ground.DragEvent += gesture => OnGround(data => data.IsDrag, data => data.DragEvent(gesture));
        ground.EndDragEvent += gesture => OnGround(data => data.IsDrag, data => data.GroundEndDragEvent(gesture));
    }

    private static void Do(Action act)
    {
        // Asked when the event arrives, not when it is subscribed, so a window that opens later
        // still blocks it.
        if (!IsInput)
            act();
    }

    private void Click(PlayerLocalInputData data, CardBase card)
    {
        // While another finger drags or works on the ground, a click changes nothing; the same
        // goes for a card that holds no data.
        if (_inputDataList.Values.Any(other => other.IsDrag || other.IsGroundInput) || card.GetData() is not { } chosen)
            return;

        data.ClickEvent(chosen);
        // The clicked card is chosen first and then spared here, so a click leaves no second
        // choice standing.
        Release(Selected.Where(other => other != data));
    }

    private void StartDrag(PlayerLocalInputData data, CardBase card)
    {
        if (card.GetData() is not { } chosen)
            return;

        data.StartDragEvent(chosen);
        // Unlike a click, a drag spares other cards that are being dragged or used on the ground,
        // so several fingers can place at once.
        Release(Selected.Where(other => other != data && !other.IsDrag && !other.IsGroundInput));
    }

    /// <summary>The right button takes back every choice, wherever it goes down.</summary>
    private void CancelBySecond(Gesture gesture)
    {
        // With nothing chosen there is no sound either.
        if (!gesture.IsSecond || IsInput || !Selected.Any())
            return;

        Release(Selected);
        Audio.Se.Play(Audio.SeConstants.se_tap);
    }

    private void TouchGround(Gesture gesture)
    {
        if (gesture.IsSecond)
            return;

        // What an earlier touch left behind goes first; Selected is read only afterwards and so
        // sees the state after the release.
        Release(_inputDataList.Values.Where(data => data.IsDrag || data.IsGroundInput));
        foreach (var data in Selected.ToArray())
            data.GroundTouchStartEvent(gesture);
    }

    private void OnGround(Func<PlayerLocalInputData, bool> isMeant, Action<PlayerLocalInputData> act)
    {
        if (IsInput)
            return;

        foreach (var data in Selected.Where(data => data.IsGroundInput && isMeant(data)).ToArray())
            act(data);
    }

    /// <summary>A card that has left the hand was carried out.</summary>
    private void CompleteDeploys(IReadOnlyList<CardBase.Data> cards)
    {
        // If A and B are pending and the new hand lists B but not A, A is completed and B goes on
        // waiting. The copy lets entries be removed during the loop.
        foreach (var (card, deploy) in _requestDictionary.ToArray())
        {
            if (cards.Any(other => other.MstCardEnum == card))
                continue;

            deploy.Complete();
            _requestDictionary.Remove(card);
        }
    }
}
