namespace Qel.Engine;

/// <summary>Adds up all that sounds. The game starts and steers playbacks; one thread at a time takes the mix.</summary>
public static class Mixer
{
    /// <summary>Stereo frames a second.</summary>
    public const int Rate = 48000;

    /// <summary>Samples that are mixed at once, at the rate of stored sounds: 4 ms.</summary>
    internal const int Block = 128;

    private static readonly CuePlayback?[] _playing = new CuePlayback?[128];
    private static readonly Bus[] _buses = [.. Enum.GetValues<SoundKind>().Select(_ => new Bus())];
    private static readonly float[] _left = new float[Block];
    private static readonly float[] _right = new float[Block];
    private static readonly float[] _ready = new float[Block * 2 * Rate / Wave.Rate];
    private static Attention _attention = new();
    private static Limiter _limiter = new();
    private static RateChange _rateChange = new();
    private static long _clock;
    private static double _due;
    private static int _taken = _ready.Length;

    /// <summary>While there is one, it gets all that is mixed.</summary>
    public static MixRecorder? Recorder { get; set; }

    /// <summary>Fills a buffer with the next part of the mix, left and right in turn. It neither waits nor allocates.</summary>
    public static void Mix(Span<float> output)
    {
        while (output.Length > 0)
        {
            if (_taken == _ready.Length)
            {
                MixBlock();
                _taken = 0;
            }

            var count = Math.Min(output.Length, _ready.Length - _taken);
            _ready.AsSpan(_taken, count).CopyTo(output);
            output = output[count..];
            _taken += count;
        }
    }

    /// <summary>Takes the mix of a stretch of time without a use for it.</summary>
    internal static void Skip(double seconds)
    {
        Span<float> unheard = stackalloc float[512];
        for (_due += seconds * Rate * 2; _due >= unheard.Length; _due -= unheard.Length)
            Mix(unheard);
    }

    internal static CuePlayback Play(CueSource source, Cue cue, IReadOnlyDictionary<string, string> labels)
    {
        var playback = new CuePlayback(source, cue, cue.Choose(labels));
        var free = Array.IndexOf(_playing, null);
        if (free < 0 || Volatile.Read(ref _clock) - cue.Started < cue.Gap * Wave.Rate)
        {
            playback.Stop();
            return playback;
        }

        EndOldest(cue);
        cue.Started = Volatile.Read(ref _clock);
        Volatile.Write(ref _playing[free], playback);
        return playback;
    }

    internal static IEnumerable<CuePlayback> PlayingOf(CueSource source) =>
        _playing.OfType<CuePlayback>().Where(playback => playback.Source == source);

    /// <summary>Silences everything and forgets all sheets.</summary>
    internal static void Clear()
    {
        CueSheets.Clear();
        Array.Clear(_playing);
        _attention = new();
        _limiter = new();
        _rateChange = new();
        _taken = _ready.Length;
    }

    private static void EndOldest(Cue cue)
    {
        var same = _playing.OfType<CuePlayback>().Where(other => other.Cue == cue && other.Status != CueStatus.Ended);
        if (same.Count() >= cue.Polyphony)
            same.MaxBy(other => other.Time)?.Stop();
    }

    private static void MixBlock()
    {
        foreach (var bus in _buses)
            bus.Clear();
        for (var i = 0; i < _playing.Length; i++)
        {
            if (Volatile.Read(ref _playing[i]) is { } playback && !Mix(playback))
                Volatile.Write(ref _playing[i], null);
        }

        _clock += Block;
        _attention.Apply(_buses);
        Recorder?.Write(_buses);
        Array.Clear(_left);
        Array.Clear(_right);
        foreach (var bus in _buses)
            bus.AddTo(_left, _right);
        _limiter.Apply(_left, _right);
        _rateChange.Apply(_left, _right, _ready);
    }

    private static bool Mix(CuePlayback playback)
    {
        if (!playback.HasBegun)
            playback.Begin(_clock, Ahead(playback));
        var bus = _buses[(int)playback.Source.Kind];
        playback.Mix(_clock, bus.Left, bus.Right);
        return !playback.IsOver;
    }

    /// <summary>Another cue of the same piece that can be heard.</summary>
    private static CuePlayback? Ahead(CuePlayback playback)
    {
        if (playback.Cue.Piece.Length == 0)
            return null;

        foreach (var other in _playing)
        {
            if (other is { HasBegun: true, IsOver: false } && other.Cue.Piece == playback.Cue.Piece)
                return other;
        }

        return null;
    }
}
