/*
 * Gives screens one shared instance through which to look up colours by container and name or
 * index. It hands the lookups to its containers and stays alive when scenes change.
 */
namespace Qel.Client.App;

/// <summary>The colours that screens share, by theme.</summary>
public sealed class ColorManager : SingletonBehaviour<ColorManager>
{
    public ColorContainerManager Containers { get; init; } = new();

    public Color GetColor(string containerName, string colorName) => Containers.GetColor(containerName, colorName);

    public Color GetColor(string containerName, int colorIndex) => Containers.GetColor(containerName, colorIndex);

    protected override void OnSingletonAwake() => SceneObject.SurvivesSceneLoads = true;
}
