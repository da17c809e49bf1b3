namespace Qel.Engine.Tests;

/// <summary>
/// Warnings and errors that are logged during a test. The engine goes on when a callback throws, so a test hears of it only here:
/// what it didn't expect fails it at its end, and so does what it expected in vain.
/// </summary>
internal sealed class Complaints : IDisposable
{
    private readonly Lock _lock = new();
    private readonly List<string> _lines = [];
    private readonly List<(string Part, int Times)> _expected = [];

    public Complaints() => Log.Written += Keep;

    public void Expect(string part, int times) => _expected.Add((part, times));

    /// <summary>Also what the end of the test itself brings about counts.</summary>
    public void Dispose()
    {
        Log.Written -= Keep;
        foreach (var (part, times) in _expected)
        {
            var came = _lines.RemoveAll(line => line.Contains(part, StringComparison.Ordinal));
            Assert.True(came == times, $"'{part}' should be logged {times}x, not {came}x.");
        }

        // One fault may come back every frame.
        var kinds = _lines.GroupBy(line => line).Select(same => $"{same.Count()}x {same.Key}");
        Assert.True(_lines.Count == 0, $"{_lines.Count} unexpected lines in the log:\n{string.Join('\n', kinds.Take(10))}");
    }

    private void Keep(LogLevel level, string line)
    {
        if (level == LogLevel.Info)
            return;

        lock (_lock)
            _lines.Add($"{level}: {line}");
    }
}
