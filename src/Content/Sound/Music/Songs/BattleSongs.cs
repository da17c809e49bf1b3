/*
 * Keeps five battle pieces as text, one constant each, which SongBook lists by name and SongReader
 * parses. A text is read from top to bottom: settings and seats, then sections, then the form
 * line. A section based on another has to stand below it, and the form below all it names, since
 * names are looked up as they are read. A copied section keeps each part that its own text doesn't
 * mention, so a change in a base section reaches its copies too. Seats that a text uses but
 * doesn't set have to come from Seats.Usual, or reading fails.
 */
namespace Qel.Content.Sound;

/// <summary>The music of battles. Its layers join one by one as a battle heats up.</summary>
internal static class BattleSongs
{
    /// <summary>
    /// Bars of 4 quarter notes at tempo 150 last 1.6 seconds, so the intro's 4 bars take 6.4 and
    /// the loop of 8 + 8 + 8 + 16 + 8 + 16 = 64 bars about 102. B starts from A, but "bells -"
    /// takes the bells out, and C starts from B and has none either; A2 starts from A and has them
    /// again. The violin rule of A also holds in B, C and A2, where it follows the clar line
    /// written there. D and E name no base and so list all their parts. Bass, block, shaker and
    /// flute are usual seats.
    /// </summary>
    public const string League = """
        key Am  time 4/4  tempo 150
        clar    = clarinet      -3   8 25 D 1   pizz    = pizzicato     -4 -20 25 E 1   bells   = glockenspiel  -9  25 40 D 1
        spicc   = spiccato      -9  22 40 A, 2  violin  = violin        -4 -15 40 D 2   horn    = horn          -6 -30 40 A, 2
        snare   = snare         -4 -10 25 C 2   pad     = strings      -13   0 40 A, 2  brass   = brass         -1  12 40 E 3
        choir   = choir        -12  10 55 D 3   timp    = timpani       -5  20 40 D,, 3 tamb    = tambourine   -12  30 25 C 3
        tom     = tom           -7  15 25 C 3   crash   = cymbal       -10  10 40 C 3   taiko   = taiko         -4   0 40 C 3
        kick    = kick          -3   0 10 C 1   harp    = harp          -6 -35 40 D 1
        [intro mp>f]
        chords Am            | %             | F            | E7
        pizz   A,2 E^D E2 C2 | A,2 E^D E2 C2 | A,2 FE F2 C2 | ^G,2 E^D E2 B2
        brass  = pizz
        bass { b... b..b }   block { x...x.x. }   spicc { 1151 1151 }   snare { .*2 | o...o... | o.o.oooo }
        timp { 1....... | 1....... | 1....... | 1.1.1111 }   taiko { x..x ..x. }   choir { x------- }   crash { x....... | .*3 }
        [A mf]
        chords Am           | F           | G            | E7             | Am7        | Dm         | Bm7b5      | E7
        clar   A2 e^d e2 c2 | A2 fe f2 c2 | B2 g^f g2 d2 | d2 ^g^f ^g2 b2 | a3 g e2 dc | f3 e d2 A2 | d3 c B2 d2 | e2 d2 B2 ^G2
        horn   C8           | C4 A,4      | D4 B,4       | D4 E4          | C4 E4      | A,4 F4     | F4 D4      | B,4 D4
        bells  = clar +7
        violin = clar
        brass  = clar
        pizz { 1358 5853 }   spicc { 1151 1151 }   pad { x------- }   choir { x------- }   bass { b.bb 5.b5 }   kick { x... x.o. }
        block { ..x. ...x }   shaker { x.o.x.o.x.o.x.o. }   snare { ..x. ..xo | ..x. .ox. | ..x. ..xo | ..x.oxXX }   tom { .*7 | ....x.xx }
        timp { 1... ..5. }   tamb { ..x...x. }   crash { x....... | .*7 }   taiko { x....... }
        [A2 : A f]
        chords Am           | F           | G            | E7             | Am7        | Dm         | E7           | Am
        clar   A2 e^d e2 c2 | A2 fe f2 c2 | B2 g^f g2 d2 | d2 ^g^f ^g2 b2 | a3 g e2 dc | f3 e d2 f2 | e2 d2 B2 ^G2 | A6 z2
        horn   C8           | C4 A,4      | D4 B,4       | D4 E4          | C4 E4      | A,4 D4     | B,4 D4       | C2 ^CD E4
        [B : A mf>f]
        chords C            | G/B    | Am           | Em      | F        | C/E      | Dm7      | E7
        clar   c2 g^f g2 e2 | d4 g4  | c2 a^g a2 e2 | g4 e4   | c2 f2 a4 | g2 f2 e4 | f2 e2 d4 | B4 e4
        horn   E8           | B,4 D4 | C4 E4        | B,4 G,4 | C4 A,4   | C4 G,4   | A,4 D4   | E4 ^G4
        bells  -
        brass  = clar thirds
        bass { b.bb b.b5 }
        [C : B mp>ff]
        chords F         | G         | Am       | %         | F        | G        | E7sus4 | E7
        clar   c4 f4     | d4 g4     | e4 a4    | a^g a2 e4 | a4 f4    | b4 g4    | a6 b2  | ^g6 z2
        horn   A,2 C2 F4 | B,2 D2 G4 | C2 E2 A4 | E8        | F2 E2 C4 | D2 E2 G4 | E8     | B,2 D2 E4
        brass  = clar
        bass { b..b ..b. }   kick { x..x ..x. }   snare { x..x ..x. | x..x ..xo }   timp { 1..1 ..1. }
        [D mp>mf]
        chords F      | C/E    | Dm7    | Am     | F      | G      | Em     | Am
        clar   a6 g2  | g4 e4  | f6 e2  | e4 c4  | f3 g a4 | g3 a b4 | b4 g4  | a6 z2
        horn   C8     | C4 G,4 | A,8    | C8     | A,4 C4 | D8     | B,8    | C8
        chords F      | C/E    | Dm7    | E7     | Am     | Dm     | E7sus4 | E7
        clar   a6 c'2 | c'4 g4 | f3 g a4 | ^g6 e2 | e3 d c4 | d3 e f4 | e4 a4  | ^g6 z2
        horn   C8     | E8     | D8     | D8     | C8     | A,8    | B,8    | B,8
        flute  = clar
        violin = clar
        harp { 1358 5358 }   bass { b--- 5--- }   pad { x------- }   choir { x------- }   shaker { o.x.o.x. }   kick { x....... }
        spicc { .*8 | 1... 5... }   snare { .*15 | o.o.oooo }   timp { .*15 | 1.1.1111 }   tamb { ..x...x. }
        [E f>ff]
        chords Am       | G/A      | F/A       | G/A      | Am       | Dm/A     | G/A        | Am
        clar   a3 e3 c2 | b3 g3 d2 | c'3 a3 f2 | b3 g3 d2 | c3 e3 a2 | d3 f3 a2 | g3 b3 d'2  | c'3 b a4
        horn   C8       | D8       | C8        | D8       | E8       | D8       | D8         | E8
        chords Em       | F/E      | G/E       | Am/E     | Dm/E     | Am/E     | E7sus4     | E7
        clar   b6 g2    | a6 f2    | g6 d2     | c4 e4    | f3 e d4  | e3 d c4  | B4 e4      | ^g4 e4
        horn   B,8      | C8       | B,8       | C8       | D8       | C8       | E8         | D8
        violin = clar
        brass  = clar
        bells  = clar
        bass { bbbb bbbb }   pizz { 1.5. 8.5. }   spicc { 1151 1151 }   pad { x------- }   choir { x------- }   block { x..x ..x. }
        kick { x..x ..x. }   snare { ..x. ..x. | ..x. ..xo }   timp { b..b ..b. }   taiko { x..x ..x. }   tamb { x.x.x.x. }   crash { x....... | .*7 }
        form intro | A B C D A2 E
        """;

