/*
 * Builds the layers of an opening and gives CardPackTimelines the elements to move. The
 * constructor stacks scenery, box, cards and buttons, then has one reveal timeline made for each
 * rarity, which MakeDirector later picks and binds to a player. Most parts that come and go start
 * hidden, and timelines or the methods of the class show them. Item slots, result slots and comic
 * pages are made once for the greatest number and then reused, so their indexes must keep
 * matching.
 */
namespace Qel.Client.App;

public sealed partial class CardPackView
{
    /// <summary>Below the middle, so that there is room for what comes out.</summary>
    private const float BoxPlace = -96;

    private readonly TreasureStage _stage = new();
    /// <summary>
    /// Indexed by rarity less one, in the order of the styles: rarity 1 plays entry 0, rarity 4
    /// entry 3.
    /// </summary>
    private readonly Timeline[] _cardTimelines;
    /// <summary>
    /// Page i is made for i + 1 cards, so three cards use index 2, which is what EnableBgCommic
    /// expects.
    /// </summary>
    private readonly CardPackBgCommic[] _bgCommics = [.. Enumerable.Range(1, RevealedRewards.MostCards)
        .Select(count => new CardPackBgCommic(count))];
    /// <summary>
    /// Shares its length and indexes with _resultItems: SetItem fills both at i, and large item i
    /// flies to small item i.
    /// </summary>
    private readonly ItemUI[] _items = [.. Enumerable.Range(0, RevealedRewards.MostItems).Select(_ => MakeItem())];
    private readonly ItemUI[] _resultItems = [.. Enumerable.Range(0, RevealedRewards.MostItems).Select(_ => MakeCount())];

    /// <summary>The usual one, one for teams, and one that promises more.</summary>
    private readonly FestiveSky[] _backgrounds = [new(Inks.Cloth, Inks.Sky), new(Inks.Blue, Inks.Sky), new(Color.Rgb(0xF08A24), Inks.Gold)];

    /// <summary>
    /// Stays hidden until AddCell puts in the first card.
    /// </summary>
    private readonly Row _cardParent = new() { Anchor = Anchor.LowerCenter, Y = 50, Align = Align.Stretch, IsShown = false };
    private readonly Image _flash = new(Color.White) { Stretch = 0, IsShown = false };
    private readonly Panel _shake1;
    private readonly Panel _shake2;
    private readonly OvButton _tapArea;
    private readonly OvButton _skipButton;
    private readonly TapSign _tapToNext = new() { Y = 4, IsShown = false };

    /// <param name="skip">Called for each tap.</param>
    /// <param name="skipAll">The player wants to see the end.</param>
    public CardPackView(Action skip, Action skipAll)
    {
        Stretch = 0;
        (_cardParent.Rect.AnchorMin, _cardParent.Rect.AnchorMax) = (Vector2.Zero, Vector2.UnitX);
        // The anchors span the lower edge, so the row is as wide as its parent plus 0, and 260
        // high.
        _cardParent.Rect.SizeDelta = new(0, 260);
        Box = new RawImage(_stage.Picture!) { Width = TreasureStage.Wide, Height = TreasureStage.Tall, Y = BoxPlace }; // made with it
        Backdrop = new() { Stretch = 0, Children = _backgrounds };
        // The overhang of 24 keeps the edges out of sight in a quake, as the strongest moves this
        // layer by less than 24.
        _shake1 = new() { Stretch = -24, Children = [Backdrop, .. _bgCommics] };
        // Quakes half as far as _shake1 during a reveal: 12 against 24 for the rarest card.
        _shake2 = new()
        {
            Stretch = 0,
            Children = [.. _items, _cardParent, new Row { Anchor = Anchor.UpperLeft, X = 20, Y = -16, Gap = 8, Children = _resultItems }],
        };
        _tapArea = new(skip) { Stretch = 0, With = [new HitArea()] };
        _skipButton = new(Message.Get(MstMessageEnum.TutorialSkipTitle), ButtonLook.Milk, skipAll)
        {
            Anchor = Anchor.UpperRight, X = -20, Y = -16, Width = 150,
        };
        // Later children lie on top. The flash covers the cards but not the sign or the skip
        // button, and that button must come after the tap area to get its own taps.
        Children = [_shake1, Light, Box, Sparks, _tapArea, _shake2, _flash, _tapToNext, _skipButton];
        // Reveals is lazy; the spread runs it here, once, so cards of one rarity share a timeline
        // and differ by what their players bind.
        _cardTimelines = [.. CardPackTimelines.Reveals(this)];
        // Keeps the field from being null before EnableBgCommic chooses a page.
        _bgCommic = _bgCommics[^1];
        SetBackground(0);
        // Hides the small result items too, which MakeCount, unlike MakeItem, leaves shown.
        SetItem([]);
    }

