namespace Qel.Engine;

/// <summary>Keeps the mix below full level. It is one block late, so that it can turn down before a peak comes.</summary>
internal sealed class Limiter
{
    private const float Top = 0.95f;

    /// <summary>How much louder the mix may get again within a block: all of it in half a second.</summary>
    private const float Rise = 0.008f;

    private readonly float[] _left = new float[Mixer.Block];
    private readonly float[] _right = new float[Mixer.Block];
    private float _allowed = 1;

    /// <summary>The factor at the end of the last block.</summary>
    public float Gain { get; private set; } = 1;

    /// <summary>Takes a block and gives back the one before.</summary>
    public void Apply(Span<float> left, Span<float> right)
    {
        var allowed = MathF.Min(1, Top / MathF.Max(Peak(left), Peak(right)));
        var gain = MathF.Min(MathF.Min(_allowed, allowed), Gain + Rise);
        Exchange(left, _left, gain);
        Exchange(right, _right, gain);
        (Gain, _allowed) = (gain, allowed);
    }

    public static float Peak(ReadOnlySpan<float> samples)
    {
        var peak = 0.01f;
        foreach (var sample in samples)
            peak = MathF.Max(peak, MathF.Abs(sample));
        return peak;
    }

    private void Exchange(Span<float> coming, float[] held, float gain)
    {
        var step = (gain - Gain) / held.Length;
        for (var i = 0; i < held.Length; i++)
            (held[i], coming[i]) = (coming[i], held[i] * (Gain + step * (i + 1)));
    }
}