    /// <summary>
    /// Kick and snare are set without a note or layer and so get key 60 and layer 1. The loop of 8
    /// + 8 + 8 + 2 = 26 bars takes about 37 seconds. A2 has A's notes and chords and records 5 in
    /// Up; its flute rule has no step, so the flute gets the violin's own notes. In B the clar goes
    /// in thirds: under Em the violin's e would fall to c sharp, outside the chord, and so gives b,
    /// 5 semitones down. The turn keeps the intro's two chords, so its brass line must fit into 8
    /// quarter notes.
    /// </summary>
    public const string Overtime = """
        key Bm  time 4/4  tempo 170  loud -15
        kick    = kick          -4   0 10       snare   = snare         -7 -10 25
        [intro mf>f]
        chords Bm           | F#7
        brass  B2 f^e f2 d2 | c2 f^e f2 ^a2
        spicc { 1111 1111 }   bass { bbbb bbbb }   timp { 1.1. 1.11 }   snare { o.o.o.o.oooooooo }   rise { x....... | . }
        [A f]
        chords Bm           | G           | A            | F#7            | Bm7        | Em         | C#m7b5     | F#7
        violin B2 f^e f2 d2 | B2 gf g2 d2 | c2 a^g a2 e2 | c2 ^a^g ^a2 f2 | b3 a f2 d2 | g3 f e2 B2 | e3 d c2 e2 | f2 e2 c2 ^A2
        horn   D8           | D4 B,4      | E4 C4        | E4 F4          | D4 F4      | B,4 G4     | G4 E4      | C4 E4
        flute  = violin +7
        brass  = violin
        spicc { 1151 1151 }   pad { x------- }   pizz { 8530 8535 }   bass { bbb8 bb58 }   kick { x...x...x...x... }
        snare { ..x. ..xo | ..x. .ox. | ..x. ..xo | ..xo.xXX }   tom { .*3 | ....x.xx }   block { x.x.x.x. }   tamb { ..x...x. }
        timp { 1... 1.5. }   crash { x....... | .*3 }
        [B : A f>ff]
        chords Em          | F#7         | Bm       | %         | Em          | F#7         | G        | F#7
        violin g2 e2 g2 b2 | ^a3 g f2 c2 | d2 f2 b4 | b^a b2 f4 | g2 e2 g2 b2 | ^a3 g f2 e2 | d2 g2 b4 | ^a4 f4
        horn   B,4 E4      | C4 E4       | F4 D4    | D8        | B,4 E4      | C4 E4       | B,4 D4   | E4 C4
        clar   = violin thirds
        flute  -
        choir { x------- }   snare { x.ox.ox. }
        [A2 : A +5 ff]
        flute  = violin
        choir { x------- }
        [turn : intro f>ff]
        brass  f8 | f2 ^ef f2 =e2
        form intro | A B A2 turn
        """;

