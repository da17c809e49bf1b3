using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>A hand that shows what to do: press here, pull there. It follows what the player makes of it.</summary>
public sealed partial class BattleTutorialArrow : QelElement
{
    private const float InSeconds = 0.23f;
    private const float StretchSeconds = 0.5f;
    private const float WaitSeconds = 0.5f;
    private const float FadeSeconds = 0.45f;
    private const float OutSeconds = 0.4f;

    private readonly StateMachine<State> _stateMachine = new(State.Init);

    /// <summary>Asked in each frame: the camera moves, and the window changes its shape.</summary>
    private Func<(Vector2 Start, Vector2 End)>? _way;
    private float _length;

    public enum State
    {
        Init,
        In,

        /// <summary>Here!</summary>
        Touch,

        /// <summary>The arrow grows from there.</summary>
        Stretch,
        Wait,
        Fade,

        /// <summary>The player is where he should be.</summary>
        OK,
        Out,
    }

    /// <summary>What it leads to, in the HUD's world.</summary>
    public Vector3 Tip => Transform.ToWorld(new Vector3(0, _length, 0));

    /// <summary>From one place of the field to another one.</summary>
    public void Init(Vector3 start, Vector3 end)
    {
        Begin(() => (OnLayer(start), OnLayer(end)));
    }

    /// <summary>From a card of the local player to a place of the field.</summary>
    public void Init(int slot, Vector3 end)
    {
        Begin(() => (TutorialPlace.OfCard(slot), OnLayer(end)));
    }

    public bool IsStateTouch() => _stateMachine.Current == State.Touch;

    public bool IsStateDrag() => _stateMachine.Current is State.Stretch or State.Wait or State.Fade;

    public bool IsStateOK() => _stateMachine.Current == State.OK;

    public void ToTouch() => _stateMachine.Next(State.Touch);

    public void ToStretch() => _stateMachine.Next(State.Stretch);

    public void ToOK() => _stateMachine.Next(State.OK);

    /// <summary>It goes by itself.</summary>
    public void Finish() => _stateMachine.Next(State.Out);

    protected override void OnUpdate()
    {
        LayOut();
        if (_stateMachine.Current is State.Wait or State.OK)
            Pull(1);
        _stateMachine.Update();
    }

    private static Vector2 OnLayer(Vector3 place) =>
        BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(CanvasLayer.GameLayer3, place);

    /// <summary>The arrow's own way up leads to the end.</summary>
    private void LayOut()
    {
        if (_way?.Invoke() is not var (start, end))
            return;

        var way = end - start;
        Transform.LocalPosition = new(start, 0);
        Transform.LocalEulerAngles = new(0, 0, -float.RadiansToDegrees(MathF.Atan2(way.X, way.Y)));
        _trHand.Transform.LocalEulerAngles = -Transform.LocalEulerAngles;
        _trEffArrow.Height = _length = way.Length();
    }

    private void Begin(Func<(Vector2 Start, Vector2 End)> way)
    {
        _way = way;
        LayOut();
        Audio.Se.Play(Audio.SeConstants.se_attention);
        _stateMachine.RegisterRoutine(State.In, () => Play("hold_in", InSeconds, State.Touch));
        _stateMachine.Register(State.Touch, () => Show("hold_loop", part: 0));
        _stateMachine.Register(State.Stretch, () => Show("slideRing_loop01", part: 0), Stretching);
        _stateMachine.RegisterRoutine(State.Wait, () => Then(WaitSeconds, State.Fade));
        _stateMachine.RegisterRoutine(State.Fade, () => Play("slideRing_loop02", FadeSeconds, State.Stretch));
        _stateMachine.Register(State.OK, () => Show("slideRing_ok01", part: 1));
        _stateMachine.RegisterRoutine(State.Out, Leave);
        _stateMachine.Next(State.In);
    }

    private void Show(string clip, float part)
    {
        Pull(part);
        _trCircle.Y = part * _length;
        _anim.Play(clip, 0);
    }

    /// <summary>The hand pulls the arrow along a part of its way.</summary>
    private void Pull(float part) => _trArrow.Height = _trHand.Y = part * _length;

    private void Stretching()
    {
        _trCircle.Y = _length;
        Pull(MathF.Min(_stateMachine.Time / StretchSeconds, 1));
        if (_stateMachine.Time >= StretchSeconds)
            _stateMachine.Next(State.Wait);
    }

    private IEnumerator Play(string clip, float seconds, State next)
    {
        _anim.Play(clip, 0);
        return Then(seconds, next);
    }

    private IEnumerator Then(float seconds, State next)
    {
        yield return Wait.Seconds(seconds);
        _stateMachine.Next(next);
    }

    private IEnumerator Leave()
    {
        _anim.Play("slideRing_out", 0);
        yield return Wait.Seconds(OutSeconds);
        SceneObject.Destroy();
    }
}
