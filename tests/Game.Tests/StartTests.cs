using System.Diagnostics;

namespace Qel.Game.Tests;

/// <summary>What the program says before it opens its window.</summary>
public sealed class StartTests
{
    [Theory]
    [InlineData("Qel.Game.dll")] // there, but no list
    [InlineData("missing.pem")]
    public void Who_trusts_nobody_is_told_so(string list)
    {
        var path = Path.Combine(Desktop.GameFolder, list);
        var start = new ProcessStartInfo(Path.Combine(Desktop.GameFolder, "Qel.Game"), ["--server", "https://localhost:1", "--trust", path])
        {
            RedirectStandardError = true,
        };
        using var game = Process.Start(start)!;
        Assert.Equal($"{path} holds no certificate, so nothing could vouch for the server.", game.StandardError.ReadToEnd().Trim());
        game.WaitForExit();
        Assert.Equal(1, game.ExitCode);
    }
}
