using Qel.Shared.Protocol;
using Qel.Shared.Ranking;

namespace Qel.Client.App;

/// <summary>
/// The menu of all that isn't played: presents, belongings, records, settings and help.
/// Each entry opens over it and leads back to it.
/// </summary>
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

    /// <summary>The player has taken something out, and the badges have followed.</summary>
    public event Action? BatchesShown;

    /// <summary>The menu opens with this entry the next time, and home with the menu.</summary>
    public static DialogType AwakeDialogType
    {
        get => WayBack.Find(DialogType.None);
        set => WayBack.Note(value, DialogType.None);
    }

    /// <summary>The window stands: what was wished for before opens over it.</summary>
    public void Init()
    {
        var wish = AwakeDialogType;
        AwakeDialogType = DialogType.None;
        if (wish != DialogType.None)
            OnClickMenuIcon(wish);
    }

    public void OnClickMenuIcon(DialogType menuId)
    {
        // A window that opens covers the menu only a little later: until then further taps don't count.
        if (Parent.IsAlive() && Parent.ForceStandby)
            return;

        Action open = menuId switch
        {
            DialogType.PresentBox => () => Begin(OpenPresents),
            DialogType.ItemListNewLine => () => Open(MstMessageEnum.Opt_ItemList, () => new OptionDialogInventory()),
            DialogType.PlayInfomation => () => Begin(OpenHistory),
            DialogType.Ranking => () => Begin(OpenRanking),
            DialogType.Setting => () => Open(MstMessageEnum.Opt_Setting, () => new OptionDialogSetting()),
            DialogType.Help => () => WebViewManager.Show(Message.Get(MstMessageEnum.HelpUrl)),
            DialogType.Invitation => () => Begin(InviteFriends),
            DialogType.Delivery => TellOfStreams,
            DialogType.Other => () => Open(MstMessageEnum.Opt_Other, () => new OptionDialogOther()),
            DialogType.None => () => WebViewManager.Instance.StartRoutine(WebViewManager.Instance.ShowHomeInfo(force: true)),
            _ => ModelessManager.ShowWarningMessage,
        };
        open();
    }

    private void Open<T>(MstMessageEnum title, Func<T> contents, Action<T>? init = null) where T : DialogContents =>
        OpenDialogNestModeless(new Dialog.Element<T>(title, contents) { ContentsInit = init });

    /// <summary>One after the other: another tap meanwhile does nothing.</summary>
    private void Begin(Func<IEnumerator> routine)
    {
        if (_routine is not { IsOver: false })
            _routine = StartRoutine(routine());
    }

    /// <summary>The badge follows what the player takes out.</summary>
    private IEnumerator OpenPresents()
    {
        if (DataManager.Instance.PresentCount <= 0)
        {
            OpenDialogNestModeless(new Dialog.Element(MstMessageEnum.PresentBox, MstMessageEnum.NoPresentBox).Ok());
            yield break;
        }

        var answer = DataManager.Instance.SendGetPresentBoxItems(showConnect: true);
        yield return Ask(answer);
        if (!answer.IsRefused)
            Open(MstMessageEnum.PresentBox, () => new OptionDialogPresentBox(), box => box.Init(ShowBatches));
    }

    private IEnumerator OpenHistory()
    {
        var answer = ProtocolHome.Instance.SendGetUserReplayList();
        yield return Ask(answer);
        if (answer.IsRefused)
            yield break;

        if (answer.Reply?.BattleHistories is { Length: > 0 } replays)
        {
            Open(MstMessageEnum.Opt_PlayInfomation, () => new OptionDialogHistory(replays));
        }
        else
        {
            var message = new Dialog.Element(MstMessageEnum.Opt_PlayInfomation, MstMessageEnum.NoPlayData);
            OpenDialogNestModeless(message.Ok(Message.Get(MstMessageEnum.Close)));
        }
    }

    private IEnumerator OpenRanking()
    {
        var season = OptionDialogRanking.GetCurrentSeasonId();
        var all = DataManager.Instance.SendGetLeagueData(season, LeagueRankingType.SummaryAll);
        yield return Ask(all);
        if (all.IsRefused)
            yield break;

        var mine = DataManager.Instance.SendGetLeagueData(season, LeagueRankingType.SummaryMine);
        yield return Ask(mine);
        if (!mine.IsRefused)
            Open(MstMessageEnum.Opt_Ranking, () => new OptionDialogRanking(), contents => contents.Init([all.Reply, mine.Reply, null]));
    }

    private IEnumerator InviteFriends()
    {
        var answer = DataManager.Instance.SendNimbInviteUrlRequest();
        yield return Ask(answer);
        if (answer.Reply?.Url is { Length: > 0 } address)
            Platform.OpenPage(address);
    }

    private void TellOfStreams() =>
        OpenDialogNestModeless(new Dialog.Element(MstMessageEnum.Opt_Delivery_Title, MstMessageEnum.Opt_Delivery_Message).Ok(
            _ =>
            {
                Platform.OpenPage(Endpoints.Current?.Streams?.AbsoluteUri ?? "");
                return true;
            },
            "se_fix_01"));

    /// <summary>Who is refused hears why.</summary>
    private IEnumerator Ask<T>(ServerCall<T> call) where T : class, IProtocolCommonResponse
    {
        // Touches wait for the answer even if the window closes before it comes.
        yield return DataManager.Instance.StartRoutine(call);
        if (call.IsRefused)
            yield return call.TellRefusal();
    }
}
