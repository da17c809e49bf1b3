/*
 * Makes canvases, panels, images, buttons and texts for debug windows, and places rects by their
 * anchors. The short overloads fill in default sprites, colours and fonts and lead to the fullest
 * one, which builds the element. Creators with a nullable parent return null when it isn't alive,
 * most of them through Hang, so callers must check the result or know that the parent lives.
 * Default sprites come from the DebugUIManager singleton, which must exist before a control that
 * uses them is made.
 */
namespace Qel.Client.Gfx;

/// <summary>Builds windows for developers out of plain elements, one by one. Who gives no parent gets nothing.</summary>
public static partial class DebugUI
{
    private const int TextSize = 20;

    private static readonly Font _font = Font.Default with { Size = TextSize, Color = Color.Black };

    /// <summary>Of every window.</summary>
    public static Color TitleBarColor { get; set; } = new(0.5f, 0.5f, 0.5f);

    /// <summary>One unit for each pixel of the screen.</summary>
    public static Canvas CreateDebugCanvas() => Scenes.Place(new Canvas { Name = "Debug Canvas" });

    /// <summary>A picture of a sheet. Large and small letters differ.</summary>
    public static Sprite? LoadSprite(string path, string name) =>
        Assets.Find<SpriteSheet>(path)?.Sprites.FirstOrDefault(sprite => sprite.Name == name);

    public static Sprite? LoadSpriteDefault(string name) => DebugUIManager.Instance.LoadSprite(name);

    public static Panel CreateDebugObject(Element parent, string name) => parent.Add(new Panel { Name = name });

    /// <summary>
    /// Starts at 100 by 100 and takes touches; callers resize it through its rect.
    /// </summary>
    public static Image? CreateDebugImage(Element? parent, Sprite? sprite, ImageKind type) =>
        Hang(parent, new Image { Name = "Debug Image", Sprite = sprite, Kind = type, IsTarget = true, Width = 100, Height = 100 });

    public static Image? CreateDebugImage(Element? parent, string name) =>
        CreateDebugImage(parent, LoadSpriteDefault(name), ImageKind.Sliced);

    public static Button? CreateDebugButton(Element? parent) => Hang(parent, new Button { Name = "Debug Button" });

    public static Button? CreateDebugButton(Element? parent, Sprite? sprite, ImageKind type, Color color, string text)
    {
        var button = CreateDebugButton(parent);
        // Hang gave nothing, so there is no button to put image and text on.
        if (!button.IsAlive())
            return null;

        var image = button.Add(new Image
        {
            Name = "Debug Image", Sprite = sprite, Kind = type, Color = color, IsTarget = true, Stretch = 0,
        });
        // The picture is a child of the button, so the button's state has to be carried over to
        // its tint.
        button.StateChanged += state => image.Tint = ControlTints.Usual.Of(state);
        // Empty text makes no label at all. DebugGui passes a single blank for this reason: it
        // looks up the label afterwards to set the real text.
        if (text.Length > 0)
            button.Add(MakeText(text, Anchor.MiddleCenter)).Stretch = new Border(4, 0);
        return button;
    }

    public static Button? CreateDebugButton(Element? parent, string name, string text) =>
        CreateDebugButton(parent, name, Color.White, text);

    public static Button? CreateDebugButton(Element? parent, string name, Color color, string text) =>
        CreateDebugButton(parent, LoadSpriteDefault(name), ImageKind.Sliced, color, text);

    public static Label? CreateDebugText(Element? parent) => CreateDebugText(parent, _font);

    public static Label? CreateDebugText(Element? parent, Font font) => Hang(parent, new Label { Name = "Debug Text", Font = font });

    /// <summary>Cuts what is in it.</summary>
    public static Element? CreateDebugMask(Element parent) => DebugUIManager.Instance.CreateDebugMask(parent);

    /// <summary>Covers the parent along the named axes, and stands in its middle along the others.</summary>
    public static void SetAnchor(Rect rect, bool horizontal, bool vertical)
    {
        // The position is reset only when both axes stretch. With one axis or none the former
        // offset stays and counts from the new anchors.
        if (horizontal && vertical)
            rect.AnchoredPosition = default;
        // A stretched axis gets no extra size, so it matches the parent; the other keeps its own.
        // For horizontal only, a size of 200 by 30 becomes 0 by 30, with anchors from (0, 0.5) to
        // (1, 0.5).
        rect.SizeDelta = new(horizontal ? 0 : rect.SizeDelta.X, vertical ? 0 : rect.SizeDelta.Y);
        rect.AnchorMin = new(horizontal ? 0 : 0.5f, vertical ? 0 : 0.5f);
        rect.AnchorMax = new(horizontal ? 1 : 0.5f, vertical ? 1 : 0.5f);
    }

    public static void SetAnchor(SceneObject? element, bool horizontal, bool vertical)
    {
        // Does nothing for a dead object or one whose transform isn't a Rect.
        if (element.IsAlive() && element.Transform is Rect rect)
            SetAnchor(rect, horizontal, vertical);
    }

    public static void SetAnchorOffset(Rect rect, Vector2 position, Vector2 size)
    {
        // Adds to what is there, so a second call shifts again. Calling SetAnchor for both axes
        // first gives a base of zero.
        rect.AnchoredPosition += position;
        rect.SizeDelta += size;
    }

    /// <summary>What tells the layout around an object how large it wants to be.</summary>
    public static Element CreateLayoutElement(SceneObject element) =>
        element.Get<Element>() is var known && known.IsAlive() ? known : element.Add(new Panel());

    public static Element SetLayoutElement(SceneObject element) => CreateLayoutElement(element);

    /// <summary>
    /// The element is already made when the parent is checked; without a living parent it is
    /// dropped unattached and the caller gets null.
    /// </summary>
    private static T? Hang<T>(Element? parent, T element) where T : Element => parent.IsAlive() ? parent.Add(element) : null;

    /// <summary>
    /// The text may shrink from 20 down to the smallest size to fit its rect, unlike the labels of
    /// CreateDebugText, which set no such range.
    /// </summary>
    private static Label MakeText(string text, Anchor alignment) =>
        new(text) { Name = "Debug Text", Font = _font, Fit = (TextElement.SmallestSize, TextSize), Alignment = alignment };
}
