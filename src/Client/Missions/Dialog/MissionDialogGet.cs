/*
 * Lists what several missions brought, one row for each distinct type and id. The constructor sums
 * the rewards into an array, which gives the grid its length and is what Show reads by index. The
 * title counts the missions, not the rows.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>All that missions have brought which were claimed at once.</summary>
public sealed class MissionDialogGet : DialogContents
{
    /// <param name="missionList">The missions.</param>
    public MissionDialogGet(long[] missionList)
    {
        // Rewards of 100 and 50 of the same thing become one row of 150. Ids of 0 or less and ids
        // without a record drop out, so there can be fewer rows than rewards, or none. A sum
        // beyond int throws.
        var rows = Sum(missionList).ToArray();
        var grid = new EndlessGrid<MissionItemGet>(() => new MissionItemGet(), Show) { MaxItemCount = rows.Length, FillsWidth = true };
        Layout = new Column
        {
            Width = 720, Height = 526, Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Stretch,
            Children =
            [
                new Label(Message.Get(MstMessageEnum.GetMissionReward, missionList.Length))
                {
                    Font = Fonts.Head, Height = 40, Alignment = Anchor.MiddleCenter,
                },
                grid,
            ],
        };

        void Show(MissionItemGet item, int index)
        {
            var (type, id, count) = rows[index];
            // 12500 reads 12,500 in any system language.
            item.Init(
                MstItemUIInitializer.GetName(type, id) ?? "",
                count.ToString("N0", CultureInfo.InvariantCulture), dark: index % 2 == 0);
            item.ShowPicture(type, id);
        }
    }

    /// <summary>The same things together, in the order in which they appear.</summary>
    private static IEnumerable<(MstItemTypeEnum Type, long Id, int Count)> Sum(long[] missions) => missions
        .Select(id => MasterdataManager.Get<MstMissionRecord>(id)).OfType<MstMissionRecord>()
        .SelectMany(mission => new[] { mission.RewardId1, mission.RewardId2 }).Where(id => id > 0)
        .Select(id => MasterdataManager.Get<MstMissionRewardRecord>(id)).OfType<MstMissionRewardRecord>()
        .GroupBy(reward => (Type: (MstItemTypeEnum)reward.ItemType, Id: reward.ItemId), reward => reward.ItemCount)
        .Select(group => (group.Key.Type, group.Key.Id, group.Sum()));
}
