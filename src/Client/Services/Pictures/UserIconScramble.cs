/*
 * Scrambles numbers, texts, pictures and an index with fixed keys, and undoes it again. Each
 * Decode takes the steps of its Encode in reverse order, so the two must be changed together.
 * Texts and pictures also depend on the user's id, which must be the same both ways. Arrays and
 * spans are changed in place, and the two tables are only read once they are built.
 */
using System.Buffers.Binary;

namespace Qel.Client.App;

/// <summary>
/// Disguises what is kept of other players, so that their pictures don't lie open in a folder. This hides them from a passing
/// look, not from who wants to know.
/// </summary>
internal static class UserIconScramble
{
    /// <summary>
    /// Data encoded under other values of these constants no longer decodes to what it was.
    /// </summary>
    private const ulong FirstKey = 0x5A3C_91E7_0D46_B82F;
    private const ulong SecondKey = 0xC17E_2B95_F360_8AD4;
    private const uint FirstSmallKey = 0x71C4_3E9B;
    private const uint SecondSmallKey = 0x2FD8_A065;
    private const int Turn = 23;
    private const byte Letter = 0xA7;

    /// <summary>So many bytes at each end tell what a file is.</summary>
    private const int End = 64;

    private static readonly byte[] _imageTable = MakeTable(91, 167);
    private static readonly byte[] _indexTable = MakeTable(37, 211);

    /// <summary>
    /// Mask, byte swap, rotation and second mask can each be undone, so different values never
    /// share a result.
    /// </summary>
    public static long Encode(long value) =>
        (long)(BitOperations.RotateLeft(BinaryPrimitives.ReverseEndianness((ulong)value ^ FirstKey), Turn) ^ SecondKey);

    public static long Decode(long value) =>
        (long)(BinaryPrimitives.ReverseEndianness(BitOperations.RotateRight((ulong)value ^ SecondKey, Turn)) ^ FirstKey);

    public static int Encode(int value) =>
        (int)(BitOperations.RotateLeft(BinaryPrimitives.ReverseEndianness((uint)value ^ FirstSmallKey), Turn) ^ SecondSmallKey);

    public static int Decode(int value) =>
        (int)(BinaryPrimitives.ReverseEndianness(BitOperations.RotateRight((uint)value ^ SecondSmallKey, Turn)) ^ FirstSmallKey);

    /// <summary>
    /// Overwrites the caller's array and returns that same array. The negative turn rotates right:
    /// -3 &amp; 7 is 5, and five to the left equals three to the right in a byte.
    /// </summary>
    public static byte[] Encode(byte[] text, long userId)
    {
        for (var i = 0; i < text.Length; i++)
            text[i] = Rotate((byte)(text[i] ^ Letter), -TurnOf(userId, i));
        return text;
    }

    public static byte[] Decode(byte[] text, long userId)
    {
        for (var i = 0; i < text.Length; i++)
            text[i] = (byte)(Rotate(text[i], TurnOf(userId, i)) ^ Letter);
        return text;
    }

    /// <summary>The name of a player's file.</summary>
    public static string NameOf(long userId) => $"{Encode(~userId):X16}";

    public static void EncodeImage(Span<byte> image, long userId)
    {
        Mix(image, _imageTable, KeyOf(userId));
        if (image.Length >= 2 * End)
            image[..End].Reverse();
    }

    /// <summary>
    /// The reversal comes first here because it came last in EncodeImage; the masks belong to the
    /// places before it.
    /// </summary>
    public static void DecodeImage(Span<byte> image, long userId)
    {
        if (image.Length >= 2 * End)
            image[..End].Reverse();
        Mix(image, _imageTable, KeyOf(userId));
    }

    public static void EncodeIndex(Span<byte> file)
    {
        Mix(file, _indexTable, 0);
        if (file.Length >= 2 * End)
            file[..End].Reverse();
    }

    public static void DecodeIndex(Span<byte> file)
    {
        if (file.Length >= 2 * End)
            file[..End].Reverse();
        Mix(file, _indexTable, 0);
    }

    /// <summary>Changes both ends; done twice it changes nothing.</summary>
    private static void Mix(Span<byte> data, byte[] table, byte key)
    {
        // Under 128 bytes the two ends would overlap, and bytes masked twice would spoil the
        // result. So short data is masked once throughout, which the 128 table entries just cover.
        if (data.Length < 2 * End)
        {
            for (var i = 0; i < data.Length; i++)
                data[i] ^= (byte)(table[i] ^ key);
            return;
        }

        for (var i = 0; i < End; i++)
        {
            data[i] ^= (byte)(table[i] ^ key);
            // Counts inwards from the end: the last byte takes entry 64, the one before it entry
            // 65. What lies between the ends stays as it is.
            data[^(i + 1)] ^= (byte)(table[End + i] ^ key);
        }
    }

    /// <summary>
    /// Adds the eight bytes of the id and keeps the low eight bits: 0x0102 gives 3, and -1 gives
    /// 2040, cut to 0xF8.
    /// </summary>
    private static byte KeyOf(long userId)
    {
        var sum = 0;
        for (var shift = 0; shift < 64; shift += 8)
            sum += (byte)(userId >> shift);
        return (byte)sum;
    }

    /// <summary>
    /// The sum is formed before the &amp; 7, so the result is 0 to 7 even for negative ids. Id 5 at
    /// place 4 gives 9 &amp; 7 = 1.
    /// </summary>
    private static int TurnOf(long userId, int place) => unchecked((int)userId ^ (int)(userId >> 32)) + place & 7;

    /// <summary>
    /// With no turn the right half is value &gt;&gt; 8, which is 0 for a byte, so the value comes
    /// back unchanged.
    /// </summary>
    private static byte Rotate(byte value, int left) => (byte)(value << (left & 7) | value >> (8 - (left & 7)));

    /// <summary>
    /// The shift binds tighter than the ^: with 91 and 167, place 4 gives 759 ^ 1 = 758, cut to
    /// 0xF6.
    /// </summary>
    private static byte[] MakeTable(int first, int step) =>
        [.. Enumerable.Range(0, 2 * End).Select(place => (byte)(first + place * step ^ place >> 2))];
}
