using System.Diagnostics;
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Engine;

namespace Qel.Game;

/// <summary>
/// Plays battle after battle by mouse: it places cards more or less sensibly, changes its mind, and draws with stars.
/// Meanwhile it watches that every unit, tower and draw comes and goes once, and that nothing fails. Over the server
/// somebody else brings it into its battles; it agrees to all that it is asked on the way.
/// </summary>
internal sealed class RandomPlayer : Component
{
    private const float Thought = 0.6f;
    private const float LongestBattle = 600;
    private const float SecondsToRead = 2;

    /// <summary>In so many seconds without a pause it can't have placed cards.</summary>
    private const float LongestOrders = 10;

    /// <summary>What a late order costs is told for this time of a battle.</summary>
    private const int RedoneSeconds = 200;

    private readonly Random _dice;
    private readonly int _battles;
    private readonly bool _hasHome;
    private readonly bool _isOnline;
    private readonly HashSet<(int Number, int Draw)> _present = [];
    private readonly HashSet<(int Number, int Draw)> _gone = [];
    private readonly List<string> _errors = [];
    private readonly Dictionary<string, int> _results = [];
    private double _next;
    private double _begun;
    private double _settled;
    private bool _isCounted;
    private long _memory;
    private int _count;
    private double _playable;
    private double _redo;
    private long _lastFrame;
    private OnlineNotes _notes = new();

    public RandomPlayer(int battles, int seed, Errand? errand)
    {
        (_battles, _dice, SceneObject.SurvivesSceneLoads) = (battles, new Random(seed), true);
        (_hasHome, _isOnline) = (errand is not null, errand is not (null or Errand.Train));
        Log.Written += Note;
    }

    public bool IsOver => _count == _battles;

    /// <summary>Nobody else waits, so such a battle may pass as fast as it can.</summary>
    public bool IsFightingAlone => !_isOnline && !NowLoading.IsLoading && GameSequence.Exists && GameSequence.Instance.IsDuringaBattle;

