/*
 * Builds a scrolling list into a bare debug window. CreateDebugWindow lets DebugUIWindow build the
 * frame, then CreateAddDebugMenu adds the view with its mask, column and bar. Both leave their
 * parts in one dictionary, from which the component gets its title and content and the buttons are
 * looked up. Rows are added later through the component's other half, under the content node.
 */
namespace Qel.Client.Gfx;

/// <summary>A window with a list of rows, which scrolls.</summary>
public sealed partial class DebugUIMenuWindow(Label titleName, Element? contentNode) : Component
{
    private const float TitleSpace = 35;
    private const float BarWidth = 30;
    /// <summary>
    /// The resize button reaches 28 up from the window's edge, a margin of 4 and a size of 24, so
    /// the bar ends above it.
    /// </summary>
    private const float CornerSpace = 32;

    public string Title => titleName.Text;

    public static DebugUIMenuWindow? CreateDebugWindow(Element? parent, string name)
    {
        var parts = new Dictionary<string, SceneObject>();
        var window = DebugUIWindow.CreateDebugWindow(parent, name, parts);
        if (!window.IsAlive())
            return null;

        CreateAddDebugMenu(window.Get<Element>()!, parts); // the window is one
        parts["ResizeButton"].SetParent(window); // over the list
        // Without a mask no "Content" was stored, so contentNode is null here and the methods that
        // add rows throw.
        var view = window.Add(new DebugUIMenuWindow(
            parts["TitleLabel"].Get<Label>()!,
            parts.TryGetValue("Content", out var content) ? content.Get<Element>() : null));
        // The bare window has no DebugUIWindow component to close it, so this one listens.
        parts["CloseButton"].Get<Button>()!.Clicked += view.OnClickClose; // it was built just now
        return view;
    }

    /// <summary>Adds the list. Without a mask it stays bare.</summary>
    public static Element CreateAddDebugMenu(Element parent, IDictionary<string, SceneObject> binder)
    {
        var view = parent.Add(new ScrollView { Name = "ScrollView", Movement = ScrollMovement.Clamped });
        DebugUI.SetAnchor(view.Rect, horizontal: true, vertical: true);
        // The vertical shift is -35 / 2 + 2.5 = -15, which moves the shortened list down, away
        // from the title bar.
        DebugUI.SetAnchorOffset(view.Rect, new(0, -TitleSpace / 2 + 2.5f), new(0, -TitleSpace));
        var mask = DebugUI.CreateDebugMask(view);
        if (!mask.IsAlive())
            return view;

        (mask.Name, mask.Stretch) = ("Viewport", new Border(4, 0, BarWidth, 0));
        var content = CreateVerticalContentNode(mask);
        binder["Content"] = content.SceneObject;
        view.Viewport = mask;
        view.Content = content;
        view.VerticalBar = CreateVerticalScrollBar(view);
        return view;
    }

    /// <summary>Hangs from the parent's top and grows downwards.</summary>
    public static Column CreateVerticalContentNode(Element parent)
    {
        var content = parent.Add(new Column { Name = "Content", Gap = 2, Padding = new Border(6, 2), Align = Align.Stretch });
        content.Rect.Pivot = new(0, 1);
        return content;
    }

    public static ScrollBar CreateVerticalScrollBar(Element parent)
    {
        var frame = DebugUI.LoadSpriteDefault("CheckButton");
        var bar = parent.Add(new ScrollBar
        {
            Name = "ScrollBar Vertical", Back = frame, Direction = Direction.Up,
            Handle = new Image { Name = "Handle", Sprite = frame, Kind = ImageKind.Sliced, Color = DebugUI.TitleBarColor, IsTarget = true },
        });
        bar.Rect.Inset(Direction.Right, 0, BarWidth);
        (bar.Rect.AnchorMin, bar.Rect.AnchorMax) = (new(1, 0), new(1, 1));
        // Offsets count from the anchors set just above, so these lines must come after them. Only
        // Y changes; X keeps what Inset gave it.
        bar.Rect.OffsetMin = bar.Rect.OffsetMin with { Y = CornerSpace };
        bar.Rect.OffsetMax = bar.Rect.OffsetMax with { Y = 0 };
        return bar;
    }

    public void OnClickClose() => SceneObject.Destroy();
}
