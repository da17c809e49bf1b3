namespace Qel.Client.Gfx;

/// <summary>A window that asks something: it opens, waits for an answer, carries it out and closes.</summary>
public abstract partial class Dialog : Canvas
{
    private bool _isInit;

    public enum State
    {
        Init,
        Open,
        Standby,
        Nested,
        ExecuteCallback,
        Close,
        ForceClose,
        End,
    }

    /// <summary>Nothing is shown: not opened yet, or closed for good.</summary>
    public bool IsDone { get; private set; } = true;

    /// <summary>A button's callback puts a routine here that has to end before its answer counts.</summary>
    public IEnumerator? ExecuteInStateMachine { get; set; }

    protected Element? Current { get; private set; }

    protected StateMachine<State> StateMachine { get; } = new(State.Init);

    public virtual void Open(Element element) => (IsDone, Current) = (false, element);

    public virtual void Close()
    {
    }

    public virtual void CloseAll() => (Current, IsDone) = (null, true);

    public virtual void Setup(Element element)
    {
        Current = element;
        Initialize();
        StateMachine.Next(State.Open);
    }

    /// <summary>Hides the usual decoration.</summary>
    public virtual void DisableDesign()
    {
    }

    /// <summary>Ends with the window.</summary>
    public IEnumerator WaitForEndState()
    {
        while (StateMachine.Current != State.End)
            yield return null;
    }

    /// <summary>The place to register the states' routines.</summary>
    protected virtual void SetStates()
    {
    }

    protected virtual void Initialize()
    {
        if (_isInit)
            return;

        SetStates();
        _isInit = true;
    }

    protected override void OnCreated() => Initialize();

    protected override void OnUpdate() => StateMachine.Update();
}
