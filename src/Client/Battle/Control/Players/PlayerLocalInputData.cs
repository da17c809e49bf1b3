/*
 * Turns touches on the hand and on the field into a chosen card, a preview on the ground and at
 * last a request to create the unit. Hand events choose or carry a card, ground events point with
 * it; both meet in ShowUnit, which previews, and Deploy, which ends in Accept, in Refuse or in
 * dropping the choice. These steps share SelectCardId, the two flags and the last hit, so handlers
 * that call Deploy clear their flags after it.
 */
namespace Qel.Client.App;

/// <summary>What the player is doing with one card of his hand.</summary>
public sealed class PlayerLocalInputData(PlayerLocal playerLocal)
{
    private readonly PlacementPreview _preview = new();
    private readonly GroundInputFilter _groundInputFilter = new();
    /// <summary>
    /// Null while no filter is set: then nobody is told of the touches, and IsWanted accepts every
    /// cell.
    /// </summary>
    private PlayerInputFilter? _playerInputFilter;

    /// <summary>The last place that the ground has offered for this touch.</summary>
    private Vector3? _lastHitPosition;

    /// <summary>How a card was placed.</summary>
    public enum DeployType
    {
        None,

        /// <summary>Chosen, and then put down by a touch on the field.</summary>
        Touch,

        /// <summary>Carried from the hand onto the field.</summary>
        Drag,
    }

    /// <summary>The chosen card; null for none.</summary>
    public CardBase.Data? SelectCardId { get; private set; }

    public bool IsDrag { get; private set; }

    /// <summary>A finger on the field puts the card down.</summary>
    public bool IsGroundInput { get; private set; }

    public int SelectMp => SelectCardId?.MstCardRecord?.Cost ?? 0;

    public void SetInputFilter(PlayerInputFilter filter) => _playerInputFilter = filter;

    public void RemoveInputFilter() => _playerInputFilter = null;

    /// <summary>Puts the card back into the hand.</summary>
    public void Release()
    {
        // Without a chosen card nothing happens at all: the flags stay and the filter isn't told.
        if (SelectCardId is not { } card)
            return;

        (IsGroundInput, IsDrag) = (false, false);
        _preview.Clear();
        playerLocal.PlayerDeck.ShowCard(card);
        Unselect(card);
        _playerInputFilter?.Deploy(false);
    }

    public void TouchStartEvent() => _playerInputFilter?.TouchStart();

    public void TouchDownEvent() => _playerInputFilter?.TouchDown();

    public void TouchUpEvent() => _playerInputFilter?.TouchUp();

    /// <summary>Chooses the card, or puts it back if it is chosen already.</summary>
    public void ClickEvent(CardBase.Data card)
    {
        // Cards are compared by MstCardEnum alone; with nothing chosen the left side is null, so
        // the card counts as new.
        var wasSelected = SelectCardId?.MstCardEnum == card.MstCardEnum;
        if (wasSelected)
            Release();
        else
            Select(card);
        Audio.Se.Play(Audio.SeConstants.se_tap);
    }

    public void StartDragEvent(CardBase.Data card)
    {
        if (IsDrag)
            return;

        IsDrag = true;
        // Dragging a card that is chosen already keeps the choice, where a click would put it
        // back.
        if (SelectCardId?.MstCardEnum != card.MstCardEnum)
            Select(card);
    }

    public void DragEvent(Gesture gesture)
    {
        if (IsDrag)
            ShowUnit(gesture);
    }

    public void EndDragEvent(Gesture gesture)
    {
        if (!IsDrag)
            return;

        // Runs while IsDrag is still true, because FindPlace passes it on and Refuse uses it to
        // decide whether the card goes back to the hand.
        Deploy(DeployType.Drag, gesture);
        IsDrag = false;
        // Refuse leaves its place here, which mustn't carry over into the next drag.
        _lastHitPosition = null;
    }

    public void GroundTouchStartEvent(Gesture gesture)
    {
        IsGroundInput = true;
        ShowUnit(gesture);
    }

    public void GroundClickEvent(Gesture gesture)
    {
        Deploy(DeployType.Touch, gesture);
        IsGroundInput = false;
    }

    public void GroundEndDragEvent(Gesture gesture)
    {
        Deploy(DeployType.Touch, gesture);
        (IsDrag, IsGroundInput) = (false, false);
    }

    private void Select(CardBase.Data card)
    {
        if (SelectCardId is { } other)
            playerLocal.PlayerDeck.StopSelectCard(other);
        SelectCardId = card;
        playerLocal.PlayerDeck.PlaySelectCard(card);
    }

    private void Unselect(CardBase.Data card)
    {
        playerLocal.PlayerDeck.StopSelectCard(card);
        SelectCardId = null;
    }

