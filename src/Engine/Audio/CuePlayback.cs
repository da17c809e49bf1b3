namespace Qel.Engine;

public enum CueStatus
{
    /// <summary>Asked for, not heard yet.</summary>
    Preparing,
    Playing,

    /// <summary>Played to its end or stopped.</summary>
    Ended,
}

/// <summary>A sounding cue. The game steers it while the mixer plays it on a thread of its own.</summary>
public sealed class CuePlayback
{
    private readonly Wave _wave;
    private readonly float _pan;
    private readonly float _fadeStep;

    // Written by the game, read by the mixer.
    private volatile bool _isStopped, _isPaused;
    private volatile float _nearness = 1;

    // Written by the mixer, read by the game.
    private volatile bool _isOver;
    private long _heard;

    // Only the mixer's.
    private readonly float[] _middle = new float[WaveFrame.Size];
    private readonly float[] _side = new float[WaveFrame.Size];
    private int _frame = -1;
    private long _origin;
    private float _level, _leftGain, _rightGain;
    private Distance _distance;

    internal CuePlayback(CueSource source, Cue cue, Wave wave)
    {
        (Source, Cue, _wave) = (source, cue, wave);
        _pan = Math.Clamp(source.PanAngle / CueSource.WidestAngle, -1, 1);
        _fadeStep = Mixer.Block / (cue.Fade * Wave.Rate + Mixer.Block);
    }

    public CueStatus Status =>
        _isStopped || _isOver ? CueStatus.Ended
        : Volatile.Read(ref _heard) == 0 ? CueStatus.Preparing
        : CueStatus.Playing;

    public bool IsPaused => _isPaused;

    /// <summary>For how long it has played, in milliseconds; loops count on, pauses don't count.</summary>
    public long Time => Volatile.Read(ref _heard) * 1000 / Wave.Rate;

    internal CueSource Source { get; }

    internal Cue Cue { get; }

    /// <summary>The mixer has begun to play it.</summary>
    internal bool HasBegun { get; private set; }

    internal bool IsOver => _isOver;

    public void Stop() => _isStopped = true;

    public void Pause() => _isPaused = true;

    public void Resume() => _isPaused = false;

    /// <summary>Control 0 moves the sound away from the ear: at 1 it is near, towards 0 soft and dull.</summary>
    public void SetControl(uint control, float value)
    {
        if (control == 0)
            _nearness = Math.Clamp(value, 0, 1);
    }

    /// <summary>Before the first block: begins at the start, or goes on where another cue of the piece is.</summary>
    internal void Begin(long clock, CuePlayback? ahead)
    {
        HasBegun = true;
        _origin = ahead?._origin ?? clock;
        _level = ahead is null && !_isStopped && !_isPaused ? 1 : 0;
        (_leftGain, _rightGain) = Gains();
    }

    /// <summary>Adds the next block to the mix.</summary>
    internal void Mix(long clock, Span<float> left, Span<float> right)
    {
        var isFading = _isStopped || _isPaused;
        if (isFading && _level == 0)
        {
            _origin += left.Length;
            _isOver = _isStopped;
            return;
        }

        Span<float> ownLeft = stackalloc float[Mixer.Block], ownRight = stackalloc float[Mixer.Block];
        Read(clock - _origin, ownLeft, ownRight);
        _distance.Apply(_nearness, ownLeft, ownRight);
        _level = Math.Clamp(_level + (isFading ? -_fadeStep : _fadeStep), 0, 1);
        var (leftGain, rightGain) = Gains();
        Add(ownLeft, left, _leftGain, leftGain);
        Add(ownRight, right, _rightGain, rightGain);
        (_leftGain, _rightGain) = (leftGain, rightGain);
        Volatile.Write(ref _heard, _heard + left.Length);
    }

    private static void Add(ReadOnlySpan<float> sound, Span<float> mix, float from, float to)
    {
        var step = (to - from) / mix.Length;
        for (var i = 0; i < mix.Length; i++)
            mix[i] += sound[i] * (from += step);
    }

    private (float Left, float Right) Gains()
    {
        var volume = Source.Volume * _level;
        return (volume * MathF.Sqrt(1 - _pan), volume * MathF.Sqrt(1 + _pan));
    }

    /// <summary>The sound from a moment on; what is panned loses its own width.</summary>
    private void Read(long played, Span<float> left, Span<float> right)
    {
        var width = 1 - MathF.Abs(_pan);
        for (var i = 0; i < left.Length;)
        {
            var place = _wave.PlaceAfter(played + i);
            if (place < 0)
            {
                _isOver = true;
                return;
            }

            if (_frame != place / WaveFrame.Size)
                _wave.Read(_frame = place / WaveFrame.Size, _middle, _side);
            var end = Math.Min(_wave.Length, (_frame + 1) * WaveFrame.Size);
            for (var at = place % WaveFrame.Size; place < end && i < left.Length; place++, at++, i++)
            {
                left[i] = _middle[at] + width * _side[at];
                right[i] = _middle[at] - width * _side[at];
            }
        }
    }
}
