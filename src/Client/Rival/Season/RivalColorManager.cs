/*
 * Resolves the colours of rival groups and leagues from tables that are built at first use and
 * then kept by the singleton instance. The static getters go through Find, which chooses a table
 * and falls back to grey. Most tables hold strings from master data turned into colours by Parse,
 * but the text colours of leagues come from an array in this class, indexed by stadium.
 */
namespace Qel.Client.App;

/// <summary>The colours of arenas and leagues, as master data names them. What it doesn't name is grey.</summary>
public sealed class RivalColorManager : SingletonBehaviour<RivalColorManager>
{
    public const string ActiveBGColor = "#E27A3F";
    public const string NonActiveBGColor = "#B7B7B7";

    private static readonly Color _defaultColor = new(0.5f, 0.5f, 0.5f, 1);

    /// <summary>By the numbers of stadiums.</summary>
    private readonly Color[] _mastersTextColorInspector = [_defaultColor, Inks.Gain, Inks.Loss, Color.Rgb(0x9A5B00), Inks.Cloth];

    /// <summary>
    /// Built once per instance, so rows loaded afterwards don't show up in it. Two rows with the
    /// same Id would make ToDictionary throw.
    /// </summary>
    public IReadOnlyDictionary<MstLeagueIdEnum, Color> MastersMainColor => field ??=
        MasterdataManager.All<MstLeagueIdRecord>().ToDictionary(row => (MstLeagueIdEnum)row.Id, row => Parse(row.Color));

    public IReadOnlyDictionary<MstLeagueIdEnum, Color> MastersTextColor => field ??=
        MasterdataManager.All<MstLeagueIdRecord>()
            .ToDictionary(row => (MstLeagueIdEnum)row.Id, row => MastersTextColorOf((MstLeagueIdEnum)row.Id));

    public IReadOnlyDictionary<MstRivalGroupEnum, Color> RivalMainColor => field ??= ColorsOf(static row => row.MainColor);

    public IReadOnlyDictionary<MstRivalGroupEnum, Color> RivalSubColor => field ??= ColorsOf(static row => row.SubColor);

    public IReadOnlyDictionary<MstRivalGroupEnum, Color> RivalTextColor => field ??= ColorsOf(static row => row.TextColor);

    public static Color GetRivalMainColor(MstRivalGroupEnum group) => Find(manager => manager.RivalMainColor, group);

    public static Color GetRivalSubColor(MstRivalGroupEnum group) => Find(manager => manager.RivalSubColor, group);

    public static Color GetRivalTextColor(MstRivalGroupEnum group) => Find(manager => manager.RivalTextColor, group);

    public static Color GetMastersMainColor(MstLeagueIdEnum league) => Find(manager => manager.MastersMainColor, league);

    public static Color GetMastersTextColor(MstLeagueIdEnum league) => Find(manager => manager.MastersTextColor, league);

    /// <summary>Such as "#E27A3F".</summary>
    public static Color Parse(string? html) =>
        html is ['#', ..]
        && html.Length == 7
        && uint.TryParse(html.AsSpan(1), System.Globalization.NumberStyles.HexNumber, null, out var rgb)
            ? Color.Rgb(rgb)
            : _defaultColor;

    /// <summary>
    /// Takes a function rather than a table, so that Instance is touched only after Exists has
    /// confirmed it. Without an instance the answer is grey, as for an unknown key.
    /// </summary>
    private static Color Find<T>(Func<RivalColorManager, IReadOnlyDictionary<T, Color>> table, T key) =>
        Exists ? table(Instance).GetValueOrDefault(key, _defaultColor) : _defaultColor;

    private static Dictionary<MstRivalGroupEnum, Color> ColorsOf(Func<MstRivalGroupRecord, string?> color) =>
        MasterdataManager.All<MstRivalGroupRecord>().ToDictionary(row => (MstRivalGroupEnum)row.Id, row => Parse(color(row)));

    private Color MastersTextColorOf(MstLeagueIdEnum league)
    {
        // The array has five entries, 0 to 4. A stadium numbered 5 gets the default colour, whose
        // alpha of 0 is turned into grey by the next line.
        var color = _mastersTextColorInspector.ElementAtOrDefault((int)RivalUtil.GetStadium(league));
        return color.A > 0 ? color : _defaultColor;
    }
}
