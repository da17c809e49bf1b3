namespace Qel.Engine;

/// <summary>
/// Plays the states of a set on its object and all below it. It begins anew whenever the object becomes active;
/// disabled, it stands still.
/// </summary>
public sealed class Animator : Component, IPlayer
{
    private const string LayerPrefix = "Base Layer.";

    private readonly HashSet<string> _triggers = [];
    private readonly HashSet<string> _switches = [];
    private StateScript[] _scripts = [];
    private Clip? _clip;
    private Rig? _rig;
    private float _time;
    private float _blend, _blended;
    private bool _isTimeSet, _isAtRest;

    public AnimatorStates States
    {
        get;
        set
        {
            field = value;
            Leave();
            if (IsRunning)
                Enter(value.Start);
        }
    } = AnimatorStates.None;

    /// <summary>The current state's name.</summary>
    public string State { get; private set; } = "";

    /// <summary>Parts of the clip's length since the state began; grows on beyond 1.</summary>
    public float NormalizedTime => _time / Math.Max(Length, (float)GameLoop.FrameSeconds);

    /// <summary>Seconds of the current state's clip.</summary>
    public float Length => _clip?.Length ?? 0;

    /// <summary>The new state still blends in.</summary>
    public bool IsInTransition => _blended < _blend;

    public float Speed { get; set; } = 1;

    /// <summary>Goes on whatever the time scale.</summary>
    public bool IsUnscaled { get; set; }

    public bool Has(string state) => States.Has(WithoutLayer(state));

    /// <summary>
    /// Changes the state at once. Without a time one that runs already goes on; triggers that are set stay set.
    /// False where there is no such state.
    /// </summary>
    public bool Play(string state, float? normalizedTime = null)
    {
        state = WithoutLayer(state);
        if (!States.Has(state))
            return false;

        // A state that is only moved on, such as by a timeline, isn't left and entered.
        var goesOn = State == state && (normalizedTime is null ? !_isAtRest : normalizedTime >= NormalizedTime);
        if (!goesOn)
            Enter(state);
        if (normalizedTime is { } time)
            (_time, _isTimeSet, _isAtRest) = (time * Length, true, false);
        return true;
    }

    /// <summary>Stays set until a way uses it.</summary>
    public void SetTrigger(string trigger) => _triggers.Add(trigger);

    public void ResetTrigger(string trigger) => _triggers.Remove(trigger);

    public void SetBool(string name, bool isOn)
    {
        if (isOn)
            _switches.Add(name);
        else
            _switches.Remove(name);
    }

    public bool GetBool(string name) => _switches.Contains(name);

    /// <summary>Goes on by so many seconds and shows the pose at once; 0 only shows what was changed.</summary>
    public void Update(float seconds)
    {
        if (_clip is null)
            return;

        _time += seconds * Speed;
        _blended += seconds;
        if (NextWay() is { } way)
            Take(way);
        foreach (var script in _scripts)
            script.OnUpdate(this);
        Show();
    }

    void IPlayer.Step()
    {
        var seconds = _isTimeSet ? 0 : IsUnscaled ? Time.UnscaledDelta : Time.Delta;
        _isTimeSet = false;
        Update(seconds);
    }

    protected internal override void OnEnabled()
    {
        if (_clip is null)
            Enter(States.Start);
    }

    protected internal override void OnDisabled()
    {
        if (SceneObject.IsActive)
            return;

        Leave();
        _triggers.Clear();
        _switches.Clear();
    }

    private static string WithoutLayer(string state) =>
        state.StartsWith(LayerPrefix, StringComparison.Ordinal) ? state[LayerPrefix.Length..] : state;

    private Transition? NextWay()
    {
        foreach (var way in States.Transitions)
        {
            if ((way.From is null ? way.To != State : way.From == State)
                && (!way.AtEnd || NormalizedTime >= 1)
                && (way.Trigger is null || _triggers.Contains(way.Trigger))
                && (way.Switch is null || _switches.Contains(way.Switch) == way.IsOn))
            {
                return way;
            }
        }

        return null;
    }

    private void Take(Transition way)
    {
        if (way.Trigger is not null)
            _triggers.Remove(way.Trigger);
        Enter(way.To);
        _isTimeSet = false;
        _blend = way.Blend;
    }

    private void Enter(string state)
    {
        Leave();
        _clip = States.Find(state);
        if (_clip is null)
            return;

        State = state;
        _isTimeSet = true;
        _rig?.Refresh();
        _scripts = [.. States.Scripts.Where(script => script.State == state).Select(script => script.Make())];
        foreach (var script in _scripts)
            script.OnEnter(this);
    }

    private void Leave()
    {
        var scripts = _scripts;
        _scripts = [];
        foreach (var script in scripts)
            script.OnLeave(this);
        (_clip, State, _time) = (null, "", 0);
        (_blend, _blended, _isAtRest) = (0, 0, false);
    }

    private void Show()
    {
        // What has ended stays as it is, so that others can move it.
        if (_isAtRest || _clip is null)
            return;

        _rig ??= new Rig(SceneObject);
        _rig.Mix(_clip, _clip.ProgressAt(_time, _clip.Wrap), IsInTransition ? _blended / _blend : 1);
        _rig.Apply();
        _isAtRest = !_clip.IsEndless && !IsInTransition && NormalizedTime >= 1;
    }
}
