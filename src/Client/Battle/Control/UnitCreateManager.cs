/*
 * Builds the scene objects of a battle from master records and puts the matching views on them.
 * UnitInstantiate rents or loads a unit's model, and Refresh readies it with any old view switched
 * off; UnitSetUpBattle then takes that model, reuses or adds a view through ViewOf and hangs the
 * draw controller, weapons and event handlers on it. Bullets get their object and view in one
 * call. The class holds no state of its own: pool, assets, camera and the other managers are
 * reached through singletons, several of them only after an Exists check.
 */
namespace Qel.Client.App;

/// <summary>Makes the models of the battle and equips them with their views.</summary>
public static partial class UnitCreateManager
{
    /// <summary>
    /// Goes into both the lookup and the call that adds the part, so the two have to keep using the
    /// same name.
    /// </summary>
    private const string SecondPart = "_obj1";
    internal const string Weapon = "_wpn1";

    /// <summary>A unit's model, or null when there is none or none is free.</summary>
    public static SceneObject? UnitInstantiate(MstUnitEnum id)
    {
        if (MasterdataManager.Get<MstUnitRecord>((int)id) is not { } record)
            return null;

        var path = UnitTemplates.FolderOf(record) + record.ModelName;
        var model = ObjectPoolManager.Exists ? ObjectPoolManager.Instance.RentUnit(path) : AssetManager.Instance.Instantiate(path);
        if (!model.IsAlive())
            return null;

        model.Transform.LocalScale = new(record.ModelScale);
        Refresh(model);
        // A rented model may still have its second part from an earlier use; the lookup keeps it
        // from getting another.
        if (id == MstUnitEnum.CLOWNSTAGE && !model.FindPath(record.ModelName + SecondPart).IsAlive())
            AddPart(record.ModelName + SecondPart, model, UnitTemplates.Path, record.ModelName + SecondPart, record.ModelScale);
        return model;
    }

    /// <summary>What a unit carries, as a model of its own.</summary>
    public static SceneObject? Weapon1Instantiate(MstUnitEnum id) =>
        AssetManager.Instance.Instantiate(UnitTemplates.Path + MasterdataManager.Get<MstUnitRecord>((int)id)?.ModelName + Weapon);

    /// <summary>Gives a model its view. One from the pool keeps the view that it had.</summary>
    public static UnitBase UnitSetUpBattle(SceneObject model, PlayerType player, MstUnitEnum id, bool hasShield, MstCardEnum card)
    {
        // An unknown id throws here, while UnitInstantiate answers it with null: by now a model
        // exists and a view has to be returned.
        var record = MasterdataManager.Get<MstUnitRecord>((int)id) ?? throw new InvalidOperationException($"There is no unit {id}.");
        var view = ViewOf(model, id, isDrawing: record.DrawId > 0);
        // Has to be set before the weapons are added, because AddWeapon reads the id back from the
        // view to find the weapon's model.
        view.UnitId = id;
        if (view is UnitDrawBase drawing)
            SetUpDraw(drawing, player, record, card);
        if (hasShield)
            AddWeapon(view, new UnitObjectShield());
        if (id == MstUnitEnum.DJINN)
            AddWeapon(view, new UnitObjectLamp());
        if (UnitObjectIdleEffect.CheckIdleEffectExist(id))
            view.AddUnitObject(new UnitObjectIdleEffect());
        HudAttachments.AddTo(view, player);
        if (record.UnitType == MstUnitTypeEnum.BUILDING && Ground.Exists)
            view.AddUnitObject(new AreaRectangleUnitObject());
        if (BattleEffectManager.Exists)
        {
            view.EnterStartWaitState += BattleEffectManager.Instance.CreateSummonEffect;
            view.DestroyBattleObject += BattleEffectManager.Instance.CreateDestroyEffectUnit;
            // Handlers run in the order in which they were added, so the dropped weapon follows
            // the destroy effect of the same unit.
            if (record.DrawId > 0)
                view.DestroyBattleObject += BattleEffectManager.Instance.CreateDropWeaponEffect;
        }

        if (GameCamera.Exists)
            view.EnterStartWaitState += GameCamera.Instance.SummonCamera;
        return view;
    }

    /// <summary>A draw that the player may continue from its bullet, as if that were a unit.</summary>
    public static UnitDrawDrawBullet AddNextDraw(SceneObject bullet, in DrawBulletWork work)
    {
        var player = (PlayerType)work.playerType;
        var view = bullet.Add(new UnitDrawDrawBullet());
        view.Bind(work);
        // The controller sits on the bullet's own object and is marked as drawing from a bullet;
        // Init needs it in place, so it comes after this.
        view.SetDrawCtrl(AddDrawCtrl(bullet, player, drawBulletDraw: true));
        view.DrawCtrl!.Init(work); // just set
        if (CastCircleManager.Exists)
            AddCastCircle(view, "", player);
        return view;
    }

