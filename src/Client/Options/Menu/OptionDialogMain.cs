namespace Qel.Client.App;

/// <summary>The menu of all that isn't played: presents, belongings, records, settings and help. Each entry opens over it and leads back to it.</summary>
public sealed partial class OptionDialogMain : DialogContents
{
    private RoutineHandle? _routine;

    /// <summary>Answers whether the window may close.</summary>
    public delegate bool ButtonCallback();

    public enum DialogType
    {
        None = -1,
        Notification,
        PlayInfomation,
        Ranking,
        PresentBox,
        Invitation,
        ItemListNewLine,
        Setting,
        Help,
        Other,
        Delivery,
    }

    /// <summary>The menu opens with this entry the next time, and home with the menu.</summary>
    public static DialogType AwakeDialogType { get; set; } = DialogType.None;

    /// <summary>The window stands: what was wished for before opens over it.</summary>
    public void Init()
    {
        var wish = AwakeDialogType;
        AwakeDialogType = DialogType.None;
        if (wish != DialogType.None)
            OnClickMenuIcon(wish);
    }

    public static int GetBatchNum(DialogType menuId) =>
        menuId == DialogType.PresentBox && DataManager.Exists ? (int)DataManager.Instance.PresentCount : 0;

    public void OnClickMenuIcon(DialogType menuId)
    {
        switch (menuId)
        {
            case DialogType.Help:
                WebViewManager.Show(Message.Get(MstMessageEnum.HelpUrl));
                break;
            case DialogType.None:
                WebViewManager.Instance.StartRoutine(WebViewManager.Instance.ShowHomeInfo(force: true));
                break;
            default:
                ModelessManager.ShowWarningMessage();
                break;
        }
    }

    /// <summary>Opens a page over the menu, which waits below until it has closed.</summary>
    private void Open<T>(MstMessageEnum title, Func<T> contents) where T : DialogContents =>
        OpenDialogNestModeless(new Dialog.Element<T>(title, contents));

    /// <summary>One at a time: who taps again meanwhile has to wait.</summary>
    private void Begin(Func<IEnumerator> routine)
    {
        if (_routine is not { IsOver: false })
            _routine = StartRoutine(routine());
    }
}
