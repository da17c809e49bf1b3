/*
 * Puts a frame together from a card cell and one row of stars for each rarity above the lowest
 * value. The rows lie over each other in the same place and start hidden, so showing one of them
 * is enough to tell the rarity.
 */
namespace Qel.Client.App;

public partial class UnitFrame
{
    private const float Star = 24;

    private readonly CardUI _card = CardUI.MakeCell();
    private readonly RaarityObject[] _rarityObject;

    /// <summary>The rarer a card is, the more stars stand on the lower edge of its frame.</summary>
    public UnitFrame()
    {
        (Width, Height) = (_card.Width, _card.Height);
        // The first value is skipped and gets no row. The number behind a rarity is also its count
        // of stars, so 3 gives three.
        _rarityObject = [.. Enum.GetValues<Rarity>()[1..].Select(rarity => new RaarityObject(rarity, Stars((int)rarity)))];
        With = [new HitArea(), new Animator { States = UnitFrameStates.Usual }, new UnitFrameAnimator()];
        Children = [_card, .. _rarityObject.Select(decoration => decoration.Value)];
    }

    private static Row Stars(int count) => new()
    {
        Anchor = Anchor.UpperCenter, Y = 18 - CardUI.CardHeight, Height = Star, Gap = -5, IsShown = false,
        Children = [.. Enumerable.Range(0, count).Select(_ => new Image(Art.IconStar) { Width = Star, Height = Star, IsTarget = false })],
    };
}
