/*
 * Builds the large score and drives it with one clip of 2.8 s: the board springs in, the numbers
 * change and the board shrinks away. The numbers sit in the separate `Board` panel, while the
 * rings around broken towers are children of each `Num` and so belong to this element. `Play`
 * passes the counts to both `Num`s through `Init` before the clip starts, because `Change` only
 * poses what `Init` has prepared.
 */
using System.Globalization;

namespace Qel.Client.App.Sequence.Game.UI.Score;

public sealed partial class ScoreBg
{
    private const float Length = 2.8f;

    /// <summary>The rubble and the crown come first.</summary>
    private const float Entrance = 0.8f;

    /// <summary>
    /// Follows the board's arrival, which ends at 0.8 + 0.35 = 1.15 s, so the old number stands for
    /// 0.2 s before the new one lands on it.
    /// </summary>
    private const float ChangeTime = 1.35f;

    /// <summary>It stands before the field, but doesn't hide its towers.</summary>
    private const float Size = 0.7f;

    private readonly Num _playerNum = new(-1, Inks.Blue);
    private readonly Num _enemyNum = new(1, Inks.Red);
    private readonly ClipPlayer _animation;

    public ScoreBg()
    {
        Stretch = 0;
        // The clip scales this inner panel, so the outer one keeps its fixed `Size`.
        var board = new Panel { Width = 900, Height = 380, Children = [_playerNum.Board, _enemyNum.Board, Dash()] };
        Board = new Panel
        {
            Name = "Score", IsShown = false, Transform = { LocalScale = new(Size, Size, 1) }, Children = [board],
        };
        Children = [_playerNum, _enemyNum];
        _animation = Board.SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                new Clip((pose, t) =>
                {
                    // The clip's progress from 0 to 1 is turned into seconds, so that the times
                    // below can be compared with the constants.
                    var time = t * Length;
                    var arrival = Ease.Spring(Ease.Within(time, Entrance, Entrance + 0.35f));
                    // Shrinking starts at 2.55 s, just after `HoldTime` at 2.5 s. If the hold came
                    // later than this, a decided battle would freeze on a half-shrunk board.
                    var departure = Ease.In(Ease.Within(time, Length - 0.25f, Length));
                    pose[board].Scale(arrival * (1 - departure));
                    _playerNum.Change(pose, time - ChangeTime);
                    _enemyNum.Change(pose, time - ChangeTime);
                }, Length),
            ],
        });
        IsShown = false;
    }

    /// <summary>The numbers, which lie over the field; the marks lie on it.</summary>
    public Panel Board { get; }

    private static Label Dash() =>
        new("-") { Font = FontOf(Inks.Ink, 200), Alignment = Anchor.MiddleCenter, Width = 160, Height = 300, Y = 20 };

    /// <summary>
    /// Outline and shadow grow with the size: a size of 300 gets an outline of about 27, one of 200
    /// about 18.
    /// </summary>
    private static Font FontOf(Color edge, float size) =>
        Fonts.Display with { Size = size, Outline = size / 11, OutlineColor = edge, Shadow = new(0, -size / 18), ShadowColor = edge };

    /// <summary>One side's number, and the marks of the towers that it has broken.</summary>
    private sealed class Num : QelElement
    {
        private readonly List<ClipPlayer> _circleList = [];
        private readonly Color _color;
        private readonly Label _currentScore;
        private readonly Label _nextScore;
        private readonly Image _firstBreak;
        /// <summary>
        /// The count given to the latest `Init`, which the next one shows as the old number.
        /// </summary>
        private int _lastCount;
        private bool _isChanging;

        public Num(int side, Color color)
        {
            (Stretch, _color) = (0, color);
            (_currentScore, _nextScore) = (Number(color), Number(color));
            _firstBreak = new Image(Art.IconStar) { X = side * 130, Y = 110, Width = 120, Height = 120 };
            Board = new Panel
            {
                X = side * 240, Width = 380, Height = 380,
                Children =
                [
                    new Image(Art.MarkDisc) { Stretch = 10, Color = color with { A = 0.55f } },
                    _currentScore, _nextScore, _firstBreak,
                ],
            };
        }

        public Panel Board { get; }

        public void Init(int count, bool isFirst)
        {
            // Compared before `_lastCount` is overwritten below. With 1 stored and 2 given, the
            // label shows 1 until the change and then 2; with equal counts nothing is stamped.
            _isChanging = count != _lastCount;
            _currentScore.Text = _lastCount.ToString(CultureInfo.InvariantCulture);
            _nextScore.Text = count.ToString(CultureInfo.InvariantCulture);
            _firstBreak.IsShown = isFirst;
            _lastCount = count;
        }

        /// <summary>The new number stamps itself onto the old one.</summary>
        public void Change(Pose pose, float time)
        {
            // A side whose count stays the same shows its number from the first frame, without
            // waiting for the change.
            var isNew = !_isChanging || time > 0;
            pose[_currentScore].Scale(isNew ? 0 : 1);
            // The stamp starts at 2.4 times the size and shrinks to 2.4 - 1.4 = 1 within 0.2 s;
            // the star springs up only after that.
            pose[_nextScore].Scale(!isNew ? 0 : _isChanging ? 2.4f - 1.4f * Ease.Out(Ease.Within(time, 0, 0.2f)) : 1);
            pose[_firstBreak].Scale(Ease.Spring(Ease.Within(time, 0.2f, 0.5f)));
        }

        public void PlayCircle(Vector2 position)
        {
            // A ring that has finished is inactive and is used again. Towers that fall within the
            // same 2.4 s find no idle ring and get one each.
            var circle = _circleList.Find(circle => !circle.SceneObject.IsSelfActive);
            if (!circle.IsAlive())
                circle = AddCircle();
            circle.Transform.LocalPosition = new Vector3(position, 0);
            GameManager.ShowWhilePlaying(circle);
        }

        private static Label Number(Color color) => new()
        {
            Font = FontOf(color.Mix(Inks.Ink, 0.5f), 300), Alignment = Anchor.MiddleCenter, Stretch = 0,
        };

        private ClipPlayer AddCircle()
        {
            var circle = new ClipPlayer
            {
                PlaysWhenActivated = false,
                Clips = [new Clip((pose, t) =>
                {
                    // Multiplying by 3 and keeping the fraction gives three pulses of 0.8 s. At t
                    // = 0.5 the second pulse is half done, so the ring is at half opacity.
                    pose.Scale(0.3f + 0.9f * Ease.Out(t * 3 % 1));
                    pose.Fade(1 - t * 3 % 1);
                }, 2.4f)],
            };
            // The player is attached to the ring itself, so placing or showing `circle` places or
            // shows the ring.
            var ring = new Image(Art.MarkArea) { Width = 420, Height = 420, Color = _color, With = [circle] };
            Add(ring);
            _circleList.Add(circle);
            return circle;
        }
    }
}
