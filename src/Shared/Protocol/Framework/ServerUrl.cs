/*
 * Asks, for one platform, where the client finds its data and notices, which asset bundle version
 * applies and whether the client must be updated.
 */
namespace Qel.Shared.Protocol;

[Record]
[Command(118)]
public partial class ProtocolCmdGetUrlRequest : ProtocolCmdRequest
{
    public string? CheckCode { get; set; }
    /// <summary>UserOSType value.</summary>
    public int Platform { get; set; }
}

[Record]
[Command(119)]
public partial class ProtocolCmdGetUrlResponse : ProtocolCmdResponse
{
    public string? CheckCode { get; set; }
    public string? AssetBundleVersion { get; set; }
    /// <summary>
    /// Each text in this reply is nullable and needs its own check before use.
    /// </summary>
    public string? BaseDataUrl { get; set; }
    public string? NoticeUrl { get; set; }
    /// <summary>Client update required; an integer, not a bool.</summary>
    public int IsNeedVersionUp { get; set; }
    public string? ServerId { get; set; }
}
