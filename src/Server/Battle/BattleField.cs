/*
 * Owns the native memory in which the simulation plays one battle. The constructor allocates it,
 * sets the mode, hands over the master tables and enters both players. Release, Place and Draw
 * pass orders in, and Run advances by a cycle and copies the result, count and pause into
 * properties. Those stay readable after Dispose, but the orders, CountFallen and Summarise reach
 * into the memory and must come before it.
 */
using System.Runtime.InteropServices;
using Qel.Client.App;
using Qel.Shared.Battle;
using Qel.Simulation;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Server;

/// <summary>The server's own simulation of a battle. How it ended is known for longer than it exists.</summary>
internal sealed unsafe class BattleField : IDisposable
{
    /// <summary>
    /// The simulation itself names the size. The memory lies outside the garbage collector's reach,
    /// so it lasts until Dispose.
    /// </summary>
    private GameMngWork* _game = (GameMngWork*)NativeMemory.AllocZeroed((nuint)DavarudEdOreZodiru.OvBtl_GetWorkSize());

    public BattleField(ReadOnlySpan<byte> logicMaster, BattlePlan plan)
    {
        (_game->vsState, _game->mode) = (VS_STATE.Vs_Pvp, BATTLE_MODE.Battle_1vs1);
        fixed (byte* tables = logicMaster)
            DavarudEdOreZodiru.OvBtl_SetMaster(Work, (nint)tables);

        // Locals have a fixed address on the stack, so the call can take pointers to them without
        // pinning.
        var (home, visitor) = (plan.Home.Entry.Pack(), plan.Visitor.Entry.Pack());
        var result = DavarudEdOreZodiru.OvBtl_PlayerEntry1vs1(
            Work, 0, plan.MapId, gridRate: 3, (nint)(&home), (nint)(&visitor), (int)plan.Type, plan.ModeRuleId, 0);
        if (result == 0)
            return;
        // A constructor that throws leaves the caller no object to dispose, so the memory has to
        // be freed here.
        Dispose();
        throw new InvalidDataException($"The simulation refuses battle {plan.Id} on stage {plan.MapId} ({result}).");
    }

    public nint Work => (nint)_game;

    /// <summary>The cycle that comes next. All orders name cycles by this number.</summary>
    public int NextCycle { get; private set; }

    public BATTLE_RESULT Result { get; private set; }

    /// <summary>The battle's own count, which stands still while the battle does.</summary>
    public ushort CycleNo { get; private set; }

    /// <summary>The cycle in which the battle stopped, while it stands still.</summary>
    public int? StoppedAt { get; private set; }

    /// <summary>Towers that a side has lost so far.</summary>
    public int CountFallen(TeamType team) => _game->logicBk.logicBkTeam[(int)team].deadTowerNum;

    public void Run()
    {
        _ = DavarudEdOreZodiru.OvBtl_UpdateGame(Work, 0, 0, GlobalConstants.LOGIC_INTERVAL_TIME, 0, false);
        // Goes up with each Run, even while the battle stands still, unlike CycleNo.
        NextCycle++;
        (Result, CycleNo) = (_game->result, _game->cycleNo);
        // The enum gives the place of a bit, not a mask, so the flags are shifted down before the
        // lowest bit is tested. The start of the pause is passed on only while that bit is set.
        StoppedAt = (_game->gameFlag >> (int)GAME_FLAG.GameFlag_Pause & 1) != 0 ? _game->pauseStartCycleNo : null;
    }

    public void Release(int cycle, ushort cycleNo) => _ = DavarudEdOreZodiru.OvBtl_PauseRelease(Work, (ushort)cycle, cycleNo);

    public void Place(ResultDispositionData card) => _ = DavarudEdOreZodiru.OvBtl_Disposition(
        Work, 0, card.PlayerType, card.RegistID, card.UnitNo, card.CardID,
        card.UnitID, card.Pos.x, card.Pos.z, card.CardGridX, card.CardGridZ);

    /// <summary>Draws in two steps are the clients' affair until they are carried out at once.</summary>
    public void Draw(ResultDrawData draw)
    {
        // The parameter is this method's own copy, so the address of its points holds throughout
        // the call.
        var line = (nint)(&draw.LinePoint);
        switch ((DrawType)draw.RegistType)
        {
            case DrawType.DType_DirectExec:
                _ = DavarudEdOreZodiru.OvBtl_RegistDrawDirectExec(
                    Work, 0, draw.Player, draw.RegistID, draw.UnitNo, (int)draw.PointNum, line);
                break;
            case DrawType.DType_DirectExec_FromDraw:
                _ = DavarudEdOreZodiru.OvBtl_RegistDrawDirectFromDrawExec(
                    Work, 0, draw.Player, draw.RegistID, draw.UnitNo, (int)draw.PointNum, line);
                break;
        }
    }

    /// <summary>
    /// Result is what the last Run copied, or the initial value before any Run; the other values
    /// are read from the memory now.
    /// </summary>
    public BattleOutcome Summarise() => new(
        Result, _game->logicBk.logicBkTeam[0].deadTowerNum, _game->logicBk.logicBkTeam[1].deadTowerNum,
        TimeSpan.FromSeconds(_game->time), _game->logicBk.FirstBreakTeam, FeatsOf(0), FeatsOf(1), StateHash.Of(Work));

    public void Dispose()
    {
        // Free accepts null, so with the pointer cleared a second call does nothing, as after a
        // refused entry.
        NativeMemory.Free(_game);
        _game = null;
    }

    private BattleFeats FeatsOf(int team)
    {
        var (cards, draws, nicePlays) = (0, 0, new List<(long, byte, int)>());
        // Each side has one player in this mode, so only the first is read. The references spare
        // copying the native structures.
        foreach (ref readonly var card in _game->logicBk.logicBkTeam[team].logicBkPlayer[0].logicBkCard)
            (cards, draws) = (cards + card.summonNum, draws + card.drawExecNum);
        foreach (ref readonly var play in _game->team[team].players[0].niceplay.result)
        {
            // Plays that were never achieved are left out, and Index is one above the stored
            // number: 0 becomes 1.
            if (play.achieveNum > 0)
                nicePlays.Add((play.cardID, (byte)(play.no + 1), play.achieveNum));
        }

        // A side is credited with the towers the other has lost: for team 0 that is the count of
        // team 1.
        return new(_game->logicBk.logicBkTeam[1 - team].deadTowerNum, cards, draws, nicePlays);
    }
}
