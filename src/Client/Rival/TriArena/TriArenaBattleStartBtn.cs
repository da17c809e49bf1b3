/*
 * Draws the button that leads into the next tri-arena battle, with one face for a battle and
 * another for a repeated day. Init stores the callback and today's number, then passes the record
 * to SetBattleTargetDay, which ends in RefreshState. That method derives the State from day,
 * record and retry flag and swaps the faces. Init has to come first, because nothing else fills
 * the day and the callback.
 */
namespace Qel.Client.App;

/// <summary>Starts the next battle, and tells whether it counts for today or for a day that is tried again.</summary>
public sealed class TriArenaBattleStartBtn : QelElement
{
    private static readonly AnimatorStates _states = new()
    {
        Start = "Still", ["Still"] = Motions.Still, ["Tri_BattleStartBtn_in01"] = Motions.Pop(0.3f),
    };

    private readonly Animator _anmBattleBtn = new() { States = _states };
    private readonly Row _nullTodaysBattle;
    private readonly Row _nullRetryBattle;
    /// <summary>
    /// RefreshState never yields Max, so its first call always finds a change and draws a face.
    /// </summary>
    private State _state = State.Max;
    private Action? _battleStartButtonAction;
    private int _serverDay;
    private TriArenaDailyRecord _curRecord = new();

    public TriArenaBattleStartBtn()
    {
        (Width, Height) = (284, 190);
        _nullTodaysBattle = MakeFace(Art.IconRival, "バトル");
        _nullRetryBattle = MakeFace(Art.IconAgain, "もう一度！");
        var button = new LeagueBattleStartButton(OnClickButton)
        {
            Anchor = Anchor.LowerCenter, Se = OvButton.SeType.None, Children = [_nullTodaysBattle, _nullRetryBattle],
        };
        Children = [new Panel
        {
            Stretch = 0, Transform = { LocalScale = new(0.82f) },
            Children = [new Panel { Stretch = 0, With = [_anmBattleBtn], Children = [button] }],
        }];
    }

    public enum State
    {
        Open,

        /// <summary>A run of wins is under way.</summary>
        Challenge,

        /// <summary>A past day is tried again.</summary>
        Again,

        /// <summary>Nothing shows yet.</summary>
        Max,
    }

    /// <summary>
    /// Only today without a run under way gives Open, so a started run or a repeated day answers
    /// false.
    /// </summary>
    public bool CanRetry => _state == State.Open;

    internal State Face => _state;

    public void Init(InitParam param)
    {
        _battleStartButtonAction = param.BattleStartButtonAction;
        _serverDay = param.ServerDay;
        // Forgets the last state, so that the button is drawn and pops again even if the new state
        // turns out the same.
        _state = State.Max;
        SetBattleTargetDay(param.Record, param.IsRetry);
    }

    public void SetBattleTargetDay(TriArenaDailyRecord record, bool isRetry)
    {
        _curRecord = record;
        RefreshState(isRetry);
    }

    public void RefreshState(bool isRetry)
    {
        // A run needs at least one win now and a best streak below the full count. One win with a
        // best of 1 is under way; no wins, or a day already completed, is not.
        var isUnderWay = _curRecord is { HighScoreWinStreak: < TriArenaState.TotalDayBattleCnt, WinStreak: > 0 };
        var isToday = _serverDay == _curRecord.Day;
        // The retry flag matters only for a day other than today. Such a day without the flag
        // falls through to Challenge, as does a run of today.
        var state = isToday && !isUnderWay ? State.Open
            : !isToday && isRetry ? State.Again
            : State.Challenge;
        // Callers may refresh as often as they like; without this the pop would start over each
        // time.
        if (state == _state)
            return;

        _state = state;
        // Open and Challenge share the battle face, so only a change to or from Again swaps the
        // rows.
        _nullRetryBattle.IsShown = state == State.Again;
        _nullTodaysBattle.IsShown = state != State.Again;
        _anmBattleBtn.Play("Tri_BattleStartBtn_in01", 0);
    }

    public void OnClickButton()
    {
        // The button itself is built with SeType.None, so its sound has to come from here.
        Audio.Se.Play(Audio.SeConstants.se_fix_01);
        _battleStartButtonAction?.Invoke();
    }

    private static Row MakeFace(Sprite icon, string word) => new()
    {
        Anchor = Anchor.UpperCenter, Y = -42, Width = 296, Gap = 8, Align = Align.Center, Pack = Align.Center,
        Children = [new Image(icon) { Width = 72, Height = 72 }, new Words(word) { Font = Fonts.Display, Fit = (24, 54) }],
    };

    /// <param name="ServerDay">Today.</param>
    /// <param name="Record">Of the day for which the next battle counts.</param>
    /// <param name="IsRetry">That day is tried again.</param>
    /// <param name="BattleStartButtonAction">What a tap does.</param>
    public readonly record struct InitParam(int ServerDay, TriArenaDailyRecord Record, bool IsRetry, Action BattleStartButtonAction);
}
