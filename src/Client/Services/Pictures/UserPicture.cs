/*
 * Keeps an uploaded file together with its decoded pixels and its SHA-1 digest. The constructor is
 * private, so an instance comes from Read and only after the file could be decoded.
 */
using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;

namespace Qel.Client.App;

/// <summary>An uploaded picture, with its file and the digest of that.</summary>
internal sealed class UserPicture
{
    private readonly byte[] _pixels;

    /// <summary>
    /// The digest is taken once, from the array that File then hands out; changing its bytes later
    /// would leave Hash and pixels behind.
    /// </summary>
    private UserPicture(byte[] file, byte[] pixels) => (File, Hash, _pixels) = (file, HashOf(file), pixels);

    public byte[] File { get; }

    public string Hash { get; }

    [SuppressMessage("Security", "CA5350", Justification = "It finds damage, and tells one picture from another.")]
    public static string HashOf(byte[] file) => Convert.ToHexString(SHA1.HashData(file));

    /// <summary>Null for anything else. Any thread may do it.</summary>
    public static UserPicture? Read(byte[]? file) =>
        file is not null && PlayerPicture.Decode(file) is { } pixels ? new(file, pixels) : null;

    /// <summary>
    /// Builds a new texture and sprite at each call.
    /// </summary>
    public Sprite MakeSprite()
    {
        var texture = new Texture(PlayerPicture.Side, PlayerPicture.Side, _pixels) { IsFinished = true, HasMipmaps = true };
        return new(texture, new(0, 0, PlayerPicture.Side, PlayerPicture.Side));
    }
}
