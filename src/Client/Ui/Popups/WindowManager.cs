/*
 * Keeps one board on its own canvas and swaps the contents inside it. Open and Close are the
 * static ways in and do nothing while no instance exists; the cross on the board leads to the same
 * CloseButton method as Close. The board itself is only hidden and reused, while the contents are
 * destroyed on closing and on replacement.
 */
namespace Qel.Client.App;

/// <summary>One window with a title for whatever contents.</summary>
public sealed class WindowManager : SingletonBehaviour<WindowManager>
{
    private const int Order = 700;

    private readonly Board _windowBase = new() { Width = 900, Height = 600 };
    private SceneObject? _contents;

    public WindowManager()
    {
        var close = new OvButton(Art.IconCross, ButtonLook.RoundMilk, CloseButton)
        {
            Anchor = Anchor.UpperRight, X = 16, Y = 16, Se = OvButton.SeType.Cancel,
        };
        _windowBase.Add(close);
        SceneObject.Add(new Canvas { SortingOrder = Order, With = [new OvCanvasScaler()], Children = [_windowBase] });
    }

    public static void Open(SceneTemplate? contents, string text = "")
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
        CommonUtil.SafeDestroy(ref _contents);
        _windowBase.IsShown = false;
    }

    /// <summary>
    /// The board is built in the constructor, so it has to be hidden here until something is
    /// opened.
    /// </summary>
    protected override void OnSingletonAwake() => CloseButton();

    private void Show(SceneTemplate contents, string text)
    {
        // Earlier contents go first, so opening over an open window replaces them instead of
        // stacking both on the board.
        CommonUtil.SafeDestroy(ref _contents);
        // An empty text hides the title ribbon, as TitleRibbon is only shown for a text longer
        // than zero.
        _windowBase.Title = text;
        _contents = contents.Create(_windowBase.SceneObject);
        _windowBase.IsShown = true;
    }
}
