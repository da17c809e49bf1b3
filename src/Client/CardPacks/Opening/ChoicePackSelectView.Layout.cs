namespace Qel.Client.App;

public sealed partial class ChoicePackSelectView
{
    private const string End = "End";

    private readonly Candidate _left;
    private readonly Candidate _right;
    private readonly OvButton _confirmButton;
    private readonly Animator _animator;

    public ChoicePackSelectView()
    {
        Stretch = 0;
        (_left, _right) = (new(Anchor.MiddleLeft, OnSelectLeft), new(Anchor.MiddleRight, OnSelectRight));
        _confirmButton = new(Message.Get(MstMessageEnum.Decide), ButtonLook.Gold, OnConfirmButton) { Anchor = Anchor.LowerCenter, Y = 22, Width = 280, Height = 84, Se = OvButton.SeType.Fix01 };
        var title = new Label(Message.Get(MstMessageEnum.SelectCard)) { Anchor = Anchor.UpperCenter, Y = -16, Width = 900, Height = 70, Font = Fonts.Display, Fit = (28, 48), Alignment = Anchor.MiddleCenter, Wraps = false };
        Children = [CardPackView.MakeBackground(Inks.Cloth, Inks.Sky), _left, _right, title, _confirmButton];
        _animator = SceneObject.Add(new Animator
        {
            States = new()
            {
                Start = "Offer",
                ["Offer"] = Motions.Together(Motions.SlideIn(x: -700, seconds: 0.35f).On(_left), Motions.SlideIn(x: 700, seconds: 0.35f).On(_right)),
                ["Left01"] = Prefer(_left, _right),
                ["Right02"] = Prefer(_right, _left),
                ["LeftGet01"] = Take(_left, _right),
                ["RightGet01"] = Take(_right, _left),
                [End] = Motions.Together(Motions.Hidden.On(_left), Motions.Hidden.On(_right)),
                Transitions = [Transition.After("LeftGet01", End), Transition.After("RightGet01", End)],
            },
        });
    }

    private static Clip Prefer(Element chosen, Element other) => Motions.Together(Motions.Scale(1, 1.06f, 0.14f).On(chosen), StepBack(0.14f).On(other));

    private static Clip Take(Element chosen, Element other) =>
        Motions.Together(Motions.Hop(60, 0.45f).Then(Motions.Vanish(0.25f)).On(chosen), Motions.Vanish(0.2f).On(other));

    private static Clip StepBack(float seconds) => new(
        (pose, t) =>
        {
            pose.Scale(1 - 0.08f * Ease.Out(t));
            pose.Fade(1 - 0.45f * t);
        },
        seconds);

    /// <summary>One of the two cards: who it is, and what the player would have of it.</summary>
    private sealed class Candidate : Element
    {
        public Candidate(Anchor side, Action select)
        {
            var picture = new Image { Y = 80, Width = 380, Height = 380, PreserveAspect = true, IsTarget = false, Enabled = false };
            var name = new Label { Anchor = Anchor.UpperCenter, Y = -14, Width = 420, Height = 48, Font = Fonts.Title, Fit = (18, 31), Alignment = Anchor.MiddleCenter, Wraps = false };
            Whole = new() { Stretch = 0, WholeImage = picture, NameText = name, Children = [picture, name] };
            Ground = new(Color.White) { Stretch = 12, IsTarget = false };
            (Anchor, X, Y, Width, Height) = (side, side == Anchor.MiddleLeft ? 120 : -120, 16, 480, 540);
            Children =
            [
                new Image(Art.Paper) { Stretch = 0, IsTarget = false }, Ground,
                new Image(Art.PrintDots) { Stretch = 12, Kind = ImageKind.Tiled, Color = Color.White with { A = 0.22f }, IsTarget = false },
                Whole, new Panel { Anchor = Anchor.LowerCenter, Y = 6, Width = 260, Height = 240, Children = [Cell] },
                new OvButton(select) { Stretch = 0, Se = OvButton.SeType.Tap, With = [new HitArea()] },
            ];
        }

        public Image Ground { get; }

        public CardUI Whole { get; }

        public CardPackCardUI Cell { get; } = new() { Stretch = 0 };
    }
}
