using Qel.Engine;

namespace Qel.Content.Kit;

/// <summary>The assets of one recipe on their way into a file of the cache. Several threads make them.</summary>
internal sealed class Batch(Recipe recipe, string path)
{
    private readonly string[] _paths = [.. recipe.Paths];
    private readonly object?[] _assets = new object?[recipe.Values.Count];
    private int _left = recipe.Values.Count;

    public int Count => _assets.Length;

    public void Make(int index)
    {
        _assets[index] = recipe.Make(recipe.Values[index]);
        if (Interlocked.Decrement(ref _left) == 0)
            Write();
    }

    /// <summary>Writes beside the final place first: whatever happens, there is a whole file or none.</summary>
    private void Write()
    {
        var unfinished = $"{path}.new";
        using (var writer = new ArchiveWriter(File.Create(unfinished), packs: Count > 1))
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
