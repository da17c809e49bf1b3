/*
 * Holds the card table as C# literals and answers which sheet belongs to a card. Each row of the
 * array becomes one CardSheet, and a frozen dictionary keyed from the sheets' own ids is built
 * from that same array, so a card is entered in one place and the lookup follows. Both fields are
 * filled once, during the type's static initialization, and are only read afterwards. Code that
 * needs the whole table reads the array; code that has a card in hand goes through the lookup.
 * Bare upper-case names are cards, leagues or rarities, while units are written with the Unit
 * alias.
 */
using System.Collections.Frozen;
using System.Collections.Immutable;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstLeagueIdEnum;
using static Qel.Shared.Master.MstRarityEnum;
using Unit = Qel.Shared.Master.MstUnitEnum;

namespace Qel.Content.Master.Pieces;

/// <summary>The cards: price, rarity, the league that unlocks them and whom they bring.</summary>
public static class Cards
{
    /// <summary>
    /// The positional arguments are card, price, rarity, league and then the units, where a unit is
    /// repeated once for each copy brought: TRUMPTEAM costs 4 and lists five, three TRUMPSWORD and
    /// two TRUMPARC. Card and unit enums share names such as ALICE, so importing the units
    /// statically too would make the bare names ambiguous; keep the Unit prefix. Matchups are
    /// entered by hand for each side and need not mirror each other: ALICE is strong against
    /// TRUMPSWORD, yet TRUMPSWORD lists KNIGHTTABLE and CLOWN as its weaknesses. IsBond is set just
    /// on FORTBRICKS and GARUDA; the other rows keep its default.
    /// </summary>
    public static readonly ImmutableArray<CardSheet> Rows =
    [
        // Stars of the show.
        new(ALICE, 4, SR, LEAGUE1, Unit.ALICE) { StrongAgainst = [TRUMPSWORD, GRYPHON], WeakAgainst = [KNIGHTWHITE, ASSASSIN] },
        new(PANDORA, 4, SR, LEAGUE12, Unit.PANDORA) { StrongAgainst = [TRUMPTEAM, FAIRY], WeakAgainst = [KNIGHTWHITE, ASSASSIN] },
        new(AMATERAS, 5, SR, LEAGUE5, Unit.AMATERAS) { StrongAgainst = [WOLFPOP, SHIELDSOLDIER], WeakAgainst = [ASSASSIN, MOUSETEAM] },
        new(PETER, 3, SR, LEAGUE3, Unit.PETER) { StrongAgainst = [ONI, PIGBOSS], WeakAgainst = [TRUMPARC, PIRATE] },
        new(GENJOU, 4, SR, LEAGUE1, Unit.GENJOU) { StrongAgainst = [TRUMPSWORD, MOUSE], WeakAgainst = [ZEUS, GRYPHON] },
        new(ATHENE, 5, HR, LEAGUE9, Unit.ATHENE) { StrongAgainst = [TRUMPTEAM, CANON], WeakAgainst = [DRAGON, WOLF] },
        new(CENDRILLON, 4, SR, LEAGUE1, Unit.CENDRILLON) { StrongAgainst = [TRUMPARC, WOLFPOP], WeakAgainst = [KNIGHTTABLE, GRYPHON] },
        new(SNOWQUEEN, 4, SR, LEAGUE1, Unit.SNOWQUEEN) { StrongAgainst = [WOLF, GRYPHONTEAM], WeakAgainst = [PIRATE, ASSASSIN] },
        new(HEARTQUEEN, 5, HR, LEAGUE7, Unit.HEARTQUEEN) { StrongAgainst = [ONI, PIRATE], WeakAgainst = [KNIGHTTABLE, DRAGON] },
        new(SCARLET, 4, SR, LEAGUE6, Unit.SCARLET) { StrongAgainst = [ALICE, ZEUS], WeakAgainst = [KNIGHTWHITE, TRUMPTEAM] },
        new(MIKUSA, 4, SR, LEAGUE4, Unit.MIKUSA) { StrongAgainst = [TRUMPTEAM, MOUSETEAM], WeakAgainst = [GRYPHON, DEMON] },
        new(ARTEMIS, 5, HR, LEAGUE10, Unit.ARTEMIS) { StrongAgainst = [GRYPHONTEAM, WOLFPOP], WeakAgainst = [ASSASSIN, RUNNER] },
        new(LAKSHMI, 3, SR, LEAGUE8, Unit.LAKSHMI) { StrongAgainst = [GRYPHON, MOUSE], WeakAgainst = [WOLF, SIKIDISDRAW] },
        new(ALICESHADOW, 4, SR, LEAGUE11, Unit.ALICESHADOW) { StrongAgainst = [WOLFPOP, GRYPHONTEAM], WeakAgainst = [RUNNER, ASSASSIN] },
        new(KAGUYA, 4, SR, LEAGUE11, Unit.KAGUYA) { StrongAgainst = [TRUMPTEAM, SHIELDGREEK], WeakAgainst = [VALKYRIE, KNIGHTHOLY] },
        new(BASTET, 4, SR, LEAGUE14, Unit.BASTET) { StrongAgainst = [TRUMPSWORD, MOUSETEAM], WeakAgainst = [GRYPHON, MUMMY] },
        new(JEANNE, 4, HR, LEAGUE12, Unit.JEANNE) { StrongAgainst = [PANDORABOX, CANON], WeakAgainst = [MUMMY, GRYPHON] },
        new(SIRENETTA, 5, HR, LEAGUE13, Unit.SIRENETTA) { StrongAgainst = [TRUMPTEAM, WOLFPOP], WeakAgainst = [GRYPHON, VALKYRIE] },
        new(ARTHUR, 5, HR, LEAGUE1, Unit.ARTHUR) { StrongAgainst = [KNIGHTWHITE, CANON], WeakAgainst = [GRYPHON, MOUSETEAM] },
        new(MARLIN, 4, SR, LEAGUE2, Unit.MARLIN) { StrongAgainst = [WOLF, RUNNER], WeakAgainst = [PIRATE, CLOWNSTAGE] },
        new(HOOK, 4, SR, LEAGUE2, Unit.HOOK) { StrongAgainst = [TRUMPSWORD, HOUSEMOUSE], WeakAgainst = [GRYPHON, DEMON] },
        new(PIPER, 4, SR, LEAGUE7, Unit.PIPER) { StrongAgainst = [PIRATE, ONI], WeakAgainst = [KNIGHTTABLE, CLOWN] },
        new(ABE, 3, SR, LEAGUE5, Unit.ABE) { StrongAgainst = [ZEUS, ARTHUR], WeakAgainst = [WOLFPOP, KNIGHTWHITE] },
        new(KOUMEI, 4, SR, LEAGUE1, Unit.KOUMEI) { StrongAgainst = [ONI, KNIGHTWHITE], WeakAgainst = [SNOWQUEEN, ASSASSIN] },
        new(BIKOU, 4, SR, LEAGUE7, Unit.BIKOU) { StrongAgainst = [PIRATE, CANON], WeakAgainst = [GRYPHON, MARLIN] },
        new(DJINN, 5, HR, LEAGUE9, Unit.DJINN) { StrongAgainst = [ONI, PIGBOSS], WeakAgainst = [TRUMPTEAM, MOUSETEAM] },
        new(KIBITU, 5, HR, LEAGUE6, Unit.KIBITU, Unit.MINIONDOG, Unit.MINIONMONKEY, Unit.MINIONBIRD)
        { StrongAgainst = [PIRATE, CANON], WeakAgainst = [KNIGHTTABLE, CLOWNKING] },
        new(ROBIN, 4, SR, LEAGUE4, Unit.ROBIN) { StrongAgainst = [GRYPHON, CLOWNBALLOON], WeakAgainst = [ASSASSIN, SHIELDSOLDIER] },
        new(FAUST, 5, HR, LEAGUE11, Unit.FAUST) { StrongAgainst = [PIRATE, ONI], WeakAgainst = [DRAGON, KNIGHTTABLE] },
        new(VISHNU, 5, HR, LEAGUE14, Unit.VISHNU) { StrongAgainst = [TRUMPTEAM, SHIELDGREEK], WeakAgainst = [GRYPHON, VALKYRIE] },
        new(ANUBIS, 4, SR, LEAGUE12, Unit.ANUBIS) { StrongAgainst = [WOLF, MOUSECAR], WeakAgainst = [GRYPHON, DRAGON] },
        new(ZEUS, 6, HR, LEAGUE1, Unit.ZEUS) { StrongAgainst = [TRUMPTEAM, GRYPHONTEAM], WeakAgainst = [ASSASSIN, RUNNER] },
        new(SUSANO, 6, HR, LEAGUE15, Unit.SUSANO) { StrongAgainst = [TRUMPTEAM, KNIGHTHOLY], WeakAgainst = [GRYPHONTEAM, DJINN] },
        new(ODIN, 7, HR, LEAGUE16, Unit.ODIN) { StrongAgainst = [SHIELDGREEK, PIGBOSS], WeakAgainst = [FAIRY, SNOWQUEEN] },
        new(CASTLEIVY, 6, HR, LEAGUE13, Unit.CASTLEIVY) { StrongAgainst = [WOLF, TRUMPTEAM], WeakAgainst = [PIRATESHIP, GRYPHON] },
        new(FORTBRICKS, 6, HR, LEAGUE8, Unit.FORTBRICKS)
        { IsBond = true, StrongAgainst = [GRYPHONTEAM, WOLFPOP], WeakAgainst = [PIRATESHIP, ONI] },
        new(GARUDA, 6, HR, LEAGUE10, Unit.GARUDA)
        { IsBond = true, StrongAgainst = [TRUMPTEAM, KNIGHTWHITE], WeakAgainst = [PIRATE, VARISTOR] },

        // Supporting roles.
        new(MOUSE, 1, N, LEAGUE1, Unit.MOUSE, Unit.MOUSE) { StrongAgainst = [PIRATE, ONI], WeakAgainst = [KNIGHTTABLE, CLOWN] },
        new(MOUSETEAM, 3, N, LEAGUE2, Unit.MOUSE, Unit.MOUSE, Unit.MOUSE, Unit.MOUSE, Unit.MOUSE, Unit.MOUSE)
        { StrongAgainst = [PIRATE, ASSASSIN], WeakAgainst = [KNIGHTTABLE, DRAGON] },
        new(SOLDIERTRUMPET, 3, R, LEAGUE6, Unit.SOLDIERTRUMPET) { StrongAgainst = [CANON, YGGDTREE], WeakAgainst = [KNIGHTWHITE, WOLF] },
        new(SOLDIERCAP, 3, R, LEAGUE8, Unit.SOLDIERCAP) { StrongAgainst = [CANON, SHIELDSOLDIER], WeakAgainst = [GRYPHON, ASSASSIN] },
        new(TRUMPSWORD, 2, N, LEAGUE1, Unit.TRUMPSWORD, Unit.TRUMPSWORD, Unit.TRUMPSWORD)
        { StrongAgainst = [KNIGHTWHITE, ONI], WeakAgainst = [KNIGHTTABLE, CLOWN] },
        new(TRUMPARC, 2, N, LEAGUE1, Unit.TRUMPARC, Unit.TRUMPARC)
        { StrongAgainst = [GRYPHON, CLOWNBALLOON], WeakAgainst = [MOUSE, WOLFPOP] },
        new(TRUMPTEAM, 4, R, LEAGUE3, Unit.TRUMPSWORD, Unit.TRUMPSWORD, Unit.TRUMPSWORD, Unit.TRUMPARC, Unit.TRUMPARC)
        { StrongAgainst = [KNIGHTWHITE, GRYPHON], WeakAgainst = [DRAGON, KNIGHTTABLE] },
        new(CLOWN, 3, N, LEAGUE1, Unit.CLOWN) { StrongAgainst = [TRUMPSWORD, MOUSETEAM], WeakAgainst = [KNIGHTWHITE, PIRATE] },
        new(CLOWNBALLOON, 3, R, LEAGUE4, Unit.CLOWNBALLOON) { StrongAgainst = [ONI, KNIGHTWHITE], WeakAgainst = [TRUMPARC, PIRATE] },
        new(MUMMY, 3, R, LEAGUE5, Unit.MUMMY) { StrongAgainst = [WOLF, MOUSECAR], WeakAgainst = [TRUMPTEAM, GRYPHON] },
        new(PIRATE, 3, N, LEAGUE1, Unit.PIRATE) { StrongAgainst = [GRYPHON, SHIELDSOLDIER], WeakAgainst = [MOUSE, ASSASSIN] },
        new(VALKYRIE, 4, R, LEAGUE7, Unit.VALKYRIE) { StrongAgainst = [ONI, ALICE], WeakAgainst = [TRUMPARC, VARISTOR] },
        new(SIREN, 3, R, LEAGUE5, Unit.SIREN) { StrongAgainst = [TRUMPSWORD, WOLFPOP], WeakAgainst = [PIRATE, ONI] },
        new(ASSASSIN, 3, R, LEAGUE3, Unit.ASSASSIN) { StrongAgainst = [PIRATE, ALICE], WeakAgainst = [TRUMPSWORD, KNIGHTTABLE] },
        new(YGGDOLL, 2, R, LEAGUE6, Unit.YGGDOLL) { StrongAgainst = [MOUSE, CANON], WeakAgainst = [RUNNER, ASSASSIN] },
        new(YGGARC, 3, R, LEAGUE10, Unit.YGGARC) { StrongAgainst = [GRYPHON, FAIRY], WeakAgainst = [RUNNER, WOLF] },
        new(PIRATECAP, 5, SR, LEAGUE9, Unit.PIRATECAP) { StrongAgainst = [TRUMPTEAM, GRYPHON], WeakAgainst = [WOLF, KNIGHTHOLY] },
        new(RUNNER, 2, N, LEAGUE4, Unit.RUNNER) { StrongAgainst = [HOUSEMOUSE, ZEUS], WeakAgainst = [TRUMPSWORD, MUMMY] },
        new(KNIGHTWHITE, 3, N, LEAGUE1, Unit.KNIGHTWHITE) { StrongAgainst = [ASSASSIN, WOLF], WeakAgainst = [TRUMPSWORD, GRYPHON] },
        new(KNIGHTTABLE, 4, R, LEAGUE1, Unit.KNIGHTTABLE) { StrongAgainst = [TRUMPSWORD, MOUSETEAM], WeakAgainst = [GRYPHON, KNIGHTHOLY] },
        new(KNIGHTHOLY, 5, SR, LEAGUE8, Unit.KNIGHTHOLY) { StrongAgainst = [KNIGHTTABLE, PIGBOSS], WeakAgainst = [MOUSETEAM, GRYPHON] },
        new(SHIELDGREEK, 4, R, LEAGUE7, Unit.SHIELDGREEK, Unit.SHIELDGREEK, Unit.SHIELDGREEK)
        { StrongAgainst = [CANON, CLOWN], WeakAgainst = [KNIGHTHOLY, DRAGON] },
        new(PIG, 3, N, LEAGUE3, Unit.PIG, Unit.PIG) { StrongAgainst = [ASSASSIN, CANON], WeakAgainst = [GRYPHON, KNIGHTTABLE] },
        new(SHIELDSOLDIER, 3, N, LEAGUE1, Unit.SHIELDSOLDIER) { StrongAgainst = [CANON, CLOWNSTAGE], WeakAgainst = [TRUMPSWORD, PIRATE] },
        new(WOLFPOP, 3, N, LEAGUE1, Unit.WOLFPOP, Unit.WOLFPOP, Unit.WOLFPOP)
        { StrongAgainst = [PIRATE, ALICE], WeakAgainst = [KNIGHTTABLE, CLOWN] },
        new(PIRATESHIP, 5, SR, LEAGUE10, Unit.PIRATESHIP) { StrongAgainst = [CANON, HOUSEMOUSE], WeakAgainst = [WOLF, GRYPHON] },
        new(PIGBOSS, 6, SR, LEAGUE7, Unit.PIGBOSS) { StrongAgainst = [TRUMPTEAM, KNIGHTWHITE], WeakAgainst = [GRYPHONTEAM, DJINN] },
        new(SIKIFIRE, 2, R, LEAGUE3, Unit.SIKIFIRE) { StrongAgainst = [TRUMPSWORD, TRUMPARC], WeakAgainst = [GRYPHON, ONI] },
        new(SIKIICE, 2, R, LEAGUE4, Unit.SIKIICE) { StrongAgainst = [WOLF, GRYPHON], WeakAgainst = [PIRATE, TRUMPARC] },
        new(SIKIDISDRAW, 2, R, LEAGUE9, Unit.SIKIDISDRAW) { StrongAgainst = [ZEUS, ARTHUR], WeakAgainst = [TRUMPSWORD, KNIGHTWHITE] },
        new(TROJANHORSE, 5, SR, LEAGUE11, Unit.TROJANHORSE) { StrongAgainst = [CANON, PIRATE], WeakAgainst = [TRUMPTEAM, GRYPHON] },
        new(DEMON, 4, SR, LEAGUE6, Unit.DEMON) { StrongAgainst = [TRUMPARC, MIKUSA], WeakAgainst = [PIRATE, VARISTOR] },
        new(MOUSECAR, 4, R, LEAGUE5, Unit.MOUSECAR) { StrongAgainst = [CANON, PIRATE], WeakAgainst = [MUMMY, TRUMPSWORD] },
        new(FAIRY, 3, R, LEAGUE8, Unit.FAIRY, Unit.FAIRY, Unit.FAIRY) { StrongAgainst = [ONI, KNIGHTWHITE], WeakAgainst = [DRAGON, CLOWN] },
        new(ONI, 5, R, LEAGUE1, Unit.ONI) { StrongAgainst = [CANON, HOUSEMOUSE], WeakAgainst = [TRUMPSWORD, KNIGHTWHITE] },
        new(CLOWNKING, 6, SR, LEAGUE12, Unit.CLOWNKING) { StrongAgainst = [TRUMPTEAM, MOUSETEAM], WeakAgainst = [GRYPHON, DJINN] },
        new(WOLF, 4, R, LEAGUE2, Unit.WOLF) { StrongAgainst = [PIRATE, ONI], WeakAgainst = [SNOWQUEEN, TRUMPSWORD] },
        new(FRANKEN, 5, SR, LEAGUE13, Unit.FRANKEN) { StrongAgainst = [KNIGHTWHITE, SHIELDSOLDIER], WeakAgainst = [MOUSETEAM, GRYPHON] },
        new(GRYPHON, 3, N, LEAGUE1, Unit.GRYPHON) { StrongAgainst = [KNIGHTWHITE, ONI], WeakAgainst = [TRUMPARC, PIRATE] },
        new(GRYPHONTEAM, 6, R, LEAGUE3, Unit.GRYPHON, Unit.GRYPHON, Unit.GRYPHON)
        { StrongAgainst = [KNIGHTHOLY, PIGBOSS], WeakAgainst = [DRAGON, ZEUS] },
        new(GRYPHONMOM, 6, SR, LEAGUE10, Unit.GRYPHONMOM) { StrongAgainst = [KNIGHTTABLE, PIGBOSS], WeakAgainst = [TRUMPARC, VARISTOR] },
        new(DRAGON, 4, R, LEAGUE2, Unit.DRAGON) { StrongAgainst = [TRUMPTEAM, MOUSETEAM], WeakAgainst = [PIRATE, VALKYRIE] },

        // Buildings.
        new(HOUSEMOUSE, 4, N, LEAGUE1, Unit.HOUSEMOUSE) { StrongAgainst = [PIRATE, ASSASSIN], WeakAgainst = [KNIGHTTABLE, RUNNER] },
        new(CASTLEQUEEN, 5, R, LEAGUE4, Unit.CASTLEQUEEN) { StrongAgainst = [KNIGHTWHITE, ONI], WeakAgainst = [PIRATESHIP, DRAGON] },
        new(CAMELOT, 7, SR, LEAGUE13, Unit.CAMELOT) { StrongAgainst = [TRUMPTEAM, MOUSETEAM], WeakAgainst = [PIRATESHIP, GRYPHON] },
        new(HOUSEGRYPHON, 6, SR, LEAGUE9, Unit.HOUSEGRYPHON)
        { StrongAgainst = [KNIGHTWHITE, PIGBOSS], WeakAgainst = [PIRATESHIP, TRUMPARC] },
        new(HOUSESIKIFIRE, 4, R, LEAGUE11, Unit.HOUSESIKIFIRE)
        { StrongAgainst = [TRUMPSWORD, WOLFPOP], WeakAgainst = [PIRATESHIP, GRYPHON] },
        new(WALLSTRAW, 2, N, LEAGUE2, Unit.WALLSTRAW) { StrongAgainst = [ONI, RUNNER], WeakAgainst = [GRYPHON, PIRATESHIP] },
        new(VARISTOR, 4, R, LEAGUE5, Unit.VARISTOR) { StrongAgainst = [GRYPHON, VALKYRIE], WeakAgainst = [MOUSETEAM, ONI] },
        new(CANON, 3, N, LEAGUE1, Unit.CANON) { StrongAgainst = [WOLFPOP, TRUMPSWORD], WeakAgainst = [ONI, PIRATESHIP] },
        new(PANDORABOX, 3, SR, LEAGUE12, Unit.PANDORABOX) { StrongAgainst = [TRUMPTEAM, GRYPHONTEAM], WeakAgainst = [PIRATESHIP, JEANNE] },
        new(CLOWNSTAGE, 4, R, LEAGUE8, Unit.CLOWNSTAGE) { StrongAgainst = [TRUMPTEAM, SHIELDGREEK], WeakAgainst = [GRYPHON, ASSASSIN] },
        new(LAMPGENIE, 5, SR, LEAGUE14, Unit.LAMPGENIE) { StrongAgainst = [PIGBOSS, CLOWNKING], WeakAgainst = [MOUSETEAM, PIRATESHIP] },
        new(YGGDTREE, 5, SR, LEAGUE14, Unit.YGGDTREE) { StrongAgainst = [CANON, SHIELDSOLDIER], WeakAgainst = [RUNNER, PIRATESHIP] },
    ];

    /// <summary>
    /// This field must stay below Rows, because static field initializers run in textual order;
    /// placed above, it would receive a default ImmutableArray, which throws when enumerated.
    /// UnitRows.ByVariant takes the key of a sheet from its Id and is what lets Of find one sheet
    /// for several variants of a card, so a variant needs no row of its own above. The dictionary's
    /// indexer throws KeyNotFoundException for a card it has no key for, so Of never returns a null
    /// for a missing card. An exception while building it surfaces as a TypeInitializationException
    /// at the first use of the class.
    /// </summary>
    private static readonly FrozenDictionary<MstCardEnum, CardSheet> _byCard = UnitRows.ByVariant(Rows, sheet => sheet.Id);

    /// <summary>The sheet is the same for a card's variants in tutorial and raids.</summary>
    public static CardSheet Of(MstCardEnum card) => _byCard[card];
}
