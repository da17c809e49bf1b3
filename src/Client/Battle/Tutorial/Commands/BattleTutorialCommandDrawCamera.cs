namespace Qel.Client.App;

/// <summary>The camera stays where it is while somebody draws, or goes there.</summary>
public sealed class BattleTutorialCommandDrawCamera : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        if (index is 0 or 1)
            GameCamera.DrawCamActEnable = index == 1;
    }
}
