/*
 * Checks the battle clock by handing it elapsed seconds through Clock.Set instead of running
 * frames. Elapsed time goes up, while the display counts down from 3:00 and then through a minute
 * of overtime. The tests read the texts and record the events.
 */
using Qel.Client.App;

namespace Qel.Client.Tests.Battle.Hud;

public sealed class ClockTests : HudWorld
{
    /// <summary>
    /// At 170.05 seconds 10 of the 180 are left, and at 181.05 there are 59 of the overtime's 60.
    /// Time past the end, such as 250, stays at 0:00.
    /// </summary>
    [Theory]
    [InlineData(0.05f, "3:00", false)]
    [InlineData(170.05f, "0:10", false)]
    [InlineData(180.05f, "0:00", false)]
    [InlineData(181.05f, "0:59", true)] // a second of the overtime has gone when it shows
    [InlineData(250, "0:00", true)]
    public void Counts_down_and_then_through_the_overtime(float time, string shown, bool isOverTime)
    {
        Enter();
        Clock.Set(time);
        Assert.Contains(shown, TextsOf(Clock.LimitTime));
        Assert.Equal(isOverTime, Clock.IsOverTime);
    }

    [Fact]
    public void Announces_each_change_once_at_its_second()
    {
        Enter();
        var happened = new List<string>();
        Clock.PreMpUpTimeEvent += (bonus, seconds) => happened.Add($"+{bonus} in {seconds}");
        Clock.OneMinuteTimeEvent += (_, total, display) => happened.Add($"minute {total} {display}");
        Clock.EndStopTimeEvent += (_, total) => happened.Add($"stop over {total}");
        Clock.SuddenDeathTimeEvent += _ => happened.Add("overtime");

        // Each second is met four times, so an event raised per call would be listed more than
        // once. Quarters are exact as floats and the steps don't drift.
        for (var time = 0f; time < 200; time += 0.25f)
            Clock.Set(time);

        Assert.Equal(["+2 in 5", "minute 61 119", "stop over 121", "overtime"], happened);
    }

    /// <summary>As it divides, three times 0.3 is a little less than 0.9.</summary>
    [Theory]
    [InlineData(0.6f, 2)]
    [InlineData(0.75f, 2)]
    [InlineData(0.9f, 3)]
    public void Rules_tell_how_many_times_as_fast_MP_come(float seconds, int rate) => Assert.Equal(rate, Rule.MpRateOf(seconds, 0.3f));

    [Fact]
    public void The_gauge_tells_of_MP_that_come_soon()
    {
        Enter();
        var gauge = MpGaugeManager.Instance.Gauges[0];
        // The bonus is announced five seconds ahead of the full minute, so 54 is still too early
        // and 55 is not.
        Clock.Set(54.05f);
        Assert.DoesNotContain("+2", TextsOf(gauge));
        Clock.Set(55.05f);
        Assert.Contains("+2", TextsOf(gauge));
    }

    [Fact]
    public void A_second_counts_again_only_after_a_jump()
    {
        Enter();
        var seconds = new List<(bool IsReconnect, int Total)>();
        Clock.LimitTime.UpdateEvent += (isReconnect, total, _) => seconds.Add((isReconnect, total));

        Clock.Set(12.2f);
        Clock.Set(12.7f);
        // 12.2 and 12.7 share a second and report it once. The reset at the same time must report
        // it again, marked as a reconnect.
        Clock.ResetBattleObject(12.7f);

        Assert.Equal([(false, 12), (true, 12)], seconds);
    }
}
