/*
 * Clears for both sides the flags that BattleTutorialCommandMpMax sets, and is over at once.
 */
namespace Qel.Client.App;

/// <summary>MP come and go as usual.</summary>
public sealed class BattleTutorialCommandMpNormal : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        Logic.SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_HomeMana_Max, false);
        Logic.SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_VisitorMana_Max, false);
    }
}
