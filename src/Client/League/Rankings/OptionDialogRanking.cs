/*
 * Runs the ranking dialog: Init takes the answers that are already there, works out the player's
 * own place and opens the first tab. OnChangeTab then leads either to the running season or to the
 * list of past ones. An answer that is held is shown at once, otherwise Ask fetches it, and both
 * ways end in ResponseCallback. That stores the answer under the current tab and fills the
 * matching list. The row callbacks read _currentTab, _responseList and _rankingList, so these must
 * be set before a grid gets its item count.
 */
using Qel.Shared.Protocol;
using Qel.Shared.Ranking;

namespace Qel.Client.App;

/// <summary>The ranking of the running season, from the top and around the player, and the best of past ones.</summary>
public sealed partial class OptionDialogRanking : DialogContents
{
    /// <summary>
    /// The ids also index _responseList and _rankingList and follow the order of the pages, so a
    /// change here has to be made in those places too.
    /// </summary>
    private const int TabId_All = 0;
    private const int TabId_Mine = 1;
    private const int TabId_Old = 2;
    private const int TabNum = 3;

    /// <summary>
    /// The answers by tab. A held one saves asking the server again; ShowSeasons empties the slot
    /// of the past.
    /// </summary>
    private readonly ProtocolCmdAppLeagueGetRankingDataResponse?[] _responseList = new ProtocolCmdAppLeagueGetRankingDataResponse?[TabNum];
    private readonly List<DisplayData>[] _rankingList = [[], [], []];
    private RankerRankingDisplayData[] _rankerDisplayDataList = [];
    private MstLeagueSeasonBaseRecord[] _oldSeasons = [];
    /// <summary>
    /// Starts at -1, which no tab has, so that the first change isn't taken for a second tap on the
    /// same tab.
    /// </summary>
    private int _currentTab = -1;
    /// <summary>
    /// The player's place, or 0 if he isn't among the orders of his own tab.
    /// </summary>
    private long _myOrder;
    /// <summary>
    /// The row of the player in the list around him, not his place: as the 6th entry with place 420
    /// he has 5 here.
    /// </summary>
    private int _mineTabDefaultOrder;

    /// <param name="responseList">What the server says for each tab, as far as it was asked.</param>
    public void Init(ProtocolCmdAppLeagueGetRankingDataResponse?[] responseList)
    {
        // The array may be shorter than TabNum, and the slots left over stay null. A longer one
        // makes CopyTo throw.
        responseList.CopyTo(_responseList, 0);
        PrepareOldRanking();
        // The place has to be known before the text below and the choice of the first tab, which
        // both depend on it.
        FindMyOrder(_responseList[TabId_Mine]?.RankingOrders ?? []);
        _myOrderText.Text = _myOrder switch
        {
            < 1 => Message.Get(MstMessageEnum.NonParticipation),
            _ when _myOrder < OutOfRankingValue => Message.GetPlace(_myOrder),
            _ => Message.Get(MstMessageEnum.Unranked),
        };
        // The listener is added before ChangeTab, so that this first change already reaches
        // OnChangeTab. Players with a place start among their neighbours, others at the top.
        _tabListMng.OnChangeTab.AddListener(OnChangeTab);
        _tabListMng.ChangeTab(_myOrder > 0 ? TabId_Mine : TabId_All);
    }

    public static DisplayData? SearchRankingUserData(long userId, List<DisplayData> list) => list.Find(player => player.UserId == userId);

    /// <summary>
    /// Sets both fields together. A player who isn't found gets 0 for each, which Init shows as not
    /// taking part.
    /// </summary>
    private void FindMyOrder(List<RankingOrder> orders)
    {
        var index = orders.FindIndex(order => order.UserId == UserDataSingleton.Instance.userData.UserId);
        (_myOrder, _mineTabDefaultOrder) = index < 0 ? (0, 0) : (orders[index].Order, index);
    }

