using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.App;

public unsafe partial struct LogicBkBattle
{
    /// <summary>The team that felled the first tower; TType_Max while neither did, or both at once.</summary>
    public readonly TeamType FirstBreakTeam => FirstFall(0).CompareTo(FirstFall(1)) switch
    {
        < 0 => TeamType.TType_Visitor,
        > 0 => TeamType.TType_Home,
        _ => TeamType.TType_Max,
    };

    /// <summary>When a team lost its first tower.</summary>
    private readonly float FirstFall(int team)
    {
        var first = float.MaxValue;
        for (var i = 0; i < 3; i++)
        {
            if (logicBkTeam[team].logicBkTower[i].deadTime > 0)
                first = Math.Min(first, logicBkTeam[team].logicBkTower[i].deadTime);
        }

        return first;
    }
}
