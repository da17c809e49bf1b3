/*
 * Keeps a single board on its own canvas and swaps the contents in it. The static Open and Close
 * reach the instance if there is one and do nothing otherwise. Show enters the canvas with BackKey
 * and CloseButton takes it out again, so the cross, the back key and Close all end in the same
 * method.
 */
namespace Qel.Client.App;

/// <summary>One window with a title for whatever contents.</summary>
public sealed class WindowManager : SingletonBehaviour<WindowManager>
{
    private const int Order = 700;

    private readonly Board _windowBase = new() { Width = 900, Height = 600 };
    private readonly Canvas _canvas;
    private Element? _contents;

    public WindowManager()
    {
        var close = new OvButton(Art.IconCross, ButtonLook.RoundMilk, CloseButton)
        {
            Anchor = Anchor.UpperRight, X = 16, Y = 16, Se = OvButton.SeType.Cancel,
        };
        _windowBase.Add(close);
        _canvas = SceneObject.Add(new Canvas { SortingOrder = Order, With = [new OvCanvasScaler()], Children = [_windowBase] });
    }

    public static void Open(Func<Element>? contents, string text = "")
    {
        if (Exists && contents is not null)
            Instance.Show(contents, text);
    }

    public static void Close()
    {
        if (Exists)
            Instance.CloseButton();
    }

    public void CloseButton()
    {
        CommonUtil.SafeDestroySceneObject(ref _contents);
        _windowBase.IsShown = false;
        BackKey.Leave(_canvas);
    }

    /// <summary>
    /// Makes the window start hidden.
    /// </summary>
    protected override void OnSingletonAwake() => CloseButton();

    protected override void OnUpdate()
    {
        if (BackKey.Push(_canvas))
            CloseButton();
    }

    private void Show(Func<Element> contents, string text)
    {
        // Opening over an open window replaces its contents. The old ones go before the factory
        // builds the new ones.
        CommonUtil.SafeDestroySceneObject(ref _contents);
        _windowBase.Title = text;
        _contents = _windowBase.Add(contents());
        _windowBase.IsShown = true;
        BackKey.Enter(_canvas);
    }
}