    /// <summary>
    /// At tempo 126 the loop of 24 bars, 96 quarter notes, takes about 46 seconds. Bar 4 of A holds
    /// two chords, C at 12 and D at 14, and bar 7 has Am7 at 24 and D7 at 26. B names no base, so
    /// the kick, snare and guitar of A stop there. Its clar line stands above the flute line and
    /// makes clar the lead, so swapping the two would change the lead. A2 keeps A's chords, flute
    /// and clar, and gives the violin the flute's line seven scale steps lower, an octave in a
    /// scale of seven notes.
    /// </summary>
    public const string Tutorial = """
        key G  time 4/4  tempo 126  loud -17
        tamb    = tambourine   -18  30 25
        [intro mf]
        chords G            | D7
        flute  g2 d'^c' d'2 b2 | a2 fe d2 c2
        pizz { 1.5. 8.5. }   snare { o..o o.o. | o..o oooo }
        [A mf]
        chords G               | D/F#       | Em           | C D       | G               | Em           | Am7 D7      | G
        flute  g2 d'^c' d'2 b2 | a3 g f2 d2 | e2 b^a b2 g2 | g2 e2 f2 d2 | g2 d'^c' d'2 b2 | g'3 f' e'2 b2 | c'2 a2 d'2 f2 | g6 z2
        clar   B4 G4           | F4 A4      | G4 B4        | E4 A4     | B4 G4           | G4 B4        | E4 c4       | B6 z2
        pizz { 1.5. 8.5. }   guitar { ..x. ..x. }   bass { b... 5... }   kick { x... x... }   snare { ..o. ..o. | ..o. .ooo }   tri { x....... | . }
        [B mp>mf]
        chords C           | G/B        | Am7        | G          | C            | B7             | Em7 A7         | D7
        clar   e3 f g2 e2  | d3 e d2 B2 | c3 d e2 c2 | B2 d2 G4   | e3 f g2 c'2  | b2 a2 f2 ^d2   | e2 g2 e2 ^c2   | d4 z2 d2
        flute  z8          | z4 z a b d' | z8        | z4 z2 b d' | z8           | z8             | z8             | z4 a c' f' a'
        fagott G,4 C4      | G,4 D4     | E4 C4      | D4 B,4    | G,4 E4       | F4 B,4         | G,4 G,4        | F,4 A,4
        harp { 1358 0853 }   pad { x------- }   bass { b--- 5--- }   shaker { o.x.o.x. }
        [A2 : A f]
        violin = flute -7
        tamb { ..x...x. }   bells = flute
        form intro | A B A2
        """;

