using Qel.Shared.Protocol;

namespace Qel.Server;

/// <summary>
/// Holds requests back that ask for the end of a battle a moment too early: the client may be some cycles ahead, and would
/// ask again and again.
/// </summary>
internal sealed class HeldReplies(GameServer server)
{
    private static readonly TimeSpan _patienceOfPlayers = TimeSpan.FromSeconds(4);
    private static readonly TimeSpan _patienceOfWatchers = TimeSpan.FromSeconds(1);

    /// <summary>Returns when a request may be carried out.</summary>
    public async Task WaitFor(IProtocolCommonRequest? request)
    {
        var (end, patience) = request switch
        {
            ProtocolCmdAppBaseBattleResultRequest => (server.Battles.FindFor(request.UserId)?.Room.Booked, _patienceOfPlayers),
            ProtocolCmdAppGetBetResultRequest bet => (server.Battles.Find(bet.BattleId)?.Booked, _patienceOfWatchers),
            _ => (null, default),
        };
        if (end is not null)
            await Task.WhenAny(end, Task.Delay(patience, server.Options.Time));
    }
}
