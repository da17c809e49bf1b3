/*
 * Walks a clock through six weeks, hour by hour, and asks one MasterData for its rival and
 * tri-arena rows at each step. The periods in those rows must agree with the day that
 * RivalCalendar counts. The rule sets gathered by season id are compared at the end, where
 * neighbours must differ.
 */
using Qel.Shared.Master;

namespace Qel.Server.Tests;

/// <summary>The two weeks in which rivals and tri-arena take turns.</summary>
public sealed class RivalCalendarTests
{
    private readonly World _world = new();
    private readonly Clock _clock = new();

    [Fact]
    public void Rivals_and_tri_arena_take_turns_without_meeting()
    {
        var master = new MasterData(_world.Options with { Time = _clock });
        var sets = new SortedDictionary<long, MstRivalBattlesRuleEnum>();
        for (var hour = 0; hour < 6 * 7 * 24; hour++)
        {
            _clock.Now = TestDay.Start.AddHours(hour);
            var now = _clock.Now;
            var rows = master.Rows<MstRivalSeasonBaseRecord>();
            var arena = Assert.Single(master.Rows<MstTriBaseRecord>());
            var day = RivalCalendar.DayAt(now);
            var season = rows.SingleOrDefault(row => row.CheckStart <= now && now < row.ArenaEnd);

            // The table moves with the clock: the season before, the current one and the next, in
            // that order.
            Assert.Equal([-1L, 0, 1], rows.Select(row => row.Id - RivalCalendar.NumberAt(now)));
            Assert.Equal(day <= 6, season is not null);
            Assert.Equal(day is >= 2 and <= 6, season?.ArenaStart <= now);
            Assert.Equal(day is >= 8 and <= 13, arena.NoticeStart <= now && now < arena.End);
            Assert.Equal(day is >= 9 and <= 13, arena.Start <= now && now < arena.End);
            var wanted = hour % RivalCalendar.Days + 1;
            Assert.Equal(wanted, RivalCalendar.DayAt(now + ServerOptions.ToRivalDay(wanted, now)));
            if (season is not null)
                sets[season.Id] = season.RivalBattlesRuleId;
        }
        Assert.All(sets.Zip(sets.Skip(1)), pair => Assert.NotEqual(pair.First.Value, pair.Second.Value));
        // Six weeks hold three turns of two weeks, and a start in mid-season touches a fourth.
        Assert.InRange(sets.Count, 3, 4);
    }
}
