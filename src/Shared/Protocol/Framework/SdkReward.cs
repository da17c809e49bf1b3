/*
 * Carries two exchanges about the SDK: one registers the player's SDK user id, the other reports a
 * rewarded action with its points. Both replies declare no members of their own, so a new point
 * balance can't be read from them.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(120, "Kesto/RegisterKestoId")]
public partial class ProtocolCmdRegisterKestoIdRequest : ProtocolCmdRequest
{
    /// <summary>SDK user id, empty text if none.</summary>
    public string? KestoId { get; set; }
}

[Record]
[Command(121)]
public partial class ProtocolCmdRegisterKestoIdResponse : ProtocolCmdResponse
{
}

[Record]
[Command(122)]
public partial class ProtocolCmdRewardKestoRequest : ProtocolCmdRequest
{
    public string? ActionId { get; set; }
    /// <summary>Player id at the SDK, decimal user id.</summary>
    public string? Guid { get; set; }
    /// <summary>
    /// Not nullable, unlike the texts around it, so an unset value reads as 0.
    /// </summary>
    public int Points { get; set; }
    public string? UserActionId { get; set; }
    public string? OfferName { get; set; }
    public string? AppName { get; set; }
    public string? VcId { get; set; }
}

[Record]
[Command(123)]
public partial class ProtocolCmdRewardKestoResponse : ProtocolCmdResponse
{
}
