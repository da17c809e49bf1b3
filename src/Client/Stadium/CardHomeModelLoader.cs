/*
 * Turns a card's ID into a list of models with their places, preloads what these need, and builds
 * them under a new "Root" object. The order in Load matters, as InstantiateModels makes everything
 * in one go, without waiting. An unknown ID gives an empty list, yet "Root" and the callback still
 * come. ArenaDeck moves the first child of a place when the formation changes, so all models must
 * stay below that one "Root".
 */
namespace Qel.Client.App;

/// <summary>Puts what a card brings into battles under an object: its units as they are deployed, or its tower.</summary>
public sealed class CardHomeModelLoader
{
    /// <summary>Added to the place of those who fly.</summary>
    public float FlightHeight { get; set; }

    /// <summary>
    /// InfosOf fills one of the two IDs and leaves the other 0, which tells units from towers later
    /// on.
    /// </summary>
    public readonly record struct ModelInfo(MstUnitEnum UnitID, MstTowerEnum TowerID, Vector3 Position);

    public IEnumerator Load(long cardID, SceneObject root, Action? callback = null)
    {
        var infos = InfosOf(cardID);
        // A tower is always a list of exactly one; all else, an empty list included, is preloaded
        // as a card.
        yield return infos is [{ TowerID: not 0 }]
            ? UnitCreateManager.PreLoad((MstTowerEnum)cardID)
            : UnitCreateManager.PreLoad((MstCardEnum)cardID);
        yield return LoadExtras(infos);
        InstantiateModels(infos, root);
        callback?.Invoke();
    }

    private static ModelInfo[] InfosOf(long cardID)
    {
        if (MasterdataManager.Get<MstCardRecord>(cardID) is not { } card)
            return [];
        if (card.CardType == MstCardTypeEnum.TOWER)
            return [new(0, (MstTowerEnum)cardID, Vector3.Zero)];

        var deploy = MasterdataManager.Get<MstDeployRecord>(card.DeployId);
        var places = MasterdataManager.Get<MstDeployPatternRecord>(deploy?.DeployPatternId ?? 0)?.GetUnitPositions() ?? [];
        // Zip ends with the shorter list: three units with two places give two models, and without
        // a pattern there are none. A place's Y becomes depth, so (1, 2) turns into (1, 0, 2).
        return deploy is null
            ? []
            : [.. deploy.GetUnitIds().Zip(places, (unit, place) => new ModelInfo((MstUnitEnum)unit, 0, new(place.X, 0, place.Y)))];
    }

    /// <summary>Shields, and effects that always stay with a unit.</summary>
    private static IEnumerator LoadExtras(ModelInfo[] infos)
    {
        // Towers have unit ID 0 and add no paths. A unit that is deployed three times is asked
        // three times.
        var paths = new List<string>();
        foreach (var unit in infos.Select(info => info.UnitID).Where(unit => unit != 0))
        {
            if (HasShield(unit) && MasterdataManager.Get<MstUnitRecord>((long)unit) is { } record)
                GameManager.GetShieldTemplateName(record, paths);
            UnitObjectIdleEffect.SetPreLoadList(paths, unit);
        }

        var batch = new BatchLoader();
        foreach (var path in paths)
            batch.Load<SceneTemplate>(path);
        // Not an iterator itself: the paths are gathered during the call, and only the wait is
        // left to the caller.
        return batch.WaitForLoading();
    }

    private static bool HasShield(MstUnitEnum unit) => MasterdataManager.Get<MstUnitRecord>((long)unit) is { } record
        && record.GetAbilities().Any(ability => GameManager.IsShieldAbility((MstAbilityEnum)ability.Id));

    private void InstantiateModels(ModelInfo[] infos, SceneObject parent)
    {
        var root = new SceneObject("Root");
        root.SetParent(parent);
        foreach (var info in infos)
        {
            var model = info.UnitID != 0 ? MakeUnit(info.UnitID) : UnitCreateManager.TowerInstantiate(GameManager.MyColor, info.TowerID);
            if (!model.IsAlive())
                continue;

            // Master data only decides whether a unit flies; how high is up to the property. With
            // 0.9, a flyer placed at (1, 0, 2) hovers at (1, 0.9, 2), and with the default 0 it
            // stays on the ground.
            var flies = MasterdataManager.Get<MstUnitRecord>((long)info.UnitID) is { FlightHeight: > 0 };
            model.SetParent(root);
            model.Transform.LocalPosition = info.Position + Vector3.UnitY * (flies ? FlightHeight : 0);
        }

        // Done once all models hang below the root, so that one pass reaches them, hidden parts
        // included.
        foreach (var leaning in root.GetAllBelow<Leaning>(withInactive: true))
            leaning.Degrees = StadiumCamera.Lean;
    }

    private static SceneObject? MakeUnit(MstUnitEnum unit)
    {
        var model = UnitCreateManager.UnitInstantiate(unit);
        if (!model.IsAlive())
            return null;

        if (HasShield(unit))
            GiveShield(model, unit);
        // Starts at a random time, so that units of one card don't move in step.
        if (model.Get<UnitAnimation>() is { } animation)
            ArenaDeck.Idle(animation);
        model.Get<UnitMaterial>()?.ChangeInfoMaterial();
        if (UnitObjectIdleEffect.GetIdleEffectExist(unit) is { } effect)
            UnitObjectIdleEffect.Create(model, effect);
        return model;
    }

    private static void GiveShield(SceneObject model, MstUnitEnum unit)
    {
        var shield = UnitCreateManager.Weapon1Instantiate(unit);
        if (!shield.IsAlive())
            return;

        // Without a known path, or where the model lacks it, the shield hangs on the model itself.
        var hand = UnitObjectShield.ChildPath.TryGetValue(unit, out var path) ? model.FindPath(path) : null;
        shield.SetParent(hand.IsAlive() ? hand : model);
        // Set after SetParent, as local values count from the new parent: the shield takes over
        // the hand's place, turn and size.
        shield.Transform.LocalPosition = Vector3.Zero;
        shield.Transform.LocalRotation = Quaternion.Identity;
        shield.Transform.LocalScale = Vector3.One;
    }
}
