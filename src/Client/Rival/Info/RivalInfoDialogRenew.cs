/*
 * Fills a dialog of four tabs from master data and from what the caller passes to Init. Init
 * stores the player's arena and places, writes the rules tab once and opens the first tab.
 * SelectTab and the slide buttons both end in ShowArena, which redraws the rewards of
 * _currentArenaId for whichever reward tab is open. Init has to run before the other calls, since
 * the reward tabs compare the shown arena with the stored one to decide whether to mark the
 * player's place.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Explains the rivals' league: how it goes, by which rules, and what each arena has to give.</summary>
public sealed partial class RivalInfoDialogRenew : DialogContents
{
    /// <summary>
    /// The last place that has a row. ShowPlaces drops rewards beyond it, and both arrays of reward
    /// rows need at least this many entries.
    /// </summary>
    private const int Places = 8;

    private Tab _currentTab;
    /// <summary>
    /// The arena on display. The slide buttons change it and switching tabs keeps it, while
    /// _userArenaId stays as Init set it.
    /// </summary>
    private MstRivalGroupEnum _currentArenaId;
    private MstRivalGroupEnum _userArenaId;
    private InitParamCurrentRankOrder _currentRankOrder;

    /// <summary>
    /// The values serve as indexes into _tabRefs, so their order has to match the order of that
    /// array.
    /// </summary>
    public enum Tab
    {
        HowTo,
        Base,
        Arena,
        Season,
    }

    public void Init(InitParam param)
    {
        // These three are stored before SelectTab at the end, because ShowArena reads them as soon
        // as a reward tab opens.
        _userArenaId = param.Group;
        _currentArenaId = param.Group;
        _currentRankOrder = param.CurrentRankOrder;
        // Only the button goes away. Which page opens is still up to InitialTab.
        _tabRefs[(int)Tab.HowTo].SelectBtn.IsShown = param.HowTo.ShowHowTo;
        for (var i = 0; i < _howToRefs.Length; i++)
        {
            // A picture that is already there is kept, so a second Init loads only what is still
            // missing. Index 0 asks for Tutorial_Rival_01.
            if (_howToRefs[i].Sprite is null)
            {
                SpriteManager.GetSprite(
                    string.Create(CultureInfo.InvariantCulture, $"2D/Tutorial/Tutorial_Rival_0{i + 1}"),
                    _howToRefs[i].Reveal);
            }
        }

        ShowBase(param.Base);
        SelectTab(param.InitialTab);
    }

    public void SelectTab(Tab tab)
    {
        foreach (var each in _tabRefs)
        {
            each.Root.IsShown = each.TabType == tab;
            // Each change of tab starts all pages at the top. This must come before ShowArena,
            // which may move the arena page on to the player's place.
            each.ScrollRect.VerticalPosition = 1;
            each.SelectBtn.Look = each.TabType == tab ? ButtonLook.Gold : ButtonLook.Milk;
        }

        // Sliding between arenas only has a meaning on the two reward tabs.
        _slideRoot.IsShown = tab is Tab.Arena or Tab.Season;
        _currentTab = tab;
        ShowArena();
    }

    public void OnClickTabHowTo() => SelectTab(Tab.HowTo);

    public void OnClickTabBase() => SelectTab(Tab.Base);

    public void OnClickTabArena() => SelectTab(Tab.Arena);

    public void OnClickTabSeason() => SelectTab(Tab.Season);

    /// <summary>To the next stronger arena.</summary>
    public void OnClickSlideRight() =>
        Slide(_currentArenaId is > MstRivalGroupEnum.GROUP_KING and <= MstRivalGroupEnum.GROUP_BISHOP
            ? _currentArenaId - 1
            : MstRivalGroupEnum.GROUP_BISHOP);

    /// <summary>
    /// Steps the other way, towards GROUP_BISHOP, and stays there once reached. Any value outside
    /// the range also lands on GROUP_BISHOP.
    /// </summary>
    public void OnClickSlideLeft() =>
        Slide(_currentArenaId is >= MstRivalGroupEnum.GROUP_KING and < MstRivalGroupEnum.GROUP_BISHOP
            ? _currentArenaId + 1
            : MstRivalGroupEnum.GROUP_BISHOP);

    private void Slide(MstRivalGroupEnum group)
    {
        _currentArenaId = group;
        ShowArena();
    }

    private void ShowBase(InitParamBase param)
    {
        _baseInfoRef.ArenaOpenPeriod.Text = Message.Get(MstMessageEnum.RivalDialogInfoArenaPeriod, RivalManager.SeasonDayCount);
        // Adding 24 before the remainder keeps the length right when battles run past midnight:
        // open at 20 and close at 2 gives (2 - 20 + 24) % 24 = 6 hours, and 8 to 22 gives 38 % 24
        // = 14.
        _baseInfoRef.BattleOpenHour.Text = Message.Get(
            MstMessageEnum.RivalDialogInfoBattleOpenHour, (param.BattleCloseHour - param.BattleOpenHour + 24) % 24);
        // A group's id is also the index of its label, so groups with an id past the last label
        // are left out.
        foreach (var group in MasterdataManager.All<MstRivalGroupRecord>().Where(group => group.Id < _baseInfoRef.RankOrders.Length))
        {
            // An upper limit below 1 means that the group is open at its end, so the text names
            // the place it starts from. Otherwise the text names only the limit.
            _baseInfoRef.RankOrders[group.Id].Text = group.MlOrderTo < 1
                ? Message.Get(MstMessageEnum.RivalDialogRankOrderThreFrom, group.MlOrderFrom)
                : Message.Get(MstMessageEnum.RivalDialogRankOrderThreTo, group.MlOrderTo);
        }

        // Days count from 1 and the day panels from 0, so day 1 fills DayInfos[0]. Days outside
        // the season are dropped before they can become a bad index.
        foreach (var day in param.Rules.Where(day => day.Days is >= 1 and <= RivalManager.SeasonDayCount))
        {
            _baseInfoRef.DayInfos[day.Days - 1].Init(
                day.Days, day.BattleRuleId, (MstRivalRuleIconEnum)day.MainRuleIconId,
                (MstRivalRuleIconEnum)day.SubRuleIconId, day.MapId, day.DeckRuleId);
        }
        ShowScores(param.ScoreRule);
    }

    /// <summary>Times only show if there is a line for each.</summary>
    private void ShowScores(MstRivalScoreRuleEnum scoreRule)
    {
        // Without a record for this rule the four labels keep the text they had.
        if (MasterdataManager.Get<MstRivalScoreRuleRecord>((long)scoreRule) is { } rule)
        {
            var scores = new[]
            {
                (_baseInfoRef.ScoreWin, rule.Win), (_baseInfoRef.ScoreDraw, rule.Draw),
                (_baseInfoRef.ScoreLose, rule.Lose), (_baseInfoRef.ScoreFirstTower, rule.FirstTower),
            };
            foreach (var (text, score) in scores)
                text.Text = score.ToString(CultureInfo.InvariantCulture);
        }

        // Several rows share the id of one score rule, one for each time limit. Sorting by the
        // limit puts the shortest on the first line.
        var times = MasterdataManager.All<MstRivalScoreTimeRuleRecord>()
            .Where(row => row.Id == (long)scoreRule)
            .OrderBy(row => row.TimeSecTo).ToArray();
        // With any other count the time labels stay untouched. ScoreTimeUntils is filled with the
        // same index, so it has to be at least as long as ScoreTimes.
        if (times.Length != _baseInfoRef.ScoreTimes.Length)
            return;

        for (var i = 0; i < times.Length; i++)
        {
            _baseInfoRef.ScoreTimeUntils[i].Text = Message.Get(MstMessageEnum.RivalDialogTimeScore, times[i].TimeSecTo);
            _baseInfoRef.ScoreTimes[i].Text = times[i].Score.ToString(CultureInfo.InvariantCulture);
        }
    }

    /// <summary>Both tabs of rewards show the same arena.</summary>
    private void ShowArena()
    {
        // SelectTab calls this for any tab. On the other two there is nothing to draw, and the
        // arena chosen before is kept for later.
        if (_currentTab is not (Tab.Arena or Tab.Season))
            return;

        // Each end of the range hides the button that would lead beyond it.
        _slideBtnRight.IsShown = _currentArenaId != MstRivalGroupEnum.GROUP_KING;
        _slideBtnLeft.IsShown = _currentArenaId != MstRivalGroupEnum.GROUP_BISHOP;
        _arenaName.Text = RivalUtil.GetArenaTitle(_currentArenaId);
        _arenaName.Color = RivalColorManager.GetRivalTextColor(_currentArenaId);
        // The player's place is marked only if the caller asked for it and the arena on display is
        // his own, since his place says nothing about other arenas.
        var isOwn = _currentRankOrder.NeedCurrent && _currentArenaId == _userArenaId;
        if (_currentTab == Tab.Arena)
        {
            // The index is the number of wins itself, so the first entry is for a day with none.
            for (var wins = 0; wins < _arenaDailyRewards.Length; wins++)
                _arenaDailyRewards[wins].Init(wins, _currentArenaId);
            // The query runs only when ShowPlaces loops over it. One arena has many rows, one for
            // each reward of each place.
            var ofArena = MasterdataManager.All<MstRivalRankingRewardRecord>()
                .Where(row => row.Id == (long)_currentArenaId)
                .Select(row => (row.Order, row.RewardNumber, row.ItemId, row.ItemVal));
            ShowPlaces(_rankOrderRewardsArena, _arenaLocator, isOwn, _currentRankOrder.ArenaRankOrder, ofArena);
            // Replaces the scroll position that SelectTab set, also when the player slides back to
            // his own arena.
            if (isOwn)
                _tabRefs[(int)Tab.Arena].ScrollRect.VerticalPosition = InitialScrollValueWithNowRank;
            return;
        }

        var ofSeason = MasterdataManager.All<MstRivalSeasonRewardRecord>()
            .Where(row => row.Id == (long)_currentArenaId)
            .Select(row => (row.Order, row.RewardNumber, row.ItemId, row.ItemVal));
        ShowPlaces(_rankOrderRewardsSeason, _seasonLocator, isOwn, _currentRankOrder.SeasonRankOrder, ofSeason);
    }

    /// <summary>
    /// Shared by both reward tabs. It clears all rows, then fills them from rewards; a place with
    /// several rewards comes up several times with different numbers.
    /// </summary>
    private void ShowPlaces(
        RivalItemReward[] rows, Element locator, bool isOwn, int place,
        IEnumerable<(int Order, int Number, int Item, int Count)> rewards)
    {
        // There is a single marker for both tabs, so it is moved under the locator of the open one
        // and set to that locator's origin.
        _currentRankOrderReference.Root.IsShown = locator.IsShown = isOwn;
        if (isOwn)
        {
            _currentRankOrderReference.Show(Words.Of(_currentTab == Tab.Arena ? "グループの順位" : "グループの リーグ順位"), place);
            _currentRankOrderReference.Root.SceneObject.SetParent(locator.SceneObject);
            _currentRankOrderReference.Root.Rect.AnchoredPosition = Vector2.Zero;
        }

        // The rows are reused for each arena. Without clearing them first, a place with fewer
        // rewards would still show items of the arena before.
        foreach (var row in rows)
        {
            row.ClearRewards();
            row.SetActivePlayerFrame(false);
        }

        // Places and reward numbers both count from 1: order 3 with number 2 goes to rows[2], cell
        // 1. A player's place outside 1 to 8 matches no row, so no frame lights up.
        foreach (var (order, number, item, count) in rewards.Where(reward => reward.Order is >= 1 and <= Places))
        {
            rows[order - 1].SetRankOrder(order);
            rows[order - 1].SetReward(number - 1, (MstItemEnum)item, count);
            rows[order - 1].SetActivePlayerFrame(isOwn && order == place);
        }
    }

    /// <param name="InitialTab">Opens first.</param>
    /// <param name="Group">The arena that shows first.</param>
    /// <param name="HowTo">How the league goes.</param>
    /// <param name="Base">Its rules.</param>
    /// <param name="Arena">Rewards by the group's places.</param>
    /// <param name="Season">Those by the league's.</param>
    /// <param name="CurrentRankOrder">Where the player stands.</param>
    public readonly record struct InitParam(
        Tab InitialTab, MstRivalGroupEnum Group, InitParamHowTo HowTo, InitParamBase Base,
        InitParamArena Arena, InitParamSeason Season, InitParamCurrentRankOrder CurrentRankOrder);

    public readonly record struct InitParamHowTo(bool ShowHowTo);

    /// <summary>
    /// Rules may hold days outside the season, which ShowBase skips. BattleCloseHour may be lower
    /// than BattleOpenHour.
    /// </summary>
    public readonly record struct InitParamBase(
        DateTime ArenaStart, DateTime ArenaEnd, int BattleOpenHour, int BattleCloseHour,
        IReadOnlyList<MstRivalBattlesRuleDaysRecord> Rules, MstRivalScoreRuleEnum ScoreRule);

    public readonly record struct InitParamArena;

    public readonly record struct InitParamSeason(MstStadiumEnum Stadium);

    /// <param name="NeedCurrent">Show it.</param>
    /// <param name="ArenaRankOrder">The place in the group.</param>
    /// <param name="SeasonRankOrder">That by the league.</param>
    public readonly record struct InitParamCurrentRankOrder(bool NeedCurrent, int ArenaRankOrder, int SeasonRankOrder);
}
