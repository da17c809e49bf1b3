/*
 * Takes an id and a password, and trades them for the ids of an existing account. OK moves the
 * window to the Connecting state; the Connecting routine sends the request through Transfer,
 * reports the outcome in a nested dialog, and then either returns to the title with the new ids or
 * goes back to Input for another try. While it runs, a flag keeps cancel and close from working.
 */
using Qel.Client.Network;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Brings an account here from another device, by its id and the password that was made there.</summary>
public sealed partial class InheritingDialog : DialogContents<InheritingDialog.State>
{
    private const int LongestEntry = 20;

    private readonly OvInputField _transferId = new() { Hint = Words.Of("引きつぎID"), Width = 480, Limit = LongestEntry };
    private readonly OvInputField _password = new()
    {
        Hint = Words.Of("パスワード"), Width = 480, Limit = LongestEntry, Content = InputContent.Password,
    };
    private bool _isConnecting;

    /// <param name="isEnd">The service has ended.</param>
    public InheritingDialog(bool isEnd) => Layout = new Column
    {
        Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center,
        Children =
        [
            new Words(isEnd
                ? "引きついだデータに のこったクリスタルを たしかめられます。"
                : "まえのたんまつの「引きつぎのじゅんび」で きめた\nIDとパスワードを いれてください。")
            {
                Font = Fonts.Body, Width = 620, Alignment = Anchor.MiddleCenter, Wraps = true,
            },
            _transferId, _password,
        ],
    };

    public enum State
    {
        Input,
        Connecting,
    }

    /// <summary>The window stays open until the account is here.</summary>
    public override bool OnPushOk()
    {
        Next(State.Connecting);
        return false;
    }

    public override bool OnPushCancel() => !_isConnecting;

    public override bool OnPushClose() => !_isConnecting;

    private IEnumerator Connecting()
    {
        _isConnecting = true;
        var isMoved = false;
        // With either entry empty nothing is sent, and the player sees the same failure message as
        // after a refusal.
        if (_transferId.Text.Length > 0 && _password.Text.Length > 0)
            yield return Transfer(_transferId.Text, _password.Text, () => isMoved = true);
        yield return OpenDialogNest(isMoved
            ? new Dialog.Element(MstMessageEnum.InheritingTitle, MstMessageEnum.InheritingSuccess).Ok()
            : new Dialog.Element(MstMessageEnum.InheritingFailedTitle, MstMessageEnum.InheritingFailed).Ok());
        // Cleared only after the message, so the window can't be closed beneath it.
        _isConnecting = false;
        if (isMoved)
            DataManager.ReturnToTitle(autoLogin: true);
        else
            Next(State.Input);
    }

    /// <summary>
    /// An iterator can't return a result of its own, so success is told by calling moved; every
    /// other end leaves the caller's flag false.
    /// </summary>
    private static IEnumerator Transfer(string transferId, string password, Action moved)
    {
        var transfer = DataManager.Instance.Send(() => new ProtocolCmdTransferRequest
        {
            TransferId = transferId, Password = password, IsAgree = 1, Platform = Native.Device.GetPlatform(),
        });
        yield return transfer;
        // No answer, a refusal, or an empty account id or uuid all stop here, before the ids kept
        // on this device are replaced.
        if (transfer is not { IsRefused: false, Reply: { AccountId.Length: > 0, Uuid.Length: > 0 } ids })
            yield break;

        // Must come before moved, because the caller then logs in automatically at the title.
        NetworkManager.SaveIds(ids.AccountId, ids.Uuid, transferId);
        moved();
    }
}