    /// <summary>
    /// The loop has 64 bars, about 98 seconds at tempo 156. B, C and A2 each start from A, so what
    /// B changes doesn't reach C: the guitar and accord figures of B end with it, and C has A's
    /// again. The brass of A2 is written out and comes in only on the last three eighths of bars 2,
    /// 4, 6 and 8; in C and E it follows the whistle by rule, so it changes along with that line. D
    /// and E have two lines of 8 bars for each written seat, the second starting at 32. Bass and
    /// shaker are usual seats.
    /// </summary>
    public const string Rival = """
        key Em  time 4/4  tempo 156
        whistle = whistle       -1   8 40 D 1   guitar  = guitar        -7 -28 25 D 1   clap    = clap         -11  25 25 C 1
        block   = block        -12  30 25 C 1   accord  = accordion     -8  -5 25 D 1
        brass   = brass         -5  14 40 E 2   spicc   = spiccato      -9  22 40 A, 2  snare   = snare         -4 -10 25 C 2
        pad     = strings      -12   0 55 A, 2  horn    = horn          -7 -30 40 A, 2
        violin  = violin        -4 -18 40 D 3   choir   = choir        -12  10 55 D 3   timp    = timpani       -5  20 40 D,, 3
        tamb    = tambourine   -12  30 25 C 3   tom     = tom           -7  15 25 C 3   crash   = cymbal       -10  10 40 C 3
        kick    = kick          -3   0 10 C 1   taiko   = taiko         -4   0 40 C 3
        [intro mp>f]
        chords Em           | %            | C           | B7
        whistle e2 b^a b2 g2 | z8          | e2 gf g2 e2 | f2 b^a b2 ^d2
        violin = whistle
        guitar { x..x..x. }   bass { b..b ..b. }   block { ..xx ..x. }   spicc { .*2 | 1.11 1.11 }   snare { .*3 | o.o.oooo }
        timp { 1..1 ..5. | 1..1 ..5. | 1..1 ..5. | 1.1.1111 }   taiko { x..x ..x. }   choir { x------- }   crash { x....... | .*3 }
        brass { x..x ..x. }   horn { 1--5 --8- }
        [A mf]
        chords Em            | D          | C           | B7          | Em             | G             | Am            | B7
        whistle e2 b^a b3 g  | a3 g f2 a2 | c2 gf g3 e  | f3 e ^d2 B2 | e2 b^a b2 e'2  | d'3 c' b2 d'2 | a2 c'b c'2 e'2 | b4 ^d2 f2
        horn    G,4 B,4      | F,4 A,4    | G,4 E4      | ^D4 F4      | E4 G4          | D4 B,4        | C4 E4         | F4 B,4
        violin = whistle
        guitar { x..x ..x. }   accord { ..o. ..o. }   spicc { 1151 1.51 }   pad { x------- }   choir { x------- }   bass { b..b 5.b. }
        kick { x..x ..x. }   clap { ..x. ..x. }   block { x.x. xxx. }   snare { ..x. ..xo | ..x. .ox. | ..x. ..xo | ..x.oxXX }
        timp { 1..1 ..5. }   tamb { ..x...x. }   tom { .*7 | ....x.xx }   crash { x....... | .*7 }   taiko { x....... }
        [A2 : A f]
        chords Em            | D          | C           | B7          | Em             | C             | Am B7         | Em
        whistle e2 b^a b3 g  | a3 g f2 a2 | c2 gf g3 e  | f3 e ^d2 B2 | e2 b^a b2 e'2  | c'3 d' c'2 g2 | a2 c'2 b2 f2  | e6 z2
        horn    G,4 B,4      | F,4 A,4    | G,4 E4      | ^D4 F4      | E4 G4          | E4 G4         | E4 ^D4        | B,6 z2
        brass   z8           | z4 z a f d | z8          | z4 z b f ^d | z8             | z4 z g e c    | z8            | z4 z G B e
        [B : A mf>f]
        chords G          | D/F#       | Em         | Bm        | C          | G/B       | Am7         | B7
        whistle d'4 b2 g2 | a4 f2 d2   | g4 e2 B2   | d4 f4     | e4 c'2 g2  | b4 g4     | e2 g2 a2 c'2 | b4 f2 ^d2
        horn    B,4 D4    | F4 A,4     | G,4 B,4    | F4 D4     | G4 E4      | D4 B,4    | C4 E4       | F4 B,4
        brass   -
        accord { x------- }   guitar { ..x. ..x. }
        [C : A f>ff]
        chords C          | D          | Em         | %          | C          | D          | B7sus4    | B7
        whistle g3 a g2 e2 | a3 b a2 f2 | b3 c' b2 g2 | e'4 b4    | g3 a g2 c'2 | a3 b a2 d'2 | e'4 b4   | ^d'6 z2
        horn    E4 C4     | F4 D4      | G4 E4      | B,4 E4     | E4 G4      | F4 A4      | A4 F4     | F4 B,4
        brass  = whistle -7
        bass { b.bb b.bb }   kick { x.x. x.x. }   snare { x..x ..xo | x.xx .xXX }   timp { 1.1. 1.11 }
        [D mp>mf]
        chords Am       | D        | G         | C        | Am        | B7       | Em       | %
        whistle c'6 b2  | a6 g2    | g6 f2     | e6 d2    | c4 e4     | ^d4 f4   | g6 e2    | b6 z2
        horn   E8       | A,8      | D8        | C8       | E8        | F8       | E8       | G8
        chords Am       | D        | G         | C        | F#m7b5    | B7       | Em       | B7
        whistle c'3 b a4 | a3 g f4 | b3 a g4   | g3 f e4  | a4 c'4    | b4 a4    | g6 f2    | f6 z2
        horn   E8       | F8       | D8        | E8       | E8        | F8       | E8       | ^D8
        violin = whistle
        guitar { 1358 5358 }   accord { x------- }   bass { b--- ---- }   pad { x------- }   choir { x------- }   shaker { o.x.o.x. }
        kick { x....... }   clap { .*3 | ......x. }   snare { .*15 | o.o.oooo }   timp { .*15 | 1.1.1111 }   tamb { ..x...x. }
        [E f>ff]
        chords Em        | D/E       | C/E         | D/E       | Em       | Am/E        | D/E        | Em
        whistle e2 g3 b3 | f2 a3 d'3 | g2 c'3 e'3  | d'2 a3 f3 | e2 b3 g3 | a2 c'3 e'3  | d'2 c'b a4 | g3 f g4
        horn   G,8       | A,8       | G,8         | A,8       | B,8      | C8          | A,8        | B,8
        chords G/B       | Am/B      | C/B         | Em/B      | Am/B     | Em/B        | B7sus4     | B7
        whistle b4 d'4   | c'4 a4    | g4 e4       | g4 b4     | a3 b c'4 | b3 a g4     | f4 e4      | ^d6 z2
        horn   D8        | E8        | C8          | B,8       | C8       | G,8         | A,8        | A,8
        violin = whistle
        brass  = whistle
        guitar { x..x ..x. }   accord { ..o. ..o. }   spicc { 1151 1.51 }   pad { x------- }   choir { x------- }   bass { bbbb bbbb }
        kick { x..x ..x. }   clap { ..x. ..x. }   block { x.x. xxx. }   snare { ..x. ..x. | ..x. ..xo }   timp { b..b ..b. }
        taiko { x..x ..x. }   tamb { x.x.x.x. }   crash { x....... | .*7 }
        form intro | A B C D A2 E
        """;

