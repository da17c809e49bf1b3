using System.Collections.Immutable;
using static Qel.Shared.Master.MstCardEnum;

namespace Qel.Content.Master.Battles;

/// <summary>The computer players: three of growing skill for each group of four leagues.</summary>
public static class Opponents
{
    /// <summary>A row for each group of leagues: an easy, an even and a hard opponent.</summary>
    public static readonly ImmutableArray<OpponentSheet[]> ByStadium =
    [
        [
            new(("うさぎのポポ", "Popo Rabbit"), 50002, 40, MOUSE, TRUMPSWORD, GRYPHON, HOUSEMOUSE, KNIGHTTABLE, SNOWQUEEN, ALICE, KNIGHTWHITE) { Face = 3 },
            new(("もりのクマ", "Forest Bear"), 50003, 25, MOUSE, TRUMPARC, KNIGHTWHITE, GRYPHON, SHIELDSOLDIER, CANON, ZEUS, SNOWQUEEN) { Face = 21 },
            new(("ふくろう先生", "Teacher Owl"), 50004, 15, TRUMPARC, TRUMPSWORD, ONI, KNIGHTTABLE, KNIGHTWHITE, GRYPHON, ALICE, ARTHUR) { Face = 22 },
        ],
        [
            new(("はりねずみのトト", "Toto Hedgehog"), 50004, 40, MOUSETEAM, WOLFPOP, CLOWN, WALLSTRAW, DRAGON, HOOK, GENJOU, PIRATE) { Face = 23 },
            new(("あらいぐまのリン", "Rin Raccoon"), 50005, 25, SIKIFIRE, ASSASSIN, PIRATE, MOUSECAR, GRYPHON, MARLIN, ROBIN, KNIGHTTABLE) { Face = 24 },
            new(("きつねの座長", "Director Fox"), 50006, 15, SIKIICE, TRUMPTEAM, CLOWNBALLOON, PIRATE, ONI, MUMMY, AMATERAS, CENDRILLON) { Face = 25 },
        ],
        [
            new(("かえるのケロ", "Kero Frog"), 50003, 50, YGGDOLL, SHIELDSOLDIER, SIREN, CLOWNSTAGE, WOLF, ABE, PIPER, TRUMPARC) { Face = 4 },
            new(("くまばちのブン", "Bumble Buzz"), 50008, 25, GRYPHON, GRYPHONTEAM, DRAGON, VALKYRIE, TRUMPARC, CANON, PETER, KIBITU) { Face = 6 },
            new(("つきのシカ", "Moon Deer"), 50007, 15, SIKIDISDRAW, PIRATE, KNIGHTHOLY, SHIELDGREEK, DEMON, PIGBOSS, ARTEMIS, SCARLET) { Face = 26 },
        ],
        [
            new(("おんがく隊のチチ", "Band Chichi"), 50012, 47, MOUSETEAM, SOLDIERCAP, TROJANHORSE, CASTLEQUEEN, KNIGHTWHITE, CLOWN, KAGUYA, MOUSE) { Face = 27 },
            new(("ゼンマイはかせ", "Doctor Spring"), 50009, 25, MOUSE, MOUSECAR, FRANKEN, LAMPGENIE, WOLFPOP, PIRATE, DJINN, MIKUSA) { Face = 28 },
            new(("ほしの女王", "Star Queen"), 50010, 15, TRUMPARC, MOUSE, PIRATE, WOLF, HEARTQUEEN, GRYPHONMOM, ZEUS, VISHNU) { Face = 5 },
        ],
    ];

    /// <summary>Who waits in the raids of each difficulty.</summary>
    public static readonly ImmutableArray<OpponentSheet> Raiders =
    [
        new(("子オオカミ団", "Cub Gang"), 65002, 20, MOUSE, TRUMPSWORD, TRUMPARC, WOLFPOP, KNIGHTWHITE, GRYPHON, WOLF, PIPER),
        new(("ピエロ一座", "Jester Troupe"), 65003, 20, CLOWN, CLOWNKING, TRUMPARC, MOUSETEAM, ASSASSIN, CANON, DRAGON, PIPER),
        new(("大ゴーレム", "Great Golem"), 65004, 20, TRUMPSWORD, TRUMPARC, KNIGHTWHITE, GRYPHONMOM, WALLSTRAW, CANON, SCARLET, DRAGON),
    ];
}
