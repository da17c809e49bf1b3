/*
 * Gives each sendable battle message its mark and request code. The sender calls SetHeaderData on
 * a message, which passes its own code to RequestHeader.Set. The remaining header fields, such as
 * UId and RoomId, are not touched and have to be filled separately, before or after.
 */
namespace Qel.Shared.Battle;

public static partial class WebSocketConstants
{
    /// <summary>Begins every message.</summary>
    public const uint Mark = 19780520;
}

public unsafe partial struct RequestHeader
{
    /// <summary>
    /// Writes just these two fields, so calling it again is harmless to the rest of the header.
    /// </summary>
    internal void Set(WebSocketConstants.RequestCode code) => (MCode, RequestNo) = (WebSocketConstants.Mark, code);
}

/// <summary>A message to the battle server. It marks itself; what else its header holds is the sender's.</summary>
public interface ISocketRequest
{
    /// <summary>
    /// The implementers are structs: called through an interface variable, this marks the boxed
    /// copy and not the variable it was boxed from.
    /// </summary>
    void SetHeaderData();
}

public unsafe partial struct JoinPlayerData : ISocketRequest
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.JoinPlayer);
}

public unsafe partial struct CharacterEntryData : ISocketRequest
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.CharacterEntry);
}

public unsafe partial struct DrawEntryData : ISocketRequest
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.DrawEntry);
}

public unsafe partial struct JoinAudienceData : ISocketRequest
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.JoinAudience);
}

public unsafe partial struct AudienceBetData : ISocketRequest
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.AudienceBet);
}

public unsafe partial struct ReconnectData : ISocketRequest
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.Reconnect);
}

public unsafe partial struct KeepAliveData : ISocketRequest
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.KeepAlive);
}

public unsafe partial struct UserStampData : ISocketRequest
{
    /// <summary>
    /// The code is named Stamp, number 10; AudienceStamp, 11, belongs to spectators.
    /// </summary>
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.Stamp);
}

public unsafe partial struct AudienceStampData : ISocketRequest
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.AudienceStamp);
}
