namespace Qel.Client.App;

/// <summary>Shows the player what happens between the game and its server.</summary>
public sealed class ServerFront : IServerFront
{
    private const string StorePage = "support/store.html";

    /// <summary>Shows a page by its address.</summary>
    public Action<string> OpenPage { get; init; } = address => Platform.OpenPage(address);

    public void SetConnecting(bool isShown) => Connecting.Instance.SetDispLoadingIcon(isShown);

    public void SetTouchBlock(bool isBlocked, object requester) => Connecting.Instance.SetTouchBlock(isBlocked, requester);

    public IEnumerator Tell(ServerNotice notice, object? detail) =>
        DialogManager.OpenModal(WindowFor(notice, detail), DialogManager.DialogType.System);

    public void ReturnToTitle(bool autoLogin)
    {
        NowLoading.WaitOpen = false;
        SequenceManager.Instance.Load(SceneNames.Title);
        SetConnecting(false);
        Connecting.Instance.ResetTouchBlock();
        DialogManager.EmergencyDestroyAll();
    }

    private Dialog.Element WindowFor(ServerNotice notice, object? detail) => notice switch
    {
        // Whoever doesn't update stays here.
        ServerNotice.ClientUpdate => Window(MstMessageEnum.ClientVersionUpdateTitle, Message.Get(MstMessageEnum.ClientVersionUpdate))
            .Ok(Message.Get(MstMessageEnum.ClientVersionUpdateButton), Show(StorePage)),
        ServerNotice.AccountMoved => Window(MstMessageEnum.InheritingFinishedTitle, Message.Get(MstMessageEnum.InheritingFinished)).Ok(),
        ServerNotice.RemovedFromTeam => Window(MstMessageEnum.Error, Message.Get(MstMessageEnum.RemovedFromTeamMessage)).Ok(),
        ServerNotice.Maintenance => Window(MstMessageEnum.MaintenanceTitle, $"{detail}")
            .Cancel().Ok(Message.Get(MstMessageEnum.JumpOfficialPage), Show(Message.Get(MstMessageEnum.WebUrl))),
        ServerNotice.NetworkError => Window(MstMessageEnum.NetworkErrorTitle, Message.Get(MstMessageEnum.NetworkError))
            .Ok(Message.Get(MstMessageEnum.Retry)),
        _ => Window(MstMessageEnum.ServerErrorTitle, Message.Get(MstMessageEnum.ServerError, detail)).Ok(),
    };

    private static Dialog.Element Window(MstMessageEnum title, string message) => new() { Title = Message.Get(title), Message = message };

    /// <summary>The window stays open behind the page.</summary>
    private Dialog.ButtonCallback Show(string page) => _ =>
    {
        OpenPage(page);
        return false;
    };
}
