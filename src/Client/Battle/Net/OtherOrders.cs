/*
 * Applies three orders that place no card and draw no line: a stamp, a bet and the end of a stop.
 * Nothing happens until RegistLogic is called, and each returns 0, which the draw orders take as
 * success.
 */
namespace Qel.Client.App;

/// <summary>A player shows a stamp.</summary>
public sealed class ServerOrderStamp(ushort seqNo, int updateCount, int totalCount)
    : ServerOrder(OrderType.Stamp, seqNo, updateCount, totalCount)
{
    public required PlayerType Playertype { get; init; }

    public required int StampId { get; init; }

    public override int RegistLogic()
    {
        // Without a chat manager the stamp is dropped, and the order still returns 0.
        if (ChatManager.Exists)
            ChatManager.Instance.SetStamp(Playertype, StampId, TotalCount);
        return 0;
    }
}

/// <summary>A spectator has bet on a team; the battle goes on unmoved.</summary>
public sealed class ServerOrderBetEntry(ushort seqNo, int updateCount, int totalCount)
    : ServerOrder(OrderType.Bet, seqNo, updateCount, totalCount)
{
    public required TeamType BetTargetTeam { get; init; }

    public required long BetUid { get; init; }

    public required int BetNum { get; init; }

    public override int RegistLogic() => 0;
}

/// <summary>Ends the stop of the battle.</summary>
public sealed class ServerOrderPauseRelease(ushort seqNo, int updateCount, int totalCount)
    : ServerOrder(OrderType.Restart, seqNo, updateCount, totalCount)
{
    public override int RegistLogic()
    {
        // The total count goes first here, the reverse of the constructor's order.
        BattleLogicManager.Instance.PauseRelease(TotalCount, UpdateCount);
        return 0;
    }
}
