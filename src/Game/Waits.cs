using System.Diagnostics;
using System.Globalization;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>
/// How long the player waits for each place of the game, from the start or from what he did last until it answers him; and
/// the longest time for which its picture stood still.
/// </summary>
internal sealed class Waits : Component
{
    private readonly Dictionary<string, List<double>> _waits = [];
    private readonly Dictionary<string, double> _longestFrames = [];
    private DateTime _since = Process.GetCurrentProcess().StartTime.ToUniversalTime();
    private string? _place;
    private bool _isAnswered;
    private long _frame = Stopwatch.GetTimestamp();

    public Waits() => SceneObject.SurvivesSceneLoads = true;

    public override string ToString() => string.Join('\n', _waits.Select(wait => string.Create(
        CultureInfo.InvariantCulture,
        $"{wait.Key} {wait.Value.Max():0} ms to wait at most, {wait.Value.Order().ElementAt(wait.Value.Count / 2):0} usually; longest frame {_longestFrames.GetValueOrDefault(wait.Key):0} ms")));

    protected override void OnUpdate()
    {
        var frame = Stopwatch.GetElapsedTime(_frame).TotalMilliseconds;
        _frame = Stopwatch.GetTimestamp();
        if (_isAnswered && (Input.WasReleased || Input.WentDown(Key.Enter)))
            _since = DateTime.UtcNow;
        var place = FindPlace();
        if (frame > 50)
            Console.Error.WriteLine($"{Time.RealNow:0.00} {Scenes.Active.Name} {place} {frame:0}");
        _isAnswered = place is not null;
        if (place is not null && place == _place)
            _longestFrames[place] = Math.Max(_longestFrames.GetValueOrDefault(place), frame);
        else if (place is not null)
            Arrive(place);
    }

    /// <summary>Where the player stands, if he can do something there.</summary>
    private static string? FindPlace()
    {
        if (NowLoading.IsLoading)
            return null;
        if (Components.Find<TitleView>() is { IsReady: true } title)
            return title.IsInviting || DialogManager.IsOpen() ? "title" : null;
        if (HomeSequence.IsStateMain() || (HomeSequence.Exists && DialogManager.IsOpen()))
            return "home";
        if (GameSequence.Exists && GameSequence.Instance.IsDuringaBattle)
            return "battle";
        return Result.Exists ? "result" : null;
    }

    private void Arrive(string place)
    {
        _place = place;
        if (!_waits.TryGetValue(place, out var waits))
            _waits[place] = waits = [];
        waits.Add((DateTime.UtcNow - _since).TotalMilliseconds);
        Console.Error.WriteLine($"{Time.RealNow:0.00} {place} after {waits[^1]:0}");
    }
}
