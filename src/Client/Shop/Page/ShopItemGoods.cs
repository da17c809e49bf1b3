namespace Qel.Client.App;

/// <summary>A single thing on a small place of a shelf: its name above it, its price below.</summary>
public abstract class ShopItemGoods<TInfo> : ShopItemBase<TInfo> where TInfo : ShopProductInfo
{
    private readonly Label _productName = new()
    {
        Anchor = Anchor.UpperCenter, Y = -8, Width = 180, Height = 28, Font = Fonts.Strong, Fit = (15, 19), Alignment = Anchor.MiddleCenter,
    };

    private readonly ShopGoods _goods = new() { Stretch = new Border(4, 60, 4, 54) };

    protected ShopItemGoods() : base(193, 228)
    {
        Price.Width = 172;
        Contents.Add(_productName);
        Contents.Add(_goods);
    }

    /// <summary>Puts a few words below the name.</summary>
    protected void AddNote(Label note)
    {
        note.Anchor = Anchor.UpperCenter;
        note.Y = -34;
        (note.Width, note.Height) = (176, 20);
        note.Font = Fonts.Caption;
        note.Fit = (15, 16);
        note.Alignment = Anchor.MiddleCenter;
        Contents.Add(note);
    }

    /// <summary>Cards have their own names, whatever the shop calls them.</summary>
    protected void Show(long type, long id, int count, string name)
    {
        _productName.Text = type == (long)MstItemTypeEnum.CARD ? MstItemUIInitializer.GetName(MstItemTypeEnum.CARD, id) ?? name : name;
        _goods.Show(type, id, count);
    }
}
