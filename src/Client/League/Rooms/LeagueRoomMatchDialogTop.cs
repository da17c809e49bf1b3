/*
 * Offers three buttons and moves between states: Wait, in which a choice is taken, and one state
 * for each way. Choose leaves Wait for the state of the button. The routine of that state opens a
 * nested dialog, waits for it and returns to Wait, after which the buttons answer again.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>The three ways to a room: a new one, one whose number the player knows, and a place among its watchers.</summary>
public sealed partial class LeagueRoomMatchDialogTop : DialogContents<LeagueRoomMatchDialogTop.State>
{
    public LeagueRoomMatchDialogTop() => Layout = new Row
    {
        Padding = new Border(52, 50, 52, 72), Gap = 16, Pack = Align.Center,
        Children =
        [
            MakeWay(Art.IconRoom, MstMessageEnum.Message_00126, ButtonLook.Gold, State.RoomCreate),
            MakeWay(Art.IconFind, MstMessageEnum.Message_00127, ButtonLook.Sky, State.RoomEntry),
            MakeWay(Art.IconLive, MstMessageEnum.Message_00128, ButtonLook.Sky, State.RoomWatch),
        ],
    };

    /// <summary>
    /// Apart from Wait, each state has a routine of the same name, so the two should be renamed
    /// together. Wait comes first and is thereby the default value.
    /// </summary>
    public enum State
    {
        Wait,
        RoomCreate,
        RoomEntry,
        RoomWatch,
    }

    /// <summary>
    /// Makes one of the three buttons, which differ in picture, text, look and the state they lead
    /// to.
    /// </summary>
    private OvButton MakeWay(Sprite icon, MstMessageEnum text, ButtonLook look, State state) => new(look, () => Choose(state))
    {
        Width = 260, Height = 220,
        Contents = new Column
        {
            Gap = 8, Align = Align.Center, Pack = Align.Center,
            Children =
            [
                new Image(icon) { Width = 104, Height = 104 },
                new Label(Message.Get(text))
                {
                    Font = Fonts.Label, Width = 224, Height = 40, Fit = (16, 26), Alignment = Anchor.MiddleCenter,
                },
            ],
        },
    };

    private void Choose(State state)
    {
        // A tap counts only in Wait. While a nested dialog is open, a second tap can't start
        // another one.
        if (CurrentState == State.Wait)
            Next(state);
    }

    private IEnumerator RoomCreate()
    {
        // The room is prepared by ContentsInit once the dialog has its contents, and the routine
        // goes on after the dialog ends.
        yield return OpenDialogNest(new Dialog.Element<RoomMatchMain>(MstMessageEnum.Message_00126, () => new RoomMatchMain())
        {
            ContentsInit = room => room.OpenRoomMatchCreate(),
        });
        // Without this step the state would stay at RoomCreate and Choose would ignore further
        // taps.
        Next(State.Wait);
    }

    private IEnumerator RoomEntry() => AskForNumber(MstMessageEnum.Message_00127, RoomNumberInput.State.Entry);

    private IEnumerator RoomWatch() => AskForNumber(MstMessageEnum.Message_00128, RoomNumberInput.State.Watch);

    /// <summary>
    /// Entering and watching both ask for a room number. They differ in the title and in the
    /// purpose, which tells RoomNumberInput what the number is for.
    /// </summary>
    private IEnumerator AskForNumber(MstMessageEnum title, RoomNumberInput.State purpose)
    {
        yield return OpenDialogNest(RoomNumberInput.Ask(title, purpose));
        Next(State.Wait);
    }
}
