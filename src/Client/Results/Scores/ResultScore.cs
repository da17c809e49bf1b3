/*
 * Fills the board after a league battle with three rows of points, their total beside the league's
 * emblem, and two places for rewards. Init has to run before Play of the base class, which counts
 * the points and then plays the rewards through ShowMore, or jumps to FinishMore on a tap. Rewards
 * go through RevealNext, which takes the first hidden place, so the order of calls decides where
 * each one lands. Gold under a boost goes to the last place instead and brings up the boost plate.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Points and rewards of a league battle.</summary>
public sealed class ResultScore : ResultScoreBase
{
    /// <summary>So many card packs can wait to be opened.</summary>
    private const int MostPacks = 5;

    /// <summary>
    /// The key of the state that the plate starts in, used again by FinishMore, so both must keep
    /// the same text.
    /// </summary>
    private const string BoostIn = "in01 0";

    /// <summary>
    /// In the order of the arguments to Points.Init. Init and LeaveOutFirstTower also reach rows 2
    /// and 1 by index, so a new row in between would shift them.
    /// </summary>
    private readonly ResultPoint[] _points = [new(Words.Of("バトル")), new(Words.Of("さいしょのタワー")), new(Words.Of("れんしょう"))];
    private readonly ResultRewards _rewards = new(places: 2);
    private readonly Animator _boostAnimator = new() { States = new AnimatorStates { Start = BoostIn, [BoostIn] = Motions.Grow(0.4f) } };
    private readonly ResultPlate _goldBoost;
    private readonly LeagueEmblem _league = new(size: 80);

    public ResultScore()
    {
        var total = new ResultTotal(_league);
        Points = new PointAnimation(_points, total.Point, total.Animator);
        _goldBoost = new ResultPlate("ゴールドアップ！")
        {
            Anchor = Anchor.UpperRight, X = 24, Y = 52, IsOutsideLayout = true, With = [_boostAnimator],
        };
        _rewards.Add(_goldBoost);
        Parts = [Rows(_points), total, _rewards];
    }

    /// <summary>
    /// Set in the constructor after the base constructor has run, which is early enough because the
    /// base class first reads it in Play.
    /// </summary>
    private protected override PointAnimation Points { get; }

    /// <summary>The day's gold has the last place while there is a boost. All else takes the first one that is free.</summary>
    private ResultItem Gold => _rewards.Places[^1];

    public void Init(
        TimelinePlayer director, WinState battleResult, LeagueResultData? leagueInfo, List<ItemModel>? rewardItems,
        MastersRewardGoldInfo? mastersRewardGoldInfo = null, MastersLoseBonusData? mastersLoseBonusData = null)
    {
        // Has to come before anything is revealed, since RevealNext goes by which places are
        // hidden.
        _rewards.Init();
        _goldBoost.IsShown = false;
        Bind(director);
        // The sum is made before ?? applies: 30 and -5 give 25, while a missing leagueInfo makes
        // the whole sum null and so 0.
        Points.Init(
            leagueInfo?.BasePoint + leagueInfo?.DiffPoint ?? 0,
            leagueInfo?.FirstTowerBreakPoint ?? 0, leagueInfo?.WinSteakPoint ?? 0);
        // The pattern fails for null as well as for zero, so the row for a run of wins is hidden
        // in both cases.
        _points[2].IsShown = leagueInfo is { WinSteakPoint: > 0 };
        var league = DataManager.GetMstLeagueRecord(leagueInfo?.NewLeagueId ?? 0);
        _league.IsShown = league is not null;
        _league.Show(league);
        if (rewardItems is not null)
            ShowRewards(rewardItems, mastersRewardGoldInfo, mastersLoseBonusData);
        // Runs after ShowRewards so that the notice takes the next free place. It needs a win,
        // five unopened packs and no pack among the rewards; a null list counts as no pack.
        if (battleResult == WinState.Win && IsFullOfPacks && rewardItems?.Exists(IsPack) != true)
            RevealNext().LimitCardPack();
    }

    /// <summary>The first battle gives nothing for it, which would look like a mistake to whoever felled it.</summary>
    public void LeaveOutFirstTower() => _points[1].IsShown = false;

    private protected override IEnumerator ShowMore() => _rewards.Play();

    private protected override void FinishMore()
    {
        _rewards.Finish();
        _boostAnimator.Play(BoostIn, 1);
    }

    /// <summary>
    /// With no user or no list of packs the count is null, which does not equal 5, so the answer is
    /// false.
    /// </summary>
    private static bool IsFullOfPacks =>
        DataManager.Instance.User?.CardPacks?.Count(pack => pack.State != EnumCardPackState.Opened) == MostPacks;

    private static bool IsPack(ItemModel item) =>
        item is { Tag: EnumAddType.BattleReward, ItemType: MstItemTypeEnum.CARDPACK };

    private static bool IsGold(ItemModel item) =>
        item is { ItemType: MstItemTypeEnum.ITEM, ItemId: (int)MstItemEnum.GOLD or (int)MstItemEnum.FREEGOLD };

    private static ResultItem Reveal(ResultItem place)
    {
        place.IsShown = true;
        return place;
    }

    /// <summary>
    /// Once every place is shown, the first one is handed out again and takes the new content.
    /// </summary>
    private ResultItem RevealNext() => Reveal(_rewards.Places.FirstOrDefault(place => !place.IsShown, _rewards.Places[0]));

    /// <summary>What a boost of these days pays; without one gold is a reward like others.</summary>
    private static MstLeagueBattleRewardBaseRecord? FindGoldRule()
    {
        if (!ResultScene.IsOverBattle)
            return ResultDebug.Instance.GetGoldRule();

        // Rows are compared in UTC with the last login, not with the present time. Start belongs
        // to the span and End does not, so two rows that meet never both match.
        var login = DataManager.Instance.LastLoginTime.UtcDateTime;
        return MasterdataManager.All<MstLeagueBattleRewardBaseRecord>()
            .FirstOrDefault(row => row.Start <= login && login < row.End && row.IsDefault == 0);
    }

    private void ShowRewards(List<ItemModel> rewardItems, MastersRewardGoldInfo? goldInfo, MastersLoseBonusData? loseBonus)
    {
        var rule = FindGoldRule();
        foreach (var item in rewardItems.Where(item => item is { ItemId: > 0, Tag: EnumAddType.BattleReward }))
        {
            // Takes the first gold item under a boost. With 1000 a day and 300 remaining it shows
            // 700 of 1000. Clearing goldInfo afterwards sends any further gold to RevealNext as a
            // plain count.
            if (rule is not null && goldInfo is not null && IsGold(item))
            {
                ShowGold(item, rule.WinGoldPerDay - goldInfo.RemainingGold, rule);
                goldInfo = null;
            }
            else if (item.ItemType == MstItemTypeEnum.CARDPACK && loseBonus?.CardPackId == item.ItemId)
            {
                // With a limit of 3 and 1 still to get, this shows 2 of 3. Clearing loseBonus lets
                // a second pack with the same id fall through to SetDefault.
                RevealNext().SetLimit(item, (int)(loseBonus.LimitPerDay - loseBonus.GettableCount), (int)loseBonus.LimitPerDay);
                loseBonus = null;
            }
            else if (item.ItemType == MstItemTypeEnum.CARDPACK)
            {
                RevealNext().SetDefault(item);
            }
            else
            {
                RevealNext().SetCount(item);
            }
        }

        // The player has already had all the gold of this day.
        if (rule is not null && !Gold.IsShown && DataManager.Instance.MastersRewardGoldInfo is { AlreadyLimit: true })
        {
            // No gold came with this battle, so an item is made up with the full daily amount, and
            // current equals the limit.
            ShowGold(
                new() { ItemId = (int)MstItemEnum.GOLD, ItemType = MstItemTypeEnum.ITEM, ItemCount = rule.WinGoldPerDay },
                rule.WinGoldPerDay, rule);
        }
    }

    private void ShowGold(ItemModel item, int current, MstLeagueBattleRewardBaseRecord rule)
    {
        _goldBoost.IsShown = true;
        Reveal(Gold).SetLimit(item, current, rule.WinGoldPerDay);
    }
}
