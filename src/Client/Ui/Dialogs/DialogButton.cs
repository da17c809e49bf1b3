/*
 * Buttons for the answers of a dialog: Set takes the look and the SeName from a
 * DialogButtonElement and reads nothing else of it. DialogButtonIcon puts a row with icon and text
 * into the same OvButton, so Set styles it like a plain one.
 */
namespace Qel.Client.App;

/// <summary>A button below a window's message. Its clay shows what kind of answer it gives.</summary>
public class DialogButton : Element
{
    /// <summary>
    /// Indexed by the number behind the element's Type, so the order must follow that enum: 3 gives
    /// Sky.
    /// </summary>
    private readonly List<ButtonLook> _looks = [ButtonLook.Gold, ButtonLook.Milk, ButtonLook.Milk, ButtonLook.Sky];

    public DialogButton()
    {
        Button = new OvButton("", ButtonLook.Gold);
        Layout = Button;
    }

    public OvButton Button { get; }

    public Image BackImage => Button.Clay;

    public Label Title => Button.Label;

    public void Set(Dialog.DialogButtonElement element)
    {
        // A Type of 4 or more has no entry and keeps the present look, Gold on a new button.
        if ((int)element.Type < _looks.Count)
            Button.Look = _looks[(int)element.Type];
        if (!string.IsNullOrEmpty(element.SeName))
            Button.SeName = element.SeName;
    }
}

/// <summary>One with an icon and a second text, such as a price.</summary>
public sealed class DialogButtonIcon : DialogButton
{
    private readonly Image _buttonIcon = new() { Width = 34, Height = 34, PreserveAspect = true };
    private readonly Label _buttonIconText = new() { Font = Fonts.Tag };
    private readonly Row _buttonIconRoot;

    public DialogButtonIcon(Sprite? icon = null, string text = "")
    {
        _buttonIcon.Sprite = icon;
        _buttonIcon.IsShown = icon is not null;
        _buttonIconText.Text = text;
        _buttonIconRoot = new Row { Gap = 4, Align = Align.Center, Children = [_buttonIcon, _buttonIconText] };
        Button.Add(_buttonIconRoot);
    }

    /// <summary>Without a sprite the icon stays.</summary>
    public void SetIcon(Sprite? sprite)
    {
        if (sprite is not null)
            (_buttonIcon.Sprite, _buttonIcon.IsShown) = (sprite, true);
    }

    public void SetIconText(string text) => _buttonIconText.Text = text;

    /// <summary>
    /// Hides icon and text together. The icon keeps its own IsShown, so showing the row again
    /// brings up no icon that lacks a sprite.
    /// </summary>
    public void SetActiveIcon(bool flag) => _buttonIconRoot.IsShown = flag;
}
