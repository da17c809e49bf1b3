/*
 * Keeps five pieces for use outside battles as text, reached through SongBook and parsed by
 * SongReader. No text here sets a seat, so each part name has to exist in Seats.Usual. In a copied
 * section the first line of a seat replaces whatever notes, figure or rule the seat had there, so
 * changing one bar of a melody means writing the whole line again.
 */
namespace Qel.Content.Sound;

/// <summary>The music outside battles.</summary>
internal static class MenuSongs
{
    /// <summary>
    /// 3/4 makes bars of 3 quarter notes. The form puts intro and A, 24 bars or about 28 seconds,
    /// before the loop, which then starts with A2 and has 16 + 16 + 8 + 16 = 56 bars, about 66
    /// seconds. A3 comes from A2, which comes from A: the violin line passes through both, while
    /// the rule "violin +14" in A3 drops both box lines written in A. The second horn line of A2
    /// starts at 24, after 8 full bars.
    /// </summary>
    public const string Title = """
        key D  time 3/4  tempo 152
        [intro p>mp]
        chords D         | %  | Gm/D       | %  | D/F#        | G     | Em7      | A7
        box    d2 a2 ^ga | f6 | d2 _b2 a_b | g6 | f2 d'2 c'd' | b4 g2 | e2 g2 b2 | a6
        harp { 1..... | 158053 }   pad { x----- }   rise { .*6 | ...x.. | . }
        [A mp]
        chords D         | D/F#      | Em7       | A7         | D/F#     | G     | Em7      | A7
        violin D2 A2 ^GA | F4 D2     | E2 B2 ^AB | G4 E2      | F2 d2 cd | B4 A2 | G2 A2 B2 | c4 z2
        box    z6        | z2 a2 d'2 | z6        | z2 e'2 c'2 | z6       | z6    | z6       | z2 c'2 e'2
        chords D         | D/F#      | Em7       | F#7   | Bm       | Gm6       | D/A % A7 | D
        violin D2 A2 ^GA | F4 D2     | E2 B2 ^AB | e4 c2 | d2 c2 B2 | _B2 A2 G2 | F2 D2 E2 | D6
        box    z6        | z2 a2 d'2 | z6        | z6    | z6       | z6        | z6       | z2 f'2 a'2
        harp { ..3.5. | ..5.8. }   pad { x----- }   bass { b--... | b--..5 }
        [A2 : A mf]
        horn   A,6 | A,4 B,2 | B,6 | C4 B,2 | A,4 D2 | D4 C2 | B,4 ^C2 | A,4 G,2
        horn   F,4 A,2 | A,4 B,2 | B,6 | ^A,4 C2 | B,6 | D4 E2 | D4 C2 | D6
        flute  = violin +7
        tri { x..... | . }   tamb { ..o.x. }   timp { 1..... | .*2 | 5...5. }
        [B mp>f]
        chords Gmaj7  | A7    | F#m7  | Bm    | Em7      | A7       | D        | D7
        flute  d4 B2  | e4 c2 | c4 A2 | d4 F2 | B2 e2 d2 | c2 B2 A2 | F2 A2 d2 | =c6
        horn   B,4 D2 | C4 E2 | F4 E2 | D4 C2 | G,4 B,2  | E4 C2    | D4 A,2   | F6
        chords Gmaj7    | F#7     | Bm7   | E7        | A7sus4 | A7       | %     | %
        flute  B2 d2 g2 | e4 c2   | d4 B2 | d2 ^G2 B2 | e4 d2  | c2 e2 g2 | f4 e2 | A4 z2
        horn   D4 B,2   | ^A,4 C2 | F4 D2 | B,4 D2    | D4 B,2 | E4 C2    | D4 C2 | C2 D2 E2
        harp { 135805 | 358053 }   pad { x----- }   choir { x----- }   bass { b--... | b--5.. }   tri { x..... | . }
        [bridge mp>ff]
        chords Bb          | %           | C         | %         | D         | D/F#     | A7sus4   | A7
        box    _B2 =f2 e=f | d6          | =c2 g2 fg | e6        | d2 a2 ^ga | f6       | b2 a2 g2 | a4 z2
        horn   =F,6        | _B,2 =F2 D2 | G,6       | =C2 G2 E2 | A,6       | D2 A2 F2 | E4 D2    | C2 D2 E2
        violin = box
        harp { 135805 }   pad { x----- }   bass { b--... | b--5.. }   timp { 1..... | 1.1.1. }   snare { o..... | o.oooo }
        rise { .*6 | x..... | . }
        [A3 : A2 f]
        box    = violin +14
        choir { x----- }   crash { x..... | .*7 }   snare { x..o.o | o..ooo }
        form intro A | A2 B bridge A3
        """;

