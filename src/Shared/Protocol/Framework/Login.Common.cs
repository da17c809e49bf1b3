namespace Qel.Shared.Common;

[Record]
public partial interface ISecureIdTool
{
    string? DigestSalt { get; }
}

/// <summary>Computes the secure id of an account.</summary>
[Record, JsonOnly]
public partial class AppSecureIdTool : ISecureIdTool
{
    /// <summary>Shared with the server; initial value is a deployment setting.</summary>
    public string? DigestSalt { get; set; }
}
