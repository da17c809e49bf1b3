namespace Qel.Client.Game;

/// <summary>
/// Base of the component that starts the program. Whatever scene comes first, the start-up runs once in the init scene,
/// and then the first scene follows.
/// </summary>
public class Boot : QelBehaviour
{
    private static string _redirectScene = "";

    public static string InitSceneName { get; set; } = "Init";

    /// <summary>The start-up has run in this process.</summary>
    public static bool Initialized { get; private set; }

    /// <summary>The first scene of all was the usual one, not some place in the middle of the game.</summary>
    public static bool IsInitSceneStart { get; protected set; }

    /// <summary>The start-up itself.</summary>
    public Action? InitAction { private get; set; }

    protected override void OnCreated()
    {
        if (SceneObject.Scene?.Name == InitSceneName)
            Initialize();
        else if (!Initialized)
            Redirect();
    }

    private void Initialize()
    {
        if (!Initialized)
        {
            Initialized = true;
            InitAction?.Invoke();
        }

        if (_redirectScene.Length == 0)
            return;

        var first = _redirectScene;
        _redirectScene = "";
        Scenes.Load(first);
    }

    private void Redirect()
    {
        _redirectScene = SceneObject.Scene?.Name ?? "";
        Scenes.Load(InitSceneName);
    }
}
