/*
 * Gets an object by its key from the tutorial manager, then shows or hides it, moves it and plays
 * an animator state, as one table row says.
 */
namespace Qel.Client.App;

/// <summary>Shows one of the lesson's own things over the battle, puts it somewhere, or hides it.</summary>
public sealed class BattleTutorialCommandUiInstantiate : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        if (MasterdataManager.Get<MstBtltutCmdUiInstRecord>(index) is not { } row)
            return;

        var thing = Manager.UiInstantiate(row.Key ?? "");
        if (!thing.IsAlive())
            return;

        thing.SetActive(row.PosType != TutorialPlace.Nowhere);
        if (row.PosType == TutorialPlace.Nowhere)
            return;

        // When no place is found, the thing stays where it is but is still shown, and its state
        // still plays.
        if (TutorialPlace.Find(row.PosType, (MstUnitEnum)row.UnitId) is { } place)
        {
            thing.Transform.LocalPosition = new(
                BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(BattleUiManager.CanvasLayer.GameLayer3, place),
                0);
        }
        // Only the first animator found below it plays.
        if (row.State is { Length: > 0 } state)
            thing.GetAllBelow<Animator>().FirstOrDefault().IfAlive()?.Play(state, 0);
    }
}
