/*
 * Draws one answer as a wide slip with title, explanation and two separate marks. Init shows or
 * hides the caption for the setting that held when the window opened, while SetActiveSelect moves
 * the colour, the slip and the check mark with the present choice. A tap changes no mark here: it
 * only raises ButtonEvent with Id, and the owner answers by calling SetActiveSelect on its
 * buttons.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>One answer, with what it means.</summary>
public sealed class RoomMatchToggleButton : QelElement
{
    private static readonly Color _selectedColor = Color.Rgb(0xF7A000);

    private readonly Label _title;
    private readonly Image _selectParent = new(Art.IconCheck) { Width = 52, Height = 52 };
    private readonly Words _select = new("いまのせってい") { Font = Fonts.Caption };
    private readonly Image _image = new(Art.Slip) { IsTarget = true };

    public RoomMatchToggleButton(int id, string title, string description)
    {
        (Id, Width, Height) = (id, 660, 112);
        _title = new Label(title) { Font = Fonts.Label };
        // ButtonEvent is read at the tap, so handlers added after construction are called too.
        With = [_image, new OvButton(() => ButtonEvent?.Invoke(Id)) { Se = OvButton.SeType.Tap }];
        Layout = new Row
        {
            Padding = new Border(26, 12), Gap = 16, Align = Align.Center,
            Children =
            [
                new Column
                {
                    Grow = 1, Gap = 4,
                    Children =
                    [
                        new Row { Gap = 16, Align = Align.Center, Children = [_title, _select] },
                        new Label(description) { Font = Fonts.Body, Wraps = true },
                    ],
                },
                new Panel { Width = 52, Height = 52, Children = [_selectParent] },
            ],
        };
    }

    public event Action<int>? ButtonEvent;

    public int Id { get; }

    /// <summary>
    /// Read from the check mark itself, so it tells the choice only once SetActiveSelect has been
    /// called.
    /// </summary>
    public bool IsSelect => _selectParent.IsShown;

    /// <param name="nowSelected">It holds until another one is chosen.</param>
    public void Init(bool nowSelected) => _select.IsShown = nowSelected;

    public void SetActiveSelect(bool isSelected)
    {
        _title.Color = isSelected ? _selectedColor : Color.White;
        _image.Sprite = isSelected ? Art.SlipChosen : Art.Slip;
        _selectParent.IsShown = isSelected;
    }
}
