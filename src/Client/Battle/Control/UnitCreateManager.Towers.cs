/*
 * Builds the models of towers and cannons from their master records and sets them up for battle.
 * The Instantiate methods look up the record and leave the rest to Build, which nests UPPER in
 * BASE and BASE in an empty whole; the SetUpBattle methods add the view to a model that exists
 * already.
 */
namespace Qel.Client.App;

/// <summary>Towers and cannons: a body, and on it the part that turns to the target.</summary>
public static partial class UnitCreateManager
{
    public static SceneObject? TowerInstantiate(TeamType team, MstTowerEnum id) =>
        TowerInstantiate(GameManager.Instance.GetColor(team, (int)id), id);

    /// <summary>
    /// Null only for an id without a record; a body that can't be made gives an empty object
    /// instead.
    /// </summary>
    public static SceneObject? TowerInstantiate(int colorId, MstTowerEnum id) =>
        MasterdataManager.Get<MstTowerRecord>((int)id) is { } record
            ? Build(
                record.Value, record.BaseModelName, record.BaseModelScale,
                record.UpperModelName, record.UpperModelYpos, record.UpperModelScale, colorId)
            : null;

    public static SceneObject? CannonInstantiate(TeamType team, MstCannonEnum id) =>
        CannonInstantiate(GameManager.Instance.GetColor(team, (int)id), id);

    public static SceneObject? CannonInstantiate(int colorId, MstCannonEnum id) =>
        MasterdataManager.Get<MstCannonRecord>((int)id) is { } record
            ? Build(
                record.Value, record.BaseModelName, record.BaseModelScale,
                record.UpperModelName, record.UpperModelYpos, record.UpperModelScale, colorId)
            : null;

    public static TowerBase TowerSetUpBattle(SceneObject model, TeamType team, bool isSpTower)
    {
        var view = model.Add(new TowerBase());
        view.InitParameter();
        // The effect needs its manager, while the sound below is tied to the destruction in any
        // case.
        if (BattleEffectManager.Exists)
            view.DestroyBattleObject += BattleEffectManager.Instance.CreateDestroyEffectTower;
        HudAttachments.AddTo(view, team);
        StageAttachments.AddTo(view);
        // Settled once here, not at the destruction, and kept by the handler.
        var isMine = team == GameManager.Instance.MyTeam;
        view.DestroyBattleObject += _ =>
            Audio.Se.Play(isMine ? Audio.SeConstants.se_btl_tower_broken : Audio.SeConstants.se_btl_tower_break);
        return view;
    }

    public static CannonBase CannonSetUpBattle(SceneObject model)
    {
        var view = model.Add(new CannonBase());
        view.InitParameter();
        return view;
    }

    private static SceneObject Build(
        string? name, string? baseName, float baseScale, string? upperName, float upperHeight, float upperScale, int colorId)
    {
        var whole = Empty(name ?? "");
        var body = AddPart("BASE", whole, UnitTemplates.Path, baseName, baseScale);
        // Without a body the caller gets the empty whole, and the upper part isn't tried, as it
        // would have no parent.
        if (!body.IsAlive())
            return whole;

        // Sits in the body, so its height and scale are local to that. Only Y is replaced: (1, 0,
        // 3) with upperHeight 2 becomes (1, 2, 3).
        var upper = AddPart("UPPER", body, UnitTemplates.CrowdedFolder, upperName, upperScale);
        if (upper.IsAlive())
            upper.Transform.LocalPosition = upper.Transform.LocalPosition with { Y = upperHeight };
        // Comes after both parts, so that one pass colours the materials of each.
        foreach (var material in whole.GetAllBelow<UnitMaterial>())
            material.ChangeMaterial(colorId);
        return whole;
    }

    private static SceneObject? AddPart(string name, SceneObject parent, string folder, string? model, float scale)
    {
        if (string.IsNullOrEmpty(model))
            return null;

        var part = AssetManager.Instance.Instantiate(folder + model, parent);
        if (!part.IsAlive())
            return null;

        part.Name = name;
        part.Transform.LocalScale = new(scale);
        return part;
    }

    private static SceneObject Empty(string name)
    {
        var empty = new SceneObject(name);
        Scenes.Place(empty);
        return empty;
    }
}
