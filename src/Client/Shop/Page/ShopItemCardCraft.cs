/*
 * Shows a card with its level and copies, dimmed under a MAX tag once the player holds as many as
 * possible.
 */
namespace Qel.Client.App;

/// <summary>A card of which the player can craft another copy.</summary>
public sealed class ShopItemCardCraft : ShopItemBase<CardCraftProductInfo>
{
    private readonly CardUI _cardUI = CardUI.MakeCell();

    private readonly Image _maxLv = new(Art.NightTag)
    {
        Anchor = Anchor.MiddleCenter, Y = 26, Width = 96, Height = 36,
        Children = [new Label("MAX") { Stretch = 4, Font = Fonts.Tag, Alignment = Anchor.MiddleCenter }],
    };

    public ShopItemCardCraft() : base(148, 236)
    {
        Price.Width = 130;
        (_cardUI.Anchor, _cardUI.Y) = (Anchor.UpperCenter, -14);
        Contents.Add(_cardUI);
        Contents.Add(_maxLv);
    }

    protected override void UpdateContent(CardCraftProductInfo info)
    {
        _maxLv.IsShown = info.IsPossessionMax;
        // Level and total copies are worked out from the record, while the number comes from the
        // product.
        _cardUI.Set(info.Record, CardCalcurator.GetLevel(info.Record), info.Num, CardCalcurator.GetCardCountTotal(info.Record.Id));
        // Full strength is set explicitly, since a cell filled again may still be dimmed.
        _cardUI.Alpha = info.IsPossessionMax ? 0.5f : 1;
    }
}
