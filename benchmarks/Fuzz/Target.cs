using System.Diagnostics;
using Qel.Shared.Serialization;
using Qel.Shared.Tests.Serialization;

namespace Qel.Bench.Fuzz;

/// <summary>A type to be read from damaged data, in each of its forms.</summary>
internal sealed class Target(string name, Func<byte[], object?> read, byte[][] samples)
{
    private const double SlowestMilliseconds = 50;

    /// <summary>What a reader may take for each byte it is given, and besides. A compressed byte can stand for 255.</summary>
    private const int MemoryPerByte = 260;
    private const int Memory = 1_000_000;

    public static IEnumerable<Target> Of<T>()
    {
        var random = new Random(1);
        var records = Enumerable.Range(0, 8).Select(_ => (T)RecordTypes.Create(typeof(T), random)).ToArray();
        yield return new($"{typeof(T).Name}, plain", data => Records.Unpack<T>(data), [.. records.Select(Records.PackPlain)]);
        yield return new($"{typeof(T).Name}, compressed", data => Records.Unpack<T>(data), [.. records.Select(Records.Pack)]);
        if (!typeof(T).IsInterface)
            yield return new($"{typeof(T).Name}, JSON", data => Records.FromJson<T>(data), [.. records.Select(Records.ToJson)]);
    }

    /// <summary>Reads undamaged samples until the compiler is done with the readers, so that its time counts for nobody.</summary>
    public void Prepare()
    {
        for (var i = 0; i < 100; i++)
            read(samples[i % samples.Length]);
    }

    /// <summary>Reads damaged data and tells what is wrong with the outcome, if anything is.</summary>
    public string? Try(Random random)
    {
        var data = Damage.Do(samples[random.Next(samples.Length)], random);
        var (problem, time, memory) = Read(data);
        if (problem is null && memory > Memory + (long)MemoryPerByte * data.Length)
            problem = $"{memory} bytes for {data.Length}";

        // A busy machine is slow too, and so is code that is new, but not always at the same data.
        if (problem is null
            && time > SlowestMilliseconds
            && Enumerable.Range(0, 10).All(_ => Read(data).Milliseconds > SlowestMilliseconds))
        {
            problem = $"{time:0} ms";
        }
        return problem is null ? null : $"{name}: {problem} {Convert.ToHexString(data.AsSpan(0, Math.Min(data.Length, 200)))}";
    }

    private (string? Problem, double Milliseconds, long Memory) Read(byte[] data)
    {
        string? problem = null;
        var memory = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        try
        {
            read(data);
        }
        catch (RecordFormatException)
        {
        }
        catch (Exception e)
        {
            problem = $"{e.GetType().Name}: {e.Message}";
        }
        return (problem, Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - memory);
    }
}
