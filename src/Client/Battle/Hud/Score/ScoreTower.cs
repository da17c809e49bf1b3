/*
 * Keeps the crowns of both sides and plays their wins in order. `Init` resets everything for the
 * number of towers to win; `PlayWin01Animation` and `PlayWin02Animation` only add clip names to a
 * side's list. `OnUpdate` then passes the names on to the clip player, one per side and frame, so
 * a win requested while another is playing waits for its turn.
 */
namespace Qel.Client.App.Sequence.Game.UI.Score;

/// <summary>A crown for each tower that a side has to break, and a mark for the first break of all.</summary>
public sealed partial class ScoreTower : QelElement
{
    public const string WaitAnimationName = "Battle_Score05_Wait01";
    public const string Win01AnimationName = "Battle_Score05_Win01";
    public const string Win01LoopAnimationName = "Battle_Score05_Win01_Loop01";
    public const string Win02AnimationName = "Battle_Score05_Win02";
    public const string Win02LoopAnimationName = "Battle_Score05_Win02_Loop01";

    public enum State
    {
        Player,
        Enemy,
        Max,
    }

    public void Init(int winBreakTower)
    {
        SetFirstTower(State.Max);
        _player.Init(winBreakTower);
        _enemy.Init(winBreakTower);
    }

    /// <summary>Max means that nobody has broken a tower yet.</summary>
    public void SetFirstTower(State state)
    {
        // `Max` equals neither side, so it hides both stars.
        _player.FirstTower.IsShown = state == State.Player;
        _enemy.FirstTower.IsShown = state == State.Enemy;
    }

    public void PlayWin01Animation(State state, bool isSkip = false) =>
        SideOf(state).Play(Win01AnimationName, Win01LoopAnimationName, isSkip);

    public void PlayWin02Animation(State state, bool isSkip = false) =>
        SideOf(state).Play(Win02AnimationName, Win02LoopAnimationName, isSkip);

    protected override void OnUpdate()
    {
        _player.PlayNext();
        _enemy.PlayNext();
    }

    /// <summary>
    /// `Max` is valid for the star but not for a win, and throws here.
    /// </summary>
    private Side SideOf(State state) => state switch
    {
        State.Player => _player,
        State.Enemy => _enemy,
        _ => throw new ArgumentOutOfRangeException(nameof(state), state, "Only a side can win."),
    };

    private sealed partial class Side
    {
        private readonly List<string> _animationNameList = [];

        public void Init(int winBreakTower)
        {
            // The list is cleared along with the player, or names left over from before would
            // still fill crowns after the reset.
            _animation.Stop();
            _animation.Play(WaitAnimationName);
            _animationNameList.Clear();
            // With 2 towers to win the third crown is hidden; a number above the three icons shows
            // all of them.
            for (var i = 0; i < _towerIcons.Length; i++)
                _towerIcons[i].IsShown = i < winBreakTower;
        }

        public void Play(string clip, string loop, bool isSkip)
        {
            // Skipping leaves out the moving clip, so the crown appears at once in its final
            // state.
            if (!isSkip)
                _animationNameList.Add(clip);
            _animationNameList.Add(loop);
        }

        /// <summary>One clip a frame goes into the player's queue.</summary>
        public void PlayNext()
        {
            // An empty list adds nothing, but the speed below is still set, so a clip in progress
            // follows changes of the battle's speed.
            if (_animationNameList is [var next, ..])
            {
                _animation.PlayQueued(next);
                _animationNameList.RemoveAt(0);
            }

            _animation.SetSpeed(BattleLogicManager.Instance.TimeScale);
        }
    }
}
