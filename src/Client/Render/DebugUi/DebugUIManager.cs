namespace Qel.Client.Gfx;

/// <summary>The looks of the developers' windows. It stays for the whole run.</summary>
/// <param name="sprites">Frames and signs by their names.</param>
public sealed class DebugUIManager(SpriteContainer sprites) : SingletonBehaviour<DebugUIManager>
{
    /// <summary>Makes what cuts the contents of windows.</summary>
    public Func<Element>? UiMaskImage { get; init; } = () => new Crop();

    public Sprite? LoadSprite(string name) => sprites.GetSprite(name);

    public Element? CreateDebugMask(Element parent) => UiMaskImage is { } make ? parent.Add(make()) : null;

    protected override void OnSingletonAwake() => SceneObject.SurvivesSceneLoads = true;
}
