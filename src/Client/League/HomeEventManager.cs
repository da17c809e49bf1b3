using System.Globalization;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Keeps what happens to the player elsewhere until home can show it.</summary>
public sealed class HomeEventManager : Singleton<HomeEventManager>
{
    private const string UnseenLeagueUpKey = "App.Home.UnseenLeagueUp";

    private readonly Queue<RankData> _leagueChanges = [];
    private readonly List<int> _newCardPacks = [];
    private RankData? _rankData;
    private MastersThreeBonusData? _threeBonusData;

    /// <summary>The points before the last result, until home has shown the change.</summary>
    public long RankDataPrevPoint => _rankData?.Former.Point ?? UserDataSingleton.Instance.userData.Point;

    /// <summary>The player hasn't seen yet that he has got into a higher league.</summary>
    public bool RankLeagueUp { get; private set; }

    /// <summary>The program ended before home had shown it.</summary>
    public bool IsLeagueUpLost => _leagueChanges.Count == 0 && Config.Prefs.GetString(UnseenLeagueUpKey) == Player;

    /// <summary>The wins that count towards a pack, as the player has seen them last.</summary>
    public MastersThreeBonusData? ThreeBonusDataPrev => _threeBonusData ?? DataManager.Instance.MastersThreeBonusData;

    private static string Player => string.Create(CultureInfo.InvariantCulture, $"{UserDataSingleton.Instance.userData.UserId}");

    /// <summary>Begins with nothing to show, and hears from now on what league battles bring.</summary>
    public void Follow(DataManager data)
    {
        Forget();
        data.PlayerChanging += Forget;
        data.CardPacksChanging += AddRequestPlayCardPackGetAnimation;
        data.LeagueResultComing += result =>
        {
            if (result.UpdatedUserData is not { } update)
                return;

            AddRequestPlayLeagueUpDownAnimation(data.User?.DisplayData, update.DisplayData, result.UnlockCardIdList, result.RewardItems);
            if (result.MastersThreeBonusData?.BattleCount != data.MastersThreeBonusData?.BattleCount)
                SaveThreeBonusData(data.MastersThreeBonusData);
        };
    }

    /// <summary>Home begins with these wins when it shows what has come since.</summary>
    public void SaveThreeBonusData(MastersThreeBonusData? src) => _threeBonusData = src ?? _threeBonusData;

    /// <param name="src">The player before a result.</param>
    /// <param name="dst">And after it.</param>
    /// <param name="unlockCardIdList">Cards that can be had from now on. Those of the new league are shown with it, others later.</param>
    /// <param name="itemModelList">What the player got.</param>
    public void AddRequestPlayLeagueUpDownAnimation(
        DisplayData? src, DisplayData? dst, IReadOnlyCollection<long>? unlockCardIdList, IReadOnlyCollection<ItemModel>? itemModelList)
    {
        if (src is null || dst is null)
            return;

        var cards = (unlockCardIdList ?? []).ToLookup(id => MasterdataManager.Get<MstCardRecord>(id)?.ReleaseRank == dst.LeagueId);
        _rankData = new RankData(src, dst, [.. cards[true]], [.. itemModelList ?? []]);
        _leagueChanges.Enqueue(_rankData);
        SetLeagueUp(_rankData.IsUp);
        DataManager.Instance.UnlockCardIdList = [.. cards[false]];
        if (DataManager.Instance.RankIsFirstReach)
            AttributionUtil.EventTrackingMastersLeagueReach(dst.LeagueId);
    }

    /// <summary>Packs that lie in places which were free until now.</summary>
    public void AddRequestPlayCardPackGetAnimation(CardPackDataModel[]? src, CardPackDataModel[]? dst)
    {
        if (src is not null && dst is not null)
            _newCardPacks.AddRange(SlotsOf(dst).Except(SlotsOf(src)).Except(_newCardPacks));
    }

    /// <summary>The pack in that place hasn't come yet in front of the player.</summary>
    public bool GetRequestPlayCardPackGetAnimation(int slotId) => _newCardPacks.Contains(slotId);

    /// <summary>Shows all that waits, and what comes meanwhile.</summary>
    public IEnumerator Execute()
    {
        if (_rankData is { } last)
        {
            yield return LeagueManager.Instance.MoveTower(last.Now.Point, 1, performance: true);
            _rankData = _rankData == last ? null : _rankData;
        }

        yield return ExecuteLeagueUpDownAnimation();
        CardPackListManager.Instance.BoostChangeNum();
        yield return PlayCardPackGetAnimation();
        LeagueManager.Instance.ChangeGymMode(!TutorialManager.IsFinishedAllGym());
        if (_threeBonusData is not null)
            LeagueManager.Instance.SetBonusCounter(DataManager.Instance.MastersThreeBonusData, appearFlag: true);
        _threeBonusData = null;
        yield return HomeDramaManager.CheckPlayCardPackDrama();
    }

    public IEnumerator ExecuteLeagueUpDownAnimation()
    {
        while (_leagueChanges.TryDequeue(out var change))
        {
            yield return PlayRankUpAnimation(change);
            SetLeagueUp(_leagueChanges.Any(next => next.IsUp));
        }
    }

    private void Forget()
    {
        (_rankData, _threeBonusData, RankLeagueUp) = (null, null, false);
        _leagueChanges.Clear();
        _newCardPacks.Clear();
    }

    private void SetLeagueUp(bool isUp)
    {
        RankLeagueUp = isUp;
        Config.Prefs.SetString(UnseenLeagueUpKey, isUp ? Player : "");
        Config.Prefs.Save();
    }

    private static IEnumerable<int> SlotsOf(CardPackDataModel[] packs) =>
        packs.Where(pack => pack is { MstData.PackId: > 0, State: not EnumCardPackState.Opened }).Select(pack => pack.SlotId);

    /// <summary>They come one after another.</summary>
    private IEnumerator PlayCardPackGetAnimation()
    {
        while (_newCardPacks.Count > 0)
        {
            yield return CardPackListManager.Instance.Aniamte(_newCardPacks[0]);
            _newCardPacks.RemoveAt(0);
        }
    }

    private static IEnumerator PlayRankUpAnimation(RankData change)
    {
        if (change.Now.LeagueId <= 0)
            yield break;

        if (change.IsUp)
        {
            yield return LeagueManager.Instance.PlaySpecialPerformance(change.Now.LeagueId, change.Now.Point);
            if (change.Cards.Count > 0)
                yield return HomeDialogManager.Instance.ShowCardUnlockDialog(change.Cards);
            if (change.Items.Exists(item => item.Tag == EnumAddType.LeagueReach))
                yield return SpecialPerformanceManager.Instance.ShowLeagueUpItemGet(change.Items, change.Now.LeagueId);
        }
        else if (change.Now.LeagueId < change.Former.LeagueId)
        {
            yield return HomeDialogManager.Instance.ShowRankDownDialog(change.Now.LeagueId);
        }
    }

    /// <summary>What a result has made of the player.</summary>
    private sealed record RankData(DisplayData Former, DisplayData Now, List<long> Cards, List<ItemModel> Items)
    {
        public bool IsUp => Former.LeagueId < Now.LeagueId;
    }
}
