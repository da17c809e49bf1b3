namespace Qel.Client.App;

/// <summary>
/// A view that follows an object of the simulation. Each logic cycle gives it a new target; during the step that
/// follows it glides there, and at the end of the step it takes over all that doesn't glide.
/// </summary>
public abstract class ObjectBase : QelBehaviour
{
    private readonly StateMachine<LocalState> _localStateMachine = new(LocalState.Init);
    private float _intervalTime = 0.1f;
    private float _nowTime;

    /// <summary>Init until it is first shown, End once the registry may take it away.</summary>
    public enum LocalState
    {
        Init,
        Play,
        Dead,
        End,
    }

    /// <summary>The object has left the simulation: the view dies at the end of its step.</summary>
    public bool ReqDead { get; set; }

    /// <summary>The present cycle had a record for it.</summary>
    public bool UpdateFlag { get; set; }

    /// <summary>Records taken so far. Most views are shown from the second one on.</summary>
    public int UpdateCount { get; protected set; }

    public PlayerType Playertype { get; protected set; }

    /// <summary>How much of the step has passed, from 0 to 1.</summary>
    public float NowTimeRate { get; private set; }

    /// <summary>The object really died, so there is a death to play.</summary>
    protected bool ProperDead { get; set; }

    /// <summary>A step is open.</summary>
    protected bool IsUpdating { get; private set; }

    public bool IsInit() => _localStateMachine.Current == LocalState.Init;

    public bool IsPlay() => _localStateMachine.Current == LocalState.Play;

    public bool IsDead() => _localStateMachine.Current == LocalState.Dead;

    public bool IsEnd() => _localStateMachine.Current == LocalState.End;

    /// <summary>Neither dying nor gone.</summary>
    public bool IsStanding => !IsDead() && !IsEnd();

    public void UpdateStateMachine() => _localStateMachine.Update();

    /// <summary>Makes a view from the pool new again.</summary>
    public virtual void Init()
    {
        ReqDead = false;
        ProperDead = false;
        _localStateMachine.Set(LocalState.Init);
    }

    /// <summary>Ends the open step now: the next cycle has come.</summary>
    public void EndUpdate()
    {
        if (!IsUpdating)
            return;

        IsUpdating = false;
        EndUpdateCore();
    }

    /// <summary>The battle is over.</summary>
    public virtual void ExitBattle() { }

    /// <summary>Drops all who listen.</summary>
    public virtual void ClearEvent() { }

    public virtual void DestroyComponent() { }

    /// <summary>Lets go of what the view has made.</summary>
    public virtual void DestroyObject() { }

    protected override void OnCreated()
    {
        RegistLocalStateMachine();
        AwakeObject();
    }

    protected virtual void AwakeObject() { }

    protected virtual void RegistLocalStateMachine()
    {
        _localStateMachine.Register(LocalState.Play, EnterPlayLocalState, UpdatePlayLocalState, ExitPlayLocalState);
        _localStateMachine.RegisterRoutine(LocalState.Dead, DeadLocalStateRoutine);
        _localStateMachine.Register(LocalState.End, EnterEndLocalState);
    }

    protected void ChangeLocalState(LocalState state) => _localStateMachine.Next(state);

    protected virtual void EnterPlayLocalState() { }

    protected virtual void UpdatePlayLocalState()
    {
        if (IsUpdating && UpdateTime())
            EndUpdate();
        CheckLocalStateReq();
    }

    protected virtual void ExitPlayLocalState() { }

    /// <summary>Plays the death and then moves on to End.</summary>
    protected virtual IEnumerator DeadLocalStateRoutine()
    {
        ChangeLocalState(LocalState.End);
        yield break;
    }

    protected virtual void EnterEndLocalState()
    {
        SceneObject.SetActive(false);
        DestroyComponent();
        DestroyObject();
        ClearEvent();
    }

    /// <summary>What a view takes over at the end of each step.</summary>
    protected virtual void EndUpdateCore() { }

    /// <summary>A record has come: opens a step of that many seconds.</summary>
    protected void InitTime(float seconds)
    {
        (_intervalTime, _nowTime) = (seconds, 0);
        NowTimeRate = 0;
        IsUpdating = UpdateFlag = true;
    }

    /// <summary>Lets the step go on by a frame; true when it is complete.</summary>
    protected bool UpdateTime()
    {
        _nowTime += Time.UnscaledDelta;
        NowTimeRate = _intervalTime > 0 ? MathF.Min(_nowTime / _intervalTime, 1) : 1;
        return NowTimeRate >= 1;
    }

    protected void CheckLocalStateReq()
    {
        if (!ReqDead)
            return;

        ReqDead = false;
        ChangeLocalState(LocalState.Dead);
    }
}
