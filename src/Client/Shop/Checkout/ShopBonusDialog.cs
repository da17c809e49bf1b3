using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>A card pack that is for sale, with what is in it and what comes on top.</summary>
public sealed class ShopBonusDialog : DialogContents
{
    private readonly ShopProductInfo _info;

    public ShopBonusDialog(BonusProductInfo info) : this(info, info.GetMainCardpack()?.ItemId, info.History.BonusItemList)
    {
    }

    public ShopBonusDialog(SaleProductInfo info) : this(info, info.GetMainCardpack()?.ItemId, info.History.BonusItemList)
    {
    }

    public ShopBonusDialog(GachaProductInfo info) : this(info, info.GetMainCardpack()?.ItemId, info.History.BonusItemList)
    {
    }

    public ShopBonusDialog(PremiumProductInfo info) : this(info, info.Record.PackId, GiftsOf(info))
    {
    }

    private ShopBonusDialog(ShopProductInfo info, long? packId, IReadOnlyList<ItemModel>? gifts)
    {
        _info = info;
        var contents = new CardPackContents();
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 8, Align = Align.Stretch,
            Children =
            [
                contents,
                new Row
                {
                    Gap = 16, Align = Align.Center, Pack = Align.Center,
                    Children =
                    [
                        MakeGifts(gifts ?? []),
                        new ProductNotes(info),
                        new OvButton(Message.Get(MstMessageEnum.Detail), ButtonLook.Sky, OnDetail) { Width = 150, Height = 52 },
                    ],
                },
            ],
        };
        if (packId is { } id && ShopDataSingleton.GetCardPackData(id) is { } data)
            contents.Init(data);
    }

    /// <summary>Opens the page with the odds. A product that isn't sold any more has none.</summary>
    public void OnDetail()
    {
        if (ShopDataSingleton.IndexOf(_info) is >= 0 and var index)
            ShopManager.Instance.OnClickInfo((int)_info.ProductType, index);
    }

    private static ItemModel[] GiftsOf(PremiumProductInfo info) => info.Record.BonusSetId < 1 ? [] :
    [
        .. MasterdataManager.All<MstPremiumpackBonusRecord>().Where(row => row.Id == info.Record.BonusSetId)
            .Select(row => new ItemModel { ItemType = (MstItemTypeEnum)row.ItemType, ItemId = (int)row.ItemId, ItemCount = row.ItemCnt }),
    ];

    private static Row MakeGifts(IReadOnlyList<ItemModel> gifts)
    {
        var isEmpty = gifts.Count == 0;
        return new Row
        {
            Back = isEmpty ? Art.Hollow : Art.SlipChosen, Height = isEmpty ? 52 : 96,
            Padding = new Border(20, 6), Gap = 16, Align = Align.Center,
            Children =
            [
                new Words(isEmpty ? "おまけは ありません" : "おまけ") { Font = isEmpty ? Fonts.Caption : Fonts.Strong },
                .. gifts.Select(MakeGift),
            ],
        };
    }

    private static ItemUI MakeGift(ItemModel gift)
    {
        var cell = ItemUI.MakeReward(58);
        cell.Set(gift.ItemType, gift.ItemId, gift.ItemCount);
        return cell;
    }
}
