namespace Qel.Client.App;

/// <summary>The last question before cards are crafted: the card as it will be, and what is left of the craft cards.</summary>
public sealed class ShopCardCraftCheckDialog : DialogContents
{
    /// <param name="info">The card.</param>
    /// <param name="num">Copies to make.</param>
    /// <param name="before">Craft cards now.</param>
    /// <param name="after">Craft cards then.</param>
    public ShopCardCraftCheckDialog(CardCraftProductInfo info, int num, int before, int after)
    {
        var card = CardUI.MakeCell();
        var rarity = info.Record.Rarity;
        Layout = new Row
        {
            Padding = WindowLook.PageWithButtons, Gap = 32, Align = Align.Center, Pack = Align.Center,
            Children =
            [
                card,
                new Column
                {
                    Gap = 8, Width = 400, Align = Align.Stretch,
                    Children =
                    [
                        new Label($"{info.ProductName} x{num}") { Font = Fonts.Head, Fit = (16, 28) },
                        new CraftLine("つかう", rarity).Show(before - after),
                        new CraftLine("もっている", rarity).Show(before, after),
                    ],
                },
            ],
        };
        card.Set(info.Record, CardCalcurator.GetLevel(info.Record), 0, CardCalcurator.GetCardCountTotal(info.Record.Id) + num);
    }
}
