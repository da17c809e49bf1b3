namespace Qel.Client;

/// <summary>
/// Runs a routine by hand, one step at each <see cref="Update"/> of its owner. It understands nested routines,
/// <see cref="CustomWait"/> and <see cref="TimedWait"/>; anything else that is yielded, the engine's operations
/// included, pauses for one step.
/// </summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> _running = [];
    private readonly List<IEnumerator> _dropped = [];
    private bool _isStepping;

    /// <summary>Whether a routine goes on in the same step in which its nested routine or wait has ended.</summary>
    public bool ContinuousUpdate { get; set; } = true;

    /// <summary>Replaces what runs. The first step comes with the next update.</summary>
    public void Start(IEnumerator routine)
    {
        Stop();
        _running.Push(routine);
    }

    /// <summary>The "finally" blocks of what ran still run; those of a routine that stops itself, after its step.</summary>
    public void Stop()
    {
        _dropped.AddRange(_running);
        _running.Clear();
        if (!_isStepping)
            CleanUp();
    }

    public void Update()
    {
        while (_running.TryPeek(out var top))
        {
            if (!Step(top, out var nested))
            {
                // The last one stays: it may have started another in its last step, which then waits for the next update.
                if (_running.Count < 2)
                    return;

                _running.Pop();
                if (!ContinuousUpdate)
                    return;
            }
            else if (nested is not null)
            {
                _running.Push(nested);
            }
            else
            {
                return;
            }
        }
    }

    private bool Step(IEnumerator routine, out IEnumerator? nested)
    {
        _isStepping = true;
        try
        {
            var goesOn = routine.MoveNext();
            nested = goesOn ? Nested(routine.Current) : null;
            return goesOn;
        }
        finally
        {
            _isStepping = false;
            CleanUp();
        }
    }

    private void CleanUp()
    {
        if (_dropped.Count == 0)
            return;

        // They may stop this one again.
        IEnumerator[] dropped = [.. _dropped];
        _dropped.Clear();
        foreach (var routine in dropped)
            (routine as IDisposable)?.Dispose();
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
