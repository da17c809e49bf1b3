using Qel.Client.App.RoomMatch;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>
/// Carries out what the player does in the chat:
/// it asks him in windows, then the server, and tells the page how it went.
/// </summary>
public sealed class TeamChatDialogManager : SingletonBehaviour<TeamChatDialogManager>
{
    /// <summary>Code for what could not even begin, or has come without its contents.</summary>
    public const int Failed = -1;

    private long? _decidedGiftId;

    private static DataManager Data => DataManager.Instance;

    private static TeamChatDataManager Chat => TeamChatDataManager.Instance;

    public void Terminate() => _decidedGiftId = null;

    public void SetDecidedGiftId(long giftId) => _decidedGiftId = giftId;

    /// <param name="callback">Gets whether a gift was sent, and a code.</param>
    public IEnumerator GiftSelectDialog(Action<bool, int> callback)
    {
        if (Chat.GetTeamPlayerNum() < 2)
        {
            callback(false, (int)AppResCode.NotExistTeamMembers);
            yield break;
        }

        if (TeamChatDataManager.GetHaveGiftNum() <= 0)
        {
            callback(false, (int)AppResCode.GiftShortage);
            yield break;
        }

        _decidedGiftId = null;
        yield return DialogManager.OpenModal(new Dialog.Element<TeamChatGiftSelectDialog>(
            MstMessageEnum.GiftSelect, () => new TeamChatGiftSelectDialog())
        {
            ContentsInit = static contents => contents.Init(),
        });
        if (_decidedGiftId is not { } gift)
        {
            callback(false, CommonResCode.Success);
            yield break;
        }

        _decidedGiftId = null;
        var sending = Data.SendTeamSendGiftRequest(gift);
        yield return sending;
        callback(!sending.IsRefused, CodeOf(sending));
    }

    /// <summary>The player sees what was in it.</summary>
    public IEnumerator GiftGetDialog(long index, Action<int> callback)
    {
        var opening = Data.SendTeamOpenGiftRequest(index);
        yield return opening;
        if (opening is { IsRefused: false, Reply.OpenGiftData: { } gift })
        {
            yield return SpecialPerformanceManager.Instance.ShowItemGet(new()
            {
                Title = Message.Get(MstMessageEnum.ItemGet), EffectFlag = true,
                ItemList = [new ItemModel
                {
                    ItemType = (MstItemTypeEnum)gift.EarnedItemType,
                    ItemId = (int)gift.EarnedItemId, ItemCount = gift.EarnedItemCnt,
                }],
            });
            yield return Data.CallOnUpdateUserData();
        }

        callback(CodeOf(opening));
    }

    /// <param name="userName">Who wants to join.</param>
    /// <param name="offerId">His request.</param>
    /// <param name="status">The answer.</param>
    /// <param name="callback">Gets whether the server was asked, and a code.</param>
    public IEnumerator TeamOfferAnswer(string userName, long offerId, TeamOfferStatusDef status, Action<bool, int> callback)
    {
        if (userName.Length == 0 || status is not (TeamOfferStatusDef.Accepted or TeamOfferStatusDef.Denied))
        {
            callback(false, Failed);
            yield break;
        }

        var (title, question) = status == TeamOfferStatusDef.Accepted
            ? (MstMessageEnum.TeamOfferAccept, MstMessageEnum.TeamOfferAcceptAsk)
            : (MstMessageEnum.TeamOfferDeny, MstMessageEnum.TeamOfferDenyAsk);
        var isDecided = false;
        var window = new Dialog.Element(Message.Get(title), Message.Get(question, userName.WithoutTags()));
        yield return DialogManager.OpenModal(window.No().Yes(_ => isDecided = true));
        if (!isDecided)
        {
            callback(false, CommonResCode.Success);
            yield break;
        }

        var answer = Data.SendTeamOfferAcceptRequest(offerId, status);
        yield return answer;
        callback(true, CodeOf(answer));
    }

    /// <param name="roomId">Stands in the field already.</param>
    /// <param name="callback">Gets whether the player has gone on.</param>
    public IEnumerator RoomMatchJoin(long roomId, Action<bool> callback) =>
        AskForRoom(MstMessageEnum.Message_00127, RoomNumberInput.State.Entry, roomId, callback);

    /// <inheritdoc cref="RoomMatchJoin"/>
    public IEnumerator RoomMatchWatch(long roomId, Action<bool> callback) =>
        AskForRoom(MstMessageEnum.Message_00128, RoomNumberInput.State.Watch, roomId, callback);

    /// <summary>Waits for somebody who helps in a league battle, and goes there with him.</summary>
    public IEnumerator SupportRequest(Action<SupportInfo?, int> callback)
    {
        if (Chat.GetTeamPlayerNum() < 2)
        {
            callback(null, (int)AppResCode.NotExistTeamMembers);
            yield break;
        }

        var (helper, code) = ((SupportInfo?)null, Failed);
        var window = MakeWaitDialog(supportId: null, (result, resCode, support, _, _) =>
        {
            var hasCome = result == TeamChatSupportWaitDialog.Result.Success && support?.SupportDisplayData is not null;
            (helper, code) = (hasCome ? support : null, resCode);
        });
        yield return DialogManager.OpenModal(window.Ok(Message.Get(MstMessageEnum.Cancel), _ =>
        {
            window.Shown.RequestCancel();
            return false;
        }));
        if (helper is not null)
            HomeMatcihngManager.Instance.StartMastersLeague(deck: null, helper);
        callback(helper, code);
    }

