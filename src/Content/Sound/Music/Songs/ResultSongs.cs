/*
 * Holds the scores for the three outcomes of a battle as plain text, each with a header, lettered
 * sections and a closing form line that orders them. Rows inside a section run in parallel, bar
 * against bar. The row names are the keys of Seats.Usual, so a name changed there has to change
 * here too.
 */
namespace Qel.Content.Sound;

/// <summary>The music after battles.</summary>
internal static class ResultSongs
{
    /// <summary>
    /// A plain letter lasts an eighth, and every 4/4 bar adds up to eight of them: the last bells
    /// bar of the intro is four halves (2), two halves (1), d'' (1) and z4. Repeats count as bars,
    /// so the crash row with .*2 fills 1 + 2 + 1 = 4. The = before f cancels the F sharp of D major
    /// over Bb and C.
    /// </summary>
    public const string Win = """
        key D  time 4/4  tempo 132
        [intro f>ff]
        chords D            | G A        | Bb C       | D
        brass  D2 A^G A2 f2 | g3 f e2 c2 | =f3 d g3 e | a6 z2
        horn   A,2 FE F2 A2 | D4 C4      | D4 E4      | F6 z2
        bells  z8           | z8         | z8         | d/f/a/d'/ f'/a'/d'' z4
        pad { x---x--- }   bass { b... b... }   timp { 1... 1... | 1... 1... | 1.1. 1.11 | 1....... }
        snare { x... x.ox | x... x... | x.ox x.ox | x....... }   crash { x....... | .*2 | x....... }
        [A mf]
        chords D           | G           | A7         | D        | D/F#        | G           | Em7 A7      | D
        flute  dfaf d'2 a2 | ~b3 a g2 d2 | cege a2 g2 | ~f3 e d4 | dfaf d'2 a2 | b2 ag f2 g2 | b2 ag e2 c2 | d6 z2
        horn   F4 A,4      | D4 B,4      | E4 C4      | A,4 F4   | A,8         | D4 B,4      | B,4 G,4     | F,6 z2
        clar   = flute thirds
        guitar { ..x...x. }   bass { b...5... }   kick { x...x... }   clap { ..x. ..x. }   tamb { x.o.x.o. }   snare { .*3 | ....o.xx }
        pad { x------- }
        [B : A f]
        chords G          | A           | F#m7       | Bm    | Em7         | A7          | D            | A7
        flute  b3 a g2 d2 | c'3 b a2 e2 | a3 g f2 c2 | f4 d4 | e2 g2 b2 a2 | g2 e2 e2 c2 | d2 a^g a2 f2 | e6 z2
        horn   D4 B,4     | E4 C4       | C4 A,4     | D4 F4 | B,4 E4      | C4 G,4      | F,4 A,4      | C2 D2 E4
        clar   = flute thirds
        bells  = flute
        form intro | A B
        """;

    /// <summary>
    /// Sections A and B have eight bars each, and the fagott rests in the odd bars of A to answer
    /// the clarinet in the even ones. In B the first flute notes sink by semitones, e _e d _d c,
    /// along with the chords, so the flats there belong to the harmony.
    /// </summary>
    public const string Draw = """
        key G  time 4/4  tempo 108  swing 0.06
        [A mp]
        chords G            | Gm            | D7          | G            | Em           | Eb             | Am7         | D7
        clar   G2 d^c d2 B2 | G2 d^c d2 _B2 | A2 cB c2 A2 | B2 A2 G4     | E2 B^A B2 G2 | _E2 _BA _B2 G2 | A2 Bc e2 c2 | A4 F4
        fagott z8           | z4 D,2 G,2    | z8          | z4 B,,2 G,,2 | z8           | z4 _E,2 _B,2   | z8          | z2 D,2 A,2 D,2
        bells  z8           | z8            | z8          | z4 g2 z2     | z8           | z8             | z8          | z4 c'2 z2
        pizz { 1... 5... }   bass { b... 5... }   block { ...x ..x. }   shaker { o.x.o.x. }
        [B mp]
        chords C        | Cm        | G/B      | Bbdim7     | Am7      | D7          | G       | D7
        flute  e4 c2 G2 | _e4 c2 G2 | d4 B2 G2 | _d4 _B2 G2 | c4 B2 A2 | F2 GA c2 A2 | B3 A G4 | A2 z2 F2 z2
        clar   G8       | G8        | G8       | E8         | E8       | D4 F4       | D8      | F2 z2 D2 z2
        pizz { ..x...x. }   pad { x------- }   bass { b... b... }   tri { x....... }
        form | A B
        """;

    /// <summary>
    /// In 3/4 a bar holds six eighths, and patterns have six characters to match. Rows that appear
    /// twice in a section continue each other: 8 + 8 = 16 bars, or 30 seconds at tempo 96. A2
    /// writes no box row, yet its violin copies box, so it depends on the A named in its heading.
    /// </summary>
    public const string Lose = """
        key Bm  time 3/4  tempo 96  loud -18
        [A p]
        chords Bm        | %  | G        | %  | Em    | A7    | D     | F#7
        box    B2 f2 ^ef | d6 | B2 g2 fg | d6 | g4 e2 | c4 e2 | f4 d2 | c6
        chords Bm        | D/A | Gmaj7    | Em    | D/A      | A7    | D  | F#7
        box    B2 f2 ^ef | f6  | g2 f2 d2 | e4 B2 | A2 d2 f2 | e4 c2 | d6 | c4 ^A2
        harp { 1..5.. | 8..5.. }   pad { x----- }
        [A2 : A mp]
        horn   D6 | F4 B,2 | D6 | B,4 G,2 | B,6 | E4 C2 | A,6 | ^A,4 C2
        horn   D6 | D4 A,2 | B,6 | G,4 B,2 | F,6 | G,4 A,2 | F,4 A,2 | ^A,4 C2
        violin = box
        bass { b----- }
        form | A A2
        """;
}
