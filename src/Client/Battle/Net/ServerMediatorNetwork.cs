/*
 * Carries a battle between players over the socket that the base class opens. Init takes the
 * matching data and finds the own slot; BattleStartBegin wakes the socket and joins. Requests are
 * then only packed and sent: nothing is applied to the simulation here, because the effect arrives
 * later as an order. After a reconnect, RecalcRegistId lifts the number counters above those in
 * the order list. BattleResult closes the socket, asks Protocol for the result and compares it
 * with the simulation's own.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>
/// A battle against another player. What the local player does goes to the server with the cycle in which he did it, and
/// comes back as an order for both.
/// </summary>
public class ServerMediatorNetwork : ServerMediatorOnline
{
    private const int MaxSendResultCount = 3;
    /// <summary>
    /// Waited after each failed try, so that the second question comes at least five seconds after
    /// the first answer.
    /// </summary>
    private const float SecondsBetweenResults = 5;

    /// <summary>After a reconnect new numbers begin this far above those in the server's record.</summary>
    private const int SafeDistance = 10;

    /// <summary>
    /// Raised before use, so the first request after a reset carries 2. The counter for drawings is
    /// kept apart, in UnitDrawCtrl.
    /// </summary>
    private int _dispositionRegistID = 1;

    private static UserData User => DataManager.Instance.User ?? throw new InvalidOperationException("There is no player yet.");

    private static bool HasTeam => User.DisplayData is { TeamId: > 0 };

    public override IEnumerator Init()
    {
        var home = ProtocolHome.Instance;
        // Must come before SlotOf, which searches the users that Take stores.
        Take(home.MatchingInfo);
        var me = User.DisplayData;
        OwnSlot = SlotOf(display => display.UserId == me?.UserId);
        // The points come from the local user's own data and overwrite those of the matching data.
        if (GetPlayerData(OwnSlot)?.DisplayData is { } own && me is not null)
            own.Point = me.Point;
        // Comes last because it may move OwnSlot to the helped player; the points above must go to
        // the user's own entry.
        TakeSupport(home.SupportInfo);
        yield return null;
    }

    public override IEnumerator BattleStartBegin()
    {
        // GetVsInfo leaves the socket disabled, so it has to be woken before the join message is
        // sent.
        var socket = Wake();
        socket.Send(socket.CreateJoinPlayerData(Info.Key));
        yield return null;
    }

    /// <summary>
    /// TakeSupport fills only the own slot with a real helper and leaves empty users elsewhere, so
    /// a UserId above 0 tells that there is one.
    /// </summary>
    public override bool IsSupport() => GetSupportData(OwnSlot) is { DisplayData.UserId: > 0 };

    /// <summary>The first card that the helper has at a lower level himself.</summary>
    public override long GetSupportCardId(PlayerType player)
    {
        // A lent card at level 9 counts if the user has the same card at level 5. A card that he
        // doesn't have at all is passed over, since there is no own level to compare. 0 means no
        // such card.
        var card = IsSupport() && player == OwnSlot ? GetCardList(player).FirstOrDefault(IsStronger) : null;
        return card?.CardId ?? 0;

        bool IsStronger(CardData lent) =>
            User.Cards?.Any(own => own.CardId == lent.CardId && own.Level < lent.Level) == true;
    }

    public override void UnitCreateRequest(int counter, PlayerType player, MstCardEnum card, int x, int z)
    {
        // Without a connection the request is dropped before a number is taken.
        if (Socket.IfAlive() is not { } socket)
        {
            Log.Error("UnitCreateRequest Error: [WebSocket is null]");
            return;
        }

        var data = socket.CreateCharacterEntryData(player, counter);
        // The message has 16-bit fields, and the casts don't check: a card id above 32767 or a
        // negative grid position would arrive as another value.
        data.Data[0] = new() { CardId = (short)card, GridX = (ushort)x, GridZ = (ushort)z, RegistId = ++_dispositionRegistID };
        // A request before the start is only logged; it is sent all the same.
        if (!IsBattleStarted())
            Log.Warn($"UnitCreateRequest Warning: [Before BattleStart] Card:{(int)card} ,RegistId {_dispositionRegistID}");
        socket.Send(data);
    }

    /// <summary>
    /// The connection is tested first, so that the draw status isn't asked for a request that can't
    /// be sent. The other draw requests keep the same order.
    /// </summary>
    public override bool RegistDrawRequest(int counter, PlayerType player, RegistDrawInfo info) =>
        Socket.IsAlive() && ReqRegistDrawStatus(info.UnitNo, info.RegistId) && SendDraw(DrawType.DType_Regist, counter, player, info);

    public override bool UnregistDrawRequest(int counter, PlayerType player, RegistDrawInfo info) =>
        Socket.IsAlive() && ReqUnRegistDrawStatus(info.UnitNo, info.RegistId) && SendDraw(DrawType.DType_Unregist, counter, player, info);

    public override bool RegistDrawExecRequest(int counter, PlayerType player, RegistDrawInfo info) =>
        Socket.IsAlive() && ReqExecDrawStatus(info.UnitNo, info.RegistId) && SendDraw(DrawType.DType_Exec, counter, player, info);

    public override bool RegistDrawDirectExecRequest(int counter, PlayerType player, RegistDrawInfo info, bool fromDraw) =>
        Socket.IsAlive() && ReqDirectExecDrawStatus(info.UnitNo, info.RegistId)
        && SendDraw(fromDraw ? DrawType.DType_DirectExec_FromDraw : DrawType.DType_DirectExec, counter, player, info);

    public override void StampRequest(int counter, PlayerType player, int stampId)
    {
        if (Socket.IfAlive() is { } socket)
            socket.Send(socket.CreateUserStamp(player, stampId, counter));
    }

    public override void RecalcRegistId()
    {
        // Requests may be on their way that no order tells of yet.
        _dispositionRegistID = Math.Max(_dispositionRegistID, SafeDistance);
        // With no own orders in the list, both counters still stand at 10 or more.
        UnitDrawCtrl.DrawRegistID = Math.Max(UnitDrawCtrl.DrawRegistID, SafeDistance);
        foreach (var order in OrderList)
        {
            // Only the own slot's orders count. An own card with number 27 lifts the counter to
            // 37, and the next request carries 38. Math.Max keeps the highest value, so the order
            // of the list doesn't matter.
            if (order is ServerOrderUnitSpawn card && card.Playertype == OwnSlot)
                _dispositionRegistID = Math.Max(_dispositionRegistID, card.RegistId + SafeDistance);
            else if (order is DrawOrder draw && draw.Playertype == OwnSlot)
                UnitDrawCtrl.DrawRegistID = Math.Max(UnitDrawCtrl.DrawRegistID, draw.DrawInfo.RegistId + SafeDistance);
        }
    }

    public override void ResetDispositionRegistId() => _dispositionRegistID = 1;

    /// <summary>Fetches the result, and tells the own team what it should know.</summary>
    public override IEnumerator BattleResult(BattleBookKeepData bookKeeping)
    {
        // Has to be read before Disconnect, which sets Socket to null.
        var roomId = Socket.IfAlive()?.RoomId ?? 0;
        Disconnect();
        // These two types end with the connection closed and no result asked for.
        if (BattleType is BattleType.NONE or BattleType.Kyoryoku)
            yield break;
        if (BattleType == BattleType.TriArena && DataManager.Instance.TriArenaUserData is null)
            yield return DataManager.Instance.SendTriArenaGetUserInfo();

        // Kept from before the request, so that a rise of the highest league can be seen
        // afterwards.
        var league = User.DisplayData?.MaxLeagueId;
        yield return SendGetBattleResult(roomId, bookKeeping);
        // Must follow the request, because it compares with Protocol.BattleResult.
        CompareWithOwnResult();
        if (HasTeam && BattleType == BattleType.Masters && User.DisplayData?.MaxLeagueId is { } now && now != league)
            yield return DataManager.Instance.SendChatMsgRequest(TeamChatMakeRequest.MakeLeagueUp(now));
        else if (HasTeam && BattleType == BattleType.Toubatsu && Protocol.BattleResult == WinState.Win)
            yield return DataManager.Instance.SendChatMsgRequest(TeamChatMakeRequest.MakeSubjugationVictory());
    }

    /// <summary>A matched battle names only one player a side.</summary>
    protected override int IndexOf(PlayerType player) => player switch
    {
        PlayerType.PType_Home01 => 0,
        PlayerType.PType_Visitor01 => 1,
        _ => -1,
    };

    /// <summary>
    /// Matching data need a conversion of their own; any other descriptor goes through the base
    /// class.
    /// </summary>
    protected override UserData UserOf(ViewBattleInfo info, int index) =>
        info is MatchingInfo matching ? matching.ConvertUserDataForMatching(index) : base.UserOf(info, index);

    private bool SendDraw(DrawType type, int counter, PlayerType player, RegistDrawInfo info)
    {
        var data = Socket!.CreateDrawEntry(player, type, counter); // callers check that there is one
        // A reference into the message, so that the assignment and the points below land in what
        // is sent and not in a copy.
        ref var draw = ref data.Draw[0];
        // Points beyond the limit are cut off at the end of the line, and PointNum tells how many
        // were written.
        var count = Math.Min(info.LinePoint.Count, GlobalConstants.DRAW_LINEPOINT_NUM);
        draw = new()
        {
            State = (byte)info.State, PointNum = (byte)count, RegistId = info.RegistId, UnitNo = info.UnitNo,
            UnitPos = new() { x = info.UnitPos.X, z = info.UnitPos.Z },
        };
        // Must follow the assignment above, which replaces the whole entry and its points.
        for (var i = 0; i < count; i++)
            draw.LinePoint[i] = new() { x = info.LinePoint[i].X, z = info.LinePoint[i].Z };
        if (!IsBattleStarted())
            Log.Warn($"DrawRequest Warning : [Before BattleStart] Type={type}, RegistID={info.RegistId}, unitNo={info.UnitNo}");
        Socket.Send(data);
        return true;
    }

    /// <summary>The server may still be computing, so it is asked a few times.</summary>
    private IEnumerator SendGetBattleResult(long roomId, BattleBookKeepData bookKeeping)
    {
        for (var count = 1; ; count++)
        {
            // Cleared for each try, so that an earlier reply can't pass for a new one. It stays
            // null when no reply comes, which counts as a failure.
            ProtocolCmdAppBaseBattleResult? answer = null;
            yield return Protocol.SendResult(BattleType, roomId, bookKeeping, reply => answer = reply);
            if (answer is { IsValid: true, ResCode: Success })
                yield break;
            // BattleInvalid gives up at once, since asking again would not help; other failures do
            // so on the third try.
            if (answer?.ResCode == (int)AppResCode.BattleInvalid || count == MaxSendResultCount)
                yield return GiveUpResult();
            yield return Wait.Seconds(SecondsBetweenResults);
        }
    }

    /// <summary>All compute the same battle, so a difference is a fault that somebody should look for.</summary>
    private void CompareWithOwnResult()
    {
        // Without a finished simulation there is nothing to compare. Exists is tested first, so
        // that Instance isn't touched when there is none.
        if (!BattleLogicManager.Exists || !BattleLogicManager.Instance.IsEnd)
            return;

        // The simulation names the winning side, the server the local player's outcome. A home win
        // seen from a visitor's slot becomes Lose. Whatever is neither a draw nor a home win
        // counts as the visitor's win.
        var own = BattleLogicManager.Instance.BattleResult switch
        {
            BATTLE_RESULT.Result_Draw => WinState.Draw,
            BATTLE_RESULT.Result_HomeWin => GameManager.GetTeamType(OwnSlot) == TeamType.TType_Home ? WinState.Win : WinState.Lose,
            _ => GameManager.GetTeamType(OwnSlot) == TeamType.TType_Home ? WinState.Lose : WinState.Win,
        };
        // Only logged: the server's result stays in force.
        if (own != Protocol.BattleResult)
            Log.Error($"Battle {GetBattleId()} has ended with {own} here and with {Protocol.BattleResult} on the server.");
    }
}
