namespace Qel.Client.Game;

/// <summary>Changes scenes through the installed loading screen, and carries one object over to the next scene.</summary>
public sealed partial class SequenceManager : SingletonBehaviour<SequenceManager>
{
    private object? _bridgeObject;

    /// <summary>Covers the screen and changes the scenes behind it.</summary>
    public interface ILoading
    {
        /// <summary>Replaces the scenes shown, then calls back.</summary>
        IEnumerator Load(Controller controller, Action? callback);

        /// <summary>Adds a scene, then calls back.</summary>
        IEnumerator LoadAdditive(Controller controller, Action? callback);

        void Show();

        void Hide();
    }

    /// <summary>The loading screen; it installs itself.</summary>
    public ILoading? NowLoading { get; set; }

    /// <summary>Name of the scene that new objects go to.</summary>
    public string Current => Scenes.Active.Name;

    private ILoading Screen =>
        NowLoading ?? throw new InvalidOperationException("No loading screen has installed itself yet.");

    /// <summary>Replaces the scenes shown. An unfinished change is given up, and its callback never runs.</summary>
    public void Load(string levelName, Action? callback = null)
    {
        StopAllRoutines();
        StartRoutine(Screen.Load(new Controller(levelName), callback));
    }

    public void LoadAdditive(string levelName, Action? callback = null) =>
        StartRoutine(LoadAdditiveAsync(levelName, callback));

    /// <summary>The same for a caller that waits for it in a routine of its own.</summary>
    public IEnumerator LoadAdditiveAsync(string levelName, Action? callback = null)
    {
        yield return Screen.LoadAdditive(new Controller(levelName), callback);
    }

    public void Unload(string levelName, Action? callback = null) => StartRoutine(Unloading(levelName, callback));

    /// <summary>Keeps an object for the next scene, in place of an earlier one.</summary>
    public void SetTemporaryObject<T>(T? obj) where T : class => _bridgeObject = obj;

    /// <summary>The kept object if it is of that type. It stays until another one takes its place.</summary>
    public T? GetTemporaryObject<T>() where T : class => _bridgeObject as T;

    protected override void OnSingletonAwake() => SceneObject.SurvivesSceneLoads = true;

    private static IEnumerator Unloading(string levelName, Action? callback)
    {
        var controller = new Controller(levelName);
        controller.UnloadScene();
        yield return controller.WaitForLoading();
        callback?.Invoke();
    }
}
