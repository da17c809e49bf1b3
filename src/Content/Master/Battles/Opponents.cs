using System.Collections.Immutable;
using static Qel.Shared.Master.MstCardEnum;

namespace Qel.Content.Master.Battles;

/// <summary>The computer players: three of growing skill for each group of four leagues, with another name in each of these.</summary>
public static class Opponents
{
    /// <summary>A row for each group of leagues: an easy, an even and a hard opponent.</summary>
    public static readonly ImmutableArray<OpponentSheet[]> ByStadium =
    [
        [
            new([("うさぎのポポ", "Popo Rabbit"), ("うさぎのピノ", "Pino Rabbit"), ("うさぎのモモ", "Momo Rabbit"), ("うさぎのハナ", "Hana Rabbit")],
                50002, 40, SHIELDSOLDIER, MOUSE, TRUMPSWORD, GRYPHON, HOUSEMOUSE, CENDRILLON, SNOWQUEEN, KNIGHTWHITE)
                { Face = 3, Manner = Manners.Curious },
            new([("もりのクマ", "Forest Bear"), ("かわのクマ", "River Bear"), ("おかのクマ", "Hill Bear"), ("たにのクマ", "Valley Bear")],
                50003, 36, SHIELDSOLDIER, WOLFPOP, MOUSE, TRUMPARC, KNIGHTWHITE, GRYPHON, ALICE, GENJOU)
                { Face = 21, Manner = Manners.Guardian },
            new([("ふくろう先生", "Teacher Owl"), ("ふくろう町長", "Mayor Owl"), ("ふくろう博士", "Professor Owl"), ("ふくろうパン屋", "Baker Owl")],
                50002, 15, TRUMPARC, TRUMPSWORD, KNIGHTTABLE, KNIGHTWHITE, GRYPHON, WOLFPOP, ALICE, CENDRILLON)
                { Face = 22, Manner = Manners.Planner },
        ],
        [
            new([("はりねずみのトト", "Toto Hedgehog"), ("はりねずみのココ", "Coco Hedgehog"), ("はりねずみのネネ", "Nene Hedgehog"), ("はりねずみのポロ", "Polo Hedgehog")],
                50004, 36, WALLSTRAW, PIG, MOUSETEAM, CLOWN, DRAGON, HOOK, GENJOU, PETER) { Face = 23, Manner = Manners.Digger },
            new([("あらいぐまのリン", "Rin Raccoon"), ("あらいぐまのラン", "Ran Raccoon"), ("あらいぐまのレン", "Ren Raccoon"), ("あらいぐまのロン", "Ron Raccoon")],
                50005, 25, ASSASSIN, MOUSECAR, SIKIFIRE, PIRATE, GRYPHON, MARLIN, ROBIN, KNIGHTTABLE)
                { Face = 24, HeadStart = 1, Manner = Manners.Sneak },
            new([("きつねの座長", "Director Fox"), ("きつねの役者", "Actor Fox"), ("きつねの歌い手", "Singer Fox"), ("きつねの楽士", "Fiddler Fox")],
                50006, 15, TRUMPTEAM, CLOWNBALLOON, SIKIICE, PIRATE, ONI, MUMMY, AMATERAS, CENDRILLON)
                { Face = 25, HeadStart = 1, Manner = Manners.Pincer },
        ],
        [
            new([("かえるのケロ", "Kero Frog"), ("かえるのピョン", "Pyon Frog"), ("かえるのポチャ", "Pocha Frog"), ("かえるのケケ", "Keke Frog")],
                50003, 46, YGGDOLL, CLOWNSTAGE, SHIELDSOLDIER, SIREN, WOLF, ABE, PIPER, TRUMPARC) { Face = 4, Manner = Manners.Patient },
            new([("くまばちのブン", "Bumble Buzz"), ("くまばちのブブ", "Bumble Boo"), ("くまばちのボン", "Bumble Bon"), ("くまばちのビビ", "Bumble Bibi")],
                50008, 25, GRYPHONTEAM, FAIRY, GRYPHON, VALKYRIE, TRUMPARC, CANON, PETER, KIBITU) { Face = 6, Manner = Manners.Swarm },
            new([("つきのシカ", "Moon Deer"), ("ゆきのシカ", "Snow Deer"), ("かぜのシカ", "Wind Deer"), ("きりのシカ", "Mist Deer")],
                50007, 15, SIKIDISDRAW, YGGARC, KNIGHTHOLY, SHIELDGREEK, DEMON, PIGBOSS, ARTEMIS, ALICESHADOW)
                { Face = 26, Manner = Manners.Hunter },
        ],
        [
            new([("おんがく隊のチチ", "Chichi Cricket"), ("おんがく隊のリリ", "Lili Cricket"), ("おんがく隊のスズ", "Suzu Cricket"), ("おんがく隊のコロ", "Koro Cricket")],
                50012, 64, SOLDIERCAP, MOUSETEAM, TROJANHORSE, CASTLEQUEEN, SOLDIERTRUMPET, BIKOU, LAKSHMI, MOUSE)
                { Face = 27, Manner = Manners.Parade },
            new([("ゼンマイはかせ", "Doctor Spring"), ("ハグルマはかせ", "Doctor Cog"), ("チクタクはかせ", "Doctor Tick"), ("ネジマキはかせ", "Doctor Winder")],
                50009, 25, MOUSECAR, FRANKEN, MOUSE, CANON, PANDORABOX, VARISTOR, DJINN, CASTLEIVY)
                { Face = 28, Manner = Manners.Engineer },
            new([("ほしの女王", "Star Queen"), ("つきの女王", "Moon Queen"), ("そらの女王", "Sky Queen"), ("よるの女王", "Night Queen")],
                50010, 15, TRUMPARC, WOLF, MOUSE, PIRATE, HEARTQUEEN, ODIN, ZEUS, VISHNU) { Face = 5, Manner = Manners.Royal },
        ],
    ];

    /// <summary>Who waits in the raids of each difficulty.</summary>
    public static readonly ImmutableArray<OpponentSheet> Raiders =
    [
        new([("子オオカミ団", "Cub Gang")], 65002, 20, WOLFPOP, WOLF, MOUSE, TRUMPSWORD, TRUMPARC, KNIGHTWHITE, GRYPHON, PIPER)
        { Manner = Manners.Hunter },
        new([("ピエロ一座", "Jester Troupe")], 65003, 20, CLOWN, CLOWNKING, TRUMPARC, MOUSETEAM, ASSASSIN, CANON, DRAGON, BASTET)
        { Manner = Manners.Pincer },
        new([("大ゴーレム", "Great Golem")], 65004, 20, WALLSTRAW, CANON, TRUMPSWORD, TRUMPARC, KNIGHTWHITE, GRYPHONMOM, SUSANO, DRAGON)
        { Manner = Manners.Guardian },
    ];
}
