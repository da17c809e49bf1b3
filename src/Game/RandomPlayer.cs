using System.Diagnostics;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Engine;

namespace Qel.Game;

/// <summary>
/// Plays battle after battle and watches that nothing fails.
/// Over the server somebody else brings it into its battles; it agrees to all that it is asked on the way.
/// </summary>
internal sealed class RandomPlayer : Robot
{
    private const float LongestBattle = 600;
    private const float SecondsToRead = 2;

    /// <summary>In lessons every other pupil does what he likes for so long.</summary>
    private const float WilfulSeconds = 60;

    private readonly RandomHand _hand;
    private readonly Rebuilding _rebuilding = new();
    private readonly int _battles;
    private readonly bool _hasHome;
    private readonly bool _isOnline;
    private readonly List<string> _errors = [];
    private readonly Dictionary<string, int> _results = [];
    private double _next;
    private double _begun;
    private bool _isCounted;
    private long _memory;
    private int _count;
    private double _playable;
    private long _lastFrame;
    private BattleWatch _watch;
    private OnlineNotes _notes = new();

    public RandomPlayer(int battles, int seed, Errand? errand)
    {
        _battles = battles;
        _hand = new(this, new Random(seed));
        SceneObject.SurvivesSceneLoads = true;
        (_hasHome, _isOnline) = (errand is not null, errand is not (null or Errand.Train));
        _watch = new(_isOnline);
        Log.Written += Note;
    }

    public override bool IsOver => _count == _battles;

    public override bool IsAlone => !_isOnline && !NowLoading.IsLoading && GameSequence.Exists && GameSequence.Instance.IsDuringaBattle;

    public override string ToString() => $"""
        battles {_count}: {string.Join(", ", _results.Select(result => $"{result.Value} {result.Key}"))}
        errors {_errors.Count}
        leak {(_memory == 0 ? 0 : GC.GetTotalMemory(forceFullCollection: true) - _memory) / 1048576.0:0.0} MB
        playable {_playable:0} ms after the start
        redo {_rebuilding.Redo:0.0} ms to compute 200 s anew
        rebuild {_rebuilding.Frame:0.0} ms for the whole frame
        memory {Process.GetCurrentProcess().PeakWorkingSet64 / 1048576.0:0} MB
        """;

    protected override void OnUpdate()
    {
        if (_count == 0 && _begun == 0)
            CountToFirstBattle();
        if (NowLoading.IsLoading)
            return;

        if (GameSequence.Exists && GameSequence.Instance.IsDuringaBattle)
            Play();
        else if (Result.Exists)
            Finish();
        else if (_hasHome)
            Agree();
        else if (!GameSequence.Exists)
            GoOn();
    }

    protected override void OnDestroyed() => Log.Written -= Note;

    private void Note(LogLevel level, string line)
    {
        if (level == LogLevel.Info)
            return;

        // The line itself follows.
        Console.Error.Write($"battle {_count}, {BattleSeconds:0.0} s: ");
        if (level == LogLevel.Error)
            _errors.Add(line);
    }

    private double BattleSeconds => Time.Now - _begun;

    private void Play()
    {
        if (_isCounted || _begun == 0)
            Begin();
        _watch.Watch();
        _rebuilding.Watch();
        if (_isOnline)
            _notes.Watch();
        if (BattleSeconds > LongestBattle)
            throw new InvalidOperationException("The battle doesn't end.");
        _hand.IsWilful = BattleTutorialManager.IsPlaying() && _count % 2 == 1 && BattleSeconds < WilfulSeconds;
        _hand.Play();
    }

    private void Begin()
    {
        _isCounted = false;
        _begun = Time.Now;
        _watch = new(_isOnline);
        _notes = new();
        // The first battle fills the caches.
        if (_count == 1)
            _memory = GC.GetTotalMemory(forceFullCollection: true);
    }

    private void Finish()
    {
        if (!_isCounted)
            Count();
        if (IsOver || Time.Now < _next)
            return;

        _next = Time.Now + SecondsToRead;
        RandomHand.Press(Key.Enter);
    }

    /// <summary>Some lessons lead home without a result.</summary>
    private void GoOn()
    {
        if (_begun != 0 && !_isCounted)
            Count();
        if (!IsOver)
            SequenceManager.Instance.LoadGame();
    }

    private void Count()
    {
        _isCounted = true;
        _count++;
        // A lesson's script isn't part of what can be computed anew.
        if (BattleLogicManager.Exists && !BattleTutorialManager.IsPlaying())
            _rebuilding.MeasureRedo();
        if (_isOnline)
            Console.WriteLine(_notes);
        var end = BattleLogicManager.Exists
            ? BattleLogicManager.Instance.BattleResult
            : TutorialManager.BattleTutorialResult;
        var result = end.ToString();
        _results[result] = _results.GetValueOrDefault(result) + 1;
    }

    /// <summary>Goes on from the title and closes what home has to tell. When nothing lies over it any more, others know the way.</summary>
    private void Agree()
    {
        if (Time.Now < _next || (HomeSequence.IsStateMain() && !PictureDialogManager.Instance.IsOpen))
            return;

        _next = Time.Now + SecondsToRead;
        if (HomeSequence.Exists)
        {
            // The news close by the first, windows that only tell something by the second.
            RandomHand.Press(Key.Escape);
            RandomHand.Press(Key.Enter);
        }
        else if (DialogManager.IsOpen())
        {
            RandomHand.Press(Key.Enter);
        }
        else
        {
            RandomHand.Tap(Screen.Size / 2);
        }
    }

    /// <summary>The time until the player can do something, as if frames came at the game's pace.</summary>
    private void CountToFirstBattle()
    {
        _playable += _lastFrame == 0
            ? (DateTime.UtcNow - Process.GetCurrentProcess().StartTime.ToUniversalTime()).TotalMilliseconds
            : Math.Max(Stopwatch.GetElapsedTime(_lastFrame).TotalMilliseconds, GameLoop.FrameSeconds * 1000);
        _lastFrame = Stopwatch.GetTimestamp();
    }
}
