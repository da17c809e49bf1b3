namespace Qel.Client;

public sealed partial class QelPrefs
{
    /// <summary>Content of a settings file.</summary>
    [Record]
    public partial class PrefsData
    {
        public Dictionary<string, float>? Floats { get; set; } = new();
        /// <summary>Also flags as 1 and 0.</summary>
        public Dictionary<string, int>? Integers { get; set; } = new();
        public Dictionary<string, string>? Strings { get; set; } = new();
    }
}
