namespace Qel.Content.Sound;

/// <summary>The music of battles. Its layers join one by one as a battle heats up.</summary>
internal static class BattleSongs
{
    public const string League = """
        key Am  time 4/4  tempo 150
        clar    = clarinet      -3   8 25 D 1   pizz    = pizzicato     -4 -20 25 E 1   bells   = glockenspiel  -9  25 40 D 1
        spicc   = spiccato      -9  22 40 A, 2  violin  = violin        -4 -15 40 D 2   horn    = horn          -6 -30 40 A, 2
        snare   = snare         -9 -10 25 C 2   pad     = strings      -13   0 40 A, 2  brass   = brass         -3  12 40 E 3
        choir   = choir        -12  10 55 D 3   timp    = timpani       -5  20 40 D,, 3 tamb    = tambourine   -12  30 25 C 3
        tom     = tom           -7  15 25 C 3   crash   = cymbal       -10  10 40 C 3
        [intro mp>f]
        chords Am            | %             | F            | E7
        pizz   A,2 E^D E2 C2 | A,2 E^D E2 C2 | A,2 FE F2 C2 | ^G,2 E^D E2 B2
        bass { b... b..b }   block { x...x.x. }   spicc { 1151 1151 }   snare { .*2 | o...o... | o.o.oooo }
        timp { 1....... | 1....... | 1....... | 1.1.1111 }
        [A mf]
        chords Am           | F           | G            | E7             | Am7        | Dm         | Bm7b5      | E7
        clar   A2 e^d e2 c2 | A2 fe f2 c2 | B2 g^f g2 d2 | d2 ^g^f ^g2 b2 | a3 g e2 dc | f3 e d2 A2 | d3 c B2 d2 | e2 d2 B2 ^G2
        horn   C8           | C4 A,4      | D4 B,4       | D4 E4          | C4 E4      | A,4 F4     | F4 D4      | B,4 D4
        bells  = clar +7
        violin = clar
        brass  = clar
        pizz { 1358 5853 }   spicc { 1151 1151 }   pad { x------- }   choir { x------- }   bass { b.bb 5.b5 }   kick { x... x.o. }
        block { ..x. ...x }   shaker { x.o.x.o.x.o.x.o. }   snare { ..x. ..xo | ..x. .ox. | ..x. ..xo | ..x.oxXX }   tom { .*7 | ....x.xx }
        timp { 1... ..5. }   tamb { ..x...x. }   crash { x....... | .*7 }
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
        form intro | A A2 B C
        """;

    public const string Overtime = """
        key Bm  time 4/4  tempo 170  loud -15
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
        [A2 : A +2 ff]
        choir { x------- }
        [turn : intro f>ff]
        brass  f8 | f2 ^ef f2 =e2
        form intro | A B A2 turn
        """;

    public const string Tutorial = """
        key Em  time 4/4  tempo 108
        [intro p>mp]
        chords Em           | Am           | C            | B7
        pizz   E2 B^A B2 G2 | A2 e^d e2 c2 | G2 c=B c2 E2 | F2 B^A B2 ^D2
        bass { b... b... }   block { ..x...x. }
        [A mp]
        chords Em            | %        | Am            | Em       | C          | Am7         | F#m7b5     | B7
        clar   .Ez.Gz .Bz^AB | G2 F2 E4 | .Az.cz .ez^de | B2 AG E4 | G2 c2 e3 d | c2 B2 A2 E2 | A2 c2 e3 d | c2 B2 A2 F2
        pizz { 1.5. 8.5. }   marimba { .... ..58 | . }   bass { b... 5... }   block { ..x...x. }   shaker { x.o.x.o. }
        [A2 : A mf]
        chords Em            | %        | Am            | Em       | C          | Am7         | B7           | Em
        clar   .Ez.Gz .Bz^AB | G2 F2 E4 | .Az.cz .ez^de | B2 AG E4 | G2 c2 e3 d | c2 B2 A2 E2 | F2 A2 B2 ^D2 | E4 z4
        fagott E,4 G,4       | B,8      | C4 A,4        | G,8      | E,8        | E4 C4       | ^D4 A,4      | G,4 z4
        whistle = clar +7
        [B mp>mf]
        chords G        | D/F#     | Em7      | Bm       | C        | G/B      | Am7         | B7
        whistle B2 d2 g4 | f2 e2 d4 | G2 B2 e4 | d2 c2 B4 | c2 e2 g4 | d2 c2 B4 | A2 c2 e2 c2 | B2 A2 F2 ^D2
        clar   G4 B4    | A4 F4    | G8       | F4 D4    | G4 E4    | G8       | E4 C4       | F4 ^D4
        harp { 1358 0853 }   pad { x------- }   bass { b--- 5--- }   shaker { o.o.o.o. }
        form intro | A A2 B
        """;
}
