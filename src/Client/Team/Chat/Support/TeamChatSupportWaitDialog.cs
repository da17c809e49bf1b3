/*
 * Runs as a chain of states; each but Init has a coroutine of the same name that sends a request
 * or waits, then chooses what follows with Next. Init starts the caller's way if there is no
 * support id, and the helper's way if there is one. The caller asks for help, polls until a helper
 * is named, prepares and enters the battle. The helper joins, polls until the call is prepared for
 * him, polls for the battle and asks to watch it. Both ways end in FinishProc, which calls back
 * and closes.
 */
using System.Diagnostics;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>
/// Two members of a team wait for each other: one calls for help and enters a league battle when somebody has come, the other
/// comes and follows him there as a spectator.
/// </summary>
public sealed partial class TeamChatSupportWaitDialog : DialogContents<TeamChatSupportWaitDialog.State>
{
    /// <summary>The window stays a moment when all is said.</summary>
    private const int FarewellMsec = 500;

    private readonly Label _message = new() { Font = Fonts.Lead, Wraps = true, Alignment = Anchor.MiddleCenter };
    /// <summary>
    /// Shared by the polling pauses and the farewell. Each restarts it before it waits.
    /// </summary>
    private readonly Stopwatch _waitTimer = Stopwatch.StartNew();
    private Action<Result, int, SupportInfo?, ViewBattleInfo?, ViewBattleSupportInfo?>? _callback;
    /// <summary>
    /// Null on the caller's way until SupportRequest has got an id; the steps after it rely on one.
    /// </summary>
    private long? _supportId;
    private long _battleId;
    private SupportInfo? _supportInfo;
    private ViewBattleInfo? _viewBattleInfo;
    private ViewBattleSupportInfo? _viewBattleSupportInfo;
    /// <summary>
    /// None means that nothing has failed so far. FinishLeaving tells a cancel from a failure by
    /// it.
    /// </summary>
    private Result _result;
    private int _resCode = CommonResCode.Success;
    /// <summary>
    /// Only noted here and read after an info reply, so a request under way is never broken off.
    /// </summary>
    private bool _cancelRequested;

    public TeamChatSupportWaitDialog() => Layout = new Column
    {
        Padding = WindowLook.PageWithButtons, Gap = 16, Width = 640, Align = Align.Center, Pack = Align.Center,
        Children =
        [
            new Image(Art.IconHeart)
            {
                Width = 96, Height = 96,
                With = [new Animator { States = new() { Start = "Wait", ["Wait"] = Motions.Pulse(0.08f) } }],
            },
            _message,
        ],
    };

    public enum Result
    {
        None,
        Fail,
        Cancel,
        Success,
    }

    public enum State
    {
        Init,
        SupportRequest,
        SupportRequestBreak,
        SupportRequestGetInfo,
        SupportRequestGetInfoWait,
        SupportRequestPreparate,
        SupportRequestBattleEntry,
        SupportJoinRequest,
        SupportJoinRequestCancel,
        SupportJoinRequestGetInfo,
        SupportJoinRequestGetInfoWait,
        SupportJoinRequestBattleCheck,
        SupportJoinRequestBattleCheckWait,
        SupportJoinRequestBattleWatch,
        SupportJoinRequestBattleWatchWait,
        FinishProc,
    }

    private static DataManager Data => DataManager.Instance;

    /// <summary>Begins to wait. It ends with one call back, which brings what there is to go on with.</summary>
    /// <param name="supportId">Whose call the player answers; without one he calls himself.</param>
    /// <param name="callback">Gets the records of a success only.</param>
    public void Init(long? supportId, Action<Result, int, SupportInfo?, ViewBattleInfo?, ViewBattleSupportInfo?> callback)
    {
        // While a wait is running, a second call is ignored together with its callback.
        if (CurrentState != State.Init)
            return;

        (_supportId, _callback) = (supportId, callback);
        _message.Text = Message.Get(supportId is null ? MstMessageEnum.SupportRequestWaiting : MstMessageEnum.SupportJoinStart);
        Next(supportId is null ? State.SupportRequest : State.SupportJoinRequest);
    }

    /// <summary>Nothing is waited for.</summary>
    public bool IsEnableClose() => CurrentState == State.Init;

    /// <summary>Gives up if nobody has come yet.</summary>
    public void RequestCancel() => _cancelRequested = true;

    /// <summary>
    /// The or keeps a cancel that was requested earlier.
    /// </summary>
    public override void UpdateInStandby() => _cancelRequested |= Parent.IsAlive() && BackKey.Push(Parent);

