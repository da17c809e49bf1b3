/*
 * Checks the client's file encryption, stream scrambling and digests by round trips and by the
 * exact sizes of their results. The two cryptors treat input they can't read differently:
 * OvCryptor hands it back, DefaultCryptor throws.
 */
using System.Security.Cryptography;
using Qel.Client.App;
using Qel.Client.Native;
using Qel.Shared.Serialization;

namespace Qel.Client.Tests;

public class CryptorTests : World
{
    /// <summary>
    /// The length is the content plus 4 bytes, rounded up to a multiple of 16: 12 gives 16, 13
    /// gives 17 and so 32.
    /// </summary>
    [Theory]
    [InlineData(1, 16)]
    [InlineData(12, 16)]
    [InlineData(13, 32)]
    [InlineData(28, 32)]
    [InlineData(100_000, 100_016)]
    public void Files_are_whole_blocks_and_come_back(int length, int fileLength)
    {
        var content = RandomNumberGenerator.GetBytes(length);
        var file = new OvCryptor().Encrypt(content);
        Assert.Equal(fileLength, file.Length);
        Assert.Equal(content, new OvCryptor().Decrypt(file));
    }

    /// <summary>
    /// The very same array comes back, not a copy. 160 is a whole number of blocks, so a fitting
    /// length alone doesn't make a file readable.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(17)]
    [InlineData(160)]
    public void Foreign_files_come_back_as_they_are(int length)
    {
        var file = new byte[length];
        Assert.Same(file, new OvCryptor().Decrypt(file));
    }

    [Fact]
    public void A_file_can_say_itself_how_it_is_protected()
    {
        var cryptor = new DefaultCryptor();
        var (file, same) = (cryptor.Encrypt([1, 2, 3, 4, 5]), cryptor.Encrypt([1, 2, 3, 4, 5]));
        Assert.Equal(44, file.Length);
        // Equal content gives a different file each time, so files can't be compared to find out
        // whether their contents match.
        Assert.NotEqual(file, same);
        Assert.Equal([1, 2, 3, 4, 5], cryptor.Decrypt(file));
        Assert.All([0, 3, 30, 43], length => Assert.Throws<RecordFormatException>(() => cryptor.Decrypt(file[..length])));
    }

    [Fact]
    public void A_stream_is_disguised_only_at_its_beginning()
    {
        var content = Enumerable.Range(0, 300).Select(i => (byte)i).ToArray();
        var memory = new MemoryStream(new byte[content.Length]);
        // A copy is written, so that the comparison below shows that Write leaves the caller's
        // array unchanged.
        var written = content.ToArray();
        // The memory stream has to stay open, because the reader below uses it again.
        using (var stream = new ScrambleStream(memory, new DefaultScrambler()) { AutoDisposeBaseStream = false })
            stream.Write(written);
        Assert.Equal(content, written);
        var disguised = memory.ToArray();
        Assert.All(Enumerable.Range(0, 300), i => Assert.Equal(i >= 256, disguised[i] == content[i]));

        // Reading from 250 to 260 crosses the border at 256: six disguised bytes and four plain
        // ones in one call.
        using var reader = new ScrambleStream(memory, new DefaultScrambler()) { Position = 250 };
        var part = new byte[10];
        reader.ReadExactly(part);
        Assert.Equal(content[250..260], part);
    }

    [Fact]
    public void Only_the_exact_digest_is_valid()
    {
        var validator = new DefaultValidator();
        var hash = validator.GetHash([1, 2, 3]);
        Assert.Equal(128, hash.Length);
        // A null hash switches the check off and accepts any content. A given hash must match in
        // case too.
        Assert.True(validator.CheckValidation([1, 2, 3], hash) && validator.CheckValidation([1], null));
        Assert.False(validator.CheckValidation([1, 2, 4], hash) || validator.CheckValidation([1, 2, 3], hash.ToLowerInvariant()));
    }
}
