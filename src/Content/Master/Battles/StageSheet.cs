using Qel.Shared.Master;

namespace Qel.Content.Master.Battles;

/// <summary>A stage: its ground and what lies on it. Each feature also lies mirrored on the other side, so neither side profits.</summary>
public sealed record StageSheet(
    MstStageEnum Id, StageMap Map, Text Name, Text Description, params (StageFeature Feature, int X, int Y)[] Features);

/// <summary>What the ground is like.</summary>
public enum StageMap
{
    Meadow,
    Forest,
    Campfire,
    Sandpit,
}

/// <summary>The values are ids of the gimmick table.</summary>
public enum StageFeature
{
    Pond = 1,
    Bush,
    Embers,
    Sand,
}
