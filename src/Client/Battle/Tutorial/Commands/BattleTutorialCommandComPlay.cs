namespace Qel.Client.App;

/// <summary>The computer stands still, or plays.</summary>
public sealed class BattleTutorialCommandComPlay : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        if (index is 0 or 1)
            Logic.SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_CpuStop, index == 0);
    }
}
