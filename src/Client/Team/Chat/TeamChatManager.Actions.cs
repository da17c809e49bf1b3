/*
 * Carries a click on a message through to its result. The static requests turn the item's data id
 * into a message index, keep it in _chosen with any extra choice, and only then pick a state. The
 * coroutine of that state reads _chosen, lets TeamChatDialogManager ask the player and the server,
 * and must end by picking another state, through Finish, NextErrorState or the state machine
 * itself. Contents are looked up when the coroutine runs, not at the click.
 */
using System.Diagnostics.CodeAnalysis;
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>What can be done with messages, and with the buttons beside them. Each thing is a state, which ends where it began.</summary>
public sealed partial class TeamChatManager
{
    /// <summary>The message that the player has chosen.</summary>
    private long _chosen;

    /// <summary>
    /// These three go with _chosen: each is written just before its state is picked and read only
    /// by that state's coroutine.
    /// </summary>
    private TeamOfferStatusDef _offerStatus;
    private bool _isWatch;
    private int _deckCopyPage;

    public static void RequestTeamOfferAnswer(long dataId, TeamOfferStatusDef status) =>
        Choose(dataId, State.TeamOfferAnswer, page => page._offerStatus = status);

    public static void RequestGiftGet(long dataId) => Choose(dataId, State.GiftGetDialog);

    public static void RequestReplayWatch(long dataId) => Choose(dataId, State.ReplayWatch);

    public static void RequestRoomMatchEntry(long dataId, bool isWatch) =>
        Choose(dataId, State.RoomMatchEntry, page => page._isWatch = isWatch);

    /// <summary>Helps, or watches how somebody else does.</summary>
    public static void RequestSupportEntry(long dataId) => Choose(dataId, State.SupportJoin);

    /// <summary>Shows all about somebody.</summary>
    public static void ShowProfile(long userId) => HomeDialogManager.Instance.ShowUserInfoDialog(userId);

    /// <summary>Messages can be seen where there is no page; then nothing happens.</summary>
    private static void Choose(long dataId, State action, Action<TeamChatManager>? note = null)
    {
        // An item that has left the log has no entry in the map any more, so a late click on it
        // ends here.
        if (NotExists || !Instance._dataIdToMsgIdxs.TryGetValue(dataId, out var msgIdx))
            return;

        Instance._chosen = msgIdx;
        // The note has to come before the state is picked, so that the coroutine finds its answer,
        // page or watch flag already set.
        note?.Invoke(Instance);
        Instance.Choose(action);
    }

    /// <summary>
    /// Works from _menuOf, which keeps its value when the menu closes.
    /// </summary>
    private void ChooseFromMenu(State action) => Choose(_menuOf.DataId, action);

    private void CallbackDeckCopyButton(int pageNo)
    {
        // Pages count from 0: with 3 decks, 0 to 2 pass, and -1 or 3 do nothing.
        if (!HomeDataManager.Exists || pageNo < 0 || pageNo >= HomeDataManager.Instance.GetDeckNum())
            return;

        _deckCopyPage = pageNo;
        ChooseFromMenu(State.DeckCopy);
    }

    /// <summary>What the chosen message has brought. If it isn't what it has to be, the player hears that it doesn't work.</summary>
    private bool Take<T>([NotNullWhen(true)] out T? contents, [NotNullWhen(true)] out MsgData? message) where T : class, IMsgContentsData
    {
        // On false the error state has already been picked, so the caller must only leave; picking
        // another state would override it.
        contents = Chat.GetMsgContentsData<T>(_chosen, out message);
        if (contents is null || message is null)
            NextErrorState(TeamChatDialogManager.Failed);
        return contents is not null && message is not null;
    }

    /// <summary>The message has changed: it comes again at once.</summary>
    private void Reload()
    {
        Chat.RequestReloadMsgIdx(_chosen);
        Chat.ForceExpiredChatLogReloadInterval();
    }

    /// <summary>
    /// Ends an action by its code. The next state counts only for a success; any other code goes to
    /// the error state, with a message if the caller has a better text than the code's own.
    /// </summary>
    private void Finish(int code, State next = State.Idle, string message = "")
    {
        if (code == CommonResCode.Success)
            _stateMachine.Next(next);
        else
            NextErrorState(code, message);
    }

