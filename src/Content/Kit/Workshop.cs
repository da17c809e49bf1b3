using System.Collections.Concurrent;
using Qel.Content.Effects;
using Qel.Engine;

namespace Qel.Content.Kit;

/// <summary>
/// Makes all content into a folder and opens it from there: on many threads, and only the files that are missing or
/// damaged. Assets that no file has are made when they are asked for.
/// </summary>
public sealed class Workshop(IReadOnlyList<Recipe> recipes, string folder) : IAssetSource
{
    private const string Extension = ".zva";

    /// <summary>Older builds may still run beside this one.</summary>
    private const int KeptVersions = 8;

    /// <summary>What is code comes before the files.</summary>
    private IAssetSource[] _sources = [];
    private int _made;
    private int _toMake;

    /// <summary>All content of this build, in the user's cache.</summary>
    public static Workshop ForUser()
    {
        var root = Directory.CreateDirectory(Path.Combine(Folders.Cache, "Content"));
        var version = typeof(Workshop).Module.ModuleVersionId.ToString("N");
        foreach (var old in root.GetDirectories().Where(old => old.Name != version).OrderByDescending(old => old.LastWriteTimeUtc).Skip(KeptVersions))
            TryDelete(old);
        // What needs no file is there while the files are being made.
        IAssetSource[] code = [new FirstPictures(), new ModelSource(), new EffectBook()];
        Array.ForEach(code, Assets.Add);
        return new Workshop(Recipes.All, Path.Combine(root.FullName, version)) { _sources = code };
    }

    /// <summary>How much of the missing content is made, from 0 to 1.</summary>
    public float Progress => _toMake == 0 ? 0 : (float)_made / _toMake;

    /// <summary>Everything lies in the folder already.</summary>
    public bool IsComplete => recipes.All(recipe => File.Exists(PathOf(recipe)));

    /// <summary>Makes what is missing and offers everything through <see cref="Assets"/>.</summary>
    public void Open()
    {
        Directory.CreateDirectory(folder);
        var archives = OpenFiles();
        if (archives.Contains(null))
        {
            // Of programs that start together one makes everything.
            using var turn = WaitForTurn();
            archives = OpenFiles();
            Make([.. recipes.Where((_, i) => archives[i] is null)]);
        }

        _sources = [.. _sources, .. recipes.Select(PathOf).Select((path, i) => new ArchiveSource(archives[i] ?? Archive.Open(path), () => File.Delete(path)))];
        Assets.Add(this);
    }

    /// <summary>Writes all content as a content server gives it out.</summary>
    public void Publish(string target)
    {
        var bundles = new BundleSet(target);
        foreach (var recipe in recipes)
            bundles.Add(Path.GetFileNameWithoutExtension(PathOf(recipe)).ToLowerInvariant(), File.ReadAllBytes(PathOf(recipe)));
        foreach (var (asset, file) in new ModelSource().Sources)
            bundles.AddAlias(asset, file);
        bundles.WriteList();
    }

    public object? Load(string path)
    {
        foreach (var source in _sources)
        {
            if (source.Load(path) is { } asset)
                return asset;
        }

        foreach (var recipe in recipes)
        {
            if (recipe.Match(path) is { } value && recipe.Make(value) is { } asset)
                return asset;
        }

        return null;
    }

    private static void TryDelete(DirectoryInfo folder)
    {
        try
        {
            folder.Delete(recursive: true);
        }
        catch (IOException e)
        {
            Log.Info($"Old content stays: {e.Message}");
        }
    }

    /// <summary>The system lets go of the file when its program ends, however that comes.</summary>
    private FileStream WaitForTurn()
    {
        var turn = Path.Combine(folder, "turn");
        while (true)
        {
            try
            {
                return new FileStream(turn, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
            }
            catch (IOException) when (File.Exists(turn))
            {
                Thread.Sleep(100);
            }
        }
    }

    private Archive?[] OpenFiles() => recipes.AsParallel().AsOrdered().Select(recipe => TryOpen(PathOf(recipe))).ToArray();

    private static Archive? TryOpen(string path)
    {
        try
        {
            return File.Exists(path) ? Archive.Open(path) : null;
        }
        catch (Exception e) when (e is InvalidDataException or IOException)
        {
            Log.Warn($"{e.Message} It is made again.");
            return null;
        }
    }

    private void Make(IReadOnlyList<Recipe> missing)
    {
        var jobs = new List<(Batch Batch, int Index)>();
        foreach (var recipe in missing)
        {
            var batch = new Batch(recipe, PathOf(recipe));
            jobs.AddRange(Enumerable.Range(0, batch.Count).Select(index => (batch, index)));
        }

        _toMake = jobs.Count;
        Parallel.ForEach(Partitioner.Create(jobs, EnumerablePartitionerOptions.NoBuffering), job =>
        {
            job.Batch.Make(job.Index);
            Interlocked.Increment(ref _made);
        });
    }

    private string PathOf(Recipe recipe) =>
        Path.Combine(folder, string.Concat(recipe.Pattern.Select(sign => char.IsLetterOrDigit(sign) ? sign : '_')) + Extension);
}
