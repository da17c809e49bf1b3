/*
 * A button with a remembered state: Toggle flips _isOn through SetToggle, which stores the new
 * state and then colours the button through SetColor.
 */
namespace Qel.Client.App;

/// <summary>A button that stays on or off, for windows that filter a list.</summary>
public sealed class DialogButtonToggle : Element
{
    private bool _isOn;

    public DialogButtonToggle()
    {
        Button = new OvButton("", ButtonLook.Milk);
        Layout = Button;
    }

    public OvButton Button { get; }

    public Image BackImage => Button.Clay;

    public Label Title => Button.Label;

    public ButtonLook ToggleOn { get; init; } = ButtonLook.Gold;

    public ButtonLook ToggleOff { get; init; } = ButtonLook.Milk;

    public void Set(bool on) => SetToggle(on);

    public void SetToggle(bool on)
    {
        _isOn = on;
        SetColor(on);
    }

    /// <summary>
    /// Changes the look but not _isOn, so the next Toggle still goes by the last SetToggle.
    /// </summary>
    public void SetColor(bool on) => Button.Look = on ? ToggleOn : ToggleOff;

    public void Toggle() => SetToggle(!_isOn);
}
