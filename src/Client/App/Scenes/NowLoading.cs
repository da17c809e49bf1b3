/*
 * Draws a curtain of two halves and a sign, and changes scenes behind it. SequenceManager runs
 * Load as a routine: the curtain closes, the scene loads, WaitOpen is waited out, old assets go,
 * and the curtain opens. WaitOpen must be set before the load is over, and cleared by the new
 * scene, or the curtain stays closed. LoadAdditive leaves the curtain alone.
 */
using System.Collections;
using Qel.Client.Game;
using Qel.Engine;

namespace Qel.Client.App;

/// <summary>
/// Changes scenes behind a curtain. It stays closed until the new scene wants to be seen.
/// </summary>
public sealed class NowLoading : Canvas, SequenceManager.ILoading
{
    private const int Order = 2800;
    private const float WipeSeconds = 0.4f;

    private static readonly Color _cloth = Color.Rgb(0x4B2E78);

    private readonly Image _left = Half(Anchor.MiddleLeft);
    private readonly Image _right = Half(Anchor.MiddleRight);
    private readonly Panel _sign;

    public NowLoading()
    {
        _sign = new Panel
        {
            Width = 400, Height = 240,
            Children =
            [
                new Image(Art.IconMushroom) { Y = 40, Width = 130, Height = 130, With = [new ClipPlayer { Clips = [Motions.Invite(24, 0.8f)] }] },
                new Label("Zuv") { Font = Fonts.Display, Y = -70, Wraps = false },
            ],
        };
        SortingOrder = Order;
        SceneObject.Add<OvCanvasScaler>();
        Children = [_left, _right, _sign];
    }

    /// <summary>From the start to the end of a change.</summary>
    public static bool IsLoading { get; private set; }

    /// <summary>Keeps the curtain closed after the new scene has come; that scene takes this back.</summary>
    public static bool WaitOpen { get; set; }

    public void Show() => Run(Close());

    public void Hide() => Run(Open());

    public IEnumerator Load(SequenceManager.Controller controller, Action? callback)
    {
        // A change that replaces an unfinished one finds this still true and skips the closing
        // wipe, which would start again from open.
        var wasLoading = IsLoading;
        IsLoading = true;
        DialogManager.ForceCloseAll();
        AssetManager.Instance.BeginSceneTransition();
        if (!wasLoading)
            yield return Close();

        controller.LoadScene();
        yield return controller.WaitForLoading();
        while (WaitOpen)
            yield return null;

        // Assets are unloaded only now, while the curtain still hides the pause that collecting
        // memory may cause.
        AssetManager.Instance.EndSceneTransition(unloadAllLoadedObjects: true);
        controller.UnloadUnusedAssets();
        yield return Open();
        // Cleared before the callback, so that a change started there closes the curtain again.
        IsLoading = false;
        callback?.Invoke();
    }

    public IEnumerator LoadAdditive(SequenceManager.Controller controller, Action? callback)
    {
        controller.LoadSceneAdditive();
        yield return controller.WaitForLoading();
        callback?.Invoke();
        yield return null;
    }

    protected override void OnCreated()
    {
        (SceneObject.SurvivesSceneLoads, IsLoading, WaitOpen) = (true, false, false);
        Draw(0);
    }

    /// <summary>
    /// Until this has run, SequenceManager throws on any load.
    /// </summary>
    protected override void OnStart() => SequenceManager.Instance.NowLoading = this;

    private static Image Half(Anchor side) => new(_cloth) { Anchor = side, Height = 2000 };

    private void Run(IEnumerator wipe)
    {
        // Otherwise a Show soon after a Hide would leave two wipes drawing against each other.
        StopAllRoutines();
        StartRoutine(wipe);
    }

    private IEnumerator Close()
    {
        for (var part = 0f; part < 1;)
        {
            // The clamp makes the last frame draw exactly 1. With frames of 0.1 s, part goes 0.25,
            // 0.5, 0.75, 1.
            part = MathF.Min(part + Time.Delta / WipeSeconds, 1);
            Draw(Ease.InOut(part));
            yield return null;
        }
    }

    private IEnumerator Open()
    {
        for (var part = 1f; part > 0;)
        {
            part = MathF.Max(part - Time.Delta / WipeSeconds, 0);
            Draw(Ease.InOut(part));
            yield return null;
        }
    }

    /// <summary>0 is open.</summary>
    private void Draw(float part)
    {
        // Half the screen and one pixel more, scaled to a width of 1280, so the closed halves
        // overlap. At 1920 pixels: 961 * 1280 / 1920, about 641 each.
        _left.Width = _right.Width = (Screen.Size.X / 2 + 1) * part * 1280 / Screen.Size.X;
        _sign.SceneObject.SetActive(part > 0);
        _sign.Transform.LocalScale = new(part, part, 1);
    }
}
