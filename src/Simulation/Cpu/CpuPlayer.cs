/*
 * Runs the hand of each CPU side. Enter copies AI row, hand priority and draw set from a master
 * deck onto the player's own deck entries, and Play reads them back in each computed cycle. On the
 * cycles that the pace allows, Choose weighs MP against the aim in waitCnt, takes the best payable
 * card and finds it a cell; Play then places it and rolls a new aim. All state lies in the
 * battle's memory, so Enter has to come first: a team whose CpuPace is 0 is skipped.
 */
using System.Runtime.InteropServices;

namespace Qel.Simulation;

/// <summary>
/// Plays the cards of a CPU player: it saves MP up to an aim, unless an enemy comes near its towers, and places what its
/// deck prefers where the card's row says.
/// </summary>
internal static unsafe class CpuPlayer
{
    /// <summary>Clear of the numbers that clients and servers give.</summary>
    public const int FirstRegistration = 1 << 30;

    private const int UsualPace = 20;
    private const int LowestAim = 3;
    private const int HighestAim = 7;
    /// <summary>
    /// Measured to the unit's position without its radius; a distance of exactly 6 still alarms.
    /// </summary>
    private const float AlarmRange = 6;

    /// <summary>Takes from a CPU deck how each card is played. The deck in the hand may be in another order.</summary>
    public static void Enter(in Battle battle, int team, int deckId, int pace)
    {
        ref var cpu = ref battle.Player(team)->cpu;
        cpu.isTraining = battle.Master.TrainingDecks[deckId] is not null;
        cpu.deckID = deckId;
        cpu.registerID = FirstRegistration;
        cpu.drawRegisterID = FirstRegistration;
        CpuDraws.Enter(battle.Player(team), team);
        // The first card waits for 3 MP. CpuOpponent enters anew for each decision and then writes
        // its remembered aim over this one.
        cpu.waitCnt = LowestAim;
        battle.Kept->CpuPace[team] = (ushort)pace;

        // 32 longs are 256 bytes, and a CpuCard takes 32 bytes, so the cast yields 8 cards. This
        // relies on the row's card blocks lying one after another from card1Id on.
        if (battle.Master.TrainingDecks[deckId] is { } training)
            Learn(battle, team, MemoryMarshal.Cast<long, CpuCard>(MemoryMarshal.CreateReadOnlySpan(in training.Row.card1Id, 32)));
        else if (battle.Master.ComDecks[deckId] is { } deck)
            Learn(battle, team, MemoryMarshal.Cast<long, CpuCard>(MemoryMarshal.CreateReadOnlySpan(in deck.Row.card1Id, 32)));
    }

    /// <summary>Goes on for a player of whom no CPU deck is known.</summary>
    public static void TakeOver(in Battle battle, int team)
    {
        battle.Player(team)->isCpu = true;
        Enter(battle, team, 0, UsualPace);
    }

    public static void Play(in Battle battle)
    {
        if (battle.Debug(DEBUG_FLAG_TYPE.Dbg_CpuStop))
            return;
        for (var team = 0; team < Battle.Teams; team++)
        {
            var pace = battle.Kept->CpuPace[team];
            if (!battle.Player(team)->isCpu || pace == 0)
                continue;
            // Comes before the pace check because draws are not bound to the pace of the cards.
            CpuDraws.Play(battle, team);
            // With a pace of 20 a card is considered in cycles 20, 40, 60. If none is chosen, the
            // aim stays and the next try comes 20 cycles later.
            if (battle.Game->totalCycleNo % pace != 0 || Choose(battle, team) is not { } move)
                continue;
            Placement.At(battle, team, battle.Player(team)->cpu.registerID++, move.Card, move.Place);
            // 7 - 3 + 1 = 5 possible steps above 3, so 7 can be reached too. The random state is
            // the battle's own, which keeps a repeated battle the same.
            battle.Player(team)->cpu.waitCnt =
                LowestAim + Chance.Below(ref battle.Kept->CpuRandom, HighestAim - LowestAim + 1);
        }
    }

