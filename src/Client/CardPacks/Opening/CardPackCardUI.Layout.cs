/*
 * Builds the tree of panels, stickers and animators behind one revealed card, and defines the
 * motions that turn it over and bring in its counts. Two nested panels keep the motions apart: the
 * outer one is enlarged and dealt, the inner one is turned. A card and a craft item share one
 * face, and the Set methods hide whichever isn't needed. Clips find their targets by name, so a
 * Name given in the constructor must match the string used in the states.
 */
namespace Qel.Client.App;

public sealed partial class CardPackCardUI
{
    // States of its parts. Timelines play the same motions.
    private const string Dealt = "in01";
    private const string Opened = "Card_N_open01";
    /// <summary>
    /// Equal to Dealt in value, but looked up in a different animator, so the two don't collide.
    /// </summary>
    private const string Told = "in01";

    /// <summary>Cards are shown larger than in collections.</summary>
    private const float Size = 1.42f;

    private readonly CardUI _card = CardUI.MakeCell(isWon: true);
    private readonly ItemUI _item = ItemUI.MakeReward(CardUI.CardWidth, count: Fonts.Label);
    private readonly Animator _topAnimator = new() { States = new() { [Dealt] = Motions.Still } };
    private readonly Animator _inAnimator = new()
    {
        States = new()
        {
            Start = "Closed",
            ["Closed"] = Motions.Together(Motions.Hidden.On("Face"), Motions.Still.On("Back")),
            [Opened] = TurnOver,
        },
    };
    /// <summary>
    /// Keeps progress and count hidden while the card is closed. SetCardDirector switches this
    /// animator off, so that it doesn't pose the same parts as the timeline.
    /// </summary>
    private readonly Animator _statusAnimator = new()
    {
        States = new()
        {
            Start = "Silent",
            ["Silent"] = Motions.Together(Motions.Hidden.On(CardUI.Progress), Motions.Hidden.On(CardUI.Count)),
            [Told] = Tell,
        },
    };
    /// <summary>
    /// Off except while CountIn writes the rising number.
    /// </summary>
    private readonly Animator _numTextAnimator = new() { States = new() { ["appeal02"] = Motions.Pulse(0.16f, 0.12f) }, Enabled = false };
    /// <summary>
    /// When a level is reached during the count, UpdateGauge plays a "normal_to" state, which
    /// passes into its waiting state by itself. A skipped count, or a level reached before, goes
    /// straight to waiting. Each state poses both icons, so nothing of the previous state is left
    /// over.
    /// </summary>
    private readonly Animator _gauge = new()
    {
        States = new()
        {
            Start = "normal",
            ["normal"] = Motions.Together(Motions.Hidden.On("LevelUp"), Motions.Hidden.On("Max")),
            ["lvup_wait"] = Motions.Together(Motions.Float(4, 0.9f).On("LevelUp"), Motions.Hidden.On("Max")),
            ["max_wait"] = Motions.Together(Motions.Hidden.On("LevelUp"), Motions.Pulse().On("Max")),
            ["normal_to_lvup"] = Motions.Together(Motions.Grow(0.35f).On("LevelUp"), Motions.Hidden.On("Max")),
            ["normal_to_max"] = Motions.Together(Motions.Hidden.On("LevelUp"), Motions.Grow(0.35f).On("Max")),
            Transitions = [Transition.After("normal_to_lvup", "lvup_wait"), Transition.After("normal_to_max", "max_wait")],
        },
    };

    private readonly Image _new = MakeSticker(
        Art.Sticker,
        new Label("NEW") { Stretch = new Border(4, 2), Font = Fonts.Tag, Fit = (15, 21), Alignment = Anchor.MiddleCenter },
        0, 104);
    private readonly Image _choice = MakeSticker(Art.BadgeGold, new Image(Art.IconHeart) { Stretch = 9 }, -58, -10);
    /// <summary>In the colour of its rarity.</summary>
    private readonly Image _glow = new(Art.Rays)
    {
        Width = 520, Height = 520,
        With = [new Animator { States = new() { Start = "Spin", ["Spin"] = Motions.Spin(9) } }],
    };

