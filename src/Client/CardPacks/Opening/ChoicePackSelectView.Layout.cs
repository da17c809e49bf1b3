/*
 * Offers two cards side by side, of which the player prefers one and confirms. The constructor
 * builds both candidates and an animator that holds the look of each stage: sliding in, preferring
 * a side, taking it, and the end. Only the step from taking to the end follows by itself; the
 * other states have to be played by name.
 */
namespace Qel.Client.App;

public sealed partial class ChoicePackSelectView
{
    /// <summary>
    /// Names the state and is the target of both transitions, so the three stay in step.
    /// </summary>
    private const string End = "End";

    /// <summary>From the middle of the screen to that of a card.</summary>
    private const float Apart = 300;

    /// <summary>
    /// At 570 wide and 300 from the middle, the card spans -585 to -15, which leaves a gap of 30 to
    /// the right one.
    /// </summary>
    private readonly Candidate _left;
    private readonly Candidate _right;
    private readonly OvButton _confirmButton;
    private readonly Animator _animator;

    public ChoicePackSelectView()
    {
        Stretch = 0;
        (_left, _right) = (new(OnSelectLeft) { X = -Apart }, new(OnSelectRight) { X = Apart });
        _confirmButton = new(Message.Get(MstMessageEnum.Decide), ButtonLook.Gold, OnConfirmButton)
        {
            Anchor = Anchor.LowerCenter, Y = 12, Width = 280, Height = 84, Se = OvButton.SeType.Fix01,
        };
        var title = new Label(Message.Get(MstMessageEnum.SelectCard))
        {
            Anchor = Anchor.UpperCenter, Y = -8, Width = 900, Height = 66,
            Font = Fonts.Display, Fit = (28, 48), Alignment = Anchor.MiddleCenter,
        };
        Children = [new FestiveSky(Inks.Cloth, Inks.Sky), _left, _right, title, _confirmButton];
        // Comes after the candidates, since the clips are tied to them and their shades. The names
        // aren't symmetric, Left01 but Right02, so they can't be derived from the side.
        _animator = SceneObject.Add(new Animator
        {
            States = new()
            {
                Start = "Offer",
                ["Offer"] = Motions.Together(
                    Motions.SlideIn(x: -700, seconds: 0.35f).On(_left), Motions.Hidden.On(_left.Shade),
                    Motions.SlideIn(x: 700, seconds: 0.35f).On(_right), Motions.Hidden.On(_right.Shade)),
                ["Left01"] = Prefer(_left, _right),
                ["Right02"] = Prefer(_right, _left),
                ["LeftGet01"] = Take(_left, _right),
                ["RightGet01"] = Take(_right, _left),
                [End] = Motions.Together(Motions.Hidden.On(_left), Motions.Hidden.On(_right)),
                Transitions = [Transition.After("LeftGet01", End), Transition.After("RightGet01", End)],
            },
        });
    }

    /// <summary>
    /// Sets both shades, so changing from one card to the other clears the earlier shade. Grown to
    /// 1.04 the chosen card is 592.8 wide and still ends 3.6 short of the middle.
    /// </summary>
    private static Clip Prefer(Candidate chosen, Candidate other) => Motions.Together(
        Motions.Scale(1, 1.04f, 0.14f).On(chosen), Motions.Hidden.On(chosen.Shade),
        Motions.Scale(1, 0.92f, 0.14f).On(other), Motions.FadeIn(0.14f).On(other.Shade));

    /// <summary>
    /// The chosen card takes 0.45 + 0.25 = 0.7 seconds to hop and vanish, while the other is gone
    /// after 0.2; End then keeps both hidden.
    /// </summary>
    private static Clip Take(Candidate chosen, Candidate other) => Motions.Together(
        Motions.Hop(60, 0.45f).Then(Motions.Vanish(0.25f)).On(chosen), Motions.Hidden.On(chosen.Shade), Motions.Vanish(0.2f).On(other));

    /// <summary>One of the two cards: who it is, and what the player would have of it.</summary>
    private sealed class Candidate : Element
    {
        public Candidate(Action select)
        {
            // Disabled at first, so it draws nothing until something enables it.
            var picture = new Image { X = -112, Y = -34, Width = 350, Height = 384, PreserveAspect = true, Enabled = false };
            var name = new Label
            {
                Anchor = Anchor.UpperCenter, Y = -22, Width = 500, Height = 48,
                Font = Fonts.Title, Fit = (20, 31), Alignment = Anchor.MiddleCenter,
            };
            Whole = new()
            {
                Stretch = 0, WholeImage = picture, NameText = name,
                Children = [picture, new Image(Art.NightTag) { Anchor = Anchor.UpperCenter, Y = -20, Width = 530, Height = 56 }, name],
            };
            Ground = new(Art.PrintedPaper) { Stretch = 12, Kind = ImageKind.Tiled };
            (Y, Width, Height) = (20, 570, 492);
            // The shade covers picture and cell alike. The button comes last and fills the card,
            // so a shaded card can still be tapped and chosen instead.
            Children =
            [
                new Image(Art.Paper) { Stretch = 0 }, Ground,
                Whole, new Panel { Anchor = Anchor.LowerRight, X = -14, Y = 22, Width = 260, Height = 240, Children = [Cell] },
                Shade, new OvButton(select) { Stretch = 0, Se = OvButton.SeType.Tap, With = [new HitArea()] },
            ];
        }

        public Image Ground { get; }

        /// <summary>Lies on the card that isn't chosen.</summary>
        public Image Shade { get; } = new(Inks.Night with { A = 0.55f }) { Stretch = 6 };

        public CardUI Whole { get; }

        public CardPackCardUI Cell { get; } = new() { Stretch = 0 };
    }
}
