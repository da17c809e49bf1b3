using Qel.Shared.Constants.ResCode;

namespace Qel.Client.App;

/// <summary>Shows the player what happens between the game and its server.</summary>
public sealed class ServerFront : IServerFront
{
    private const string StorePage = "support/store.html";

    /// <summary>Shows a page by its path.</summary>
    public required Action<string> OpenPage { private get; init; }

    /// <summary>Goes back to the title, which then begins by itself if asked to.</summary>
    public required Action<bool> Title { private get; init; }

    public bool IsLeaving => NowLoading.IsLoading;

    public void SetConnecting(bool isShown)
    {
        if (Connecting.Exists) // a request may end after the overlays when the game closes
            Connecting.Instance.SetDispLoadingIcon(isShown);
    }

    public void SetTouchBlock(bool isBlocked, object requester)
    {
        if (Connecting.Exists)
            Connecting.Instance.SetTouchBlock(isBlocked, requester);
    }

    public IEnumerator Tell(ServerNotice notice, object? detail) =>
        DialogManager.OpenModal(WindowFor(notice, detail), DialogManager.DialogType.System);

    public void ReturnToTitle(bool autoLogin) => Title(autoLogin);

    private Dialog.Element WindowFor(ServerNotice notice, object? detail) => notice switch
    {
        // Whoever doesn't update stays here.
        ServerNotice.ClientUpdate => new Dialog.Element(MstMessageEnum.ClientVersionUpdateTitle, MstMessageEnum.ClientVersionUpdate)
            .Ok(Message.Get(MstMessageEnum.ClientVersionUpdateButton), Show(StorePage)),
        ServerNotice.AccountMoved => new Dialog.Element(MstMessageEnum.InheritingFinishedTitle, MstMessageEnum.InheritingFinished).Ok(),
        ServerNotice.RemovedFromTeam => new Dialog.Element(MstMessageEnum.Error, MstMessageEnum.RemovedFromTeamMessage).Ok(),
        ServerNotice.LoggedOut => new Dialog.Element(
            Message.Get(MstMessageEnum.Error), Message.GetErrorMessage((int)ServiceResCode.DoubleLogin))
            .Ok(Message.Get(MstMessageEnum.GoToTitle)),
        ServerNotice.Maintenance => new Dialog.Element(Message.Get(MstMessageEnum.MaintenanceTitle), $"{detail}")
            .Cancel().Ok(Message.Get(MstMessageEnum.JumpOfficialPage), Show(Message.Get(MstMessageEnum.WebUrl))),
        ServerNotice.DiskFull => new Dialog.Element(
            Message.Get(MstMessageEnum.Error), Words.Of("ディスクが いっぱいで セーブできません。\n空きを つくってから もう一度 ためしてください。")).Ok(),
        ServerNotice.NetworkError => new Dialog.Element(MstMessageEnum.NetworkErrorTitle, MstMessageEnum.NetworkError)
            .Ok(Message.Get(MstMessageEnum.Retry)),
        _ => new Dialog.Element(Message.Get(MstMessageEnum.ServerErrorTitle), Message.Get(MstMessageEnum.ServerError, detail)).Ok(),
    };

    /// <summary>The window stays open behind the page.</summary>
    private Dialog.ButtonCallback Show(string page) => _ =>
    {
        OpenPage(page);
        return false;
    };
}
