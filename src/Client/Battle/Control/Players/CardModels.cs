/*
 * Builds a card's units under one root, which the caller places, scales and later hands back to
 * Destroy. The deploy record gives the unit ids and its pattern their places; AddModel takes each
 * model from UnitCreateManager and sets it idle.
 */
namespace Qel.Client.App;

/// <summary>The units of a card as models without life, for the preview and until the real ones come.</summary>
internal static class CardModels
{
    /// <summary>Stands in their formation, looking at the enemy.</summary>
    public static SceneObject Create(CardBase.Data card)
    {
        var root = new SceneObject("Card models");
        Scenes.Place(root);
        // A card without a deploy record still yields a root, only an empty one, so callers
        // needn't check for null.
        if (card.MstDeployRecord is not { } deploy)
            return root;

        var places = MasterdataManager.Get<MstDeployPatternRecord>(deploy.DeployPatternId)?.GetUnitPositions() ?? [];
        // Zip ends with the shorter list: three units on two places give two models.
        foreach (var (unit, place) in deploy.GetUnitIds().Zip(places))
            AddModel(root, (MstUnitEnum)unit, place);
        // Turning the root turns the places too: a unit at (1, 2) comes to stand at (-1, -2).
        if (GameManager.Instance.MyTeam != TeamType.TType_Home)
            root.Transform.LocalRotation = Angles.FromEuler(new(0, 180, 0));
        return root;
    }

    /// <summary>The models go back to their pool.</summary>
    public static void Destroy(SceneObject? root)
    {
        if (!root.IsAlive())
            return;

        if (ObjectPoolManager.Exists)
        {
            // The loop walks a copy, so models may leave the root meanwhile.
            foreach (var model in root.Children.ToArray())
                ObjectPoolManager.Instance.ReturnUnit(model);
        }

        root.DestroyNow();
    }

    private static void AddModel(SceneObject root, MstUnitEnum unit, Vector2 place)
    {
        var model = UnitCreateManager.UnitInstantiate(unit);
        if (!model.IsAlive())
            return;

        model.GetBelow<UnitAnimation>()?.SetAnimation(UnitAnimation.AnimationType.Idle, reset: true);
        foreach (var material in model.GetAllBelow<UnitMaterial>())
        {
            material.ChangeMaterial(GameManager.MyColor, GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal));
            material.AddColor = Color.Black;
        }

        model.SetParent(root);
        model.Transform.LocalPosition = new(place.X, 0, place.Y);
    }
}
