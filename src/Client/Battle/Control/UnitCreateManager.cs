namespace Qel.Client.App;

/// <summary>Makes the models of the battle and equips them with their views.</summary>
public static partial class UnitCreateManager
{
    private const string SecondPart = "_obj1";
    internal const string Weapon = "_wpn1";

    /// <summary>A unit's model, or null when there is none or none is free.</summary>
    public static SceneObject? UnitInstantiate(MstUnitEnum id)
    {
        if (BattleMaster.Get<MstUnitRecord>((int)id) is not { } record)
            return null;

        var path = UnitTemplates.Path + record.ModelName;
        var model = ObjectPoolManager.Exists ? ObjectPoolManager.Instance.RentUnit(path) : AssetManager.Instance.Instantiate(path);
        if (!model.IsAlive())
            return null;

        model.Transform.LocalScale = new(record.ModelScale);
        Refresh(model);
        if (id == MstUnitEnum.CLOWNSTAGE && !model.FindPath(record.ModelName + SecondPart).IsAlive())
            AddPart(record.ModelName + SecondPart, model, record.ModelName + SecondPart, record.ModelScale);
        return model;
    }

    /// <summary>What a unit carries, as a model of its own.</summary>
    public static SceneObject? Weapon1Instantiate(MstUnitEnum id) =>
        AssetManager.Instance.Instantiate(UnitTemplates.Path + BattleMaster.Get<MstUnitRecord>((int)id)?.ModelName + Weapon);

    /// <summary>Gives a model its view. One from the pool keeps the view that it had.</summary>
    public static UnitBase UnitSetUpBattle(SceneObject model, PlayerType player, MstUnitEnum id, bool hasShield, MstCardEnum card)
    {
        var record = BattleMaster.Get<MstUnitRecord>((int)id) ?? throw new InvalidOperationException($"There is no unit {id}.");
        var view = ViewOf(model, id, isDrawing: record.DrawId > 0);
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
            if (record.DrawId > 0)
                view.DestroyBattleObject += BattleEffectManager.Instance.CreateDropWeaponEffect;
        }

        if (GameCamera.Exists)
            view.EnterStartWaitState += GameCamera.Instance.SummonCamera;
        return view;
    }

    /// <summary>The models of all units that a card brings.</summary>
    public static void PreUnitInstantiate(MstCardEnum id, ICollection<SceneObject> models)
    {
        foreach (var unit in UnitsOf(id))
        {
            if (UnitInstantiate(unit) is var model && model.IsAlive())
                models.Add(model);
        }
    }

    /// <summary>The last use may have left a model hidden and its view running.</summary>
    private static void Refresh(SceneObject model)
    {
        foreach (var skin in model.GetAllBelow<FigureRenderer>(withInactive: true))
            skin.Enabled = true;
        if (model.Get<UnitBase>() is var view && view.IsAlive())
            view.Enabled = false;
    }

    private static void AddWeapon(UnitBase view, UnitObjectModel weapon)
    {
        if (Weapon1Instantiate(view.UnitId) is var model && model.IsAlive())
            view.AddUnitObject(model.Add(weapon));
    }

    private static UnitBase ViewOf(SceneObject model, MstUnitEnum id, bool isDrawing)
    {
        var view = model.Get<UnitBase>();
        if (!view.IsAlive() || (isDrawing && view is not UnitDrawBase))
            return model.Add(isDrawing ? CreateDrawView(id) : CreateView(id));

        view.Init();
        view.Enabled = true;
        return view;
    }

    private static UnitBase CreateView(MstUnitEnum id) => id switch
    {
        MstUnitEnum.YGGDOLL or MstUnitEnum.YGGARC => new UnitYggDoll(),
        MstUnitEnum.SIKIFIRE or MstUnitEnum.SIKIICE => new UnitShiki(),
        MstUnitEnum.MOUSECAR => new UnitMouseCar(),
        MstUnitEnum.FRANKEN => new UnitFranken(),
        MstUnitEnum.VARISTOR or MstUnitEnum.VARISTOR_R or MstUnitEnum.CANON or MstUnitEnum.CANON_R or MstUnitEnum.LAMPGENIE => new UnitCanon(),
        MstUnitEnum.PANDORABOX or MstUnitEnum.PANDORABOX_R => new UnitPandoraBox(),
        MstUnitEnum.CLOWNSTAGE => new UnitClownStage(),
        MstUnitEnum.YGGDTREE => new UnitYggdTree(),
        _ => new UnitBase(),
    };
}
