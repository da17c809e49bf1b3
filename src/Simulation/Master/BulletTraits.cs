namespace Qel.Simulation;

/// <summary>What a master row says about a bullet.</summary>
internal sealed class BulletTraits(BridgeMstBulletRecord row, float areaSeconds)
{
    public readonly BridgeMstBulletRecord Row = row;

    /// <summary>How long its area works where nothing else says so.</summary>
    public readonly float AreaSeconds = areaSeconds;

    public int Id => (int)Row.id;

    /// <summary>Whether it stays where it arrives and works on all around it.</summary>
    public bool IsArea => Row.areaCircleType > 0;
}
