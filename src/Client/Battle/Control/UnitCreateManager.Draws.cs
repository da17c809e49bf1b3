/*
 * Equips drawing units with a control for the draw and, where a CastCircleManager exists, a cast
 * circle, and picks the views of units that draw and of their draws. SetUpDraw does this for a
 * unit, AddNextDraw for a bullet; both go through AddDrawCtrl and AddCastCircle, so the question
 * whose touches count is settled in one place.
 */
namespace Qel.Client.App;

/// <summary>What units that draw have beyond others, and the views of their draws.</summary>
public static partial class UnitCreateManager
{
    /// <summary>Only the local player's units take his touches.</summary>
    private static bool TakesTouches(PlayerType player) =>
        player == GameManager.Instance.MyPlayerType && GameManager.Instance.GameMode == GAME_MODE.Normal;

    private static UnitDrawCtrl AddDrawCtrl(SceneObject place, PlayerType player, bool drawBulletDraw = false)
    {
        // Layer and control class go together: both hang on TakesTouches, and the others get layer
        // 0 and a plain UnitDrawCtrl.
        place.Layer = TakesTouches(player) ? Layers.Find(BattleStage.DrawUnitLayer) : 0;
        return place.Add(TakesTouches(player) ? new UnitDrawPlayer { DrawBulletDraw = drawBulletDraw } : new UnitDrawCtrl { DrawBulletDraw = drawBulletDraw });
    }

    private static void SetUpDraw(UnitDrawBase view, PlayerType player, MstUnitRecord unit, MstCardEnum card)
    {
        // The control comes before the test, so the view has one even without a CastCircleManager;
        // circle and cut-in are left out then.
        view.SetDrawCtrl(AddDrawCtrl(view.SceneObject, player));
        if (!CastCircleManager.Exists)
            return;

        // The card's DeployName goes before the unit's Name; an empty DeployName counts as given,
        // since only null falls through.
        AddCastCircle(view, BattleMaster.Get<MstCardRecord>((int)card)?.DeployName ?? unit.Name ?? "", player);
        view.DrawAttacking += BattleUiManager.Instance.DrawCutIn;
    }

    private static void AddCastCircle(UnitDrawBase view, string name, PlayerType player)
    {
        var circle = CastCircleManager.Instance.CreateCastCircle();
        circle.Set(name, player);
        view.AddUnitObject(circle);
    }

    /// <summary>A draw that the player may continue from its bullet, as if that were a unit.</summary>
    public static UnitDrawDrawBullet AddNextDraw(SceneObject bullet, in DrawBulletWork work)
    {
        var player = (PlayerType)work.playerType;
        var view = bullet.Add(new UnitDrawDrawBullet());
        view.Bind(work);
        view.SetDrawCtrl(AddDrawCtrl(bullet, player, drawBulletDraw: true));
        view.DrawCtrl!.Init(work); // just set
        if (CastCircleManager.Exists)
            AddCastCircle(view, "", player);
        return view;
    }

    private static UnitDrawBase CreateDrawView(MstUnitEnum id) => id switch
    {
        MstUnitEnum.SCARLET or MstUnitEnum.SCARLET_R => new UnitDrawScarlet(),
        MstUnitEnum.BIKOU => new UnitDrawBikou(),
        MstUnitEnum.FORTBRICKS => new UnitDrawFortBricks(),
        _ => new UnitDrawBase(),
    };

    /// <summary>
    /// Three bullets have views of their own whatever their type; other ids go by BulletType, and a
    /// missing record gives DrawBulletBase.
    /// </summary>
    private static DrawBulletBase CreateDrawBulletView(in DrawBulletWork bullet) => (MstBulletEnum)bullet.param1.bulletID switch
    {
        MstBulletEnum.DRAW_MOVE_BULLET_ATHENE => new DrawBulletAthene(),
        MstBulletEnum.DRAW_BULLET_HEARTQUEEN => new DrawBulletHeartQueen(),
        MstBulletEnum.DRAW_BULLET_VISHNU_1 => new DrawBulletVishnu(),
        _ => BattleMaster.Get<MstBulletRecord>(bullet.param1.bulletID)?.BulletType switch
        {
            MstBulletTypeEnum.DRAW_AREA => new DrawBulletEffectArea(),
            MstBulletTypeEnum.FREEDRAW_AREA or MstBulletTypeEnum.FREEDRAW_AREA_UNDER => CreateLineArea(bullet.drawID),
            MstBulletTypeEnum.DRAW_BIND => new DrawBulletDjinn(),
            _ => new DrawBulletBase(),
        },
    };

    /// <summary>
    /// Only the drawId comes in, so the unit is looked up by its DrawId; the first match counts,
    /// and none gives id 0.
    /// </summary>
    private static DrawBulletFreeLineArea CreateLineArea(int drawId) =>
        (MstUnitEnum)(BattleMaster.All<MstUnitRecord>().FirstOrDefault(unit => unit.DrawId == drawId)?.Id ?? 0) switch
        {
            MstUnitEnum.CASTLEIVY => new DrawBulletCastleIvy(),
            MstUnitEnum.MIKUSA => new DrawBulletMikusa(),
            _ => new DrawBulletFreeLineArea(),
        };
}
