namespace Qel.Client.App;

/// <summary>The player's cards in rows that scroll sidewards, each with whether it can go into the deck that is edited.</summary>
public sealed partial class OwnUnitViewController : UnitFrameList
{
    private IReadOnlyList<CardData> _cardDatas = [];
    private DeckEditManager? _editManager;
    private SceneObject? _followed;

    /// <summary>A card is pulled out of the list.</summary>
    public event Action<OwnUnitFrame>? Lifted;

    /// <summary>It was let go over another card, or over none.</summary>
    public event Action<OwnUnitFrame?>? Dropped;

    /// <summary>How fast a held arrow scrolls in the end.</summary>
    public float MaxSpeed { get; private set; } = 90;

    /// <summary>The part of that speed that each frame adds.</summary>
    public float AccRatio { get; private set; } = 0.4f;

    public float DecelerationRate => UnitGrid.Deceleration;

    public ScrollView ScrollView => UnitGrid;

    public void SetEditManager(DeckEditManager editManager) => _editManager = editManager;

    /// <summary>Shows other cards where the list stands.</summary>
    public void SetCardData(IReadOnlyList<CardData> cards)
    {
        _cardDatas = cards;
        UnitGrid.SetMaxItemCount(cards.Count);
    }

    public void ForceUpdate() => UnitGrid.ForceUpdateItems();

    public void ForceResetPosition() => UnitGrid.ResetPosition();

    /// <summary>Brings a card into view and keeps the list there.</summary>
    public void Hold(long card)
    {
        UnitGrid.IsHorizontal = false;
        UnitGrid.Focus(Math.Max(0, _cardDatas.ToList().FindIndex(data => data.CardId == card)) / UnitGrid.MaxElementY);
    }

    /// <summary>It can be scrolled again.</summary>
    public void Free() => UnitGrid.IsHorizontal = true;

    /// <summary>Where a card shows just now.</summary>
    public OwnUnitFrame? Find(long card) =>
        UnitGrid.GetItemList()
            .Select(item => item.SceneObject.Get<OwnUnitFrame>()!) // the grid has made it
            .FirstOrDefault(frame => frame.Id == card && frame.SceneObject.IsActive);

    /// <summary>Lifts the card that the player has chosen, and no other.</summary>
    public void ShowPicked()
    {
        foreach (var item in UnitGrid.GetItemList())
            ShowPicked(item.SceneObject.Get<OwnUnitFrame>()!); // the grid has made it
    }

    public void ChangeScrollSpeed(float ratio, float max)
    {
        (AccRatio, MaxSpeed) = (ratio, max);
        _scrollSpeed.SetParams(ratio, max);
    }

    public void ChagneScrollDecelerationRate(float rate) => UnitGrid.Deceleration = rate;

    protected override void OnUpdate()
    {
        _scrollSpeed.Update();
        if (_scrollSpeed.NowSpeed != 0)
            UnitGrid.Velocity += new Vector2(_scrollSpeed.NowSpeed, 0);
        var (place, isLong) = (UnitGrid.HorizontalPosition, UnitGrid.Content.Width > UnitGrid.Width);
        _arrowL.IsShown = isLong && place > 0.01f;
        _arrowR.IsShown = isLong && place < 0.999f;
        FollowKeys();
    }

    private void Bind(OwnUnitFrame frame, int index)
    {
        if (_editManager.IfAlive() is not { } editor || _cardDatas.ElementAtOrDefault(index) is not { } data
            || MasterdataManager.Get<MstCardRecord>(data.CardId) is not { } card)
        {
            return;
        }

        SetCard(frame, card.Id, editor);
        frame.SetLockState(editor.Unlimited
            ? CardCalcurator.CheckCanUseVirtualDeck(card, editor.NowDeck)
            : CardCalcurator.CheckCanUseDeck(card, editor.NowDeck));
        frame.SetMasteryMode(editor.IsMasteryMode);
        ShowPicked(frame);
    }

    /// <summary>The choice belongs to the card, wherever the list shows it.</summary>
    private void ShowPicked(OwnUnitFrame frame) =>
        frame.ShowPicked(frame.Id == _editManager.IfAlive()?.PickedIn(DeckEditManager.UnitLocation.Own));

    /// <summary>Whoever goes on by keys needs to see the next card on either side.</summary>
    private void FollowKeys()
    {
        if (Selection.Current == _followed)
            return;

        _followed = Selection.Current;
        if (!Selection.IsByKeys || !_followed.IsAlive() || _followed.Parent != UnitGrid.Content.SceneObject)
            return;

        var (x, size, width) = (((Rect)_followed.Transform).AnchoredPosition.X, UnitGrid.ItemSize, UnitGrid.Width);
        var place = Math.Clamp(UnitGrid.AnchoredPosition, size - x, Math.Max(size, width - 2 * size) - x);
        UnitGrid.AnchoredPosition = Math.Clamp(place, Math.Min(0, width - UnitGrid.Content.Width), 0);
    }
}
