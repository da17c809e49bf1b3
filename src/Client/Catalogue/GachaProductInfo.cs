using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ShopDef;

namespace Qel.Client.App;

/// <summary>A card pack that is sold in steps, each with a price and gifts of its own.</summary>
public sealed class GachaProductInfo : ShopProductInfo
{
    public GachaProductInfo(SaleShopCardPackData history, MstSalePackRecord record, long maxLeagueRank)
    {
        (History, Record) = (history, record);
        StepInfo = [.. MasterdataManager.All<MstSalePackStepRecord>()
            .Where(step => step.StepId == record.StepSettingId)
            .OrderBy(step => step.StepOrder)];
        var isLast = history.Step < 0 || history.StepId < 1;
        StepIndex = isLast ? StepInfo.Length - 1 : history.Step;
        CurrentStep = isLast ? StepInfo.LastOrDefault() : StepInfo.FirstOrDefault(step => step.Id == history.StepId);

        var data = new ShopCommonData(ShopProductType.Gacha, record.Name) { ShowRestCount = true, FormatRestCount = true, Num = 1 };
        ShopUtil.LockByLeague(ref data, history.Buyable, history.BuyableCondition, record.UnlockLeagueId, maxLeagueRank);
        if (CurrentStep is { } current)
            ShopUtil.SetProductPrice(ref data, current.PriceItemId, current.PriceItemCnt);
        Init(data, Type == PackType.StepUpEndLoop ? history.StepBoughtCnt : history.BoughtCnt, GetLimit(), history.LimitTime);
    }

    public enum PackType
    {
        None,

        /// <summary>After the last step the first one comes again.</summary>
        StepUpAllLoop,

        /// <summary>The last step can be bought again.</summary>
        StepUpEndLoop,

        /// <summary>The steps don't count.</summary>
        LimitCount,
    }

    public SaleShopCardPackData History { get; }

    public MstSalePackRecord Record { get; }

    /// <summary>In their order.</summary>
    public MstSalePackStepRecord[] StepInfo { get; }

    public MstSalePackStepRecord? CurrentStep { get; }

    /// <summary>Counted from 0.</summary>
    public int StepIndex { get; }

    public PackType Type => (PackType)Record.PackType;

    /// <summary>False for a pack that the server has in a step unknown to us.</summary>
    public bool HasStep => StepIndex >= 0 && StepIndex < StepInfo.Length && CurrentStep is not null;

    /// <summary>The pack that is opened after the purchase.</summary>
    public ItemModel? GetMainCardpack() => ShopUtil.GetMainCardpack(History.ItemList);

    private int GetLimit() => Type switch
    {
        _ when History is { Buyable: false, BuyableCondition: BuyableConditionEnum.BUY_LIMIT } => 0,
        PackType.StepUpAllLoop => StepInfo.Sum(step => step.LimitCnt) * Record.LoopCount,
        PackType.StepUpEndLoop => (CurrentStep?.LimitCnt ?? 0) * (StepIndex == StepInfo.Length - 1 ? Record.LoopCount : 1),
        PackType.LimitCount => Record.LoopCount,
        _ => 0,
    };

    public sealed class Comparer() : ProductOrder<GachaProductInfo, int>(info => -info.Record.Priority);
}
