/*
 * Shows the waiting presents and takes a batch of them at one tap. Init stores the callback and
 * fills the grid; a tap starts GetPresentRoutine, which chooses the batch, asks the server to
 * accept it, fetches the list anew and reports back through the callback. After a success it shows
 * what was received and closes the box; after a refusal the box stays open with the fresh list.
 */
using System.Globalization;
using System.Text;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>All that waits for the player. One tap takes the first things that he can carry, and closes the box.</summary>
public sealed partial class OptionDialogPresentBox : DialogContents
{
    /// <summary>
    /// The most presents that one tap takes; the remark under the grid quotes it.
    /// </summary>
    private const int ReceivableNum = 10;

    private RoutineHandle? _getPresentCoroutine;
    /// <summary>
    /// Set once a batch has been received, so that no further tap starts another while the box
    /// closes.
    /// </summary>
    private bool _getPresent;
    private OptionDialogMain.ButtonCallback? _callback;

    /// <param name="callback">Called when there are fewer presents.</param>
    public void Init(OptionDialogMain.ButtonCallback? callback)
    {
        _callback = callback;
        ResetPresentBox();
    }

    /// <summary>
    /// Has to run after each change of the present list, since the grid knows only the count given
    /// here. A missing list counts as empty and hides the button.
    /// </summary>
    public void ResetPresentBox()
    {
        _grid.SetMaxItemCount(DataManager.Instance.PresentList?.Length ?? 0);
        _receive.IsShown = _grid.MaxItemCount > 0;
    }

    public void OnClickCollectiveReceipt()
    {
        if (!_getPresent && _getPresentCoroutine is not { IsOver: false })
            _getPresentCoroutine = StartRoutine(GetPresentRoutine());
    }

    private static void OnUpdateItemIcon(ItemInfoUI cell, int index) => cell.PresentBoxUpdate(index);

    private IEnumerator GetPresentRoutine()
    {
        var batch = PresentBatch.Choose(DataManager.Instance.PresentList ?? [], ReceivableNum);
        // The player hears first about items left behind because of their limit, even if nothing
        // else can be taken.
        yield return ItemOverLimitDialog.ShowItemOverUpperLimitDialog(batch.LeftItems);
        // Nothing fits, so no request is sent. The box stays open and the button works again.
        if (batch.Ids.Length == 0)
            yield break;

        var receipt = DataManager.Instance.SendPresentBoxAcceptance(batch.Ids);
        yield return receipt;
        if (receipt.IsRefused)
            yield return receipt.TellRefusal(MstMessageEnum.ReceivePresent_Error);

        // What was refused may be gone: the next tap is for what is there.
        yield return DataManager.Instance.SendGetPresentBoxItems(showConnect: true);
        ResetPresentBox();
        // Runs after a refusal too, because the refreshed list may have changed the count that the
        // menu's badge shows.
        _callback?.Invoke();
        if (receipt.IsRefused)
            yield break;

        yield return ShowReceived(receipt.Reply?.UpdateItemList ?? []);
        _getPresent = true;
        Close();
    }

    private IEnumerator ShowReceived(List<ItemModel> items)
    {
        // Adds up equal things from different presents: 100 and 50 of the same item become one
        // line with 150. Type and ID together form the key, so equal IDs of different types stay
        // apart.
        var received = (
            from item in items
            group item.ItemCount by (item.ItemType, item.ItemId) into counts
            select (counts.Key.ItemType, Id: (long)counts.Key.ItemId, Count: counts.Sum())).ToArray();
        // Only things of type ITEM are checked for having reached their upper limit.
        var things = received.Where(thing => thing.ItemType == MstItemTypeEnum.ITEM).Select(thing => thing.Id);
        yield return ItemOverLimitDialog.ShowItemReachUpperLimitDialog(ItemOverLimitDialog.GetUpperLimitItemList([.. things]));

        var message = new StringBuilder(Message.Get(MstMessageEnum.PresentBoxGetDialog)).Append("\n\n");
        // Types that LineOf doesn't know add an empty text, so they leave no gap in the message.
        foreach (var (type, id, count) in received)
            message.Append(LineOf(type, id, count));
        yield return OpenDialogNest(new Dialog.Element(Message.Get(MstMessageEnum.ReceivePresent), message.ToString())
        {
            ShowCloseButton = false,
        }.Ok());
    }

    /// <summary>Nobody gets the same picture or title twice, so they have no number.</summary>
    private static string LineOf(MstItemTypeEnum type, long id, long count) => type switch
    {
        MstItemTypeEnum.ITEM or MstItemTypeEnum.CARD or MstItemTypeEnum.TOWER or MstItemTypeEnum.MASTERY_SOUL =>
            string.Create(CultureInfo.InvariantCulture, $"{MstItemUIInitializer.GetName(type, id)}  x {count}\n"),
        MstItemTypeEnum.PROFILEICON or MstItemTypeEnum.ACHIEVE or MstItemTypeEnum.STAMP => $"{MstItemUIInitializer.GetName(type, id)}\n",
        _ => "",
    };
}
