/*
 * Rebuilds a cue sheet by moving two cursors in step, one through the index and one through the
 * sounds. Each take draws its label from the first and its wave from the second. Nothing stored
 * says which wave belongs to which take, so the reading order must match the order in which
 * CueSheet writes.
 */
namespace Qel.Engine;

/// <summary>Reads what a <see cref="CueSheet"/> has saved.</summary>
internal sealed class CueSheetReader : IDisposable
{
    public const uint Mark = 0x32455543; // "CUE2"

    private readonly BinaryReader _index;
    private readonly BinaryReader _waves;
    private readonly ReadOnlyMemory<byte> _waveData;

    /// <summary>Without sounds of their own they follow the index.</summary>
    private CueSheetReader(byte[] index, byte[]? waves)
    {
        _index = new BinaryReader(new MemoryStream(index));
        _waves = new BinaryReader(new MemoryStream(waves ?? index));
        _waveData = waves ?? index;
        if (_index.ReadUInt32() != Mark)
            throw new InvalidDataException("This is no cue sheet.");

        var indexSize = _index.ReadInt32();
        // In a joint array the sounds begin where the index ends, at the size saved behind the
        // mark.
        _waves.BaseStream.Position = waves is null ? indexSize : 0;
    }

    /// <exception cref="InvalidDataException">The data are damaged.</exception>
    public static CueSheet Read(string name, byte[] index, byte[]? waves)
    {
        try
        {
            using var reader = new CueSheetReader(index, waves);
            // Two cues of one name make the sheet's dictionary throw ArgumentException, which also
            // counts as damage.
            return new CueSheet(name, reader.ReadList(reader.ReadCue));
        }
        catch (Exception e) when (e is EndOfStreamException or ArgumentException or FormatException)
        {
            throw new InvalidDataException("The cue sheet is damaged.", e);
        }
    }

    public void Dispose()
    {
        _index.Dispose();
        _waves.Dispose();
    }

    private T[] ReadList<T>(Func<T> read)
    {
        var items = new T[_index.ReadUInt16()];
        if (items.Length == 0)
            throw new InvalidDataException("The cue sheet has an empty list.");

        for (var i = 0; i < items.Length; i++)
            items[i] = read();
        return items;
    }

    private Cue ReadCue() => new(_index.ReadString(), ReadList(() => new Take(ReadWave(), _index.ReadString())))
    {
        Selector = _index.ReadString(),
        Polyphony = _index.ReadInt32(),
        Gap = _index.ReadSingle(),
        Fade = _index.ReadSingle(),
        Piece = _index.ReadString(),
    };

    private Wave ReadWave()
    {
        var (length, loopStart, isStereo) = (_waves.ReadInt32(), _waves.ReadInt32(), _waves.ReadBoolean());
        var start = (int)_waves.BaseStream.Position;
        // A stereo wave of 1000 samples fills two frames of 276 bytes for each channel: 1104
        // bytes. A position past the end is accepted below, but Slice then throws and Read reports
        // damage.
        var size = Wave.Bytes(length, isStereo);
        _waves.BaseStream.Position += size;
        return new Wave(length, loopStart, isStereo, _waveData.Slice(start, size));
    }
}
