/*
 * Fades by changing the alpha of a single image on a canvas of its own, which is shown only while
 * something covers the screen. Fading out ends with the cover in place, so a fade in or Disable
 * has to follow before the scene can be seen again.
 */
namespace Qel.Client.App;

/// <summary>Covers the whole screen with a colour, at once or within a second. It outlives the scenes.</summary>
public sealed class FadeManager : SingletonBehaviour<FadeManager>
{
    private const int Order = 1970;

    private readonly Image _image = new(Color.White) { Stretch = default, IsTarget = true };
    private readonly Canvas _canvas;

    public FadeManager()
    {
        _canvas = new Canvas { Name = "Fade", SortingOrder = Order, Children = [_image] };
        _canvas.SceneObject.SetParent(SceneObject);
        _canvas.IsShown = false;
    }

    public void FadeOutWhile() => Run(FadeOut(Color.White));

    public void FadeInWhile() => Run(FadeIn(Color.White));

    public void White() => Cover(Color.White);

    public void Black() => Cover(Color.Black);

    public void Disable() => _canvas.IsShown = false;

    protected override void OnSingletonAwake() => SceneObject.SurvivesSceneLoads = true;

    private void Cover(Color color)
    {
        _canvas.IsShown = true;
        _image.Color = color;
    }

    private void Run(IEnumerator fade)
    {
        // Two fades at once would both write the alpha in each frame.
        StopAllRoutines();
        StartRoutine(fade);
    }

    private IEnumerator FadeOut(Color color)
    {
        for (var alpha = 0f; alpha < 1;)
        {
            // The cap makes the last step land on exactly 1, which ends the loop with a full
            // cover.
            alpha = MathF.Min(alpha + Time.Delta, 1);
            Cover(color with { A = alpha });
            yield return null;
        }
    }

    private IEnumerator FadeIn(Color color)
    {
        for (var alpha = 1f; alpha > 0;)
        {
            alpha = MathF.Max(alpha - Time.Delta, 0);
            Cover(color with { A = alpha });
            yield return null;
        }

        // Even at alpha 0 the image would still lie over the screen as a target.
        Disable();
    }
}
