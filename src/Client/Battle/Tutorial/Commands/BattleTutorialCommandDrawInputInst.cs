/*
 * Waits for a line drawn from one of the player's units into a circle on the field. InitMst shows
 * the arrow and registers the circle with the manager, whose CheckDrawInput reports the success
 * through the circle's event. Update only keeps the arrow in step with the drawing and counts idle
 * time. The wait ends with the success or once it is hopeless, and Finish removes circle and
 * arrow.
 */
namespace Qel.Client.App;

/// <summary>Waits until the player has drawn from a certain unit to a certain place, and shows him how.</summary>
public sealed class BattleTutorialCommandDrawInputInst : BattleTutorialCommandBase
{
    private DrawInputCheckPosition? _checkPosition;
    private BattleTutorialArrow? _goArrow;
    private MstUnitEnum _unitId;
    /// <summary>
    /// Tells a unit that hasn't stood yet from one that has fallen: not standing is hopeless only
    /// after it has stood, or while the battle is paused.
    /// </summary>
    private bool _hasStood;
    private bool _success;
    private float _secondsUncharged;

    /// <summary>
    /// Where several units share the id, the last of the list counts.
    /// </summary>
    private UnitBase? Unit => GameManager.Instance.GetUnitBase(_unitId, PlayerType.PType_Home01).LastOrDefault();

    private bool IsStanding => Unit is var unit && unit.IsAlive() && unit.IsStanding;

    /// <summary>
    /// It can't be done any more: the battle is over,
    /// the unit has fallen, or time stands still and none charges.
    /// </summary>
    private bool IsHopeless => Logic.IsEnd || (!IsStanding && (_hasStood || Logic.Pause)) || _secondsUncharged > 1;

    public override void InitMst(int index)
    {
        if (MasterdataManager.Get<MstBtltutCmdDrawinstRecord>(index) is not { } row)
            return;

        (IsOver, _unitId) = (false, (MstUnitEnum)row.UnitId);
        var (start, end) = (Unit.IfAlive()?.Transform.Position ?? default, new Vector3(row.X, 0, row.Z));
        _goArrow = Manager.TutorialArrowInstantiate();
        _goArrow.Init(start, end);
        // While a circle is registered, the manager accepts only lines that end in one. It must
        // therefore be removed in Finish, or it would bind later lines too.
        _checkPosition = Manager.RegistDrawInputCheckPosition(TargetOf(start, end), row.Radius);
        _checkPosition.SuccessEvent += () => _success = true;
    }

    public override void Update()
    {
        _hasStood |= IsStanding;
        if (Unit is not UnitDrawBase { DrawCtrl: UnitDrawPlayer draw } || !_goArrow.IsAlive())
            return;

        // Grows only while the battle is paused, nobody draws and the gauge isn't ready; any other
        // frame sets it back to 0. Beyond one second the task counts as hopeless.
        _secondsUncharged = Logic.Pause && !draw.IsDrawing() && !draw.IsDrawGaugeOk() ? _secondsUncharged + Time.Delta : 0;
        // One change a frame at most: an arrow waiting for a touch stretches first and can turn to
        // OK in the next frame at the earliest.
        if (_goArrow.IsStateTouch() && draw.IsDrawing())
            _goArrow.ToStretch();
        else if ((_goArrow.IsStateDrag() || _goArrow.IsStateOK()) && draw.IsDrawWait())
            _goArrow.ToTouch();
        else if (_goArrow.IsStateDrag() && draw.IsinDrawInputCircle())
            _goArrow.ToOK();
        else if (_goArrow.IsStateOK() && !draw.IsinDrawInputCircle())
            _goArrow.ToStretch();
    }

    public override bool IsEnd() => IsOver || _success || IsHopeless;

    public override void Finish()
    {
        if (_checkPosition is not null)
            Manager.UnRegistDrawInputCheckPosition(_checkPosition);
        _goArrow.IfAlive()?.Finish();
    }

    public override void ForceEnd() => Finish();

    /// <summary>Draws that always fly their whole way only need the right direction.</summary>
    private Vector3 TargetOf(Vector3 start, Vector3 end)
    {
        var draw = MasterdataManager.Get<MstDrawRecord>(MasterdataManager.Get<MstUnitRecord>((long)_unitId)?.DrawId ?? 0);
        // Keeps the direction but moves the circle to the draw's full reach: from (0, 0, 0)
        // towards (3, 0, 4) with a reach of 10 it lies at (6, 0, 8), while the arrow still points
        // at the row's place. Equal points have no direction, and normalizing their difference
        // would give NaN, so they keep the end as it is.
        return draw?.DrawActionType is >= MstDrawActionTypeEnum.STRAIGHT_DOT_POINT and <= MstDrawActionTypeEnum.STRAIGHT_SOLID_ARROW
            && start != end
            ? start + Vector3.Normalize(end - start) * draw.ReachRange1
            : end;
    }
}
