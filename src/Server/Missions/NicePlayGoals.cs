/*
 * Keeps a NicePlayData in the player's state for a card and its nice play, and moves it through
 * its states. Count raises a Challenging goal until it becomes Achievement. Claim pays that and
 * either starts the next level at 0 or, on the last, leaves it Received. Rows of MstNiceplayRecord
 * give the goal of each level.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>The nice plays that a player's cards are out for. Each card climbs its own ladder, as far as its level lets it.</summary>
internal sealed class NicePlayGoals(Season season, UserData user, PlayerState state)
{
    /// <summary>One for each nice play of the cards that the player has.</summary>
    public List<NicePlayData> All =>
    [
        .. from goal in season.Rows<MstNiceplayRecord>()
           where goal.Level == 1 && LevelOf(goal.CardId) > 0
           select Find(goal.CardId, (byte)goal.SettingNum) ?? New(goal.CardId, (byte)goal.SettingNum),
    ];

    public void Count(long cardId, byte index, int times)
    {
        if (Find(cardId, index) is not { } play)
            (state.NicePlays ??= []).Add(play = New(cardId, index));
        // Nothing counts while a reached goal waits for its claim, on a finished ladder, or while
        // the card's level is below that of the goal: a card of level 2 gains nothing towards
        // level 3.
        if (play.State != NicePlayRewardState.Challenging || GoalOf(play) is not { } goal || LevelOf(cardId) < play.NicePlayLevel)
            return;

        play.CrntCount = Math.Min(goal.MissionAchievementNum, play.CrntCount + times);
        play.State = play.CrntCount == goal.MissionAchievementNum ? NicePlayRewardState.Achievement : play.State;
    }

    /// <summary>Pays a goal and goes on to the next one. Null if it isn't reached.</summary>
    public List<ItemModel>? Claim(long cardId, byte index)
    {
        if (Find(cardId, index) is not { State: NicePlayRewardState.Achievement } play || GoalOf(play) is not { } goal)
            return null;

        play.State = NicePlayRewardState.Received;
        if (Rows(play).Any(row => row.Level == play.NicePlayLevel + 1))
            (play.NicePlayLevel, play.CrntCount, play.State) = ((byte)(play.NicePlayLevel + 1), 0, NicePlayRewardState.Challenging);
        // The goal was read before the level went up, so this is the reward of the level just
        // completed, not of the next.
        var reward = season.Rows<MstNiceplayRewardRecord>().First(row => row.Id == goal.RewardId);
        return [.. new Belongings(season, user).Give(
            (MstItemTypeEnum)reward.ItemType, reward.ItemId, reward.ItemCount, EnumAddType.CardNicePlay)];
    }

    /// <summary>
    /// All shows such an entry without storing it; Count is what adds it to the state.
    /// </summary>
    private static NicePlayData New(long cardId, byte index) =>
        new() { CardId = cardId, NicePlayIndex = index, NicePlayLevel = 1, State = NicePlayRewardState.Challenging };

    private NicePlayData? Find(long cardId, byte index) =>
        state.NicePlays?.Find(play => play.CardId == cardId && play.NicePlayIndex == index);

    private int LevelOf(long cardId) => user.Cards?.FirstOrDefault(card => card.CardId == cardId)?.Level ?? 0;

    private MstNiceplayRecord? GoalOf(NicePlayData play) => Rows(play).FirstOrDefault(row => row.Level == play.NicePlayLevel);

    private IEnumerable<MstNiceplayRecord> Rows(NicePlayData play) =>
        season.Rows<MstNiceplayRecord>().Where(row => row.CardId == play.CardId && (byte)row.SettingNum == play.NicePlayIndex);
}
