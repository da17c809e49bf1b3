/*
 * Checks that a game leaves the player's files alone while another holds the lock. A first run
 * fills a temporary folder, then the test itself holds the lock file during two more runs, and the
 * contents before and after are compared.
 */
using System.Diagnostics;

namespace Qel.Game.Tests;

/// <summary>The player's files belong to the game that was opened first.</summary>
public sealed class SecondGameTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("zuv-second-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Second_game_writes_nothing()
    {
        var files = Path.Combine(_folder, "Zuv");
        Play("--frames 60");
        File.Delete(Path.Combine(files, "Config.save")); // every game that may write makes one
        var before = Read();
        // Two empty listings would be equal too and prove nothing.
        Assert.NotEmpty(before);
        // The lock must be gone before the files are read again, as the lock file is among them.
        using (new FileStream(Path.Combine(files, "lock"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Play("--frames 60");
            Play("--frames 60 --server https://localhost:1");
        }

        Assert.Equal(before, Read());

        // Keyed by path, so added and missing files show as well as changed ones.
        Dictionary<string, string> Read() =>
            Directory.GetFiles(files, "*", SearchOption.AllDirectories)
                .ToDictionary(file => file, file => Convert.ToHexString(File.ReadAllBytes(file)));
    }

    private void Play(string options)
    {
        var start = new ProcessStartInfo(Path.Combine(Desktop.GameFolder, "Qel.Game"), options)
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        };
        start.Environment["XDG_DATA_HOME"] = _folder;
        start.Environment["XDG_CACHE_HOME"] = Desktop.CacheFolder;
        start.Environment.Remove("DISPLAY");
        using var game = Process.Start(start)!;
        // Drained alongside, since a full error pipe would block the game while the test waits for
        // its output.
        _ = game.StandardError.ReadToEndAsync();
        Assert.NotEmpty(game.StandardOutput.ReadToEnd()); // its times
        game.WaitForExit();
    }
}
