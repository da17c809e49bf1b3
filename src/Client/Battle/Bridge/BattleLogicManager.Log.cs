/*
 * Hands the battle log what the work memory holds as each cycle is computed. CalcLogic first opens
 * the cycle, then each applied spawn order is reported, and after the native update the towers and
 * units of both teams are gone through. These private steps do nothing while there is no log, but
 * the two public readers don't check that themselves. A re-run goes through CalcLogic too, so its
 * cycles are reported again under the same numbers.
 */
namespace Qel.Client.App;

/// <summary>What the battle log hears of each cycle, while there is one.</summary>
public sealed partial class BattleLogicManager
{
    /// <summary>
    /// Bit masks: a flag of 4 counts as a hit for a unit (4 &amp; 7 = 4) but not for a tower (4
    /// &amp; 3 = 0).
    /// </summary>
    private const int HitsOfUnits = 7;
    private const int HitsOfTowers = 3;

    private static readonly Dictionary<(int Unit, PlayerType Player), string> _names = [];

    /// <summary>Towers that were hit.</summary>
    public static void CheckTeamDataLog(bool cmp, int upcnt, in TeamData teamData)
    {
        for (var i = 0; i < 5; i++)
        {
            ref readonly var tower = ref teamData.minionBases[i];
            if (tower is { uniqueID: > 0, enable: true } && (tower.damagedRangeFlag & HitsOfTowers) != 0)
            {
                DebugBattleObjectLog.Instance.CheckBOLog(
                    cmp, upcnt, tower.uniqueID, (int)tower.hp, tower.state,
                    new(tower.pos.x, tower.pos.z, 0), $"tower{tower.teamType}{i}");
            }
        }
    }

    /// <summary>All units, and by themselves those that were hit.</summary>
    public static void CheckUnitBaseLog(bool cmp, int upcnt, in PlayerData playerData)
    {
        var log = DebugBattleObjectLog.Instance;
        for (var i = 0; i < 160; i++)
        {
            ref readonly var unit = ref playerData.unitBases[i];
            if (unit is not { unitNo: > 0, enable: true })
                continue;

            var hp = (int)unit.hp;
            var state = (int)unit.state;
            var place = new Vector3(unit.currentPos.x, unit.currentPos.z, 0);
            var name = NameOf(unit.unitID, unit.playerType);
            if ((unit.recvAtkFlag & HitsOfUnits) != 0)
                log.CheckBOLog(cmp, upcnt, unit.unitNo, hp, state, place, name);
            log.WriteBOLog(cmp, upcnt, i, unit.unitNo, hp, state, place, name);
        }
    }

    private static string NameOf(int unit, PlayerType player)
    {
        // Building the name once spares a table lookup per unit and cycle. A missing record is
        // remembered too: null joins as an empty string, so the name is then the player alone.
        if (!_names.TryGetValue((unit, player), out var name))
            _names[(unit, player)] = name = MasterdataManager.Get<MstUnitRecord>(unit)?.Name + player;
        return name;
    }

    /// <summary>
    /// Must come before the cycle's orders and update. DebugFlag still holds the one-shot flags
    /// here, as RunCycles clears them only after CalcLogic.
    /// </summary>
    private void BeginLog()
    {
        if (DebugBattleObjectLog.Exists)
            DebugBattleObjectLog.Instance.BeginCycle(TotalCounter, isTouched: DebugFlag != 0 || BattleTutorialManager.IsPlaying());
    }

    /// <summary>
    /// Runs after the order was applied, whether accepted or refused, but before TotalCounter moves
    /// on, so it is dated by the cycle in which it acts.
    /// </summary>
    private void LogOrder(ServerOrder order)
    {
        if (!DebugBattleObjectLog.Exists)
            return;

        var log = DebugBattleObjectLog.Instance;
        if (order is ServerOrderUnitSpawn spawn)
            log.CheckSOLog(log.IsComparing, TotalCounter, (int)spawn.Playertype, spawn.RegistId, (int)spawn.CardId);
        else if (order is ServerOrderUnitSpawnLocal local)
            log.CheckSOLog(log.IsComparing, TotalCounter, (int)local.Playertype, local.RegistId, (int)local.CardId);
    }

    private void LogCycle(int cycle)
    {
        if (!DebugBattleObjectLog.Exists)
            return;

        var isComparing = DebugBattleObjectLog.Instance.IsComparing;
        for (var team = 0; team < 2; team++)
        {
            CheckTeamDataLog(isComparing, cycle, Work.team[team]);
            for (var slot = 0; slot < 2; slot++)
                CheckUnitBaseLog(isComparing, cycle, Work.team[team].players[slot]);
        }
    }
}
