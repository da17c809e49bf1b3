using static Qel.Client.App.OptionDialogMain;

namespace Qel.Client.App;

/// <summary>Some options are offered in certain countries only.</summary>
public static class MstOptionEnableRecordExtensions
{
    private static readonly Dictionary<DialogType, MstOptionEnum> _switches = new()
    {
        [DialogType.Delivery] = MstOptionEnum.LIVE_STREAM,
        [DialogType.Invitation] = MstOptionEnum.NIMB_INVITE,
    };

    /// <summary>Every row for the option has to agree; one without rows is offered everywhere.</summary>
    public static bool IsEnable(this MasterTable<MstOptionEnableRecord> table, DialogType type) =>
        !_switches.TryGetValue(type, out var option)
        || (table.Records ?? []).Where(row => row.OptionId == (long)option)
            .All(row => IsCountry(row.EnableCountryCode, "all") || IsCountry(row.EnableCountryCode, GdprManager.Instance.CountryCode));

    private static bool IsCountry(string? code, string country) => string.Equals(code, country, StringComparison.OrdinalIgnoreCase);
}
