/*
 * Pins down the binary layout of the work memory: where the records lie and how large they are.
 * One test measures offsets in the memory of a real battle, the other compares sizeof with the
 * declared constants. Both are needed, since a field can move inside a record whose size stays the
 * same. A failure means that a record was changed in a way that moves data for whoever reads this
 * memory by offset.
 */
namespace Qel.Simulation.Tests;

/// <summary>The layout of the memory that the simulation shares with the client.</summary>
public unsafe class WorkMemoryTests
{
    /// <summary>
    /// Each offset counts from the start of the memory, of the team, of the player or of the record
    /// itself, as its last operand shows. The numbers depend on each other: two teams of 429608
    /// bytes after the first 56 give 859272 for the bookkeeping, and two players of 212408 after
    /// the first 8 of a team give 424824 for the towers. A record that grows therefore shifts many
    /// rows at once.
    /// </summary>
    [Fact]
    public void Records_lie_where_the_client_looks_for_them()
    {
        using var battle = new TestBattle(Casts.Bare());
        // As byte pointers, differences are counted in bytes; between typed pointers they would be
        // counted in whole records.
        var start = (byte*)battle.Work;
        var game = battle.Game;
        // The teams, and below them the players, units, towers and bullets, lie inline one after
        // another. Casting the address of such a block to its element gives the first one, and
        // adding 1 gives the next, as the rows for the visitor and the second player do.
        var team = (TeamData*)&game->team;
        var player = (PlayerData*)&team->players;
        var unit = (UnitBaseWork*)&player->unitBases;
        var tower = (MinionBaseWork*)&team->minionBases;
        var bullet = (BulletWork*)&player->bullets;
        var draw = (DrawBulletWork*)&player->drawBullets;
        var book = &game->logicBk;
        (string Name, long Expected, long Actual)[] offsets =
        [
            ("result", 3, (byte*)&game->result - start),
            ("cycleNo", 16, (byte*)&game->cycleNo - start),
            ("totalCycleNo", 18, (byte*)&game->totalCycleNo - start),
            ("gameFlag", 42, (byte*)&game->gameFlag - start),
            ("home", 56, (byte*)team - start),
            ("visitor", 56 + 429608, (byte*)(team + 1) - start),
            ("player", 64, (byte*)player - start),
            ("second player", 64 + 212408, (byte*)(player + 1) - start),
            ("mana", 8, (byte*)&player->mana - (byte*)player),
            ("player type", 93, (byte*)&player->playerType - (byte*)player),
            ("hand", 96, (byte*)&player->decks - (byte*)player),
            ("placements", 400, (byte*)&player->dispositionReserve - (byte*)player),
            ("draws", 2000, (byte*)&player->draw - (byte*)player),
            ("draw bullets", 4160, (byte*)draw - (byte*)player),
            ("bullets", 7080, (byte*)bullet - (byte*)player),
            ("units", 24360, (byte*)unit - (byte*)player),
            ("nice plays", 204840, (byte*)&player->niceplay - (byte*)player),
            ("cpu", 207480, (byte*)&player->cpu - (byte*)player),
            ("towers", 424824, (byte*)tower - (byte*)team),
            ("cannons", 429144, (byte*)&team->cannons - (byte*)team),
            ("unit flags", 104, (byte*)unit->unitFlag - (byte*)unit),
            ("unit position", 120, (byte*)&unit->currentPos - (byte*)unit),
            ("unit draw", 232, (byte*)&unit->draw - (byte*)unit),
            ("unit parameters", 336, (byte*)&unit->param - (byte*)unit),
            ("unit counters", 1104, (byte*)&unit->bk - (byte*)unit),
            ("tower flags", 12, (byte*)&tower->flag - (byte*)tower),
            ("tower parameters", 88, (byte*)&tower->towerParam - (byte*)tower),
            ("bullet hits", 88, (byte*)bullet->hitTgtNo - (byte*)bullet),
            ("draw hits", 128, (byte*)draw->hitTgtNo - (byte*)draw),
            ("draw parameters", 528, (byte*)&draw->param1 - (byte*)draw),
            ("bookkeeping", 859272, (byte*)book - start),
            ("team bookkeeping", 16, (byte*)&book->logicBkTeam - (byte*)book),
            ("end", 860552, sizeof(GameMngWork)),
        ];

        // Goes through all rows and reports each that fails, so one run shows how far a shift
        // reaches. The message gives the offset found.
        Assert.All(offsets, offset => Assert.True(offset.Expected == offset.Actual, $"{offset.Name} lies at {offset.Actual}."));
    }

    /// <summary>
    /// The constants are written down apart from the structs, so neither follows when the other is
    /// changed. Whoever adds a field must keep the size, or change the constant along with the
    /// offsets in the test above. The 152 of UserEntryData is given as a plain number.
    /// </summary>
    [Fact]
    public void Record_sizes_are_those_of_their_constants()
    {
        (int Expected, int Actual)[] sizes =
        [
            (GlobalConstants.DECKINFO_SIZE, sizeof(DeckInfo)),
            (GlobalConstants.ADDUNITPARAMETERDATA_SIZE, sizeof(AddParameterData)),
            (GlobalConstants.UNITPARAMETERDATA_SIZE, sizeof(UnitParameterData)),
            (GlobalConstants.MINIONBASEWORK_SIZE, sizeof(MinionBaseWork)),
            (GlobalConstants.CANNONWORK_SIZE, sizeof(CannonWork)),
            (GlobalConstants.INSTRUCTIONRESERVE_SIZE, sizeof(InstructionReserve)),
            (GlobalConstants.DISPOSITIONRESERVE_SIZE, sizeof(DispositionReserve)),
            (GlobalConstants.DRAWRESERVE_SIZE, sizeof(DrawReserve)),
            (GlobalConstants.DRAWBULLET_SIZE, sizeof(DrawBulletWork)),
            (GlobalConstants.SUBJUGATION_WORK_SIZE, sizeof(SubjugationWork)),
            (GlobalConstants.CPUWORK_SIZE, sizeof(PlayerCpuWork)),
            (GlobalConstants.LOGIC_BK_PLAYER_SIZE, sizeof(LogicBkPlayer)),
            (GlobalConstants.LOGIC_BK_TEAM_SIZE, sizeof(LogicBkTeam)),
            (GlobalConstants.LOGIC_BK_ALL_SIZE, sizeof(LogicBkBattle)),
            (GlobalConstants.NICEPLAYWORK_SIZE, sizeof(NiceplayWork)),
            (GlobalConstants.BULLETWORK_SIZE, sizeof(BulletWork)),
            (GlobalConstants.UNITBASEWORK_SIZE, sizeof(UnitBaseWork)),
            (GlobalConstants.PLAYERDATA_SIZE, sizeof(PlayerData)),
            (GlobalConstants.TEAMDATA_SIZE, sizeof(TeamData)),
            (152, sizeof(UserEntryData)),
        ];

        Assert.All(sizes, size => Assert.Equal(size.Expected, size.Actual));
        // Only an upper bound, unlike the sizes above: KeptState may be smaller than the room set
        // aside for it, but a byte more than Size would not fit. The message tells how much is
        // used.
        Assert.True(sizeof(KeptState) <= KeptState.Size, $"{sizeof(KeptState)} bytes are kept.");
    }
}
