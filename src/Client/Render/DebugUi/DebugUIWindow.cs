/*
 * Builds a framed window with a title bar, a close button and a resize corner. The overload with a
 * binder makes the bare object and hands out its parts by key. The shorter one calls it, adds this
 * component and connects the close button, so a caller with a component of its own uses the
 * former, as DebugUIMenuWindow does. Moving and resizing are left to UIDragObject and
 * UIDragResize, and UIReach on the window corrects size and place afterwards.
 */
namespace Qel.Client.Gfx;

/// <summary>A window that can be moved by its title, resized by its corner and closed.</summary>
public sealed class DebugUIWindow(Label titleName) : Component
{
    private const float TitleHeight = 30;
    private const float HandleSize = 24;
    private const float HandleMargin = 4;
    private const float Size = 400;
    private const int TitleSize = 24;

    public string Title => titleName.Text;

    public static DebugUIWindow? CreateDebugWindow(Element? parent, string name)
    {
        var parts = new Dictionary<string, SceneObject>();
        var window = CreateDebugWindow(parent, name, parts);
        if (!window.IsAlive())
            return null;

        var view = window.Add(new DebugUIWindow(parts["TitleLabel"].Get<Label>()!)); // it was built just now, here and below
        parts["CloseButton"].Get<Button>()!.Clicked += view.OnClickClose;
        return view;
    }

    /// <summary>Builds the bare window.</summary>
    /// <param name="parent">Usually a canvas.</param>
    /// <param name="name">Also its title.</param>
    /// <param name="binder">Gets its parts by what they are for.</param>
    public static SceneObject? CreateDebugWindow(Element? parent, string name, IDictionary<string, SceneObject> binder)
    {
        // Without a live parent the binder stays untouched, so callers must check the result
        // before they look up a part.
        if (!parent.IsAlive())
            return null;

        var window = parent.Add(new Panel { Name = name, Width = Size, Height = Size, With = [new UIReach()] });
        var background = DebugUI.CreateDebugImage(window, "CheckButton")!; // there is a parent, here and below
        (background.Name, background.Stretch) = ("background", 0);

        var bar = DebugUI.CreateDebugImage(background, "Button")!;
        (bar.Name, bar.Color) = ("titlebar", DebugUI.TitleBarColor);
        DebugUI.SetAnchor(bar.Rect, horizontal: true, vertical: false);
        bar.Rect.Inset(Direction.Up, 0, TitleHeight);
        // The bar takes the drag, but the whole window moves.
        bar.SceneObject.Add(new UIDragObject { TargetObject = window.SceneObject });

        var title = DebugUI.CreateDebugText(bar)!;
        (title.Text, title.Alignment) = (name, Anchor.MiddleLeft);
        (title.FontSize, title.Fit) = (TitleSize, (TextElement.SmallestSize, TitleSize));
        // The margin of 30 keeps the text clear of the close button, which is as wide as the bar
        // is high.
        title.Stretch = new Border(2, 0, TitleHeight, 0);

        var close = DebugUI.CreateDebugButton(bar, "CloseButton", "")!;
        DebugUI.SetAnchor(close.Rect, horizontal: false, vertical: true);
        close.Rect.Inset(Direction.Right, 0, TitleHeight);

        var corner = DebugUI.CreateDebugButton(background, "ScaleButton", DebugUI.TitleBarColor, "")!;
        corner.Rect.Inset(Direction.Right, HandleMargin, HandleSize);
        corner.Rect.Inset(Direction.Down, HandleMargin, HandleSize);
        corner.SceneObject.Add(new UIDragResize { TargetRect = window.Rect });

        // Callers index these keys directly, so a renamed one makes them throw.
        binder["TitleLabel"] = title.SceneObject;
        binder["CloseButton"] = close.SceneObject;
        binder["ResizeButton"] = corner.SceneObject;
        return window.SceneObject;
    }

    public void OnClickClose() => SceneObject.Destroy();
}