    /// <summary>
    /// 6/8 also gives 3 quarter notes a bar, at tempo 92 just under 2 seconds. Nothing stands
    /// before the bar in the form line, so the loop starts at once, but the bar itself is needed to
    /// split the line. A2 replaces the force p&gt;mp, 0.55 to 0.64, by an even 0.64, keeps A's
    /// flute and figures, and adds a horn in two lines of 8 bars and a box seven scale steps above
    /// the flute.
    /// </summary>
    public const string Prologue = """
        key G  time 6/8  tempo 92  loud -18
        [A p>mp]
        chords G        | G/B    | C       | D7  | Em        | C         | Am7       | D7
        flute  G3 d2 ^c | ~d3 B3 | e3 c2 B | ~A6 | G2 A B2 e | g2 f e2 c | c2 B A2 c | d3 A3
        chords G        | G/B   | C       | Cm     | G/D       | D7    | G  | %
        flute  G3 d2 ^c | d3 g3 | g2 e c3 | _e3 c3 | B2 d G2 B | A3 F3 | G6 | z6
        harp { 135853 | 158085 }   pad { x----- }   bass { b----- }
        [B mp]
        chords Em      | Bm    | C       | G     | Am7       | Em    | A7     | D7
        violin g3 f2 e | f3 d3 | e3 d2 c | d3 B3 | c2 d e2 g | g3 e3 | ^c3 e3 | d3 c3
        clar   B3 G3   | B3 F3 | G3 E3   | G6    | E3 A3     | B3 G3 | G6     | F3 A3
        harp { 135853 | 158085 }   pad { x----- }   bass { b----- }   tri { x..... | . }
        [A2 : A mp]
        horn   D6 | D3 G,3 | G,6 | F,3 A,3 | B,6 | C3 E3 | E3 C3 | F,3 A,3
        horn   B,6 | D6 | E3 G3 | G3 _E3 | D6 | C6 | B,6 | D3 G,3
        box    = flute +7
        form | A B A2
        """;

    /// <summary>
    /// Swing 0.1 moves the middle of each beat from 0.5 to 0.6, so at tempo 112 a second eighth
    /// comes about 0.32 seconds after its beat, not 0.27; whole beats stay in place. The box line
    /// of A2 differs from A's only in its last bar and is still written in full. A3 adds a flute
    /// seven steps above clar to all that A2 has. The bridge stands last in the form, so it leads
    /// back to A.
    /// </summary>
    public const string Home = """
        key G  time 4/4  tempo 112  swing 0.1
        [intro mp]
        chords G               | Em7 | Am7              | D7
        box    g2 d'^c' d'2 b2 | z8  | a2 e'^d' e'2 c'2 | d'4 z4
        guitar { ..x. ..x. }   bass { b..5 b.5. }   shaker { x.o.x.o. }
        [A mf]
        chords G           | Em7         | Am7         | D7         | G           | C Cm       | G/D E7       | Am7 D7
        clar   G2 AB zd B2 | B2 GE zG E2 | A2 Bc ze c2 | d2 cA F4   | G2 AB zd g2 | e3 c _e3 c | d2 B2 ^G2 B2 | c2 A2 F4
        box    z8          | z8          | z8          | z4 z a f d | z8          | z8         | z8           | z4 z d' a f
        guitar { ..x. ..x. }   bass { b..5 b.5n }   marimba { .... ..58 | ..5. 8... }   shaker { x.o.x.o. }   kick { x... x... }
        clap { ..o. ..o. | ..o. ..o. | ..o. ..o. | ..o. ..oo }
        [A2 : A mf]
        chords G           | Em7         | Am7         | D7         | G           | C Cm       | G/D D7      | G
        clar   G2 AB zd B2 | B2 GE zG E2 | A2 Bc ze c2 | d2 cA F4   | G2 AB zd g2 | e3 c _e3 c | d2 B2 c2 F2 | G6 z2
        box    z8          | z8          | z8          | z4 z a f d | z8          | z8         | z8          | z4 z b d' g'
        violin b8          | b4 g4       | c'8         | c'4 a4     | b8          | c'8        | b4 a4       | b6 z2
        pad { x------- }
        [B mp>mf]
        chords Cmaj7    | Bm7    | Am7      | G      | Cmaj7    | B7        | Em7 A7       | D7sus4 D7
        flute  e4 zd eg | f4 d4  | c4 zB ce | d6 B2  | e4 zd eg | a4 f2 ^d2 | e2 g2 e2 ^c2 | d4 F2 A2
        fagott G,4 C4   | D4 B,4 | E,4 A,4  | B,4 D4 | G,4 C4   | ^D4 A,4   | B,4 G,4      | G,4 F,4
        harp { 1358 0853 }   pad { x------- }   bass { b--- 5--- }   tri { x....... | . }   shaker { o.o.o.o. }
        [bridge mp>f]
        chords Eb             | F            | G            | Em7      | Cm6         | G/B   | Am7        | D7
        box    _E2 _BA _B2 G2 | =F2 cB c2 A2 | G2 d^c d2 B2 | e4 d2 B2 | _e3 d c2 A2 | d4 B4 | c3 B A2 E2 | F2 A2 d4
        violin G8             | A8           | B8           | G8       | G8          | G8    | E8         | A4 c4
        clar   = box
        pizz { 1.5. 8.5. }   pad { x------- }   bass { b... 5... }   kick { x... x... }   tamb { ..x...x. }
        [A3 : A2 f]
        flute  = clar +7
        tamb { ..x...x. }
        form intro | A A2 B A3 bridge
        """;

