/*
 * Starts the real program under conditions that hinder it and checks what comes of it. Two tests
 * compare the error output and the exit code 1, while the last one expects a window in spite of
 * refused connections.
 */
using System.Diagnostics;

namespace Qel.Game.Tests;

/// <summary>What the program does until its window is open.</summary>
public sealed class StartTests
{
    [Theory]
    [InlineData("--trust Qel.Game.dll", "Qel.Game.dll holds no certificate, so nothing could vouch for the server.")]
    [InlineData("--trust missing.pem", "missing.pem holds no certificate, so nothing could vouch for the server.")]
    [InlineData("--quality 3", "--quality takes a number from 0 to 2.")]
    [InlineData("--galery", "There is no --galery. --help names all that there is.")]
    [InlineData("", "Zuv can't open its window: x11 not available.")] // as there is no screen
    public void Who_cannot_play_is_told_why(string options, string reason)
    {
        // File names in the options are relative to the working directory: Qel.Game.dll is there
        // but is no certificate, missing.pem isn't there, and both get the same answer.
        var start = new ProcessStartInfo(Path.Combine(Desktop.GameFolder, "Qel.Game"), options)
        {
            RedirectStandardError = true, WorkingDirectory = Desktop.GameFolder,
            Environment = { ["DISPLAY"] = "", ["SDL_VIDEO_DRIVER"] = "x11" },
        };
        using var game = Process.Start(start)!;
        // Read to the end before waiting, or a full pipe could block both sides. Any further line
        // of error output fails the test.
        Assert.Equal(reason, game.StandardError.ReadToEnd().Trim());
        game.WaitForExit();
        Assert.Equal(1, game.ExitCode);
    }

    /// <summary>A home that is no folder keeps even those out who may write anywhere.</summary>
    [Fact]
    public void Who_has_no_place_for_files_is_told_so()
    {
        var start = new ProcessStartInfo(Path.Combine(Desktop.GameFolder, "Qel.Game"), "--frames 1")
        {
            RedirectStandardError = true, Environment = { ["HOME"] = Path.Combine(Desktop.GameFolder, "Qel.Game.dll") },
        };
        // With the XDG folders set, the game could find a place without HOME.
        Array.ForEach(["DISPLAY", "XDG_DATA_HOME", "XDG_CACHE_HOME"], name => start.Environment.Remove(name));
        using var game = Process.Start(start)!;
        var complaint = game.StandardError.ReadToEnd();
        Assert.Contains("Zuv can't write its pictures and sounds: ", complaint, StringComparison.Ordinal);
        Assert.DoesNotContain("   at ", complaint, StringComparison.Ordinal); // no trace
        game.WaitForExit();
        Assert.Equal(1, game.ExitCode);
    }

    [Fact]
    public void A_screen_that_refuses_at_first_is_asked_again()
    {
        // The door drops connections while the count is 2 and 1, and lets the third through. The
        // window is looked for on the screen directly, so that search uses up no refusal.
        using var desktop = new Desktop(refusals: 2);
        desktop.WaitForWindow();
    }
}
