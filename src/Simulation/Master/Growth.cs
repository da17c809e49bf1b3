namespace Qel.Simulation;

/// <summary>Growth of values by level, in percent. A level without a row takes that of the next lower one.</summary>
internal sealed class Growth
{
    private readonly int[] _percent = new int[byte.MaxValue + 1];

    public Growth(IEnumerable<(long Level, int Percent)> rows)
    {
        foreach (var row in rows)
        {
            if (row.Level is >= 0 and <= byte.MaxValue)
                _percent[row.Level] = row.Percent;
        }
        for (var level = 0; level < _percent.Length; level++)
        {
            if (_percent[level] <= 0)
                _percent[level] = level == 0 ? 100 : _percent[level - 1];
        }
    }

    public int Percent(int level) => _percent[Math.Clamp(level, 0, byte.MaxValue)];

    public int Of(int value, int level) => (int)((long)value * Percent(level) / 100);

    /// <summary>Damage is whole, so that the order of hits never matters.</summary>
    public float Damage(float value, int level) => MathF.Truncate(Percent(level) * value / 100f);
}
