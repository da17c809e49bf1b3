/*
 * Runs the drama of a raid opponent beside the play from the hand that CpuPlayer does for the same
 * team. Enter sorts the matching drama rows into groups in the player's subjugationWork. In each
 * computed cycle Play counts down the groups' timers; when one ends, a member is drawn by lot, its
 * defense condition is tested and its card is placed. Both players share the registration counter
 * and the random state, so the order of their calls shapes the battle.
 */
namespace Qel.Simulation;

/// <summary>
/// The opponent of a raid. It plays its deck like a CPU player, and beside that its drama brings cards free of charge:
/// groups of them, of which one at a time is drawn and placed.
/// </summary>
internal static unsafe class RaidPlayer
{
    private const int Team = 1;
    private const int Pace = 20;

    public static void Enter(in Battle battle)
    {
        // Without a raid row or its opponent nothing is set up, and the team does not become a CPU
        // player here.
        if (battle.Master.Raids[(int)battle.Game->subjugationDetailsID] is not { } raid
            || battle.Master.RaidOpponents[(int)raid.Row.comId] is not { } opponent)
        {
            return;
        }
        battle.Player(Team)->isCpu = true;
        CpuPlayer.Enter(battle, Team, (int)opponent.Row.comDeckId, Pace);
        battle.Player(Team)->cpu.subjugateDramaID = (ushort)opponent.Row.dramaId;
        foreach (var row in battle.Master.RaidDramas)
        {
            if (row.dramaId == opponent.Row.dramaId && row.comId == opponent.Row.id)
                Learn(battle, row);
        }
    }

    public static void Play(in Battle battle)
    {
        if (battle.Game->subjugationDetailsID == 0 || battle.Debug(DEBUG_FLAG_TYPE.Dbg_CpuStop))
            return;
        for (var i = 0; i < GlobalConstants.SUBJUGATION_WORK_NUM_MAX; i++)
        {
            ref var group = ref battle.Player(Team)->cpu.subjugationWork[i];
            // Learn fills the groups from the front without gaps, so the first free one ends the
            // list.
            if (!group.registered)
                return;
            Play(battle, ref group);
        }
    }

    /// <summary>Rows of one cycle number are a group.</summary>
    private static void Learn(in Battle battle, in BridgeMstSubjugationDramaRecord row)
    {
        var index = 0;
        ref var groups = ref battle.Player(Team)->cpu.subjugationWork;
        // Stops at the row's own group or at the first free one: cycle numbers 1, 1, 2 give group
        // 0 two members and group 1 one. A new number is dropped when all groups are taken.
        while (groups[index].registered && groups[index].groupID != row.subjugationCycle)
        {
            if (++index == GlobalConstants.SUBJUGATION_WORK_NUM_MAX)
                return;
        }
        ref var group = ref groups[index];
        // Leaves before the lottery sum grows, so the sum covers just the members that are stored.
        if (group.elemNum == GlobalConstants.SUBJUGATION_GROUP_NUM_MAX)
            return;
        if (!group.registered)
        {
            group.registered = true;
            group.groupID = (ushort)row.subjugationCycle;
            group.loopNumMax = (ushort)row.loopInt;
            // Timing and limit come from the group's first row. The timer starts at one cycle or
            // more, because 0 is what a finished group is set to.
            group.execTime = MathF.Max(row.appTime, Cycles.Seconds);
            group.coolTime = row.appCt;
        }
        group.lotterySum += (ushort)row.subjugationLottery;
        group.groupData[group.elemNum++] = new()
        {
            gridX = (byte)row.appX,
            gridZ = (byte)row.appY,
            offsetGridX = (byte)row.offsetX,
            offsetGridZ = (byte)row.offsetY,
            offsetFlag = (byte)(row.offsetX > 0 || row.offsetY > 0 ? 1 : 0),
            defenseFlag = (byte)row.defenseFlag,
            defenseEnemyBorder = (byte)row.defenseBorder,
            defenseNum = (byte)Math.Min(row.defenseNum, byte.MaxValue),
            enable = 1,
            lotteryRate = (ushort)row.subjugationLottery,
            cardID = (ushort)row.cardId,
        };
    }

    private static void Play(in Battle battle, ref SubjugationWork group)
    {
        if (!Cycles.Ends(ref group.execTime))
            return;

        // A group without a pause comes again in the next cycle, up to its limit.
        group.execTime = MathF.Max(group.coolTime, Cycles.Seconds);
        // The reference matters: the countdown of defenseNum below has to reach the battle's
        // memory. A member that may not come now is not replaced by another; the group waits out
        // its pause without counting a loop.
        ref var member = ref Draw(battle, ref group);
        if (member.enable != 0 && (member.defenseFlag == 0 || IsPressed(battle, member.defenseEnemyBorder)))
        {
            Place(battle, member);
            group.loopCnt++;
            // A used-up member keeps its share of the lottery, so drawing it later brings nothing.
            if (member.defenseFlag != 0 && --member.defenseNum == 0)
                member.enable = 0;
        }
        // A limit of 0 means no limit.
        if (group.loopNumMax > 0 && group.loopCnt >= group.loopNumMax)
            group.execTime = 0;
    }

    private static ref SubjugationGroupData Draw(in Battle battle, ref SubjugationWork group)
    {
        // With rates 30, 50, 20 and the number 45, the first member takes off 30 and the remaining
        // 15 falls to the second. If all rates are 0, the last member is drawn.
        var number = Chance.Below(ref battle.Kept->CpuRandom, Math.Max((int)group.lotterySum, 1));
        var index = 0;
        while (index < group.elemNum - 1 && number >= group.groupData[index].lotteryRate)
            number -= group.groupData[index++].lotteryRate;
        return ref group.groupData[index];
    }

    private static void Place(in Battle battle, in SubjugationGroupData member)
    {
        if (battle.Master.Cards[member.cardID] is not { } card)
            return;
        // Both offsets use up random numbers, x before z; swapping them would change the course of
        // the battle.
        var x = member.gridX + Offset(battle, member.offsetGridX);
        var z = member.gridZ + Offset(battle, member.offsetGridZ);
        var side = OpenCells.FootprintOf(battle, card);
        var wanted = Movement.Inside(battle, OpenCells.Centre(battle, Team, side, x, z));
        // The offset may lead off the field or onto a closed cell, so the place is first brought
        // inside and then moved to the nearest open cell.
        var place = new OpenCells(battle, Team, card).Nearest(wanted);
        Placement.ForFree(battle, Team, battle.Player(Team)->cpu.registerID++, card, place);
    }

    /// <summary>
    /// For a most of 2, five values from 0 to 4 become −2 to 2.
    /// </summary>
    private static int Offset(in Battle battle, int most) => Chance.Below(ref battle.Kept->CpuRandom, 2 * most + 1) - most;

    /// <summary>Whether so many enemies are in the opponent's own half.</summary>
    private static bool IsPressed(in Battle battle, int border)
    {
        var enemies = 0;
        foreach (var actor in battle.Field->UsedUnits)
        {
            var unit = battle.Unit(actor);
            // Minions count here, unlike in CpuPlayer's alarm; a unit exactly on z = 0 does not.
            if (actor.Team != Team && unit->IsOnField() && unit->currentPos.z > 0)
                enemies++;
        }
        return enemies >= border;
    }
}
