namespace Qel.Simulation;

/// <summary>
/// The cards of a player in twelve places: four to play, the next one, and the queue behind it. A played card leaves its
/// place to the next card and goes to the end of the queue. The next card has to wait first; the wait starts anew whenever
/// the hand shows something new, an empty place included, because then the client starts its countdown again.
/// </summary>
internal static unsafe class Hand
{
    private const int Playable = GlobalConstants.DECKCARD_ENABLE_NUM;
    private const int Next = Playable;
    private const int Last = GlobalConstants.DECKWORK_NUM - 1;

    public static void Deal(in Battle battle, int team, DeckCardInfo* cards, MasterRow<BridgeMstDeckRuleRecord>? rule)
    {
        var deck = battle.Deck(team);
        for (var i = 0; i < GlobalConstants.DECKCARD_NUM; i++)
        {
            ref var card = ref deck[i].cardInfo;
            card = cards[i];
            card.cardLv = LevelBy(rule, card.cardLv);
            card.cardCost = CostOf(battle, card.cardID);

            var entry = team * GlobalConstants.DECKCARD_NUM + i;
            battle.Kept->EntryCards[entry] = card.cardID;
            battle.Kept->EntryLevels[entry] = card.cardLv;
        }
        StartWait(battle, team);
    }

    /// <summary>Other cards take the place of the whole deck; known ones keep their level.</summary>
    public static void Replace(in Battle battle, int team, ushort* cards)
    {
        var deck = battle.Deck(team);
        new Span<DeckInfo>(deck, GlobalConstants.DECKWORK_NUM).Clear();
        for (var i = 0; i < GlobalConstants.DECKCARD_NUM; i++)
        {
            deck[i].cardInfo.cardID = cards[i];
            deck[i].cardInfo.cardLv = EntryLevelOf(battle, team, cards[i]);
            deck[i].cardInfo.cardCost = CostOf(battle, cards[i]);
        }
    }

    /// <summary>The place from which a card can be played, or −1.</summary>
    public static int PlaceOf(in Battle battle, int team, int cardId)
    {
        for (var place = 0; place < Playable; place++)
        {
            if (cardId > 0 && battle.Deck(team)[place].cardInfo.cardID == cardId)
                return place;
        }
        return -1;
    }

    public static void Play(in Battle battle, int team, int place)
    {
        var deck = battle.Deck(team);
        var played = deck[place];
        played.comUseNum++;
        var hadGap = FirstGap(deck) >= 0;
        deck[place] = default;
        if (deck[Next].timer <= 0)
            TakeNext(battle, team, place);
        else if (!hadGap)
            StartWait(battle, team);
        Enqueue(deck, played);
    }

    public static void Pass(in Battle battle, int team)
    {
        var deck = battle.Deck(team);
        if (Cycles.Ends(ref deck[Next].timer) && FirstGap(deck) is >= 0 and var gap)
            TakeNext(battle, team, gap);
    }

    private static int FirstGap(DeckInfo* deck)
    {
        for (var place = 0; place < Playable; place++)
        {
            if (deck[place].cardInfo.cardID == 0)
                return place;
        }
        return -1;
    }

    private static void TakeNext(in Battle battle, int team, int place)
    {
        var deck = battle.Deck(team);
        deck[place] = deck[Next];
        deck[place].timer = 0;
        for (var i = Next; i < Last; i++)
            deck[i] = deck[i + 1];
        deck[Last] = default;
        StartWait(battle, team);
    }

    private static void Enqueue(DeckInfo* deck, in DeckInfo card)
    {
        var place = Next;
        while (place < Last && deck[place].cardInfo.cardID != 0)
            place++;

        // The wait belongs to the place, not to the card: a new card goes on with what is left of it.
        var wait = deck[place].timer;
        deck[place] = card;
        deck[place].timer = wait;
    }

    private static void StartWait(in Battle battle, int team) => battle.Deck(team)[Next].timer = battle.Rule.nextcardCt;

    private static byte LevelBy(MasterRow<BridgeMstDeckRuleRecord>? rule, byte level)
    {
        if (rule is null)
            return level;
        if (rule.Row.cardLevelFixed > 0)
            return (byte)rule.Row.cardLevelFixed;
        return rule.Row.cardLevelCap > 0 ? (byte)Math.Min(level, rule.Row.cardLevelCap) : level;
    }

    private static byte CostOf(in Battle battle, int cardId) => (byte)(battle.Master.Cards[cardId]?.Row.cost ?? 0);

    private static byte EntryLevelOf(in Battle battle, int team, int cardId)
    {
        for (var i = team * GlobalConstants.DECKCARD_NUM; i < (team + 1) * GlobalConstants.DECKCARD_NUM; i++)
        {
            if (battle.Kept->EntryCards[i] == cardId)
                return battle.Kept->EntryLevels[i];
        }
        return 1;
    }
}
