using System.Buffers.Binary;
using System.Diagnostics;
using System.Globalization;
using Qel.Engine;

namespace Qel.Game.Tests;

/// <summary>A screen of its own that nobody sees, with the running game, a mouse and a camera.</summary>
internal sealed class Desktop : IDisposable
{
    private const int Width = 1280;
    private const int Height = 720;

    private readonly string _folder = Directory.CreateTempSubdirectory("zuv-desktop-").FullName;
    private readonly Process _screen;
    private readonly string _display;
    private readonly Process _game;
    private readonly List<string> _complaints = [];

    /// <param name="options">Of the game.</param>
    public Desktop(string options = "")
    {
        // It chooses a free number itself and tells it.
        _screen = Start("Xvfb", $"-displayfd 1 -screen 0 {Width}x{Height}x24 -fbdir {_folder} -nolisten tcp");
        _display = ":" + _screen.StandardOutput.ReadLine();
        _game = Start(Path.Combine(GameFolder, "Qel.Game"), options);
        _game.ErrorDataReceived += (_, line) => Hear(line.Data);
        _game.BeginErrorReadLine();
    }

    /// <summary>Warnings and errors of the game.</summary>
    public IReadOnlyList<string> Complaints => _complaints;

    public bool IsRunning => !_game.HasExited;

    public static string GameFolder => Path.Combine(Bin, "Game", Build);

    /// <summary>Content is made once and stays beside the build.</summary>
    public static string CacheFolder => Path.Combine(Bin, "..", "cache");

    private static string Build => new DirectoryInfo(AppContext.BaseDirectory).Name;

    private static string Bin => Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "..", ".."));

    public void Dispose()
    {
        foreach (var process in new[] { _game, _screen })
        {
            if (!process.HasExited)
                process.Kill();
            process.WaitForExit();
            process.Dispose();
        }

        Directory.Delete(_folder, recursive: true);
    }

    public void Drag((int X, int Y) from, (int X, int Y) to)
    {
        Mouse($"mousemove {from.X} {from.Y} sleep 0.1 mousedown 1 sleep 0.1");
        for (var step = 1; step <= 8; step++)
            Mouse($"mousemove {from.X + (to.X - from.X) * step / 8} {from.Y + (to.Y - from.Y) * step / 8} sleep 0.04");
        Mouse("sleep 0.1 mouseup 1");
    }

    public void Click((int X, int Y) place) => Mouse($"mousemove {place.X} {place.Y} sleep 0.1 mousedown 1 sleep 0.1 mouseup 1");

    /// <summary>Clicks a place, once a second, until another one has about this colour.</summary>
    public void ClickThrough(string what, (int X, int Y) place, (int X, int Y) sign, int color, int seconds)
    {
        for (var start = Stopwatch.GetTimestamp(); IsRunning && !IsNear(sign, color) && Stopwatch.GetElapsedTime(start).TotalSeconds < seconds; Thread.Sleep(1000))
            Click(place);
        // What passes by may have had the colour for a moment.
        WaitFor(what, sign, color, seconds: 30);
    }

    /// <summary>What a window manager does when its close button is clicked. Gives the program's exit code.</summary>
    public int CloseWindow()
    {
        using (var search = Start("xdotool", "search --name ^Zuv$"))
            CloseButton.Click(_display, nint.Parse(search.StandardOutput.ReadToEnd().Trim(), CultureInfo.InvariantCulture));
        Assert.True(_game.WaitForExit(TimeSpan.FromSeconds(20)), "The game stays open.");
        return _game.ExitCode;
    }

    /// <summary>The screen as the player sees it, kept beside the test's results.</summary>
    public void TakePicture(string name)
    {
        var results = Directory.CreateDirectory(Path.Combine(Bin, "..", "results", "pictures")).FullName;
        File.WriteAllBytes(Path.Combine(results, name + ".png"), Pictures.EncodePng(new Texture(Width, Height, ReadScreen())));
    }

    /// <summary>Waits until a place has about this colour.</summary>
    public void WaitFor(string what, (int X, int Y) place, int color, int seconds)
    {
        for (var start = Stopwatch.GetTimestamp(); !IsNear(place, color); Thread.Sleep(100))
        {
            if (IsRunning && Stopwatch.GetElapsedTime(start).TotalSeconds < seconds)
                continue;

            TakePicture("failed");
            Assert.Fail($"{(IsRunning ? $"After {seconds} s" : "The game has ended, and")} there is no {what}: see pictures/failed.png.\n{string.Join('\n', _complaints)}");
        }
    }

    private bool IsNear((int X, int Y) place, int color)
    {
        var pixel = ReadScreen().AsSpan((place.Y * Width + place.X) * 4, 3);
        return Math.Abs(pixel[0] - (color >> 16)) + Math.Abs(pixel[1] - (color >> 8 & 255)) + Math.Abs(pixel[2] - (color & 255)) < 40;
    }

    /// <summary>Red, green, blue and full cover for each pixel. The screen is a file with a head, whose numbers have their high byte first.</summary>
    private byte[] ReadScreen()
    {
        using var file = new FileStream(Path.Combine(_folder, "Xvfb_screen0"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        var start = Number(0) + Number(19) * 12;
        var pixels = new byte[Width * Height * 4];
        for (var i = 0; i < pixels.Length; i += 4)
            (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]) = (bytes[start + i + 2], bytes[start + i + 1], bytes[start + i], 255);
        return pixels;

        int Number(int index) => BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(index * 4));
    }

    private void Mouse(string does)
    {
        using var mouse = Start("xdotool", does);
        mouse.WaitForExit();
    }

    private void Hear(string? line)
    {
        if (line is not null && (line.StartsWith("Error:", StringComparison.Ordinal) || line.StartsWith("Warning:", StringComparison.Ordinal)))
            _complaints.Add(line);
    }

    /// <summary>The player's own files stay out of it.</summary>
    private Process Start(string program, string options) => Process.Start(new ProcessStartInfo(program, options)
    {
        RedirectStandardOutput = true,
        RedirectStandardError = program.EndsWith("Qel.Game", StringComparison.Ordinal),
        Environment =
        {
            ["DISPLAY"] = _display, ["XDG_DATA_HOME"] = _folder, ["XDG_CACHE_HOME"] = CacheFolder, ["LANG"] = "ja_JP.UTF-8",
        },
    })!; // it is a program, not a document
}