    public override string ToString() => $"""
        battles {_count}: {string.Join(", ", _results.Select(result => $"{result.Value} {result.Key}"))}
        errors {_errors.Count}
        leak {(_memory == 0 ? 0 : GC.GetTotalMemory(forceFullCollection: true) - _memory) / 1048576.0:0.0} MB
        playable {_playable:0} ms after the start
        redo {_redo:0.0} ms for a late order at {RedoneSeconds} s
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
            SequenceManager.Instance.LoadGame();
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

    /// <summary>Which way the enemy lies.</summary>
    private static float Forward => GameManager.GetTeamDirection(GameManager.Instance.MyTeam).Z;

    private void Play()
    {
        if (_isCounted || _begun == 0)
            Begin();
        Watch();
        if (_isOnline)
            _notes.Watch();
        if (BattleSeconds > LongestBattle)
            throw new InvalidOperationException("The battle doesn't end.");
        if (Time.Now < _next)
            return;

        _next = Time.Now + Thought * (0.5 + _dice.NextDouble());
        if (GameManager.Instance.GameMode != BtlLogicEnum.GAME_MODE.Normal)
            PressButton();
        else if (!DrawFromStar())
            PlaceCard();
    }

    private void Begin()
    {
        (_isCounted, _begun, _settled, _notes) = (false, Time.Now, Time.Now, new());
        _present.Clear();
        _gone.Clear();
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
        Press(Key.Enter);
    }

    private void Count()
    {
        _isCounted = true;
        _count++;
        if (_isOnline)
            Console.WriteLine(_notes);
        else
            MeasureRedo();
        var result = BattleLogicManager.Instance.BattleResult.ToString();
        _results[result] = _results.GetValueOrDefault(result) + 1;
    }

    /// <summary>Goes on from the title and closes what home has to tell. When home stands, others know the way.</summary>
    private void Agree()
    {
        if (Time.Now < _next || HomeSequence.IsStateMain())
            return;

        _next = Time.Now + SecondsToRead;
        if (HomeSequence.Exists)
        {
            // The news close by the first, windows that only tell something by the second.
            Press(Key.Escape);
            Press(Key.Enter);
        }
        else if (DialogManager.IsOpen())
        {
            Press(Key.Enter);
        }
        else
        {
            Feed(InputKind.PointerDown, Screen.Size / 2);
            Feed(InputKind.PointerUp, Screen.Size / 2);
        }
    }

    private static void Press(Key key)
    {
        Input.Feed(new InputEvent(InputKind.KeyDown) { Key = key });
        Input.Feed(new InputEvent(InputKind.KeyUp) { Key = key });
    }

    /// <summary>The time until the player can do something, as if frames came at the game's pace.</summary>
    private void CountToFirstBattle()
    {
        _playable += _lastFrame == 0
            ? (DateTime.UtcNow - Process.GetCurrentProcess().StartTime.ToUniversalTime()).TotalMilliseconds
            : Math.Max(Stopwatch.GetElapsedTime(_lastFrame).TotalMilliseconds, GameLoop.FrameSeconds * 1000);
        _lastFrame = Stopwatch.GetTimestamp();
    }

    /// <summary>Runs the battle anew, as a late order makes the game do.</summary>
    private void MeasureRedo()
    {
        var logic = BattleLogicManager.Instance;
        var start = Stopwatch.GetTimestamp();
        logic.ReCalcLogic(logic.TotalCounter);
        _redo = Math.Max(_redo, Stopwatch.GetElapsedTime(start).TotalMilliseconds * RedoneSeconds / logic.LateTime);
    }

    private void Watch()
    {
        var game = GameManager.Instance;
        var now = game.UnitList.Select(unit => (unit.UnitNo, 0)).Concat(game.TowerList.Select(tower => (tower.UniqueId, 0)))
            .Concat(game.DBulletList.Select(draw => (draw.ShooterNo, draw.RegistId))).ToList();
        // Late orders of a server may save who had gone.
        if (now.Distinct().Count() < now.Count || (!_isOnline && now.Exists(_gone.Contains)))
            Log.Error("A unit, tower or draw has come twice.");
        _gone.UnionWith(_present.Except(now));
        _present.Clear();
        _present.UnionWith(now);

        // An order takes a third of a second.
        var isLate = Time.Now > _settled + LongestOrders;
        if (isLate)
            Log.Error("A placement is never carried out.");
        if (isLate || PlayerManager.Instance.GetUseMp(GameManager.Instance.MyPlayerType) == 0)
            _settled = Time.Now;
    }

    /// <summary>Spectators bet, show stamps, change speed and camera. Only the way out is left alone.</summary>
    private void PressButton()
    {
        var buttons = BattleUiManager.Instance.Canvases.SelectMany(canvas => canvas.SceneObject.GetAllBelow<OvButton>())
            .Where(button => button != ButtonManager.Instance.DefaultButton.CloseButton).ToArray();
        if (buttons.Length > 0)
            buttons[_dice.Next(buttons.Length)].Click();
    }

    private void PlaceCard()
    {
        var player = GameManager.Instance.MyPlayerType;
        var cards = BattleLogicManager.Instance.GetCards(player);
        if (cards.Count == 0)
            return;

        var choice = _dice.Next(4);
        // Now and then it tries a card that it can't pay.
        if (cards[choice].MstCardRecord?.Cost > PlayerManager.Instance.GetMp(player) && _dice.Next(8) > 0)
            return;

        var from = OnScreen(PlayerManager.Instance.GetCardPosition(player, choice));
        var to = GameCamera.Instance.Camera.WorldToScreen(new(_dice.Next(-12, 13), 0, _dice.Next(-6, 4) * Forward));
        if (_dice.Next(3) == 0)
            TapTwice(from, new(to.X, to.Y));
        else
            Drag(from, new(to.X, to.Y));
    }

    /// <summary>Draws a bowed line toward the enemy from a star that has charged; false when there is none.</summary>
    private bool DrawFromStar()
    {
        var star = GameManager.Instance.UnitList.OfType<UnitDrawBase>().FirstOrDefault(
            unit => unit.Playertype == GameManager.Instance.MyPlayerType && unit.IsStateToDraw() && unit.DrawCtrl.IsAlive()
                && unit.DrawCtrl.IsDrawGaugeOk() && !unit.DrawCtrl.IsEmptyDrawCount());
        if (!star.IsAlive())
            return false;

        var way = new Vector3(_dice.Next(-3, 4), 0, _dice.Next(2, 7) * Forward);
        StartRoutine(Drawing(star.Transform.Position + new Vector3(0, 0.3f, 0), way, new(way.Z * 0.3f, 0, -way.X * 0.3f)));
        _next += 1;
        return true;
    }

    private static System.Collections.IEnumerator Drawing(Vector3 from, Vector3 way, Vector3 bow)
    {
        const int Steps = 20;
        Feed(InputKind.PointerDown, OnField(from));
        for (var step = 1; step <= Steps; step++)
        {
            yield return null;
            var part = step / (float)Steps;
            Feed(InputKind.PointerMove, OnField(from + way * part + bow * MathF.Sin(part * MathF.PI)));
        }

        yield return null;
        Feed(InputKind.PointerUp, OnField(from + way));
    }

    private static Vector2 OnField(Vector3 place)
    {
        var screen = GameCamera.Instance.Camera.WorldToScreen(place);
        return new(screen.X, screen.Y);
    }

    private static Vector2 OnScreen(Vector3 place)
    {
        var screen = BattleUiManager.Instance.GetCamera().WorldToScreen(place);
        return new(screen.X, screen.Y);
    }

    private static void TapTwice(Vector2 card, Vector2 place)
    {
        Feed(InputKind.PointerDown, card);
        Feed(InputKind.PointerUp, card);
        Feed(InputKind.PointerDown, place);
        Feed(InputKind.PointerUp, place);
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        Feed(InputKind.PointerDown, from);
        StartRoutine(Moving(from, to, isChangingMind: _dice.Next(10) == 0));
    }

    private static System.Collections.IEnumerator Moving(Vector2 from, Vector2 to, bool isChangingMind)
    {
        const int Steps = 6;
        for (var step = 1; step <= Steps; step++)
        {
            yield return null;
            Feed(InputKind.PointerMove, Vector2.Lerp(from, to, step / (float)Steps));
        }

        yield return null;
        Feed(InputKind.PointerUp, isChangingMind ? from : to);
    }

    private static void Feed(InputKind kind, Vector2 place) => Input.Feed(new InputEvent(kind) { Position = place });
}
