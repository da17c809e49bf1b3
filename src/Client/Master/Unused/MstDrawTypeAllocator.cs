/*
 * Routes a draw to one of many optional callbacks, picked by the draw's ParamType. The owner
 * assigns callbacks to the properties for the kinds it handles and then passes draws to Call,
 * which looks up the matching property and invokes it with the same record. Nothing is queued, so
 * a callback has to be set before the Call that should reach it. Kinds without a callback are
 * passed over silently.
 */
namespace Qel.Client.App;

/// <summary>Hands a draw to whoever waits for that kind.</summary>
public sealed class MstDrawTypeAllocator
{
    public Action<MstDrawRecord>? FreeLineBullet { get; set; }

    public Action<MstDrawRecord>? FreeLineFinishbomb { get; set; }

    public Action<MstDrawRecord>? FreeLineCreatearea { get; set; }

    public Action<MstDrawRecord>? StraightRush { get; set; }

    public Action<MstDrawRecord>? StraightRushFinishbullet { get; set; }

    public Action<MstDrawRecord>? StraightJump { get; set; }

    public Action<MstDrawRecord>? StraightMove { get; set; }

    public Action<MstDrawRecord>? StraightBullet { get; set; }

    public Action<MstDrawRecord>? StraightBulletAdddamage { get; set; }

    public Action<MstDrawRecord>? CircleAllDamage { get; set; }

    public Action<MstDrawRecord>? CircleCreate { get; set; }

    public Action<MstDrawRecord>? CircleSummonUnit { get; set; }

    public Action<MstDrawRecord>? CircleNumDamage { get; set; }

    public Action<MstDrawRecord>? RectAllDamange { get; set; }

    public Action<MstDrawRecord>? RectCreate { get; set; }

    public Action<MstDrawRecord>? RectSummonUnit { get; set; }

    public Action<MstDrawRecord>? RectNumDamage { get; set; }

    public Action<MstDrawRecord>? ThrowCircleAllDamage { get; set; }

    public Action<MstDrawRecord>? ThrowSummonUnit { get; set; }

    public Action<MstDrawRecord>? CircleCreateDamage { get; set; }

    public void Call(MstDrawRecord? draw)
    {
        // A missing draw ends here, before its ParamType is read, so callers may pass the result
        // of a lookup that found nothing.
        if (draw is null)
            return;

        // This only picks the callback: STRAIGHT_JUMP yields whatever StraightJump holds, which
        // may be null. The named arms come first; the range arm then takes the remaining values
        // from 0 to CIRCLE_CREATE_DAMAGE and ignores them. A value outside that range throws with
        // the draw's Id, so a new kind numbered above CIRCLE_CREATE_DAMAGE needs its own arm.
        var slot = draw.ParamType switch
        {
            MstDrawTypeEnum.FREE_LINE_BULLET => FreeLineBullet,
            MstDrawTypeEnum.FREE_LINE_FINISHBOMB => FreeLineFinishbomb,
            MstDrawTypeEnum.FREE_LINE_CREATEAREA => FreeLineCreatearea,
            MstDrawTypeEnum.STRAIGHT_RUSH => StraightRush,
            MstDrawTypeEnum.STRAIGHT_RUSH_FINISHBULLET => StraightRushFinishbullet,
            MstDrawTypeEnum.STRAIGHT_JUMP => StraightJump,
            MstDrawTypeEnum.STRAIGHT_MOVE => StraightMove,
            MstDrawTypeEnum.STRAIGHT_BULLET => StraightBullet,
            MstDrawTypeEnum.STRAIGHT_BULLET_ADDDAMAGE => StraightBulletAdddamage,
            MstDrawTypeEnum.CIRCLE_ALL_DAMAGE => CircleAllDamage,
            MstDrawTypeEnum.CIRCLE_CREATE => CircleCreate,
            MstDrawTypeEnum.CIRCLE_SUMMON_UNIT => CircleSummonUnit,
            MstDrawTypeEnum.CIRCLE_NUM_DAMAGE => CircleNumDamage,
            MstDrawTypeEnum.RECT_ALL_DAMANGE => RectAllDamange,
            MstDrawTypeEnum.RECT_CREATE => RectCreate,
            MstDrawTypeEnum.RECT_SUMMON_UNIT => RectSummonUnit,
            MstDrawTypeEnum.RECT_NUM_DAMAGE => RectNumDamage,
            MstDrawTypeEnum.THROW_CIRCLE_ALL_DAMAGE => ThrowCircleAllDamage,
            MstDrawTypeEnum.THROW_SUMMON_UNIT => ThrowSummonUnit,
            MstDrawTypeEnum.CIRCLE_CREATE_DAMAGE => CircleCreateDamage,
            >= 0 and <= MstDrawTypeEnum.CIRCLE_CREATE_DAMAGE => null,
            _ => throw new ArgumentOutOfRangeException(nameof(draw), draw.Id, "There is no such kind of draw."),
        };
        // Null stands both for a kind nobody has signed up for and for a value caught by the range
        // arm.
        slot?.Invoke(draw);
    }
}