    /// <summary>A second tap on the past leads back to its seasons.</summary>
    private void OnChangeTab(int id)
    {
        // A repeated tap is ignored for the running season, but not for the past, where it has to
        // go back from the players to the seasons.
        if (id == _currentTab && id != TabId_Old)
            return;

        _currentTab = id;
        if (id == TabId_Old)
            ShowSeasons();
        else
            ShowNow(GetCurrentSeasonId());
    }

    /// <summary>
    /// Takes 0 for no running season; then the note takes the place of banner and grid and the
    /// server isn't asked.
    /// </summary>
    private void ShowNow(long season)
    {
        _gridNowRanking.IsShown = season > 0;
        _rankingMessage.IsShown = false;
        _outSeasonRootGo.IsShown = season < 1;
        _bannerRoot.IsShown = season > 0;
        if (season < 1)
            return;

        // After Init with an answer for this tab, or a second visit to it, the list comes from
        // memory.
        if (_responseList[_currentTab] is { } held)
            ResponseCallback(held);
        else
            StartRoutine(Ask(season, _currentTab == TabId_All ? LeagueRankingType.SummaryAll : LeagueRankingType.SummaryMine));
    }

    /// <summary>
    /// Clears the last answer and shows the seasons in place of the players. The banner is hidden
    /// until a season is chosen.
    /// </summary>
    private void ShowSeasons()
    {
        var (current, now) = (GetCurrentSeasonId(), TimeUtil.ServerTime);
        _responseList[TabId_Old] = null;
        // Takes seasons that have started, aren't the current one and have RankingDisplay above 0,
        // the latest start first. The array is set before MaxItemCount, because the rows read it
        // by index.
        _oldSeasons =
        [
            .. MasterdataManager.All<MstLeagueSeasonBaseRecord>()
                .Where(season => season.Id > 0 && season.Id != current && season.Start.InUtc() <= now && season.RankingDisplay > 0)
                .OrderByDescending(season => season.Start),
        ];
        _bannerRoot.IsShown = false;
        _gridSeasonList.IsShown = true;
        _freeGridOldRanking.IsShown = false;
        _gridSeasonList.MaxItemCount = _oldSeasons.Length;
    }

    private void OnClickOldSeasonButton(long seasonId) => StartRoutine(Ask(seasonId, LeagueRankingType.SummaryPast));

    /// <summary>
    /// Waits for the server and hands the reply on. A refusal is told to the player and leaves the
    /// lists as they are.
    /// </summary>
    private IEnumerator Ask(long season, LeagueRankingType type)
    {
        // The tab is remembered because the player may change it during the wait. ResponseCallback
        // stores under _currentTab, so a late reply for another tab would end up in the wrong slot
        // and is dropped.
        var tab = _currentTab;
        var answer = DataManager.Instance.SendGetLeagueData(season, type);
        yield return answer;
        if (answer.IsRefused)
            yield return answer.TellRefusal();
        else if (answer.Reply is { } reply && tab == _currentTab)
            ResponseCallback(reply);
    }

    private void ResponseCallback(ProtocolCmdAppLeagueGetRankingDataResponse response)
    {
        // Must come before the lists are filled, since OnUpdateItemIcon takes its orders from
        // here.
        _responseList[_currentTab] = response;
        ShowBanner(MasterdataManager.Get<MstLeagueSeasonBaseRecord>(response.SeasonId), _currentTab == TabId_Old);
        if (_currentTab == TabId_Old)
            ShowRankers(response);
        else
            ShowRanking(response);
    }

    /// <summary>
    /// Swaps the list of seasons for the best players of the chosen one. An answer without readable
    /// players gives an empty list.
    /// </summary>
    private void ShowRankers(ProtocolCmdAppLeagueGetRankingDataResponse response)
    {
        _rankerDisplayDataList = Read(response);
        (_gridSeasonList.IsShown, _freeGridOldRanking.IsShown) = (false, true);
        // Items of the season shown before go first. Then each player is added with his index as
        // data id, which OnUpdateOldRankingContent uses to find him again.
        _freeGridOldRanking.ClearItemAll();
        _freeGridOldRanking.SetMaxItemNum(_rankerDisplayDataList.Length);
        for (var i = 0; i < _rankerDisplayDataList.Length; i++)
            _freeGridOldRanking.AddItem(i, 0);
        _freeGridOldRanking.VerticalPosition = 1;
    }

