namespace Qel.Client;

/// <summary>
/// Makes one state out of several flags, by a rule of its owner. The view learns of it with <see cref="DoUpdate"/>.
/// </summary>
public sealed class FlagStateResolver<TFlag, TState>(
    Action<FlagStateResolver<TFlag, TState>>? resolveFlag = null, Action<TState>? update = null)
    where TFlag : struct, Enum
    where TState : struct, Enum
{
    private readonly Dictionary<TFlag, bool> _flags = [];

    /// <summary>Sets <see cref="NowState"/> from the flags; runs each time one is written.</summary>
    public Action<FlagStateResolver<TFlag, TState>>? ResolveFlag { get; set; } = resolveFlag;

    public Action<TState>? Update { get; set; } = update;

    public TState NowState { get; set; }

    public bool this[TFlag flag]
    {
        get => _flags.GetValueOrDefault(flag);
        set
        {
            _flags[flag] = value;
            ResolveFlag?.Invoke(this);
        }
    }

    public void DoUpdate() => Update?.Invoke(NowState);
}
