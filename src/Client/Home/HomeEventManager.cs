using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Keeps what happens to the player elsewhere until home can show it.</summary>
public sealed class HomeEventManager : Singleton<HomeEventManager>
{
    private readonly Queue<Func<IEnumerator>> _leagueChanges = [];
    private RankData? _rankData;
    private MastersThreeBonusData? _formerThreeBonus;

    /// <summary>The points before the last result, until home has shown the change.</summary>
    public long RankDataPrevPoint => _rankData?.PrevPoint ?? UserDataSingleton.Instance.userData.Point;

    /// <summary>The player hasn't seen yet that he has got into a higher league.</summary>
    public bool RankLeagueUp { get; private set; }

    /// <summary>The way to the pack for three wins, as it was before the last result.</summary>
    public MastersThreeBonusData? ThreeBonusDataPrev => _formerThreeBonus ?? DataManager.Instance.MastersThreeBonusData;

    /// <param name="src">The player before a result.</param>
    /// <param name="dst">And after it.</param>
    /// <param name="unlockCardIdList">Cards that can be had from now on.</param>
    /// <param name="itemModelList">What the player got.</param>
    public void AddRequestPlayLeagueUpDownAnimation(
        DisplayData? src, DisplayData? dst, IReadOnlyList<long>? unlockCardIdList, IReadOnlyList<ItemModel>? itemModelList)
    {
        if (src is null || dst is null)
            return;

        _rankData = new RankData(src.Point, dst.Point);
        RankLeagueUp = src.LeagueId < dst.LeagueId;
        DataManager.Instance.UnlockCardIdList = [.. unlockCardIdList ?? []];
        _leagueChanges.Enqueue(() => PlayRankUpAnimation(src.LeagueId, dst.LeagueId, dst.Point, itemModelList ?? []));
        if (DataManager.Instance.RankIsFirstReach)
            AttributionUtil.EventTrackingMastersLeagueReach(dst.LeagueId);
    }

    public void SaveThreeBonusData(MastersThreeBonusData? src) => _formerThreeBonus = src ?? _formerThreeBonus;

    /// <summary>Shows all that waits. What arrives meanwhile is shown, too.</summary>
    public IEnumerator Execute()
    {
        if (_rankData is { } points)
        {
            yield return LeagueManager.Instance.MoveTower(points.NextPoint, 1, performance: true);
            _rankData = _rankData == points ? null : _rankData;
        }

        yield return ExecuteLeagueUpDownAnimation();
    }

    public IEnumerator ExecuteLeagueUpDownAnimation()
    {
        while (_leagueChanges.TryDequeue(out var change))
        {
            yield return change();
            RankLeagueUp = _leagueChanges.Count > 0;
        }
    }

    private static IEnumerator PlayRankUpAnimation(long former, long league, long points, IReadOnlyList<ItemModel> items)
    {
        if (league > 0 && league > former)
            yield return LeagueManager.Instance.PlaySpecialPerformance(league, points);
        else if (league > 0 && league < former)
            yield return HomeDialogManager.Instance.ShowRankDownDialog(league);
    }

    private sealed record RankData(long PrevPoint, long NextPoint);
}
