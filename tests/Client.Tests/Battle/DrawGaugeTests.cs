/*
 * Checks how a DrawGauge moves between the records it is given, for time that runs down and for
 * time that runs up.
 */
using Qel.Client.App;

namespace Qel.Client.Tests.Battle;

public sealed class DrawGaugeTests
{
    [Fact]
    public void Charging_glides_to_each_record_and_a_new_run_starts_from_full()
    {
        var gauge = new DrawGauge();
        gauge.Init(maxsec: 8, nowsec: 1, maxcnt: 3);
        gauge.SetNextStatus(8, 0.5f, 0, 3);
        gauge.Update(0.5f);
        // Halfway from 1 to 0.5 seconds left is 0.75, and 8 - 0.75 = 7.25.
        Assert.Equal(7.25f / 8, gauge.GetRate(), 4);
        gauge.EndUpdate();

        gauge.SetNextStatus(12, 11.9f, 1, 4);
        // More time is left than before, so a new run begins with all 12 seconds left, not 11.9;
        // its count shows only after EndUpdate.
        Assert.Equal(0, gauge.GetRate());
        Assert.Equal(0, gauge.LimitAddNum);
        gauge.EndUpdate();
        Assert.Equal(1, gauge.LimitAddNum);
        Assert.False(gauge.IsMax());

        gauge.SetNextStatus(12, 0, 4, 4);
        gauge.EndUpdate();
        Assert.True(gauge.IsMax());
        Assert.True(gauge.IsEmpty());
        Assert.Equal(0, gauge.LimitAddNum);
    }

    [Fact]
    public void Time_that_runs_up_starts_anew_from_nothing()
    {
        var gauge = new DrawGauge();
        gauge.Init(maxsec: 4, nowsec: 3, maxcnt: 1);
        gauge.SetNextStatusForAdd(2, 0.1f, 0, 1);
        gauge.Update(0);
        Assert.Equal(0, gauge.GetRateInverse());
        gauge.Update(1);
        // The run starts from 0, not from the earlier 3, and reaches 0.1 of 2 seconds.
        Assert.Equal(0.05f, gauge.GetRateInverse(), 4);
    }
}
