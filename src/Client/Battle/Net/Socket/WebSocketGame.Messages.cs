using System.Runtime.CompilerServices;
using System.Text;
using Qel.Shared.Battle;

namespace Qel.Client.App;

/// <summary>Everything that the client can say. The counter is the cycle in which the player has acted.</summary>
public sealed unsafe partial class WebSocketGame
{
    private const uint LibVersion = 1400;
    private const int KeyLength = 64;

    /// <summary>What a spectator has joined with; null for a player.</summary>
    private (long First, long Second, bool IsSupporter)? _audience;

    /// <summary>A player comes with the battle's key.</summary>
    public JoinPlayerData CreateJoinPlayerData(string? key)
    {
        var data = new JoinPlayerData();
        // A key that is too long can't be the server's.
        Encoding.ASCII.GetBytes(key is { Length: <= KeyLength } ? key : "", new Span<byte>(data.Hash, KeyLength));
        return Sign(data);
    }

    /// <summary>A player comes back.</summary>
    public ReconnectData CreateReconnect(long battleId) => Sign(new ReconnectData { BattleId = battleId });

    /// <summary>A spectator comes, to the side of the first player.</summary>
    public JoinAudienceData CreateJoinAudience(long uid1, long uid2, bool isSupporter)
    {
        _audience = (uid1, uid2, isSupporter);
        var data = new JoinAudienceData { SupporterFlg = isSupporter ? (byte)1 : (byte)0 };
        (data.InBattleUId[0], data.InBattleUId[1]) = (uid1, uid2);
        return Sign(data);
    }

    /// <summary>A card; which one and where is still to be filled in.</summary>
    public CharacterEntryData CreateCharacterEntryData(PlayerType playerType, int counter) =>
        Sign(new CharacterEntryData { PlayerType = (ushort)playerType }, counter);

    /// <summary>A draw without its line.</summary>
    public DrawEntryData CreateDrawEntry(PlayerType playerType, DrawType drawType, int counter) =>
        Sign(new DrawEntryData { PlayerType = (ushort)playerType, DrawType = (ushort)drawType }, counter);

    public UserStampData CreateUserStamp(PlayerType playerType, int stampId, int counter) =>
        Sign(new UserStampData { PlayerType = (ushort)playerType, StampId = stampId }, counter);

    public AudienceStampData CreateAudienceStamp(TeamType teamType, int stampId, int counter)
    {
        var data = new AudienceStampData { StampId = stampId, TeamType = (ushort)teamType };
        (data.InBattleUId[0], data.InBattleUId[1], _) = _audience ?? default;
        return Sign(data, counter);
    }

    public AudienceBetData CreateAudienceBet(TeamType targetTeamType, int betNum, int counter)
    {
        var data = new AudienceBetData { TargetTeam = (ushort)targetTeamType, BetNum = (ushort)betNum };
        (data.InBattleUId[0], data.InBattleUId[1], _) = _audience ?? default;
        return Sign(data, counter);
    }

    /// <summary>How this client comes back to the battle.</summary>
    private byte[] Rejoin() => _audience is { } seat
        ? WebSocket.Convert(CreateJoinAudience(seat.First, seat.Second, seat.IsSupporter))
        : WebSocket.Convert(CreateReconnect(BattleId));

    private T Sign<T>(T data, int counter = 0) where T : unmanaged, ISocketRequest
    {
        data.SetHeaderData();
        ref var header = ref Unsafe.As<T, RequestHeader>(ref data); // every request begins with the header
        (header.UId, header.RoomId, header.LibVersion, header.Padding) = (UId, RoomId, LibVersion, (uint)counter);
        return data;
    }
}
