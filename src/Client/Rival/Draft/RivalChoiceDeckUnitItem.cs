namespace Qel.Client.App;

/// <summary>A place of the deck that is picked, or a card on offer for it.</summary>
public sealed class RivalChoiceDeckUnitItem : QelElement
{
    private readonly OwnUnitFrame _unitCard = new() { Anchor = Anchor.UpperCenter };
    private readonly Image _emptyFrameRoot = new(Art.Hollow)
    {
        Anchor = Anchor.UpperCenter, Width = CardUI.CardWidth, Height = CardUI.CardHeight,
    };
    private readonly Image _emptyFrameEff = new(Art.SlipChosen)
    {
        Anchor = Anchor.UpperCenter, Y = 5,
        Width = CardUI.CardWidth + 10, Height = CardUI.CardHeight + 10, IsShown = false,
        With = [new ClipPlayer { Clips = [Motions.Pulse(0.04f, 1)] }],
    };
    private Action<RivalChoiceDeckUnitItem>? _touchCallback;

    public RivalChoiceDeckUnitItem()
    {
        (Width, Height) = (_unitCard.Width, CardUI.CardHeight + 8);
        Children = [_emptyFrameRoot, _emptyFrameEff, _unitCard];
        _unitCard.AddButtonCallback(_ => _touchCallback?.Invoke(this), UnitFrame.TouchState.Click);
        _unitCard.SetHoldCallback(ShowUnitInfo);
    }

    public enum ItemType
    {
        MyDeck,
        ChoiceDeck,
    }

    /// <summary>-1 for none.</summary>
    public long CardId { get; private set; } = -1;

    public int Level { get; private set; }

    public int Cost { get; private set; }

    public int Index { get; private set; }

    /// <summary>Forgets the card that it had.</summary>
    public void Init(ItemType type, int index, Action<RivalChoiceDeckUnitItem> touchCallback)
    {
        CardId = -1;
        Cost = 0;
        Index = index;
        _touchCallback = touchCallback;
        _unitCard.SetPreventDeselectCallback(type == ItemType.ChoiceDeck);
        (_unitCard.IsShown, _emptyFrameRoot.IsShown) = (false, true);
        SetSelectingEffect(false);
    }

    public void SetUnit(long cardId, int level)
    {
        (CardId, Level) = (cardId, level);
        Cost = MasterdataManager.Get<MstCardRecord>(cardId)?.Cost ?? Cost;
        _unitCard.IsShown = true;
        _unitCard.SetCard(cardId, level);
        _unitCard.HideDetail();
    }

    public void SetTower(TowerData tower) => SetUnit(tower.TowerId, tower.Level);

    public void SetCard(CardData card) => SetUnit(card.CardId, card.Level);

    /// <summary>Shows that the next card comes here.</summary>
    public void SetSelectingEffect(bool isOn, bool withEmptyFrame = false)
    {
        if (_emptyFrameEff.IsShown == isOn)
            return;

        _emptyFrameEff.IsShown = isOn;
        if (withEmptyFrame)
            _emptyFrameRoot.IsShown = isOn;
    }

    /// <summary>Another one was tapped.</summary>
    public void DeselectCurChoice()
    {
        _unitCard.SetPreventDeselectCallback(false);
        _unitCard.Drop();
        _unitCard.ShowPicked(false);
        _unitCard.SetPreventDeselectCallback(true);
    }

    public void ShowUnitInfo(OwnUnitFrame frame) => HomeDialogManager.Instance.ShowUnitInfoDialogChoice(CardId, Level);
}
