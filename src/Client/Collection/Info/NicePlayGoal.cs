using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>What a card has to do next on one ladder of nice plays, and how far it is.</summary>
/// <param name="Row">The level that it is at.</param>
/// <param name="State">What the server knows of that level; null as long as nothing was done.</param>
public sealed record NicePlayGoal(MstNiceplayRecord Row, NicePlayData? State)
{
    /// <summary>Ladders that a card doesn't have may stand in the tables under this name.</summary>
    private const string NoGoal = "NONE";

    public long Count => State?.CrntCount ?? 0;

    public long Target => Row.MissionAchievementNum;

    public bool IsReached => Count == Target;

    /// <summary>The reward can be claimed.</summary>
    public bool IsClaimable => State?.State == NicePlayRewardState.Achievement;

    /// <summary>The reward was claimed, and there is no further level.</summary>
    public bool IsReceived => State?.State == NicePlayRewardState.Received;

    /// <summary>What reaching it brings.</summary>
    public MstNiceplayRewardRecord? Reward => MasterdataManager.Get<MstNiceplayRewardRecord>(Row.RewardId);

    /// <summary>Null for a ladder that the card doesn't have.</summary>
    public static NicePlayGoal? Of(MstCardRecord card, MstNiceplaySettingnumEnum setting) =>
        Find(card.GetNicePlay(setting), MissionDataSingleton.FindNiceWhereIdAndType(card.Id, setting));

    /// <summary>After a reward the next level begins anew, if there is one.</summary>
    public static NicePlayGoal? Find(IReadOnlyCollection<MstNiceplayRecord> ladder, NicePlayData? state)
    {
        var level = state?.NicePlayLevel ?? 1;
        var next = ladder.Where(row => row.Level > level).MinBy(row => row.Level);
        if (state?.State == NicePlayRewardState.Received && next is not null)
            (level, state) = ((byte)next.Level, null);
        return ladder.FirstOrDefault(row => row.Level == level) is { } goal && goal.Name != NoGoal ? new(goal, state) : null;
    }

    /// <summary>The player would have more of the reward than he can carry.</summary>
    public bool IsItemLimitOver() =>
        Reward is { ItemType: (int)MstItemTypeEnum.ITEM } reward
        && ItemOverLimitDialog.IsItemLimitOver((MstItemEnum)reward.ItemId, reward.ItemCount);
}
