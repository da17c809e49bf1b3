namespace Qel.Engine;

/// <summary>Makes a sound softer and duller, as if it came from further away.</summary>
internal struct Distance
{
    private float _away;
    private (float First, float Second) _left, _right;

    public void Apply(float nearness, Span<float> left, Span<float> right)
    {
        // Goes there within a fifth of a second.
        _away += 0.06f * (1 - nearness - _away);
        if (_away < 0.001f && nearness == 1)
        {
            _away = 0;
            return;
        }

        var open = MathF.Pow(1 - _away, 2.5f);
        var volume = 1 - 0.6f * _away;
        Dull(left, open, volume, ref _left);
        Dull(right, open, volume, ref _right);
    }

    private static void Dull(Span<float> samples, float open, float volume, ref (float First, float Second) state)
    {
        foreach (ref var sample in samples)
        {
            state.First += open * (sample - state.First);
            state.Second += open * (state.First - state.Second);
            sample = state.Second * volume;
        }
    }
}
