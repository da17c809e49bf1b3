/*
 * Acts on the flow of the battle according to the row's type, and is over at once. A missing row
 * or another type does nothing.
 */
namespace Qel.Client.App;

/// <summary>Stops the battle, lets it go on, or runs it ahead.</summary>
public sealed class BattleTutorialCommandLogicPlay : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        if (MasterdataManager.Get<MstBtltutCmdLogicplayRecord>(index) is not { } row)
            return;

        switch (row.Type)
        {
            // Types 1 to 4 are two pairs of switches, the odd number stopping and the even one
            // releasing: 1 and 2 for the battle logic, 3 and 4 for the game manager.
            case 1 or 2:
                Logic.Pause = row.Type == 1;
                break;
            case 3 or 4:
                GameManager.Instance.Pause = row.Type == 3;
                break;
            case 5:
                Logic.CalcLogicCount(Logic.TotalCounter + row.Param);
                break;
            case 6:
                Logic.CalcLogicCount(row.Param - Logic.TotalCounter);
                GameManager.Instance.ResetBattleObject();
                break;
        }
    }
}
