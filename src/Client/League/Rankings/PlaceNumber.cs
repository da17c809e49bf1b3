using System.Globalization;

namespace Qel.Client.App;

/// <summary>A place in a ranking. The first three have medals, all others smaller numbers the further down they are.</summary>
internal sealed class PlaceNumber : QelElement
{
    private static readonly Sprite[] _medals = [Art.MedalGold, Art.MedalSilver, Art.MedalBronze];
    private static readonly Font[] _fonts = [Fonts.Title, Fonts.Title, Fonts.Title, Fonts.Head, Fonts.Strong];

    private readonly Image _medal = new() { Width = 84, Height = 84 };
    private readonly Label _number = new() { Stretch = new Border(4, 12, 4, 0), Alignment = Anchor.MiddleCenter };

    public PlaceNumber()
    {
        (Width, Height) = (90, 84);
        Children = [_medal, _number];
    }

    /// <param name="order">The place.</param>
    /// <param name="style">0 to 2 for the medals, above that the smaller the less it matters.</param>
    public void Show(long order, int style)
    {
        _medal.Sprite = _medals.ElementAtOrDefault(style);
        _medal.IsShown = style < _medals.Length;
        (_number.Font, _number.Fit) = (_fonts[style], (15, _fonts[style].Size));
        _number.Text = order.ToString(CultureInfo.InvariantCulture);
    }
}