    /// <summary>
    /// 12/8 makes bars of 6 quarter notes. The tempo counts quarter notes too, so 186 means 124
    /// dotted ones a minute; a bar lasts about 1.94 seconds and the loop of 24 bars about 46. The
    /// seats set here name no layer and get layer 1. In A only the brass has written notes: the
    /// horn repeats them, and low goes 14 scale steps, two octaves, below. A2 takes over these
    /// rules, adds the violin seven steps above and records 3 in Up. Reading doesn't apply Up, so
    /// the rules work on the notes as written.
    /// </summary>
    public const string Raid = """
        key Em  time 12/8  tempo 186  loud -15
        taiko   = taiko         -3   0 40       brass   = brass         -2  12 40 E     choir   = choir        -10  10 55 D
        low     = bassoon       -6  18 25 C,    gong    = gong         -12   0 55 E,
        [intro p>f]
        chords Em            | %              | F             | B7
        low    E,3 F,3 E,3 D,3 | E,3 F,3 E,3 B,,3 | =F,3 A,3 =F,3 C3 | B,3 A,3 F,3 ^D,3
        taiko { x..... x.x... | x..... x.x.xx }   trem { x----------- }   gong { b | . }   rise { .*3 | x........... }
        [A f]
        chords Em             | %             | C             | B7              | Em             | G              | F             | B7
        brass  E3 B2^A B3 G3  | E6 z6         | C3 G2F G3 E3  | ^D3 F3 B3 A3    | E3 B2^A B3 e3  | d3 c2B G3 D3   | =F3 c2B c3 A3 | B6 ^D3 F3
        horn   = brass
        low    = brass -14
        choir { x----------- }   trem { x----------- }   bass { b.bb.b b.bb.b }   spicc { 1.1 1.1 1.1 1.1 }
        taiko { x..x.x x..xx. }   kick { x..... x..... }   snare { ...x.. ...x.o | ...x.. ...xxx }   timp { 1..... ..1.1. }   crash { x........... | .*3 }
        [B mf>ff]
        chords Am             | Em            | F             | Em            | Am             | C              | F#m7b5       | B7
        violin c6 e3 a3       | g6 B3 e3      | c6 =f3 a3     | e6 B6         | c6 e3 a3       | g6 e3 g3       | a6 e3 c3     | B6 ^d6
        horn   A,6 C6         | B,6 G,6       | A,6 C6        | B,6 G,6       | E6 C6          | E6 C6          | C6 A,6       | ^D6 F6
        choir { x----------- }   spicc { 1.1 5.1 8.1 5.1 }   bass { b..b.. b..b.. }   taiko { x..... x..x.x }   kick { x..... x..... }
        snare { ...x.. ...x.. }   timp { 1..... 1..... | 1..... 1..1.1 }   rise { .*7 | x........... }
        [A2 : A +3 ff]
        violin = brass +7
        form intro | A B A2
        """;
}
