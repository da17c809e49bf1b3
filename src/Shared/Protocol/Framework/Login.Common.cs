namespace Qel.Shared.Common;

public partial interface ISecureIdTool
{
    string? DigestSalt { get; }
}

/// <summary>Computes the secure id of an account.</summary>
[Record]
public partial class AppSecureIdTool : ISecureIdTool
{
    /// <summary>Shared with the server; initial value is a deployment setting.</summary>
    public string? DigestSalt { get; set; }
}
