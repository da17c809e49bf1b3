using System.Buffers.Binary;
using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using Qel.Engine;

namespace Qel.Game.Tests;

/// <summary>A screen of its own that nobody sees, with the running game, a mouse and a camera.</summary>
internal sealed class Desktop : IDisposable
{
    private const int Width = 1280;
    private const int Height = 720;

    /// <summary>Far more than anything takes on a busy machine.</summary>
    private static readonly TimeSpan _patience = TimeSpan.FromMinutes(5);

    private readonly string _folder = Directory.CreateTempSubdirectory("zuv-desktop-").FullName;
    private readonly string _test;
    private readonly Process _screen;
    private readonly string _display;
    private readonly ScreenDoor? _door;
    private readonly Process _game;
    private readonly List<string> _log = [];

    /// <summary>What was clicked away last, and by which colour it is known.</summary>
    private ((int X, int Y) Place, (int X, int Y) Sign, int Color)? _left;

    /// <param name="options">Of the game.</param>
    /// <param name="refusals">So often the screen won't have it at first.</param>
    /// <param name="test">What its log is called by.</param>
    public Desktop(string options = "", int refusals = 0, [CallerMemberName] string test = "")
    {
        _test = test;
        // It chooses a free number itself and tells it. When its last guest goes it would begin anew, and cut who is just coming.
        _screen = Start("Xvfb", $"-displayfd 1 -screen 0 {Width}x{Height}x24 -fbdir {_folder} -nolisten tcp -noreset");
        _display = ":" + _screen.StandardOutput.ReadLine();
        _door = refusals > 0 ? new ScreenDoor(_display, refusals) : null;
        _game = Start(Path.Combine(GameFolder, "Qel.Game"), options, isGame: true);
        _game.OutputDataReceived += (_, line) => Hear(line.Data);
        _game.ErrorDataReceived += (_, line) => Hear(line.Data);
        _game.BeginOutputReadLine();
        _game.BeginErrorReadLine();
    }

    /// <summary>Warnings and errors of the game.</summary>
    public IReadOnlyList<string> Complaints
    {
        get
        {
            lock (_log)
            {
                return [.. _log.Where(line => line.StartsWith("Error:", StringComparison.Ordinal)
                    || line.StartsWith("Warning:", StringComparison.Ordinal))];
            }
        }
    }

    public bool IsRunning => !_game.HasExited;

    public static string GameFolder => Path.Combine(Bin, "Game", Build);

    /// <summary>Content is made once and stays beside the build.</summary>
    public static string CacheFolder => Path.Combine(Bin, "..", "cache");

    private static string Build => new DirectoryInfo(AppContext.BaseDirectory).Name;

