using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Rivals and tri-arena share a page of home. The server's calendar gives it to one of them when home loads.</summary>
public static class RivalSlot
{
    /// <summary>
    /// The tri-arena has it from its announcement to its end. Whoever comes back from a battle is shown first what it has
    /// brought, even if its time is over meanwhile.
    /// </summary>
    public static bool IsForTriArena
    {
        get
        {
            var now = TimeUtil.ServerTime.UtcDateTime;
            var isBack = !DataManager.Instance.IsFreshLogin && WayBack.Page == HomeMultiSceneManager.Scene.Rival;
            if (isBack && (TriArenaManager.PlayAfterBattleCutIn || DataManager.Instance.RivalShowLastBattleResult))
                return TriArenaManager.PlayAfterBattleCutIn;

            return MasterdataManager.All<MstTriBaseRecord>().Any(arena => arena.NoticeStart <= now && now < arena.End);
        }
    }

    /// <summary>For who can't stay, as soon as he may go.</summary>
    public static IEnumerator GoToLeague()
    {
        while (HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.Rival)
        {
            HomeMultiSceneManager.Instance.ChangePageImmediate((int)HomeMultiSceneManager.Scene.League);
            yield return null;
        }
    }

    /// <summary>Opens a pack in front of the player, or shows the things alone.</summary>
    public static IEnumerator ShowReward(List<ItemModel> reward)
    {
        yield return reward.Exists(item => item.ItemType == MstItemTypeEnum.AUTOCARDPACK)
            ? CardPackOpenManager.Instance.Open(reward)
            : SpecialPerformanceManager.Instance.ShowItemGet(new() { ItemList = reward, Title = Message.Get(MstMessageEnum.ItemGet) });

        yield return null;
    }
}
