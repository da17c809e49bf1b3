/*
 * Turns day numbers and a record into the look of one row. Init compares the row's day with today
 * to fix the DayState, then SetScore fills the stars and SetDayState picks a background and starts
 * the tag's routine on the battle's day. The button for another try stays hidden after Init until
 * HideChallengeAgainBtn allows it. A tap on it hands the day to the callback given to Init.
 */
namespace Qel.Client.App;

/// <summary>A day of the event with its three stars.</summary>
public sealed partial class TriArenaBtnDay : QelElement
{
    private const string AnimRetryIn = "Tri_Item_Day_Retry_in01";
    private const string AnimRetryOut = "Tri_Item_Day_Retry_out01";
    private const string AnimTodayIn = "Tri_Item_Day_Today_in01";

    private int _serverDay;
    private int _btnDay;
    private DayState _dayState;
    private Action<int>? _onTapChallengeAgain;
    /// <summary>
    /// The routine that brings in the tag, kept so that HideCurChallengeIcon can stop it while it
    /// still waits.
    /// </summary>
    private RoutineHandle? _icon;

    public enum DayState
    {
        ChallengeablePast,
        CompletePast,
        Today,
        Future,
    }

    /// <summary>
    /// Each value is the index of its background in _itemTypeRoot, so both orders must change
    /// together. Past_OnBattle, for instance, is 3 and shows the fourth element.
    /// </summary>
    public enum ItemDispType
    {
        Today_OnBattle,
        Today_NotOnBattle,
        Past,
        Past_OnBattle,
        Future,
    }

    internal DayState Day => _dayState;

    internal OvButton ChallengeAgain => _btnChallengeAgain;

    public void Init(InitParam param)
    {
        _serverDay = param.ServerDay;
        _btnDay = param.ButtonDay;
        _onTapChallengeAgain = param.OnTapChallengeAgain;
        _txtDay.Text = Message.Get(MstMessageEnum.DayCount, _btnDay);
        // With today at 3, row 5 is Future and row 3 is Today whatever the record says. Only row 1
        // or 2 looks at the best streak, to tell a completed day from one that can be tried again.
        _dayState = _btnDay > _serverDay ? DayState.Future
            : _btnDay == _serverDay ? DayState.Today
            : param.Record.HighScoreWinStreak >= TriArenaState.TotalDayBattleCnt ? DayState.CompletePast
            : DayState.ChallengeablePast;
        _btnChallengeAgain.IsShown = false;
        // Has to precede the entrance of today, because hiding plays AnimRetryOut on the same
        // animator.
        HideCurChallengeIcon();
        if (_dayState == DayState.Today)
            _animChallengeState.Play(AnimTodayIn, 0);
        SetScore(param.Record);
        SetDayState(param.BattleDay == _btnDay, param.IsRetry);
    }

    public void SetScore(TriArenaDailyRecord record)
    {
        for (var i = 0; i < _scoreItems.Length; i++)
            _scoreItems[i].SetData(i, _serverDay, record);
    }

    /// <param name="isOnBattle">The next battle counts for this day.</param>
    /// <param name="isRetry">It is tried again.</param>
    public void SetDayState(bool isOnBattle, bool isRetry)
    {
        // A completed past day keeps the plain background even when the next battle counts for it;
        // a future day ignores the flag too.
        var type = _dayState switch
        {
            DayState.ChallengeablePast => isOnBattle ? ItemDispType.Past_OnBattle : ItemDispType.Past,
            DayState.CompletePast => ItemDispType.Past,
            DayState.Today => isOnBattle ? ItemDispType.Today_OnBattle : ItemDispType.Today_NotOnBattle,
            _ => ItemDispType.Future,
        };
        for (var i = 0; i < _itemTypeRoot.Length; i++)
            _itemTypeRoot[i].IsShown = i == (int)type;
        // This only adds the tag and never removes one, so callers hide the old tag first, as Init
        // does.
        if (isOnBattle)
            _icon = StartRoutine(PlayCurChallengeIcon(isRetry));
    }

    public void HideCurChallengeIcon()
    {
        StopRoutine(_icon); // or it would still show the icon
        _animChallengeState.Play(AnimRetryOut, 1);
        _nullRetryIcon.IsShown = false;
    }

    /// <summary>
    /// The owner can call this for all rows alike, since a row that is not a ChallengeablePast
    /// stays without the button even when hide is false.
    /// </summary>
    public void HideChallengeAgainBtn(bool hide) => _btnChallengeAgain.IsShown = !hide && _dayState == DayState.ChallengeablePast;

    /// <summary>
    /// Wins count from 1, so 2 plays the star at index 1. A count of 0 or beyond the stars finds
    /// none, whereas PlaceOf clamps to the nearest.
    /// </summary>
    public void ShowGetEffect(int winCnt) => _scoreItems.ElementAtOrDefault(winCnt - 1).IfAlive()?.PlaySmallScoreGetAnimation();

    /// <summary>The star of a win.</summary>
    internal Element PlaceOf(int winCnt) => _scoreItems[Math.Clamp(winCnt, 1, _scoreItems.Length) - 1];

    public void OnTapChallengeAgain()
    {
        if (_dayState != DayState.ChallengeablePast)
            return;

        Audio.Se.Play(Audio.SeConstants.se_tap);
        _onTapChallengeAgain?.Invoke(_btnDay);
    }

    /// <summary>The mark of the challenge comes after that of today.</summary>
    public IEnumerator PlayCurChallengeIcon(bool isRetry)
    {
        // Today is never labelled as another try, whatever the caller passes.
        var isAgain = isRetry && _dayState != DayState.Today;
        _txtCurChallenge.Text = Message.Get(isAgain ? MstMessageEnum.TriArenaReChallenging : MstMessageEnum.TriArenaChallenging);
        _txtCurChallenge.Color = isAgain ? _again : Color.White;
        // Starting the tag's animation at once would cut off that of today. The wait also ends if
        // the animator has gone to another state, where the finished time would never be seen.
        if (_dayState == DayState.Today)
            yield return Wait.Until(() => _animChallengeState.State != AnimTodayIn || _animChallengeState.NormalizedTime >= 1);
        _nullRetryIcon.IsShown = true;
        _animChallengeState.Play(AnimRetryIn, 0);
        yield return null;
    }

    /// <param name="ServerDay">Today.</param>
    /// <param name="BattleDay">The day for which the next battle counts.</param>
    /// <param name="ButtonDay">Its own.</param>
    /// <param name="IsRetry">The battles are another try.</param>
    /// <param name="Record">What the player has reached on it.</param>
    /// <param name="OnTapChallengeAgain">Gets the day when the player wants to try it again.</param>
    public readonly record struct InitParam(
        int ServerDay, int BattleDay, int ButtonDay, bool IsRetry,
        TriArenaDailyRecord Record, Action<int> OnTapChallengeAgain);
}
