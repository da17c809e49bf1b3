namespace Qel.Client.Native;

/// <summary>Disguises a stream part by part, so that any place of it can be read alone.</summary>
public interface IScrambler
{
    /// <summary>Changes bytes that lie at a position of a stream with that length.</summary>
    void Obfuscate(Span<byte> data, long streamPos, long length);

    void Deobfuscate(Span<byte> data, long streamPos, long length);
}

/// <summary>Disguises only the beginning, which is enough for others not to recognise what it is.</summary>
public sealed class DefaultScrambler : IScrambler
{
    /// <summary>Bundles are written with the same one.</summary>
    public static byte[] ScramblePattern { get; set; } = [0x5A, 0x1D, 0xC7, 0x33, 0x8E, 0xF2, 0x49, 0xA6, 0x0B, 0x94, 0x6F];

    public static int ScrambleSize { get; set; } = 256;

    public void Obfuscate(Span<byte> data, long streamPos, long length)
    {
        for (var i = 0; i < data.Length && streamPos + i < ScrambleSize; i++)
            data[i] ^= ScramblePattern[(streamPos + i + length) % ScramblePattern.Length];
    }

    public void Deobfuscate(Span<byte> data, long streamPos, long length) => Obfuscate(data, streamPos, length);
}
