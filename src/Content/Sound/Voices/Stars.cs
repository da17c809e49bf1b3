/*
 * Maps each unit to its word, instrument and speaker. VoiceBook gives every entry a cue sheet
 * named after the unit's model, and Star.Call speaks the word once for each kind of call. Single
 * spaces part the syllables, and each syllable takes one step from a string of four, so a word may
 * have at most four; a fifth would throw. The second half of a unit's model name must differ from
 * that of all other entries, because VoiceBook's dictionary refuses duplicate keys.
 */
using Qel.Shared.Master;
using static Qel.Shared.Master.MstUnitEnum;

namespace Qel.Content.Sound;

/// <summary>The voices of all units that have a draw. Their pitches are G and D, which fit the music.</summary>
internal static class Stars
{
    /// <summary>
    /// In hertz, the pitch to which the steps of a call add their semitones. Each G is double the
    /// one below it (98, 196, 392), and so is D (147, 294); 147 / 98 = 1.5 makes D a fifth above G.
    /// </summary>
    private const float LowG = 98, LowD = 147, G = 196, D = 294, HighG = 392;

    /// <summary>
    /// The summon call of ALICE, for example, becomes "nia1 ru3 na5-" at a pace of 1.1, and
    /// Syllable.Read places these steps 0, 4 and 9 semitones above 392 Hz. ALICE has to stay in the
    /// table, since VoiceBook looks it up for the sample sheet too. A key written twice would
    /// silently replace the earlier star.
    /// </summary>
    public static Dictionary<MstUnitEnum, Star> All { get; } = new()
    {
        [ALICE] = new("nia ru na", "celesta", new(HighG, 1.25f, 1.1f) { Sway = 0.5f }),
        [AMATERAS] = new("ko o N", "harp", new(D, 1.15f) { Growl = 0.08f }),
        [PANDORA] = new("tu ta ta", "accordion", new(G, 1.2f, 1.25f) { Sway = 0.7f }),
        [PETER] = new("fuu wa ri", "flute", new(HighG, 1.3f, 1.25f) { Breath = 0.3f }),
        [GENJOU] = new("no N mo", "marimba", new(LowG, 0.85f, 0.75f)),
        [ATHENE] = new("ho ho u", "horn", new(LowD, 0.95f) { Breath = 0.2f }),
        [CENDRILLON] = new("ki ra ri", "glockenspiel", new(HighG, 1.35f, 1.3f)),
        [SNOWQUEEN] = new("pu ri N", "triangle", new(HighG, 1.2f) { Sway = 0.6f }),
        [HEARTQUEEN] = new("i ci ga", "oboe", new(D, 1.2f, 1.15f) { Growl = 0.12f }),
        [SCARLET] = new("xi xi xi", "pizzicato", new(D, 1.1f, 1.3f) { Breath = 0.3f }),
        [MIKUSA] = new("pe ta pe ta", "clarinet", new(D, 1.25f, 1.35f)),
        [ARTEMIS] = new("lu na lia", "harp", new(D, 1.05f, 0.95f) { Breath = 0.25f, Sway = 0.7f }),
        [LAKSHMI] = new("pa o o N", "brass", new(G, 1.1f, 0.95f)),
        [ALICESHADOW] = new("nu ru nia", "clarinet", new(D, 1.2f, 0.85f) { Breath = 0.25f, Sway = 0.6f }),
        [KAGUYA] = new("sa ra ra", "harp", new(HighG, 1.2f)),
        [BASTET] = new("ku ru ri N", "oboe", new(HighG, 1.25f, 1.25f)),
        [JEANNE] = new("me e ru", "brass", new(D, 1.15f) { Sway = 1.2f }),
        [SIRENETTA] = new("mu ru mia", "musicbox", new(HighG, 1.15f, 1.05f) { Sway = 0.8f }),
        [ARTHUR] = new("ke ro kua", "horn", new(G, 1.1f, 1.2f) { Growl = 0.25f }),
        [MARLIN] = new("mo xa mo xa", "bassoon", new(LowG, 0.9f, 0.9f) { Growl = 0.25f, Breath = 0.25f }),
        [HOOK] = new("ga ha ha", "accordion", new(LowD, 0.95f, 1.1f) { Growl = 0.4f }),
        [PIPER] = new("ri ri ri", "flute", new(HighG, 1.4f, 1.3f) { Sway = 0.6f }),
        [ABE] = new("po N po ko", "marimba", new(G, 1, 1.15f)),
        [KOUMEI] = new("fu mu ru", "flute", new(LowD, 1.05f, 0.85f) { Breath = 0.2f }),
        [BIKOU] = new("do N do ko", "pizzicato", new(G, 1.05f, 1.25f)),
        [DJINN] = new("xuu wa a", "oboe", new(LowD, 0.95f, 0.85f) { Sway = 1, Breath = 0.25f }),
        [KIBITU] = new("e i yo", "pizzicato", new(D, 1.25f, 1.3f)),
        [ROBIN] = new("ci pi ri", "whistle", new(HighG, 1.45f, 1.35f)),
        [FAUST] = new("mu mu mu", "bassoon", new(G, 1.1f, 1.1f) { Breath = 0.2f }),
        [VISHNU] = new("ku ru rio", "celesta", new(D, 1.15f) { Sway = 0.9f }),
        [ANUBIS] = new("za ra ru", "guitar", new(LowD, 0.95f) { Growl = 0.35f, Breath = 0.3f }),
        [ZEUS] = new("ga o o", "brass", new(LowG, 0.85f, 0.85f) { Growl = 0.5f }),
        [SUSANO] = new("bo wa o", "bassoon", new(LowD, 0.85f, 0.9f) { Growl = 0.45f }),
        [ODIN] = new("mo o N", "horn", new(LowG, 0.8f, 0.7f) { Growl = 0.2f, Breath = 0.2f }),
        [FORTBRICKS] = new("to N ka N", "marimba", new(LowG, 0.8f, 0.9f) { Growl = 0.1f }),
        [CASTLEIVY] = new("nu u ru", "harp", new(LowD, 0.9f, 0.7f) { Sway = 0.8f }),
        [GARUDA] = new("ku e e", "whistle", new(D, 1.2f) { Growl = 0.35f }),
    };
}
