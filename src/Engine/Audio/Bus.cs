namespace Qel.Engine;

/// <summary>The sum of all sounds of one kind, for a block.</summary>
internal sealed class Bus
{
    public float[] Left { get; } = new float[Mixer.Block];

    public float[] Right { get; } = new float[Mixer.Block];

    public float Peak => MathF.Max(Limiter.Peak(Left), Limiter.Peak(Right));

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
    }

    /// <summary>Goes from one level to another within the block.</summary>
    public void Scale(float from, float to)
    {
        var step = (to - from) / Mixer.Block;
        for (var i = 0; i < Mixer.Block; i++)
        {
            from += step;
            Left[i] *= from;
            Right[i] *= from;
        }
    }

    public void AddTo(Span<float> left, Span<float> right)
    {
        for (var i = 0; i < Mixer.Block; i++)
        {
            left[i] += Left[i];
            right[i] += Right[i];
        }
    }
}
