using System.Security.Cryptography;

namespace Qel.Server;

/// <summary>What is kept of a short password that players choose to move their account. Finding it out is made slow.</summary>
internal sealed record TransferPassword(byte[] Hash, byte[] Salt)
{
    private const int Rounds = 210_000;

    /// <summary>Opens nothing. Comparing with it takes as long as with a real one.</summary>
    public static TransferPassword None { get; } = new(new byte[32], new byte[16]);

    public DateTimeOffset Expiry { get; init; }

    /// <param name="password">As somebody has typed it.</param>
    /// <param name="salt">That of the password with which it will be compared, or null for a new one.</param>
    public static TransferPassword Digest(string password, byte[]? salt = null)
    {
        salt ??= RandomNumberGenerator.GetBytes(16);
        return new(Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA512, 32), salt);
    }

    public bool Matches(TransferPassword typed) => CryptographicOperations.FixedTimeEquals(typed.Hash, Hash);
}
