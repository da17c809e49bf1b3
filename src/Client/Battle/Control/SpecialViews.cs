/*
 * Picks the view class for a unit, a drawing unit, a bullet or a draw by its master id, and makes
 * a new, unattached object at each call. Ids without a case get the base class. It keeps no state;
 * the choices for draws and bullets also look at master records. UnitCreateManager makes the same
 * choices for bullets and draws in private methods of its own, so a change here doesn't reach
 * those.
 */
namespace Qel.Client.App;

/// <summary>Which view things of the battle get: the usual one, or one that only they have.</summary>
internal static class SpecialViews
{
    public static UnitBase OfUnit(MstUnitEnum id) => id switch
    {
        MstUnitEnum.YGGDOLL or MstUnitEnum.YGGARC => new UnitYggDoll(),
        MstUnitEnum.SIKIFIRE or MstUnitEnum.SIKIICE => new UnitShiki(),
        MstUnitEnum.MOUSECAR => new UnitMouseCar(),
        MstUnitEnum.FRANKEN => new UnitFranken(),
        MstUnitEnum.VARISTOR or MstUnitEnum.VARISTOR_R or MstUnitEnum.CANON or MstUnitEnum.CANON_R or MstUnitEnum.LAMPGENIE =>
            new UnitCanon(),
        MstUnitEnum.PANDORABOX or MstUnitEnum.PANDORABOX_R => new UnitPandoraBox(),
        MstUnitEnum.CLOWNSTAGE => new UnitClownStage(),
        MstUnitEnum.YGGDTREE => new UnitYggdTree(),
        _ => new UnitBase(),
    };

    public static UnitDrawBase OfDrawUnit(MstUnitEnum id) => id switch
    {
        MstUnitEnum.SCARLET or MstUnitEnum.SCARLET_R => new UnitDrawScarlet(),
        MstUnitEnum.BIKOU => new UnitDrawBikou(),
        MstUnitEnum.FORTBRICKS => new UnitDrawFortBricks(),
        _ => new UnitDrawBase(),
    };

    /// <summary>
    /// The id decides first, the record's BulletType only for the rest; a missing record ends in
    /// DrawBulletBase.
    /// </summary>
    public static DrawBulletBase OfDraw(in DrawBulletWork bullet) => (MstBulletEnum)bullet.param1.bulletID switch
    {
        MstBulletEnum.DRAW_MOVE_BULLET_ATHENE => new DrawBulletAthene(),
        MstBulletEnum.DRAW_BULLET_HEARTQUEEN => new DrawBulletHeartQueen(),
        MstBulletEnum.DRAW_BULLET_VISHNU_1 => new DrawBulletVishnu(),
        _ => MasterdataManager.Get<MstBulletRecord>(bullet.param1.bulletID)?.BulletType switch
        {
            MstBulletTypeEnum.DRAW_AREA => new DrawBulletEffectArea(),
            MstBulletTypeEnum.FREEDRAW_AREA or MstBulletTypeEnum.FREEDRAW_AREA_UNDER => OfLineArea(bullet.drawID),
            MstBulletTypeEnum.DRAW_BIND => new DrawBulletDjinn(),
            _ => new DrawBulletBase(),
        },
    };

    /// <summary>
    /// Order matters: ATTACK_BULLET_LAMPGENIE keeps its view whatever its AreaCircleType, but
    /// ABILITY_BULLET_CLOWNBALLOON and ATTACK_BULLET_ROBIN become BulletStay if theirs isn't 0.
    /// </summary>
    public static BulletBase OfBullet(MstBulletEnum id, MstBulletRecord? record) => id switch
    {
        MstBulletEnum.ATTACK_BULLET_LAMPGENIE => new BulletLampGenie(),
        _ when record is { AreaCircleType: not 0 } => new BulletStay(),
        MstBulletEnum.ABILITY_BULLET_CLOWNBALLOON => new BulletCrownBallon(),
        MstBulletEnum.ATTACK_BULLET_ROBIN => new BulletRobin(),
        _ => new BulletBase(),
    };

    /// <summary>
    /// Works back from the draw to its owner: the first unit with that DrawId decides, and without
    /// a match the id is 0.
    /// </summary>
    private static DrawBulletFreeLineArea OfLineArea(int drawId) =>
        (MstUnitEnum)(MasterdataManager.All<MstUnitRecord>().FirstOrDefault(unit => unit.DrawId == drawId)?.Id ?? 0) switch
        {
            MstUnitEnum.CASTLEIVY => new DrawBulletCastleIvy(),
            MstUnitEnum.MIKUSA => new DrawBulletMikusa(),
            _ => new DrawBulletFreeLineArea(),
        };
}
