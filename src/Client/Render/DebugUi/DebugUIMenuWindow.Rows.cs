/*
 * Fills the window's list with rows of buttons, texts, toggles, sliders and input fields, and
 * wires them to the actions that callers pass. Single controls are built right under Content and
 * get a row's height from SetDefaultLayoutElement; captioned ones go through Pair, which splits a
 * new row between a left and a right part. Sliders come from _AddSlider or _AddSliderInt, which
 * share Set, and Tie couples a slider with the field beside it. Numbers are written and read in
 * the current culture, so that a field can read what it was given.
 */
using System.Globalization;

namespace Qel.Client.Gfx;

/// <summary>The rows of the list. What changes them tells the given actions, once for each change.</summary>
public sealed partial class DebugUIMenuWindow
{
    private const float RowHeight = 30;
    private const float CaptionPart = 0.3f;

    private static readonly Vector2 _sliderSize = new(RowHeight);

    /// <summary>
    /// The methods that add rows read this before they build anything, so a window whose list is
    /// missing or destroyed throws without leaving half a row behind.
    /// </summary>
    private Element Content =>
        contentNode.IsAlive() ? contentNode : throw new InvalidOperationException("A window without a mask has no rows.");

    /// <summary>As high as a row, with one thing on the left and one on the right.</summary>
    public static void SetDefaultLayoutElement(Element row, Element? left = null, Element? right = null, float rate = CaptionPart)
    {
        (row.Height, row.MinSize) = (RowHeight, new(0, RowHeight));
        // With the default rate of 0.3 the left part takes the first 30% of the width and the
        // right part the other 70%.
        Span(left, 0, rate);
        Span(right, rate, 1);

        static void Span(Element? element, float from, float to)
        {
            // A part that is null or destroyed is skipped, so a lone control passes only itself as
            // the row. The zero position and size leave the part exactly as large as its anchors
            // span.
            if (element.IsAlive() && element.Rect is var rect)
                (rect.AnchorMin, rect.AnchorMax, rect.AnchoredPosition, rect.SizeDelta) = (new(from, 0), new(to, 1), default, default);
        }
    }

    public Button AddButton(string text, Action? action = null)
    {
        var button = DebugUI.CreateDebugButton(Content, "Button", text)!; // there is a parent, here and below
        SetDefaultLayoutElement(button);
        button.Clicked += () => action?.Invoke();
        return button;
    }

    public Label AddText(string text)
    {
        var label = MakeCaption(Content, text);
        SetDefaultLayoutElement(label);
        return label;
    }

    public Toggle AddToggle(string text, bool isOn, Action<bool>? action = null)
    {
        // The starting state goes in at creation, before the listener is attached, so action hears
        // only of later changes.
        var toggle = DebugUI.CreateDebugTogle(Content, text, isOn)!;
        SetDefaultLayoutElement(toggle);
        toggle.Changed += now => action?.Invoke(now);
        return toggle;
    }

    public Slider AddSlider(float min, float max, float value, Action<float>? action = null)
    {
        var slider = _AddSlider(Content, min, max, value, action, _sliderSize);
        SetDefaultLayoutElement(slider);
        return slider;
    }

    public Slider AddSliderAndText(string caption, float min, float max, float value, Action<float>? action = null) =>
        Pair(row => MakeCaption(row, caption), row => _AddSlider(row, min, max, value, action, _sliderSize)).Right;

    public Slider AddSliderAndValue(float min, float max, float value, Action<float>? action = null)
    {
        var (text, slider) = Pair(row => MakeCaption(row, Write(value)), row => _AddSlider(row, min, max, value, action, _sliderSize));
        slider.Changed += now => text.Text = Write(now);
        return slider;
    }

    public Slider AddSliderAndInputFile(float min, float max, float value, Action<float>? action = null)
    {
        var (field, slider) = Pair(
            row => MakeField(row, InputContent.Number, Write(value)),
            row => _AddSlider(row, min, max, value, action, _sliderSize));
        Tie(
            field, slider, Write,
            text => float.TryParse(text, NumberStyles.Float, CultureInfo.CurrentCulture, out var number) ? number : null);
        return slider;
    }

    public Slider AddSliderInt(int min, int max, int value, Action<int>? action = null)
    {
        var slider = _AddSliderInt(Content, min, max, value, action, _sliderSize);
        SetDefaultLayoutElement(slider);
        return slider;
    }

    public Slider AddSliderIntAndText(string caption, int min, int max, int value, Action<int>? action = null) =>
        Pair(row => MakeCaption(row, caption), row => _AddSliderInt(row, min, max, value, action, _sliderSize)).Right;

    public Slider AddSliderIntAndValue(int min, int max, int value, Action<int>? action = null)
    {
        var (text, slider) = Pair(
            row => MakeCaption(row, WriteWhole(value)), row => _AddSliderInt(row, min, max, value, action, _sliderSize));
        slider.Changed += now => text.Text = WriteWhole(now);
        return slider;
    }

