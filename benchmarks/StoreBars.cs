/*
 * Measures the download of asset bundles from a local file server, the loading of master tables
 * from the player's cache, and the garbage of looking up rows. Run steps the game loop until the
 * work is over and leaves its frame times in two static fields, which the bars after a measurement
 * read. The order of the bars therefore matters: each field must be read before the next Run
 * clears it, and the lookup needs the tables that MeasureTables leaves loaded.
 */
using System.Diagnostics;
using Qel.Client.App;
using Qel.Client.AssetBundle;
using Qel.Client.Master;
using Qel.Client.Network;
using Qel.Client.Tests;
using Qel.Content.Kit;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Bench;

/// <summary>What it may take to bring the game's data in: from a server on this machine, and from the player's own files.</summary>
internal static class StoreBars
{
    private const int Bundles = 500;
    private const int BundleSize = 40_000;

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("500 bundles of 40 kB from a server on this machine", 1000, "ms", MeasureDownload),
        new("Longest frame meanwhile", 33, "ms", () => _longestFrame),
        new("All master tables from their files", 200, "ms", MeasureTables),
        new("What the frames spend on it", 100, "ms", () => _ownTime),
        new("Garbage of a master row found by id or column", 1, "B", MeasureLookup),
    ];

    /// <summary>
    /// Both belong to the latest Run. The second bar needs them from the download, the fourth from
    /// the loading of the tables.
    /// </summary>
    private static double _longestFrame;
    private static double _ownTime;

    private static double MeasureDownload()
    {
        Folders.Data = Directory.CreateTempSubdirectory("zuv-bench-").FullName;
        using var server = new FileServer();
        Publish(server);
        Scenes.Place(new SceneObject("Services") { With = [new Http2Manager(), new AssetBundleManager()] });
        AssetBundleManager.CdnUri = new Uri(server.Root);
        var bundles = AssetBundleManager.Instance;
        // The list has to be there before the bundles can be fetched. It gets a Run of its own, so
        // neither its time nor its frames count in the next one.
        Run(bundles.StartRoutine(bundles.LoadBundleList()));
        var time = Run(bundles.StartRoutine(bundles.DownloadAll()));
        // Guards against a good time for a download that didn't bring everything.
        if (Directory.GetFiles(AssetBundleManager.CachePath, "*.bdl").Length != Bundles)
            throw new InvalidOperationException("Some bundles are missing.");

        GameLoop.Reset();
        Directory.Delete(Folders.Data, recursive: true);
        return time;
    }

    private static void Publish(FileServer server)
    {
        var folder = Directory.CreateTempSubdirectory("zuv-bench-").FullName;
        var set = new BundleSet(folder);
        var content = new byte[BundleSize];
        for (var i = 0; i < Bundles; i++)
        {
            // Random bytes hardly compress, so each bundle keeps its size on the way. The seed
            // makes each one different but the same in every run.
            new Random(i).NextBytes(content);
            using var archive = new MemoryStream();
            // The writer must be closed before the archive is read, or its end might be missing.
            using (var writer = new ArchiveWriter(archive))
                writer.Add($"Bytes/{i}", content);
            set.Add($"{i}", archive.ToArray());
        }

        set.WriteList();
        // The server answers from memory, so the folder can go before the first request.
        foreach (var file in Directory.GetFiles(folder))
            server.Files[Path.GetFileName(file)] = File.ReadAllBytes(file);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The second start is measured: the first one has written the files.</summary>
    private static double MeasureTables()
    {
        Folders.Data = Directory.CreateTempSubdirectory("zuv-bench-").FullName;
        DataManager.Initialize();
        Scenes.Place(new DataManager().SceneObject);
        // Lets the fresh manager come to rest before tables are put into it.
        Run(null);
        foreach (var table in new PackedTables().Tables)
            MasterdataManager.Instance.Set(table.RecordTypeName, table.Version, table.PackedArray);
        // Writes the files that the measured start will read; the Run after it sees the work
        // through.
        MasterdataManager.Instance.SaveCache();
        Run(null);

        // Clears away the first start, so that the second has to build everything from the files.
        GameLoop.Reset();
        BattleMaster.Tables = null;
        var start = Stopwatch.GetTimestamp();
        Scenes.Place(new DataManager().SceneObject);
        MasterdataManager.Instance.LoadCache();
        // LoadCache does part of its work right here, before any frame, so this time is taken
        // apart and added to both results.
        var first = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        var time = first + Run(null);
        // Must follow Run, which sets the field to zero. If the start takes 30 ms, the frames 50
        // and the pauses 20, the whole time is 100 ms and the own time 80.
        _ownTime += first;
        if (MasterdataManager.Get<MstCardRecord>().Records is not { Length: > 0 })
            throw new InvalidOperationException("The tables are empty.");
        return time;
    }

    private static double MeasureLookup()
    {
        const int Count = 100_000;
        var cards = MasterdataManager.Get<MstCardRecord>();
        var words = MasterdataManager.Get<MstWordRecord>();
        var word = words.Records![^1].Name; // filled by the measurement before
        var found = 0;
        var before = 0L;
        // Round -1 is a warm-up: whatever the first lookup sets up is allocated before the counter
        // is read, so 100,000 rounds are counted.
        for (var i = -1; i < Count; i++)
        {
            found += cards.Get((long)MstCardEnum.ALICE) is null ? 0 : words.FindByName(word).Count;
            if (i < 0)
                before = GC.GetAllocatedBytesForCurrentThread();
        }

        var garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        GameLoop.Reset();
        // Each round must find at least one row. A card that is missing adds nothing, so lookups
        // that fail can't pass as cheap ones.
        return found >= Count ? (double)garbage / Count : throw new InvalidOperationException("The rows aren't found.");
    }

    /// <summary>Steps frames until a routine has ended or, without one, all tables are in place. Gives the milliseconds.</summary>
    private static double Run(RoutineHandle? routine)
    {
        (_longestFrame, _ownTime) = (0, 0);
        var start = Stopwatch.GetTimestamp();
        while (routine is null ? !MasterdataManager.Instance.IsFinished : !routine.IsOver)
        {
            var frame = Stopwatch.GetTimestamp();
            GameLoop.Step();
            var time = Stopwatch.GetElapsedTime(frame).TotalMilliseconds;
            _longestFrame = Math.Max(_longestFrame, time);
            _ownTime += time;
            // Leaves the processor to threads that work in the background. The pause counts in the
            // returned time but not in _ownTime.
            Thread.Sleep(1);
        }

        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