    /// <summary>
    /// Only buildings can take another size, from the mode's rule; without a rule record they count
    /// as 1 like other units.
    /// </summary>
    private static int CellsOf(CardBase.Data card) =>
        card.IsUnitTypeBuilding ? GameManager.Instance.GetMstModeRuleRecord()?.BuildingPlace1x1 ?? 1 : 1;

    private bool FindPlace(CardBase.Data card, Gesture gesture, out Vector3 place) => Ground.Instance.CheckDeploy(
        gesture.Position, CellsOf(card), card.IsActiveAreaAir, card.IsUnitTypeBuilding,
        isPlayer: true, IsDrag, out place, _lastHitPosition, _groundInputFilter);

    private void ShowUnit(Gesture gesture)
    {
        if (SelectCardId is not { } card)
            return;

        if (!_preview.HasModels)
            _preview.CreateModels(card);
        var isPlace = FindPlace(card, gesture, out var place);
        _lastHitPosition = isPlace ? place : null;
        if (isPlace)
        {
            playerLocal.PlayerDeck.HideCard(card);
            _preview.Show(card, place, CellsOf(card), playerLocal.GetMp(), playerLocal.CanPay(card));
        }
        else
        {
            playerLocal.PlayerDeck.ShowCard(card);
            _preview.Hide();
        }

        // A mere touch reports only when it has a place, and then false, since IsDrag is false; a
        // drag always reports, with true only over a wanted cell. IsWanted comes last, as place
        // means nothing without a hit.
        if (isPlace || IsDrag)
            _playerInputFilter?.Drag(isPlace && IsDrag && IsWanted(place));
    }

    private void Deploy(DeployType kind, Gesture gesture)
    {
        if (SelectCardId is not { } card)
            return;

        // Without a place even a touched card loses its choice, unlike in Refuse, where it stays
        // chosen for another try.
        if (!FindPlace(card, gesture, out var place))
        {
            _lastHitPosition = null;
            _preview.Clear();
            playerLocal.PlayerDeck.ShowCard(card);
            Unselect(card);
            _playerInputFilter?.Deploy(false);
        }
        else if (IsWanted(place) && playerLocal.CanPay(card))
        {
            Accept(kind, card, SnapToWanted(place));
        }
        else
        {
            Refuse(card, place);
        }
    }

    private void Accept(DeployType kind, CardBase.Data card, Vector3 place)
    {
        _lastHitPosition = null;
        _preview.Clear();
        playerLocal.PlayerDeck.HideCard(card);
        var cell = Ground.Instance.GetNearGrid(place);
        ServerMediator.Current.UnitCreateRequest(
            BattleLogicManager.Instance.TotalCounter, playerLocal.Playertype, card.MstCardEnum, (int)cell.X, (int)cell.Z);
        playerLocal.AddDeployRequest(card.MstCardEnum, new PendingDeploy(playerLocal, card, kind, place));
        Unselect(card);
        _playerInputFilter?.Deploy(true);
    }

    /// <summary>A card that was carried drops back; one that was chosen stays so.</summary>
    private void Refuse(CardBase.Data card, Vector3 place)
    {
        // Goes into the next FindPlace of a touched card; after a drag EndDragEvent clears it.
        _lastHitPosition = place;
        // A cell that the filter doesn't want ends here too, with the sound but without the
        // message.
        if (!playerLocal.CanPay(card))
            SayTooDear(place);
        _preview.Clear();
        playerLocal.PlayerDeck.ShowCard(card);
        Audio.Se.Play(Audio.SeConstants.se_cannot);
        // Release reports Deploy(false) itself, so the filter hears of the refusal once in either
        // case.
        if (IsDrag)
            Release();
        else
            _playerInputFilter?.Deploy(false);
    }

    private static void SayTooDear(Vector3 place)
    {
        var local = BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(BattleUiManager.CanvasType.Player, place);
        BattleUiManager.Instance.PlayIntoText(Message.Get(MstMessageEnum.NeedMpGauge), new(local, 0));
    }

    /// <summary>A tutorial may want one certain cell.</summary>
    private bool IsWanted(Vector3 place)
    {
        var cell = Ground.Instance.GetNearGrid(place);
        return _playerInputFilter?.IsDeploy((int)cell.X, (int)cell.Z) ?? true;
    }

    /// <summary>
    /// Shifts by whole cells and so keeps the offset inside the cell: with DeployPosX 7 and a place
    /// in cell 5, X grows by 2, while the height stays. Without a filter the place is returned as
    /// it is.
    /// </summary>
    private Vector3 SnapToWanted(Vector3 place)
    {
        if (_playerInputFilter is not { } filter)
            return place;

        var cell = Ground.Instance.GetNearGrid(place);
        return place + new Vector3(filter.DeployPosX - (int)cell.X, 0, filter.DeployPosZ - (int)cell.Z);
    }
}
