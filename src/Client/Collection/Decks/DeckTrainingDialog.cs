/*
 * Offers training against the computer or a match in a room, each as a line of text with a button
 * below it, and both buttons close the window before they hand over to Ways.To.
 */
namespace Qel.Client.App;

/// <summary>Ways to try a deck where nothing can be lost.</summary>
public sealed class DeckTrainingDialog : DialogContents
{
    public DeckTrainingDialog() => Layout = new Column
    {
        Padding = WindowLook.Page, Gap = 24, Align = Align.Center,
        Children =
        [
            new Words("コンピューターと じっくり れんしゅう。\n負けても だいじょうぶ！") { Font = Fonts.Lead, Alignment = Anchor.MiddleCenter, Wraps = true },
            new OvButton(Message.Get(MstMessageEnum.Training), ButtonLook.Gold, Train) { Icon = Art.IconPower, Width = 340, Height = 84 },
            new Words("なかまと あそぶなら こちら！") { Font = Fonts.Lead, Alignment = Anchor.MiddleCenter, Wraps = true },
            new OvButton(Message.Get(MstMessageEnum.RoomMatch), ButtonLook.Sky, OpenRoomMatch)
            {
                Icon = Art.IconRoom, Width = 340, Height = 84,
            },
        ],
    };

    private void OpenRoomMatch()
    {
        // Closing doesn't depend on Ways.To: if that is null, the press only closes the window.
        Close();
        Ways.To?.OpenRooms();
    }

    private void Train()
    {
        Close();
        Ways.To?.StartTraining();
    }
}