    /// <summary>The card that the CPU would play now and its place, or nothing.</summary>
    public static CpuMove? Choose(in Battle battle, int team)
    {
        // With an aim of 5, 4 MP wait, unless the alarm lifts the aim; the card's cost must still
        // be covered, as BestPlace checks.
        if (battle.Player(team)->mana < battle.Player(team)->cpu.waitCnt && !IsAlarmed(battle, team))
            return null;
        if (BestPlace(battle, team) is not (>= 0 and var place))
            return null;

        ref var info = ref battle.Deck(team)[place];
        // Cannot be null here, since BestPlace passes over cards that the master does not know.
        var card = battle.Master.Cards[info.cardInfo.cardID]!;
        var wanted = CpuLanes.PlaceFor(battle, team, card, battle.Master.CardAis[info.comID]);
        return new(card, new OpenCells(battle, team, card).Nearest(wanted));
    }

    private static void Learn(in Battle battle, int team, ReadOnlySpan<CpuCard> cards)
    {
        foreach (var card in cards)
        {
            for (var i = 0; i < GlobalConstants.DECKWORK_NUM; i++)
            {
                ref var info = ref battle.Deck(team)[i];
                // Goes through the whole deck and not just the hand, so that cards drawn later are
                // prepared too. If two blocks name the same card, the later one wins.
                if (info.cardInfo.cardID != card.Id)
                    continue;
                info.comID = (ushort)card.AiId;
                info.comPriority = (byte)card.HandPriority;
                info.comDrawsetID = (ushort)(battle.Master.CardAis[(int)card.AiId]?.Row.drawTypeId ?? 0);
            }
        }
    }

    /// <summary>The place of the best card that can be paid, or −1.</summary>
    private static int BestPlace(in Battle battle, int team)
    {
        var best = -1;
        for (var place = 0; place < GlobalConstants.DECKCARD_ENABLE_NUM; place++)
        {
            ref var card = ref battle.Deck(team)[place];
            if (card.cardInfo.cardID == 0 || battle.Master.Cards[card.cardInfo.cardID] is null)
                continue;
            // The test for best < 0 must stand first, as it keeps −1 from being used as an index.
            // Only a strictly better card replaces the best, so a full tie stays with the lower
            // place.
            if (card.cardInfo.cardCost <= battle.Player(team)->mana && (best < 0 || IsBetter(battle, card, battle.Deck(team)[best])))
                best = place;
        }
        return best;
    }

    private static bool IsBetter(in Battle battle, in DeckInfo card, in DeckInfo other)
    {
        // A card without an AI row counts as use priority 0. Hand priority decides between equals,
        // then the smaller use count: at equal priorities a card used once beats one used three
        // times.
        var use = battle.Master.CardAis[card.comID]?.Row.usePriority ?? 0;
        var otherUse = battle.Master.CardAis[other.comID]?.Row.usePriority ?? 0;
        if (use != otherUse)
            return use > otherUse;
        return card.comPriority != other.comPriority
            ? card.comPriority > other.comPriority
            : card.comUseNum < other.comUseNum;
    }

    private static bool IsAlarmed(in Battle battle, int team)
    {
        foreach (var actor in battle.Field->UsedUnits)
        {
            var unit = battle.Unit(actor);
            // Minions raise no alarm, however near they are.
            if (actor.Team == team || !unit->IsOnField() || unit->category == (byte)MstUnitCategoryEnum.MINIONS)
                continue;
            for (var lane = 0; lane < GlobalConstants.MINIONBASE_NUM_MAX; lane++)
            {
                var tower = battle.Towers(team) + lane;
                if (tower->enable && tower->pos.DistanceTo(unit->currentPos) <= AlarmRange)
                    return true;
            }
        }
        return false;
    }

    /// <summary>A card block of a CPU deck row.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private readonly struct CpuCard
    {
        /// <summary>
        /// The fields follow the row's memory: 8 + 4 + 4 + 8 + 4 + 4 = 32 bytes. Another order or
        /// width would shift each card after the first.
        /// </summary>
        public readonly long Id;
        public readonly int Level;
        private readonly int _filler;
        public readonly long AiId;
        public readonly int HandPriority;
        private readonly int _filler2;
    }
}

internal readonly record struct CpuMove(CardTraits Card, PointData Place);