    /// <summary>
    /// Fills the grid for the top or for the player's surroundings. Only the latter can end in a
    /// message instead: when there are no players, or when his place is 10000 or later.
    /// </summary>
    private void ShowRanking(ProtocolCmdAppLeagueGetRankingDataResponse response)
    {
        var isMine = _currentTab == TabId_Mine;
        _rankingList[_currentTab] = GetRankingList(response);
        MstMessageEnum? problem = !isMine ? null
            : response.DisplayDataCaches is not { Count: > 0 } ? MstMessageEnum.OptionNoRanking
            : _myOrder >= OutOfRankingValue ? MstMessageEnum.OptionOutOfRanking : null;
        (_gridNowRanking.IsShown, _rankingMessage.IsShown) = (problem is null, problem is not null);
        if (problem is { } message)
        {
            _rankingMessage.Text = Message.Get(message);
            return;
        }

        // Takes the smaller count: 50 orders with 48 records make 48 rows. A missing list counts
        // as 0.
        _gridNowRanking.MaxItemCount = Math.Min(response.RankingOrders?.Count ?? 0, response.DisplayDataCaches?.Count ?? 0);
        // The player's own tab opens at his row, the other at the top. The speed is cleared so
        // that a scroll from the previous tab doesn't carry on.
        _gridNowRanking.Focus(isMine ? _mineTabDefaultOrder : 0);
        _gridNowRanking.Velocity = default;
    }

    /// <summary>Whose record is missing has an empty row.</summary>
    private void OnUpdateItemIcon(RankingContents row, int id)
    {
        // The order gives the user id, and the player is searched by it. The index wouldn't do for
        // both lists, as GetRankingList leaves out records that can't be read.
        var order = _responseList[_currentTab]?.RankingOrders?.ElementAtOrDefault(id);
        var player = order is null ? null : SearchRankingUserData(order.UserId, _rankingList[_currentTab]);
        row.IsShown = player is not null;
        if (player is not null)
            row.Init(new RankingData { RankingOrder = order, Info = player });
    }

    /// <summary>It is called in every frame.</summary>
    private void OnUpdateOldRankingContent(long dataId, int tempId, SceneObject row, bool isSameOwner)
    {
        // The row is filled only when it changes its owner, which spares the work in the other
        // frames. An index beyond the array is passed over.
        if (isSameOwner || _rankerDisplayDataList.ElementAtOrDefault((int)dataId) is not { } ranker)
            return;

        // Turns the ranker into the shape that RankingContents takes for the running season too.
        // With isOld the row reads WinCnt, which is filled here, and not LeagueRankingDispWinCnt.
        row.Get<RankingContents>()?.Init(
            new RankingData
            {
                RankingOrder = new() { Order = ranker.Order, Score = ranker.Score, UserId = ranker.UserId },
                Info = new()
                {
                    UserId = ranker.UserId, UserName = ranker.Name, TeamName = ranker.TeamName,
                    TitleId = ranker.TitleId, WinCnt = ranker.WinCnt, IconId = ranker.IconId,
                },
                RankerData = ranker,
            },
            isOld: true);
    }

    /// <summary>
    /// Missing or unreadable data becomes an empty array, so one bad answer leaves an empty list
    /// and a warning and doesn't break the dialog.
    /// </summary>
    private static RankerRankingDisplayData[] Read(ProtocolCmdAppLeagueGetRankingDataResponse response)
    {
        try
        {
            return response.RankerDisplayDataCache is { } cache ? Records.Unpack<RankerRankingDisplayData[]>(cache) ?? [] : [];
        }
        catch (RecordFormatException e)
        {
            Log.Warn($"The best players of a season can't be read: {e.Message}");
            return [];
        }
    }
}
