using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Keeps what happens to the player elsewhere until home can show it.</summary>
public sealed class HomeEventManager : Singleton<HomeEventManager>
{
    private readonly Queue<RankData> _leagueChanges = [];
    private RankData? _rankData;

    /// <summary>The points before the last result, until home has shown the change.</summary>
    public long RankDataPrevPoint => _rankData?.Former.Point ?? UserDataSingleton.Instance.userData.Point;

    /// <summary>The player hasn't seen yet that he has got into a higher league.</summary>
    public bool RankLeagueUp { get; private set; }

    /// <summary>Hears from now on what league battles bring.</summary>
    public void Follow(DataManager data) => data.LeagueResultComing += result => AddRequestPlayLeagueUpDownAnimation(
        data.User?.DisplayData, result.UpdatedUserData?.DisplayData, result.UnlockCardIdList, result.RewardItems);

    /// <param name="src">The player before a result.</param>
    /// <param name="dst">And after it.</param>
    /// <param name="unlockCardIdList">Cards that can be had from now on.</param>
    /// <param name="itemModelList">What the player got.</param>
    public void AddRequestPlayLeagueUpDownAnimation(
        DisplayData? src, DisplayData? dst, IReadOnlyCollection<long>? unlockCardIdList, IReadOnlyCollection<ItemModel>? itemModelList)
    {
        if (src is null || dst is null)
            return;

        _rankData = new RankData(src, dst, [.. itemModelList ?? []]);
        _leagueChanges.Enqueue(_rankData);
        RankLeagueUp = _rankData.IsUp;
        DataManager.Instance.UnlockCardIdList = [.. unlockCardIdList ?? []];
        if (DataManager.Instance.RankIsFirstReach)
            AttributionUtil.EventTrackingMastersLeagueReach(dst.LeagueId);
    }

    /// <summary>Shows all that waits, and what comes meanwhile.</summary>
    public IEnumerator Execute()
    {
        if (_rankData is { } last)
        {
            yield return LeagueManager.Instance.MoveTower(last.Now.Point, 1, performance: true);
            _rankData = _rankData == last ? null : _rankData;
        }

        yield return ExecuteLeagueUpDownAnimation();
    }

    public IEnumerator ExecuteLeagueUpDownAnimation()
    {
        while (_leagueChanges.TryDequeue(out var change))
        {
            yield return PlayRankUpAnimation(change);
            RankLeagueUp = _leagueChanges.Any(next => next.IsUp);
        }
    }

    private static IEnumerator PlayRankUpAnimation(RankData change)
    {
        if (change.Now.LeagueId <= 0)
            yield break;

        if (change.IsUp)
        {
            yield return LeagueManager.Instance.PlaySpecialPerformance(change.Now.LeagueId, change.Now.Point);
            if (change.Items.Exists(item => item.Tag == EnumAddType.LeagueReach))
                yield return SpecialPerformanceManager.Instance.ShowLeagueUpItemGet(change.Items, change.Now.LeagueId);
        }
        else if (change.Now.LeagueId < change.Former.LeagueId)
        {
            yield return HomeDialogManager.Instance.ShowRankDownDialog(change.Now.LeagueId);
        }
    }

    /// <summary>What a result has made of the player.</summary>
    private sealed record RankData(DisplayData Former, DisplayData Now, List<ItemModel> Items)
    {
        public bool IsUp => Former.LeagueId < Now.LeagueId;
    }
}
