/*
 * Wraps the requests that members of teams send, so that a test can drive a team in short calls.
 * The helpers build a protocol request and pass it to Device.Ask with the matching response type;
 * nothing is kept here between calls. Where a test may need more than the result code, the whole
 * response comes back, elsewhere only ResCode, in which the tests take 1 for success. Enter comes
 * first, since the others need the device that it returns.
 */
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Protocol;

namespace Qel.Server.Tests;

/// <summary>What members of teams ask the server for.</summary>
internal static class TeamTalk
{
    public static async Task<Device> Enter(World world, string name)
    {
        var device = await Device.Enter(world);
        await device.Ask<ProtocolCmdAppSetUserNameResponse>(new ProtocolCmdAppSetUserNameRequest { Name = name });
        await device.Fetch();
        return device;
    }

    public static Task<ProtocolCmdAppTeamCreateResponse> Found(Device device, Action<ProtocolCmdAppTeamCreateRequest>? change = null)
    {
        var request = new ProtocolCmdAppTeamCreateRequest
        {
            Name = "Berries", Comment = "Sweet", Message = "And strong,\nlike us", Region = "WORLD",
            Style = 1, EmblemId = 2, JoinConditionId = (int)JoinCondition.ByRequest,
        };
        // Runs last, so a test changes only the fields it cares about, such as JoinConditionId,
        // and keeps valid values for the rest.
        change?.Invoke(request);
        return device.Ask<ProtocolCmdAppTeamCreateResponse>(request);
    }

    public static Task<ProtocolCmdAppTeamJoinResponse> Join(Device device, long team, string message) =>
        device.Ask<ProtocolCmdAppTeamJoinResponse>(new ProtocolCmdAppTeamJoinRequest { TeamId = team, Message = message });

    public static Task<ProtocolCmdAppTeamGetOfferListResponse> GetOffer(Device device) =>
        device.Ask<ProtocolCmdAppTeamGetOfferListResponse>(new ProtocolCmdAppTeamGetOfferListRequest());

    public static Task<ProtocolCmdAppGetTeamDataResponse> GetData(Device device) =>
        device.Ask<ProtocolCmdAppGetTeamDataResponse>(new ProtocolCmdAppGetTeamDataRequest());

    public static async Task<int> Answer(Device device, long offer, TeamOfferStatusDef status) =>
        (await device.Ask<ProtocolCmdAppTeamOfferAcceptResponse>(
            new ProtocolCmdAppTeamOfferAcceptRequest { OfferId = offer, Status = (int)status })).ResCode;

    /// <summary>
    /// The same request serves for leaving and for removing: the device's own id leaves, another's
    /// removes that member.
    /// </summary>
    public static async Task<int> Leave(Device device, long userId) =>
        (await device.Ask<ProtocolCmdAppTeamLeftResponse>(new ProtocolCmdAppTeamLeftRequest { OtherUserId = userId })).ResCode;

    public static async Task<int> Move(Device device, long userId, int status) =>
        (await device.Ask<ProtocolCmdAppTeamChangePositionResponse>(
            new ProtocolCmdAppTeamChangePositionRequest { OtherUserId = userId, Status = status })).ResCode;

    public static Task<ProtocolCmdAppChatMsgResponse> Say(
        Device device, string text, ChatMsgType type = ChatMsgType.Text, string? param = null) =>
        device.Ask<ProtocolCmdAppChatMsgResponse>(
            new ProtocolCmdAppChatMsgRequest { Msg = text, MsgType = (int)type, MsgParamText = param, LastMsgIdx = 0 });

    /// <summary>
    /// A chat request without text only reads: after is the index of the last message known, so 0
    /// asks from the beginning.
    /// </summary>
    public static async Task<List<MsgData>> Read(Device device, long after = 0) =>
        (await device.Ask<ProtocolCmdAppChatMsgResponse>(new ProtocolCmdAppChatMsgRequest { LastMsgIdx = after })).ChatMsgObjectList!;
}
