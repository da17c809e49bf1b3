/*
 * Keeps a group of RoomMatchToggleButton in step, so that the chosen one is marked and Selected
 * holds its Id. A tap reaches Select through ButtonEvent; the constructor calls the same method
 * for the first choice.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>A few answers of which one holds. Whoever can't change it sees no other.</summary>
internal sealed class RoomMatchToggleButtons : Column
{
    private readonly RoomMatchToggleButton[] _buttons;

    public RoomMatchToggleButtons(bool canChange, int selected, bool marksFormer, params RoomMatchToggleButton[] buttons)
    {
        // With canChange false only the button for selected is left; if none has that Id, the
        // column is empty, yet Selected still gets the value.
        _buttons = canChange ? buttons : Array.FindAll(buttons, button => button.Id == selected);
        Padding = WindowLook.PageWithButtons;
        Gap = 16;
        Align = Engine.Align.Center;
        Children = _buttons;
        foreach (var button in _buttons)
        {
            button.Init(marksFormer && button.Id == selected);
            button.ButtonEvent += Select;
        }

        Select(selected);
    }

    public int Selected { get; private set; }

    private void Select(int id)
    {
        Selected = id;
        foreach (var button in _buttons)
            button.SetActiveSelect(button.Id == id);
    }
}