    public Slider AddSliderIntAndInputFile(int min, int max, int value, Action<int>? action = null)
    {
        var (field, slider) = Pair(
            row => MakeField(row, InputContent.WholeNumber, WriteWhole(value)),
            row => _AddSliderInt(row, min, max, value, action, _sliderSize));
        // Only digits with a leading sign are read: "-5" gives -5, while "1.5" or " 5" gives null
        // and moves nothing.
        Tie(
            field, slider, WriteWhole,
            text => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.CurrentCulture, out var number) ? number : null);
        return slider;
    }

    public InputField AddInputField(Action<string>? action = null)
    {
        var field = DebugUI.CreateDebugInputField(Content);
        SetDefaultLayoutElement(field);
        field.EditEnded += text => action?.Invoke(text);
        return field;
    }

    public InputField AddInputFieldAndText(string caption, Action<string>? action = null)
    {
        var field = Pair(row => MakeCaption(row, caption), DebugUI.CreateDebugInputField).Right;
        field.EditEnded += text => action?.Invoke(text);
        return field;
    }

    public InputField Test() => Pair(row => MakeCaption(row, "INT型"), row => MakeField(row, InputContent.WholeNumber, "")).Right;

    public static Slider _AddSlider(Element root, float min, float max, float value, Action<float>? action, Vector2 size) =>
        Set(DebugUI.CreateDebugSlider(root, size), min, max, value, action);

    /// <summary>
    /// The values pass through the slider as floats, so whole numbers beyond 16,777,216 may be
    /// rounded on the way; the cast back to int drops any fraction.
    /// </summary>
    public static Slider _AddSliderInt(Element root, int min, int max, int value, Action<int>? action, Vector2 size)
    {
        var slider = DebugUI.CreateDebugSlider(root, size);
        slider.IsWhole = true;
        return Set(slider, min, max, value, now => action?.Invoke((int)now));
    }

    private static Slider Set(Slider slider, float min, float max, float value, Action<float>? action)
    {
        (slider.Min, slider.Max) = (min, max);
        // The listener is attached only after this, so the starting value doesn't reach action.
        slider.Value = value;
        slider.Changed += now => action?.Invoke(now);
        return slider;
    }

    /// <summary>
    /// Two decimals in the current culture: 0.5 becomes "0.50" in an English one.
    /// </summary>
    private static string Write(float value) => value.ToString("F2", CultureInfo.CurrentCulture);

    private static string WriteWhole(float value) => ((int)value).ToString(CultureInfo.CurrentCulture);

    /// <summary>The field and the slider follow each other. What isn't a number changes neither.</summary>
    private static void Tie(InputField field, Slider slider, Func<float, string> write, Func<string, float?> read)
    {
        // Rewrites the field only when its number differs from the slider's. Typing "0.5" moves
        // the slider to 0.5, and the text stays as typed instead of turning into "0.50". A text
        // that can't be read, such as an empty one, is left alone too.
        slider.Changed += value =>
        {
            if (read(field.Text) is { } written && written != value)
                field.Text = write(value);
        };
        field.Changed += text =>
        {
            // Equal values stop here, which ends the round trip between the two listeners.
            if (read(text) is not { } written || written == slider.Value)
                return;

            // On a range from 0 to 10, a typed 15 becomes 10 and the field is rewritten as well; a
            // typed 7 only moves the slider.
            var value = Math.Clamp(written, slider.Min, slider.Max);
            // Written in full rather than through write, since a limit of 0.123 cut to "0.12"
            // would read back as another number. The field is corrected before the slider moves,
            // so the slider's listener finds them equal and leaves the text.
            if (value != written)
                field.Text = value.ToString(CultureInfo.CurrentCulture);
            slider.Value = value;
        };
    }

    private static Label MakeCaption(Element parent, string text)
    {
        var label = DebugUI.CreateDebugText(parent)!;
        label.Text = text;
        label.Alignment = Anchor.MiddleLeft;
        label.Fit = (TextElement.SmallestSize, label.FontSize);
        return label;
    }

    private static InputField MakeField(Element parent, InputContent content, string text)
    {
        var field = DebugUI.CreateDebugInputField(parent);
        (field.Content, field.Text) = (content, text);
        return field;
    }

    private (TLeft Left, TRight Right) Pair<TLeft, TRight>(
        Func<Element, TLeft> makeLeft, Func<Element, TRight> makeRight)
        where TLeft : Element where TRight : Element
    {
        var row = DebugUI.CreateDebugObject(Content, "TestNode");
        // Left is built before right, and both hang from the new row, not from Content.
        var (left, right) = (makeLeft(row), makeRight(row));
        SetDefaultLayoutElement(row, left, right);
        return (left, right);
    }
}
