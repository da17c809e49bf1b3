namespace Qel.Client.App;

/// <summary>The player may not draw, or may.</summary>
public sealed class BattleTutorialCommandDrawInput : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        if (index is 0 or 1)
            GameManager.Instance.DrawInputEnable = index == 1;
    }
}
