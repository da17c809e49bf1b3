/*
 * Walks both teams' towers, units, bullets and draws in the battle's work memory and throws an
 * XunitException at the first broken rule. The public Check is one look at the current state; the
 * private overload turns a failed condition into the exception. Unit states and bullet sightings
 * are kept between looks, so a checker belongs to one battle and has to look from its start, often
 * enough to catch a new unit while it still waits.
 */
using Xunit.Sdk;

namespace Qel.Simulation.Tests;

/// <summary>Follows the records of a battle like the client's views do and complains when they could not.</summary>
internal sealed unsafe class RecordChecker(TestBattle battle)
{
    /// <summary>
    /// State at the last look, by unit number. Entries stay after a death, so a dead number that
    /// turns up alive is noticed.
    /// </summary>
    private readonly Dictionary<int, UnitState> _units = [];
    /// <summary>
    /// How many looks found the bullet enabled, by team and bullet number.
    /// </summary>
    private readonly Dictionary<(int Team, int Number), int> _bullets = [];

    public void Check()
    {
        for (var team = 0; team < 2; team++)
        {
            var player = battle.Player(team);
            Check(player->mana <= 10, $"MP are {player->mana}");
            for (var lane = 0; lane < 5; lane++)
                CheckTower(battle.Tower(team, lane));
            for (var slot = 0; slot < GlobalConstants.UNITBASE_NUM_MAX; slot++)
                CheckUnit(battle.Unit(team, slot));
            for (var slot = 0; slot < GlobalConstants.BULLET_NUM_MAX; slot++)
                CheckBullet(team, (BulletWork*)&player->bullets + slot);
            for (var slot = 0; slot < GlobalConstants.DRAW_RESERVE_NUM_MAX; slot++)
                CheckDraw(player, (DrawBulletWork*)&player->drawBullets + slot);
        }
        CheckNumbers();
    }

    private static void CheckTower(MinionBaseWork* tower)
    {
        Check(tower->hp >= 0 && tower->hp <= tower->towerParam.hpMax, $"tower {tower->uniqueID} has {tower->hp} HP");
        Check(!tower->enable || tower->uniqueID > 0, "a standing tower has no number");
    }

    private void CheckUnit(UnitBaseWork* unit)
    {
        if (unit->unitNo <= 0)
        {
            Check(!unit->enable, "a unit without a number is enabled");
            return;
        }
        var name = $"unit {unit->unitNo} ({unit->unitID}, {unit->state})";
        Check(unit->hp >= 0 && unit->hp <= unit->param.mHpMax, $"{name} has {unit->hp} HP");
        // Half the field: 25 columns of width 1 reach 12.5 to either side. NaN fails here too,
        // because comparisons with it are false.
        Check(
            MathF.Abs(unit->currentPos.x) <= 12.5f && MathF.Abs(unit->currentPos.z) <= 7,
            $"{name} is at {unit->currentPos.x}, {unit->currentPos.z}");
        Check(float.IsFinite(unit->tgtPos.x) && float.IsFinite(unit->tgtPos.z), $"{name} looks nowhere");
        Check(unit->registerID != 0, $"{name} has no registration");

        if (_units.TryGetValue(unit->unitNo, out var before))
        {
            Check(before != UnitState.UnitState_Dead || unit->state == UnitState.UnitState_Dead, $"{name} came back from the dead");
            // A unit may be disabled only if the previous look already saw it dead. Dying and
            // vanishing between two looks is a complaint.
            Check(unit->enable || before == UnitState.UnitState_Dead, $"{name} has gone without dying");
        }
        else
        {
            Check(unit->enable && unit->state == UnitState.UnitState_StartWait, $"{name} came without a wait");
        }
        _units[unit->unitNo] = unit->state;
    }

    private void CheckBullet(int team, BulletWork* bullet)
    {
        if (bullet->bulletNo == 0)
            return;
        var key = (team, (int)bullet->bulletNo);
        // A disabled bullet that still has its number needs two enabled looks before: seen, seen,
        // ended passes, while seen, ended throws with a count of 1.
        if (bullet->enable)
            _bullets[key] = _bullets.GetValueOrDefault(key) + 1;
        else
            Check(_bullets.GetValueOrDefault(key) >= 2, $"bullet {bullet->bulletNo} ended before it was seen");
        Check(float.IsFinite(bullet->curPos.x) && float.IsFinite(bullet->curPos.z), $"bullet {bullet->bulletNo} flies nowhere");
    }

    private static void CheckDraw(PlayerData* player, DrawBulletWork* bullet)
    {
        if (!bullet->enable)
            return;
        Check(bullet->drawID != 0 && bullet->param1.bulletID != 0, "a draw hides those behind it");
        Check(float.IsFinite(bullet->currentPos.x) && float.IsFinite(bullet->currentPos.z), "a draw goes nowhere");
        // The line of a draw lies in a reserve of the same player, matched by registration. One
        // reserved entry with at least two points is enough.
        var reserves = new ReadOnlySpan<DrawReserve>(&player->draw, GlobalConstants.DRAW_RESERVE_NUM_MAX);
        var hasLine = false;
        foreach (ref readonly var reserve in reserves)
            hasLine |= reserve.isReserve && reserve.registerID == (int)bullet->registerID && reserve.pointNum >= 2;
        Check(hasLine, $"draw {bullet->drawID} has no line");
    }

    /// <summary>A view belongs to one number, so no two slots may have it.</summary>
    private void CheckNumbers()
    {
        var numbers = new HashSet<int>();
        // One counter runs over both teams: the quotient is the team, the remainder the slot.
        for (var slot = 0; slot < 2 * GlobalConstants.UNITBASE_NUM_MAX; slot++)
        {
            var number = battle.Unit(slot / GlobalConstants.UNITBASE_NUM_MAX, slot % GlobalConstants.UNITBASE_NUM_MAX)->unitNo;
            // Free slots have numbers of zero or below and pass before Add, which returns false
            // for a number already in the set.
            Check(number <= 0 || numbers.Add(number), $"two units are number {number}");
        }
    }

    private static void Check(bool isSound, string complaint)
    {
        if (!isSound)
            throw new XunitException(complaint);
    }
}
