using System.Globalization;
using System.Numerics;
using Qel.Engine;

namespace Qel.Game;

/// <summary>
/// Plays back what a player did. Each line of its file has a time in seconds and an event, places counting from the
/// lower left: "0.5 down 640 360", "0.6 move 700 360", "0.7 up 700 360", "1 wheel 640 360 -2", "1.5 key Escape",
/// "2 text abc". A word after the place names another button than the left one.
/// </summary>
internal sealed class Playback : Component
{
    private readonly Queue<(double Time, InputEvent Happened)> _waiting;

    public Playback(IEnumerable<string> lines)
    {
        SceneObject.SurvivesSceneLoads = true;
        _waiting = new(lines.Where(line => line.Length > 0 && line[0] != '#').SelectMany(Read).OrderBy(each => each.Item1));
    }

    protected override void OnUpdate()
    {
        while (_waiting.TryPeek(out var next) && next.Time <= Time.RealNow)
            Input.Feed(_waiting.Dequeue().Happened);
    }

    private static IEnumerable<(double, InputEvent)> Read(string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var time = Number(words[0]);
        return words[1] switch
        {
            "down" => [(time, Pointer(InputKind.PointerDown))],
            "move" => [(time, Pointer(InputKind.PointerMove))],
            "up" => [(time, Pointer(InputKind.PointerUp))],
            "click" => [(time, Pointer(InputKind.PointerDown)), (time + 0.1, Pointer(InputKind.PointerUp))],
            "wheel" => [(time, Pointer(InputKind.Wheel) with { Amount = Number(words[4]) })],
            "key" => [(time, KeyPress(InputKind.KeyDown)), (time + 0.1, KeyPress(InputKind.KeyUp))],
            "text" => [(time, new InputEvent(InputKind.Text) { Text = string.Join(' ', words[2..]) })],
            _ => throw new FormatException($"Unknown event: {line}"),
        };

        InputEvent Pointer(InputKind kind) => new(kind)
        {
            Position = new Vector2(Number(words[2]), Number(words[3])),
            Button = words.Length > 4 && Enum.TryParse<PointerButton>(words[4], ignoreCase: true, out var button) ? button : default,
        };

        InputEvent KeyPress(InputKind kind) => new(kind) { Key = Enum.Parse<Key>(words[2], ignoreCase: true) };
    }

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
