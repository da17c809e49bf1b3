using System.Collections;

namespace Qel.Engine;

/// <summary>A started routine. Others can wait for it or stop it.</summary>
public sealed class RoutineHandle : IWait
{
    private readonly Component _owner;
    private readonly Stack<IEnumerator> _nested = [];
    private IWait? _wait;
    private bool _isStepping;

    internal RoutineHandle(Component owner, IEnumerator routine)
    {
        _owner = owner;
        _nested.Push(routine);
    }

    public bool IsOver { get; private set; }

    internal bool WaitsForEndOfFrame => _wait == Wait.EndOfFrame;

    /// <summary>The routine's "finally" blocks run, so what it has taken for its time is given back.</summary>
    public void Stop()
    {
        IsOver = true;
        _owner.RunningRoutines.Remove(this);
        if (!_isStepping)
            CleanUp();
    }

    /// <summary>Runs up to the next yield, unless what it waits for isn't over.</summary>
    internal void Step()
    {
        _isStepping = true;
        try
        {
            if (_wait is { IsOver: false })
                return;

            _wait = null;
            while (!IsOver && !Advance())
            {
            }
        }
        catch (Exception e)
        {
            Guard.Report(_owner, e);
            Stop();
        }
        finally
        {
            _isStepping = false;
            if (IsOver)
                CleanUp();
        }
    }

    private void CleanUp()
    {
        while (_nested.TryPop(out var routine))
            Guard.Run(_owner, () => (routine as IDisposable)?.Dispose());
    }

    /// <summary>One yield or end of the innermost routine; true when the rest has to wait for a later frame.</summary>
    private bool Advance()
    {
        var innermost = _nested.Peek();
        if (!innermost.MoveNext())
        {
            _nested.Pop();
            if (_nested.Count == 0)
                Stop();
            return false;
        }

        if (innermost.Current is IEnumerator inner)
        {
            _nested.Push(inner);
            return false;
        }

        _wait = innermost.Current as IWait;
        return true;
    }
}
