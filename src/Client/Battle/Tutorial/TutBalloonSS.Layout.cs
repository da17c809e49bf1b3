/*
 * Builds the balloon for one direction: a body with two skins, two pictures and a text, and a tail
 * beside it. The constructor chooses a corner and arranges both parts around the panel's origin.
 * The outer class then shows or hides the parts and plays the animator's states by name, while
 * SetText fits the label's width to its text.
 */
namespace Qel.Client.App;

public sealed partial class TutBalloonSS
{
    /// <summary>The tip of its tail is where the whole balloon stands.</summary>
    private sealed class BalloonObj : Panel
    {
        private const float TailX = 70;
        private const float TailLength = 24;
        private const float TextWidth = 390;

        public BalloonObj(DirectionType direction)
        {
            var isRight = direction is DirectionType.BottomR or DirectionType.TopR;
            var isTop = direction is DirectionType.TopR or DirectionType.TopL;
            // For TopR this is (1, 1): the body's upper right corner goes to (70, -24), so the
            // body hangs below the tip and reaches 70 past it on the right.
            var corner = new Vector2(isRight ? 1 : 0, isTop ? 1 : 0);
            Rect.Pivot = corner;
            (Width, Height) = (0, 0);
            var body = new Row
            {
                Padding = new(20, 14, 20, 14), Gap = 8, Align = Align.Center,
                Rect =
                {
                    Pivot = corner,
                    AnchoredPosition = new(isRight ? TailX : -TailX, isTop ? -TailLength : TailLength),
                },
                Children = [NormalBalloon, StrongBalloon, Pemble, CardIcon, Text],
            };
            (Tail.Y, Tail.Transform.LocalScale) = (isTop ? -13 : 13, new(1, isTop ? -1 : 1, 1));
            Children = [body, Tail];
            SceneObject.Add(Animator);
        }

        /// <summary>
        /// PlayIn and PlayOut of the outer class use these names, so both have to change together.
        /// </summary>
        public Animator Animator { get; } = new()
        {
            States = new AnimatorStates
            {
                Start = "in01",
                ["in01"] = Motions.Grow(),
                ["loop01"] = Motions.Still,
                ["loop02"] = Motions.Float(5, 1.2f),
                ["out01"] = Motions.Vanish(0.15f),
                ["out02"] = Motions.FadeOut(),
            },
        };

        public Image CardIcon { get; } = new() { Width = 74, Height = 74 };

        public Image Pemble { get; } = new() { Width = 92, Height = 92 };

        public Label Text { get; } = new() { Font = Fonts.Lead, Wraps = true };

        public Image NormalBalloon { get; } = Skin(Color.White);

        /// <summary>
        /// The constructor shifts it by 13, half of this height, and flips it for the upper
        /// directions.
        /// </summary>
        public Image Tail { get; } = new(Art.BalloonTail) { Width = 34, Height = 26 };

        public Image StrongBalloon { get; } = Skin(Inks.Gold.Mix(Color.White, 0.5f));

        /// <summary>
        /// Short texts make small balloons. Long ones take as few lines as can be,
        /// all of about one length, and end them between phrases.
        /// </summary>
        public void SetText(string text)
        {
            Text.Text = text;
            var width = Text.PreferredWidth;
            var widest = Text.Width = MathF.Min(width, TextWidth);
            // Measured at the greatest width allowed, this is the height with the fewest lines,
            // which the loop below must not exceed.
            var height = Text.PreferredHeight;
            // A text 900 wide needs at least three lines of 390, so the search starts at 300.
            Text.Width = width / MathF.Ceiling(width / TextWidth);
            // Grows by half the font size at a time. The cap at the widest ends the loop, even if
            // a phrase is still split there.
            while (Text.Width < widest && (Text.PreferredHeight > height || Text.PartsPhrase))
                Text.Width = MathF.Min(Text.Width + Text.FontSize / 2, widest);
        }

        /// <summary>
        /// Both skins fill the body outside its row, so changing from one to the other moves
        /// nothing.
        /// </summary>
        private static Image Skin(Color color) =>
            new(Art.Balloon) { Kind = ImageKind.Sliced, Stretch = 0, IsOutsideLayout = true, Color = color };
    }
}
