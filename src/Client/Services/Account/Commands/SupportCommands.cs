/*
 * Puts the commands by which team members support each other in battle on DataManager as extension
 * methods. Each hands Send a lambda that makes the request; Send posts it, takes over what the
 * reply has changed and only then invokes the callback. The callback comes whatever the ResCode,
 * so callers have to check it. Without a server address nothing is posted and no callback runs.
 */
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>
/// Members of a team help each other in battle: one seeks, another joins. Both ask every second how things stand, which must not
/// keep them from pressing a button.
/// </summary>
public static class SupportCommands
{
    extension(DataManager data)
    {
        public ServerCall<ProtocolCmdAppSupportSeekResponse> SendSupportSeekRequest(
            Action<ProtocolCmdAppSupportSeekResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppSupportSeekRequest(), callback);

        public ServerCall<ProtocolCmdAppSupportBreakResponse> SendSupportBreakRequest(
            long supportId, Action<ProtocolCmdAppSupportBreakResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppSupportBreakRequest { SupportId = supportId }, callback);

        public ServerCall<ProtocolCmdAppSupportPreparateResponse> SendSupportPreparateRequest(
            long supportId, Action<ProtocolCmdAppSupportPreparateResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppSupportPreparateRequest { SupportId = supportId }, callback);

        // With both flags false, Send asks for neither the connecting sign nor the touch block, so
        // this can be polled while the player goes on pressing buttons.
        public ServerCall<ProtocolCmdAppSupportGetInfoResponse> SendSupportGetInfoRequest(
            long supportId, Action<ProtocolCmdAppSupportGetInfoResponse>? callback = null) =>
            data.Send(
                () => new ProtocolCmdAppSupportGetInfoRequest { SupportId = supportId },
                callback, dispConnecting: false, enableTouchBlock: false);

        public ServerCall<ProtocolCmdAppSupportJoinResponse> SendSupportJoinRequest(
            long supportId, Action<ProtocolCmdAppSupportJoinResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppSupportJoinRequest { SupportId = supportId }, callback);

        public ServerCall<ProtocolCmdAppSupportCancelResponse> SendSupportCancelRequest(
            long supportId, Action<ProtocolCmdAppSupportCancelResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppSupportCancelRequest { SupportId = supportId }, callback);

        public ServerCall<ProtocolCmdAppSupportGetMatchingResponse> SendSupportGetMatchingRequest(
            Action<ProtocolCmdAppSupportGetMatchingResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppSupportGetMatchingRequest(), callback, dispConnecting: false, enableTouchBlock: false);

        // Keyed by the battle, not by a support id as its neighbours are. Both are plain longs, so
        // the compiler won't notice if they are swapped.
        public ServerCall<ProtocolCmdAppSupportWatchJoinResponse> SendSupportWatchJoinRequest(
            long battleId, Action<ProtocolCmdAppSupportWatchJoinResponse>? callback = null) =>
            data.Send(
                () => new ProtocolCmdAppSupportWatchJoinRequest { BattleId = battleId },
                callback, dispConnecting: false, enableTouchBlock: false);

        // Adopt.Nothing keeps Send from merging the reply into the player's record, so the caller
        // finds any changes only in the reply itself.
        public ServerCall<ProtocolCmdAppSupportBattleResultResponse> SendSupportBattleResultRequest(
            Action<ProtocolCmdAppSupportBattleResultResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppSupportBattleResultRequest(), callback, Adopt.Nothing);
    }
}