    /// <summary>Everything else steps back. It grows with the card to the size of the screen.</summary>
    private readonly Panel _hrEffect = new()
    {
        IsShown = false,
        Width = MathF.Max(640, 360 * Screen.Size.X / Screen.Size.Y),
        Height = MathF.Max(360, 640 * Screen.Size.Y / Screen.Size.X),
        Children =
        [
            new Image(Inks.Night with { A = 0.72f }) { Stretch = -340 },
            new Image(Art.FocusLines)
            {
                Stretch = 0, Color = Inks.Paper,
                With = [new Animator { States = new() { Start = "Rush", ["Rush"] = Motions.Pulse(0.05f, 0.14f) } }],
            },
        ],
    };

    public CardPackCardUI()
    {
        Grow = 1;
        // Added after the night and the lines, so it lies over them, and it stays hidden as long
        // as its parent does.
        _hrEffect.Add(_glow);
        // Both kinds of content lie in the face, so one turning motion serves cards and craft
        // cards alike.
        var face = new Panel { Name = "Face", Width = CardUI.CardWidth, Height = CardUI.CellHeight, Children = [_card, _item] };
        face.Add(new Panel
        {
            Anchor = Anchor.LowerRight, X = 33, Y = -4, Width = 36, Height = 36, With = [_gauge],
            Children = [new Image(Art.IconLevel) { Name = "LevelUp", Stretch = 0 }, new Image(Art.IconCrown) { Name = "Max", Stretch = 0 }],
        });
        // Sits on the card itself, as the progress and the count that it poses are below it.
        _card.SceneObject.Add(_statusAnimator);
        _card.NextExp!.SceneObject.Add(_numTextAnimator); // its layout has one
        var back = new Image(Art.CardBack) { Name = "Back", Y = 13, Width = CardUI.CardWidth, Height = CardUI.CardHeight };
        // The order of children is the order of drawing: the effect stays behind the card, the
        // stickers in front.
        var card = new Panel
        {
            Width = CardUI.CardWidth, Height = CardUI.CellHeight, With = [_inAnimator],
            Children = [_hrEffect, face, back, _new, _choice],
        };
        Add(new Panel
        {
            Width = CardUI.CardWidth, Height = CardUI.CellHeight,
            Transform = { LocalScale = new(Size) },
            With = [_topAnimator], Children = [card],
        });
    }

    /// <summary>The back gives way to the face.</summary>
    internal static Clip TurnOver { get; } = new(
        (pose, t) =>
        {
            // The width is gone at half time: t = 0.25 leaves 0.5, and from t = 0.5 on the maximum
            // holds it at 0 instead of mirroring the back.
            pose["Back"].Scale(MathF.Max(0, 1 - 2 * t), 1);
            // Starts only when the back is gone. The second half is stretched to a full run, so t
            // = 0.75 asks the spring for 0.5.
            pose["Face"].Scale(t < 0.5f ? 0 : Ease.Spring(2 * t - 1), 1);
        },
        0.26f);

    /// <summary>Copies and the way to the next level come below the card.</summary>
    internal static Clip Tell { get; } = Motions.Together(Motions.Grow(0.2f).On(CardUI.Progress), Motions.Grow(0.2f).On(CardUI.Count));

    /// <summary>
    /// Starts hidden. UpdateGauge shows it once the card has been turned, and the sign, being a
    /// child, shares its tilt.
    /// </summary>
    private static Image MakeSticker(Sprite picture, Element sign, float x, float y) => new(picture)
    {
        X = x, Y = y, Width = 60, Height = 60, IsShown = false, Transform = { LocalEulerAngles = new(0, 0, 12) }, Children = [sign],
    };
}
