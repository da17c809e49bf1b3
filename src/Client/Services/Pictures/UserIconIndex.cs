using System.IO.Compression;
using System.Text;

namespace Qel.Client.App;

/// <summary>Which uploaded pictures are on the disk.</summary>
internal sealed class UserIconIndex
{
    /// <summary>An index of so many has room in its largest file.</summary>
    public const int MostEntries = 1500;

    private const long Version = 2;
    private const int LargestFile = 1 << 20;

    public List<Entry> Entries { get; } = [];

    /// <summary>There are changes that its file doesn't have yet.</summary>
    public bool IsEdit { get; set; }

    public long TotalSize => Entries.Sum(entry => (long)entry.Size);

    /// <summary>Null if there is none, or one of another version. A damaged one knows nothing.</summary>
    public static UserIconIndex? Read(string path)
    {
        if (new FileInfo(path) is not { Exists: true } info)
            return null;
        if (info.Length > LargestFile || FileUtil.ReadAllBytes(path) is not { } file)
            return new();

        UserIconScramble.DecodeIndex(file);
        try
        {
            var plain = new byte[LargestFile];
            using var unpacking = new GZipStream(new MemoryStream(file), CompressionMode.Decompress);
            var length = unpacking.ReadAtLeast(plain, LargestFile, throwOnEndOfStream: false);
            if (length is 0 or LargestFile || Records.FromJson<CacheData>(plain.AsSpan(0, length)) is not { } data)
                return new();

            return UserIconScramble.Decode(data.iiiiiii) == Version ? Unpack(data) : null;
        }
        catch (Exception e) // a damaged index must not stop pictures
        {
            Log.Info($"The list of players' pictures can't be read: {e.Message}");
            return new();
        }
    }

    /// <summary>The index as its file has it.</summary>
    public static byte[] Pack(Entry[] entries)
    {
        var data = new CacheData
        {
            iiiiiii = UserIconScramble.Encode(Version),
            iiiiii = [.. entries.Select(entry => new CacheUserData
            {
                iiii = UserIconScramble.Encode(entry.UserId), iiiiiiiii = UserIconScramble.Encode(entry.Time),
                iiiiii = UserIconScramble.Encode(entry.Size), iiiiiii = entry.Hash,
                iiiiiiii = [.. UserIconScramble.Encode(Encoding.UTF8.GetBytes(entry.Url), entry.UserId).Select(each => (int)each)],
            })],
        };
        using var packed = new MemoryStream();
        using (var packing = new GZipStream(packed, CompressionLevel.Fastest))
            packing.Write(Records.ToJson(data));
        var file = packed.ToArray();
        UserIconScramble.EncodeIndex(file);
        return file;
    }

    public Entry? Find(long userId) => Entries.Find(entry => entry.UserId == userId);

    public Entry Add(long userId)
    {
        var entry = new Entry { UserId = userId };
        Entries.Add(entry);
        return entry;
    }

    public void Remove(Entry entry) => IsEdit = Entries.Remove(entry) || IsEdit;

    /// <summary>For another thread.</summary>
    public Entry[] Copy() => [.. Entries.Select(entry => entry with { })];

    private static UserIconIndex Unpack(CacheData data)
    {
        var index = new UserIconIndex();
        foreach (var stored in data.iiiiii ?? [])
        {
            var (id, size) = (UserIconScramble.Decode(stored.iiii), UserIconScramble.Decode(stored.iiiiii));
            if (size < 0 || index.Entries.Count >= MostEntries)
                continue;

            index.Entries.Add(new()
            {
                UserId = id, Time = UserIconScramble.Decode(stored.iiiiiiiii), Size = size, Hash = stored.iiiiiii ?? "",
                Url = Encoding.UTF8.GetString(UserIconScramble.Decode([.. (stored.iiiiiiii ?? []).Select(each => (byte)each)], id)),
            });
        }

        return index;
    }

    public sealed record Entry
    {
        public long UserId { get; init; }

        /// <summary>When it was stored or looked for last.</summary>
        public long Time { get; set; }

        public int Size { get; set; }

        public string Hash { get; set; } = "";

        public string Url { get; set; } = "";
    }
}

/// <summary>The index as it is written. Its names say nothing to who opens the file, as its values don't.</summary>
[Record]
public partial class CacheData
{
    /// <summary>The version.</summary>
    public long iiiiiii { get; set; }
    public CacheUserData[]? iiiiii { get; set; }
}

/// <summary>One picture in it.</summary>
[Record]
public partial class CacheUserData
{
    /// <summary>Whose it is.</summary>
    public long iiii { get; set; }
    /// <summary>When it was used last.</summary>
    public long iiiiiiiii { get; set; }
    /// <summary>Its size.</summary>
    public int iiiiii { get; set; }
    /// <summary>Its digest.</summary>
    public string? iiiiiii { get; set; }
    /// <summary>Where it came from.</summary>
    public int[]? iiiiiiii { get; set; }
}
