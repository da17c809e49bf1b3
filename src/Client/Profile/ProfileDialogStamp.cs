/*
 * Edits a copy of the player's stamp deck and sends it to the server on OK. Init copies the deck
 * and fills both lists; clicks then select, assign or exchange in the copy, and the icons read
 * from it whenever they are drawn. OnPushOk compares the copy with the stored deck and starts Save
 * if they differ, which closes the dialog itself once the server has accepted.
 */
namespace Qel.Client.App;

/// <summary>
/// Here the player chooses the stamps that he has at hand in battles: he presses a place and what shall stand there, in either
/// order. Two places exchange what they have.
/// </summary>
public sealed partial class ProfileDialogStamp : DialogContents
{
    /// <summary>
    /// 0 can't mean "nothing chosen", as it is the index of the first stamp.
    /// </summary>
    private const int None = -1;

    private Action? _updateCallback;
    /// <summary>
    /// The index is the place and the value the stamp's id. It is the dialog's own array, so
    /// closing without OK leaves the player's deck as it was.
    /// </summary>
    private long[] _assigningStampList = [];
    private long[] _inventoryStampList = [];
    /// <summary>
    /// An index into the places, as the next field is one into the owned stamps. At most one of the
    /// two is set: a click in the other list assigns at once and clears both.
    /// </summary>
    private int _selectingAssId = None;
    private int _selectingInvId = None;
    private RoutineHandle? _saving;

    /// <param name="updateCallback">Called when the server has the new stamps.</param>
    public void Init(Action? updateCallback)
    {
        _updateCallback = updateCallback;
        _assigningStampList = PlacesOf(DataManager.Instance.User?.StampDeck);
        _inventoryStampList = [.. (DataManager.Instance.User?.Stamps ?? []).Select(stamp => stamp.StampId)];
        _assigningScroller.Fill(_assigningStampList.Length, OnClickAssigningStamp, OnChangePageAssigning);
        _inventoryScroller.Fill(_inventoryStampList.Length, OnClickInventoryStamp, OnChangePageInventory);
        foreach (var icon in _assigningScroller.Icons)
            icon.Initialize(id => StampIcon.PathOf(_assigningStampList[id]), null);
        // The second function tells whether an owned stamp already stands in some place. The
        // lambdas read the fields, so a redraw shows the latest changes.
        foreach (var icon in _inventoryScroller.Icons)
            icon.Initialize(id => StampIcon.PathOf(_inventoryStampList[id]), id => _assigningStampList.Contains(_inventoryStampList[id]));
        _assigningScroller.OnChangePage(0);
        _inventoryScroller.OnChangePage(0);
    }

    /// <summary>
    /// An unchanged deck needs no request and may close at once. Otherwise false keeps the dialog
    /// open until Save closes it, and further presses don't start a second save.
    /// </summary>
    public override bool OnPushOk()
    {
        if (PlacesOf(DataManager.Instance.User?.StampDeck).SequenceEqual(_assigningStampList))
            return true;

        if (_saving is not { IsOver: false })
            _saving = StartRoutine(Save());
        return false;
    }

    /// <summary>The stamp of each place.</summary>
    internal static long[] PlacesOf(StampDeckData[]? deck)
    {
        // Places that no entry names stay 0, and an index beyond the end is skipped. Three entries
        // with the indices 0, 2 and 5 fill the first and last of three places and drop the third
        // entry.
        var places = new long[deck?.Length ?? 0];
        foreach (var stamp in deck ?? [])
        {
            if (stamp.Idx < places.Length)
                places[stamp.Idx] = stamp.StampId;
        }

        return places;
    }

    private void OnClickAssigningStamp(int id)
    {
        if (_selectingInvId != None)
            AssignStamp(_selectingInvId, id);
        else if (_selectingAssId == None)
            Select(_assigningScroller, _selectingAssId = id);
        else if (_selectingAssId == id)
            Unselect();
        else
            SwitchStamp(_selectingAssId, id);
    }

    /// <summary>
    /// A second stamp simply takes over the selection, while a second place in the list above is
    /// exchanged with the first.
    /// </summary>
    private void OnClickInventoryStamp(int id)
    {
        if (_selectingAssId != None)
            AssignStamp(id, _selectingAssId);
        else if (_selectingInvId == id)
            Unselect();
        else
            Select(_inventoryScroller, _selectingInvId = id);
    }

    /// <summary>
    /// The marker hangs on an icon, which would show another stamp after the turn. Only this list's
    /// own choice is dropped, so the player can choose a place and then page through his stamps.
    /// </summary>
    private void OnChangePageAssigning(int pageNum)
    {
        if (_selectingAssId != None)
            Unselect();
    }

    private void OnChangePageInventory(int pageNum)
    {
        if (_selectingInvId != None)
            Unselect();
    }

    /// <summary>A stamp stands in one place at most.</summary>
    private void AssignStamp(int owned, int slot)
    {
        var stamp = _inventoryStampList[owned];
        // A stamp that already has a place moves by exchange. With the places 5, 7, 9, 4, putting
        // 9 into slot 0 finds it at 2 and gives 9, 7, 5, 4.
        if (Array.LastIndexOf(_assigningStampList, stamp) is >= 0 and var former && former != slot)
        {
            SwitchStamp(former, slot);
            return;
        }

        _assigningStampList[slot] = stamp;
        _assigningScroller.UpdateId(slot);
        Unselect();
        // The whole page is drawn again, since the stamp pushed out is free now and the new one is
        // in use.
        _inventoryScroller.OnChangePage(_inventoryScroller.PageNumber);
    }

    /// <summary>
    /// The owned stamps needn't be redrawn, as an exchange leaves the same ones in use.
    /// </summary>
    private void SwitchStamp(int one, int other)
    {
        (_assigningStampList[one], _assigningStampList[other]) = (_assigningStampList[other], _assigningStampList[one]);
        Unselect();
        _assigningScroller.OnChangePage(_assigningScroller.PageNumber);
    }

    private void Select(StampScroller list, int id)
    {
        list.GetScrolledContents(id).Add(_selectMarkerTf);
        _selectMarkerTf.IsShown = true;
    }

    private void Unselect()
    {
        (_selectingAssId, _selectingInvId) = (None, None);
        _selectMarkerTf.IsShown = false;
    }

    private IEnumerator Save()
    {
        // The position in the array becomes the index that is sent, so each place goes to the
        // server, changed or not.
        var deck = _assigningStampList
            .Select((stamp, place) => new StampDeckData { StampId = stamp, Idx = (byte)place });
        var call = DataManager.Instance.SendSetStampDeck([.. deck]);
        yield return call;
        if (call.IsRefused)
        {
            // After a refusal the dialog stays open with the player's choice, so he can press OK
            // again.
            yield return this.TellUnsaved(call.Refusal);
            yield break;
        }

        // Must be finished before the callback, because UpdateStampList reads the deck from the
        // DataManager.
        yield return DataManager.Instance.SendGetUserData();
        _updateCallback?.Invoke();
        Close();
    }
}
