/*
 * Sends the player's game settings (2074) and reports single actions to the life log (2076), each
 * answered by the next id. The settings go up as a typed GameSettingModel, while the answer's
 * member of the same name is a byte array. In a report, ActionType decides whether ActionParam has
 * a value.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(2074, "api/user/GameSetting")]
public partial class ProtocolCmdAppUserGameSettingRequest : ProtocolCmdAppRequest
{
    /// <summary>Always false.</summary>
    public bool GetOnlyNowSetting { get; set; }
    public GameSettingModel? GameSetting { get; set; }
}

[Record]
[Command(2075)]
public partial class ProtocolCmdAppUserGameSettingResponse : ProtocolCmdAppResponse
{
    /// <summary>Not read.</summary>
    public byte[]? GameSetting { get; set; }
}

/// <summary>Reports a player action or the download rate.</summary>
[Record]
[Command(2076, "api/user/Lifelog")]
public partial class ProtocolCmdAppUserLifelogRequest : ProtocolCmdAppRequest
{
    public UserActionType ActionType { get; set; }
    /// <summary>Bits per second for BpsRec, else null.</summary>
    public string? ActionParam { get; set; }
}

[Record]
[Command(2077)]
public partial class ProtocolCmdAppUserLifelogResponse : ProtocolCmdAppResponse
{
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
}