    private IEnumerator ProfileDialog()
    {
        ClosePopUpMenu();
        if (Chat.GetMsgData(_chosen) is { } message)
            ShowProfile(message.UserId);
        // ShowProfile isn't awaited, so the window may still be open here; that is why the way
        // back leads through WaitToIdle and not straight to Idle.
        _stateMachine.Next(State.WaitToIdle);
        yield break;
    }

    private IEnumerator BanDialog()
    {
        ClosePopUpMenu();
        yield return Dialogs.BanDialog(_chosen);
        // The dialog has already told the player how the report went, a refusal included, so no
        // code comes back to be checked.
        _stateMachine.Next(State.Idle);
    }

    private IEnumerator DeckCopy()
    {
        ClosePopUpMenu();
        // The deck is null if a card is unknown, if there is no tower, or if there are only
        // towers. Then nothing is copied, and the chat goes back to Idle without a word.
        if (TeamChatDataManager.ConvertDeckData(Chat.GetMsgContentsData<DeckShareData>(_chosen, out _)) is { } deck)
        {
            // Only a deck that could be copied is saved; otherwise the player reads the reason
            // that CopyDeck gives.
            if (HomeDataManager.Instance.CopyDeck(_deckCopyPage, deck, out var problem))
                yield return HomeDataManager.Instance.SaveChangedDeck(dispSuccessMessage: true);
            else
                ModelessManager.ShowMessage(problem);
        }

        _stateMachine.Next(State.Idle);
    }

    private IEnumerator GiftSendDialog()
    {
        var code = TeamChatDialogManager.Failed;
        // Closing the window without a gift brings false and a success code, so Finish goes
        // quietly to Idle. Too few members or no gifts bring a code of their own, which is shown.
        yield return Dialogs.GiftSelectDialog((isSent, resCode) =>
        {
            code = resCode;
            if (isSent)
                Chat.ForceExpiredChatLogReloadInterval();
        });
        Finish(code);
    }

    /// <summary>The server's clock decides whether it is still open.</summary>
    private IEnumerator GiftGetDialog()
    {
        if (!Take<GiftSendData>(out var gift, out _))
            yield break;

        // A gift that has run out is turned away here, without asking the server.
        if (!TeamChatDataManager.IsValidatedPeriod(TimeUtil.ServerTime, gift.LimitTime))
        {
            NextErrorState((int)AppResCode.ExpiredGift);
            yield break;
        }

        var code = TeamChatDialogManager.Failed;
        yield return Dialogs.GiftGetDialog(gift.Idx, resCode => code = resCode);
        // After these answers the gift is no longer what the log shows, so its message is fetched
        // again. Other failures leave it alone. Finish still reports the three that aren't a
        // success.
        if (code is CommonResCode.Success or (int)AppResCode.AlreadyOpenedGift or (int)AppResCode.DisabledGift
            or (int)AppResCode.ExpiredGift)
        {
            Reload();
        }
        Finish(code);
    }

    private IEnumerator TeamOfferAnswer()
    {
        if (!Chat.IsUserPositionAdmin())
        {
            NextErrorState((int)AppResCode.NotPermittedOperation);
            yield break;
        }

        if (!Take<JoinRequestData>(out var request, out var message))
            yield break;

        // The name is empty as long as nobody knows the sender. Then no window opens, isSent stays
        // false and the code stays a success, so the action ends in Idle.
        var (name, isSent, code) = (Chat.GetUserName(message.UserId), false, CommonResCode.Success);
        if (name.Length > 0)
        {
            yield return Dialogs.TeamOfferAnswer(
                name, request.Idx, _offerStatus, (wasSent, resCode) => (isSent, code) = (wasSent, resCode));
        }
        // True as soon as the server was asked, even if it refused, so the message is renewed in
        // both cases.
        if (isSent)
            Reload();
        // Failed after sending means that no reply came, and there is no server code to explain
        // it. Only then does the text name the answer that didn't work; a code from the server
        // keeps its own text.
        var hasFailed = isSent && code == TeamChatDialogManager.Failed;
        var failure = _offerStatus == TeamOfferStatusDef.Accepted
            ? MstMessageEnum.TeamOfferAcceptFailed
            : MstMessageEnum.TeamOfferDenyFailed;
        Finish(code, message: hasFailed ? Message.Get(failure) : "");
    }

