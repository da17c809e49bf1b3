namespace Qel.Client.App;

/// <summary>The colours that screens share, by theme.</summary>
public sealed class ColorManager : SingletonBehaviour<ColorManager>
{
    public IReadOnlyDictionary<string, ColorContainer> Containers { get; init; } = new Dictionary<string, ColorContainer>();

    public Color GetColor(string containerName, string colorName) =>
        Containers.TryGetValue(containerName, out var container) ? container.GetColor(colorName) : Color.White;

    public Color GetColor(string containerName, int colorIndex) =>
        Containers.TryGetValue(containerName, out var container) ? container.GetColor(colorIndex) : Color.White;

    protected override void OnSingletonAwake() => SceneObject.SurvivesSceneLoads = true;
}
