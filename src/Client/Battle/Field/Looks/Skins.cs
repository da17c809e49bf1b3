namespace Qel.Client.App;

/// <summary>What is switched on to show a model that moves.</summary>
internal static class Skins
{
    public static IReadOnlyList<Component> Of(SceneObject model) =>
        [.. model.GetAllBelow<FigureRenderer>(withInactive: true), .. model.GetAllBelow<BakedAnimation>(withInactive: true)];

    public static void Show(IReadOnlyList<Component> skins, bool isShown)
    {
        foreach (var skin in skins)
            skin.Enabled = isShown;
    }
}
