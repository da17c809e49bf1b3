/*
 * Keeps one file open for each sound kind and appends a block to it whenever the mixer passes its
 * buses. Headers are written twice: first to hold the place, then in Dispose with the final
 * length. Take the recorder out of Mixer.Recorder before disposing it, since a later Write would
 * meet closed files.
 */
namespace Qel.Engine;

/// <summary>
/// Writes what the mixer adds up as wave files, "music.wav" and the like: each kind of sound by itself, before the limiter.
/// </summary>
public sealed class MixRecorder : IDisposable
{
    /// <summary>Bytes before the first sample.</summary>
    public const int HeaderSize = 44;

    private const int SampleSize = 2 * sizeof(float);

    private readonly BinaryWriter[] _files;

    public MixRecorder(string folder)
    {
        Directory.CreateDirectory(folder);
        _files = [.. Enum.GetValues<SoundKind>().Select(kind => new BinaryWriter(File.Create(PathOf(folder, kind))))];
        foreach (var file in _files)
            WriteHeader(file);
    }

    public static string PathOf(string folder, SoundKind kind) => Path.Combine(folder, $"{kind.ToString().ToLowerInvariant()}.wav");

    public void Dispose()
    {
        foreach (var file in _files)
        {
            // Now the length is known.
            file.Seek(0, SeekOrigin.Begin);
            WriteHeader(file);
            file.Dispose();
        }
    }

    internal void Write(ReadOnlySpan<Bus> buses)
    {
        // Files and the mixer's buses both follow the order of Enum.GetValues, so one index fits
        // both.
        for (var kind = 0; kind < buses.Length; kind++)
        {
            for (var i = 0; i < Mixer.Block; i++)
            {
                _files[kind].Write(buses[kind].Left[i]);
                _files[kind].Write(buses[kind].Right[i]);
            }
        }
    }

    private static void WriteHeader(BinaryWriter file)
    {
        const short floats = 3;
        // After one block of 128 frames the file has 1068 bytes: size is 1024, and the RIFF field,
        // which leaves out the first 8 bytes, 1060.
        var size = (int)file.BaseStream.Length - HeaderSize;
        file.Write("RIFF"u8);
        file.Write(size + HeaderSize - 8);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write(floats);
        file.Write((short)2);
        file.Write(Wave.Rate);
        file.Write(Wave.Rate * SampleSize);
        file.Write((short)SampleSize);
        file.Write((short)(8 * sizeof(float)));
        file.Write("data"u8);
        file.Write(size);
    }
}