    /// <summary>
    /// Without a reply the code is Failed, so there is a code to hand on in any case.
    /// </summary>
    private static int CodeOf<TReply>(ServerCall<TReply> call) where TReply : ProtocolCmdAppResponse =>
        call.Reply?.ResCode ?? TeamChatDialogManager.Failed;

    // The one who calls

    private IEnumerator SupportRequest()
    {
        var call = Data.SendSupportSeekRequest();
        yield return call;
        // Without an id there is no call to take back, so a failure here goes straight to Finish
        // and not through SupportRequestBreak.
        _supportId = call.IsRefused ? null : call.Reply?.SupportInfo?.SupportId;
        if (_supportId is null)
            Finish(Result.Fail, CodeOf(call));
        else
            Next(State.SupportRequestGetInfo);
    }

    private IEnumerator SupportRequestGetInfo()
    {
        var call = Data.SendSupportGetInfoRequest(_supportId!.Value); // the call has one
        yield return call;
        _supportInfo = call.Reply?.SupportInfo;
        // The order matters: a helper who is named in this reply wins over a cancel, which counts
        // only while nobody has come.
        if (call.IsRefused)
            Fail(CodeOf(call), State.SupportRequestBreak);
        else if (_supportInfo is { SupportUserId: > 0 })
            Next(State.SupportRequestPreparate);
        else
            Next(_cancelRequested ? State.SupportRequestBreak : State.SupportRequestGetInfoWait);
    }

    private IEnumerator SupportRequestGetInfoWait() => WaitFor(State.SupportRequestGetInfo);

    private IEnumerator SupportRequestPreparate()
    {
        var call = Data.SendSupportPreparateRequest(_supportId!.Value);
        yield return call;
        // The call still stands at this point, so a failure has to pass through
        // SupportRequestBreak.
        if (call.IsRefused)
            Fail(CodeOf(call), State.SupportRequestBreak);
        else
            Next(State.SupportRequestBattleEntry);
    }

    private IEnumerator SupportRequestBattleEntry()
    {
        // Begins as a failure, so an entry that never calls back isn't taken for a success.
        var code = TeamChatDialogManager.Failed;
        yield return ProtocolHome.Instance.SendBattleEntry(BattleType.Masters, reply => code = reply.ResCode);
        if (code == CommonResCode.Success)
            Finish(Result.Success, code);
        else
            Fail(code, State.SupportRequestBreak);
    }

    /// <summary>Whoever is on his way hears that he isn't needed.</summary>
    private IEnumerator SupportRequestBreak()
    {
        var call = Data.SendSupportBreakRequest(_supportId!.Value);
        yield return call;
        // After a cancel _result is None, which gives Cancel with this code. After a refused
        // preparation _result is Fail, and the code of that refusal is kept instead.
        FinishLeaving(CodeOf(call));
    }

    // The one who helps

    private IEnumerator SupportJoinRequest()
    {
        var call = Data.SendSupportJoinRequest(_supportId!.Value); // he has chosen one
        yield return call;
        _supportInfo = call.Reply?.SupportInfo;
        // He hasn't joined, so there is nothing to cancel and the wait ends at once.
        if (call.IsRefused || _supportInfo is null)
            Finish(Result.Fail, CodeOf(call));
        else
            Next(State.SupportJoinRequestGetInfo);
    }

    private IEnumerator SupportJoinRequestGetInfo()
    {
        var call = Data.SendSupportGetInfoRequest(_supportId!.Value);
        yield return call;
        // Goes on only if the call is prepared and names this player as the helper. Otherwise it
        // polls again, or leaves if he has asked to.
        if (call.IsRefused)
        {
            Fail(CodeOf(call), State.SupportJoinRequestCancel);
        }
        else if (call.Reply?.SupportInfo is { PreparateSupport: true } info && TeamChatDataManager.Instance.IsOwn(info.SupportUserId))
        {
            _supportInfo = info;
            _message.Text = Message.Get(MstMessageEnum.SupportJoinEntry);
            Next(State.SupportJoinRequestBattleCheck);
        }
        else
        {
            Next(_cancelRequested ? State.SupportJoinRequestCancel : State.SupportJoinRequestGetInfoWait);
        }
    }

    private IEnumerator SupportJoinRequestGetInfoWait() => WaitFor(State.SupportJoinRequestGetInfo);

