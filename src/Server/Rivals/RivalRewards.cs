/*
 * Pays each ended season once, by the places that RivalGroup works out anew when the player is
 * here.
 */
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>What the places at the end of a season bring. It waits in the present box.</summary>
internal static class RivalRewards
{
    /// <summary>For all seasons that have ended since the player was here.</summary>
    public static void Send(Player player)
    {
        var (server, moment) = (player.Server, RivalCalendar.At(player.Season.Time.UtcDateTime));
        // ListUnpaid takes the seasons before this number. If season 12 is over, 13 includes it;
        // while its results are still being counted, 12 leaves it out.
        var unended = moment.Phase == RivalPhase.Over ? moment.Season + 1 : moment.Season;
        foreach (var member in server.Rivals.ListUnpaid(player.User.DisplayData!.UserId, unended))
        {
            // Marked and saved before anything is sent, so another call doesn't find the season
            // again. Members without a score are marked too, but get nothing.
            member.IsPaid = true;
            server.Rivals.Save(member);
            if (member.Score == 0)
                continue;

            var own = new RivalGroup(server, member.SeasonId, member.ArenaId, member.GroupId).Describe(player.Language)
                .First(entry => entry.UserId == member.UserId);
            foreach (var reward in player.Season.Rows<MstRivalRankingRewardRecord>()
                .Where(row => row.Id == member.ArenaId && row.Order == own.Order))
            {
                Send(reward.ItemType, reward.ItemId, reward.ItemVal);
            }
            // The place by league score is rewarded separately from the one among rivals, so a
            // member can get both.
            foreach (var reward in player.Season.Rows<MstRivalSeasonRewardRecord>()
                .Where(row => row.Id == member.ArenaId && row.Order == own.MastersOrder))
            {
                Send(reward.ItemType, reward.ItemId, reward.ItemVal);
            }
        }

        void Send(int type, int item, int count) =>
            player.Presents.Add((MstItemTypeEnum)type, item, count, MstMessageEnum.PresentBoxRewardMessage);
    }
}
