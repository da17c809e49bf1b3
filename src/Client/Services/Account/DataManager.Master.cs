using System.Diagnostics;

namespace Qel.Client.App;

public sealed partial class DataManager
{
    private static readonly TimeSpan _shareOfFrame = TimeSpan.FromMilliseconds(8);

    /// <summary>
    /// Brings the master tables up to date. As long as no server delivers them, they come with the program; they take the
    /// same way.
    /// </summary>
    public IEnumerator UpdateMaster()
    {
        var master = MasterdataManager.Instance;
        yield return Wait.Until(() => master.IsFinished);
        var hashes = Task.Run(() => Read<MasterHash>("Master/Hashes"));
        yield return Wait.Until(() => hashes.IsCompleted);
        var changed = master.CheckUpdate(hashes.GetAwaiter().GetResult());
        if (changed.Count == 0)
            yield break;

        var tables = Task.Run(() => Read<MasterTable>("Master/Tables"));
        yield return Wait.Until(() => tables.IsCompleted);
        var busy = Stopwatch.StartNew();
        foreach (var table in tables.GetAwaiter().GetResult().Where(table => changed.Contains(table.RecordTypeName!))) // the list names them all
        {
            master.Set(table.RecordTypeName, table.Version, table.PackedArray);
            if (busy.Elapsed < _shareOfFrame)
                continue;

            yield return null;
            busy.Restart();
        }

        master.SaveCache();
    }

    private static T[] Read<T>(string path) =>
        Assets.Find<byte[]>(path) is { } packed ? Records.Unpack<T[]>(packed) ?? [] : [];
}
