namespace Qel.Engine;

/// <summary>Cues that come and go together.</summary>
public sealed class CueSheet(string name, params IReadOnlyList<Cue> cues)
{
    private readonly Dictionary<string, Cue> _byName = cues.ToDictionary(cue => cue.Name);

    public string Name => name;

    public IReadOnlyList<Cue> Cues => cues;

    /// <summary>Reads what <see cref="Save"/> or the other two have written.</summary>
    /// <exception cref="InvalidDataException">The data are damaged.</exception>
    public static CueSheet Read(string name, byte[] index, byte[]? waves = null) => CueSheetReader.Read(name, index, waves);

    public Cue? Find(string cue) => _byName.GetValueOrDefault(cue);

    /// <summary>The sheet as one file.</summary>
    public byte[] Save() => [.. SaveIndex(), .. SaveWaves()];

    /// <summary>Only what the cues are like; the sounds themselves don't matter to it.</summary>
    public byte[] SaveIndex() => Write(writer =>
    {
        writer.Write(CueSheetReader.Mark);
        writer.Write(0);
        writer.Write((ushort)cues.Count);
        foreach (var cue in cues)
            Write(writer, cue);
        var size = (int)writer.BaseStream.Length;
        writer.Seek(sizeof(uint), SeekOrigin.Begin);
        writer.Write(size);
    });

    /// <summary>Only the sounds, for a file beside the index.</summary>
    public byte[] SaveWaves() => Write(writer =>
    {
        foreach (var (wave, _) in cues.SelectMany(cue => cue.Takes))
        {
            writer.Write(wave.Length);
            writer.Write(wave.LoopStart);
            writer.Write(wave.IsStereo);
            writer.Write(wave.Data.Span);
        }
    });

    private static byte[] Write(Action<BinaryWriter> write)
    {
        using var memory = new MemoryStream();
        using (var writer = new BinaryWriter(memory))
            write(writer);
        return memory.ToArray();
    }

    private static void Write(BinaryWriter writer, Cue cue)
    {
        writer.Write(cue.Name);
        writer.Write((ushort)cue.Takes.Count);
        foreach (var take in cue.Takes)
            writer.Write(take.Label);
        writer.Write(cue.Selector);
        writer.Write(cue.Polyphony);
        writer.Write(cue.Gap);
        writer.Write(cue.Fade);
        writer.Write(cue.Piece);
    }
}
