using System.Globalization;

namespace Qel.Client.App;

/// <summary>Tells a number of craft cards, or what becomes of it.</summary>
internal sealed class CraftLine : Row
{
    private readonly Label _number = new() { Font = Fonts.Strong };
    private readonly Label _after = new() { Font = Fonts.Strong };
    private readonly Image _arrow = new(Art.IconNext) { Width = 22, Height = 22 };

    public CraftLine(string name, int rarity)
    {
        Back = Art.Hollow;
        Height = 52;
        Padding = new Border(18, 4);
        Gap = 8;
        Align = Align.Center;
        Children =
        [
            new Words(name) { Font = Fonts.Caption, Grow = 1 },
            new Image
            {
                Sprite = SpriteManager.Instance.GetShopCardCraftRarityIcon(rarity),
                Width = 36, Height = 36, PreserveAspect = true,
            },
            _number, _arrow, _after,
        ];
    }

    public CraftLine Show(int number)
    {
        _number.Text = Digits(number);
        _arrow.IsShown = false;
        _after.IsShown = false;
        return this;
    }

    public CraftLine Show(int before, int after)
    {
        (_number.Text, _after.Text) = (Digits(before), Digits(after));
        _after.Color = after < 0 ? Inks.Loss : Inks.Ink;
        return this;
    }

    private static string Digits(int number) => number.ToString("N0", CultureInfo.InvariantCulture);
}
