using System.Globalization;

namespace Qel.Client.App;

/// <summary>The battle's clock. It counts down, then once more through the overtime.</summary>
public sealed partial class LimitTime : QelElement
{
    private readonly List<string> _requestList = [];
    private float _extraTime;
    private float _limitTimeValue;
    private float _lastTime;
    private bool _isLast10;

    /// <summary>The overtime begins; the argument tells whether the battle has jumped there.</summary>
    public event Action<bool>? SuddenDeathTimeEvent;

    /// <summary>A new second shows: whether the battle has jumped there, the seconds gone, and those left.</summary>
    public event Action<bool, int, int>? UpdateEvent;

    public bool IsOverTime { get; private set; }

    /// <summary>Where it stands while four players are watched.</summary>
    public Vector3 Position { get; init; } = new(0, -6, 0);

    public void Init(float time, float extraTime)
    {
        (_limitTimeValue, _extraTime) = (time, extraTime);
        _time.Text = _overTime.Text = Format((int)time);
        _animation.Play("Battle_Time_Wait01");
        if (GameManager.Instance.BattleMode == BATTLE_MODE.Battle_2vs2 && GameManager.Instance.GameMode != GAME_MODE.Normal)
            Rect.AnchoredPosition = new Vector2(Position.X, Position.Y);
    }

    /// <summary>Takes the battle's time; something happens once for each second.</summary>
    public void Set(float time, bool isReconnect)
    {
        var isSameSecond = MathF.Ceiling(time) == MathF.Ceiling(_lastTime);
        _lastTime = time;
        if (isSameSecond && !isReconnect)
            return;

        var displayTime = (int)MathF.Ceiling(_limitTimeValue - time);
        if (displayTime < 0 && !IsOverTime)
        {
            StartOverTime(isReconnect);
            displayTime = (int)MathF.Ceiling(_limitTimeValue - time);
        }

        (IsOverTime ? _overTime : _time).Text = Format(displayTime);
        HurryAtTheEnd(displayTime);
        UpdateEvent?.Invoke(isReconnect, (int)time, displayTime);
        PlayNext();
    }

    protected override void OnUpdate() => _animation.SetSpeed(BattleLogicManager.Instance.TimeScale);

    /// <summary>The overtime may run out before the simulation ends the battle.</summary>
    private static string Format(int seconds) =>
        TimeSpan.FromSeconds(Math.Max(seconds, 0)).ToString(@"m\:ss", CultureInfo.InvariantCulture);

    private void StartOverTime(bool isReconnect)
    {
        _limitTimeValue += _extraTime;
        SuddenDeathTimeEvent?.Invoke(isReconnect);
        _requestList.AddRange(["Battle_Time_OverTime_In01", "Battle_Time_OverTime_Loop01"]);
        IsOverTime = true;
    }

    private void HurryAtTheEnd(int displayTime)
    {
        if (_isLast10 || displayTime > 10)
            return;

        _isLast10 = true;
        _requestList.AddRange(["Battle_Time_Last10_In01", "Battle_Time_Last10_Loop01"]);
    }

    /// <summary>One clip a second: the first of a pair leads in, the second one stays.</summary>
    private void PlayNext()
    {
        if (_requestList is not [var next, ..])
            return;

        _animation.Play(next);
        _requestList.RemoveAt(0);
    }
}