    /// <summary>Areas and bullets without an effect stand on an empty object.</summary>
    public static BulletBase BulletInstantiate(MstBulletEnum id)
    {
        var record = MasterdataManager.Get<MstBulletRecord>((int)id);
        var folder = BulletBase.IsBomb(id) ? UnitTemplates.Path : BattleEffect.Path;
        // A missing record, a null or empty effect name, or an area type other than 0 makes this
        // false. With AreaCircleType 3 and a named effect, for instance, the bullet still gets the
        // empty object.
        var hasEffect = id != MstBulletEnum.ATTACK_BULLET_LAMPGENIE
            && record is { AreaCircleType: 0, Effect.Length: > 0 };
        var effect = hasEffect ? RentBullet(folder + record!.Effect) : null; // hasEffect has looked at it
        // The empty object also steps in when an effect is named but could not be rented or
        // loaded, so the view has something to stand on either way.
        return (effect.IsAlive() ? effect : Empty(GameManager.NoEffect)).Add(SpecialViews.OfBullet(id, record));
    }

    public static DrawBulletBase DrawBulletInstantiate(in DrawBulletWork bullet)
    {
        // Draw 12 of shooter 3 gives "DrawBullet_12_3". The effect is put below this object rather
        // than being it, so that DrawBulletBase can later hide it by name and show another in its
        // place.
        var place = Empty($"DrawBullet_{bullet.drawID}_{bullet.shooterNo}");
        if (MasterdataManager.Get<MstBulletRecord>(bullet.param1.bulletID)?.Effect is { Length: > 0 } effect)
        {
            AssetManager.Instance.Instantiate(BattleEffect.Path + effect, place);
            place.Add<EffectSpeedCtrl>();
        }

        return place.Add(SpecialViews.OfDraw(bullet));
    }

    /// <summary>The models of all units that a card brings.</summary>
    public static void PreUnitInstantiate(MstCardEnum id, ICollection<SceneObject> models)
    {
        foreach (var unit in UnitsOf(id))
        {
            // "is var" matches null as well, so IsAlive alone decides; units without a model are
            // left out and the list may end up shorter than the card's units.
            if (UnitInstantiate(unit) is var model && model.IsAlive())
                models.Add(model);
        }
    }

    /// <summary>The last use may have left a model hidden and its view running.</summary>
    private static void Refresh(SceneObject model)
    {
        Skins.Show(Skins.Of(model), isShown: true);
        model.Get<UnitAnimation>().IfAlive()?.Init();
        // Stays off until UnitSetUpBattle reaches ViewOf, which initialises the view and enables
        // it again.
        if (model.Get<UnitBase>() is var view && view.IsAlive())
            view.Enabled = false;
    }

    private static SceneObject? RentBullet(string path) =>
        ObjectPoolManager.Exists ? ObjectPoolManager.Instance.RentBullet(path) : AssetManager.Instance.Instantiate(path);

    /// <summary>Only the local player's units take his touches.</summary>
    private static bool TakesTouches(PlayerType player) =>
        player == GameManager.Instance.MyPlayerType && GameManager.Instance.GameMode == GAME_MODE.Normal;

    private static UnitDrawCtrl AddDrawCtrl(SceneObject place, PlayerType player, bool drawBulletDraw = false)
    {
        // The layer is written in both cases, since a rented model may have been on the touch
        // layer in its last use. The local player's object in a normal game gets UnitDrawPlayer;
        // others get layer 0 and the plain controller.
        place.Layer = TakesTouches(player) ? Layers.Find(BattleStage.DrawUnitLayer) : 0;
        return place.Add(TakesTouches(player)
            ? new UnitDrawPlayer { DrawBulletDraw = drawBulletDraw }
            : new UnitDrawCtrl { DrawBulletDraw = drawBulletDraw });
    }

    private static void SetUpDraw(UnitDrawBase view, PlayerType player, MstUnitRecord unit, MstCardEnum card)
    {
        view.SetDrawCtrl(AddDrawCtrl(view.SceneObject, player));
        if (!CastCircleManager.Exists)
            return;

        // The card's deploy name comes first, then the unit's own name. Without a cast circle
        // manager the method has returned above, so the cut-in is not hooked up either.
        AddCastCircle(view, MasterdataManager.Get<MstCardRecord>((int)card)?.DeployName ?? unit.Name ?? "", player);
        view.DrawAttacking += BattleUiManager.Instance.DrawCutIn;
    }

    private static void AddCastCircle(UnitDrawBase view, string name, PlayerType player)
    {
        var circle = CastCircleManager.Instance.CreateCastCircle();
        circle.Set(name, player);
        view.AddUnitObject(circle);
    }

    private static void AddWeapon(UnitBase view, UnitObjectModel weapon)
    {
        // A unit without a weapon model simply goes without; the view is not told of it.
        if (Weapon1Instantiate(view.UnitId) is var model && model.IsAlive())
            view.AddUnitObject(model.Add(weapon));
    }

    private static UnitBase ViewOf(SceneObject model, MstUnitEnum id, bool isDrawing)
    {
        var view = model.Get<UnitBase>();
        // A drawing unit needs a UnitDrawBase, so a living view of another kind is not enough and
        // a new one is added. The reverse is accepted: a unit that does not draw keeps whatever
        // living view the model has.
        if (!view.IsAlive() || (isDrawing && view is not UnitDrawBase))
            return model.Add(isDrawing ? SpecialViews.OfDrawUnit(id) : SpecialViews.OfUnit(id));

        // Init comes before enabling, so the view does not run with the values of its last use.
        view.Init();
        view.Enabled = true;
        return view;
    }
}
