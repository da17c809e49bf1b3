using System.Numerics;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.App;

/// <summary>The waves of minions that come out of the tower.</summary>
public partial class TowerBase
{
    private const float NoticeSeconds = 4;
    private const float SallySeconds = 1;

    private float _minionInterval;
    private float _minionCreateTimer;

    /// <summary>How fast its minion timer runs.</summary>
    protected float TimerSpeedRate { get; private set; } = 1;

    /// <summary>Where the minions of the coming wave will appear; empty while that isn't known.</summary>
    protected IReadOnlyList<Vector2> MinionPos { get; set; } = [];

    /// <summary>A wave is due soon.</summary>
    public bool IsMinionNotice() => _minionInterval <= _minionCreateTimer + NoticeSeconds;

    /// <summary>A wave is about to come out.</summary>
    public bool IsMinionSally() => _minionInterval <= _minionCreateTimer + SallySeconds;

    public void SetTimerSpeedRate(float rate) =>
        TimerSpeedRate = IsTowerFlag(TowerFlagType.TowerFlag_Freeze) ? 0 : rate;

    /// <summary>The first call for a wave counts.</summary>
    public void SetMinionOmenGround(IReadOnlyList<Vector2> places)
    {
        if (MinionPos.Count == 0)
            MinionPos = places;
    }

    private void InitMinions(in MinionBaseWork work) =>
        (_minionInterval, _minionCreateTimer) = (work.towerParam.minionInterval, work.minionCreateTimer);

    private void TakeMinions(in MinionBaseWork work)
    {
        (_minionInterval, _minionCreateTimer) = (work.towerParam.minionInterval, work.minionCreateTimer);
        if (!IsMinionNotice())
            MinionPos = [];
    }
}
