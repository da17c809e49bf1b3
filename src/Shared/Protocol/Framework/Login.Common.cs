using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;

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
    public string? DigestSalt { get; set; } = "QELZUVSALT";

    [SuppressMessage("Security", "CA5351", Justification = "The server works it out in the same way.")]
    public string ComputeSecureId(string? accountId) =>
        Convert.ToHexString(MD5.HashData(Encoding.ASCII.GetBytes($"{accountId}{accountId}{DigestSalt}")));
}
