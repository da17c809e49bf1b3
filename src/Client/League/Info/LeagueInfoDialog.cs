/*
 * Pages through the leagues in one dialog. Init sets the player's league and the current season
 * and calls ChangeLeague(0) to draw; the arrows call it with -1 or 1, and each call fills the
 * head, maps, cards and rewards anew from _currentLeagueId. The season's remaining time is the
 * same for all leagues, so ShowTime runs apart from that, on each update.
 */
using System.Globalization;
using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>Tells about one league after the other: where it is played, what it allows and what it brings.</summary>
public sealed partial class LeagueInfoDialog : DialogContents
{
    private long _currentLeagueId;

    /// <summary>
    /// Set only in Init. Null means that no season was found, and the time row is hidden.
    /// </summary>
    private MstLeagueSeasonBaseRecord? _seasonRecord;

    /// <summary>
    /// Start, end and release times in the master rows are compared as plain DateTime values, which
    /// ignores their kind, so the server's time is brought to UTC first.
    /// </summary>
    private static DateTime Now => TimeUtil.ServerTime.UtcDateTime;

    /// <summary>The maps of a league under a rule, in their order.</summary>
    public static List<int> GetMapIDList(long leagueID, long ruleID) =>
    [
        .. new BattleCommonUtils().GetLeagueMapList(
            DataManager.GetMstLeagueRecord(leagueID)?.PtFrom ?? 0,
            [.. MasterdataManager.All<MstLeagueMatchGroupPtRecord>()],
            [.. MasterdataManager.Get<MstLeagueMapRuleRecord>().FindById(ruleID)]),
    ];

    /// <summary>Begins with the player's own league.</summary>
    public void Init()
    {
        _currentLeagueId = UserDataSingleton.Instance.userData.LeagueId;
        _seasonRecord = MasterdataManager.Get<MstLeagueSeasonBaseRecord>(OptionDialogRanking.GetCurrentSeasonId());
        // A step of 0 stays at the league just set and draws it.
        ChangeLeague(0);
        ShowTime();
    }

    /// <summary>Explains a limit, or closes what is explained.</summary>
    /// <param name="type">0 for that of cards, 1 for the player's.</param>
    public void OnTapInfo(int type)
    {
        if (!BalloonManager.IsDoneAll())
        {
            BalloonManager.CloseAll();
            return;
        }

        var (message, anchor) = type == 0
            ? (MstMessageEnum.LeagueInfoDialogCapCard, _lvCapCardButton)
            : (MstMessageEnum.LeagueInfoDialogCapPlayer, _lvCapPlayerButton);
        CommonPopupWindowManager.Instance.Create(() => new LeagueInfoDialogPopup(), anchor.Rect, popup => popup.Init(Message.Get(message)));
    }

    protected override void OnUpdate() => ShowTime();

    /// <summary>After the highest league comes the lowest.</summary>
    private void ChangeLeague(int relative)
    {
        var leagues = DataManager.GetMstLeagueRecords();
        // Without leagues the remainder below would divide by zero.
        if (leagues.Length == 0)
            return;

        // An id that isn't in the list gives -1, so a step of 0 then lands on the last league and
        // a step of 1 on the first.
        var place = Array.FindIndex(leagues, league => league.LeagueId == _currentLeagueId) + relative;
        // The length is added because a remainder in C# keeps the sign. With five leagues, a step
        // back from place 0 gives (-1 + 5) % 5 = 4, and a step on from place 4 gives 10 % 5 = 0.
        _currentLeagueId = leagues[(place + leagues.Length) % leagues.Length].LeagueId;
        var league = LeagueDialogRankDown.CalcLeagueParam(_currentLeagueId);
        _emblem.Show(league.MstLeagueRecord);
        _leagueName.Text = league.Name + Message.Get(MstMessageEnum.League);
        // One limit of the league holds for cards and player alike.
        _lvCapCard.Text = _lvCapPlayer.Text = league.LvCap.ToString(CultureInfo.InvariantCulture);
        ShowMaps();
        ShowCards();
        ShowRewards();
        _view.VerticalPosition = 1;
    }

    private void ShowTime()
    {
        _time.IsShown = _seasonRecord is not null;
        if (_seasonRecord is null)
            return;

        // The first entry is the number, the second its unit.
        var left = AppTimeUtil.GetTimeTextList((long)(_seasonRecord.End - Now).TotalSeconds);
        (_timeNum.Text, _timeUnit.Text) = (left[0], left[1]);
    }

    private void ShowMaps() =>
        _mapList.Show(
            DataManager.GetLeagueMapRule(TimeUtil.ServerTime) is { } rule ? GetMapIDList(_currentLeagueId, rule.Id) : [],
            (icon, map) => icon.Init(map));

    private void ShowCards()
    {
        // Cards belong to the league whose id is their release rank. Id 0 is left out, and so are
        // cards whose release time is still to come.
        var cards = MasterdataManager.All<MstCardRecord>()
            .Where(card => card.ReleaseRank == _currentLeagueId && card.Id != 0 && card.ReleaseTime <= Now);
        _cardList.Show(cards.ToArray(), (cell, card) =>
        {
            cell.Init(card);
            cell.IsOwned = CardCalcurator.IsOwned(card);
        });
        _cards.IsShown = _cardList.IsShown;
    }
}
