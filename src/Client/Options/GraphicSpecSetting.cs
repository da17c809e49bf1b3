namespace Qel.Client.App;

/// <summary>Finds the graphics that suit the device: it plays a scene that is as much work as a battle.</summary>
public sealed class GraphicSpecSetting : SingletonBehaviour<GraphicSpecSetting>
{
    public const string SceneName = "GraphicSpecSetting";

    private readonly PlayScene _playScene = new();

    /// <summary>Set by the dialog when the player has seen the result.</summary>
    public bool Finish { get => _playScene.Finish; set => _playScene.Finish = value; }

    public IEnumerator PlayScene() => _playScene.Play(SceneName, hideBack: false, activeScene: false);
}
