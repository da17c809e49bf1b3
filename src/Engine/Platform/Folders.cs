namespace Qel.Engine;

/// <summary>Where the game keeps its files. Tests put their own folders in place.</summary>
public static class Folders
{
    private const string Game = "Zuv";

    /// <summary>Files that come with the program; nothing writes there.</summary>
    public static string Program { get; } = AppContext.BaseDirectory;

    /// <summary>Settings and records of this user.</summary>
    public static string Data { get; set; } =
        Path.Combine(Of(Environment.SpecialFolder.LocalApplicationData), Game);

    /// <summary>What can be made again at any time.</summary>
    public static string Cache { get; set; } = Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } cache
        ? Path.Combine(cache, Game)
        : OperatingSystem.IsLinux()
            ? Path.Combine(Of(Environment.SpecialFolder.UserProfile), ".cache", Game)
            : Path.Combine(Data, "Cache");

    /// <summary>Whoever writes there makes the folder, and can say why that isn't possible.</summary>
    private static string Of(Environment.SpecialFolder folder) =>
        Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify);
}
