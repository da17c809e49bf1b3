/*
 * Shows a room's number behind a caption; Value reads and writes the label itself, so no second
 * copy of the text has to be kept in step.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>The number by which others find a room.</summary>
public sealed class RoomNumber : QelElement
{
    private readonly Label _number = new() { Font = Fonts.Head };

    public RoomNumber() => Layout = new Row
    {
        Back = Art.Hollow, Padding = new Border(22, 10), Gap = 16, Align = Align.Center,
        Children = [new Label(Message.Get(MstMessageEnum.Message_00150)) { Font = Fonts.Caption }, _number],
    };

    public string Value { get => _number.Text; set => _number.Text = value; }
}