    /// <summary>Comes to somebody's help, and watches his battle.</summary>
    public IEnumerator SupportJoin(long supportId, Action<ViewBattleInfo?, int> callback)
    {
        var (own, battle, team, code) = ((SupportInfo?)null, (ViewBattleInfo?)null, (ViewBattleSupportInfo?)null, Failed);
        yield return DialogManager.OpenModal(MakeWaitDialog(
            supportId,
            (_, resCode, support, info, helpers) => (own, battle, team, code) = (support, info, helpers, resCode)));
        if (own is not null && battle is not null && team is not null)
            HomeMatcihngManager.Instance.StartSupportWatching(own, battle, team);
        callback(battle, code);
    }

    /// <summary>Watches a battle in which somebody helps.</summary>
    public IEnumerator SupportWatch(long battleId, Action<int> callback)
    {
        var watching = Data.SendSupportWatchJoinRequest(battleId);
        yield return watching;
        var isComplete = false;
        if (watching.Reply is { ViewBattleInfo: { } battle, ViewBattleSupportInfo: { } team })
        {
            isComplete = true;
            if (!watching.IsRefused)
                HomeMatcihngManager.Instance.StartSupportWatching(null, battle, team);
        }
        callback(watching.IsRefused || isComplete ? CodeOf(watching) : Failed);
    }

    /// <param name="replayInfo">The battle. Its entry in the window starts it.</param>
    /// <param name="callback">Gets whether the player has left it alone, and a code.</param>
    public IEnumerator ReplayWatch(ReplayInfo replayInfo, Action<bool, int> callback)
    {
        var isCanceled = false;
        var window = new Dialog.Element<TeamChatReplayDialog>(MstMessageEnum.Replay, () => new TeamChatReplayDialog())
        {
            ContentsInit = contents => contents.Init(LeagueReplayItem.ViewType.Team, 0, replayInfo),
        };
        yield return DialogManager.OpenModal(window.Cancel(_ => isCanceled = true).Close(_ => isCanceled = true));
        callback(isCanceled, CommonResCode.Success);
    }

    /// <summary>Reports a message.</summary>
    public IEnumerator BanDialog(long msgIdx)
    {
        var isDecided = false;
        var question = new Dialog.Element(MstMessageEnum.Report, MstMessageEnum.ReportAskFromChat);
        yield return DialogManager.OpenModal(question.Cancel().Ok(_ => isDecided = true));
        if (!isDecided)
            yield break;

        var report = Data.SendChatMsgRequest(TeamChatMakeRequest.MakeBan(msgIdx));
        yield return report;
        yield return report.IsRefused
            ? ErrorDialog(CodeOf(report))
            : DialogManager.Tell(MstMessageEnum.ReportFinishedTitle, MstMessageEnum.ReportFinished);
    }

    /// <summary>Ends when the player has read it.</summary>
    /// <param name="resCode">A success shows nothing.</param>
    /// <param name="message">In place of the code's own text.</param>
    public static IEnumerator ErrorDialog(int resCode, string message = "")
    {
        if (resCode == CommonResCode.Success)
            yield break;

        yield return DialogManager.Tell(
            message.Length > 0 ? MstMessageEnum.Error : TitleOf((AppResCode)resCode),
            message.Length > 0 ? message : TeamChatError.GetMessage(resCode));
    }

    /// <summary>Who has no team yet is invited to one, and a gift that isn't to be had is no error.</summary>
    private static MstMessageEnum TitleOf(AppResCode code) => code switch
    {
        AppResCode.NoTeamMember => MstMessageEnum.Message_00206,
        AppResCode.GiftShortage or AppResCode.AlreadyOpenedGift or AppResCode.DisabledGift or AppResCode.ExpiredGift => MstMessageEnum.Gift,
        _ => MstMessageEnum.Error,
    };

    private static int CodeOf<TReply>(ServerCall<TReply> call) where TReply : ProtocolCmdAppResponse =>
        call.Reply?.ResCode ?? Failed;

    private static IEnumerator AskForRoom(MstMessageEnum title, RoomNumberInput.State purpose, long roomId, Action<bool> callback)
    {
        var isDecided = false;
        var window = RoomNumberInput.Ask(title, purpose, roomId);
        var answer = window.Buttons[0].CallBack;
        window.Buttons[0].CallBack = dialog => (isDecided = true) && answer(dialog);
        yield return DialogManager.OpenModal(window);
        callback(isDecided);
    }

    /// <summary>Only the waiting itself closes it.</summary>
    private static Dialog.Element<TeamChatSupportWaitDialog> MakeWaitDialog(
        long? supportId, Action<TeamChatSupportWaitDialog.Result, int, SupportInfo?, ViewBattleInfo?, ViewBattleSupportInfo?> callback) =>
        new(MstMessageEnum.NowMatching, () => new TeamChatSupportWaitDialog())
        {
            ContentsInit = contents => contents.Init(supportId, callback),
            ShowCloseButton = false, EnableCloseButton = false, EnableCloseCollision = false, EnableScreenShotButton = false,
        };
}
