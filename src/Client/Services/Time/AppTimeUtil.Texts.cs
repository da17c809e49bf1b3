using System.Globalization;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Times as the player reads them.</summary>
public static partial class AppTimeUtil
{
    /// <summary>What is left, roughly: "2 days", "1 day 5 hours", "3 hours 20 minutes", "5 minutes".</summary>
    public static string CreateTimeMessage(TimeSpan timeSpan) => Join(GetTimeTextList((long)timeSpan.TotalSeconds));

    public static string CreateDayMessage(TimeSpan timeSpan) =>
        timeSpan.Days < 1 ? Message.Get(MstMessageEnum.LastDay) : Message.Get(MstMessageEnum.LimitDay, timeSpan.Days);

    /// <summary>Numbers and units, the largest first: days with hours for a single day, hours with minutes, or one unit.</summary>
    public static List<string> GetTimeTextList(long restSec)
    {
        var (days, hours, minutes) = (restSec / 86400, restSec / 3600 % 24, restSec / 60 % 60);
        return restSec switch
        {
            < 1 => List((0, MstMessageEnum.Seconds)),
            < 60 => List((restSec, MstMessageEnum.Seconds)),
            < 3600 => List((minutes, MstMessageEnum.Minutes)),
            < 86400 when minutes > 0 => List((hours, MstMessageEnum.Hours), (minutes, MstMessageEnum.Minutes)),
            < 86400 => List((hours, MstMessageEnum.Hours)),
            _ when days == 1 && hours > 0 => List((days, MstMessageEnum.Days), (hours, MstMessageEnum.Hours)),
            _ => List((days, MstMessageEnum.Days)),
        };
    }

    /// <summary>Always two numbers with their units; below a minute the first pair is empty.</summary>
    public static List<string> GetTimeTextList(TimeSpan span)
    {
        var rest = span < TimeSpan.Zero ? TimeSpan.Zero : span;
        if (rest.Days > 0)
            return List((rest.Days, MstMessageEnum.Days), (rest.Hours, MstMessageEnum.Hours));
        if (rest.Hours > 0)
            return List((rest.Hours, MstMessageEnum.Hours), (rest.Minutes, MstMessageEnum.Minutes));

        var texts = List((rest.Minutes, MstMessageEnum.Minutes), (rest.Seconds, MstMessageEnum.Seconds));
        if (rest.Minutes == 0)
            texts[0] = texts[1] = "";
        return texts;
    }

    public static string GetTimeText(TimeSpan span) => Join(GetTimeTextList(span));

    public static string GetWeekday(DateTimeOffset date) => Message.Get(MstMessageEnum.Sunday + (int)date.DayOfWeek);

    /// <summary>As people write it: "4/5 3:07" or "Apr 5, 3:07", with its year "Apr 5, 2019, 3:07".</summary>
    public static string GetFriendlyDate(DateTimeOffset date, bool hasTime = true, bool hasYear = false)
    {
        var (day, time) = GameSetting.Lang == LanguageType.Japanese
            ? (hasYear ? "yyyy/M/d" : "M/d", " H:mm")
            : (hasYear ? "MMM d, yyyy" : "MMM d", ", H:mm");
        return date.ToString(day + (hasTime ? time : ""), CultureInfo.InvariantCulture);
    }

    /// <summary>From one day to another, as master data has them: "4/5 ～ 4/12" or "Apr 5 – Apr 12".</summary>
    public static string GetFriendlyPeriod(DateTime start, DateTime end, bool hasYear = false)
    {
        return DayOf(start) + (GameSetting.Lang == LanguageType.Japanese ? " ～ " : " – ") + DayOf(end);

        string DayOf(DateTime time) => GetFriendlyDate(time.InUtc().ToLocalTime(), hasTime: false, hasYear);
    }

    /// <summary>Such as "2019/4/05(Fri) 3:07", or the parts of it that are wanted.</summary>
    public static string GetDateString(
        DateTimeOffset date, bool year = true, bool month = true, bool day = true,
        bool weekday = true, bool hour = true, bool minute = true)
    {
        var text = (year ? $"{date.Year}/" : "") + (month ? $"{date.Month}/" : "") + (day ? $"{date.Day:D2}" : "")
            + (weekday ? $"({GetWeekday(date)})" : "");
        return text + (text.Length > 0 ? " " : "") + (hour ? $"{date.Hour}:" : "") + (minute ? $"{date.Minute:D2}" : "");
    }

    /// <summary>A time of day, which is UTC, as the device's clock shows it today.</summary>
    public static string GetDispTime(TimeSpan timeSpan)
    {
        var local = OnDateOf(TimeUtil.ServerTime, timeSpan).LocalDateTime;
        return $"{local.Hour}:{local.Minute:D2}";
    }

    public static string GetDispReloginTime() => GetDispTime(_reloginHms);

    /// <summary>"1d 5h" is read more easily than "1d5h"; Japanese has no spaces there.</summary>
    private static string Join(List<string> texts) =>
        string.Join(
            GameSetting.Lang == LanguageType.Japanese ? "" : " ",
            texts.Chunk(2).Select(pair => string.Concat(pair)).Where(part => part.Length > 0));

    private static List<string> List(params ReadOnlySpan<(long Number, MstMessageEnum Unit)> parts)
    {
        var texts = new List<string>();
        foreach (var (number, unit) in parts)
            texts.AddRange([number.ToString(CultureInfo.InvariantCulture), Message.Get(unit)]);
        return texts;
    }
}
