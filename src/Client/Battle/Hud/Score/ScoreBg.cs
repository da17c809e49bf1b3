namespace Qel.Client.App.Sequence.Game.UI.Score;

/// <summary>The score, large on the field, whenever a tower has fallen.</summary>
public sealed partial class ScoreBg : QelElement
{
    /// <summary>Where the last score of a battle waits for a moment.</summary>
    private const float HoldTime = 2.5f;

    /// <summary>What else there is to tell of a fallen tower waits until the score has gone.</summary>
    internal const float Seconds = Length;

    private const float HoldSeconds = 1;

    private RoutineHandle? _routine;

    public bool IsAnimation { get; private set; }

    /// <summary>The numbers are there, or about to come.</summary>
    public bool IsRead =>
        Board.SceneObject.IsActive && _animation.States[0] is { IsPlaying: true, Time: > Entrance - ScoreManager.FadeSeconds };

    public void Play(int playerCount, int enemyCount, bool isPlayerFirst, bool isEnemyFirst)
    {
        IsShown = Board.IsShown = true;
        IsAnimation = true;
        StopRoutine(_routine);
        _routine = GameManager.StartRoutine(
            this, Run(playerCount, enemyCount, isPlayerFirst, isEnemyFirst), () => IsAnimation = false);
    }

    /// <summary>Marks the place of a tower that a side has broken.</summary>
    public void PlayCircle(bool isPlayer, Vector2 position)
    {
        IsShown = true;
        (isPlayer ? _playerNum : _enemyNum).PlayCircle(position);
    }

    private IEnumerator Run(int playerCount, int enemyCount, bool isPlayerFirst, bool isEnemyFirst)
    {
        var towers = GameManager.Instance.TowerMax;
        var isDecided = LimitTimeManager.Instance.IsOverTime || playerCount == towers || enemyCount == towers;
        _animation.Stop();
        _playerNum.Init(playerCount, isPlayerFirst);
        _enemyNum.Init(enemyCount, isEnemyFirst);
        _animation.Play();
        var splash = _animation.States[0];
        var hold = isDecided ? HoldSeconds : 0;
        while (splash.IsPlaying)
        {
            splash.Speed = BattleLogicManager.Instance.TimeScale;
            if (hold > 0 && splash.Time >= HoldTime)
            {
                splash.Time = HoldTime;
                hold -= Time.Delta * splash.Speed;
            }

            yield return null;
        }
    }
}
