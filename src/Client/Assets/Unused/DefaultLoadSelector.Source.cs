namespace Qel.Client;

public sealed partial class DefaultLoadSelector
{
    /// <summary>Where the program's own assets lie. It finds them in either place by itself.</summary>
    public enum Source
    {
        Resources,
        LocalAssets,
    }
}
