namespace Qel.Client.App;

/// <summary>The field is empty again.</summary>
public sealed class BattleTutorialCommandUnitKillAll : BattleTutorialCommandBase
{
    public override void InitMst(int index) => Logic.SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_AllUnitKill, true);
}
