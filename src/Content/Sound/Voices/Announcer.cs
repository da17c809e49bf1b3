/*
 * Maps the name of each announcement to an effect in which one shared voice sings a line along
 * with an instrument. Every entry goes through Say, so the entries differ only in text and
 * instrument.
 */
namespace Qel.Content.Sound;

/// <summary>The director of the theatre, who announces everything in song.</summary>
internal static class Announcer
{
    /// <summary>
    /// Must stay above All: static fields are initialised in the order of the text, and Say already
    /// reads this one while All is being filled.
    /// </summary>
    private static readonly Speaker _director = new(196, 1.12f, 1.1f) { Breath = 0.14f, Sway = 0.35f };

    /// <summary>
    /// Each syllable is its letters and a digit for the tune: the win line goes from 5 up to 8, the
    /// lose line down 5 3 2 1. The letters are those of Mouth, where N counts as a vowel and can
    /// stand alone. A name entered twice raises no error; the later entry replaces the earlier.
    /// </summary>
    public static Dictionary<string, Effect> All { get; } = new()
    {
        ["voice_btl_start"] = Say("su3 taa5- to8-", "brass"),
        ["voice_btl_finish"] = Say("xuu5- rioo3--", "brass"),
        ["voice_btl_tower_break"] = Say("ta3 waa5 ha5 ka6 i8-", "glockenspiel"),
        ["voice_btl_niceplay"] = Say("nai5 su3 pu5 ree8--", "glockenspiel"),
        ["voice_btl_gametime_60sec"] = Say("no3 ko3 ri5 . ro5 ku3 juu5 bioo6-", "celesta"),
        ["voice_btl_overtime_60sec"] = Say("e5 N5 coo6- se5 N8-", "brass"),

        // Counting down, the tune climbs.
        ["voice_btl_countdown"] = Say("kau5 N5 to3 da5 u5 N3", "celesta"),
        ["voice_btl_countdown_05"] = Say("goo1-", "marimba"),
        ["voice_btl_countdown_04"] = Say("yo2 N2", "marimba"),
        ["voice_btl_countdown_03"] = Say("sa3 N3", "marimba"),
        ["voice_btl_countdown_02"] = Say("nii5-", "marimba"),
        ["voice_btl_countdown_01"] = Say("i6 ci6", "marimba"),

        ["voice_result_win"] = Say("xoo5- ri8--", "brass"),
        ["voice_result_draw"] = Say("hi5 ki3 wa5 ke3-", "clarinet"),
        ["voice_result_lose"] = Say("za5 N3 ne2 N1--", "clarinet"),

        ["voice_matching"] = Say("ma5 ci5 N6 gu3", "celesta"),
        ["voice_choice"] = Say("e3 ra5 N5 de6 ne5-", "celesta"),
        ["voice_mastersleague"] = Say("ma5 su5 taa6 zu5 . rii8- gu6-", "brass"),
        ["voice_rivalarena"] = Say("rai5 ba5 ru3 . a5 rii6- na8-", "brass"),
        ["voice_tryarena"] = Say("to3 rai6- . a5 rii6- na8-", "brass"),

        ["voice_congratulation"] = Say("o3 me5 de5 too8--", "glockenspiel"),
        ["voice_levelup"] = Say("re3 be5 ru5 . a6 pu8-", "glockenspiel"),
        ["voice_legueup"] = Say("rii5- gu5 . a6 pu8-", "glockenspiel"),
        ["voice_rankingup"] = Say("ra5 N5 ki5 N5 gu3 . a6 pu8-", "glockenspiel"),
        ["voice_youhaveale"] = Say("ee6- ru5 ga3 . to5 do6 i5 ta5 io8-", "musicbox"),
    };

    /// <summary>
    /// The two leading numbers apply to all announcements at once.
    /// </summary>
    private static Effect Say(string line, string instrument) =>
        new(-12, 0.2f, new Speech(_director, line) { Along = instrument });
}
