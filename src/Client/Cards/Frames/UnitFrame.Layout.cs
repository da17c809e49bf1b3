namespace Qel.Client.App;

public partial class UnitFrame
{
    private const float Star = 24;

    /// <summary>What the pointer is over, or what the keys have chosen, comes a little nearer.</summary>
    private const float Nearer = 1.04f;

    private readonly CardUI _card;
    private readonly RaarityObject[] _rarityObject;

    public UnitFrame() : this(hasProgress: true)
    {
    }

    /// <param name="hasProgress">Off leaves out the way to the next level, which stands below the card.</param>
    public UnitFrame(bool hasProgress) : this(CardUI.MakeCell(hasProgress))
    {
    }

    /// <summary>The rarer a card is, the more stars stand on the lower edge of its frame.</summary>
    protected UnitFrame(CardUI card)
    {
        _card = card;
        (Width, Height) = (_card.Width, _card.Height);
        _rarityObject = [.. Enum.GetValues<Rarity>()[1..].Select(rarity => new RaarityObject(rarity, Stars((int)rarity)))];
        With = [new HitArea(), new Animator { States = UnitFrameStates.Usual }, new UnitFrameAnimator()];
        // The stars belong to the card.
        foreach (var decoration in _rarityObject)
            _card.Add(decoration.Value);
        Children = [_card];
        StateChanged += state => _card.Transform.LocalScale = new(state == ControlState.Hovered ? Nearer : 1);
    }

    protected internal CardUI Card => _card;

    private static Row Stars(int count) => new()
    {
        Anchor = Anchor.UpperCenter, Y = 18 - CardUI.CardHeight, Height = Star, Gap = -5, IsShown = false,
        Children = [.. Enumerable.Range(0, count).Select(_ => new Image(Art.IconStar) { Width = Star, Height = Star })],
    };
}
