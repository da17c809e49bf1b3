/*
 * Keeps a table of nice plays for each player and counts how often each is achieved. Enter fills
 * it from the deck and has to run first, since Count passes over entries that aren't enabled.
 * Struck, DrawEnded and TowerBroken then report events, which Count hands to Add for the entries
 * with the same card and condition.
 */
namespace Qel.Simulation;

/// <summary>Counts the nice plays that the cards of a deck are set to achieve.</summary>
internal static unsafe class NicePlays
{
    /// <summary>Rows of the nice-play type table.</summary>
    private enum Feat : ushort
    {
        Damage = 1,
        HitsOfOneDraw = 2,
        Towers = 3,
    }

    public static void Enter(in Battle battle, int team)
    {
        for (var i = 0; i < GlobalConstants.DECKCARD_NUM; i++)
        {
            ref var card = ref battle.Deck(team)[i].cardInfo;
            for (var no = 0; no < GlobalConstants.NICEPLAY_UNITNUM_MAX; no++)
            {
                // Entries keep the deck order found here, though cards change places in play; that
                // is why Count searches by card and not by place.
                var place = GlobalConstants.NICEPLAY_UNITNUM_MAX * i + no;
                var level = card.niceplayLv[no];
                // Level 0 means no nice play. The master data counts them from 1, the entry from
                // 0.
                if (level > 0 && battle.Master.NicePlay(card.cardID, no + 1, level) is { } play)
                    Set(ref battle.Player(team)->niceplay.result[place], play, no, level);
            }
        }
    }

    /// <summary>
    /// Impact hands in the full damage of the blow, whatever the victim has left.
    /// </summary>
    public static void Struck(in Battle battle, in Origin origin, float damage) =>
        Count(battle, origin.Team, origin.Card, Feat.Damage, damage);

    public static void DrawEnded(in Battle battle, int team, int card, int hits) =>
        Count(battle, team, card, Feat.HitsOfOneDraw, hits);

    public static void TowerBroken(in Battle battle, int team, int card) => Count(battle, team, card, Feat.Towers, 1);

    private static void Set(ref NiceplayData data, NicePlayTraits play, int no, byte level) => data = new()
    {
        cardID = (ushort)play.Row.cardId,
        conditionID = (ushort)play.Row.conditionId,
        conditionType = (ushort)play.Condition.niceplayType,
        periodType = (ushort)play.Period.niceplayType,
        enable = true,
        lv = level,
        no = (byte)no,
        borderValue = play.Condition.requiredNumber,
    };

    private static void Count(in Battle battle, int team, int card, Feat feat, float amount)
    {
        // Card 0 gets no credit. The search goes on after a match, as several entries may fit one
        // event.
        for (var i = 0; card > 0 && i < GlobalConstants.DECKCARD_NUM * GlobalConstants.NICEPLAY_UNITNUM_MAX; i++)
        {
            ref var play = ref battle.Player(team)->niceplay.result[i];
            if (play.enable && play.cardID == card && play.conditionType == (ushort)feat)
                Add(ref play, feat, amount);
        }
    }

    /// <summary>The hits of several draws don't add up, everything else does.</summary>
    private static void Add(ref NiceplayData play, Feat feat, float amount)
    {
        // With a border of 3, two draws of 2 hits achieve nothing, while two blows of 2 damage
        // achieve it once.
        play.tmpValue = feat == Feat.HitsOfOneDraw ? amount : play.tmpValue + amount;
        // A border of 0 or less is never achieved, and the count stops at 255 instead of wrapping
        // to 0.
        if (play.borderValue <= 0 || play.tmpValue < play.borderValue || play.achieveNum == byte.MaxValue)
            return;
        play.achieveNum++;
        // What exceeds the border is lost: 250 damage at a border of 100 counts once and leaves 0.
        play.tmpValue = 0;
    }
}
