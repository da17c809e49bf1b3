/*
 * Sets the hit points of a tower from a table row and, at zero, may note who broke a tower first.
 */
namespace Qel.Client.App;

/// <summary>Weakens a tower, or fells it.</summary>
public sealed class BattleTutorialCommandTowerHp : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        if (MasterdataManager.Get<MstBtltutCmdTowerhpRecord>(index) is not { } row)
            return;

        var owner = (PlayerType)row.PlayerType;
        Logic.LogicSetTowerHp(owner, row.TowerNo, row.Hp);
        // TType_Max stands for no team yet, so a later fall doesn't replace the first entry.
        if (row.Hp == 0 && Logic.FirstBreakTeam == TeamType.TType_Max)
            Logic.FirstBreakTeam = GameManager.GetOpponent(GameManager.GetTeamType(owner));
    }
}
