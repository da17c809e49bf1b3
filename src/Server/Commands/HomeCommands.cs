using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;

namespace Qel.Server.Commands;

/// <summary>What home asks for on behalf of pages that aren't open yet.</summary>
internal static class HomeCommands
{
    public static ProtocolCmdAppTriArenaGetUserInfoResponse GetTriArena(Player player, ProtocolCmdAppTriArenaGetUserInfoRequest request) =>
        new() { ResCode = (int)AppResCode.TriClosed };
}
