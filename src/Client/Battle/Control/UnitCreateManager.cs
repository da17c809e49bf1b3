using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.App;

/// <summary>Makes the models of the battle and equips them with their views.</summary>
public static class UnitCreateManager
{
    private const string EffectPath = "3D/Effect/";

    /// <summary>A unit's model, or null when there is none.</summary>
    public static SceneObject? UnitInstantiate(MstUnitEnum id)
    {
        var record = BattleMaster.Get<MstUnitRecord>((int)id);
        var model = AssetManager.Instance.Instantiate(UnitTemplates.Path + record?.ModelName);
        if (model.IsAlive())
            model.Transform.LocalScale = new(record!.ModelScale); // a model without a record has no path
        return model;
    }

    /// <summary>Gives a model its view. One from the pool keeps the view that it had.</summary>
    public static UnitBase UnitSetUpBattle(SceneObject model, PlayerType player, MstUnitEnum id, bool hasShield, MstCardEnum card)
    {
        var view = model.Get<UnitBase>();
        var isDrawing = BattleMaster.Get<MstUnitRecord>((int)id)?.DrawId > 0;
        if (!view.IsAlive() || isDrawing && view is not UnitDrawBase)
            view = model.Add(isDrawing ? new UnitDrawBase() : new UnitBase());
        else
            view.Init();

        view.UnitId = id;
        HudAttachments.AddTo(view, player);
        return view;
    }

    public static SceneObject? TowerInstantiate(TeamType team, MstTowerEnum id)
    {
        if (BattleMaster.Get<MstTowerRecord>((int)id) is not { } record)
            return null;

        var tower = new SceneObject(record.Value ?? "");
        Scenes.Place(tower);
        AddParts(tower, record.BaseModelName, record.BaseModelScale, record.UpperModelName, record.UpperModelYpos, record.UpperModelScale);
        Paint(tower, GameManager.Instance.GetColor(team, (int)id));
        return tower;
    }

    public static TowerBase TowerSetUpBattle(SceneObject model, TeamType team, bool isSpTower)
    {
        var view = model.Add(new TowerBase());
        view.InitParameter();
        HudAttachments.AddTo(view, team);
        return view;
    }

    public static SceneObject? CannonInstantiate(TeamType team, MstCannonEnum id)
    {
        if (BattleMaster.Get<MstCannonRecord>((int)id) is not { } record)
            return null;

        var cannon = new SceneObject(record.Value ?? "");
        Scenes.Place(cannon);
        AddParts(cannon, record.BaseModelName, record.BaseModelScale, record.UpperModelName, record.UpperModelYpos, record.UpperModelScale);
        Paint(cannon, GameManager.Instance.GetColor(team, (int)id));
        return cannon;
    }

    public static CannonBase CannonSetUpBattle(SceneObject model)
    {
        var view = model.Add(new CannonBase());
        view.InitParameter();
        return view;
    }

    /// <summary>A bullet's view on its effect. Areas and bullets without an effect stand on an empty object.</summary>
    public static BulletBase BulletInstantiate(MstBulletEnum id)
    {
        var record = BattleMaster.Get<MstBulletRecord>((int)id);
        var hasEffect = record is { AreaCircleType: 0 } && !string.IsNullOrEmpty(record.Effect);
        var effect = hasEffect ? AssetManager.Instance.Instantiate(EffectPath + record!.Effect) : null; // checked just before
        return (effect.IsAlive() ? effect : Empty(GameManager.NoEffect)).Add(new BulletBase());
    }

    public static DrawBulletBase DrawBulletInstantiate(in DrawBulletWork bullet)
    {
        var place = Empty($"DrawBullet_{bullet.drawID}_{bullet.shooterNo}");
        if (BattleMaster.Get<MstBulletRecord>(bullet.param1.bulletID)?.Effect is { Length: > 0 } effect)
            AssetManager.Instance.Instantiate(EffectPath + effect, place);
        return place.Add(new DrawBulletBase());
    }

    /// <summary>A body, and on it the part that turns to the target.</summary>
    private static void AddParts(
        SceneObject parent, string? baseName, float baseScale, string? upperName, float upperHeight, float upperScale)
    {
        var body = AddPart("BASE", parent, baseName, baseScale);
        if (!body.IsAlive())
            return;

        var upper = AddPart("UPPER", body, upperName, upperScale);
        if (upper.IsAlive())
            upper.Transform.LocalPosition = upper.Transform.LocalPosition with { Y = upperHeight };
    }

    private static SceneObject? AddPart(string name, SceneObject parent, string? model, float scale)
    {
        if (string.IsNullOrEmpty(model))
            return null;

        var part = AssetManager.Instance.Instantiate(UnitTemplates.Path + model, parent);
        if (!part.IsAlive())
            return null;

        part.Name = name;
        part.Transform.LocalScale = new(scale);
        return part;
    }

    private static void Paint(SceneObject model, int colorId)
    {
        foreach (var material in model.GetAllBelow<UnitMaterial>())
            material.ChangeMaterial(colorId);
    }

    private static SceneObject Empty(string name)
    {
        var empty = new SceneObject(name);
        Scenes.Place(empty);
        return empty;
    }
}