    private static string Bin => Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "..", ".."));

    public void Dispose()
    {
        _door?.Dispose();
        foreach (var process in new[] { _game, _screen })
        {
            if (!process.HasExited)
                process.Kill();
            process.WaitForExit();
            process.Dispose();
        }

        Directory.Delete(_folder, recursive: true);
        File.WriteAllLines(ResultPath($"{_test}.log"), _log);
    }

    public void Drag((int X, int Y) from, (int X, int Y) to)
    {
        Mouse($"mousemove {from.X} {from.Y} sleep 0.1 mousedown 1 sleep 0.1");
        for (var step = 1; step <= 8; step++)
            Mouse($"mousemove {from.X + (to.X - from.X) * step / 8} {from.Y + (to.Y - from.Y) * step / 8} sleep 0.04");
        Mouse("sleep 0.1 mouseup 1");
    }

    public void Click((int X, int Y) place) => Mouse($"mousemove {place.X} {place.Y} sleep 0.1 mousedown 1 sleep 0.1 mouseup 1");

    /// <summary>Clicks a place until another one has about this colour.</summary>
    public void ClickThrough(string what, (int X, int Y) place, (int X, int Y) sign, int color)
    {
        WaitFor(what, () => IsNear(sign, color), clicked: place);
        // What passes by may have had the colour for a moment.
        WaitFor(what, sign, color);
    }

    /// <summary>
    /// Clicks a place as long as another one, or itself, has about this colour: what has only just come may miss a click. A pressed
    /// button looks as if it had gone, and a slow game shows that for long; so it is clicked again if it is seen during the next wait.
    /// </summary>
    public void ClickAway((int X, int Y) place, (int X, int Y) sign, int color)
    {
        WaitFor("way on", () => !IsNear(sign, color), clicked: place);
        _left = (place, sign, color);
    }

    /// <summary>
    /// Waits for a question and presses its yes until the question has gone. Both buttons together tell it from figures that dance
    /// by, and the other one doesn't change its colour when the first is pressed.
    /// </summary>
    /// <param name="before">A place that is clicked until it comes.</param>
    public void SayYes(string what, (int X, int Y) yes, int yesColor, (int X, int Y) no, int noColor, (int X, int Y)? before = null)
    {
        WaitFor(what, () => IsNear(yes, yesColor) && IsNear(no, noColor), before);
        WaitFor("answer", () => !IsNear(no, noColor), clicked: yes);
    }

    /// <summary>
    /// Does something again and again until a place has about this colour,
    /// if only for a moment: clicks can get lost, and moments pass unseen.
    /// </summary>
    public void Repeat(Action act, string what, (int X, int Y) place, int color) => WaitFor(what, () =>
    {
        const int Looks = 20;
        act();
        for (var look = 0; look < Looks; look++)
        {
            if (IsNear(place, color))
                return true;
            Thread.Sleep(100);
        }

        return false;
    });

    /// <summary>What a window manager does when its close button is clicked. Gives the program's exit code.</summary>
    public int CloseWindow()
    {
        CloseButton.Click(_display, FindWindow() ?? throw new InvalidOperationException("The game has no window."));
        Assert.True(_game.WaitForExit(_patience), "The game stays open.");
        return _game.ExitCode;
    }

    /// <summary>The screen as the player sees it, kept beside the test's results.</summary>
    public void TakePicture(string name) =>
        File.WriteAllBytes(ResultPath(name + ".png"), Pictures.EncodePng(new Texture(Width, Height, ReadScreen())));

    /// <summary>Waits until a place has about this colour.</summary>
    public void WaitFor(string what, (int X, int Y) place, int color) => WaitFor(what, () => IsNear(place, color));

    public void WaitForWindow() => WaitFor("window", () => FindWindow() is not null);

    private static string ResultPath(string name) =>
        Path.Combine(Directory.CreateDirectory(Path.Combine(Bin, "..", "results", "journey")).FullName, name);

    /// <param name="clicked">A place that is clicked until then.</param>
    private void WaitFor(string what, Func<bool> isThere, (int X, int Y)? clicked = null)
    {
        for (var start = Stopwatch.GetTimestamp(); !isThere(); Thread.Sleep(100))
        {
            if (!IsRunning || Stopwatch.GetElapsedTime(start) > _patience)
            {
                TakePicture($"{_test} failed");
                Assert.Fail($"{(IsRunning ? "Still" : "The game has ended, and")} there is no {what}: see results/journey.\n{string.Join('\n', Complaints)}");
            }

            if (_left is { } left && IsNear(left.Sign, left.Color))
                ClickAndLook(left.Place);
            if (clicked is { } place)
                ClickAndLook(place);
        }

        _left = null;

        void ClickAndLook((int X, int Y) place)
        {
            Click(place);
            Thread.Sleep(1000);
        }
    }

    private nint? FindWindow()
    {
        using var search = Start("xdotool", "search --name ^Zuv$");
        return nint.TryParse(search.StandardOutput.ReadToEnd(), CultureInfo.InvariantCulture, out var window) ? window : null;
    }

    private bool IsNear((int X, int Y) place, int color)
    {
        var pixel = ReadScreen().AsSpan((place.Y * Width + place.X) * 4, 3);
        return Math.Abs(pixel[0] - (color >> 16)) + Math.Abs(pixel[1] - (color >> 8 & 255)) + Math.Abs(pixel[2] - (color & 255)) < 40;
    }

    /// <summary>
    /// Red, green, blue and full cover for each pixel.
    /// The screen is a file with a head, whose numbers have their high byte first.
    /// </summary>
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
        lock (_log)
            _log.Add(line ?? "");
    }

    /// <summary>The player's own files stay out of it.</summary>
    private Process Start(string program, string options, bool isGame = false) => Process.Start(new ProcessStartInfo(program, options)
    {
        RedirectStandardOutput = true,
        RedirectStandardError = isGame,
        Environment =
        {
            ["DISPLAY"] = isGame && _door is not null ? _door.Display : _display,
            ["XDG_DATA_HOME"] = _folder, ["XDG_CACHE_HOME"] = CacheFolder, ["LANG"] = "ja_JP.UTF-8",
        },
    })!; // it is a program, not a document
}
