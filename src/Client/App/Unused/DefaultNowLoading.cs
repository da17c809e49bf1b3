/*
 * Fades a black image over the whole screen and back, and registers itself with SequenceManager as
 * its loading screen. Show and Hide start a fade as a routine of this object, while Load is
 * stepped by whoever runs its enumerator and changes the scene between the two fades. A fade-out
 * activates the object, and a finished fade-in deactivates it again.
 */
namespace Qel.Client.Game;

/// <summary>The plainest loading screen: it fades to black and back.</summary>
public sealed class DefaultNowLoading : Component, SequenceManager.ILoading
{
    private readonly Image _image;

    public DefaultNowLoading()
    {
        _image = new Image(Color.Clear) { Stretch = default, IsTarget = true };
        _image.SceneObject.SetParent(SceneObject);
        SceneObject.Add(new Canvas { SortingOrder = short.MaxValue });
    }

    public void Show() => Run(FadeOut());

    public void Hide() => Run(FadeIn());

    public IEnumerator Load(SequenceManager.Controller controller, Action? callback)
    {
        yield return FadeOut();
        // Does nothing while an asset is still loading; static assets stay in any case.
        AssetManager.Instance.Clear();
        controller.LoadScene();
        yield return controller.WaitForLoading();
        callback?.Invoke();
        controller.UnloadUnusedAssets();
        // Assets that the callback asked for arrive before the picture returns.
        yield return AssetManager.Instance.WaitForLoading();
        yield return FadeIn();
    }

    public IEnumerator LoadAdditive(SequenceManager.Controller controller, Action? callback)
    {
        // Nothing is darkened or unloaded here, as the current scene stays.
        controller.LoadSceneAdditive();
        yield return controller.WaitForLoading();
        callback?.Invoke();
        yield return null;
    }

    protected override void OnCreated() => SceneObject.SurvivesSceneLoads = true;

    protected override void OnStart()
    {
        SequenceManager.Instance.NowLoading = this;
        SceneObject.SetActive(false);
    }

    private void Run(IEnumerator fade)
    {
        SceneObject.SetActive(true);
        // Two fades at once would both write the colour.
        StopAllRoutines();
        StartRoutine(fade);
    }

    private IEnumerator FadeOut()
    {
        SceneObject.SetActive(true);
        for (var alpha = 0f; alpha < 1;)
        {
            // The cap ends the fade on exactly 1: steps of 0.4 give 0.4, 0.8, 1.
            alpha = MathF.Min(alpha + Time.Delta, 1);
            _image.Color = Color.Black with { A = alpha };
            yield return null;
        }
    }

    private IEnumerator FadeIn()
    {
        // Starts from full black, even if a fade-out was cut short.
        for (var alpha = 1f; alpha > 0;)
        {
            alpha = MathF.Max(alpha - Time.Delta, 0);
            _image.Color = Color.Black with { A = alpha };
            yield return null;
        }

        SceneObject.SetActive(false);
    }
}
