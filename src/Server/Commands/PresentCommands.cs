using Qel.Shared.Protocol;

namespace Qel.Server.Commands;

internal static class PresentCommands
{
    public static ProtocolCmdAppGetPresentListResponse List(Player player, ProtocolCmdAppGetPresentListRequest request) =>
        new() { PresentList = player.Presents.All };

    /// <summary>Refuses if there is none of them any more, or no room for any. Cards may bring a mission on.</summary>
    public static ProtocolCmdAppGetPresentsResponse Take(Player player, ProtocolCmdAppGetPresentsRequest request) =>
        player.Presents.Take(request.PresentIds ?? []) is { Count: > 0 } given
            ? new() { UpdateItemList = given, MissionDatas = player.Missions.All } : new() { ResCode = Dispatch.Refused };
}
