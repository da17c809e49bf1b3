using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Nobody can carry any number of things: tells what goes over its limit, and what was turned into gold for that.</summary>
public static class ItemOverLimitDialog
{
    private static readonly EnumAddType[] _sold = [EnumAddType.TowerAutoSell, EnumAddType.CardAutoSell, EnumAddType.ItemAutoSale];

    /// <summary>Those of which the player has exactly as many as he can carry.</summary>
    public static long[] GetUpperLimitItemList(long[] ids) =>
        [.. ids.Where(id => LimitOf(id) is > 0 and var limit && limit == HeldOf(id))];

    /// <summary>Those of which the player has more than he can carry.</summary>
    public static long[] GetOverUpperLimitItemList(long[] ids) => [.. ids.Where(id => IsOver(id, HeldOf(id)))];

    /// <summary>Those of which the player would have too many if he took all presents.</summary>
    public static long[] GetOverUpperLimitItemList(PresentInfo[] presents) =>
    [
        .. from present in presents
           where present.ItemTypeId == (long)MstItemTypeEnum.ITEM
           group present.ItemCount by present.ItemId into counts
           where IsOver(counts.Key, counts.Sum() + HeldOf(counts.Key))
           select counts.Key,
    ];

    public static bool IsItemLimitOver(MstItemEnum item, int addnum) => IsOver((long)item, (long)HeldOf((long)item) + addnum);

    /// <summary>Some of the rewards became gold, as the player couldn't keep them.</summary>
    public static bool IsItemConvertedtoGold(List<ItemModel>? rewards) => rewards?.Exists(reward => _sold.Contains(reward.Tag)) == true;

    public static Dialog.Element GetItemAutoSaleDialogElement(MstItemEnum item = MstItemEnum.GOLD)
    {
        var message = IsKey(item) ? MstMessageEnum.CardPackKeyLimitOverMessage : MstMessageEnum.ItemLimitOverMessage;
        return new Dialog.Element(MstMessageEnum.Confirmation, message).Ok();
    }

    public static IEnumerator ItemAutoSaleDialog(MstItemEnum item = MstItemEnum.GOLD) =>
        DialogManager.OpenModal(GetItemAutoSaleDialogElement(item));

    public static IEnumerator ShowItemAutoSaleDialog(List<ItemModel>? rewards)
    {
        if (IsItemConvertedtoGold(rewards))
            yield return ItemAutoSaleDialog();
    }

    /// <summary>The same for what has been sold since the player was told last.</summary>
    public static IEnumerator ShowItemAutoSaleDialog(MstItemEnum item = MstItemEnum.GOLD)
    {
        if (!DataManager.Instance.ItemAutoSale)
            yield break;

        yield return ItemAutoSaleDialog(item);
        DataManager.Instance.ItemAutoSale = false;
    }

    /// <summary>Asks before something is lost; the callback goes on with it.</summary>
    public static IEnumerator ItemLimitOverWarningDialog(Action? callback, MstItemEnum item = MstItemEnum.GOLD)
    {
        var message = IsKey(item) ? MstMessageEnum.CardPackKeyLimitCheckMessage : MstMessageEnum.ItemLimitCheckMessage;
        return DialogManager.OpenModal(new Dialog.Element(MstMessageEnum.ItemLimitTitle, message).Cancel().Ok(_ =>
        {
            callback?.Invoke();
            return true;
        }));
    }

    /// <summary>These stay where they are.</summary>
    public static IEnumerator ShowItemOverUpperLimitDialog(long[] upperItemIds) =>
        ShowNames(MstMessageEnum.PresentUpperLimit, upperItemIds);

    /// <summary>Of these the player has all that he can carry.</summary>
    public static IEnumerator ShowItemReachUpperLimitDialog(long[] upperItemIds) =>
        ShowNames(MstMessageEnum.ReachItemUpperLimit, upperItemIds);

    private static IEnumerator ShowNames(MstMessageEnum message, long[] items)
    {
        if (items.Length == 0)
            yield break;

        var names = items.Select(id => MasterdataManager.Get<MstItemRecord>(id)?.Name + "\n");
        var text = Message.Get(message) + string.Concat(names);
        yield return DialogManager.OpenModal(new Dialog.Element(Message.Get(MstMessageEnum.Confirmation), text).Ok());
    }

    private static bool IsKey(MstItemEnum item) =>
        item is MstItemEnum.OPENTICKET or MstItemEnum.OPENTICKET_SILVER or MstItemEnum.OPENTICKET_BRONZE;

    private static int HeldOf(long item) => UserDataSingleton.Instance.userData.GetItemValue((MstItemEnum)item);

    private static long LimitOf(long item) => MasterdataManager.Get<MstItemRecord>(item)?.UpperLimit ?? 0;

    /// <summary>Most things have no limit.</summary>
    private static bool IsOver(long item, long count) => LimitOf(item) is > 0 and var limit && limit < count;
}
