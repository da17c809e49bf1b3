/*
 * Takes a room's number and sends it to the server, either to enter the room or to watch it. Ask
 * builds the window, and Init fills the field and moves to Entry or Watch, which waits until
 * _finishInput is set. OnPushOk sets it once the field holds something but always returns false,
 * since the waiting routine closes the window itself after the answer.
 */
using System.Globalization;

namespace Qel.Client.App.RoomMatch;

/// <summary>Asks for the number of a room, and leads into it or to the places of its watchers.</summary>
public sealed partial class RoomNumberInput : DialogContents<RoomNumberInput.State>
{
    /// <summary>
    /// With six digits the greatest number is 999999, which the int in Number can hold.
    /// </summary>
    private const int Digits = 6;

    private readonly OvInputField _inputField;
    private bool _finishInput;

    public RoomNumberInput()
    {
        // PlainDigit turns '３' into '3': its distance from '０' is 3, which is added to '0'. A
        // letter gives '\0'.
        _inputField = new OvInputField
        {
            Width = 300, Height = 84, Font = Fonts.Head with { Size = 44 }, Limit = Digits, Content = InputContent.Number,
            Validator = (_, _, typed) => PlainDigit(typed), OnConfirm = ExceptionalOk,
        };
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center, Pack = Align.Center,
            Children = [new Label(Message.Get(MstMessageEnum.Message_00153)) { Font = Fonts.Lead, Wraps = true }, _inputField],
        };
    }

    public enum State
    {
        Wait,
        Entry,
        Watch,
    }

    /// <summary>A window that asks, with a number that somebody has told already or 0.</summary>
    public static Dialog.Element Ask(MstMessageEnum title, State purpose, long roomNumber = 0) =>
        new Dialog.Element<RoomNumberInput>(title, () => new RoomNumberInput())
        {
            ContentsInit = input => input.Init(purpose, roomNumber),
        }.Ok(seName: "se_fix_01");

    public void Init(State state, long roomNumber = 0)
    {
        // Zero or less counts as no number and leaves the field empty for typing.
        _inputField.Text = roomNumber > 0 ? roomNumber.ToString(CultureInfo.InvariantCulture) : "";
        Selection.Select(_inputField.SceneObject);
        Next(state);
    }

    /// <summary>The window stays until the server has answered.</summary>
    public override bool OnPushOk()
    {
        // Number would fail on an empty text, so the wait goes on until something has been typed;
        // an empty field is selected again instead.
        _finishInput = _inputField.Text.Length > 0;
        if (!_finishInput)
            Selection.Select(_inputField.SceneObject);
        return false;
    }

    /// <summary>Keyboards for Japanese write wide digits too.</summary>
    private static char PlainDigit(char typed) => typed switch
    {
        >= '0' and <= '9' => typed,
        >= '０' and <= '９' => (char)(typed - '０' + '0'),
        _ => '\0',
    };

    private IEnumerator Entry()
    {
        yield return WaitForNumber();
        var search = ProtocolHome.Instance.RequestRoomMatchGetInfo(Number());
        yield return search;
        // A reply without a RoomInfo takes the same branch as a refusal.
        if (!search.IsRefused && search.Reply?.RoomInfo is { } room)
        {
            yield return OpenDialogNest(new Dialog.Element<RoomMatchMain>(MstMessageEnum.Message_00127, () => new RoomMatchMain())
            {
                ContentsInit = main => main.OpenRoomMatchEntryWait(room),
            });
        }
        else
        {
            yield return search.TellRefusal(MstMessageEnum.RoomMatch, DialogManager.DialogType.App);
        }

        Close();
    }

    private IEnumerator Watch()
    {
        yield return WaitForNumber();
        var request = ProtocolHome.Instance.RequestRoomMatchWatchJoin(Number());
        yield return request;
        if (request.IsRefused)
        {
            yield return request.TellRefusal(MstMessageEnum.RoomMatch, DialogManager.DialogType.App);
        }
        else
        {
            LeagueManager.AwakeDialogType = LeagueManager.DialogType.RoomMatchMainDialog;
            HomeMatcihngManager.Instance.StartRoomMatchWatching();
        }

        Close();
    }

    private CustomWait WaitForNumber() => Wait.Until(() => _finishInput);

    /// <summary>The field takes nothing but a few digits.</summary>
    private int Number() => int.Parse(_inputField.Text, CultureInfo.InvariantCulture);
}
