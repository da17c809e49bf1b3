/*
 * Builds the parts that the rest of the class drives: four card slots, the next card with its
 * countdown on a panel beyond the right edge, and a glow whose clip is started by name.
 */
namespace Qel.Client.App;

public sealed partial class PlayerDeck
{
    private const string CostMax = "Battle_CardList_CostMax01";
    private const float Step = 122;
    private const float NextSize = 0.7f;

    private readonly CardBase[] _handCardList = [.. Enumerable.Range(0, HandSize).Select(CreateCard)];
    private readonly CardBase _nextCard = new() { Y = -12, Transform = { LocalScale = new(NextSize) } };
    private readonly Label _coolTime =
        new() { Font = Fonts.Title, Alignment = Anchor.MiddleCenter, Y = -12, Transform = { LocalScale = new(1.56f) } };
    private readonly Panel _next;
    private readonly ClipPlayer _mpGaugeMaxAnimation;

    public PlayerDeck()
    {
        (Width, Height) = (Step * HandSize + 20, 150);
        var glow = new Image(Art.Shine) { Kind = ImageKind.Sliced, Stretch = -9 };
        _next = new Panel
        {
            Anchor = Anchor.MiddleRight, X = 124, Width = 116, Height = 150,
            Children = [new Image(Art.Cloth) { Stretch = default }, _nextCard, new Words("つぎ") { Font = Fonts.Title, Y = 52 }, _coolTime],
        };
        Children =
        [
            glow,
            new Image(Art.Cloth) { Stretch = default, IsTarget = true },
            _next,
            .. _handCardList,
        ];
        // Invisible until the clip plays, since only the clip raises the alpha.
        glow.Alpha = 0;
        // In a round of 0.8 seconds the alpha goes from 0.5 to 1, down to 0 and back to 0.5, so
        // the loop has no jump.
        _mpGaugeMaxAnimation = glow.SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                new Clip((_, t) => glow.Alpha = 0.5f + 0.5f * MathF.Sin(t * MathF.Tau), 0.8f)
                {
                    Name = CostMax, Wrap = WrapMode.Loop,
                },
            ],
        });
    }

    /// <summary>
    /// Slots lie at X -183, -61, 61 and 183; with dealWay 488, 366, 244 and 122 the sum is 305 for
    /// each.
    /// </summary>
    private static CardBase CreateCard(int place) => new(dealWay: (HandSize - place) * Step)
    {
        X = (place - (HandSize - 1) / 2f) * Step,
        Y = 8,
    };
}
