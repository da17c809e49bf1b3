/*
 * Carries the messages that change a player's profile and picture. SetProfile changes one field
 * per request. An own picture takes three steps in order: GetIconUploadUrl supplies the target,
 * the client uploads there, and SetUserIcon returns the address for fetching it.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(2060, "api/user/SetProfile")]
public partial class ProtocolCmdAppSetUserProfileRequest : ProtocolCmdAppRequest
{
    /// <summary>
    /// Decides how Value is read: Message takes it as text, while TitleId and IconId expect a
    /// number such as "12".
    /// </summary>
    public ProfileType Type { get; set; }
    /// <summary>New value, ids as decimal text.</summary>
    public string? Value { get; set; }
}

[Record]
[Command(2061)]
public partial class ProtocolCmdAppSetUserProfileResponse : ProtocolCmdAppResponse
{
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
}

[Record]
[Command(2300, "api/Lom/GetIconUploadUrl")]
public partial class ProtocolCmdAppGetIconUploadUrlRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(2301)]
public partial class ProtocolCmdAppGetIconUploadUrlResponse : ProtocolCmdAppResponse
{
    /// <summary>Target of the picture upload.</summary>
    public string? Url { get; set; }
    /// <summary>Not read.</summary>
    public string? IconName { get; set; }
}

[Record]
[Command(2072, "api/user/SetUserIcon")]
public partial class ProtocolCmdAppSetUserIconRequest : ProtocolCmdAppRequest
{
}

[Record]
[Command(2073)]
public partial class ProtocolCmdAppSetUserIconResponse : ProtocolCmdAppResponse
{
    /// <summary>Where the picture can be fetched.</summary>
    public string? UploadIconUrl { get; set; }
    /// <summary>
    /// May be null, so check it before use.
    /// </summary>
    public List<Qel.Shared.Constants.MissionDef.MissionData>? MissionDatas { get; set; }
}
