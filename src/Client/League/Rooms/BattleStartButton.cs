/*
 * Wraps a golden button that raises ButtonEvent when pressed, and lets SetEnable switch between
 * its normal look and a grey one with a waiting note. It starts in the normal look with the note
 * hidden.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>Goes on to the battle. While somebody is missing it is grey and says so.</summary>
public sealed class BattleStartButton : QelElement
{
    private static readonly Color _offColor = Color.Rgb(0x6A6A6A);

    private readonly OvButton _ovButton;
    private readonly VexoUIDecorator _vexoUiDecorator = new() { SaturateControl = true };
    private readonly Image _waitingParent;

    public BattleStartButton(string title, Sprite icon)
    {
        (Width, Height) = (380, 84);
        // The event is read at each press, so listeners may be added after construction, and a
        // press without listeners does nothing.
        _ovButton = new OvButton(title, ButtonLook.Gold, () => ButtonEvent?.Invoke())
        {
            Stretch = 0, Icon = icon, Se = OvButton.SeType.Fix01,
        };
        _ovButton.Clay.SceneObject.Add(_vexoUiDecorator);
        _waitingParent = new Image(Art.Cloth)
        {
            Anchor = Anchor.UpperCenter, Y = 26, Width = 300, Height = 40, IsShown = false,
            Children = [new Label(Message.Get(MstMessageEnum.Message_00136))
            {
                Stretch = new Border(12, 4), Font = Fonts.Tag, Fit = (15, 20), Alignment = Anchor.MiddleCenter,
            }],
        };
        Children = [_ovButton, _waitingParent];
    }

    public event Action? ButtonEvent;

    /// <summary>
    /// Changes the look alone; whether ButtonEvent is raised doesn't depend on it.
    /// </summary>
    public void SetEnable(bool enable)
    {
        _vexoUiDecorator.SaturateStrength = enable ? 0 : 1;
        // The copy made by "with" changes the font colour for this button and leaves the shared
        // golden look as it is.
        _ovButton.Look = enable ? ButtonLook.Gold : ButtonLook.Gold with { Font = Fonts.Label.In(_offColor) };
        _waitingParent.IsShown = !enable;
    }
}
