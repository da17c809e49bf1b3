/*
 * Carries out one camera row of a lesson's script. A return or a shake is handed to the game
 * camera and counts as over at once, so the script runs on in the same frame. Only a follow lowers
 * IsOver: InitMst aims the camera at the unit, then Update moves the aim along with it until the
 * row's seconds are up or the unit is no longer alive.
 */
namespace Qel.Client.App;

/// <summary>The camera follows one of the player's units for a while, returns, or shakes.</summary>
public sealed class BattleTutorialCommandCamera : BattleTutorialCommandBase
{
    private const int Follow = 1;
    private const int Return = 2;
    private const int Shake = 3;
    private const float ApproachSeconds = 0.2f;
    private const float RestBeforeReturn = 0.5f;

    private MstUnitEnum _unitId;
    private float _actsec;
    private float _timer;

    private static GameCamera Camera => GameCamera.Instance;

    /// <summary>
    /// Looked up anew at each use, so a follow notices when its unit is gone. The id 0 means no
    /// unit at all.
    /// </summary>
    private UnitBase? Unit => _unitId == 0 ? null : TutorialPlace.FirstUnit(_unitId, PlayerType.PType_Home01);

    public override void InitMst(int index)
    {
        if (MasterdataManager.Get<MstBtltutCmdCameraRecord>(index) is not { } row)
            return;

        if (row.Type == Return)
        {
            Camera.InitStartCameraLerp(RestBeforeReturn);
        }
        else if (row.Type == Shake)
        {
            Camera.ReqCameraShake(row.WaitSec, row.ShakeTime, row.ShakeRadius);
        }
        else if (row.Type == Follow)
        {
            (IsOver, _unitId, _actsec) = (false, (MstUnitEnum)row.UnitId, row.Sec);
            var unit = Unit;
            // The wait has already begun here; if there is still no living unit at the first
            // Update, that ends it.
            if (!unit.IsAlive())
                return;

            var place = Camera.GetWorldToScreenPoint(unit.Transform.Position);
            Camera.StartDrawCameraEveryTimeCalc2(
                0, ApproachSeconds, new(place.X, place.Y), unit.Transform.Position, row.CameraDist, unitno: 0);
        }
    }

    public override void Update()
    {
        var unit = Unit;
        if (!unit.IsAlive())
        {
            IsOver = true;
            return;
        }

        Camera.UpdateDrawCameraEveryTimeCalc2(unit.Transform.Position, unitno: 0);
        _timer += Time.Delta;
        IsOver = _timer >= _actsec;
    }

    public override void ForceEnd()
    {
        (_unitId, IsOver) = (0, true);
        Camera.InitStartCameraLerp(0);
    }
}
