namespace Qel.Client.App;

/// <summary>
/// How long a draw still charges, or how long a draw waits to be continued, and how many draws are left. The seconds
/// glide between two cycles; the counts change at the end of a step.
/// </summary>
public sealed class DrawGauge
{
    private float _currentSec;
    private float _startSec;
    private float _tgtSec;
    private float _maxSec = 10;
    private int _cnt;
    private int _tgtCnt;
    private int _limitNum;
    private int _tgtLimitNum;

    /// <summary>By how many the last step has changed the limit.</summary>
    public int LimitAddNum { get; private set; }

    public void Init(float maxsec, float nowsec, int maxcnt) => (_maxSec, _currentSec, _limitNum, _cnt) = (maxsec, nowsec, maxcnt, 0);

    /// <summary>The next target of a time that runs down. A higher one than what is shown begins a new run.</summary>
    public void SetNextStatus(float maxsec, float tgtsec, int tgtcnt, int maxcnt)
    {
        if (tgtsec > _currentSec)
            _currentSec = _maxSec = maxsec;
        SetTarget(tgtsec, tgtcnt, maxcnt);
    }

    /// <summary>The same for a time that runs up.</summary>
    public void SetNextStatusForAdd(float maxsec, float tgtsec, int tgtcnt, int maxcnt)
    {
        if (tgtsec < _currentSec)
            (_currentSec, _maxSec) = (0, maxsec);
        SetTarget(tgtsec, tgtcnt, maxcnt);
    }

    /// <summary>Shows a part of the step, from 0 to 1.</summary>
    public void Update(float rate) => _currentSec = (1 - rate) * _startSec + rate * _tgtSec;

    public void EndUpdate()
    {
        (_currentSec, _cnt) = (_tgtSec, _tgtCnt);
        LimitAddNum = _tgtLimitNum - _limitNum;
        _limitNum = _tgtLimitNum;
    }

    /// <summary>No draws are left.</summary>
    public bool IsEmpty() => _cnt >= _limitNum;

    /// <summary>Charged.</summary>
    public bool IsMax() => _currentSec <= 0;

    /// <summary>How far it is charged.</summary>
    public float GetRate() => _maxSec > 0 ? MathF.Min((_maxSec - _currentSec) / _maxSec, 1) : 1;

    /// <summary>How much of a time that runs up has passed.</summary>
    public float GetRateInverse() => _maxSec > 0 ? Math.Clamp(_currentSec / _maxSec, 0, 1) : 0;

    private void SetTarget(float tgtsec, int tgtcnt, int maxcnt) =>
        (_startSec, _tgtSec, _tgtCnt, _tgtLimitNum) = (_currentSec, tgtsec, tgtcnt, maxcnt);
}