    /// <summary>It may be too late to leave.</summary>
    private IEnumerator SupportJoinRequestCancel()
    {
        var call = Data.SendSupportCancelRequest(_supportId!.Value);
        yield return call;
        if (CodeOf(call) != (int)AppResCode.SupportCannotLeave)
        {
            FinishLeaving(CodeOf(call));
            yield break;
        }

        // Without this, the next info reply that isn't ready would lead straight back to the
        // cancel.
        _cancelRequested = false;
        Next(State.SupportJoinRequestGetInfo);
    }

    private IEnumerator SupportJoinRequestBattleCheck()
    {
        // No step from here on reads _cancelRequested, so the buttons are switched off.
        EnableButtons(false);
        var call = Data.SendSupportGetMatchingRequest();
        yield return call;
        if (call.IsRefused)
        {
            Finish(Result.Fail, CodeOf(call));
        }
        else if (call.Reply is { BattleId: > 0 } battle && battle.UserIds?.Count(id => id > 0) > 1)
        {
            _battleId = battle.BattleId;
            Next(State.SupportJoinRequestBattleWatch);
        }
        else
        {
            // Two user ids above 0 are needed: [15, 0] counts one and waits, [15, 27] counts two
            // and goes on. A missing list waits too, as null > 1 is false.
            Next(State.SupportJoinRequestBattleCheckWait);
        }
    }

    private IEnumerator SupportJoinRequestBattleCheckWait() => WaitFor(State.SupportJoinRequestBattleCheck);

    private IEnumerator SupportJoinRequestBattleWatch()
    {
        var call = Data.SendSupportWatchJoinRequest(_battleId);
        yield return call;
        // Asked before the refusal is looked at, because these two codes mean to try again and not
        // to give up.
        if ((AppResCode)CodeOf(call) is AppResCode.SupportWatchBattlePreparing or AppResCode.SupportWatchWaiting)
        {
            _message.Text = TeamChatError.GetMessage(CodeOf(call));
            Next(State.SupportJoinRequestBattleWatchWait);
            yield break;
        }

        (_viewBattleInfo, _viewBattleSupportInfo) = (call.Reply?.ViewBattleInfo, call.Reply?.ViewBattleSupportInfo);
        // An accepted reply that lacks one of the records is a failure as well.
        var isComplete = !call.IsRefused && _viewBattleInfo is not null && _viewBattleSupportInfo is not null;
        Finish(isComplete ? Result.Success : Result.Fail, CodeOf(call));
    }

    private IEnumerator SupportJoinRequestBattleWatchWait() => WaitFor(State.SupportJoinRequestBattleWatch);

    // The end

    private IEnumerator FinishProc()
    {
        // On the caller's success the two view records are null anyway, as only the helper's last
        // step fills them.
        if (_result != Result.Success)
            (_supportInfo, _viewBattleInfo, _viewBattleSupportInfo) = (null, null, null);
        // Happens when a reply was accepted but lacked its data; the receiver shouldn't get a
        // failure with a success code.
        if (_result == Result.Fail && _resCode == CommonResCode.Success)
            _resCode = TeamChatDialogManager.Failed;
        // Runs while the window is still open and the state is FinishProc, so an Init called from
        // within the callback is ignored.
        _callback?.Invoke(_result, _resCode, _supportInfo, _viewBattleInfo, _viewBattleSupportInfo);
        _waitTimer.Restart();
        yield return Wait.Until(() => _waitTimer.ElapsedMilliseconds >= FarewellMsec);
        // Init is the state in which IsEnableClose allows closing, so it comes before Close.
        Next(State.Init);
        Close();
    }

    /// <summary>
    /// Pauses between two polls. The interval is at least a second: a setting of 3 waits 3000 ms, a
    /// missing one 1000 ms.
    /// </summary>
    private IEnumerator WaitFor(State next)
    {
        _waitTimer.Restart();
        yield return Wait.Until(() => _waitTimer.ElapsedMilliseconds >= TeamChatDataManager.GetSupportMatchingCheckIntervalMsec());
        Next(next);
    }

    /// <summary>The server still has to be told that the player goes.</summary>
    private void Fail(int code, State next)
    {
        (_result, _resCode) = (Result.Fail, code);
        // The next state leaves the call and ends in FinishLeaving, which hands on the result
        // noted above.
        Next(next);
    }

    /// <summary>What has failed before is told, not how the leaving went.</summary>
    private void FinishLeaving(int code) =>
        Finish(_result == Result.None ? Result.Cancel : _result, _result == Result.None ? code : _resCode);

    private void Finish(Result result, int code)
    {
        (_result, _resCode) = (result, code);
        Next(State.FinishProc);
    }
}
