/*
 * Asks for a comment and sends it with a replay or a deck to the team chat. The two public Ask
 * methods differ in their messages and in the function that turns the comment into a request; the
 * rest is shared. OnPushOk starts Send, which builds the request, waits for the answer, closes the
 * window and tells the result.
 */
using Qel.Shared.Protocol;
using static Qel.Shared.Master.MstMessageEnum;

namespace Qel.Client.App;

/// <summary>Shows a replay or a deck to the player's team, with a word about it.</summary>
public sealed class OptionDialogReplayShare : DialogContents
{
    private const int MaxLength = 20;

    private readonly OvInputField _inputField;
    private readonly MstMessageEnum _success;
    /// <summary>
    /// Gives null when no request can be made from the comment.
    /// </summary>
    private readonly Func<string, ProtocolCmdAppChatMsgRequest?> _makeRequest;
    private RoutineHandle? _sending;

    private OptionDialogReplayShare(
        MstMessageEnum message, MstMessageEnum placeholder, MstMessageEnum success,
        Func<string, ProtocolCmdAppChatMsgRequest?> makeRequest)
    {
        (_success, _makeRequest) = (success, makeRequest);
        _inputField = new OvInputField { Hint = Message.Get(placeholder), Limit = MaxLength, Width = 560, OnConfirm = ExceptionalOk };
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center, Pack = Align.Center,
            Children = [new Label(Message.Get(message)) { Font = Fonts.Lead, Wraps = true }, _inputField],
        };
    }

    public static Dialog.Element Ask(ReplayInfo replay) => Ask(ReplayShare, () => new OptionDialogReplayShare(
        ReplayShareMessage, ReplaySharePlaceholder, ReplayShareSuccess,
        comment => TeamChatMakeRequest.MakeReplayShare(replay.BattleId, comment)));

    public static Dialog.Element Ask(DeckData deck) => Ask(DeckShare, () => new OptionDialogReplayShare(
        DeckShareMessage, DeckSharePlaceholder, DeckShareSuccess, comment => TeamChatMakeRequest.MakeDeckShare(comment, deck)));

    /// <summary>The window stays until the server has answered.</summary>
    public override bool OnPushOk()
    {
        // This holds when nothing has been sent yet or the last routine is over. Another press
        // during a send therefore starts nothing, while a send that ended without a request can be
        // tried again.
        if (_sending is not { IsOver: false })
            _sending = StartRoutine(Send());
        return false;
    }

    private static Dialog.Element Ask(MstMessageEnum title, Func<DialogContents> contents) =>
        new Dialog.Element(title, contents).Ok(Words.Of("送る"));

    /// <summary>Whoever writes nothing says what the field proposes.</summary>
    private IEnumerator Send()
    {
        // Text of spaces alone counts as nothing too, so the hint is sent instead. Other text goes
        // out as it was typed, without trimming.
        var comment = string.IsNullOrWhiteSpace(_inputField.Text) ? _inputField.Hint : _inputField.Text;
        // The routine ends here without Close, so the window and the typed text stay for another
        // try.
        if (_makeRequest(comment) is not { } request)
        {
            ModelessManager.ShowMessage(Message_00024);
            yield break;
        }

        var answer = DataManager.Instance.SendChatMsgRequest(request);
        // IsRefused is read only after this wait, when the request has run to its end.
        yield return DataManager.Instance.StartRoutine(answer);
        Close();
        if (answer.IsRefused)
            DialogManager.Instance.StartRoutine(answer.TellRefusal(NetworkErrorTitle)); // this window is closing
        else
            ModelessManager.ShowMessage(_success);
    }
}
