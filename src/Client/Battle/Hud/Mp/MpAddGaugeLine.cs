/*
 * Moves a mark along the MP gauge to the sum of current MP and bonus, and pulses harder while that
 * sum is above the maximum. Init gives the bonus, and SetMp then works out the place and whether
 * the sum is too high. A state machine, driven by OnUpdate, runs one routine per state; the two
 * loops watch _isMpOver and hand over to each other. PlayIn and PlayOut start and end this.
 */
namespace Qel.Client.App;

/// <summary>Marks on the gauge where the MP will stand with the coming bonus.</summary>
public sealed partial class MpAddGaugeLine : Element, IStateOwner<MpAddGaugeLine.State>
{
    /// <summary>
    /// Has to match half the width of MpGauge, which is 10 cells of 56, or the mark drifts away
    /// from the cells.
    /// </summary>
    private const float HalfBar = 280;

    private readonly ClipPlayer _animation;
    private readonly StateMachine<State> _stateMachine = new(State.None);
    private int _addMp;
    private bool _isMpOver;
    private bool _isStopMp;

    public MpAddGaugeLine()
    {
        (Width, Height) = (8, 46);
        Children = [new Image(Color.Rgb(0xFFD34D)) { Stretch = default }];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Grow() with { Name = "Battle_GaugeMPLine_In01" },
                Motions.Pulse(0.1f, 1) with { Name = "Battle_GaugeMPLine_Loop01" },
                Motions.Pulse(0.3f, 0.4f) with { Name = "Battle_GaugeMPLine_Loop02" },
                Motions.Vanish() with { Name = "Battle_GaugeMPLine_Out01" },
            ],
        });
        // Nothing here calls the routines below directly; they are registered by this call and
        // bear the names of the states.
        _stateMachine.SearchAndRegisterRoutine(this);
    }

    public enum State
    {
        None,
        In,
        Loop,

        /// <summary>A part of the bonus will be lost.</summary>
        LoopMpOver,
        Out,
    }

    public void Init(int addMp) => _addMp = addMp;

    public void SetMp(float value)
    {
        // From PlayOut until the next PlayIn the mark stands still, so MP that changes meanwhile
        // can't shift it as it vanishes.
        if (_isStopMp)
            return;

        var sum = _addMp + value;
        _isMpOver = sum > MpGaugeBase.Most;
        // Maps 0 to 10 onto -280 to 280: 4.5 MP and a bonus of 2 give 6.5, hence 84. A sum of 11
        // stays at the right end, 280.
        X = MathF.Min(sum, MpGaugeBase.Most) / MpGaugeBase.Most * HalfBar * 2 - HalfBar;
    }

    public void PlayIn()
    {
        IsShown = true;
        _isStopMp = false;
        _stateMachine.Next(State.In);
    }

    public void PlayOut()
    {
        _isStopMp = true;
        _stateMachine.Next(State.Out);
    }

    protected override void OnUpdate() => _stateMachine.Update();

    private IEnumerator In()
    {
        yield return GameManager.PlayAnimation(_animation, "Battle_GaugeMPLine_In01");
        // Read only after the entry motion, so the newest MP decides which loop comes first.
        _stateMachine.Next(_isMpOver ? State.LoopMpOver : State.Loop);
    }

    private IEnumerator Loop()
    {
        _animation.Play("Battle_GaugeMPLine_Loop01");
        while (!_isMpOver)
            yield return null;
        _stateMachine.Next(State.LoopMpOver);
    }

    private IEnumerator LoopMpOver()
    {
        _animation.Play("Battle_GaugeMPLine_Loop02");
        while (_isMpOver)
            yield return null;
        _stateMachine.Next(State.Loop);
    }

    private IEnumerator Out()
    {
        yield return GameManager.PlayAnimation(_animation, "Battle_GaugeMPLine_Out01");
        IsShown = false;
    }
}
