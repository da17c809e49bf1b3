using System.Buffers.Binary;

namespace Qel.Bench.Fuzz;

/// <summary>Spoils data in the ways of bad memory, broken connections and people with bad intentions.</summary>
internal static class Damage
{
    /// <summary>Starts of MessagePack values that announce much: arrays, maps, texts, bytes and extensions.</summary>
    private static readonly byte[] _heads = [0xDD, 0xDF, 0xDB, 0xC6, 0xC9, 0xDC, 0xDE, 0xDA];

    private static readonly string[] _tokens = ["{", "}", "[", "]", "null", "1e999", "-0", "\"\\uD800\"", ",", ":", "99999999999999999999"];

    public static byte[] Do(byte[] sample, Random random)
    {
        var data = (byte[])sample.Clone();
        for (var i = random.Next(1, 4); i > 0 && data.Length > 0; i--)
            data = Once(data, random.Next(data.Length), random);
        return data;
    }

    private static byte[] Once(byte[] data, int place, Random random)
    {
        switch (random.Next(8))
        {
            case 0:
                return data[..place];
            case 1:
                return [.. data[..place], .. data[random.Next(data.Length)..]];
            case 2:
                return [.. data[..place], .. Forged(random), .. data[place..]];
            case 3:
                return [.. data[..place], .. Deep(random), .. data[place..]];
            case 4:
                return [.. data[..place], .. System.Text.Encoding.UTF8.GetBytes(_tokens[random.Next(_tokens.Length)]), .. data[place..]];
            case 5:
                data[place] ^= (byte)(1 << random.Next(8));
                return data;
            default:
                data[place] = (byte)random.Next(256);
                return data;
        }
    }

    private static byte[] Forged(Random random)
    {
        var forged = new byte[5];
        forged[0] = _heads[random.Next(_heads.Length)];
        BinaryPrimitives.WriteUInt32BigEndian(forged.AsSpan(1), uint.MaxValue >> random.Next(32));
        return forged;
    }

    private static byte[] Deep(Random random)
    {
        var deep = new byte[random.Next(10_000)];
        Array.Fill(deep, random.Next(2) == 0 ? (byte)0x91 : (byte)'[');
        return deep;
    }
}
