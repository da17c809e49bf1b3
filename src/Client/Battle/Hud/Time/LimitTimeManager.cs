namespace Qel.Client.App;

/// <summary>Turns the battle's time into what the HUD announces: more MP, faster minions, the stop, the overtime.</summary>
public sealed partial class LimitTimeManager : SingletonBehaviour<LimitTimeManager>
{
    private readonly List<Happening> _happenings = [];
    private MstModeRuleRecord _mstModeRuleRecord = new();

    /// <summary>Answers whether it has done its work and needn't be asked again.</summary>
    private delegate bool Happening(Moment now);

    /// <summary>MP will come faster soon: the bonus that comes then, and the seconds until then.</summary>
    public event Action<int, int>? PreMpUpTimeEvent;

    /// <summary>The announcement of the MP bonus is over.</summary>
    public event Action? EndMpUpTimeEvent;

    /// <summary>The simulation stops the battle for a while.</summary>
    public event Action<bool, int>? StartStopTimeEvent;

    public event Action<bool, int>? EndStopTimeEvent;

    /// <summary>The first minute is over.</summary>
    public event Action<bool, int, int>? OneMinuteTimeEvent;

    public event Action<bool>? SuddenDeathTimeEvent
    {
        add => LimitTime.SuddenDeathTimeEvent += value;
        remove => LimitTime.SuddenDeathTimeEvent -= value;
    }

    public required LimitTime LimitTime { get; init; }

    public required MpUpTime MpUpTime { get; init; }

    public required SuddenDeathTime SuddenDeathTime { get; init; }

    public required SuddenDeathTimeBg SuddenDeathTimeBg { get; init; }

    public required Modeless InfoText { get; init; }

    public required LimitTimeCount LimitTimeCount { get; init; }

    public required SideGrow SideGrow { get; init; }

    public required SideCnt SideCnt { get; init; }

    public required SideFlashBg SideFlashBg { get; init; }

    public required StopBg StopBg { get; init; }

    public required Rule Rule { get; init; }

    public bool IsOverTime => LimitTime.IsOverTime;

    public void Init(long modeRuleId, long mapId)
    {
        _mstModeRuleRecord = MasterdataManager.Get<MstModeRuleRecord>(modeRuleId)
            ?? throw new InvalidDataException($"There is no mode rule {modeRuleId}.");
        LimitTime.Init(_mstModeRuleRecord.Time, _mstModeRuleRecord.ExtraTime);
        MpUpTime.Init();
        SuddenDeathTime.Init(_mstModeRuleRecord.ExtraTime);
        SuddenDeathTimeBg.Init(mapId);
        LimitTimeCount.Init();
        SideGrow.IsShown = false;
        SideFlashBg.Init();
        StopBg.Init(mapId);
        SuddenDeathTimeEvent += ExecuteSuddenDeathTimeEvent;
        AddHappenings();
        LimitTime.UpdateEvent += (isReconnect, totalTime, displayTime) => Tell(new Moment(isReconnect, totalTime, displayTime));
    }

    /// <summary>Takes the battle's time, every frame.</summary>
    public void Set(float time) => LimitTime.Set(time, isReconnect: false);

    /// <summary>The battle has jumped to this time.</summary>
    public void ResetBattleObject(float time) => LimitTime.Set(time, isReconnect: true);

    public void SetActiveUi(bool value)
    {
        LimitTime.IsShown = value;
        Component[] notices =
        [
            MpUpTime, SuddenDeathTime, SuddenDeathTimeBg, InfoText, LimitTimeCount, SideCnt, SideFlashBg, StopBg,
        ];
        foreach (var part in notices)
            part.SceneObject.SetActive(false);
        Rule.IsShown = value && Rule.IsShown;
    }

    private void Tell(Moment now)
    {
        for (var i = 0; i < _happenings.Count; i++)
        {
            if (_happenings[i](now))
                _happenings.RemoveAt(i--);
        }
    }

    /// <summary>Replays at another speed are silent about the time.</summary>
    private static bool IsSpeedChange => ButtonManager.Exists && ButtonManager.Instance.IsSpeedChange;

    /// <summary>A second that begins to show: whether the battle has jumped there, the seconds gone, and those left.</summary>
    private readonly record struct Moment(bool IsReconnect, int Total, int Display);
}
