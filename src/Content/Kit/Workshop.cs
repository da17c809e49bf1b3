using System.Collections.Concurrent;
using Microsoft.Win32.SafeHandles;
using Qel.Content.Effects;
using Qel.Content.Scenery;
using Qel.Content.Tutorial;
using Qel.Engine;

namespace Qel.Content.Kit;

/// <summary>
/// Makes all content into a folder and opens it from there: on many threads, and only the files that are missing or
/// damaged. Assets that no file has are made when they are asked for.
/// </summary>
public sealed class Workshop(IReadOnlyList<Recipe> recipes, string folder) : IAssetSource
{
    private const string Extension = ".zva";

    /// <summary>Progress as other programs see it.</summary>
    private const int Whole = 1000;

    /// <summary>Older builds may still run beside this one.</summary>
    private const int KeptVersions = 8;

    /// <summary>Bytes that may be used up before memory is tidied.</summary>
    private const long Litter = 100 << 20;

    /// <summary>What is code comes before the files.</summary>
    private IAssetSource[] _sources = [];
    private volatile ArchiveSource[] _files = [];
    private Dictionary<string, Lazy<object?>> _early = [];
    private int _made;
    private int _toMake;
    private long _tidied;

    /// <summary>All content of this build, in the user's cache.</summary>
    /// <param name="beginsWithBook">The first thing that is seen is the picture book.</param>
    public static Workshop ForUser(bool beginsWithBook = false)
    {
        var root = Directory.CreateDirectory(Path.Combine(Folders.Cache, "Content"));
        var version = typeof(Workshop).Module.ModuleVersionId.ToString("N");
        var yesterday = DateTime.UtcNow.AddDays(-1);
        foreach (var old in root.GetDirectories()
            .OrderByDescending(old => old.LastWriteTimeUtc)
            .Skip(KeptVersions)
            .Where(old => old.LastWriteTimeUtc < yesterday && old.Name != version))
        {
            TryDelete(old);
        }

        // These need no files, so they are there while the files are still being made.
        IAssetSource[] code = [new FirstPictures(beginsWithBook), new ModelSource(), new CrowdSource(), new EffectBook(), new StoryBook()];
        Array.ForEach(code, Assets.Add);
        return new Workshop(Recipes.All, Path.Combine(root.FullName, version)) { _sources = code };
    }

    /// <summary>How much of the missing content is made, from 0 to 1.</summary>
    public float Progress => _toMake == 0 ? 0 : (float)_made / _toMake;

    /// <summary>Offers everything through <see cref="Assets"/>, unless something is missing or damaged and must be made first.</summary>
    public bool TryOpen()
    {
        var archives = OpenFiles(recipes);
        if (archives.Contains(null))
        {
            Close(archives);
            return false;
        }

        Offer(recipes, archives);
        return true;
    }

    /// <summary>Makes what is missing and offers everything through <see cref="Assets"/>.</summary>
    public void Open() => Open(recipes, Environment.ProcessorCount);

    /// <summary>
    /// Ends when the first recipes have been made; some assets of others are on their way. Everything else follows behind, and
    /// is made when it is asked for before its turn.
    /// </summary>
    /// <returns>The work until only the last recipes are missing, and the whole.</returns>
    public (Task Next, Task Whole) OpenFirst(Predicate<Recipe> isFirst, Predicate<Recipe> isLast, params IEnumerable<string> further)
    {
        _early = further.ToDictionary(path => path, path => new Lazy<object?>(() => Make(path)), StringComparer.OrdinalIgnoreCase);
        foreach (var asset in _early.Values)
            Task.Run(() => asset.Value);
        Open([.. recipes.Where(recipe => isFirst(recipe))], Environment.ProcessorCount);
        // Leaves two cores to the game itself.
        var threads = Math.Max(1, Environment.ProcessorCount - 2);
        var next = Task.Run(() => Open([.. recipes.Where(recipe => !isLast(recipe))], threads));
        return (next, next.ContinueWith(_ => Finish(), TaskScheduler.Default));

        void Finish()
        {
            Open(recipes, threads);
            _early = []; // the files have them now
        }
    }

    /// <summary>Writes all content as a content server gives it out.</summary>
    public void Publish(string target)
    {
        var bundles = new BundleSet(target);
        foreach (var recipe in recipes)
            bundles.Add(recipe.FileName.ToLowerInvariant(), File.ReadAllBytes(PathOf(recipe)));
        foreach (var (asset, file) in new ModelSource().Sources)
            bundles.AddAlias(asset, file);
        bundles.WriteList();
    }

