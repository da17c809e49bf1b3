using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>The lessons that follow the tutorial. They are taken one after another, and each pays once.</summary>
internal sealed class Lessons(Player player)
{
    /// <summary>One row is no lesson and only counts.</summary>
    private MstGymRecord[] All =>
        [.. player.Season.Rows<MstGymRecord>().Where(lesson => lesson.OrderId > 0).OrderBy(lesson => lesson.OrderId)];

    private GymDataModel[] Passed => player.User.Gyms ?? [];

    public void WelcomePlayer()
    {
        if (!player.State.TakesLessons)
            player.User.Gyms = [.. All.Select(lesson => new GymDataModel { GymId = lesson.Id })];
    }

    /// <returns>What it brings, which is nothing as long as it isn't passed; null if another lesson is the next one.</returns>
    public List<ItemModel>? Complete(long id, WinState result)
    {
        var next = Array.Find(All, lesson => !Passed.Any(passed => passed.GymId == lesson.Id));
        if (next is null || next.Id != id)
            return null;
        if (result != WinState.Win && (next.WinCheck != 0 || result is not (WinState.Lose or WinState.Draw)))
            return [];

        player.User.Gyms = [.. Passed, new() { GymId = id }];
        var opening = new PackOpening(player);
        return
        [
            .. player.Season.Rows<MstGymRewardRecord>().Where(reward => reward.GymId == id)
                .SelectMany(reward => opening.Give((MstItemTypeEnum)reward.ItemType, reward.ItemId, reward.ItemCnt, EnumAddType.GymReward)),
        ];
    }
}
