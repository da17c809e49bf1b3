using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>What one tap takes out of the present box: the first presents that the player can still carry.</summary>
/// <param name="Ids">Of these presents.</param>
/// <param name="LeftItems">The things that stay in the box for now, as there would be too many.</param>
public sealed record PresentBatch(long[] Ids, long[] LeftItems)
{
    public static PresentBatch Choose(PresentInfo[] presents, int most)
    {
        var (ids, counts, seen) = (new List<long>(), new Dictionary<long, long>(), 0);
        while (seen < presents.Length && ids.Count < most)
        {
            var present = presents[seen++];
            if (TryCarry(present, counts))
                ids.Add(present.PresentId);
        }

        return new([.. ids], ItemOverLimitDialog.GetOverUpperLimitItemList(presents[..seen]));
    }

    /// <param name="present">The next one.</param>
    /// <param name="counts">What the presents before it bring, by thing.</param>
    private static bool TryCarry(PresentInfo present, Dictionary<long, long> counts)
    {
        if (present.ItemTypeId != (long)MstItemTypeEnum.ITEM)
            return true;

        var count = counts.GetValueOrDefault(present.ItemId) + present.ItemCount;
        if (ItemOverLimitDialog.IsItemLimitOver((MstItemEnum)present.ItemId, (int)count))
            return false;

        counts[present.ItemId] = count;
        return true;
    }
}
