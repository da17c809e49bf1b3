/*
 * Turns a card's id into scene objects in three steps: the master data name the models with their
 * places and scales, a coroutine loads the templates one after another, and then all of them are
 * created in one go under a new "Root" object. ModelStudio runs this and afterwards takes "Root"
 * as the first child of its turntable, so "Root" is made even if a card has no models.
 */
namespace Qel.Client.App;

/// <summary>
/// Puts the models of a card under an object, as they are looked at from near:
/// its units as they are deployed, or its tower.
/// </summary>
public sealed class CardModelLoader
{
    /// <summary>They look a little past the viewer.</summary>
    private const float Turn = 200;

    private const float ShadowRadius = 0.6f;

    /// <param name="Hand">Where the unit carries its shield, if it has one.</param>
    public readonly record struct ModelInfo(SceneTemplate Template, Vector3 Position, float Scale, SceneTemplate? Shield, string? Hand);

    /// <summary>Everything that always faces the viewer faces this camera.</summary>
    public static void SetBillboardCamera(SceneObject root, Camera camera)
    {
        // Inactive objects count too, because ModelStudio hides each model for a moment before it
        // pops in.
        foreach (var billboard in root.GetAllBelow<CustomBillboard>(withInactive: true))
            billboard.SetCamera(camera);
    }

    public IEnumerator Load(long id, SceneObject root, Action? callback = null)
    {
        var infos = new List<ModelInfo>();
        foreach (var (model, position, scale, hand) in ModelsOf(id))
        {
            var load = AssetManager.Instance.Load<SceneTemplate>(UnitTemplates.StudioPath + model);
            yield return load.WaitForLoading();
            var shield = hand is null
                ? null
                : AssetManager.Instance.Load<SceneTemplate>(UnitTemplates.StudioPath + model + UnitCreateManager.Weapon);
            yield return shield?.WaitForLoading();
            // A template that didn't load is left out and the rest still stand; without a shield's
            // template the unit comes empty-handed.
            if (load.Result is { } template)
                infos.Add(new(template, position, scale, shield?.Result, hand));
        }

        InstantiateModels(infos, root);
        callback?.Invoke();
    }

    private static (string? Model, Vector3 Position, float Scale, string? Hand)[] ModelsOf(long id)
    {
        if (MasterdataManager.Get<MstCardRecord>(id) is not { } card)
            return [];
        // A tower shares its id with its card and stands alone in the middle at scale 1.
        if (card.IsTower())
            return MasterdataManager.Get<MstTowerRecord>(id) is { } tower ? [(tower.BaseModelName, Vector3.Zero, 1, null)] : [];

        var deploy = MasterdataManager.Get<MstDeployRecord>(card.DeployId);
        var places = MasterdataManager.Get<MstDeployPatternRecord>(deploy?.DeployPatternId ?? 0)?.GetUnitPositions() ?? [];
        // Pairs end with the shorter list: three units and two places give two models. Unknown
        // units are dropped only after pairing, so the others keep their own places.
        return
        [
            .. from unit in (deploy?.GetUnitIds() ?? []).Zip(places)
               let record = MasterdataManager.Get<MstUnitRecord>(unit.First)
               where record is not null
               select (record.ModelName, new Vector3(unit.Second.X, 0, unit.Second.Y), record.ModelScale,
                   UnitObjectShield.ChildPath.GetValueOrDefault((MstUnitEnum)record.Id)),
        ];
    }

    private static void InstantiateModels(List<ModelInfo> infos, SceneObject parent)
    {
        var root = new SceneObject("Root");
        root.SetParent(parent);
        foreach (var info in infos)
        {
            var model = info.Template.Create(root);
            (model.Transform.LocalPosition, model.Transform.LocalScale) = (info.Position, new(info.Scale));
            model.Add(new UnitInfoAnimationController());
            if (info.Hand is { } hand && model.FindPath(hand) is { } arm)
                info.Shield?.Create(arm);
            var shadow = SimpleShadow.CreateTemplate();
            // As a child of the model the shadow is scaled with it: 0.6 under a model of scale 1.5
            // comes to 0.9.
            shadow.SetParent(model);
            shadow.Transform.LocalScale = new(ShadowRadius);
        }

        // On the field they lean towards a camera high above.
        foreach (var leaning in root.GetAllBelow<Leaning>(withInactive: true))
            leaning.Degrees = 0;
        // Turns the places along with the models. It is set here and not on the parent, whose own
        // rotation ModelStudio resets after a drag.
        root.Transform.LocalEulerAngles = new(0, Turn, 0);
    }
}
