/*
 * Shows how many missions the player may still take and the time until the next reset. Two labels
 * lie on top of each other, one with the former number and one with the new. Show writes both,
 * remembers the new number and picks an animation by comparing the two. The time is worked out
 * anew only when Show is called; it doesn't tick by itself.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>How many more missions the player can take, and how long it is until there are new ones.</summary>
internal sealed class TeamMissionLimit : QelElement
{
    /// <summary>
    /// The clips find the two labels by these names, so MakeNumber must be given the same ones.
    /// </summary>
    private const string Now = "Now";
    private const string Next = "Next";

    /// <summary>
    /// Indexed by AnimState, so both must keep the same order; each name must also be a key in
    /// _states.
    /// </summary>
    private static readonly string[] _stateNames = ["loop01", "finish01_wait", "down01", "up01", "finish01", "finish01_up"];

    private static readonly AnimatorStates _states = new()
    {
        Start = "loop01",
        ["loop01"] = Motions.Hidden.On(Next),
        ["finish01_wait"] = Motions.Hidden.On(Next),
        ["down01"] = Exchange(),
        ["up01"] = Exchange(),
        ["finish01"] = Exchange(),
        ["finish01_up"] = Exchange(),
    };

    private readonly Animator _animator = new() { States = _states };
    private readonly Label _limitPlayCountNow = MakeNumber(Now);
    private readonly Label _limitPlayCountNext = MakeNumber(Next);
    private readonly Label _limitTimeRemainNum = new() { Font = Fonts.Label };
    private readonly Label _limitTimeUnit = new() { Font = Fonts.Tag };
    /// <summary>
    /// Negative until the first Show, which then has no former number to compare with.
    /// </summary>
    private int _limitPlayCount = -1;

    public TeamMissionLimit()
    {
        (Width, Height) = (416, 56);
        Children =
        [
            new Row
            {
                Stretch = 0, Back = Art.NightTag, Padding = new Border(10, 4, 12, 6), Gap = 8,
                Align = Align.Center, Pack = Align.Center, With = [_animator],
                Children =
                [
                    new Image(Art.IconMission) { Width = 34, Height = 34 }, new Words("あと") { Font = Fonts.Tag },
                    new Panel { Width = 30, Height = 40, Children = [_limitPlayCountNow, _limitPlayCountNext] },
                    new Image(Art.IconClock) { Width = 32, Height = 32 },
                    new Words("いれかえまで") { Font = Fonts.Tag },
                    new Row { Gap = 4, Align = Align.End, Children = [_limitTimeRemainNum, _limitTimeUnit] },
                ],
            },
        ];
    }

    public enum AnimState
    {
        Loop,
        FinishLoop,
        Down,
        Up,
        FinishDown,
        FinishUp,
        /// <summary>
        /// Has no entry in _stateNames, so it must not be passed to Play.
        /// </summary>
        Max,
    }

    /// <summary>A changed number takes the place of the last one.</summary>
    public void Show(int count)
    {
        // On the first call the former number equals the new one, so the sign below is 0 and
        // nothing is exchanged.
        var former = _limitPlayCount < 0 ? count : _limitPlayCount;
        (_limitPlayCountNow.Text, _limitPlayCountNext.Text) = (Write(former), Write(count));
        _limitPlayCount = count;
        // The cases with a zero stand before the general ones, which would otherwise take them.
        // From 3 to 2 gives Down, from 1 to 0 FinishDown, from 0 to 1 FinishUp, from 2 to 2 Loop,
        // and staying at 0 FinishLoop.
        Play((Math.Sign(count - former), count, former) switch
        {
            (-1, 0, _) => AnimState.FinishDown,
            (-1, _, _) => AnimState.Down,
            (1, _, 0) => AnimState.FinishUp,
            (1, _, _) => AnimState.Up,
            (_, 0, _) => AnimState.FinishLoop,
            _ => AnimState.Loop,
        });
        ShowTime(AppTimeUtil.GetNextTeamMissionResetTime(TimeUtil.ServerTime) - TimeUtil.ServerTime);
    }

    private void Play(AnimState state) => _animator.Play(_stateNames[(int)state], 0);

    private void ShowTime(TimeSpan rest)
    {
        // Only the larger unit is shown, rounded down: 5 hours 40 minutes gives 5 hours, and 40
        // minutes gives 40 minutes. Below a minute it still says 1, not 0.
        var (number, unit) = rest.Hours >= 1 ? (rest.Hours, MstMessageEnum.Hours) : (Math.Max(1, rest.Minutes), MstMessageEnum.Minutes);
        (_limitTimeRemainNum.Text, _limitTimeUnit.Text) = (Write(number), Message.Get(unit));
    }

    private static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// The old number is gone after 0.18 seconds, and just then the new one starts to grow, so the
    /// two don't overlap in the shared place.
    /// </summary>
    private static Clip Exchange() => Motions.Together(Motions.Vanish(0.18f).On(Now), Motions.Grow(0.3f).Delay(0.18f).On(Next));

    private static Label MakeNumber(string name) => new() { Name = name, Stretch = 0, Font = Fonts.Title, Alignment = Anchor.MiddleCenter };
}
