/*
 * Sets the mana flag of both sides; they outlast the command until cleared, as
 * BattleTutorialCommandMpNormal does.
 */
namespace Qel.Client.App;

/// <summary>Nobody lacks MP.</summary>
public sealed class BattleTutorialCommandMpMax : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        Logic.SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_HomeMana_Max, true);
        Logic.SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_VisitorMana_Max, true);
    }
}