    public object? Load(string path)
    {
        foreach (var source in _sources.Concat(_files))
        {
            if (source.Load(path) is { } asset)
                return asset;
        }

        return _early.GetValueOrDefault(path)?.Value ?? Make(path);
    }

    private static void TryDelete(DirectoryInfo folder)
    {
        try
        {
            folder.Delete(recursive: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Info($"Old content stays: {e.Message}");
        }
    }

    private void Open(IReadOnlyList<Recipe> some, int threads)
    {
        Directory.CreateDirectory(folder);
        var archives = OpenFiles(some);
        while (archives.Contains(null))
        {
            Close(archives);
            // Of programs that start together one makes everything. The others go on as soon as what they need is there.
            using var turn = TakeTurn();
            archives = OpenFiles(some);
            if (turn is null)
                continue;

            Make([.. some.Where((_, i) => archives[i] is null)], threads, turn.SafeFileHandle);
            break;
        }

        Offer(some, archives);
    }

    /// <summary>
    /// The system lets go of the file when its program ends, however that comes. Its length tells those who wait how far the
    /// work is.
    /// </summary>
    /// <returns>Null after a moment if another program has it.</returns>
    private FileStream? TakeTurn()
    {
        var turn = Path.Combine(folder, "turn");
        try
        {
            return new FileStream(turn, FileMode.Create, FileAccess.Write, FileShare.None);
        }
        catch (IOException) when (File.Exists(turn))
        {
            (_made, _toMake) = ((int)new FileInfo(turn).Length, Whole);
            Thread.Sleep(100);
            return null;
        }
    }

    private void Offer(IReadOnlyList<Recipe> some, Archive?[] archives)
    {
        var isNew = _files.Length == 0;
        _files = [.. some.Select(PathOf)
            .Select((path, i) => new ArchiveSource(archives[i] ?? Archive.Open(path), () => File.Delete(path)))];
        if (isNew)
            Assets.Add(this);
    }

    private static void Close(Archive?[] archives) => Array.ForEach(archives, archive => archive?.Dispose());

    private object? Make(string path)
    {
        foreach (var recipe in recipes)
        {
            if (recipe.Match(path) is { } value && recipe.Make(value) is { } asset)
                return asset;
        }

        return null;
    }

    private Archive?[] OpenFiles(IReadOnlyList<Recipe> some) =>
        some.AsParallel().AsOrdered().Select(recipe => TryOpen(PathOf(recipe))).ToArray();

    private static Archive? TryOpen(string path)
    {
        try
        {
            return File.Exists(path) ? Archive.Open(path) : null;
        }
        catch (Exception e) when (e is InvalidDataException or IOException)
        {
            Log.Info($"{e.Message} It is made again.");
            return null;
        }
    }

    private void Make(IReadOnlyList<Recipe> missing, int threads, SafeFileHandle turn)
    {
        Batch[] batches = [.. missing.Select(recipe => new Batch(recipe, PathOf(recipe)))];
        (_made, _toMake) = (0, batches.Sum(batch => batch.Count));
        Parallel.ForEach(
            Partitioner.Create(Jobs(batches), EnumerablePartitionerOptions.NoBuffering),
            new ParallelOptions { MaxDegreeOfParallelism = threads },
            job =>
            {
                job.Batch.Make(job.Index);
                TidyUp();
                RandomAccess.SetLength(turn, (long)Interlocked.Increment(ref _made) * Whole / _toMake);
            });
    }

    /// <summary>Goes on each time that a thread has nothing to do.</summary>
    private static IEnumerable<(Batch Batch, int Index)> Jobs(Batch[] batches)
    {
        while ((Array.Find(batches, batch => !batch.IsTaken && !batch.IsBusy) ?? Array.Find(batches, batch => !batch.IsTaken)) is { } next)
            yield return (next, next.Take());
    }

    /// <summary>
    /// Pictures and music leave little behind but large arrays. The system's own rules let more than a gigabyte of them gather,
    /// as they wait for as much again as is in use.
    /// </summary>
    private void TidyUp()
    {
        var (used, before) = (GC.GetTotalAllocatedBytes(), Interlocked.Read(ref _tidied));
        if (used - before > Litter && Interlocked.CompareExchange(ref _tidied, used, before) == before)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    private string PathOf(Recipe recipe) => Path.Combine(folder, recipe.FileName + Extension);
}
