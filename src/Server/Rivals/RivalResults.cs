/*
 * Books a finished battle into the member's record of its day, up to the number of battles that
 * count. The score comes from RivalScores, and the battle that fills the day also brings a pack by
 * the number of wins. Record and score are then attached to the player's last battle, and the
 * member is saved.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Rules;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>What a battle among rivals changes for one of them.</summary>
internal static class RivalResults
{
    /// <summary>Counts the player's last battle for the day on which he queued up. The third one brings the day's pack.</summary>
    public static void Book(
        RivalMembers rivals, Season season, UserData user, PlayerState state,
        Combatant side, bool isFirstToBreak, TimeSpan length)
    {
        // The time of entering decides, so a battle that ends after the day's close still counts
        // for that day.
        var (battle, moment) = (state.LastBattle!, RivalCalendar.At(side.Entered.UtcDateTime)); // the one that is booked
        if (moment.Day == 0 || rivals.Find(moment.Season, side.UserId) is not { } member)
            return;

        var record = member.DayOf(moment.Day);
        // An invalid battle gets an empty score and uses up none of the day's battles. One beyond
        // the last gets its score too, but the record stays as it is.
        var score = battle.IsInvalid ? new() : RivalScores.Of(season, battle.Result, isFirstToBreak, length);
        if (!battle.IsInvalid && record.SumScoreDetail!.Length < RivalRules.BattlesOfDay)
        {
            record.SumScoreDetail =
            [
                .. record.SumScoreDetail,
                new() { BattleIdx = record.SumScoreDetail.Length + 1, WinStatus = battle.Result, Score = score.SumScore },
            ];
            record.HighScore = Math.Max(record.HighScore, record.SumScore);
            // Checked only after a battle was added, so the pack is given when the day fills up
            // and not again for later battles.
            if (record.SumScoreDetail.Length == RivalRules.BattlesOfDay)
            {
                battle.Rewards = Reward(
                    season, user, state, member.ArenaId,
                    record.SumScoreDetail.Count(detail => detail.WinStatus == WinState.Win));
            }
        }
        (battle.RivalDay, battle.RivalScore) = (record, score);
        rivals.Save(member);
    }

    /// <summary>
    /// Without a row for this arena and number of wins there is no reward, and the list is empty.
    /// </summary>
    private static List<ItemModel> Reward(Season season, UserData user, PlayerState state, long arena, int wins) =>
        season.Rows<MstRivalBattleRewardRecord>().FirstOrDefault(row => row.Id == arena && row.WinCount == wins) is { } reward
            ? new PackOpening(season, user, state, new Missions(season, user, state)).Give(
                MstItemTypeEnum.AUTOCARDPACK, reward.CardPackId, 1, EnumAddType.RivalThreeBonus)
            : [];
}
