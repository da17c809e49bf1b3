using System.Security.Cryptography;

namespace Qel.Client.Native;

/// <summary>Tells whether a file still has the content that it is known for.</summary>
public interface IValidator
{
    string GetHash(byte[] data);

    /// <summary>Without a digest to compare with, everything is valid.</summary>
    bool CheckValidation(byte[] data, string? hash);
}

/// <summary>SHA-512 in upper-case hexadecimal digits.</summary>
public sealed class DefaultValidator : IValidator
{
    public string GetHash(byte[] data) => Convert.ToHexString(SHA512.HashData(data));

    public bool CheckValidation(byte[] data, string? hash) => hash.IsNullOrEmpty() || hash == GetHash(data);
}
