using System.Security.Cryptography;
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Rules;
using Qel.Shared.User;
using Qel.Shared.UserTeam;

namespace Qel.Server;

/// <summary>What members of a team send each other. Everybody who was there can open one, until its time is over.</summary>
internal static class Gifts
{
    /// <summary>The first time on a day that a member comes, he gets one to send.</summary>
    public static void GiveDaily(Player player)
    {
        if (player.State.GiftDay == player.Season.Day.Ticks || player.Season.Rows<MstGiftRecord>() is not [_, ..])
            return;

        player.State.GiftDay = player.Season.Day.Ticks;
        new Belongings(player.Season, player.User).GiveGift(KindOf(player.Season), 1, EnumAddType.LoginBonus);
    }

    /// <summary>Each day has its own.</summary>
    public static long KindOf(Season season) => season.Rows<MstGiftRecord>() is var all ? all[season.Day.DayOfYear % all.Length].Id : 0;

    public static bool Send(GameServer server, long team, DisplayData sender, long kind)
    {
        var life = TimeSpan.FromMinutes(server.MasterData.Rows<MstGiftRecord>().First(row => row.Id == kind).LimitMinute);
        var gift = new GiftSendData { GiftId = kind, SentUserId = sender.UserId, LimitTime = server.Now + life };
        server.Chat.Add(team, TeamMessage.Of(sender, ChatMsgType.GiftSend, "", gift), server.Now);
        return true;
    }

    /// <summary>Why a member can't open a gift, apart from its time; null if he can.</summary>
    public static AppResCode? FindObstacle(Player player, TeamMember member, MsgData message)
    {
        if (player.State.OpenedGifts?.Contains(message.Idx) == true)
            return AppResCode.AlreadyOpenedGift;
        return message.UserId == member.UserId || message.SendTime < member.Since ? AppResCode.DisabledGift : null;
    }

    public static GiftData Open(Player player, MsgData message, GiftSendData gift)
    {
        var row = player.Season.Rows<MstGiftRecord>().First(row => row.Id == gift.GiftId);
        var count = RandomNumberGenerator.GetInt32(row.ItemMinCount, row.ItemMaxCount + 1);
        player.State.OpenedGifts = [.. (player.State.OpenedGifts ?? []).TakeLast(TeamLimits.ChatLog - 1), message.Idx];
        _ = new Belongings(player.Season, player.User).Give(
            (MstItemTypeEnum)row.ItemType, row.ItemId, count, EnumAddType.GiftOpen).ToArray();
        return new()
        {
            Idx = message.Idx, UserId = message.UserId, GiftId = gift.GiftId,
            SentTime = message.SendTime, LimitTime = gift.LimitTime, Status = 1,
            EarnedItemType = row.ItemType, EarnedItemId = row.ItemId, EarnedItemCnt = count,
        };
    }
}
