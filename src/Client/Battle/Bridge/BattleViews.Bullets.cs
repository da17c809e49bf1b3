/*
 * Matches views to the shots and draw shots in a player's records. A record that is in use but has
 * no living view gets one, placed from the views of its shooter and target; that is why Update
 * goes through a player's units first. From then on the view receives the record each cycle, until
 * the record is switched off and the view is asked to die.
 */
using System.Collections.Frozen;

namespace Qel.Client.App;

/// <summary>Brings the views into line with the work memory: shots and draws under way.</summary>
internal sealed partial class BattleViews
{
    /// <summary>Draws that end on the ground.</summary>
    private static readonly FrozenSet<MstBulletTypeEnum> _landing =
    [
        MstBulletTypeEnum.DRAW_THROW, MstBulletTypeEnum.DRAW_THROW_CURVE, MstBulletTypeEnum.DRAW_AREA, MstBulletTypeEnum.DRAW_BIND,
    ];

    /// <summary>
    /// The player comes by ref so that the slice is a span over the work memory itself and no
    /// record is copied while looping.
    /// </summary>
    private void CheckBulletBase(ref PlayerData player)
    {
        foreach (ref var bullet in player.bullets[..])
        {
            if (bullet.bulletNo == 0)
                continue;

            var view = GameManager.Instance.GetBulletBase(bullet.bulletNo, bullet.playerType);
            if (bullet.enable && !view.IsAlive() && bullet.bulletID >= 1)
                view = Create(bullet);
            if (!view.IsAlive())
                continue;

            // Unlike towers and units, a shot that has ended gets no last record, only the request
            // to die, and that only while it still stands.
            if (bullet.enable)
                view.SetNextStatus(logic.UpdateSpeed, bullet);
            else if (view.IsStanding)
                view.RequestDead();
        }
    }

    private static BulletBase Create(in BulletWork bullet)
    {
        var view = UnitCreateManager.BulletInstantiate((MstBulletEnum)bullet.bulletID);
        view.Init(ShootPlace(bullet), TargetPlace(bullet), bullet);
        view.SetEvent();
        GameManager.Instance.BulletList.Add(view);
        return view;
    }

    /// <summary>
    /// At the height at which the shooter attacks;
    /// bombs and eggs start from the ground, what hung on a balloon from its middle.
    /// </summary>
    private static Vector3 ShootPlace(in BulletWork bullet)
    {
        var id = (MstBulletEnum)bullet.bulletID;
        if (BulletBase.IsBomb(id) || BulletBase.IsEgg(id))
            return bullet.curPos.OnField();

        var shooter = GameManager.Instance.GetBattleObject((int)bullet.shootNo);
        // If the balloon is no longer alive, this falls through to the general case, where a
        // missing shooter means height 0.
        if (id == MstBulletEnum.ABILITY_BULLET_CLOWNBALLOON && shooter is UnitBase unit && unit.IsAlive())
            return unit.GetUnitCenter();
        return bullet.curPos.OnField(shooter.IsAlive() ? shooter.GetAttackYPos() : 0);
    }

    /// <summary>
    /// For a tower its radius serves as the height to aim at; a target without a living view is
    /// aimed at on the ground.
    /// </summary>
    private static Vector3 TargetPlace(in BulletWork bullet)
    {
        var target = GameManager.Instance.GetBattleObject(bullet.tgtNo);
        return bullet.tgtPos.OnField(!target.IsAlive() ? 0 : target.IsTower() ? target.UnitRadius : target.GetAttackYPos());
    }

    /// <summary>
    /// Draw shots have no number of their own here: shooter, player and placement together identify
    /// the view.
    /// </summary>
    private void CheckDrawBulletBase(ref PlayerData player)
    {
        foreach (ref var bullet in player.drawBullets[..])
        {
            var view = GameManager.Instance.GetDrawBulletBase(bullet.shooterNo, player.playerType, (int)bullet.registerID);
            if (bullet.enable && !view.IsAlive() && bullet.drawID != 0 && bullet.param1.bulletID != 0)
                view = Create(ref player, bullet);
            if (!view.IsAlive())
                continue;

            if (bullet.enable)
                view.SetNextStatus(logic.UpdateSpeed, bullet);
            else if (view.IsStanding)
                view.RequestDead();
        }
    }

    private static DrawBulletBase Create(ref PlayerData player, in DrawBulletWork bullet)
    {
        var shooter = GameManager.Instance.GetUnitBase(bullet.shooterNo);
        var shootPos = bullet.startPos.OnField(shooter.IsAlive() ? shooter.GetAttackYPos() : 1);
        // Stays the target if no running draw with points is found, so the shot then ends where it
        // starts.
        var targetPos = shootPos;
        DrawReserve? reserve = null;
        foreach (ref var draw in player.draw[..])
        {
            if (draw.registerID != (int)bullet.registerID)
                continue;

            // There is no break, so the last draw with this placement wins. The reserve is taken
            // even if that draw isn't running; the target only moves for a running one. Line
            // points are added to the start as offsets: with pointNum 3, linePoint[2] is the end.
            reserve = draw;
            if (IsRunningDraw(draw, bullet.shooterNo, (int)bullet.registerID) && draw.pointNum > 0)
                targetPos = shootPos + draw.linePoint[draw.pointNum - 1].OnField();
        }

        // Must follow the loop, because the target has taken over the shooter's height until here.
        if (MasterdataManager.Get<MstBulletRecord>(bullet.param1.bulletID) is { } record && _landing.Contains(record.BulletType))
            targetPos.Y = 0;

        var view = UnitCreateManager.DrawBulletInstantiate(bullet);
        view.Init(shootPos, targetPos, bullet, reserve);
        view.SetEvent();
        GameManager.Instance.DBulletList.Add(view);
        return view;
    }
}
