/*
 * Places a row of crowns and a first-break star on each side of the clock and defines the clips
 * that fill the crowns. A gold crown lies inside each grey one, and a clip poses all the gold
 * ones, so whichever clip plays last fully decides how many are won. `Side` chooses among these
 * clips by name.
 */
namespace Qel.Client.App.Sequence.Game.UI.Score;

public sealed partial class ScoreTower
{
    private readonly Side _player = new(-1);
    private readonly Side _enemy = new(1);

    public ScoreTower()
    {
        (Anchor, Y) = (Anchor.UpperCenter, -6);
        (Width, Height) = (640, 62);
        Children = [_player, _enemy];
    }

    /// <summary>Crowns from the number outwards. They wait grey and turn to gold.</summary>
    private sealed partial class Side : QelElement
    {
        private const int Most = 3;
        private const float First = 187;
        /// <summary>
        /// The crowns stand at 187, 219 and 251 from the middle, mirrored by the sign of `side`.
        /// </summary>
        private const float Step = 32;

        private readonly Image[] _towerIcons = new Image[Most];
        private readonly Image[] _crowns = new Image[Most];
        private readonly ClipPlayer _animation;

        public Side(int side)
        {
            for (var i = 0; i < Most; i++)
            {
                _crowns[i] = new Image(Art.IconCrown) { Stretch = 0 };
                // The gold crown is a child of the grey one, so hiding a place that the mode
                // doesn't use hides both.
                _towerIcons[i] = new Image(Art.IconCrownLost)
                {
                    X = side * (First + i * Step), Y = 8, Width = 34, Height = 34, Children = [_crowns[i]],
                };
            }

            FirstTower = new Image(Art.IconStar) { X = side * 109, Y = -16, Width = 26, Height = 26 };
            Children = [.. _towerIcons, FirstTower];
            // Each win has a moving clip and a still one that keeps its result.
            _animation = SceneObject.Add(new ClipPlayer
            {
                PlaysWhenActivated = false,
                Clips =
                [
                    Won(0, Motions.Still) with { Name = WaitAnimationName },
                    Won(1, Appear) with { Name = Win01AnimationName },
                    // A loop would never let the next clip of the queue begin.
                    Won(1, Motions.Still) with { Name = Win01LoopAnimationName },
                    Won(2, Appear) with { Name = Win02AnimationName },
                    Won(2, Motions.Still) with { Name = Win02LoopAnimationName },
                ],
            });
        }

        public Image FirstTower { get; }

        private static Clip Appear => Motions.Scale(3, 1, 0.3f).Then(Motions.Hop(10, 0.3f));

        /// <summary>So many crowns are won, the last of them moves.</summary>
        private Clip Won(int count, Clip last) => last with
        {
            Motion = (pose, t) =>
            {
                // Every crown is set first and the last won one is then posed by `last`, which
                // would be overwritten in the reverse order. For a count of 2, the first crown is
                // full, the second moves and the third is hidden.
                for (var i = 0; i < Most; i++)
                    pose[_crowns[i]].Scale(i < count ? 1 : 0);
                // With no crown won there is no last one, and the index would be -1.
                if (count > 0)
                    last.Motion(pose[_crowns[count - 1]], t);
            },
        };
    }
}
