/*
 * Gives each short name used in the songs an instrument and a default place in the mix, as one
 * text table with several entries to a line.
 */
namespace Qel.Content.Sound;

/// <summary>Where everybody sits, unless a song says otherwise: instrument, decibels, side, room, lowest note of patterns.</summary>
internal static class Seats
{
    /// <summary>
    /// Decibels here are relative: -12 for crash is about a quarter of full amplitude, -1 for bass
    /// about 0.89. Sides run from -35 to 35 with 0 in the middle. Unpitched instruments such as
    /// kick and snare end after the room number, as they have no lowest note.
    /// </summary>
    public const string Usual = """
        box     = musicbox      -4  20 40 d     bells   = glockenspiel -10  25 40 d     marimba = marimba       -6 -25 25 D
        violin  = violin        -2 -15 40 D     flute   = flute         -4  15 40 D     whistle = whistle       -4  10 40 D
        clar    = clarinet      -4   8 40 D     fagott  = bassoon       -6  18 25 C,    accord  = accordion     -4   5 25 D
        horn    = horn          -8 -30 40 A,    brass   = brass         -5  12 40 E     harp    = harp          -7 -35 40 D
        guitar  = guitar       -10 -28 25 D     pizz    = pizzicato     -5 -20 40 D     spicc   = spiccato     -11  22 40 A,
        pad     = strings      -12   0 55 A,    trem    = tremolo      -13   0 55 A,    choir   = choir        -15  10 55 D
        bass    = bass          -1   0 10 E,,   timp    = timpani       -8  20 40 D,,   kick    = kick          -6   0 10
        tom     = tom           -8  15 25       snare   = snare        -11 -10 25       block   = block        -14  30 25
        shaker  = shaker       -14  35 25       hat     = hat          -16 -30 10       clap    = clap         -13  12 25
        tamb    = tambourine   -13  30 25       tri     = triangle     -15  35 40       crash   = cymbal       -12  10 40
        rise    = swell        -13   0 40
        """;
}
