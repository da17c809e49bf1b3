/*
 * Shows the season's trophies in pages of four and opens at the one that the team is after. Init
 * gathers the records, the id of the current challenge, the statuses and the points, and only then
 * hands OnChangePage to the scroller, because that method reads these fields. For each page
 * OnChangePage fills the places and gives each an action from OpenRewardDialog. That action opens
 * the window with the contents of the reward's card pack.
 */
using System.Globalization;
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.UserTeam;
using static Qel.Client.App.TeamTrophyListItem;

namespace Qel.Client.App;

/// <summary>The trophies of the season: which ones the team has won, which one is next, and what each holds.</summary>
public sealed partial class TeamTrophyManager : DialogContents
{
    private const int ItemMaxPerPage = 4;

    private List<MstTrophyRecord> _trophyRecords = [];
    /// <summary>
    /// Runs parallel to _trophyRecords: the same index means the same trophy. It is null until Init
    /// has found records.
    /// </summary>
    private List<ChallengeStatus>? _statuses;
    private TrophyData? _currentTrophy;
    private int _totalPoint;
    /// <summary>
    /// As in CreateChallengeStatusList: 0 if all are won, less than 0 if it isn't known.
    /// </summary>
    private long _challengeTrophyId;

    /// <param name="trophyData">How the team stands.</param>
    public void Init(TrophyData? trophyData)
    {
        _currentTrophy = trophyData;
        _trophyRecords = TeamUtility.GetSeasonTrophyRecords(TeamUtility.GetCurrentTrophySeasonRecord()) ?? [];
        if (_trophyRecords.Count == 0)
        {
            // Without records there are no pages and no callback, so nothing reads the statuses.
            _listScroller.Init(0, null);
            return;
        }

        _challengeTrophyId = TeamUtility.GetCurrentChallengeTrophyId(_currentTrophy, _trophyRecords);
        _statuses = CreateChallengeStatusList(_trophyRecords, _challengeTrophyId);
        // The points of the trophy that the team holds plus those gained since: 3000 and 250 make
        // 3250. Without data both parts count as 0.
        _totalPoint = (MasterdataManager.Get<MstTrophyRecord>(_currentTrophy?.TrohpyID ?? 0)?.Point ?? 0)
            + (_currentTrophy?.DispPoint ?? 0);
        _point.Text = string.Create(CultureInfo.InvariantCulture, $"{_totalPoint}pt");
        // Rounds up, so that a page that isn't full counts too: 9 trophies give (9 + 3) / 4 = 3
        // pages.
        var pages = (_trophyRecords.Count + ItemMaxPerPage - 1) / ItemMaxPerPage;
        // The last argument is the page to begin with: the last if all are won, the first if the
        // challenge isn't known, else the one that holds it. A trophy at index 5 is on page 5 / 4
        // = 1, the second.
        _listScroller.Init(pages, OnChangePage, _challengeTrophyId switch
        {
            0 => pages - 1,
            < 0 => 0,
            _ => Math.Max(0, _trophyRecords.FindIndex(trophy => trophy.Id == _challengeTrophyId)) / ItemMaxPerPage,
        });
    }

    /// <param name="nowId">The trophy that the team is after; 0 if it has them all, less if that isn't known.</param>
    /// <param name="records">The easiest first.</param>
    public static List<ChallengeStatus>? CreateChallengeStatusList(List<MstTrophyRecord>? records, long nowId)
    {
        if (records is null or [])
            return null;

        // Stays -1 for an id of 0 and for one that isn't among the records. Unless the id is
        // negative, all then count as finished.
        var now = nowId > 0 ? records.FindIndex(trophy => trophy.Id == nowId) : -1;
        // With the ids 11, 12 and 13 and a nowId of 12, now is 1 and the result is Finished,
        // Current, Begin. This holds only if the records are in order, as each one before the
        // current counts as won.
        return [.. records.Select((_, index) => nowId < 0 ? ChallengeStatus.Begin
            : now < 0 || index < now ? ChallengeStatus.Finished
            : index == now ? ChallengeStatus.Current
            : ChallengeStatus.Begin)];
    }

    public void OnChangePage(int pageIndex)
    {
        for (var place = 0; place < ItemMaxPerPage; place++)
        {
            // Place 2 of page 1 holds the record at 1 * 4 + 2 = 6. If there are just six records,
            // that place is hidden.
            var (row, index) = (_itemList[place], pageIndex * ItemMaxPerPage + place);
            row.IsShown = index < _trophyRecords.Count;
            if (!row.IsShown)
                continue;

            var trophy = _trophyRecords[index];
            row.Initialize(trophy, _statuses![index], trophy.Id == _challengeTrophyId); // there is one for each
            // Opens nothing yet: the call looks up the reward and returns the action for the
            // button.
            row.OnClick = OpenRewardDialog(trophy);
        }
    }

    /// <summary>What shows the reward; nothing happens if it isn't a pack that players of this league know.</summary>
    public Action OpenRewardDialog(MstTrophyRecord trophy)
    {
        var reward = MasterdataManager.Get<MstTrophyRewardRecord>(trophy.RewardId);
        var pack = reward is { ItemType: (long)MstItemTypeEnum.AUTOCARDPACK }
            ? ShopDataSingleton.GetCardPackData(reward.ItemId)
            : null;
        return () =>
        {
            if (pack is not null)
                this.OpenTeamWindow(new(MstMessageEnum.Message_00221, Describe));
        };

        // Runs when the window asks for its contents, so _totalPoint is read then and not when the
        // page was filled.
        CardPackDialog Describe()
        {
            var contents = new CardPackDialog();
            contents.Init(trophy, pack, _totalPoint);
            return contents;
        }
    }
}
