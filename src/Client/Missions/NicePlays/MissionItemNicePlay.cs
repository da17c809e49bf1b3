using System.Globalization;
using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>The goal that a card is at on one ladder of nice plays: what to do, how often it was done, and what that brings.</summary>
public sealed class MissionItemNicePlay : QelElement
{
    /// <param name="card">Whose goal it is.</param>
    /// <param name="goals">All levels of the ladder.</param>
    /// <param name="state">How far the player has come; null at the very beginning.</param>
    public MissionItemNicePlay(MstCardRecord card, IReadOnlyList<MstNiceplayRecord> goals, NicePlayData? state)
    {
        var (goal, shown) = Find(goals, state);
        var isReceived = shown?.State == NicePlayRewardState.Received;
        Layout = new Row
        {
            Back = isReceived ? Art.SlipGreen : Art.Slip, Height = 150, Padding = new Border(18, 10), Gap = 16, Align = Align.Center,
            Children =
            [
                new Image(Art.IconStar)
                {
                    Width = 78, Height = 78, IsTarget = false,
                    Children = [new Label(Write(goal.Level)) { Font = Fonts.Title, Stretch = 0, Alignment = Anchor.MiddleCenter }],
                },
                new Column
                {
                    Grow = 1, Gap = 10, Align = Align.Stretch,
                    Children = [new Label(goal.DisplayText ?? "") { Font = Fonts.Strong, Fit = (15, Fonts.Strong.Size), Height = 56, Alignment = Anchor.MiddleLeft }, MakeProgress(card, goal, shown?.CrntCount ?? 0)],
                },
                MakeReward(goal.RewardId, isReceived),
            ],
        };
    }

    /// <summary>After a reward was taken, the next level begins anew, if there is one.</summary>
    private static (MstNiceplayRecord Goal, NicePlayData? State) Find(IReadOnlyList<MstNiceplayRecord> goals, NicePlayData? state)
    {
        var level = state?.NicePlayLevel ?? 1;
        if (state?.State == NicePlayRewardState.Received && goals.Where(goal => goal.Level > level).MinBy(goal => goal.Level) is { } next)
            return (next, null);

        return (goals.FirstOrDefault(goal => goal.Level == level) ?? goals[0], state);
    }

    /// <summary>Cards of a low level don't see how far they are.</summary>
    private static Element MakeProgress(MstCardRecord card, MstNiceplayRecord goal, long count)
    {
        if (CardCalcurator.GetLevel(card) < goal.Level)
            return new Label(Message.Get(MstMessageEnum.NiceplayNoData)) { Font = Fonts.Caption, Height = 30 };

        var gauge = new QelUIGauge(Art.GaugeGold) { Stretch = 0, Value = (float)count / goal.MissionAchievementNum };
        return new Panel
        {
            Height = 30,
            Children = [gauge, new Label($"{Write(count)}/{Write(goal.MissionAchievementNum)}") { Font = Fonts.Tag, Stretch = 0, Alignment = Anchor.MiddleCenter, Wraps = false }],
        };
    }

    private static ComItemIcon MakeReward(long rewardId, bool isReceived)
    {
        var icon = new ComItemIcon();
        if (MasterdataManager.Get<MstNiceplayRewardRecord>(rewardId) is { } reward)
            icon.Init((MstItemTypeEnum)reward.ItemType, reward.ItemId, reward.ItemCount);
        if (isReceived)
            icon.Add(new Image(Art.IconCheck) { Width = 70, Height = 70, Color = Inks.Leaf, IsTarget = false });
        return icon;
    }

    private static string Write(long number) => number.ToString(CultureInfo.InvariantCulture);
}
