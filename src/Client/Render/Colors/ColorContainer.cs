using Qel.Engine;

namespace Qel.Client.App;

/// <summary>Colours by name. What isn't there is white.</summary>
public sealed class ColorContainer(params (string Name, Color Color)[] colors)
{
    public Color GetColor(string colorName)
    {
        var index = Array.FindIndex(colors, color => color.Name == colorName);
        return GetColor(index);
    }

    public Color GetColor(int index) => index >= 0 && index < colors.Length ? colors[index].Color : Color.White;
}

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