    /// <summary>
    /// At tempo 120 a bar of 4 lasts 2 seconds, so the intro takes 4 and the loop of 16 bars 32. A
    /// % alone in a bar adds the chord before it again at the new bar's start, so the chords of A
    /// cover 8 bars although only four are named. In A the pizz follows the marimba; B names no
    /// base and gives it a figure over the chords.
    /// </summary>
    public const string Matching = """
        key Em  time 4/4  tempo 120
        [intro p]
        chords Em           | %
        marimba E2 B^A B2 G2 | z8
        block { x...x... }   trem { x------- }
        [A mp]
        chords Em           | %           | C           | %           | Am6         | %           | B7             | %
        marimba E2 B^A B2 G2 | z2 G2 F2 E2 | E2 cB c2 G2 | z2 G2 F2 E2 | E2 cB c2 A2 | z2 A2 G2 F2 | F2 ^d^c ^d2 B2 | B2 A2 F2 ^D2
        fagott z8           | E,2 G,2 B,4 | z8          | C,2 G,2 E,4 | z8          | A,2 C2 E4   | z8             | B,,2 ^D,2 F,4
        pizz   = marimba
        bass { b... ..b. }   block { x.o.x.o. }   shaker { ..x...x. }   kick { x....... }   trem { x------- }
        [B mp>f]
        chords C     | D     | Em    | %         | C     | D     | B7sus4 | B7
        violin G4 E4 | A4 F4 | B4 G4 | B^A B2 G4 | c4 G4 | d4 A4 | e8     | ^d6 z2
        clar   E4 C4 | F4 D4 | G4 E4 | G8        | G4 E4 | A4 F4 | A4 F4  | F4 A4
        pizz { 1358 5853 }   trem { x------- }   bass { b.b.b.b. }   block { x.o.x.o. }   kick { x...x... }
        timp { 1....... | 1....... | 1....... | 1....... | 1...1... | 1...1... | 1.1.1.1. | 11111111 }
        snare { .*4 | o...o... | o...o... | o.o.o.o. | oooooooo }
        form intro | A B
        """;

    /// <summary>
    /// Swing 0.12 puts the second eighth at 0.62 of the beat. The loop of 24 bars at tempo 138
    /// takes about 42 seconds. The lead passes from accord in A to clar in B, because there the
    /// clar line is written first. A2 changes A's force from 0.73 to 0.82 and adds the box seven
    /// scale steps above the accord; its chords, lines and figures are those of A, so edits to A
    /// show up in it.
    /// </summary>
    public const string Television = """
        key C  time 4/4  tempo 138  swing 0.12
        [intro mf]
        chords C6           | A7             | Dm7          | G7
        accord c2 g^f g2 e2 | z a g e ^c2 A2 | d2 a^g a2 f2 | z g f d B2 G2
        guitar { ..X...X. }   bass { b...5.n. }
        [A mf]
        chords C6            | C#dim7          | Dm7          | G7            | C6           | A7             | Dm7 G7      | C6 G7
        accord e2 ^de ~c2 G2 | z ^c d e g2 _b2 | a2 ^ga f2 d2 | z B d f a2 g2 | e2 ^de g2 fe | z ^c e g b2 a2 | f2 ed B2 d2 | c4 z4
        clar   G8            | G4 E4           | F4 A4        | D4 F4         | G8           | G4 E4          | F4 D4       | z2 E F G2 z2
        guitar { o.X.o.X. }   bass { b...5.n. | b...5... }   hat { x..ox..o }   snare { ..o...o. }
        [B mf]
        chords F6        | F#dim7     | C/G          | A7            | D7            | %            | G7          | %
        clar   c'4 a2 f2 | c'4 a2 ^f2 | c'2 g2 e2 c2 | ^c2 de g2 ^c2 | d2 a^g a2 ^f2 | a2 g^f e2 d2 | b2 ag f2 d2 | f2 ed B2 G2
        accord A,4 C4    | C8         | E8           | G4 ^C4        | A4 ^F4        | D4 ^F4       | G4 D4       | D4 F4
        guitar { o.X.o.X. }   bass { b...5... }   hat { x..ox..o }   snare { ..o...o. }
        [A2 : A f]
        box    = accord +7
        form intro | A B A2
        """;
}
