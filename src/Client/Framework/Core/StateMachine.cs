using System.Globalization;

namespace Qel.Client;

public interface IStateMachine
{
    bool IsEnd { get; set; }

    IStateMachine? Child { get; set; }

    float Time { get; }

    IEnumerator Wait();

    void Update();

    void Next(string keyName);

    void ReserveNext(string keyName);
}

/// <summary>
/// The states of a screen or flow, stepped by its owner once a frame. A state is a set of actions or a routine.
/// A key without a registered state parks the machine.
/// </summary>
public sealed class StateMachine<TKey>(TKey firstKey) : IStateMachine where TKey : struct, Enum
{
    private readonly Dictionary<TKey, StateUnit> _stateTable = [];
    private readonly Routine _routine = new();
    private StateUnit? _currentState;
    private TKey _nextKey = firstKey;
    private bool _isNext = true;

    /// <summary>The key last changed to, registered or not.</summary>
    public TKey Current { get; private set; } = firstKey;

    /// <summary>Runs once, with the key about to be entered, at the start of the next change.</summary>
    public Action<TKey>? Leave { private get; set; }

    /// <summary>For the owner to say that the flow is over; the machine leaves it alone.</summary>
    public bool IsEnd { get; set; }

    /// <summary>Seconds in the current state.</summary>
    public float Time { get; private set; }

    /// <summary>A machine that is stepped after this one, until the next change of state.</summary>
    public IStateMachine? Child { get; set; }

    public bool ContinuousUpdate { get => _routine.ContinuousUpdate; set => _routine.ContinuousUpdate = value; }

    public void Register(TKey key, Action? enter = null, Action? update = null, Action? exit = null) =>
        _stateTable.Add(key, new StateUnit(enter, update, exit, null));

    public void RegisterRoutine(TKey key, Func<IEnumerator> routine, Action? enter = null, Action? exit = null) =>
        _stateTable.Add(key, new StateUnit(enter, null, exit, routine));

    /// <summary>Registers the owner's routines that bear the names of states. The one that runs ends with the owner.</summary>
    public void SearchAndRegisterRoutine(IStateOwner<TKey> owner)
    {
        if (owner is Component component)
            component.Destroyed += _routine.Stop;
        foreach (var key in Enum.GetValues<TKey>())
        {
            if (owner.FindRoutine(key) is { } routine)
                RegisterRoutine(key, routine);
        }
    }

    /// <summary>Changes the state at once, unless it is the current one.</summary>
    public void Next(TKey key)
    {
        if (IsCurrent(key))
            return;

        _nextKey = key;
        Change();
    }

    public void Next() => Next(Following);

    public void Next(string keyName) => Next(Enum.Parse<TKey>(keyName));

    /// <summary>Changes the state at the start of the next update.</summary>
    public void ReserveNext(TKey key)
    {
        if (IsCurrent(key))
            return;

        _nextKey = key;
        _isNext = true;
    }

    public void ReserveNext() => ReserveNext(Following);

    public void ReserveNext(string keyName) => ReserveNext(Enum.Parse<TKey>(keyName));

    /// <summary>Changes the state without leaving the old one: neither its exit nor <see cref="Leave"/> runs.</summary>
    public void Set(TKey key)
    {
        if (IsCurrent(key))
            return;

        _nextKey = key;
        Leave = null;
        _currentState = null;
        Change();
    }

    /// <summary>A routine that ends when <see cref="IsEnd"/> is raised.</summary>
    public IEnumerator Wait()
    {
        while (!IsEnd)
            yield return null;
    }

    public void Update()
    {
        var hasChanged = _isNext;
        if (hasChanged)
            Change();
        if (_currentState is null)
            return;

        if (!hasChanged)
            Time += Engine.Time.Delta;
        _currentState.Update?.Invoke();
        _routine.Update();
        Child?.Update();
    }

    private TKey Following =>
        (TKey)Enum.ToObject(typeof(TKey), Convert.ToInt64(Current, CultureInfo.InvariantCulture) + 1);

    private bool IsCurrent(TKey key) => EqualityComparer<TKey>.Default.Equals(key, Current);

    private void Change()
    {
        _isNext = false;
        Leave?.Invoke(_nextKey);
        Leave = null;
        if (_currentState is not null)
        {
            _routine.Stop();
            _currentState.Exit?.Invoke();
        }

        Child = null;
        Time = 0;
        Current = _nextKey;
        _currentState = _stateTable.GetValueOrDefault(Current);
        Enter(_currentState);
    }

    /// <summary>An enter action may itself change the state; the routine of the outer one still starts afterwards.</summary>
    private void Enter(StateUnit? state)
    {
        state?.Enter?.Invoke();
        if (state?.Routine is { } routine)
            _routine.Start(routine());
    }

    private sealed record StateUnit(Action? Enter, Action? Update, Action? Exit, Func<IEnumerator>? Routine);
}
