/*
 * Checks how the client turns moments and time spans into reset times and short texts. The test
 * class is its own master data: the constructor hands this instance to BattleMaster, and its few
 * English texts make up the expected strings. Tables and language are static state, so disposal
 * puts them back after each test. The countdown and server time tests read a clock that keeps
 * running and leave room for elapsed time.
 */
using System.Globalization;
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;

namespace Qel.Client.Tests;

public sealed class CalendarTests : World, IDisposable, IBattleTables
{
    /// <summary>
    /// The enum value becomes the row id. The units are joined into results such as "1d 5h", and
    /// {0} takes the number of days.
    /// </summary>
    private static readonly MstMessageRecord[] _texts =
    [
        .. from text in new[]
            {
                (MstMessageEnum.Days, "d"), (MstMessageEnum.Hours, "h"), (MstMessageEnum.Minutes, "m"), (MstMessageEnum.Seconds, "s"),
                (MstMessageEnum.Friday, "Fri"), (MstMessageEnum.LimitDay, "{0} left"), (MstMessageEnum.LastDay, "last"),
            }
            orderby text.Item1
            select new MstMessageRecord { Id = (long)text.Item1, En = text.Item2 },
    ];

    public CalendarTests() => (BattleMaster.Tables, GameSetting.Lang) = (this, LanguageType.English);

    /// <summary>
    /// xUnit disposes through the interface, so this runs in place of World's own method, which the
    /// inner call still reaches.
    /// </summary>
    void IDisposable.Dispose()
    {
        Dispose();
        (BattleMaster.Tables, GameSetting.Lang) = (null, LanguageType.Japanese);
    }

    IMasterRecord[] IBattleTables.Get(Type recordType) => recordType == typeof(MstMessageRecord) ? _texts : [];

    /// <summary>
    /// The machine also changes at 09:00. At exactly 02:00:00 relogin and machine still name that
    /// very moment, while the shop already names the next day; at exactly 09:00:00 the machine has
    /// moved on to 03 02:00.
    /// </summary>
    [Theory]
    [InlineData("01:59:59", "02 02:00", "02 02:00", "02 02:00", "01 02:00")]
    [InlineData("02:00:00", "02 02:00", "03 02:00", "02 02:00", "01 02:00")] // the boundary belongs to both
    [InlineData("02:00:01", "03 02:00", "03 02:00", "02 09:00", "02 02:00")]
    [InlineData("09:00:00", "03 02:00", "03 02:00", "03 02:00", "02 02:00")]
    public void Days_begin_in_the_night(string time, string relogin, string shop, string machine, string shopSince)
    {
        var moment = DateTimeOffset.Parse($"2026-01-02 {time}Z", CultureInfo.InvariantCulture);
        Assert.Equal(
            [relogin, shop, machine, shopSince],
            new[]
            {
                AppTimeUtil.GetNextReloginTime(moment), AppTimeUtil.GetNextDailyShopUpdateTime(moment),
                AppTimeUtil.GetNextCraftMachineResetTime(moment), AppTimeUtil.GetCurrentDailyProductShowTime(moment),
            }.Select(next => next.ToString("dd HH:mm", CultureInfo.InvariantCulture)));
    }

    /// <summary>
    /// The brief text leaves out a second unit that is zero, seconds beside minutes, and hours
    /// beside two days; the full text keeps them, as in "1h 0m". Negative spans count as zero.
    /// </summary>
    [Theory]
    [InlineData(0, "0s", "0s")]
    [InlineData(-5, "0s", "0s")]
    [InlineData(59, "59s", "59s")]
    [InlineData(90, "1m", "1m 30s")]
    [InlineData(3600, "1h", "1h 0m")]
    [InlineData(3660, "1h 1m", "1h 1m")]
    [InlineData(86400, "1d", "1d 0h")]
    [InlineData(86400 + 5 * 3600, "1d 5h", "1d 5h")]
    [InlineData(2 * 86400 + 5 * 3600, "2d", "2d 5h")]
    public void Time_that_is_left_is_told_by_its_largest_units(int seconds, string brief, string full)
    {
        var span = TimeSpan.FromSeconds(seconds);
        Assert.Equal((brief, full), (AppTimeUtil.CreateTimeMessage(span), AppTimeUtil.GetTimeText(span)));
        // Integer division drops the part of a day: 190800 seconds give "2 left". Below one day,
        // negative spans included, it is "last".
        Assert.Equal(seconds < 86400 ? "last" : $"{seconds / 86400} left", AppTimeUtil.CreateDayMessage(span));
    }

    [Theory]
    [InlineData(93784, "1d02h")]
    [InlineData(11045, "3h04m")]
    [InlineData(306, "5m06s")]
    [InlineData(7, "7s")]
    [InlineData(-1, "")] // over, and nothing is shown
    public void An_offer_tells_how_long_it_lasts(int seconds, string text)
    {
        var (header, label) = (Place(new Panel()).SceneObject, new Label("old"));
        // The extra 0.9 seconds absorb the time that passes before the clock is read again, so 7.9
        // still shows "7s", while -0.1 is already over.
        UIUtil.SetLimitTime(header, label, TimeUtil.ServerTime.AddSeconds(seconds + 0.9), out var isOn);
        Assert.Equal((text, seconds > 0, seconds > 0), (label.Text, isOn, header.IsActive));
    }

    [Fact]
    public void Dates_show_the_parts_that_are_wanted()
    {
        var date = new DateTimeOffset(2019, 4, 5, 3, 7, 0, TimeSpan.FromHours(9));
        Assert.Equal("2019/4/05(Fri) 3:07", AppTimeUtil.GetDateString(date));
        Assert.Equal("3:07", AppTimeUtil.GetDateString(date, false, false, false, false));
    }

    [Fact]
    public void The_server_says_what_time_it_is()
    {
        var served = new DateTimeOffset(2030, 1, 1, 9, 0, 0, TimeSpan.FromHours(9));
        TimeUtil.SetServerTime(served);
        Assert.InRange(TimeUtil.ServerTime - served, TimeSpan.Zero, TimeSpan.FromSeconds(5));
        var unix = served.ToUnixTimeSeconds();
        // A bound of -1 leaves that side open. The margins of ten seconds keep the outcome
        // independent of how long the test takes.
        Assert.True(AppTimeUtil.IsTimeIn(-1, -1) && AppTimeUtil.IsTimeIn(unix, -1) && AppTimeUtil.IsTimeIn(0, unix + 10));
        Assert.False(AppTimeUtil.IsTimeIn(unix + 10, -1) || AppTimeUtil.IsTimeIn(0, unix - 10));
        Assert.Equal(unix, TimeUtil.ToUnixTime(TimeUtil.FromUnixTime(unix)));
    }
}
