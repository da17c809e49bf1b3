namespace Qel.Client.App;

/// <summary>Towers keep their minions inside, or send them out.</summary>
public sealed class BattleTutorialCommandTowerMinion : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        if (index == 0)
            Logic.LogicTowerExcreteStop();
        else if (index == 1)
            Logic.LogicTowerExcreteStart();
    }
}
