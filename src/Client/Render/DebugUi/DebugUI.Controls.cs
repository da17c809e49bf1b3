/*
 * Builds the debug controls that take input: a toggle, a slider, a text field and a backdrop that
 * catches touches. Each method adds its element to the given parent first and then corrects the
 * rects of the children, since their anchors refer to the element around them. Sprites, font and
 * texts come from the shared helpers of the same class.
 */
namespace Qel.Client.Gfx;

/// <summary>Elements that take a value.</summary>
public static partial class DebugUI
{
    private const float BoxSize = 28;
    private const float TextMargin = 10;

    private static readonly Color _fill = new(0.5f, 0.5f, 0.5f);

    public static Toggle? CreateDebugTogle(Element? parent, string text, bool isOn) =>
        CreateDebugTogle(parent, LoadSpriteDefault("CheckButton"), LoadSpriteDefault("CheckMark"), new(BoxSize), text, isOn);

    /// <summary>A box to tick with its text beside it.</summary>
    public static Toggle? CreateDebugTogle(Element? parent, Sprite? background, Sprite? checkmark, Vector2 size, string text, bool isOn)
    {
        // Checked before anything is built; the box below relies on a living toggle as its parent.
        if (!parent.IsAlive())
            return null;

        var toggle = parent.Add(new Toggle { Name = "Debug Toggle", IsOn = isOn, With = [new HitArea()] });
        var box = CreateDebugImage(toggle, background, ImageKind.Sliced)!; // there is a parent
        box.Rect.Inset(Direction.Up, 0, size.X);
        box.Rect.Inset(Direction.Left, 0, size.Y);
        toggle.Mark = box.Add(new Image
        {
            Name = "Debug Image", Sprite = checkmark, Kind = ImageKind.Sliced, Color = Color.Black, Stretch = 4,
        });
        // The box takes the tint, so the toggle's state shows on the frame and not on mark or
        // text.
        toggle.StateChanged += state => box.Tint = ControlTints.Usual.Of(state);
        var label = toggle.Add(MakeText(text, Anchor.MiddleLeft));
        SetAnchor(label.Rect, horizontal: true, vertical: true);
        // Makes room for the box: at size 28 the centre moves right by 16 and the width shrinks by
        // 32, so with a central pivot the text starts at 32 and still ends at the right edge.
        SetAnchorOffset(label.Rect, new(size.X / 2 + 2, 0), new(-size.X - 4, 0));
        return toggle;
    }

    /// <summary>A number on a bar, by a handle that is as wide as <paramref name="size"/> says.</summary>
    public static Slider CreateDebugSlider(Element parent, Vector2 size)
    {
        var frame = LoadSpriteDefault("CheckButton");
        var handle = new Image { Name = "Handle Side Area", Sprite = frame, Kind = ImageKind.Sliced, Width = size.X };
        var slider = parent.Add(new Slider
        {
            Name = "Debug Slider", With = [new HitArea()],
            Children = [new Image { Name = "Debug Image", Sprite = frame, Kind = ImageKind.Sliced }],
            Fill = new Image { Name = "Fill Area", Sprite = frame, Kind = ImageKind.Sliced, Color = _fill },
            Handle = handle,
        });
        // Takes the slider's first two child objects by order, so adding another child before them
        // would change which ones become narrow.
        foreach (var bar in slider.SceneObject.Children.Take(2))
            ((Rect)bar.Transform).Narrow();
        var knob = handle.Rect;
        // Anchors from 0 to 1 with no extra height make the handle as tall as what holds it, while
        // its width stays as given.
        knob.AnchorMin = knob.AnchorMin with { Y = 0 };
        knob.AnchorMax = knob.AnchorMax with { Y = 1 };
        knob.SizeDelta = knob.SizeDelta with { Y = 0 };
        return slider;
    }

    /// <summary>A field with the player's text.</summary>
    public static InputField CreateDebugInputField(Element parent)
    {
        var field = parent.Add(new InputField { Name = "Debug InputField", Font = _font, Padding = new Border(TextMargin, 0) });
        field.Back = LoadSpriteDefault("Button");
        return field;
    }

    /// <summary>Catches what misses the other children.</summary>
    public static Panel CreateDebugTouchBlock(Element parent)
    {
        var block = CreateDebugObject(parent, "Debug TouchBlock");
        var image = CreateDebugImage(block, "CheckButton")!; // there is a parent
        // Sized by the screen and not by the parent, so it reaches beyond a small window.
        image.Rect.Size = Screen.Size;
        image.Color = Color.Black with { A = 0.5f };
        // As first sibling it lies behind the others, which therefore get their touches before it.
        block.SceneObject.SetAsFirstSibling();
        return block;
    }

    /// <summary>The middle of the parent's height.</summary>
    private static void Narrow(this Rect rect)
    {
        // Anchors at 0.15 and 0.85 leave the middle 70 percent of the height.
        const float Edge = 0.15f;
        (rect.AnchorMin, rect.AnchorMax, rect.AnchoredPosition) = (new(0, Edge), new(1, 1 - Edge), default);
        // Without this an earlier size would be added to the span between the anchors.
        rect.SizeDelta = default;
    }
}
