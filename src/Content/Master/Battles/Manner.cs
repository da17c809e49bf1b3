using Qel.Shared.Master;

namespace Qel.Content.Master.Battles;

/// <summary>How a computer player fights: where he sends whom, and what he waits for before he draws.</summary>
public sealed record Manner(string Name)
{
    /// <summary>Up to three lanes for those who attack, each with its weight.</summary>
    public (int Weight, MstComDispositionTypeEnum Lane, int Number)[] Attack { get; init; } =
    [
        (60, MstComDispositionTypeEnum.ENEMY_TOWERHP_MIN_LANE, 0),
        (20, MstComDispositionTypeEnum.ENEMY_EXIST_LANE, 0),
        (20, MstComDispositionTypeEnum.MY_TOWERHP_MIN_LANE, 0),
    ];

    /// <summary>For those who only look at towers.</summary>
    public (int Weight, MstComDispositionTypeEnum Lane, int Number)[] Siege { get; init; } =
        [(100, MstComDispositionTypeEnum.ENEMY_TOWERHP_MIN_LANE, 0)];

    /// <summary>For buildings.</summary>
    public (int Weight, MstComDispositionTypeEnum Lane, int Number)[] Defence { get; init; } =
        [(70, MstComDispositionTypeEnum.ENEMY_EXIST_LANE, 0), (30, MstComDispositionTypeEnum.MY_TOWERHP_MIN_LANE, 0)];

    /// <summary>For those who draw.</summary>
    public (int Weight, MstComDispositionTypeEnum Lane, int Number)[] Stars { get; init; } =
    [
        (40, MstComDispositionTypeEnum.ENEMY_GROUPUNIT_LANE, 0),
        (40, MstComDispositionTypeEnum.ENEMY_EXIST_LANE, 0),
        (20, MstComDispositionTypeEnum.ENEMY_TOWERHP_MIN_LANE, 0),
    ];

    /// <summary>
    /// A line is worth it as soon as it reaches so many of a kind. Without any it must reach two, or a tower. Who has
    /// some brings those who draw before all others.
    /// </summary>
    public (MstUnitCategoryEnum Who, int Number)[] Targets { get; init; } = [];

    /// <summary>Seconds of rest after a draw.</summary>
    public float Rest { get; init; } = 3;
}
