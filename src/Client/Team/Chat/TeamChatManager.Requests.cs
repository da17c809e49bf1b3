/*
 * Carries the chat page's talk with the server, one request at a time. A routine hands Send a
 * request and the state to follow; Send keeps both, presets the result to failed and answers
 * State.Transmitting, whose routine runs the request to its end and moves on. Meanwhile a callback
 * puts its verdict into _resCode and the data into Chat, and the Check routine that follows either
 * goes on or turns to ErrorProc. Sending the player's text and fetching messages share one
 * callback, which merges the reply into the log and the view.
 */
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>What the page asks the server, and what it does with the answers.</summary>
public sealed partial class TeamChatManager
{
    /// <summary>Most answers come sooner, and nobody needs to notice.</summary>
    private const float SecondsToWaiting = 2;

    /// <summary>
    /// Users whose profiles are still to be fetched. FindNext takes one at a time, and only when
    /// neither the team data nor the log is due.
    /// </summary>
    private readonly Queue<long> _profiles = [];
    private readonly HashSet<long> _askedProfiles = [];
    private IEnumerator? _request;
    private State _afterRequest;
    private int _resCode;
    private bool _chatLogRequested;
    private float _secondsOnItsWay;
    private bool _isWaiting;

    private static DataManager Server => DataManager.Instance;

    /// <summary>
    /// 0 when there is no user or display data, which CallbackGetTeamDateRequest counts as having
    /// no team.
    /// </summary>
    private static long OwnTeam => Server.User?.DisplayData?.TeamId ?? 0;

    /// <summary>Every request takes this way.</summary>
    private IEnumerator Transmitting()
    {
        yield return _request;
        _stateMachine.Next(_afterRequest);
    }

    /// <summary>
    /// Nothing can be done on the page until the answer comes.
    /// If that takes long, the player sees why, and Escape offers a way out.
    /// </summary>
    private void WatchRequest()
    {
        // Time adds up only in State.Transmitting and falls to 0 in any other state, so the icon
        // and the touch block go by themselves once the request is over.
        _secondsOnItsWay = _stateMachine.Current == State.Transmitting ? _secondsOnItsWay + Time.Delta : 0;
        ShowWaiting(_secondsOnItsWay > SecondsToWaiting);
    }

    private void ShowWaiting(bool isWaiting)
    {
        // WatchRequest calls this at every update, but Connecting hears only of changes.
        if (_isWaiting == isWaiting)
            return;

        _isWaiting = isWaiting;
        Connecting.Instance.SetDispLoadingIcon(isWaiting);
        Connecting.Instance.SetTouchBlock(isWaiting, this);
    }

    /// <summary>Without an answer it has failed.</summary>
    private State Send(IEnumerator request, State next)
    {
        _request = request;
        _afterRequest = next;
        _resCode = TeamChatDialogManager.Failed;
        return State.Transmitting;
    }

    private IEnumerator TeamInfoGet()
    {
        // Restarted at the asking, not at the answer, so that a failed request doesn't leave the
        // interval expired and Idle asking again at once.
        Chat.RestartTeamDataReloadTimer();
        _stateMachine.Next(Send(Server.SendGetTeamDataRequest(CallbackGetTeamDateRequest, isQuiet: true), State.TeamInfoCheck));
        yield break;
    }

    private IEnumerator TeamInfoCheck()
    {
        if (Check())
        {
            Chat.CheckTeamDataCache(OwnTeam);
            _stateMachine.Next(State.TeamDetailGet);
        }

        yield break;
    }

    private IEnumerator TeamDetailGet()
    {
        _stateMachine.Next(Send(
            Server.SendGetTeamDetailsRequest(OwnTeam, CallbackGetTeamDetailsRequest, isQuiet: true),
            State.TeamDetailCheck));
        yield break;
    }

    private IEnumerator TeamDetailCheck()
    {
        if (Check())
        {
            if (Chat.Team is { } team)
                _resource.ShowTeam(team, Chat.Members);
            // An empty log is fetched right away; otherwise Idle asks when the reload timer says
            // so.
            _stateMachine.Next(Chat.GetMsgLogs().Count == 0 ? State.ChatLogGet : State.Idle);
        }

        yield break;
    }

