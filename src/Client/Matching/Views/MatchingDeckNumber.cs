/*
 * Draws a deck page's number on two badges laid over each other, a gold one and a soft one, of
 * which On and Off show one and hide the other.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>One deck page among all; that which fights is lit.</summary>
public sealed class MatchingDeckNumber : QelElement
{
    private readonly Image _on = new(Art.BadgeGold) { Stretch = 0 };
    private readonly Image _off = new(Art.Badge) { Stretch = 0, Color = Inks.SoftInk };

    public MatchingDeckNumber(int number)
    {
        (Width, Height) = (34, 30);
        Children =
        [
            _on, _off,
            new Label(number.ToString(CultureInfo.InvariantCulture))
            {
                Stretch = new Border(0, 2, 2, 0), Font = Fonts.Tag, Fit = (15, 19), Alignment = Anchor.MiddleCenter,
            },
        ];
        // A new badge starts unlit, so the caller only has to light the page that fights.
        Off();
    }

    public void On() => (_on.IsShown, _off.IsShown) = (true, false);

    public void Off() => (_on.IsShown, _off.IsShown) = (false, true);
}
