/*
 * Puts the colour that ColorExchangeBase hands to Wear onto a text element.
 */
namespace Qel.Client;

public sealed class ColorExchangeText(TextElement text) : ColorExchangeBase
{
    protected override void Wear(Color color) => text.Color = color;
}
