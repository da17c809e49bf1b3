namespace Qel.Shared.Battle;

public unsafe partial struct RequestHeader
{
    private const uint Mark = 19780520;

    internal void Set(WebSocketConstants.RequestCode code) => (MCode, RequestNo) = (Mark, code);
}

// Each request marks itself; what else the header holds is the sender's.

public unsafe partial struct JoinPlayerData
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.JoinPlayer);
}

public unsafe partial struct CharacterEntryData
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.CharacterEntry);
}

public unsafe partial struct DrawEntryData
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.DrawEntry);
}

public unsafe partial struct JoinAudienceData
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.JoinAudience);
}

public unsafe partial struct AudienceBetData
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.AudienceBet);
}

public unsafe partial struct ReconnectData
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.Reconnect);
}

public unsafe partial struct KeepAliveData
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.KeepAlive);
}

public unsafe partial struct UserStampData
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.Stamp);
}

public unsafe partial struct AudienceStampData
{
    public void SetHeaderData() => Header.Set(WebSocketConstants.RequestCode.AudienceStamp);
}
