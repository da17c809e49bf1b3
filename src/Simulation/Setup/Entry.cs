/*
 * Sets up a battle in the memory of a GameMngWork and the KeptState that is cleared along with it.
 * Enter clears both, writes the caller's choices, opens the battle, enters the two players, builds
 * the stage and seeds the random numbers, before the raid player and the bookkeeping follow. If
 * the battle can't be opened or the stage is missing or doesn't fit memory, it returns WrongState
 * instead. The steps share this memory, so their order matters: Seed, for one, reads what
 * EnterPlayer wrote.
 */
using System.Runtime.InteropServices;

namespace Qel.Simulation;

/// <summary>Sets a battle up: rules, players, decks, and what the stage holds.</summary>
internal static unsafe class Entry
{
    private const int UsualBattleRule = 1;

    public static OrderResult Enter(
        GameMngWork* game, int mapId, int modeRuleId, byte battleType, uint raidId, UserEntryData* home, UserEntryData* visitor)
    {
        var kept = Battle.KeptStateOf(game);
        var raid = PreparedTables.Find((int)kept->Tables)?.Raids[(int)raidId];
        Clear(game);
        game->btlType = battleType;
        game->modeRuleID = (ushort)modeRuleId;
        game->mapID = (ushort)mapId;
        game->subjugationDetailsID = raidId;
        kept->BattleRuleId = raid is null ? UsualBattleRule : (int)raid.Row.battleRuleId;
        // The memory is already cleared here, so a refusal does not bring back what it held; it
        // only sets the status to None.
        if (!Battle.TryOpen((nint)game, null, out var battle) || battle.Master.Stages[mapId] is not { FitsMemory: true } stage)
            return Refuse(game);

        kept->Rules = KeptState.CurrentRules;
        (kept->MapWidth, kept->MapHeight) = ((byte)stage.Width, (byte)stage.Height);
        kept->CellsChanged = true;
        game->Set(GAME_FLAG.GameFlag_PauseEnable, battle.Mode.pauseStarttime > 0);

        // In a raid its own deck rule takes the place of the mode's, for both players.
        var deckRule = battle.Master.DeckRules[raid is null ? battle.Mode.deckRuleId : (int)raid.Row.deckRuleId];
        EnterPlayer(battle, 0, home, deckRule);
        EnterPlayer(battle, 1, visitor, deckRule);
        StageSetup.Build(battle, stage);
        Seed(battle);
        RaidPlayer.Enter(battle);
        Bookkeeping.Open(battle);
        return OrderResult.Accepted;
    }

    /// <summary>What the client and the master data wrote before stays.</summary>
    private static void Clear(GameMngWork* game)
    {
        // These are copied out first because the clear wipes them with the rest; Tables lies in
        // the kept state, which the same clear covers.
        var (pairing, mode, tables) = (game->vsState, game->mode, Battle.KeptStateOf(game)->Tables);
        NativeMemory.Clear(game, (nuint)(sizeof(GameMngWork) + KeptState.Size));
        game->vsState = pairing;
        game->mode = mode;
        Battle.KeptStateOf(game)->Tables = tables;
        game->status = GAME_STATUS.GameStat_StartWait;
    }

    private static OrderResult Refuse(GameMngWork* game)
    {
        game->status = GAME_STATUS.GameStat_None;
        return OrderResult.WrongState;
    }

    private static void EnterPlayer(
        in Battle battle, int team, UserEntryData* entry, MasterRow<BridgeMstDeckRuleRecord>? deckRule)
    {
        battle.Team(team)->teamType = (TeamType)team;
        var player = battle.Player(team);
        player->playerType = Side.Player(team);

        // The second player's slot must not hold the type of its place, or the client takes it as played.
        player[1].playerType = PlayerType.PType_Max;

        player->UID = entry->UID;
        player->level = entry->lv;
        player->isCpu = entry->isCpu;
        player->spTowerID = entry->spTowerID;
        player->spTowerLaneID = entry->spTowerLaneID;
        player->spTowerLv = entry->spTowerLv;
        player->mana = battle.Mode.mpInit;
        // Copies the full PLAYERNAME_SIZE bytes whatever the length of the name, so both buffers
        // must hold at least that many.
        new ReadOnlySpan<byte>(entry->name, GlobalConstants.PLAYERNAME_SIZE).CopyTo(new(player->name, GlobalConstants.PLAYERNAME_SIZE));
        Hand.Deal(battle, team, (DeckCardInfo*)&entry->decks, deckRule);
        NicePlays.Enter(battle, team);
        if (entry->isCpu)
            CpuPlayer.Enter(battle, team, (int)entry->comDeckID, entry->comDispositionCycle);
    }

    /// <summary>
    /// Only what all who compute this battle know alike goes into the seed: no names, no user ids, no nice-play levels.
    /// </summary>
    private static void Seed(in Battle battle)
    {
        var seed = 2166136261u;
        // Each value is XORed in before the multiplication, so the result depends on the order of
        // the calls as well as on the values. Reordering them changes the random numbers of a
        // battle.
        void Mix(int value) => seed = (seed ^ (uint)value) * 16777619u;

        Mix(battle.Game->mapID);
        Mix(battle.Game->modeRuleID);
        for (var team = 0; team < Battle.Teams; team++)
        {
            var player = battle.Player(team);
            Mix(player->spTowerID);
            Mix(player->spTowerLaneID);
            Mix(player->spTowerLv);
            for (var i = 0; i < GlobalConstants.DECKCARD_NUM; i++)
            {
                Mix(battle.Deck(team)[i].cardInfo.cardID);
                Mix(battle.Deck(team)[i].cardInfo.cardLv);
            }
        }
        // Setting the lowest bit keeps both states from being zero: a hash of 8 becomes 9. The XOR
        // below gives CpuRandom a different start from the same hash.
        battle.Kept->Random = seed | 1;
        battle.Kept->CpuRandom = (seed ^ 0x9E3779B9u) | 1;
    }
}
