/*
 * Works out from the number of purchases which step a pack is at, and makes the offer with that
 * step's price, pack and bonus. All of it happens in the constructor and nothing changes
 * afterwards, so a new purchase needs a new object.
 */
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>A pack that is sold in steps, each with a price of its own.</summary>
internal sealed class StepUpPack
{
    /// <summary>After the last step comes the first again.</summary>
    private const long AllStepsRepeat = 1;

    private const long LastStepRepeats = 2;

    private readonly MstSalePackStepRecord[] _steps;

    public StepUpPack(Season season, MstSalePackRecord pack, int bought)
    {
        _steps = [.. season.Rows<MstSalePackStepRecord>().Where(step => step.StepId == pack.StepSettingId).OrderBy(step => step.StepOrder)];
        var round = _steps.Sum(step => step.LimitCnt);
        // With steps of 1, 1 and 3 purchases a round is 5. For a LoopCount of 2 the limit is 10 if
        // all steps repeat, 5 + 3 = 8 if the last one does, and otherwise 2.
        var limit = pack.PackType switch
        {
            AllStepsRepeat => round * pack.LoopCount,
            LastStepRepeats => round + _steps[^1].LimitCnt * (pack.LoopCount - 1),
            _ => pack.LoopCount,
        };
        // In that example, 7 purchases with all steps repeating leave 2, which is the start of the
        // third step. Once the limit is reached, the count isn't reduced, so the pack stays at its
        // last step. This must run before the offer is made, as Current depends on it.
        Go(pack.PackType == AllStepsRepeat && bought < limit ? bought % round : bought);
        Offer = new(ShopTypeEnum.SaleCardPack, pack.Id, (MstItemEnum)Current.PriceItemId, Current.PriceItemCnt)
        {
            Items = [Offer.Item((long)MstItemTypeEnum.AUTOCARDPACK, Current.PackId, 1)],
            Bonuses =
            [
                .. from bonus in season.Rows<MstSalePackBonusRecord>()
                   where bonus.BonusId == Current.BonusId
                   select Offer.Item(bonus.ItemType, bonus.ItemId, bonus.ItemCnt),
            ],
            Limit = limit, Bought = bought, League = pack.UnlockLeagueId, Start = pack.StartTime, End = pack.EndTime,
        };
    }

    public Offer Offer { get; }

    /// <summary>From 0.</summary>
    public int Step { get; private set; }

    public int BoughtInStep { get; private set; }

    public MstSalePackStepRecord Current => _steps[Step];

    private void Go(int bought)
    {
        // Stops at the last step whatever is left, so there BoughtInStep can go beyond the step's
        // own LimitCnt.
        for (BoughtInStep = bought; Step < _steps.Length - 1 && BoughtInStep >= Current.LimitCnt; Step++)
            BoughtInStep -= Current.LimitCnt;
    }
}
