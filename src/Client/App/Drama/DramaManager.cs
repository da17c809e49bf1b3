namespace Qel.Client.App;

/// <summary>Plays short stories over whatever screen is open, one at a time.</summary>
public sealed class DramaManager : SingletonBehaviour<DramaManager>
{
    private const string Folder = "Drama/";

    /// <summary>The story that plays, or played last.</summary>
    public DramaController? Controller { get; private set; }

    public DramaController Play(MstTutorialDramaEnum drama) => Play(drama.ToString());

    public DramaController Play(string drama) =>
        Play(AssetManager.Instance.GetObject<DramaCommandContainer>(Folder + drama, new ResourcesLoader())?.Commands ?? []);

    public DramaController Play(DramaCommand[] commands)
    {
        Controller?.Stop();
        var view = new DramaView();
        Scenes.Place(view.SceneObject);
        Controller = new DramaController();
        Controller.Play(commands, view);
        return Controller;
    }

    /// <summary>Forgets the story without ending it: it stands still until its scene goes.</summary>
    public void Stop() => Controller = null;

    protected override void OnSingletonAwake() => SceneObject.SurvivesSceneLoads = true;

    protected override void OnUpdate() => Controller?.Update();
}
