/*
 * Builds the icon of a card in layers: the card with its clock-shaped shade, a card back for
 * unknown cards, and a heart for support. The back and the heart start hidden, and the shade
 * starts empty.
 */
namespace Qel.Client.App;

public sealed partial class IconDataManager
{
    /// <summary>
    /// Static, so all icons share it: a change to it would show on each card that uses it.
    /// </summary>
    private static readonly Material _grey = MakeGrey();

    private readonly Image _timerImage = new(Art.CardShade)
    {
        Kind = ImageKind.Filled, Filling = Filling.Clock with { Amount = 0 }, Stretch = 0,
    };

    private readonly CardUI _card;
    private readonly Image _unknown = new(Art.CardBack) { Stretch = 0, IsShown = false };
    private readonly Image _support =
        new(Art.IconHeart) { Anchor = Anchor.UpperRight, X = 8, Y = 8, Width = 36, Height = 36, IsShown = false };

    public IconDataManager()
    {
        (Width, Height) = (CardUI.CardWidth, CardUI.CardHeight);
        _card = CardUI.MakeHand(_timerImage);
        Children = [_card, _unknown, _support];
    }

    private static Material MakeGrey()
    {
        // Works on a copy, since setting the keyword on the default material would affect other
        // graphics.
        var material = new Material(Graphic.DefaultMaterial) { Name = "Grey card" };
        material.Set(VexoUIShaderPropertyID.SaturationStrength, 0.7f);
        material.SetKeyword("SATURATION_ON", true);
        return material;
    }
}
