namespace Qel.Client;

public static class Config
{
    /// <summary>The settings of the game on this device.</summary>
    public static QelPrefs Prefs { get; } = new(Path.Combine(FileUtil.PersistentDataPath, "Config"));
}
