namespace Qel.Client.App;

/// <summary>When cycles are due.</summary>
public sealed partial class BattleLogicManager
{
    /// <summary>Cycles by which the server may be ahead before the client hurries after it.</summary>
    private const int FFWCounter = 5;

    private const float StartDelay = 0.2f;

    private static readonly float[] _speeds = [1, 2, 4, 0.5f];

    private SpeedType _spdTypeNow;
    private double _startTime;

    /// <summary>Speeds of a replay, named by ten times their factor.</summary>
    public enum SpeedType
    {
        Speed10,
        Speed20,
        Speed40,
        Speed05,
    }

    /// <summary>The driver's own pause, which tutorials use.</summary>
    public bool Pause { get; set; }

    /// <summary>The speed asked for.</summary>
    public SpeedType SpdType { get; private set; }

    /// <summary>Real seconds of a cycle.</summary>
    public float UpdateSpeed { get; private set; } = IntervalTime;

    /// <summary>The speed has changed in this frame.</summary>
    public bool SpeedChange { get; private set; } = true;

    /// <summary>How fast the HUD's clocks and motions run.</summary>
    public float TimeScale => GameManager.Instance.Pause ? 0 : SpeedFactor;

    /// <summary>The same for effects and beams, which also wait while the battle is stopped.</summary>
    public float TimeScaleInternalStop => InternalStop ? 0 : TimeScale;

    /// <summary>The same for units and towers, which also wait for tutorials.</summary>
    public float TimeScale2 => Pause ? 0 : TimeScale;

    /// <summary>How often the battle was run anew, and by how many cycles it was ahead of the newest order then.</summary>
    public (int Count, int Cycles) Rewinds { get; private set; }

    /// <summary>How often the client hurried after the server, and how many cycles it ran then.</summary>
    public (int Count, int Cycles) Jumps { get; private set; }

    private float SpeedFactor => IntervalTime / UpdateSpeed;

    /// <summary>Orders come from a server, so they can be late or far ahead.</summary>
    private static bool IsOnline =>
        GameManager.Instance.GameMode != GAME_MODE.Replay && GameManager.Instance.VsState != VS_STATE.Vs_Pvc;

    /// <summary>The battle begins.</summary>
    public void StartBattle()
    {
        SetStartTime();
        (Rewinds, Jumps) = (default, default);
    }

    /// <summary>Lets the clock start anew; time that has passed since the last cycle is dropped.</summary>
    public void SetStartTime(float delay = StartDelay) => _startTime = Time.RealNow + delay;

    public void SetUpdateSpeed(SpeedType type)
    {
        SpdType = type;
        UpdateSpeed = IntervalTime / _speeds[(int)type];
    }

    /// <summary>
    /// Once a frame: computes the cycle that is due, if one is; true when there was one. A slow client falls behind
    /// rather than skip cycles, unless a server is ahead of it.
    /// </summary>
    public bool UpdateLogic()
    {
        SpeedChange = SpdType != _spdTypeNow;
        _spdTypeNow = SpdType;
        if (Pause || GameManager.Instance.Pause)
            return false;

        if (DueCycles >= 1 && IsOnline)
            CheckPastOrder();
        if (DueCycles < 1)
            return false;

        RunCycles(IsOnline ? CheckFutureOrder() : 1);
        return true;
    }

    private int DueCycles => (int)((Time.RealNow - _startTime) / UpdateSpeed);

    /// <summary>Runs so many cycles with their views. The clock goes on from here, whatever else was due.</summary>
    private void RunCycles(int count)
    {
        var game = GameManager.Instance;
        _startTime = Time.RealNow - (Time.RealNow - _startTime) % UpdateSpeed;
        for (var i = 0; i < count; i++)
        {
            if (i > 0)
                game.UpdateObject();
            game.CheckSceneObjectEndUpdate();
            CalcLogic();
            _views.Update();
            SetGameParam();
            SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_AllUnitKill, false);
            SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_ManaForceAdd, false);
        }
    }

    /// <summary>How many cycles to run: the one that is due, and those to the server's newest word if that lies far ahead.</summary>
    private int CheckFutureOrder()
    {
        var mediator = ServerMediator.Current;
        var ahead = Math.Max(mediator.GetMaxTotalCountForOrder(), mediator.ServerCycle) - TotalCounter;
        if (ahead < FFWCounter)
            return 1;

        Jumps = (Jumps.Count + 1, Jumps.Cycles + ahead + 1);
        return ahead + 1;
    }

    /// <summary>Lets the server catch up: whoever is ahead of it gets every order too late.</summary>
    private void WaitForServer(int cycles) => _startTime += UpdateSpeed * Math.Clamp(cycles, 0, FFWCounter);
}
