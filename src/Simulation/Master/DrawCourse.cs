using System.Collections.Immutable;

namespace Qel.Simulation;

/// <summary>How the kinds of draws go: what follows the line, whether it strikes on its way, and what happens at the end.</summary>
internal readonly record struct DrawCourse(DrawMover Mover, bool StrikesOnWay, DrawEnding Ending, bool IsRectangle = false)
{
    private static readonly ImmutableDictionary<MstDrawTypeEnum, DrawCourse> _courses = new Dictionary<MstDrawTypeEnum, DrawCourse>
    {
        [MstDrawTypeEnum.FREE_LINE_BULLET] = new(DrawMover.Bullet, true, DrawEnding.None),
        [MstDrawTypeEnum.FREE_LINE_FINISHBOMB] = new(DrawMover.Bullet, true, DrawEnding.Landing),
        [MstDrawTypeEnum.FREE_LINE_CREATEAREA] = new(DrawMover.Bullet, false, DrawEnding.Area),
        [MstDrawTypeEnum.STRAIGHT_RUSH] = new(DrawMover.Unit, true, DrawEnding.None),
        [MstDrawTypeEnum.STRAIGHT_RUSH_FINISHBULLET] = new(DrawMover.Unit, true, DrawEnding.Landing),
        [MstDrawTypeEnum.STRAIGHT_JUMP] = new(DrawMover.LeapingUnit, false, DrawEnding.Landing),
        [MstDrawTypeEnum.STRAIGHT_MOVE] = new(DrawMover.Unit, false, DrawEnding.Help),
        [MstDrawTypeEnum.STRAIGHT_BULLET] = new(DrawMover.Bullet, true, DrawEnding.None),
        [MstDrawTypeEnum.STRAIGHT_BULLET_ADDDAMAGE] = new(DrawMover.Bullet, true, DrawEnding.None),
        [MstDrawTypeEnum.CIRCLE_ALL_DAMAGE] = new(DrawMover.Bullet, false, DrawEnding.Strikes),
        [MstDrawTypeEnum.CIRCLE_CREATE] = new(DrawMover.Bullet, false, DrawEnding.Area),
        [MstDrawTypeEnum.CIRCLE_SUMMON_UNIT] = new(DrawMover.Bullet, false, DrawEnding.Summon),
        [MstDrawTypeEnum.CIRCLE_NUM_DAMAGE] = new(DrawMover.Bullet, false, DrawEnding.SingleStrikes),
        [MstDrawTypeEnum.RECT_ALL_DAMANGE] = new(DrawMover.Bullet, false, DrawEnding.Strikes, IsRectangle: true),
        [MstDrawTypeEnum.RECT_CREATE] = new(DrawMover.Bullet, false, DrawEnding.Area, IsRectangle: true),
        [MstDrawTypeEnum.RECT_SUMMON_UNIT] = new(DrawMover.Bullet, false, DrawEnding.Summon, IsRectangle: true),
        [MstDrawTypeEnum.RECT_NUM_DAMAGE] = new(DrawMover.Bullet, false, DrawEnding.SingleStrikes, IsRectangle: true),
        [MstDrawTypeEnum.THROW_CIRCLE_ALL_DAMAGE] = new(DrawMover.Bullet, true, DrawEnding.Landing),
        [MstDrawTypeEnum.THROW_SUMMON_UNIT] = new(DrawMover.Bullet, false, DrawEnding.Landing),
        [MstDrawTypeEnum.CIRCLE_CREATE_DAMAGE] = new(DrawMover.Bullet, false, DrawEnding.Area),
        [MstDrawTypeEnum.DRAWRECOVER_CIRCLE_CREATE] = new(DrawMover.Bullet, false, DrawEnding.Recovery),
        [MstDrawTypeEnum.MULTIPLE_STRAIGHT_BULLET] = new(DrawMover.Bullet, true, DrawEnding.NextRun),
    }.ToImmutableDictionary();

    public static DrawCourse Of(MstDrawTypeEnum type) => _courses.GetValueOrDefault(type);
}

internal enum DrawMover
{
    Bullet,
    Unit,

    /// <summary>Nothing reaches it on the way.</summary>
    LeapingUnit,
}

internal enum DrawEnding
{
    None,

    /// <summary>One strike with the landing damage.</summary>
    Landing,

    /// <summary>Strikes on all inside.</summary>
    Strikes,

    /// <summary>Strikes on one after the other.</summary>
    SingleStrikes,

    /// <summary>An ability on all inside, for as long as the area stays.</summary>
    Area,

    /// <summary>An ability on the own units.</summary>
    Help,
    Summon,

    /// <summary>Gives another draw unit its draw back.</summary>
    Recovery,

    /// <summary>Back to the start, as often and after such a pause as the draw says.</summary>
    NextRun,
}
