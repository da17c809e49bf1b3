using System.Security.Cryptography;

namespace Qel.Server;

/// <summary>A short password that players choose to move their account, so finding it out is made slow.</summary>
internal sealed record TransferPassword(byte[] Hash, byte[] Salt, DateTimeOffset Expiry)
{
    public const int Shortest = 6;
    public const int Longest = 12;

    private const int Rounds = 210_000;

    /// <summary>Opens nothing. Comparing with it takes as long as with a real one.</summary>
    public static TransferPassword None { get; } = new(new byte[32], new byte[16], DateTimeOffset.MinValue);

    public static TransferPassword Create(string password, DateTimeOffset expiry)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return new(Digest(password, salt), salt, expiry);
    }

    public bool Matches(string password) => CryptographicOperations.FixedTimeEquals(Digest(password, Salt), Hash);

    private static byte[] Digest(string password, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA512, 32);
}
