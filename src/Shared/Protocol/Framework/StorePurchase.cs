namespace Qel.Shared.Protocol;

[Record]
[Command(110)]
public partial class ProtocolCmdPurchaseAndroidRequest : ProtocolCmdRequest
{
    /// <summary>Store text, passed on untouched.</summary>
    public string? Receipt { get; set; }
    /// <summary>Store signature of Receipt.</summary>
    public string? Sig { get; set; }
}

[Record]
[Command(111)]
public partial class ProtocolCmdPurchaseAndroidResponse : ProtocolCmdResponse
{
}

[Record]
[Command(108)]
public partial class ProtocolCmdPurchaseIosRequest : ProtocolCmdRequest
{
    /// <summary>Store text, passed on untouched.</summary>
    public string? Receipt { get; set; }
}

[Record]
[Command(109)]
public partial class ProtocolCmdPurchaseIosResponse : ProtocolCmdResponse
{
}