    private IEnumerator ChatLogGet()
    {
        Chat.RestartChatLogReloadTimer();
        // ErrorProc reads this: being without a team after the log was asked for is told as an
        // expulsion.
        _chatLogRequested = true;
        _stateMachine.Next(SendChat(TeamChatMakeRequest.MakeGetLog(Chat.GetReloadMsgIdx()), isQuiet: true));
        yield break;
    }

    private IEnumerator ChatMsgCheck()
    {
        if (Check())
            _stateMachine.Next(State.Idle);
        yield break;
    }

    /// <summary>
    /// The callback gets the request too, because it needs the kind, the text and the LastMsgIdx
    /// that were sent.
    /// </summary>
    private State SendChat(ProtocolCmdAppChatMsgRequest request, bool isQuiet) =>
        Send(Server.SendChatMsgRequest(request, reply => CallbackChatMsgRequest(request, reply), isQuiet), State.ChatMsgCheck);

    /// <summary>
    /// Goes back to Idle without a check: a profile that can't be had is just not stored, and no
    /// error appears.
    /// </summary>
    private State AskForProfile(long user) => Send(Server.GetOtherProfile(user, CallbackGetOtherProfileRequest, isQuiet: true), State.Idle);

    /// <summary>
    /// On failure this has already chosen ErrorProc, so callers name a next state only for success.
    /// </summary>
    private bool Check()
    {
        if (_resCode != CommonResCode.Success)
            NextErrorState(_resCode);
        return _resCode == CommonResCode.Success;
    }

    private void CallbackGetTeamDateRequest(ProtocolCmdAppGetTeamDataResponse reply)
    {
        var isComplete = reply is { TeamData.BasicData: not null, FooterData: not null } && OwnTeam > 0;
        // A refusal becomes Useless. Success without team data, footer data or an own team becomes
        // NoTeamMember, which leads to the team scene. Only a complete success is stored.
        _resCode = reply.ResCode != CommonResCode.Success ? Useless
            : isComplete ? reply.ResCode
            : (int)AppResCode.NoTeamMember;
        if (_resCode == CommonResCode.Success)
            Chat.SetTeamData(reply.TeamData, reply.FooterData);
    }

    private void CallbackGetTeamDetailsRequest(ProtocolCmdAppGetTeamDetailsResponse reply)
    {
        // DissolvedTeam keeps its code for the error dialog, other failures become Useless; with
        // either, ErrorProc leaves the page.
        _resCode = reply.ResCode is CommonResCode.Success or (int)AppResCode.DissolvedTeam ? reply.ResCode : Useless;
        if (_resCode != CommonResCode.Success)
            return;

        try
        {
            var profiles = reply.TeamMemberDisplayDataCaches;
            // A missing list is passed on as null, and a record that unpacks to null becomes an
            // empty DisplayData. ConvertAll ends before the call, so a single unreadable record
            // means that no member is stored.
            Chat.SetTeamMemberDisplayData(
                profiles?.ConvertAll(static profile => Records.Unpack<DisplayData>(profile) ?? new()));
        }
        catch (RecordFormatException e)
        {
            Log.Warn($"The members of the team can't be read: {e.Message}");
            _resCode = Useless;
        }
    }

    private void CallbackGetOtherProfileRequest(DisplayData? profile)
    {
        if (profile is not null)
            Chat.SetOtherUserProfile(profile.UserId, profile);
    }

    private void CallbackChatMsgRequest(ProtocolCmdAppChatMsgRequest request, ProtocolCmdAppChatMsgResponse reply)
    {
        _resCode = reply.ResCode;
        // After a failure the text stays in the field, since Forget isn't reached.
        if (_resCode != CommonResCode.Success || NotExists)
            return;

        Chat.SetUserPosition(reply.UserPositionDic);
        if (request.MsgType == (int)ChatMsgType.Text)
            Forget(request.Msg ?? "");
        if (request.LastMsgIdx == TeamChatMakeRequest.GetLatestAllChatMsgIndex)
            Chat.NoticeChatLogAllRequested();
        UpdateResponseChatMsg(reply.ChatMsgObjectList, request.LastMsgIdx);
    }