    private IEnumerator SupportRequest()
    {
        if (TeamChatDataManager.GetSupportRequestRemainNum() <= 0)
        {
            NextErrorState(TeamChatDialogManager.Failed, Message.Get(MstMessageEnum.ReachedUpperLimitDay));
            yield break;
        }

        var (helper, code) = ((SupportInfo?)null, TeamChatDialogManager.Failed);
        yield return Dialogs.SupportRequest((support, resCode) => (helper, code) = (support, resCode));
        // Loads the player's record anew: it tells how often he can still call for help today.
        Chat.ForceExpiredTeamDataReloadInterval();
        // With a helper the dialog has already started the league battle, so the page waits
        // instead of going back to Idle.
        Finish(code, helper is null ? State.Idle : State.MatchingWait);
    }

    private IEnumerator SupportJoin()
    {
        if (!Take<SupportData>(out var call, out var message))
            yield break;

        // Both kinds of message carry SupportData. This one leads to a battle that is found by
        // BattleId, while joining below goes by SupportId.
        if ((ChatMsgType)message.MsgType == ChatMsgType.SupportWatch)
        {
            _stateMachine.Next(State.SupportWatch);
            yield break;
        }

        if (Chat.IsOwn(message.UserId))
        {
            NextErrorState(TeamChatDialogManager.Failed);
            yield break;
        }

        var (battle, code) = ((ViewBattleInfo?)null, TeamChatDialogManager.Failed);
        yield return Dialogs.SupportJoin(call.SupportId, (info, resCode) => (battle, code) = (info, resCode));
        Reload();
        // Failed is told as a canceled matching and then turned into a success, so that Finish
        // doesn't show a second, general error. Without a battle the page ends in Idle.
        if (code == TeamChatDialogManager.Failed)
        {
            yield return DialogManager.Tell(MstMessageEnum.SupportRequest, MstMessageEnum.MatchingCanceled);
            code = CommonResCode.Success;
        }

        Finish(code, battle is null ? State.Idle : State.MatchingWait);
    }

    private IEnumerator SupportWatch()
    {
        if (!Take<SupportData>(out var battle, out _))
            yield break;

        var code = TeamChatDialogManager.Failed;
        yield return Dialogs.SupportWatch(battle.BattleId, resCode => code = resCode);
        Reload();
        // Dialogs.SupportWatch turns an unrefused reply that lacks the battle or its team into
        // Failed, so such a reply doesn't end in MatchingWait.
        Finish(code, State.MatchingWait);
    }

    private IEnumerator ReplayWatch()
    {
        if (!Take<ReplayInfoData>(out var replay, out _))
            yield break;

        if (replay.ReplayInfo is null)
        {
            NextErrorState(TeamChatDialogManager.Failed);
            yield break;
        }

        // Starts as canceled, so that only a callback that says otherwise leads to waiting.
        var isCanceled = true;
        yield return Dialogs.ReplayWatch(replay.ReplayInfo, (wasCanceled, _) => isCanceled = wasCanceled);
        _stateMachine.Next(isCanceled ? State.Idle : State.MatchingWait);
    }

    private IEnumerator RoomMatchEntry()
    {
        // Take isn't used here: a message without a room leads back to Idle and shows no error.
        if (Chat.GetMsgContentsData<RoomMatchData>(_chosen, out _) is not { } room)
        {
            _stateMachine.Next(State.Idle);
            yield break;
        }

        var isRequested = false;
        yield return _isWatch
            ? Dialogs.RoomMatchWatch(room.RoomId, wasRequested => isRequested = wasRequested)
            : Dialogs.RoomMatchJoin(room.RoomId, wasRequested => isRequested = wasRequested);
        _stateMachine.Next(isRequested ? State.MatchingWait : State.Idle);
    }
}
