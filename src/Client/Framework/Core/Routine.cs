namespace Qel.Client;

/// <summary>
/// Runs a routine by hand, one step at each <see cref="Update"/> of its owner. It understands nested routines,
/// <see cref="CustomWait"/> and <see cref="TimedWait"/>; anything else that is yielded, the engine's operations
/// included, pauses for one step.
/// </summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> _running = [];

    /// <summary>Whether a routine goes on in the same step in which its nested routine or wait has ended.</summary>
    public bool ContinuousUpdate { get; set; } = true;

    /// <summary>Replaces what runs. The first step comes with the next update.</summary>
    public void Start(IEnumerator routine)
    {
        _running.Clear();
        _running.Push(routine);
    }

    public void Stop() => _running.Clear();

    public void Update()
    {
        while (_running.TryPeek(out var top))
        {
            if (!top.MoveNext())
            {
                // The last one stays: it may have started another in its last step, which then waits for the next update.
                if (_running.Count < 2)
                    return;

                _running.Pop();
                if (!ContinuousUpdate)
                    return;
            }
            else if (Nested(top.Current) is { } nested)
            {
                _running.Push(nested);
            }
            else
            {
                return;
            }
        }
    }

    private static IEnumerator? Nested(object? yielded) => yielded switch
    {
        CustomWait wait => WaitCustomYieldInstruction(wait),
        IEnumerator routine => routine,
        TimedWait wait => WaitForSeconds(wait.Seconds),
        _ => null,
    };

    /// <summary>Counts from its first step on, so it always takes a frame.</summary>
    private static IEnumerator WaitForSeconds(float seconds)
    {
        var start = Time.Now;
        do
            yield return null;
        while (Time.Now - start < seconds);
    }

    private static IEnumerator WaitCustomYieldInstruction(CustomWait wait)
    {
        while (wait.KeepsWaiting)
            yield return null;
    }
}
