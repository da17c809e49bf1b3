/*
 * Shows the room's number beside an icon on a strip of cloth; SetNumber puts the text into the
 * label just as it is given.
 */
namespace Qel.Client.App;

/// <summary>The number by which others find the room.</summary>
public sealed class MatchRoomNumber : QelElement
{
    private readonly Label _number = new() { Font = Fonts.Title };

    public MatchRoomNumber() => Layout = new Row
    {
        Back = Art.Cloth, Padding = new Border(24, 10, 28, 12), Gap = 8, Align = Align.Center,
        Children = [new Image(Art.IconRoom) { Width = 48, Height = 48 }, _number],
    };

    public void SetNumber(string number) => _number.Text = number;
}
