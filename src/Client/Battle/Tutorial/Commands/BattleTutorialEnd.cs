namespace Qel.Client.App;

/// <summary>The script ends with this line.</summary>
public sealed class BattleTutorialEnd : BattleTutorialCommandBase
{
    public override void InitMst(int index) { }
}
