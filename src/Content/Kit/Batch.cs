using Qel.Engine;

namespace Qel.Content.Kit;

/// <summary>The assets of one recipe on their way into a file of the cache. Several threads make them.</summary>
internal sealed class Batch(Recipe recipe, string path)
{
    private readonly string[] _paths = [.. recipe.Paths];
    private readonly StoredAsset?[] _assets = new StoredAsset?[recipe.Values.Count];
    private int _taken;
    private int _left = recipe.Values.Count;

    public int Count => _assets.Length;

    /// <summary>Somebody makes or has made each of them.</summary>
    public bool IsTaken => _taken == Count;

    /// <summary>As many are being made as memory has room for.</summary>
    public bool IsBusy => _taken - (Count - Volatile.Read(ref _left)) >= recipe.AtOnce;

    /// <summary>The next one to make. One thread at a time may ask.</summary>
    public int Take() => _taken++;

    public void Make(int index)
    {
        // Pictures that waited for the others of their file would take more than a gigabyte.
        if (recipe.Make(recipe.Values[index]) is { } asset)
            _assets[index] = StoredAsset.Of(asset, packs: Count > 1);
        if (Interlocked.Decrement(ref _left) == 0)
            Write();
    }

    /// <summary>Writes beside the final place first: whatever happens, there is a whole file or none.</summary>
    private void Write()
    {
        var unfinished = $"{path}.new";
        using (var writer = new ArchiveWriter(File.Create(unfinished)))
        {
            for (var i = 0; i < _assets.Length; i++)
            {
                if (_assets[i] is { } asset)
                    writer.Add(_paths[i], asset);
            }
        }

        File.Move(unfinished, path, overwrite: true);
        Array.Clear(_assets);
    }
}
