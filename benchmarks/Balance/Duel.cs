/*
 * Runs the battle simulation in one block of unmanaged memory that belongs to the instance. The
 * constructor allocates it and attaches the master data, Begin enters two decks, and Advance moves
 * time on. Fight strings these together and reads the outcome out of the same memory. As a block
 * holds one battle at a time, threads need a Duel of their own, and nothing may be called after
 * Dispose.
 */
using System.Runtime.InteropServices;
using Qel.Client.App;
using Qel.Simulation;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Bench.Balance;

/// <summary>Lets two computer players fight, battle after battle in the same memory.</summary>
internal sealed unsafe class Duel : IDisposable
{
    private const int Stage = 10301;
    /// <summary>
    /// In cycles of a tenth of a second, so 300 s. A battle cut off here still has Result_None and
    /// therefore counts as drawn.
    /// </summary>
    private const int LongestBattle = 3000;
    private const int Lanes = 3;

    private readonly GameMngWork* _game;

    public Duel(nint logicMaster)
    {
        // The address of the master data comes from a pinned handle, which the caller frees after
        // the last battle.
        _game = (GameMngWork*)NativeMemory.AllocZeroed((nuint)DavarudEdOreZodiru.OvBtl_GetWorkSize() + 16);
        DavarudEdOreZodiru.OvBtl_SetMaster((nint)_game, logicMaster);
    }

    public void Dispose() => NativeMemory.Free(_game);

    public nint Work => (nint)_game;

    public int Cycle => _game->cycleNo;

    public bool IsOver => _game->result != BATTLE_RESULT.Result_None;

    /// <summary>Fights one battle. The number shuffles the decks and chooses the lanes of the special towers.</summary>
    public DuelResult Fight(Deck home, Deck visitor, int number)
    {
        Begin(home, visitor, number);
        while (!IsOver && Cycle < LongestBattle)
            Advance();
        // Everything is copied out here, before the next Begin reuses the memory; cycle 1834
        // becomes 183.4 s.
        return new(home, visitor, _game->result, _game->cycleNo / 10f, FallenTowers(), UsesOf(0), UsesOf(1));
    }

    public void Begin(Deck home, Deck visitor, int number)
    {
        // One generator serves both entries, home first, so the same decks and number give the
        // same lanes and hands. Swapping the two calls would change them.
        var random = new Random(number);
        var entries = stackalloc UserEntryData[2];
        (entries[0], entries[1]) = (EntryOf(home, random), EntryOf(visitor, random));
        _game->vsState = VS_STATE.Vs_Pvc;
        var refusal = DavarudEdOreZodiru.OvBtl_PlayerEntry1vs1(
            (nint)_game, 0, Stage, 0, (nint)entries, (nint)(entries + 1), 1, 1, 0);
        if (refusal != 0)
            throw new InvalidOperationException($"{home.Name} against {visitor.Name}: the entry was refused ({refusal}).");
    }

    /// <summary>Computes the next tenth of a second.</summary>
    public void Advance() => DavarudEdOreZodiru.OvBtl_UpdateGame((nint)_game, 0, 0, 0.1f, 0, false);

    private static UserEntryData EntryOf(Deck deck, Random random)
    {
        var entry = new UserEntryData
        {
            UID = 1, comDeckID = (uint)deck.Id, baseID = -1, spTowerID = (ushort)deck.Tower, spTowerLaneID = (short)random.Next(Lanes),
            spTowerLv = (ushort)deck.Level, lv = (byte)deck.Level, isCpu = true, comDispositionCycle = (short)deck.Thinking,
        };
        // A deck takes part in many battles, also on several threads, so a copy is shuffled and
        // not its own array.
        var cards = deck.Cards.ToArray();
        random.Shuffle(cards);
        for (var i = 0; i < cards.Length; i++)
            entry.decks[i] = new() { cardID = (ushort)cards[i].Id, cardLv = (byte)deck.Level, cardCost = (byte)cards[i].Cost };
        return entry;
    }

    private int FallenTowers() => _game->logicBk.logicBkTeam[0].deadTowerNum + _game->logicBk.logicBkTeam[1].deadTowerNum;

    /// <summary>How often each card of a player was placed, and how often it drew.</summary>
    private Dictionary<int, CardUse> UsesOf(int team)
    {
        var uses = new Dictionary<int, CardUse>();
        // The indexer lets a repeated card id overwrite the earlier entry where Add would throw.
        foreach (var card in _game->logicBk.logicBkTeam[team].logicBkPlayer[0].logicBkCard)
            uses[card.cardID] = new(card.summonNum, card.drawExecNum);
        return uses;
    }
}

internal readonly record struct CardUse(int Placed, int Drawn);

internal sealed record DuelResult(
    Deck Home, Deck Visitor, BATTLE_RESULT Result, float Seconds, int FallenTowers,
    Dictionary<int, CardUse> HomeUses, Dictionary<int, CardUse> VisitorUses)
{
    public bool IsDrawn => Result is not (BATTLE_RESULT.Result_HomeWin or BATTLE_RESULT.Result_VisitorWin);

    public Deck? Winner => IsDrawn ? null : Result == BATTLE_RESULT.Result_HomeWin ? Home : Visitor;
}
