using System.Globalization;
using System.Text;

namespace Qel.Simulation;

/// <summary>
/// A line about how a battle went: its state at every hundredth cycle and at its end. Whoever has computed the same battle
/// gets the same line.
/// </summary>
public sealed unsafe class Course
{
    private const int Interval = 100;

    private readonly StringBuilder _line = new();
    private bool _isOver;

    /// <summary>Looks at a battle after each of its cycles. What follows the end doesn't count.</summary>
    public void Note(nint work, int nextCycle)
    {
        var game = (GameMngWork*)work;
        if (_isOver || (game->result == BATTLE_RESULT.Result_None && nextCycle % Interval != 0))
            return;

        _isOver = game->result != BATTLE_RESULT.Result_None;
        _line.Append(CultureInfo.InvariantCulture, $" {nextCycle}:{(uint)StateHash.Of(work):x8}");
        if (_isOver)
            _line.Append(CultureInfo.InvariantCulture, $" {game->result}");
    }

    public override string ToString() => _line.ToString();
}