    /// <summary>What the player has written meanwhile stays in the field.</summary>
    private void Forget(string sent)
    {
        var field = _resource.ChatInputField;
        // With "hello" sent and "hello again" in the field, " again" remains. A text that no
        // longer starts with what was sent is left alone.
        field.Text = field.Text.StartsWith(sent, StringComparison.Ordinal) ? field.Text[sent.Length..] : field.Text;
        // Otherwise the waiting wish would end in SendFreeText's message about an empty text.
        if (field.Text.Length == 0 && _wish == State.Transmitting)
            _wish = null;
    }

    /// <summary>Takes an answer into the log and shows what is new.</summary>
    private void UpdateResponseChatMsg(List<MsgData>? messages, long requestLastMsgIdx)
    {
        if (messages is null)
            return;

        // Messages of unknown kinds aren't kept.
        var shown = messages.FindAll(static message => TemplateOf(message) != TeamChatResource.MsgTemplate.Unknow);
        // The log and this answer don't fit together, so nothing of it is taken in. The expired
        // interval makes Idle ask again, this time for the whole log.
        if (Chat.IsUnmatchChatLogs(requestLastMsgIdx, shown))
        {
            Chat.RequestReloadMsgIdx(TeamChatMakeRequest.GetLatestAllChatMsgIndex);
            Chat.ForceExpiredChatLogReloadInterval();
            return;
        }

        var isAnew = requestLastMsgIdx == TeamChatMakeRequest.GetLatestAllChatMsgIndex;
        if (isAnew)
            Chat.ClearChatLogAll();
        foreach (var message in shown)
        {
            if (!Chat.AddChatLog(message, out var isNew, out var isChangeHide))
                continue;

            // A changed hiding can touch messages already on view, so all is drawn again at the
            // end. If the second of three does this, the first was added singly, the third is only
            // logged, and UpdateLogViewAll shows them all.
            isAnew |= isChangeHide;
            if (!isNew || message.Hide != 0)
                continue;

            if (Chat.IsNeedRealodTeamDataMsg(message))
                Chat.ForceExpiredTeamDataReloadInterval();
            if (!isAnew)
                AddToView(message);
        }

        if (isAnew)
            UpdateLogViewAll();
        // Looks at the unfiltered list, so a last message of an unknown kind counts as read too.
        // An empty list marks nothing.
        if (messages is [.., var last])
            TeamSceneParameters.Instance.MarkChatRead(last.Idx); // or the footer would tell of it as news
    }

    private void CallbackClickSendFreeTextButton()
    {
        Choose(State.Transmitting);
        // The next message can be written at once.
        Selection.Select(_resource.ChatInputField.SceneObject);
    }

    private void SendFreeText()
    {
        var field = _resource.ChatInputField;
        if (field.Text.Length == 0)
        {
            Audio.Se.Play(Audio.SeConstants.se_cannot);
            ModelessManager.ShowMessage(MstMessageEnum.EmptyChatSendText);
            return;
        }

        if (!Chat.IsExpiredFreeTextSendInterval())
        {
            _wish = State.Transmitting; // whoever writes quickly needn't press twice
            return;
        }

        var request = TeamChatMakeRequest.MakeFreeText(
            field.Text, TeamChatDataManager.MaxChatFreeTextNum, Chat.GetReloadMsgIdx(), out var cutMsg);
        // The cut text replaces what was typed, even if the request is then refused.
        if (cutMsg.Length > 0)
            field.Text = cutMsg;
        if (request is null)
        {
            NextErrorState((int)AppResCode.ContainedNgWord);
            return;
        }

        // Only a message that really goes out starts the interval; an empty or refused one costs
        // the player no waiting.
        Chat.RestartFreeTextSendTimer();
        _resource.ChatLog.MoveScrollBarBottom(); // there it will stand
        Audio.Se.Play(Audio.SeConstants.se_fix_01);
        _resource.ChatSendButton.SetEnable(false);
        // The field isn't emptied here: Forget does that once the server has accepted the text.
        _stateMachine.Next(SendChat(request, isQuiet: false));
    }
}
