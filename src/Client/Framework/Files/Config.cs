namespace Qel.Client;

public static class Config
{
    /// <summary>The settings of the game on this device.</summary>
    public static QelPrefs Prefs { get; } = new(Path.Combine(FileUtil.PersistentDataPath, "Config"));

    /// <summary>A second file for the little that must outlive the loss of the settings.</summary>
    public static QelPrefs Store { get; } = new(Path.Combine(FileUtil.PersistentDataPath, "Store"));
}
