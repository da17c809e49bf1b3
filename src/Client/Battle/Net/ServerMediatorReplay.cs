/*
 * Plays back a stored battle from one byte array. Init takes the descriptor, finds the viewer's
 * slot and fetches the record; GetVsInfo reports a record that is incomplete. BattleStartBegin
 * hands the whole record to WebSocketGame in one go. The getters answer from the descriptor,
 * except for the tower lanes, which are read from the record's header.
 */
using System.Runtime.InteropServices;
using Qel.Shared.Battle;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>A battle of the past. All its orders are there before the first cycle, and nothing that the viewer does counts.</summary>
public sealed class ServerMediatorReplay : ServerMediatorBase
{
    private readonly UserData[] _userDatas = new UserData[(int)PlayerType.PType_Max];
    private ReplayInfo? _info;
    /// <summary>
    /// Empty rather than null before Init and after a failed request, so that reading the header
    /// simply fails.
    /// </summary>
    private byte[] _replayData = [];
    private PlayerType _playerType;

    /// <summary>
    /// Complete means that the header can be read and at least RecordSize bytes follow it. If the
    /// header took 100 bytes and named 400, an array of 499 would be refused.
    /// </summary>
    public override bool IsArranged => base.IsArranged && HasRecord;

    /// <summary>Without all of it there is no battle to see.</summary>
    private bool HasRecord =>
        MemoryMarshal.TryRead(_replayData, out ResultRecordHeaderData head)
        && _replayData.Length - Marshal.SizeOf<ResultRecordHeaderData>() >= head.RecordSize;

    private ReplayInfo Info => _info ?? throw new InvalidOperationException("Nobody has chosen a replay.");

    public override IEnumerator Init()
    {
        _info = ProtocolHome.Instance.ReplayInfo;
        var me = DataManager.Instance.User?.DisplayData?.UserId;
        for (var slot = 0; slot < _userDatas.Length; slot++)
        {
            var user = _userDatas[slot] = Info.ConvertUserData(slot);
            if (user.DisplayData is not { } display)
                continue;

            // A viewer who took no part matches no slot, and the battle is seen from the enum's
            // zero value.
            _playerType = display.UserId == me ? (PlayerType)slot : _playerType;
            // Raises a league of 0 to 1, so that users without a league are shown in the lowest.
            display.LeagueId = Math.Max(display.LeagueId, 1);
        }

        var record = ProtocolHome.Instance.SendGetReplayData(Info.BattleId);
        yield return record;
        // Read only after the yield, when the request is over; no reply leaves an empty record.
        _replayData = record.Reply?.ReplayData ?? [];
    }

    public override IEnumerator GetVsInfo()
    {
        yield return TakeLogicMaster();
        if (!HasRecord)
            yield return ShowNetworkErrorDialog();
    }

    public override IEnumerator BattleStartBegin()
    {
        WebSocketGame.RecieveResultRecord(_replayData);
        yield return null;
    }

    public override IEnumerator BattleStartEnd()
    {
        yield return null;
    }

    public override IEnumerator BattleResult(BattleBookKeepData bookKeeping)
    {
        yield return null;
    }

    public override long GetBattleId() => _info?.BattleId ?? 0;

    public override PlayerType GetPlayerType() => _playerType;

    public override UserData? GetPlayerData(PlayerType player) => _userDatas[(int)player];

    public override IReadOnlyList<CardData> GetCardList(PlayerType player) => [.. Info.Decks.At((int)player)?.Cards ?? []];

    public override TowerData GetTowerData(PlayerType player) => Info.Decks.At((int)player)?.Tower ?? new();

    /// <summary>Only the record knows the lanes.</summary>
    public override int GetTowerLandId(PlayerType player) =>
        MemoryMarshal.TryRead(_replayData, out ResultRecordHeaderData header) ? (byte)header.PlayerInfo[(int)player].SpTowerLaneId : 0;

    public override long GetPlayerLevel(PlayerType player) => Info.Levels.At((int)player, 1);

    public override long GetMapId() => Info.MapId;

    public override long GetModeRuleId() => Info.ModeRuleId;

    public override long GetBattleRuleId() => Info.BattleRuleId;

    public override long GetRivalGroupId() => Info.RivalArenaId;

    /// <summary>
    /// Taken from the descriptor, not counted in the simulation that is being shown.
    /// </summary>
    public override int GetHomeDeadTower() => Info.HomeDeadTower;

    public override int GetVisitorDeadTower() => Info.VisitorDeadTower;
}
