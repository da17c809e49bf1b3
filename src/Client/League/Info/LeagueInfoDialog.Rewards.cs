/*
 * Fills the reward sections whenever ChangeLeague has set another league. ShowRewards reads the
 * time once, picks the master rows valid at that moment and hands them to one method for each
 * section, which also hides its section when nothing is to be had. Reach and season rewards are
 * looked up by _currentLeagueId, while battle packs and win gold depend on the time alone.
 */
using System.Globalization;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>What a league pays.</summary>
public sealed partial class LeagueInfoDialog
{
    /// <summary>Tells what a pack holds in the league that shows, as far as that is known.</summary>
    public void OnTapCardPack(int cardPackId)
    {
        var pack = DataManager.Instance.DisplayCardPackMstData
            ?.FirstOrDefault(data => data.PackId == cardPackId && data.LeagueId == _currentLeagueId);
        // Without a matching row the dialog still opens, with a record that carries nothing but
        // the pack's id.
        CardPackDialog.Open(contents => contents.Init(pack ?? new CardPackMstData { PackId = cardPackId }));
    }

    private void ShowRewards()
    {
        var now = Now;
        // The start belongs to the span and the end doesn't, so of two rows that adjoin only the
        // later one counts at the moment of change.
        var boosts = MasterdataManager.All<MstLeagueBattleRewardBaseRecord>().Where(row => row.Start <= now && now < row.End).ToArray();
        // A row that isn't the default goes first. If there is none, the default row still gives
        // the battle packs, but win gold gets 0 and its section hides.
        var boost = Array.Find(boosts, row => row.IsDefault == 0);
        ShowReachRewards();
        ShowBattleRewards(boost ?? boosts.FirstOrDefault());
        ShowSeasonRewards(MasterdataManager.All<MstLeagueSeasonBaseRecord>().FirstOrDefault(row => row.Start <= now && now < row.End));
        ShowWinGold(boost?.WinGold ?? 0, boost?.WinGoldPerDay ?? 0);
    }

    private void ShowReachRewards()
    {
        var rewards = MasterdataManager.All<MstLeagueReachRewardRecord>().Where(row => row.LeagueId == _currentLeagueId).ToArray();
        _reachRewardList.Show(rewards, (cell, reward) => cell.Init((MstItemTypeEnum)reward.Type, reward.ItemId, reward.Val));
        _reachRewards.IsShown = _reachRewardList.IsShown;
    }

    private void ShowBattleRewards(MstLeagueBattleRewardBaseRecord? rewardBase)
    {
        // PackIds is a list with commas: "3,5" in one box and "5,8" in another give 3, 5 and 8.
        // Empty entries are skipped, and one that isn't a number throws.
        var packs = MasterdataManager.All<MstLeagueBattleRewardboxRecord>()
            .Where(box => box.RewardBaseId == rewardBase?.Id)
            .SelectMany(box => (box.PackIds ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries))
            .Select(pack => int.Parse(pack, CultureInfo.InvariantCulture)).Distinct().ToArray();
        _battleRewardList.Show(packs, (cell, pack) => cell.Show(MstItemTypeEnum.CARDPACK, pack, 1));
        _battleRewards.IsShown = _battleRewardList.IsShown;
    }

    private void ShowSeasonRewards(MstLeagueSeasonBaseRecord? season)
    {
        // A lookup gives an empty sequence for a type that is missing, so both lists can be filled
        // without a check. Rows of other types aren't shown.
        var rewards = MasterdataManager.All<MstLeagueSeasonRewardRecord>()
            .Where(row => row.Id == season?.Id && row.LeagueId == _currentLeagueId).ToLookup(row => (MstItemTypeEnum)row.Type);
        _seasonRewardTreasureList.Show(
            rewards[MstItemTypeEnum.AUTOCARDPACK].ToArray(),
            (cell, reward) => cell.Show(MstItemTypeEnum.AUTOCARDPACK, (int)reward.ItemId, reward.Val));
        _seasonRewardItemList.Show(
            rewards[MstItemTypeEnum.ITEM].ToArray(),
            (cell, reward) => cell.Init(MstItemTypeEnum.ITEM, reward.ItemId, reward.Val));
        _seasonRewards.IsShown = _seasonRewardTreasureList.IsShown || _seasonRewardItemList.IsShown;
    }

    /// <summary>Only in some weeks every win pays.</summary>
    private void ShowWinGold(int gold, int perDay)
    {
        // The check also keeps the division below from dividing by zero.
        _winGold.IsShown = gold > 0 && perDay > 0;
        if (!_winGold.IsShown)
            return;

        _winGoldNum.Text = gold.ToString(CultureInfo.InvariantCulture);
        // The number of paying wins in a day, rounded down: 500 a day at 50 for a win gives x10,
        // and so does 520.
        _winGoldPerDay.Text = string.Create(
            CultureInfo.InvariantCulture, $"(x{perDay / gold}{Message.Get(MstMessageEnum.LeagueInfoDialogPerDay)}");
    }
}
