using System.Globalization;

namespace Qel.Client.App;

/// <summary>What the player is asked before a great download.</summary>
public sealed partial class TitleView
{
    /// <summary>OK closes it, so that the space can be looked at again.</summary>
    /// <param name="size">Bytes that are needed.</param>
    /// <param name="callback">Gets false from who doesn't want to go on.</param>
    public static IEnumerator OpenCheckStorageDialog(long size, Action<bool> callback) =>
        OpenSizeDialog(MstMessageEnum.NeedFreeStorageTitle, MstMessageEnum.NeedFreeStorage, size, callback);

    /// <inheritdoc cref="OpenCheckStorageDialog"/>
    public static IEnumerator OpenDownloadStartDialog(long size, Action<bool> callback) =>
        OpenSizeDialog(MstMessageEnum.DownloadStartTitle, MstMessageEnum.DownloadStart, size, callback);

    private static IEnumerator OpenSizeDialog(MstMessageEnum title, MstMessageEnum text, long size, Action<bool> callback)
    {
        var megabytes = (size / 1024f / 1024f).ToString("0.0", CultureInfo.InvariantCulture);
        var dialog = new Dialog.Element
        {
            Title = Message.Get(title), Message = Message.Get(text, megabytes), ShowCloseButton = false, EnableCloseCollision = false,
        };
        return DialogManager.OpenModal(dialog.Cancel(Decline).Ok(), DialogManager.DialogType.System);

        bool Decline(Dialog window)
        {
            callback(false);
            return true;
        }
    }
}
