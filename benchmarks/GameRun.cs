using System.Diagnostics;
using System.Globalization;

namespace Qel.Bench;

/// <summary>The game itself, run as a process of its own; in the end it prints what it has measured.</summary>
internal static class GameRun
{
    /// <summary>Without drawing, a driver that does nothing leaves only our own work.</summary>
    /// <param name="options">What the game is told.</param>
    /// <param name="noDrawing">Leaves the driver out.</param>
    /// <param name="player">A folder for the player's data, in place of the user's own.</param>
    /// <param name="isFirst">Nothing has been made yet: the content goes into that folder too.</param>
    public static Process Start(string options, bool noDrawing, string? player = null, bool isFirst = false)
    {
        var game = Path.Combine(AppContext.BaseDirectory, "..", "..", "..", "publish", "Game", "release", "Qel.Game");
        var start = new ProcessStartInfo(game, options) { RedirectStandardOutput = true };
        if (noDrawing)
            start.Environment["GALLIUM_NOOP"] = "1";
        if (player is not null)
            (start.Environment["XDG_DATA_HOME"], start.Environment["LANG"]) = (player, "en_US.UTF-8");
        if (isFirst)
            start.Environment["XDG_CACHE_HOME"] = player;
        return Process.Start(start) ?? throw new InvalidOperationException($"{game} doesn't start.");
    }

    public static string[] LinesOf(Process game)
    {
        using (game)
            return game.StandardOutput.ReadToEnd().Split('\n');
    }

    /// <summary>The number behind a word that begins a line.</summary>
    public static double Number(string[] lines, string word) =>
        double.Parse(lines.First(line => line.StartsWith(word, StringComparison.Ordinal)).Split(' ')[1], CultureInfo.InvariantCulture);

    public static double Measure(string word, string options, bool noDrawing = false) => Number(LinesOf(Start(options, noDrawing)), word);

    /// <summary>Who has never played. All that the game has loaded for him goes with him.</summary>
    public static string[] WithNewPlayer(Func<string, string[]> play)
    {
        var player = Directory.CreateTempSubdirectory("zuv-bench-").FullName;
        try
        {
            return play(player);
        }
        finally
        {
            Directory.Delete(player, recursive: true);
        }
    }
}
