/*
 * Registers a transfer password that the player has typed twice. OK moves the window to Connecting
 * and keeps it open; that state's routine checks the entries, sends the request and either closes
 * the window after a success message or tells of the problem and returns to Input. The typed texts
 * stay in their fields on the way back, so the player can correct them and press OK again.
 */
using Qel.Client.Network;
using Qel.Shared.Common;
using Qel.Shared.Protocol;
using static Qel.Client.App.DialogManager;

namespace Qel.Client.App;

/// <summary>Registers a password with which the account can be taken to another device.</summary>
public sealed partial class OptionInheritingDialog : DialogContents<OptionInheritingDialog.State>
{
    public enum State
    {
        Input,
        Connecting,
    }

    /// <summary>The window stays open until the server has agreed.</summary>
    public override bool OnPushOk()
    {
        Next(State.Connecting);
        // False keeps the window open: Connecting closes it itself once the server has accepted.
        return false;
    }

    public void OnCopy()
    {
        Platform.Clipboard = _transferId.Text;
        if (ModelessManager.Exists)
            ModelessManager.ShowMessage(MstMessageEnum.CopyTransferId);
    }

    private static IEnumerator Input()
    {
        // There is nothing to run while the player types; OnPushOk is what leads on from here.
        yield return null;
    }

    private IEnumerator Connecting()
    {
        // A null result means that the two entries are acceptable. Anything else is the message to
        // show, and no request is sent.
        if (TransferPassword.Check(_password.Text, _passwordRetry.Text) is { } problem)
        {
            yield return Tell(MstMessageEnum.IssueInheriting, problem, DialogType.System);
            Next(State.Input);
            yield break;
        }

        var registration = DataManager.Instance.Send(() => new ProtocolCmdRegisterTransferPasswordRequest
        {
            TransferId = _transferId.Text,
            SecureId = new AppSecureIdTool().ComputeSecureId(NetworkManager.AccountId),
            Uuid = NetworkManager.Uuid,
            Password = _password.Text,
        });
        yield return registration;
        if (!registration.IsRefused)
        {
            var success = new Dialog.Element(MstMessageEnum.IssueInheriting, MstMessageEnum.IssueInheritingSuccess);
            // The success message is waited for, so this window closes only after it.
            yield return OpenModal(success.Ok(seName: "se_fix_01"), DialogType.System);
            Close();
            yield break;
        }

        // The server's response code is put into the message, and the window stays for another
        // try.
        yield return Tell(
            MstMessageEnum.IssueInheritingError,
            Message.Get(MstMessageEnum.IssueInheritingFailed, registration.ResCode),
            DialogType.System);
        Next(State.Input);
    }

    /// <summary>Who clears the first entry starts over.</summary>
    private void OnEndEdit(string text)
    {
        if (_password.Text.Length == 0)
            _passwordRetry.Text = "";
    }
}
