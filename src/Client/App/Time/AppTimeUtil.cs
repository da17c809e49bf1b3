/*
 * Splits a number of seconds into days, hours and minutes, and picks the one or two units worth
 * showing. Smaller units are dropped, not rounded. Zero and negative times give "0" with the
 * seconds unit.
 */
using System.Globalization;
using Qel.Shared.Master;

namespace Qel.Client.App;

/// <summary>Times in words.</summary>
public static partial class AppTimeUtil
{
    /// <summary>Numbers and units, the largest first: days with hours for a single day, hours with minutes, or one unit.</summary>
    public static List<string> GetTimeTextList(long restSec)
    {
        var (days, hours, minutes) = (restSec / 86400, restSec / 3600 % 24, restSec / 60 % 60);
        // The arms rely on their order. 7200 gives 2 hours alone, 90000 gives 1 day 1 hour, and
        // 180000 gives only 2 days.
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

    /// <summary>
    /// The list is flat: each number is followed by its unit's text.
    /// </summary>
    private static List<string> List(params ReadOnlySpan<(long Number, MstMessageEnum Unit)> parts)
    {
        var texts = new List<string>();
        foreach (var (number, unit) in parts)
            texts.AddRange([number.ToString(CultureInfo.InvariantCulture), Message.Get(unit)]);
        return texts;
    }
}
