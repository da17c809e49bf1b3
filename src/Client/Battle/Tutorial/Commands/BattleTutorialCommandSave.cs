namespace Qel.Client.App;

/// <summary>Tells the server how far the player has come.</summary>
public sealed class BattleTutorialCommandSave : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        if (index != 0)
            Manager.SendTutorialComplete((TutorialStep)index);
    }
}
