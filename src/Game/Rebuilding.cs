using Qel.Client.App;

namespace Qel.Game;

/// <summary>What it costs to compute a battle anew, in milliseconds of processor time for one that has lasted 200 s.</summary>
internal sealed class Rebuilding
{
    private const int Seconds = 200;

    /// <summary>From here on a battle has all that it takes.</summary>
    private const int LongEnough = 60;

    private TimeSpan? _frame;

    /// <summary>The simulation alone.</summary>
    public double Redo { get; private set; }

    /// <summary>The whole frame, as when a lost connection stands again.</summary>
    public double Frame { get; private set; } = double.NaN;

    private static BattleLogicManager Logic => BattleLogicManager.Instance;

    private static TimeSpan Now => Environment.CpuUsage.TotalTime;

    /// <summary>Once a frame.</summary>
    public void Watch()
    {
        if (_frame is { } start)
            (Frame, _frame) = (Frame + (Now - start).TotalMilliseconds, null);
        else if (double.IsNaN(Frame) && Logic.LateTime > LongEnough)
            MeasureFrame();
    }

    /// <summary>After a battle.</summary>
    public void MeasureRedo() => Redo = Math.Max(Redo, RunAnew());

    private static double RunAnew()
    {
        var start = Now;
        Logic.ReCalcLogic(Logic.TotalCounter);
        return (Now - start).TotalMilliseconds * Seconds / Logic.LateTime;
    }

    private void MeasureFrame()
    {
        (Frame, _frame) = (RunAnew(), Now);
        GameManager.Instance.ResetBattleObject();
        // The next cycle, which brings the views into line, is due at once.
        Logic.SetStartTime(-2 * BattleLogicManager.IntervalTime);
    }
}
