/*
 * Builds the scene objects of bullets: BulletInstantiate puts the view on the effect itself,
 * DrawBulletInstantiate on an empty object with the effect below it.
 */
namespace Qel.Client.App;

/// <summary>Shots: a view on an effect.</summary>
public static partial class UnitCreateManager
{
    /// <summary>Areas and bullets without an effect stand on an empty object.</summary>
    public static BulletBase BulletInstantiate(MstBulletEnum id)
    {
        var record = BattleMaster.Get<MstBulletRecord>((int)id);
        // False also for a missing record, so record is never null where its Effect is read.
        var hasEffect = record is { AreaCircleType: 0, Effect.Length: > 0 } && id != MstBulletEnum.ATTACK_BULLET_LAMPGENIE;
        var effect = hasEffect ? RentBullet((BulletBase.IsBomb(id) ? UnitTemplates.Path : BattleEffect.Path) + record!.Effect) : null; // checked just before
        // Renting can fail too; the view then gets an empty object, just as an area's does.
        return (effect.IsAlive() ? effect : Empty(GameManager.NoEffect)).Add(CreateBulletView(id, record));
    }

    public static DrawBulletBase DrawBulletInstantiate(in DrawBulletWork bullet)
    {
        var place = Empty($"DrawBullet_{bullet.drawID}_{bullet.shooterNo}");
        // Without an effect the object still gets its view, but no EffectSpeedCtrl.
        if (BattleMaster.Get<MstBulletRecord>(bullet.param1.bulletID)?.Effect is { Length: > 0 } effect)
        {
            AssetManager.Instance.Instantiate(BattleEffect.Path + effect, place);
            place.Add<EffectSpeedCtrl>();
        }

        return place.Add(CreateDrawBulletView(bullet));
    }

    private static SceneObject? RentBullet(string path) =>
        ObjectPoolManager.Exists ? ObjectPoolManager.Instance.RentBullet(path) : AssetManager.Instance.Instantiate(path);

    /// <summary>
    /// The circle test stands before ABILITY_BULLET_CLOWNBALLOON and ATTACK_BULLET_ROBIN, so either
    /// of them with an AreaCircleType other than 0 becomes BulletStay.
    /// </summary>
    private static BulletBase CreateBulletView(MstBulletEnum id, MstBulletRecord? record) => id switch
    {
        MstBulletEnum.ATTACK_BULLET_LAMPGENIE => new BulletLampGenie(),
        _ when record is { AreaCircleType: not 0 } => new BulletStay(),
        MstBulletEnum.ABILITY_BULLET_CLOWNBALLOON => new BulletCrownBallon(),
        MstBulletEnum.ATTACK_BULLET_ROBIN => new BulletRobin(),
        _ => new BulletBase(),
    };
}
