/*
 * Shows both counts as sprites and plays a push effect on a side whose count has risen.
 * `ScoreManager` calls `Init` at the start of a battle and `Set` with both totals after an arrival
 * or a reset, and it takes the numbers' positions as targets for its flying emblems.
 */
namespace Qel.Client.App.Sequence.Game.UI.Score;

/// <summary>The towers that each side has broken, beside the clock.</summary>
public sealed partial class Score : QelElement
{
    /// <summary>Where it stands in replays and live battles.</summary>
    public Vector3 Position { get; init; } = new(0, -6, 0);

    public void Init()
    {
        if (GameManager.Instance.GameMode != GAME_MODE.Normal)
        {
            Rect.AnchoredPosition = new Vector2(Position.X, Position.Y);
            ShowPlates(hasCrowns: false);
        }

        Set(0, 0);
    }

    public void Set(int playerCount, int enemyCount)
    {
        _playerNum.Set(true, playerCount);
        _enemyNum.Set(false, enemyCount);
    }

    public Vector3 GetPlayerPos() => _playerNum.Transform.Position;

    public Vector3 GetEnemyPos() => _enemyNum.Transform.Position;

    /// <summary>One side's number. A new one pushes the old one away.</summary>
    private sealed class Num : QelElement
    {
        private readonly Image _score = new() { Stretch = 0 };
        private readonly Image _currentScore = new() { Stretch = 0 };
        private readonly ClipPlayer _effect;
        private int _lastCount;

        public Num()
        {
            (Width, Height) = (70, 62);
            Children = [_currentScore, _score];
            _effect = SceneObject.Add(new ClipPlayer
            {
                PlaysWhenActivated = false,
                Clips =
                [
                    Motions.Together(
                        Motions.Vanish(0.25f).On(_currentScore),
                        Motions.Scale(2.4f, 1, 0.35f).Then(Motions.Hop()).On(_score)),
                ],
            });
            // Hidden until the effect runs, because `Set` fills this image with the old number
            // even when nothing is played.
            _currentScore.Transform.LocalScale = Vector3.Zero;
        }

        public void Set(bool isPlayer, int count)
        {
            // The shown sprite must move here before it is replaced, or both images would hold the
            // new number.
            _currentScore.Sprite = _score.Sprite;
            _score.Sprite = BattleUiManager.GetSprite(
                BattleUiManager.AtlasType.AtlasBattle01, $"Battle_ScoreNum{(isPlayer ? "02" : "01")}_{count:00}");
            // A rise from 1 to 2 plays the effect; a reset from 2 to 0 only swaps the sprites.
            if (_lastCount < count)
                _effect.Play();
            _lastCount = count;
        }
    }
}
