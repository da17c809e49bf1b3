/*
 * Counts what each side does in a battle, in the logicBk record that lies inside the game state.
 * Open writes the head of the record, the decks and the towers that stand; the event methods then
 * add to it, and Close writes the outcome and the last state of the towers. What a unit or a draw
 * does gathers first in its own bk and reaches the account of its card through Died or Drawn. Find
 * links a card id to that account. Open has to come first, because Find searches the card ids that
 * it copies.
 */
using System.Runtime.CompilerServices;

namespace Qel.Simulation;

/// <summary>Keeps the counters from which the result is made.</summary>
internal static unsafe class Bookkeeping
{
    /// <summary>
    /// Resets no counter, and OpenTowers adds to remainTowerNum, so this needs a zeroed record and
    /// must run once for a battle.
    /// </summary>
    public static void Open(in Battle battle)
    {
        ref var book = ref battle.Game->logicBk;
        book.vsCpu = battle.Game->vsState == VS_STATE.Vs_Pvc;
        book.ruleID = (byte)battle.Game->modeRuleID;
        book.mode = (byte)battle.Game->mode;
        book.masterVersion = battle.Master.Version;
        for (var team = 0; team < Battle.Teams; team++)
        {
            var player = battle.Player(team);
            ref var own = ref book.logicBkTeam[team].logicBkPlayer[0];
            own.UID = player->UID;
            own.playerType = (byte)player->playerType;
            own.lv = player->level;
            for (var i = 0; i < GlobalConstants.DECKCARD_NUM; i++)
            {
                ref var card = ref battle.Deck(team)[i].cardInfo;
                own.logicBkCard[i].cardID = card.cardID;
                own.logicBkCard[i].lv = card.cardLv;
                own.logicBkCard[i].cost = card.cardCost;
            }
            OpenTowers(battle, team, ref book.logicBkTeam[team]);
        }
    }

    public static void CardPlayed(in Battle battle, int team, CardTraits card)
    {
        // The cost counts for the player even when the card isn't in the deck; only summonNum
        // needs an entry.
        battle.Game->logicBk.logicBkTeam[team].logicBkPlayer[0].useCost += (ushort)card.Row.cost;
        if (Find(battle, team, card.Id) is var entry && entry != null)
            entry->summonNum++;
    }

    public static void Summoned(in Battle battle, int team, UnitBaseWork* unit)
    {
        if (Find(battle, team, unit->cardID) is var entry && entry != null)
            entry->totalUnitNum++;
    }

    /// <summary>
    /// Counts in the unit's own bk and not in the book, so a hit reaches the card only when Died is
    /// called for the unit.
    /// </summary>
    public static void Struck(UnitBaseWork* unit, BodyClass target)
    {
        if (target == BodyClass.Tower)
            unit->bk.atkTowerNum++;
        else if (target == BodyClass.Building)
            unit->bk.atkBuildingNum++;
        else
            unit->bk.atkUnitNum++;
    }

    /// <summary>Adds what a unit did to the account of its card.</summary>
    public static void Died(in Battle battle, UnitBaseWork* unit)
    {
        // Integer division maps two neighbouring player types to one team: 2 and 3 both give 1.
        var entry = Find(battle, (int)unit->playerType / 2, unit->cardID);
        if (entry == null)
            return;
        entry->atkUnitNum += unit->bk.atkUnitNum;
        entry->atkBuildingNum += unit->bk.atkBuildingNum;
        entry->atkTowerNum += unit->bk.atkTowerNum;
        entry->drawExecNum += unit->bk.drawExecNum;
        entry->drawRecvBreakNum += unit->bk.drawReceiveBreakNum;
        entry->livingTime += unit->bk.livingTime;
    }

    /// <summary>Adds the hits of a draw to the account of its card.</summary>
    public static void Drawn(in Battle battle, int team, DrawBulletWork* bullet)
    {
        var entry = Find(battle, team, bullet->bk.shooterCardID);
        if (entry == null)
            return;
        entry->drawHitUnitNum += bullet->bk.drawHitUnitNum;
        entry->drawHitBuildingNum += bullet->bk.drawHitBuildingNum;
        entry->drawHitTowerNum += bullet->bk.drawHitTowerNum;
        entry->drawBreakNum += bullet->bk.drawHitBreakNum;
    }

    /// <summary>
    /// Both tower counts move by one without a look at alive, so a tower must be reported once
    /// only.
    /// </summary>
    public static void TowerFell(in Battle battle, int team, int lane)
    {
        ref var own = ref battle.Game->logicBk.logicBkTeam[team];
        own.deadTowerNum++;
        own.remainTowerNum--;
        own.logicBkTower[lane].alive = false;

        // The client takes 0 as a tower that stands.
        own.logicBkTower[lane].deadTime = MathF.Max(battle.Game->time, Cycles.Seconds);
    }

    public static void Close(in Battle battle, ResultPattern pattern)
    {
        ref var book = ref battle.Game->logicBk;
        book.result = (byte)battle.Game->result;
        book.resultPtn = (byte)pattern;
        book.time = battle.Game->time;
        for (var team = 0; team < Battle.Teams; team++)
        {
            book.logicBkTeam[team].result = (byte)battle.Game->result;
            for (var lane = 0; lane < GlobalConstants.MINIONBASE_NUM_MAX; lane++)
            {
                var tower = battle.Towers(team) + lane;
                // The event methods here leave remainHp as Open wrote it, so the final damage and
                // hp have to be fetched from the towers.
                ref var entry = ref book.logicBkTeam[team].logicBkTower[lane];
                (entry.damage, entry.remainHp) = (tower->totalDamage, tower->hp);
            }
            for (var i = 0; i < GlobalConstants.UNITBASE_NUM_MAX; i++)
            {
                // Died only adds, so a unit must go through it once. Those still alive are settled
                // here; dead ones that still hold a slot are passed over.
                if (battle.Units(team)[i].unitNo > 0 && !battle.Units(team)[i].IsDead())
                    Died(battle, battle.Units(team) + i);
            }
        }
    }

    private static void OpenTowers(in Battle battle, int team, ref LogicBkTeam book)
    {
        for (var lane = 0; lane < GlobalConstants.MINIONBASE_NUM_MAX; lane++)
        {
            var tower = battle.Towers(team) + lane;
            // A tower that isn't enabled stays out of the count, and its entry is left untouched.
            if (!tower->enable)
                continue;
            book.remainTowerNum++;
            book.logicBkTower[lane].alive = true;
            book.logicBkTower[lane].lv = tower->towerParam.towerLv;
            book.logicBkTower[lane].towerID = tower->towerID;
            book.logicBkTower[lane].remainHp = tower->hp;
        }
    }

    /// <summary>
    /// Gives null for an id of 0 or less and for a card outside the deck, so callers must test it.
    /// The pointer leads into the record itself, so writes through it change the book. If a deck
    /// holds an id twice, the first entry takes everything.
    /// </summary>
    private static LogicBkCard* Find(in Battle battle, int team, int cardId)
    {
        var cards = (LogicBkCard*)Unsafe.AsPointer(
            ref battle.Game->logicBk.logicBkTeam[team].logicBkPlayer[0].logicBkCard[0]);
        for (var i = 0; i < GlobalConstants.DECKCARD_NUM; i++)
        {
            if (cardId > 0 && cards[i].cardID == cardId)
                return cards + i;
        }
        return null;
    }
}
