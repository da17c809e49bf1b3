using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Waits in the server's queue for an opponent.</summary>
internal sealed class MatchingQueue(Component owner, BattleType battleType)
{
    private const float SecondsBetweenPolls = 1;

    /// <summary>Whoever leaves doesn't wait longer for a server that may be gone; its queue forgets him by itself.</summary>
    private const float SecondsToLeave = 3;

    private double _leftAt = double.PositiveInfinity;

    public enum Outcome
    {
        /// <summary>The descriptor of the battle is complete.</summary>
        Matched,

        /// <summary>The player doesn't want to wait any more.</summary>
        Left,

        /// <summary>The server's answer can't be used.</summary>
        Lost,

        /// <summary>Nobody has come.</summary>
        TimedOut,
    }

    public Outcome Result { get; private set; }

    private bool IsLeaving => !double.IsPositiveInfinity(_leftAt);

    /// <summary>Asks to be let go. If an opponent has come already, the battle takes place.</summary>
    public void Leave() => _leftAt = IsLeaving ? _leftAt : Time.RealNow;

    public IEnumerator WaitForOpponent()
    {
        while (true)
        {
            var isLeaving = IsLeaving;
            ProtocolCmdAppBaseMatchingResponse? reply = null;
            yield return Ask(isLeaving, answer => reply = answer);
            if (Judge(isLeaving, reply) is { } result)
            {
                Result = result;
                yield break;
            }

            // A player who wants to leave doesn't wait for the next poll.
            if (isLeaving && reply?.Cancel == CancelState.Fail)
                _leftAt = double.PositiveInfinity;
            else if (isLeaving)
                yield return null;
            else
                yield return WaitForNextPoll();
        }
    }

    private Outcome? Judge(bool isLeaving, ProtocolCmdAppBaseMatchingResponse? reply) => reply switch
    {
        // An opponent has come already, so the battle takes place, however long the answer took.
        { Cancel: CancelState.Fail } when isLeaving => null,
        _ when isLeaving => reply?.Cancel == CancelState.Success || HasWaitedToLeave() ? Outcome.Left : null,
        null => IsLeaving ? Outcome.Left : Outcome.Lost,
        { Key: not null, Url: not null } => Outcome.Matched,
        { ResCode: (int)AppResCode.MatchingTimedOut } => Outcome.TimedOut,
        _ => null,
    };

    /// <summary>A request that doesn't get through is sent again without end, so whoever leaves has to give it up.</summary>
    private IEnumerator Ask(bool isLeaving, Action<ProtocolCmdAppBaseMatchingResponse> take)
    {
        var home = ProtocolHome.Instance;
        var request = owner.StartRoutine(isLeaving ? home.MatchingCancel(battleType, take) : home.MatchingRequest(battleType, take));
        yield return Wait.Until(() =>
            request is not { IsOver: false } || (HasWaitedToLeave() && DialogManager.Instance.NowOpenDialogNum == 0));
        request?.Stop();
    }

    private bool HasWaitedToLeave() => Time.RealNow - _leftAt > SecondsToLeave;

    private CustomWait WaitForNextPoll()
    {
        var due = Time.Now + SecondsBetweenPolls;
        return Wait.Until(() => Time.Now >= due || IsLeaving);
    }
}
