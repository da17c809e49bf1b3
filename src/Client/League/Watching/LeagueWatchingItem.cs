/*
 * Derives what a live battle's row shows from the server's clock. Each frame OnUpdate turns the
 * battle's age into a State through Follow and hands it to the state machine, whose routines play
 * the sign and write the text. Follow starts a transition; the Pass routine ends it by asking for
 * the state behind it. Until Init has set a battle, OnUpdate does nothing.
 */
using System.Globalization;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>A battle that is being fought now. It follows the battle's course, and leads there while there is something to see.</summary>
public sealed partial class LeagueWatchingItem : QelElement
{
    // Seconds since the players were brought together.
    private const int FirstWaitTime = 5;
    /// <summary>
    /// A length, added to FirstWaitTime: this wait covers seconds 5 to 9.
    /// </summary>
    private const int SecondWaitTime = 5;
    /// <summary>
    /// This and SecondHalfTime are ends counted from the match, not lengths: the first half lasts
    /// from second 10 to 59, the second from 60 to 119.
    /// </summary>
    private const int FirstHalfTime = 60;
    private const int SecondHalfTime = 120;

    private readonly StateMachine<State> _stateMachine = new(State.None);
    private ViewBattleInfo? _viewBattleInfo;

    /// <summary>
    /// The order counts. Follow subtracts states, which needs each transition right before the
    /// state it leads to, and OnUpdate compares them as ranges.
    /// </summary>
    public enum State
    {
        None,
        Wait,
        SecondWait,
        WaitToFirstHalf,
        FirstHalf,
        FirstHalfToSecondHalf,
        SecondHalf,
        SecondHalfToEnd,
        End,
    }

    private TimeSpan Age => TimeUtil.ServerTime - (_viewBattleInfo?.MatchingDateTime ?? default);

    /// <summary>
    /// What a row shows that many seconds after the match. One that has followed the battle passes from half to half; one
    /// that comes in the middle begins there.
    /// </summary>
    public static State Follow(State now, int seconds)
    {
        if (seconds < FirstWaitTime)
            return State.Wait;
        if (seconds < FirstWaitTime + SecondWaitTime)
            return State.SecondWait;

        var phase = seconds < FirstHalfTime ? State.FirstHalf : seconds < SecondHalfTime ? State.SecondHalf : State.End;
        // At second 60 the phase is SecondHalf (6). From FirstHalf (4) the gap is 2, so the
        // transition (5) begins; from there the gap is 1, and Pass is left to finish. From None
        // (0) the gap is 6, and the row goes straight to SecondHalf.
        return (phase - now) switch
        {
            0 or 1 => now,
            2 or 3 => phase - 1,
            _ => phase,
        };
    }

    public void Init(ViewBattleInfo[] info, int index)
    {
        if (index >= info.Length)
            return;

        _viewBattleInfo = info[index];
        _home.Set(_viewBattleInfo, (int)PlayerType.PType_Home01);
        _visitor.Set(_viewBattleInfo, (int)PlayerType.PType_Visitor01);
        // A row can be given another battle. None lies at least four steps before each half, so
        // Follow enters the new battle's phase without playing a transition.
        _stateMachine.Next(State.None);
    }

    protected override void OnCreated()
    {
        _stateMachine.RegisterRoutine(State.None, () => Stay("Wait"));
        _stateMachine.RegisterRoutine(State.Wait, CountDown);
        _stateMachine.RegisterRoutine(State.SecondWait, () => Stay("Wait", Message.Get(MstMessageEnum.BattleLiveSoon)));
        _stateMachine.RegisterRoutine(State.WaitToFirstHalf, () => Pass("WaitToPlay01", State.FirstHalf));
        _stateMachine.RegisterRoutine(State.FirstHalf, () => Stay("Play01"));
        _stateMachine.RegisterRoutine(State.FirstHalfToSecondHalf, () => Pass("Play01ToPlay02", State.SecondHalf));
        _stateMachine.RegisterRoutine(State.SecondHalf, () => Stay("Play02"));
        _stateMachine.RegisterRoutine(State.SecondHalfToEnd, () => Pass("Play02ToEnd", State.End));
        _stateMachine.RegisterRoutine(State.End, () => Stay("End", Words.Of("入場は おしまい")));
    }

    protected override void OnUpdate()
    {
        if (_viewBattleInfo is null)
            return;

        _stateMachine.Update();
        _stateMachine.Next(Follow(_stateMachine.Current, (int)Age.TotalSeconds));
        // Open from second 5 to the end of the second half, the transitions between included.
        // Before that the button shows but can't be pressed.
        _watchButton.SetEnable(_stateMachine.Current is >= State.SecondWait and <= State.SecondHalf);
        _watchButton.IsShown = _stateMachine.Current < State.SecondHalfToEnd;
    }

    private IEnumerator CountDown()
    {
        _animator.Play("Wait");
        while (true)
        {
            // Rounded up and never below 0: at an age of 1.2 seconds 3.8 are left, and 4 shows.
            _waitText.Text = Words.Of("はじまるまで {0}")
                .Replace("{0}", Math.Max(0, Math.Ceiling(FirstWaitTime - Age.TotalSeconds)).ToString(CultureInfo.InvariantCulture));
            yield return null;
        }
    }

    private IEnumerator Stay(string animation, string text = "")
    {
        _waitText.Text = text;
        _animator.Play(animation);
        yield return null;
    }

    private IEnumerator Pass(string animation, State next)
    {
        // Stay starts the animation and gives up a frame before Length is read. It also empties
        // the text.
        yield return Stay(animation);
        yield return Wait.Seconds(_animator.Length);
        _stateMachine.Next(next);
    }

    /// <summary>Somebody whose bet isn't settled can't bet on this battle, and hears of it first.</summary>
    private void OnTapWatching()
    {
        if (!DataManager.Instance.IsBetted)
        {
            ExecuteWatching();
            return;
        }

        DialogManager.OpenModeless(new Dialog.Element(MstMessageEnum.BetLimitTitle, MstMessageEnum.BetLimitMessage).Ok(_ =>
        {
            ExecuteWatching();
            return true;
        }));
    }

    private void ExecuteWatching()
    {
        if (_viewBattleInfo is not { } battle)
            return;

        // Home closes meanwhile, so the request must not run on it.
        DataManager.Instance.StartRoutine(ProtocolHome.Instance.SendWatchLiveRequest(battle.BattleId, battle.RoomId, battle.BattleType));
        // LiveBattleEntry puts this back to None when its window closes, unless
        // HomeMatcihngManager has left its own None state by then.
        LeagueManager.AwakeDialogType = LeagueManager.DialogType.WatchingLiveDialog;
        HomeMatcihngManager.Instance.StartWatching(battle);
    }
}
