/*
 * Sends gifts from a player's stock to his team and opens those that lie in the team's chat. Open
 * finds a gift by the index of its chat message, so it can be had only while the chat still keeps
 * that message. Both need a team, and both make their changes after the last check.
 */
using Qel.Shared.Chat;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;

namespace Qel.Server.Commands;

internal static class GiftCommands
{
    public static ProtocolCmdAppTeamSendGiftResponse Send(Player player, ProtocolCmdAppTeamSendGiftRequest request)
    {
        if (player.Membership is not { } member)
            return new() { ResCode = TeamRules.WithoutTeam(player) };
        // The sender is among the members, so fewer than two means that nobody could receive it.
        if (player.Server.Teams.MembersOf(member.TeamId).Length < 2)
            return new() { ResCode = (int)AppResCode.NotExistTeamMembers };
        // A gift that he has no entry for and one with a count of 0 are the same shortage, so the
        // count can't fall below zero.
        if (player.User.Gifts?.FirstOrDefault(gift => gift.GiftId == request.GiftId) is not { CrntCnt: > 0 } stock)
            return new() { ResCode = (int)AppResCode.GiftShortage };

        stock.CrntCnt--;
        stock.TotalUseCnt++;
        Gifts.Send(player.Server, member.TeamId, player.Profile, request.GiftId);
        return new();
    }

    public static ProtocolCmdAppTeamOpenGiftResponse Open(Player player, ProtocolCmdAppTeamOpenGiftRequest request)
    {
        if (player.Membership is not { } member)
            return new() { ResCode = TeamRules.WithoutTeam(player) };

        var message = player.Server.Chat.Find(member.TeamId, request.Idx)?.Data;
        if (message?.MsgContentsData is not GiftSendData gift)
            return new() { ResCode = (int)AppResCode.ExpiredGift }; // it has gone with other old messages
        if (Gifts.FindObstacle(player, member, message) is { } obstacle)
            return new() { ResCode = (int)obstacle };
        if (gift.LimitTime <= player.Server.Now)
            return new() { ResCode = (int)AppResCode.ExpiredGift };
        return new() { OpenGiftData = Gifts.Open(player, message, gift) };
    }
}
