using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>A battle of others. Spectators show stamps and bet; those who help a player get a result of their own.</summary>
public sealed class ServerMediatorWatching : ServerMediatorOnline
{
    private const int MostTries = 3;
    private const float SecondsBetweenTries = 5;
    private const float PatienceWithBet = 30;

    private ViewBattleSupportInfo? _viewBattleSupportInfo;

    private static DisplayData? Me => DataManager.Instance.User?.DisplayData;

    /// <summary>The home screen has chosen a battle; otherwise the title goes on with one that was interrupted.</summary>
    public override IEnumerator Init()
    {
        var (home, data) = (ProtocolHome.InstanceOrNull.IfAlive(), DataManager.Instance);
        _viewBattleSupportInfo = home.IsAlive() ? home.ViewBattleSupportInfo : data.ReconnectBattleSupportInfo;
        Take(home.IsAlive() ? home.MatchingInfo : data.ReconnectBattleInfo);
        // The spectator sits on the side of his own team. Others may have its name, and its emblem may have changed just now.
        if (Me is { TeamName: { Length: > 0 } team, TeamEmblemId: var emblem })
        {
            OwnSlot = SlotOf(display => display.TeamName == team);
            OwnSlot = SlotOf(display => display.TeamName == team && display.TeamEmblemId == emblem);
        }
        TakeSupport(home.IsAlive() ? home.SupportInfo : data.ReconnectSupportInfo);
        yield return null;
    }

    public override IEnumerator BattleStartBegin()
    {
        var (home, visitor) = (IdOf(PlayerType.PType_Home01), IdOf(PlayerType.PType_Visitor01));
        var (first, second) = OwnSlot == PlayerType.PType_Home01 ? (home, visitor) : (visitor, home);
        var socket = Wake();
        socket.Send(socket.CreateJoinAudience(first, second, isSupporter: _viewBattleSupportInfo is not null));
        yield return null;
    }

    public override bool IsSupport() => _viewBattleSupportInfo?.SupportUserIds?.Contains(Me?.UserId ?? 0) == true;

    public override long GetSupportCardId(PlayerType player) => _viewBattleSupportInfo?.SupportCardIds.At((int)player) ?? 0;

    public override void AudienceStampRequest(int counter, TeamType team, int stampId)
    {
        if (Socket.IfAlive() is { } socket)
            socket.Send(socket.CreateAudienceStamp(team, stampId, counter));
    }

    public override void AudienceBetRequest(int counter, TeamType team, int betNum)
    {
        if (Socket.IfAlive() is { } socket)
            socket.Send(socket.CreateAudienceBet(team, betNum, counter));
    }

    public override TeamType BattleBetTeamType() => Protocol.BetTeamType;

    public override IEnumerator BattleBet(TeamType team, Action accepted) => Protocol.SendBet(Info.BattleId, team, 1, accepted);

    /// <summary>After a bet the server's count holds; without one that of the field.</summary>
    public override int GetHomeDeadTower() => Protocol.BetResultResponse?.HomeDeadTower ?? DeadTowers(TeamType.TType_Home);

    public override int GetVisitorDeadTower() => Protocol.BetResultResponse?.VisitorDeadTower ?? DeadTowers(TeamType.TType_Visitor);

    public override IEnumerator BattleResult(BattleBookKeepData bookKeeping)
    {
        Disconnect();
        var isValid = BattleType != BattleType.Masters || !IsSupport();
        for (var count = 1; !isValid; count++)
        {
            yield return Protocol.SendGetSupportBattleResult(valid => isValid = valid);
            if (!isValid && count == MostTries)
                yield return GiveUpResult();
            else if (!isValid)
                yield return Wait.Seconds(SecondsBetweenTries);
        }
    }

    /// <summary>The server may still be computing the battle's end.</summary>
    public override IEnumerator BattleBetResult()
    {
        var end = Time.RealNow + PatienceWithBet;
        yield return Protocol.SendBetResult(Info.BattleId);
        while (Protocol.BetResultResponse is { Status: ProtocolCmdAppGetBetResultResponse.NotSettled })
        {
            if (Time.RealNow >= end)
                yield return GiveUpBet();
            yield return Wait.RealSeconds(1);
            yield return Protocol.SendBetResult(Info.BattleId);
        }
    }

    private static IEnumerator GiveUpBet() =>
        GiveUp(new Dialog.Element(MstMessageEnum.Error, MstMessageEnum.Message_00047).Ok(), () => SequenceManager.Instance.LoadHome());

    private long IdOf(PlayerType player) => Info.PlayerIds.At((int)player);
}
