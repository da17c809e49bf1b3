namespace Qel.Engine;

/// <summary>Something that has assets by path, such as the files in a folder.</summary>
public interface IAssetSource
{
    /// <summary>The asset at a path, or null. Any thread may ask.</summary>
    object? Load(string path);
}
