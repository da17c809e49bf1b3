/*
 * Lists stored league battles and hands out the record of a single one, both with their helpers.
 * The store picks by master data hash and rule version, and Get asks it again, so a battle from an
 * older list is refused once either has changed.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Protocol;
using Qel.Simulation;

namespace Qel.Server.Commands;

/// <summary>Clients compute replays anew, so only battles that would take the same course today are offered.</summary>
internal static class ReplayCommands
{
    public static ProtocolCmdAppGetReplayListResponse List(Player player, ProtocolCmdAppGetReplayListRequest request)
    {
        var stored = player.Server.StoredBattles;
        // Battles of other types are left out here, though Get serves them by id. The array is
        // used twice below, for the battles and for their helpers.
        var battles = stored.List(player.Server.MasterData.LogicMasterHash, DavarudEdOreZodiru.RuleVersion)
            .Where(battle => battle.BattleType == (int)BattleType.Masters).ToArray();
        return new()
        {
            ReplayInfoList = [.. battles.Select(player.Server.Computers.Translate(player.Language))],
            ReplaySupportInfoList = stored.ListHelpers(battles),
        };
    }

    /// <summary>Any battle for anybody: players show theirs to others.</summary>
    public static ProtocolCmdAppGetReplayDataResponse Get(Player player, ProtocolCmdAppGetReplayDataRequest request)
    {
        var (battles, master) = (player.Server.StoredBattles, player.Server.MasterData.LogicMasterHash);
        if (battles.FindRecord(request.BattleId, master, DavarudEdOreZodiru.RuleVersion) is not { } record)
            return new() { ResCode = Dispatch.Refused };

        // Counted only once the record is found, so refused requests add no view.
        battles.CountView(request.BattleId);
        return new() { ReplayData = record, ReplaySupport = battles.FindHelpers(request.BattleId) };
    }
}