    /// <summary>Behind the box and the comic.</summary>
    internal Panel Backdrop { get; }

    /// <summary>Belongs to the scene: on the canvas it would change its size with the window.</summary>
    internal SceneObject Stage => _stage.SceneObject;

    internal RawImage Box { get; }

    /// <summary>Comes out of the box.</summary>
    internal Image Light { get; } = new(Art.Rays)
    {
        Y = BoxPlace + 60, Width = 1000, Height = 1000, Color = Inks.Gold with { A = 0.55f }, IsShown = false,
        With = [new Animator { States = new() { Start = "Spin", ["Spin"] = Motions.Spin(12) } }],
    };

    /// <summary>Fly out of the box.</summary>
    internal Panel Sparks { get; } = new()
    {
        Width = 10, Height = 10, Y = BoxPlace + 60, IsShown = false,
        With =
        [
            new Emitter
            {
                Bursts = [new(0, 46)], Loops = false, Pictures = [Art.IconStar],
                Source = Sources.Fan(58, 120), Speed = (420, 1150), Drag = 1.2f, Gravity = 1100,
                Size = (18, 50), Lifetime = (0.7f, 1.3f), Turn = (0, 360), Spin = (-420, 420),
            },
            new ParticleGraphic(),
        ],
    };

    internal Element TapToNext => _tapToNext;

    internal IReadOnlyList<Element> Items => _items;

    internal IReadOnlyList<Element> ResultItems => _resultItems;

    /// <summary>
    /// The box is no child of this panel, so it stands still while the ground quakes.
    /// </summary>
    internal Element Scenery => _shake1;

    internal Element Flash => _flash;

    internal IReadOnlyList<CardPackBgCommic> Comics => _bgCommics;

    /// <summary>A player that belongs to this view.</summary>
    internal TimelinePlayer MakePlayer(string name, Timeline timeline)
    {
        // Mustn't start by itself: MakeDirector still has to bind its tracks after this returns.
        var player = new TimelinePlayer { Name = name, PlaysWhenActivated = false, Timeline = timeline };
        player.SceneObject.SetParent(SceneObject);
        return player;
    }

    private static ItemUI MakeItem()
    {
        var icon = new Image { Y = 40, Width = 190, Height = 190, PreserveAspect = true };
        var number = new Label
        {
            Y = -86, Width = 400, Height = 84,
            Font = Fonts.Display with { Size = 68, Color = Inks.Gold },
            Alignment = Anchor.MiddleCenter,
        };
        var name = new Label { Y = -146, Width = 520, Height = 44, Font = Fonts.Title, Fit = (18, 31), Alignment = Anchor.MiddleCenter };
        return new()
        {
            Y = 150, Width = 400, Height = 360, IsShown = false, Icon = icon,
            Num = number, NameText = name, Children = [icon, number, name],
        };
    }

    /// <summary>On a plate of its own, as it lies over the lines of the comic.</summary>
    private static ItemUI MakeCount()
    {
        var icon = new Image { Anchor = Anchor.UpperCenter, Y = -8, Width = 48, Height = 48, PreserveAspect = true };
        var number = new Label
        {
            Anchor = Anchor.LowerCenter, Y = 8, Width = 70, Height = 28,
            Font = Fonts.Label, Fit = (15, 22), Alignment = Anchor.MiddleCenter,
        };
        return new() { Width = 82, Height = 88, Back = Art.NightTag, Icon = icon, Num = number, Children = [icon, number] };
    }
}
