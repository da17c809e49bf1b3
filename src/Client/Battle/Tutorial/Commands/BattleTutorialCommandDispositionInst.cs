/*
 * Waits until the player has deployed the card of one hand slot on one cell of the grid. InitMst
 * sets an input filter and an arrow, and the filter's events drive both: touches and drags move
 * the arrow between its states, an accepted deploy sets the success. Update keeps the player's
 * side running meanwhile. The wait ends with that success or once it is hopeless, and Finish takes
 * filter and arrow away again.
 */
namespace Qel.Client.App;

/// <summary>Waits until the player has carried a card to a certain place, and shows him how.</summary>
public sealed class BattleTutorialCommandDispositionInst : BattleTutorialCommandBase
{
    private readonly PlayerInputFilter _playerInputFilter = new() { DeployPosAddRange = 1 };
    private BattleTutorialArrow? _goArrow;
    private MstCardEnum _card;
    private int _slot;
    private bool _success;

    /// <summary>
    /// It can't be done any more: the battle is over,
    /// the card is gone, or time stands still and none comes.
    /// </summary>
    private bool IsHopeless => Logic.IsEnd || (_card == 0 ? Logic.Pause : HandCard != _card);

    /// <summary>
    /// An empty slot, or a number beyond the hand, gives 0, which the other methods read as no card
    /// yet.
    /// </summary>
    private MstCardEnum HandCard => Logic.GetCards(PlayerType.PType_Home01).ElementAtOrDefault(_slot)?.MstCardEnum ?? 0;

    public override void InitMst(int index)
    {
        if (MasterdataManager.Get<MstBtltutCmdDisposinstRecord>(index) is not { } row)
            return;

        (IsOver, _slot) = (false, row.Index);
        // Reads the slot, so the slot has to be set before.
        _card = HandCard;
        (_playerInputFilter.DeployPosX, _playerInputFilter.DeployPosZ) = (row.X, row.Z);
        _playerInputFilter.TouchStartEvent += Take;
        _playerInputFilter.TouchUpEvent += Drop;
        _playerInputFilter.DragEvent += Carry;
        _playerInputFilter.DeployEvent += Place;
        PlayerManager.Instance.SetInputFilter(GameManager.Instance.MyPlayerType, _playerInputFilter);
        _goArrow = Manager.TutorialArrowInstantiate();
        // Half a cell leads from the corner to the middle: cell (3, 5) gives (3.5, 5.5). The Y of
        // the result is the Z of the world.
        var middle = Ground.Instance.GetGroundPosFromGrid(row.X + 0.5f, row.Z + 0.5f);
        _goArrow.Init(row.Index, new Vector3(middle.X, 0, middle.Y));
    }

    public override void Update()
    {
        // If the slot was empty at the start, the first card seen in it becomes the wanted one.
        // From then on, another card in the slot makes the task hopeless.
        if (_card == 0)
            _card = HandCard;
        PlayerManager.Instance.UpdateBattle(Time.Delta);
        Manager.HidePopups(_goArrow!.IsStateDrag() || _goArrow.IsStateOK()); // created before the first update
    }

    public override bool IsEnd() => IsOver || _success || IsHopeless;

    public override void Finish()
    {
        // Still true only if the row was missing; then neither filter nor arrow was set.
        if (IsOver)
            return;

        PlayerManager.Instance.RemoveInputFilter(GameManager.Instance.MyPlayerType);
        _goArrow.IfAlive()?.Finish();
    }

    public override void ForceEnd() => Finish();

    private void Take()
    {
        if (_goArrow!.IsStateTouch()) // created before the first event
            _goArrow.ToStretch();
    }

    private void Drop()
    {
        if (_goArrow!.IsStateDrag())
            _goArrow.ToTouch();
    }

    private void Carry(bool isInside)
    {
        // The arrow must have left its touch state before it can turn to OK.
        Take();
        if (isInside && !_goArrow!.IsStateOK())
            _goArrow.ToOK();
        else if (!isInside && _goArrow!.IsStateOK())
            _goArrow.ToStretch();
    }

    private void Place(bool isAccepted)
    {
        // Once a deploy was accepted, a later refusal can't take the success back.
        _success |= isAccepted;
        if (!isAccepted && !_goArrow!.IsStateTouch())
            _goArrow.ToTouch();
    }
}
