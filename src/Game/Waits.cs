using System.Diagnostics;
using System.Globalization;
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>
/// Tells how long the player waits for each place of the game, from the start or from what he did last until it answers
/// him; and when he leaves it, for how long its picture stood still at most. His stay in one place doesn't count
/// for the next.
/// </summary>
internal sealed class Waits : Component
{
    private DateTime _since = Process.GetCurrentProcess().StartTime.ToUniversalTime();
    private string _place = "start";
    private bool _isAnswered;
    private long _frame;
    private double _longestFrame;

    public Waits() => SceneObject.SurvivesSceneLoads = true;

    protected override void OnUpdate()
    {
        // What is done while nothing answers doesn't count.
        if (_isAnswered && (Input.WasReleased || Input.WentDown(Key.Enter)))
            _since = DateTime.UtcNow;
        var place = FindPlace();
        _isAnswered = place is not null;
        if (place == _place)
            _longestFrame = Math.Max(_longestFrame, Stopwatch.GetElapsedTime(_frame).TotalMilliseconds);
        else if (place is not null)
            Arrive(place);
        _frame = Stopwatch.GetTimestamp();
    }

    private static bool IsNewsOpen => Components.Find<WebViewWindow>() is { IsLoadFinished: true };

    /// <summary>Where the player stands, if he can do something there.</summary>
    private static string? FindPlace()
    {
        if (NowLoading.IsLoading)
            return null;
        if (Components.Find<TitleView>() is { IsReady: true } title)
            return title.IsInviting || DialogManager.IsOpen() ? "title" : null;
        if (Components.Find<LeagueHblDialog>() is not null)
            return Components.Find<LeagueWatchingItem>() is not null && !AssetManager.Instance.IsLoading ? "live" : null;
        if (HomeSequence.Exists)
            return HomeSequence.IsStateMain() || DialogManager.IsOpen() || IsNewsOpen ? "home" : null;
        if (GameSequence.Exists && GameSequence.Instance.IsDuringaBattle)
            return "battle";
        return Result.Exists ? "result" : null;
    }

    private void Arrive(string place)
    {
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{_place}-frame {_longestFrame:0} ms at most"));
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture, $"{_place}-{place} {(DateTime.UtcNow - _since).TotalMilliseconds:0} ms"));
        (_place, _longestFrame, _since) = (place, 0, DateTime.UtcNow);
    }
}
