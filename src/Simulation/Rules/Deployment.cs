/*
 * Goes through the placement slots of both teams and spawns the units that are due. A slot naming
 * a unit brings that one; otherwise the card's deploy list gives each unit a delay, compared with
 * the run cycles since the placement. BringUnit counts spawnNum down, and the slot is given up
 * once nothing is left to spawn.
 */
namespace Qel.Simulation;

/// <summary>Brings the units of placed cards onto the field, each at its time.</summary>
internal static unsafe class Deployment
{
    public static void Pass(in Battle battle)
    {
        for (var team = 0; team < Battle.Teams; team++)
        {
            for (var i = 0; i < GlobalConstants.DISPOSITION_RESERVE_NUM_MAX; i++)
            {
                var reserve = battle.Placements(team) + i;
                var placedAt = battle.Kept->PlacedAt[team * GlobalConstants.DISPOSITION_RESERVE_NUM_MAX + i];
                if (reserve->isReserve)
                    Bring(battle, team, reserve, battle.Kept->RunCycles - placedAt);
            }
        }
    }

    private static void Bring(in Battle battle, int team, DispositionReserve* reserve, int elapsed)
    {
        var card = battle.Master.Cards[reserve->cardID]!;
        if (reserve->unitID > 0)
        {
            BringUnit(battle, team, reserve, battle.Master.Units[reserve->unitID]!, reserve->pos, 0, card.Deploy.ActivateTime);
        }
        else
        {
            var units = card.Deploy.Units;
            for (var i = 0; i < units.Length; i++)
            {
                // The delay must match exactly, so Pass has to run in each run cycle: a skipped
                // one would lose the unit and leave spawnNum above 0.
                if (units[i].Delay != elapsed)
                    continue;
                var place = reserve->pos + Side.Turn(units[i].Offset, team);
                // Later units wait less, so the whole card wakes together: with an activation time
                // of 1 s, a unit delayed by 0.2 s waits 0.8 s.
                BringUnit(battle, team, reserve, units[i].Unit, place, i, card.Deploy.ActivateTime - elapsed * Cycles.Seconds);
            }
        }
        reserve->isReserve = reserve->spawnNum > 0;
    }

    private static void BringUnit(
        in Battle battle, int team, DispositionReserve* reserve, UnitTraits traits, PointData place, int index, float wait)
    {
        // Counted before the spawn, so a failed one cannot keep the slot reserved.
        reserve->spawnNum--;
        var unit = Spawning.Bring(battle, team, traits, Level(battle, team, reserve->cardID), place, wait);
        if (unit == null)
            return;

        unit->cardID = reserve->cardID;
        unit->registerID = reserve->registerID;
        // Units of one card get consecutive numbers: from 40, the unit at index 2 gets 42.
        unit->unitNo = reserve->unitNo + index;
        Bookkeeping.Summoned(battle, team, unit);
    }

    private static byte Level(in Battle battle, int team, int cardId)
    {
        var deck = battle.Deck(team);
        for (var i = 0; i < GlobalConstants.DECKWORK_NUM; i++)
        {
            if (deck[i].cardInfo.cardID == cardId)
                return deck[i].cardInfo.cardLv;
        }
        // A card that is not in the deck counts as level 1.
        return 1;
    }
}
