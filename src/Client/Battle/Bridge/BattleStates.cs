namespace Qel.Client.App;

/// <summary>
/// What the work memory held before earlier cycles: at the battle's start, and some seconds ago, so that a late order needn't
/// cost more and more as the battle goes on.
/// </summary>
/// <param name="work">The simulation's memory.</param>
internal sealed class BattleStates(byte[] work)
{
    /// <summary>
    /// Cycles between two copies. Orders are only a few cycles late,
    /// and a copy costs as much time as some cycles.
    /// </summary>
    private const int Pace = 100;

    private const int None = int.MaxValue;

    private readonly byte[][] _copies = [new byte[work.Length], new byte[work.Length], new byte[work.Length]];
    private readonly int[] _cycles = [0, None, None];

    /// <summary>The battle begins with this cycle.</summary>
    public void Begin(int cycle)
    {
        Array.Fill(_cycles, None);
        Keep(0, cycle);
    }

    /// <summary>Before each cycle.</summary>
    public void Note(int cycle)
    {
        if (cycle % Pace == 0)
            Keep(1 + cycle / Pace % 2, cycle);
    }

    /// <summary>Goes back to the last known state that isn't later than a cycle. Answers which one comes next.</summary>
    public int Restore(int cycle)
    {
        var newest = 0;
        for (var i = 1; i < _cycles.Length; i++)
        {
            if (_cycles[i] > cycle)
                _cycles[i] = None; // later cycles are computed anew
            else if (_cycles[i] > _cycles[newest])
                newest = i;
        }

        _copies[newest].CopyTo(work, 0);
        return _cycles[newest];
    }

    private void Keep(int place, int cycle)
    {
        work.CopyTo(_copies[place], 0);
        _cycles[place] = cycle;
    }
}
