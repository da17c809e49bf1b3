using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>What the wins of the whole event bring, the most of them at the top. One mark shows what comes next.</summary>
public sealed class TriArenaTotalReward : QelElement
{
    internal const float Wide = 196;

    /// <summary>So many of the highest are big; where there are only a few, all of them.</summary>
    private const int BigItems = 5;
    private const int MostAllBig = 6;
    private const float Rim = 12;

    private readonly Panel _itemRoot = new() { Stretch = new Border(Rim, Rim, Rim, Rim) };
    private readonly List<TriArenaTotalRewardItem> _rewardItems = [];
    private readonly ArrangeSetting _arrangeSetting;
    private int _nextIdx = -1;

    /// <param name="setting">How high the entries are.</param>
    public TriArenaTotalReward(ArrangeSetting setting)
    {
        (_arrangeSetting, Width) = (setting, Wide);
        Children = [new Image(Art.Wood) { Stretch = 0, IsTarget = true }, _itemRoot];
    }

    internal static ArrangeSetting OnPage { get; } = new(74, 56);

    internal static ArrangeSetting InWindow { get; } = new(50, 40);

    internal IReadOnlyList<TriArenaTotalRewardItem> Items => _rewardItems;

    public void Init(InitParam param)
    {
        var rows = MasterdataManager.Get<MstTriTotalWinRewardRecord>().FindByTriId(param.SeasonId)
            .Where(row => row.LeagueId == (long)param.MastersLeagueId).OrderByDescending(row => row.TotalWinCount).ToArray();
        if (rows.Length == 0)
            return;

        CreateRewardItem(rows.Length);
        _nextIdx = -1;
        foreach (var (place, row) in rows.Index())
        {
            var reward = new ItemModel { ItemType = (MstItemTypeEnum)row.ItemType, ItemId = row.ItemId, ItemCount = row.ItemNum };
            _rewardItems[place].SetData(reward, row.TotalWinCount, param.TotalWinCnt >= row.TotalWinCount);
            if (param.TotalWinCnt >= 0 && param.TotalWinCnt < row.TotalWinCount)
                _nextIdx = place;
        }

        foreach (var (place, item) in _rewardItems.Index())
            item.SetNext(place == _nextIdx);
    }

    public bool IsRewardExist(long totalWinCnt) => Find(totalWinCnt).IsAlive();

    /// <summary>The reward of a total isn't there yet: the player is about to see how he gets it.</summary>
    public void ResetGetState(long totalWinCnt)
    {
        if (Find(totalWinCnt).IfAlive() is not { } item)
            return;

        item.SetGetState(false);
        item.SetNext(true);
        Next.IfAlive()?.SetNext(false);
    }

    public IEnumerator ShowItemGetEffect(long totalWinCnt, List<ItemModel> rewards)
    {
        if (Find(totalWinCnt).IfAlive() is { } item)
        {
            yield return item.GetRewardItem(rewards);
            Next.IfAlive()?.SetNext(true);
        }

        yield return null;
    }

    private TriArenaTotalRewardItem? Next => _rewardItems.ElementAtOrDefault(_nextIdx);

    private TriArenaTotalRewardItem? Find(long totalWinCnt) => _rewardItems.Find(item => item.WinCnt == totalWinCnt);

    /// <summary>The middle of a place of the ladder.</summary>
    /// <param name="order">From the top, counted from 1.</param>
    /// <param name="isBig">It is one of those that stand out.</param>
    public float GetOffset(int order, bool isBig)
    {
        var (big, small) = _arrangeSetting;
        return isBig ? big / 2 - big * order : small / 2 - big * BigItems - small * (order - BigItems);
    }

    private void CreateRewardItem(int num)
    {
        if (num == _rewardItems.Count)
            return;

        _rewardItems.ForEach(item => item.SceneObject.Destroy());
        _rewardItems.Clear();
        for (var i = 0; i < num; i++)
        {
            var isBig = i < BigItems || num <= MostAllBig;
            var height = isBig ? _arrangeSetting.BigItemHeight : _arrangeSetting.SmallItemHeight;
            var top = GetOffset(i + 1, isBig) + height / 2;
            _rewardItems.Add(_itemRoot.Add(new TriArenaTotalRewardItem(i, isBig, height) { Anchor = Anchor.UpperCenter, Y = top }));
            Height = 2 * Rim + height - top;
        }
    }

    public readonly record struct ArrangeSetting(float BigItemHeight, float SmallItemHeight);

    /// <param name="SeasonId">The event.</param>
    /// <param name="TotalWinCnt">The player's wins; -1 shows the rewards alone.</param>
    /// <param name="MastersLeagueId">Whose rewards these are.</param>
    public readonly record struct InitParam(long SeasonId, long TotalWinCnt, MstLeagueIdEnum MastersLeagueId);
}
