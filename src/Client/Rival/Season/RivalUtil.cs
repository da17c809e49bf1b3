/*
 * Answers the small questions of the rivals' screens from master data, the shared time formatter
 * and an animator, and keeps no state of its own. A lookup that finds no row gives an empty name,
 * an empty array or the stadium of value 0 instead of null. The title and the English name both
 * build on GetArenaName.
 */
namespace Qel.Client.App;

/// <summary>What the rivals' screens ask again and again.</summary>
public static partial class RivalUtil
{
    /// <summary>
    /// One flag turns on hours and minutes together; the weekday is left out either way.
    /// </summary>
    public static string GetDateTimeString(DateTimeOffset time, bool needHour = false) =>
        AppTimeUtil.GetDateString(time, weekday: false, hour: needHour, minute: needHour);

    public static string GetTimeSpanString(TimeSpan span) => AppTimeUtil.CreateTimeMessage(span);

    public static string GetArenaName(MstRivalGroupEnum group) => MasterdataManager.Get<MstRivalGroupRecord>((long)group)?.Name ?? "";

    public static string GetArenaNameEnglish(MstRivalGroupEnum group) => GetArenaName(group) + " ARENA";

    /// <summary>As the player reads it among other words.</summary>
    public static string GetArenaTitle(MstRivalGroupEnum group, string suffix = "アリーナ") => Words.Of(GetArenaName(group) + suffix);

    /// <summary>The rules of a season's days.</summary>
    public static MstRivalBattlesRuleDaysRecord[] GetSeasonRules(long seasonId) =>
        MasterdataManager.Get<MstRivalSeasonBaseRecord>(seasonId) is { } season
            ? [.. MasterdataManager.All<MstRivalBattlesRuleDaysRecord>().Where(day => day.RivalBattlesRuleId == season.RivalBattlesRuleId)]
            : [];

    public static MstStadiumEnum GetStadium(MstLeagueIdEnum league) =>
        (MstStadiumEnum)(MasterdataManager.All<MstLeagueRecord>().FirstOrDefault(row => row.Id == (long)league)?.StadiumId ?? 0);

    /// <summary>
    /// True only while the animator still stands in that state. Once it has moved on the answer is
    /// false again, even though the state did end.
    /// </summary>
    public static bool IsEndAnim(Animator anim, string state) => anim.State == state && anim.NormalizedTime >= 1;

    public static string GetRankOrderSuffix(int order) => order switch { 1 => "ST", 2 => "ND", 3 => "RD", _ => "TH" };
}
