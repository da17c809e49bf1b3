namespace Qel.Simulation;

/// <summary>How a value grows with the level: with the units' percentage, by an addition per level, or not at all.</summary>
internal sealed class GrowRate(BridgeMstAbilityGrowRateRecord row, Growth growth)
{
    public float Of(float value, int level)
    {
        if (row.id == 0)
            return value;
        return row.rate > 0 ? growth.Percent(level) * value / 100f : row.addition * (level - 1) + value;
    }
}
