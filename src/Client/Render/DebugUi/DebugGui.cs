using System.Globalization;

namespace Qel.Client.Gfx;

/// <summary>
/// Lets a tool say in each frame what it shows, and hear in the same line what was done with it since the last one. The
/// elements stay from pass to pass and only what differs is changed, so a field keeps its caret while others come and go.
/// </summary>
public static class DebugGui
{
    private const float RowHeight = 30;
    private const float Gap = 4;

    private static readonly Stack<GuiNode> _path = [];

    private static GuiNode Inside =>
        _path.TryPeek(out var inside) ? inside : throw new InvalidOperationException("Only a pass can show something.");

    /// <summary>Shows what <paramref name="draw"/> calls for, in place of what was there.</summary>
    public static void Pass(GuiNode root, Action draw) => Fill(root, draw);

    public static void Label(string text) => ((Label)TakeLabel("Label").Element).Text = text;

    /// <summary>A text that others write, by the name of its object.</summary>
    public static void TextOf(string name) => TakeLabel(name).Element.Name = name;

    /// <summary>True in the pass after a click.</summary>
    public static bool Button(string text, float height = RowHeight)
    {
        var node = Inside.Take("Button", parent => DebugUI.CreateDebugButton(parent, "Button", " ")!, // there is a parent, here and below
            made => ((Button)made.Element).Clicked += () => made.Input = true);
        (node.Element.MinSize, node.Element.Height) = (new(0, height), height);
        node.Element.SceneObject.GetBelow<Label>()!.Text = text; // it was made with one
        return node.TakeInput() is true;
    }

    /// <returns>The new state.</returns>
    public static bool Toggle(bool isOn, string text)
    {
        var node = Inside.Take(
            "Toggle",
            parent => DebugUI.CreateDebugTogle(parent, text, isOn)!,
            made => ((Toggle)made.Element).Changed += now => made.Input = now);
        var toggle = (Toggle)node.Element;
        (toggle.MinSize, toggle.Height) = (new(0, RowHeight), RowHeight);
        toggle.SceneObject.GetBelow<Label>()!.Text = text; // it was made with one
        if (node.TakeInput() is bool changed)
            return changed;

        toggle.IsOn = isOn;
        node.TakeInput();
        return isOn;
    }

    /// <returns>The new value.</returns>
    public static float HorizontalSlider(float value, float min, float max)
    {
        var node = Inside.Take(
            "Slider",
            parent => DebugUI.CreateDebugSlider(parent, new(RowHeight)),
            made => ((Slider)made.Element).Changed += now => made.Input = now);
        var slider = (Slider)node.Element;
        (slider.MinSize, slider.Height, slider.Min, slider.Max) = (new(0, RowHeight), RowHeight, min, max);
        if (node.TakeInput() is float changed)
            return changed;

        slider.Value = value;
        node.TakeInput();
        return value;
    }

    /// <returns>The text as the player has it.</returns>
    public static string TextField(string text)
    {
        var node = Inside.Take("TextField", DebugUI.CreateDebugInputField);
        var field = (InputField)node.Element;
        (field.MinSize, field.Height) = (new(0, RowHeight), RowHeight);
        if (field.IsEditing)
            return field.Text;

        field.Text = text;
        return text;
    }

    /// <summary>A field for a whole number. What isn't one leaves the value as it was.</summary>
    public static int NumberField(string caption, int value)
    {
        Label(caption);
        var text = TextField(value.ToString(CultureInfo.InvariantCulture));
        return int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : value;
    }

    public static void Vertical(Action draw, bool hasBox = false, float width = 0)
    {
        var column = Inside.Take(hasBox ? "Box" : "Column", parent => parent.Add(new Column
        {
            Gap = Gap, Align = Align.Stretch, Padding = hasBox ? Gap : 0,
            Back = hasBox ? DebugUI.LoadSpriteDefault("CheckButton") : null,
        }));
        Fill(column, draw, width);
    }

    public static void Horizontal(Action draw) =>
        Fill(Inside.Take("Row", parent => parent.Add(new Row { Gap = Gap, Align = Align.Start })), draw);

    public static void ScrollView(Action draw, float height)
    {
        var node = Inside.Take("ScrollView", MakeScrollView);
        (node.Element.MinSize, node.Element.Height) = (new(0, height), height);
        Fill(node, draw);
    }

    private static GuiNode TakeLabel(string kind) => Inside.Take(kind, parent =>
    {
        var label = DebugUI.CreateDebugText(parent)!; // there is a parent
        label.Wraps = true;
        return label;
    });

    private static void Fill(GuiNode node, Action draw, float width = 0)
    {
        if (width > 0 && node.Element.Width != width)
            node.Element.Width = width;
        _path.Push(node);
        try
        {
            draw();
        }
        finally
        {
            _path.Pop().End();
        }
    }

    private static (Element Element, Element Inside) MakeScrollView(Element parent)
    {
        var content = new Column { Gap = 2, Align = Align.Stretch, Padding = 2 };
        var bar = DebugUIMenuWindow.CreateVerticalScrollBar(parent);
        var view = parent.Add(new ScrollView
        {
            Movement = ScrollMovement.Clamped,
            Viewport = new Crop { Stretch = new Border(0, 0, bar.Width + 2, 0) },
            Content = content, VerticalBar = bar,
        });
        bar.SceneObject.SetParent(view.SceneObject);
        bar.Rect.OffsetMin = bar.Rect.OffsetMin with { Y = 0 };
        return (view, content);
    }
}
