using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Rules for things that the player gets.</summary>
public static class ItemModelExtensions
{
    /// <summary>The same thing, as often and for the same reason.</summary>
    public static bool IsEqual(this ItemModel item, ItemModel? target) => target is not null
        && (item.ItemType, item.ItemId, item.ItemCount, item.Tag, item.GetTargetEventLoginBonusId())
        == (target.ItemType, target.ItemId, target.ItemCount, target.Tag, target.GetTargetEventLoginBonusId());
}
