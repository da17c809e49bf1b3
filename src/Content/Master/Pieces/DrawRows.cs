/*
 * Turns the draw sheets and the bullets of abilities into flat master records. For each sheet it
 * emits one or two bullet records and then the draw record that refers to them by id; ability
 * bullets and one legend record per draw kind follow. Draw parameters and their legend are written
 * to the same numbered columns, so the order of a sheet's parameters ties the two together.
 * Nothing is cached: each call builds the records anew from the static sheets.
 */
using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>Rows of draws, their bullets and the legend that tells the unit information what a draw's parameters mean.</summary>
internal static class DrawRows
{
    /// <summary>
    /// Written to DrawStartTime of every draw, so changing it affects all draws at once; no sheet
    /// can override it.
    /// </summary>
    private const float StartTime = 0.5f;
    /// <summary>
    /// Goes to DrawEndTime in the same way, and is kept apart from StartTime so that the two can
    /// differ.
    /// </summary>
    private const float EndTime = 0.5f;

    /// <summary>How long a broken draw rests before it charges again.</summary>
    private const float RestAfterBreak = 4;

    /// <summary>
    /// The spreads are enumerated while the list is built, so the lazy iterators below run to their
    /// end here and a bad sheet throws from this call, not later in the caller's loop. An ability
    /// bullet brings its own explosion, whereas a draw's is worked out from its sheet.
    /// </summary>
    public static IEnumerable<IMasterRecord> All() =>
    [
        .. Draws.Rows.SelectMany(Of),
        .. Abilities.Bullets.Select(bullet => BulletOf(bullet, bullet.Explosion)),
        .. Legend(),
    ];

    /// <summary>
    /// Yields two records for a sheet with one bullet and three for a sheet with two. The landing
    /// effect goes to exactly one bullet, the last one.
    /// </summary>
    private static IEnumerable<IMasterRecord> Of(DrawSheet sheet)
    {
        // An explosion needs landing damage above zero and a kind other than
        // STRAIGHT_BULLET_ADDDAMAGE. The slice drops the first five characters of the id without
        // checking them, so ids must begin with DRAW_: an id DRAW_X would give
        // be_X_DrawExplosion_a.
        var landing = sheet.LandUnitDamage > 0 && sheet.Kind != MstDrawTypeEnum.STRAIGHT_BULLET_ADDDAMAGE
            ? $"be_{sheet.Id.ToString()["DRAW_".Length..]}_DrawExplosion_a"
            : null;
        // With a second bullet present the first gets null, which also leaves its
        // DestroyCameraShake at 0; otherwise both bullets would show the explosion.
        yield return BulletOf(sheet.First, sheet.Second is null ? landing : null);
        // The second bullet is the one that lands, so it takes the effect, which may still be null
        // when the sheet has no landing damage.
        if (sheet.Second is { } second)
            yield return BulletOf(second, landing);
        // BulletId and Bullet2Id in this record hold the ids of the bullets just yielded; a
        // missing second bullet is written as 0.
        yield return DrawOf(sheet);
    }

    /// <summary>
    /// The explosion argument decides two columns together: null gives no effect and no shake on
    /// destruction, anything else gives the effect and the DRAW_M shake. Effect is filled only when
    /// Circle is zero, from the bullet's own Effect or, if that is null, from a name built on its
    /// id.
    /// </summary>
    private static MstBulletRecord BulletOf(DrawBullet bullet, string? explosion = null) => new()
    {
        Id = (long)bullet.Id, Value = bullet.Id.ToString(), BulletType = bullet.Type,
        Spd = bullet.Speed, Size = bullet.Size, Scale = 1, Height = bullet.Arc, AreaCircleType = (int)bullet.Circle,

        // An area shows the effect of its marking.
        Effect = bullet.Circle == 0 ? bullet.Effect ?? $"be_{bullet.Id}_a" : null, HitEffect = "be_cmn_DrawHit_a",
        HitCameraShake = (int)MstCameraShakeEnum.DRAW_S, ExplosionEffect = explosion,
        DestroyCameraShake = explosion is null ? 0 : (int)MstCameraShakeEnum.DRAW_M,
    };

    /// <summary>
    /// Sheet values are copied column by column, while the penetration flags, BreakFlag and the
    /// timing constants are the same for every draw. Fill then receives the parameter values in
    /// sheet order, so reordering a sheet's parameters moves them to other Param columns and must
    /// be done alike for all draws of that kind.
    /// </summary>
    private static MstDrawRecord DrawOf(DrawSheet sheet) => new MstDrawRecord
    {
        Id = (long)sheet.Id, Value = sheet.Id.ToString(),
        ParamType = sheet.Kind, DrawActionType = sheet.Line, AreaCircleType = (int)sheet.Circle, Uses = sheet.Uses,
        ReachRange1 = sheet.Reach, ReachRange2 = sheet.ReachWidth, ReachRange3 = sheet.ReachDepth,
        EffectRadius = sheet.Radius, EffectWidth = sheet.Width, EffectHeight = sheet.Depth,
        LineMaxLength = sheet.LineLength,
        BulletId = (int)sheet.First.Id, Bullet2Id = (int)(sheet.Second?.Id ?? 0),
        AttackArea = sheet.Area, AttackTarget = sheet.Target,
        UnitPenetrate = 1, ShildPenetrate = 1, TowerPenetrate = 1, BuildingPenetrate = 1,
        Ct1MaxSec = sheet.Charge, Ct2MaxSec = sheet.Recharge, CtStopSec = RestAfterBreak,
        DrawStartTime = StartTime, DrawEndTime = EndTime, BreakFlag = 1,
    }.Fill("Param{0}", sheet.Parameters.Select(parameter => (object)parameter.Value));

    /// <summary>A kind's row names the parameters that its draws use.</summary>
    private static IEnumerable<MstDrawExplainRecord> Legend() =>
        from kind in Draws.Rows.GroupBy(sheet => sheet.Kind)
        select new MstDrawExplainRecord { Id = (long)kind.Key, Name = kind.Key.ToString(), ParamType = kind.Key }
            .Fill("Param{0}", MeaningsOf([.. kind.Select(sheet => sheet.Parameters)]));

    /// <summary>
    /// Works position by position over all draws of one kind. A position counts as used if any draw
    /// has a non-zero value there, but its meaning is read from the first draw: with values 0 and 5
    /// at a position, the first draw's meaning is still written, and with 0 and 0 it becomes
    /// INVALID. Draws of a kind must therefore agree on the order and number of parameters; extra
    /// ones beyond the first draw's length are ignored, and a shorter array can throw. Groups are
    /// never empty, so draws[0] exists.
    /// </summary>
    private static IEnumerable<object> MeaningsOf((float Value, MstDrawExplainTypeEnum Meaning)[][] draws) =>
        from position in Enumerable.Range(0, draws[0].Length)
        let isUsed = draws.Any(parameters => parameters[position].Value != 0)
        select (object)(isUsed ? draws[0][position].Meaning : MstDrawExplainTypeEnum.INVALID);
}
