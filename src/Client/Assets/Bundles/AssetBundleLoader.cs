/*
 * Queues a bundle's dependencies as one batch in Begin, then opens the archive on a pool thread
 * and mounts it in Complete. Complete returns early while the batch or the opening task is
 * unfinished, so it relies on being called again. References are passed on to the batch, which
 * ties the dependencies to their user.
 */
namespace Qel.Client.AssetBundle;

/// <summary>
/// Opens a bundle after those that it needs. While it is open, its assets are there for everybody by their paths.
/// </summary>
public sealed class AssetBundleLoader : AssetBundleDownloader
{
    private BatchLoader? _needed;
    private Task<Archive>? _opening;
    private Archive? _archive;
    private ArchiveSource? _source;

    public override object? Result => _archive;

    public override void AddRef()
    {
        base.AddRef();
        _needed?.AddRef();
    }

    public override void ReleaseRef()
    {
        base.ReleaseRef();
        _needed?.ReleaseRef();
    }

    public override void Unload(bool unloadAllLoadedObjects)
    {
        // An opening under way isn't stopped; its archive is disposed once it arrives. A failed
        // one leaves nothing to dispose.
        _opening?.ContinueWith(
            static opened => opened.GetAwaiter().GetResult().Dispose(),
            CancellationToken.None, TaskContinuationOptions.OnlyOnRanToCompletion, TaskScheduler.Default);
        _opening = null;
        if (_archive is null)
            return;

        Assets.Unmount(_source!, unloadAllLoadedObjects ? _archive.Entries.Select(entry => entry.Name) : []); // set with the archive
        _archive.Dispose();
        _archive = null;
    }

    protected override void Begin()
    {
        base.Begin();
        // A repeated Begin keeps the first batch, so dependencies aren't requested twice.
        if (_needed is not null || Bundle?.Dependencies is not { Length: > 0 } needed)
            return;

        _needed = new BatchLoader();
        var list = AssetBundleManager.Instance.Bundles!; // the entry comes from it
        foreach (var index in needed)
            _needed.Load<Archive>(AddressOf(list, index, Static));
    }

    protected override void Complete()
    {
        if (_needed is { IsDone: false })
            return;

        var (path, isScrambled) = (FullPath!, Bundle!.ObfuscatedData); // known since the file is there
        _opening ??= Task.Run(() => Open(path, isScrambled));
        if (!_opening.IsCompleted)
            return;

        if (_opening.IsCompletedSuccessfully)
        {
            _archive = _opening.GetAwaiter().GetResult();
            Assets.Mount(_source = new ArchiveSource(_archive));
            base.Complete();
        }
        else
        {
            Log.Warn($"{path} is damaged and will be downloaded again: {_opening.Exception?.InnerException?.Message}");
            // While the digest is stored, IsValid can go on accepting the same file.
            AssetBundleManager.Instance.ForgetHash(Bundle.Path!);
            SetError();
        }

        // Cleared after either outcome, so that another attempt starts a new task instead of
        // meeting the failed one.
        _opening = null;
    }

    /// <summary>
    /// A node with path "ui/main" gives "ui/main.bdl". The list goes along because the index only
    /// has meaning within it.
    /// </summary>
    internal static QelAssetAddress AddressOf(Shared.AssetBundle.AssetBundleTree list, int index, bool isStatic) =>
        new(BundlePaths.GetPathWithExt(list.Nodes![index].Path!)) { Bundles = list, Index = index, Static = isStatic };

    private static Archive Open(string path, bool isScrambled)
    {
        if (!isScrambled)
            return Archive.Open(path);

        var stream = new ScrambleStream(File.OpenRead(path), AssetBundleManager.Scrambler);
        try
        {
            return new Archive(stream, System.IO.Path.GetFileName(path));
        }
        catch
        {
            // If the constructor throws, the caller gets no archive to dispose, so the file must
            // be closed here.
            stream.Dispose();
            throw;
        }
    }
}
