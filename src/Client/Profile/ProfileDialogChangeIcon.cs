/*
 * Lets the player pick one of his icons or an image file, previews it and saves it on OK. Init
 * lists the icons and loads the current picture; OnClick and Pick replace _choice, and
 * OnPushOkOriginal compares it with _initial to close, change the icon id or upload the file.
 * Picking and saving run as routines through Act, which allows one at a time. Both ways of saving
 * end in Finish, while a refusal leaves before it.
 */
namespace Qel.Client.App;

/// <summary>Here the player chooses the picture by which others know him: one of those that he owns, or one of his own.</summary>
public sealed partial class ProfileDialogChangeIcon : DialogContents
{
    /// <summary>What the server counts as an uploaded picture.</summary>
    private const long Uploaded = 1;

    /// <summary>Those below stand for computers.</summary>
    private const long LastOfComputers = 9;

    private long[] _seq2IdList = [];
    private Action? _iconUpdareResponseCallback;
    private UserIconManager.ProfileIconLoadState? _loading;
    private RoutineHandle? _routine;
    /// <summary>
    /// Records compare by value, and the task in them by reference. So tapping the first icon again
    /// equals _initial, while a picked file differs from it even if an uploaded picture was in use
    /// before.
    /// </summary>
    private Choice _initial = new(0, null);
    private Choice _choice = new(0, null);

    /// <param name="userDataMadiator">Who chooses.</param>
    /// <param name="callback">Called when the server has the new picture.</param>
    public void Init(UserDataMediator userDataMadiator, Action? callback)
    {
        _iconUpdareResponseCallback = callback;
        _initial = _choice = new(userDataMadiator.IconId, null);
        // Only ids from 10 up that have a master record get a place, so the uploaded picture, id
        // 1, is not in the grid.
        _seq2IdList = [.. (userDataMadiator.Icons ?? []).Select(icon => icon.IconId)
            .Where(id => id > LastOfComputers && MasterdataManager.Get<MstProfileiconRecord>(id) is not null)];
        foreach (var icon in _iconList)
            icon.AttachButton(OnClick, _scroller.Touch);
        // At least one page, even without icons, so that page 0 exists and its places can be
        // emptied. 18 icons make one page, 19 make two.
        _scroller.Init(Math.Max(1, (_seq2IdList.Length + ICON_NUM - 1) / ICON_NUM), OnChangePage);
        _loading = UserIconManager.Instance.GetUserIcon(
            new() { UserId = userDataMadiator.UserId, IconId = userDataMadiator.IconId, ImageUrl = userDataMadiator.UploadIconUrl },
            ShowCurrent);
    }

    public void OnClick(long seqId)
    {
        // A null file drops an image picked before, so OK then changes the icon id and uploads
        // nothing.
        _choice = new(_seq2IdList[seqId], null);
        ShowMarker();
        if (MasterdataManager.Get<MstProfileiconRecord>(_choice.IconId)?.Image is { } image)
            SpriteManager.GetProfileIcon(image, _nextIcon.Reveal);
    }

    public void OnChangePage(int pageNum)
    {
        for (var i = 0; i < ICON_NUM; i++)
        {
            var seq = i + pageNum * ICON_NUM;
            // Places past the end get -1 and no record; unlike a filled place they have no seq in
            // the list.
            if (seq < _seq2IdList.Length)
                _iconList[i].Init(seq, MasterdataManager.Get<MstProfileiconRecord>(_seq2IdList[seq]));
            else
                _iconList[i].Init(-1, null);
        }

        ShowMarker();
    }

    public void OnPushUserIcon() => Act(Pick());

    public void OnPushOkOriginal()
    {
        // Act has the same check, but Close must not run either while a pick or a save is under
        // way.
        if (_routine is { IsOver: false })
            return;

        if (_choice == _initial)
            Close();
        else
            Act(_choice.File is { } file ? Upload(file) : ChangeIconId());
    }

    protected override void OnDestroyed()
    {
        // If the dialog goes during an upload, the routine may not reach its own release, so the
        // touch block is lifted here. Exists is asked first, as Connecting may be gone already.
        if (Connecting.Exists)
            Connecting.Instance.SetTouchBlock(false, this);
        _loading?.Cancel();
        base.OnDestroyed();
    }

    /// <summary>One thing after the other: further taps do nothing.</summary>
    private void Act(IEnumerator routine)
    {
        // A refused routine has done nothing: an iterator's body doesn't begin until it is first
        // advanced.
        if (_routine is not { IsOver: false })
            _routine = StartRoutine(routine);
    }

    private void ShowCurrent(Sprite? picture, string? hash)
    {
        UserIconManager.Instance.SaveIconCtrlData();
        if (picture is null)
            return;

        _currentIcon.Reveal(picture);
        // The picture may arrive after the player has chosen another one, which must not be
        // overwritten in the preview.
        if (_choice == _initial)
            _nextIcon.Reveal(picture);
    }

    private void ShowMarker()
    {
        // A picked file has no place in the grid. The -1 hides the marker, as it does for an icon
        // id that isn't listed.
        var seq = _choice.File is null ? Array.IndexOf(_seq2IdList, _choice.IconId) : -1;
        _selectMarkerTf.IsShown = seq >= 0 && seq / ICON_NUM == _scroller.PageNumber;
        if (_selectMarkerTf.IsShown)
            _iconList[seq % ICON_NUM].Add(_selectMarkerTf);
    }

    /// <summary>Without a picture the former choice stays.</summary>
    private IEnumerator Pick()
    {
        var selection = QelFileSelectorPlugin.ShowImageSelector(Message.Get(MstMessageEnum.ImageSelect), PlayerPicture.Side);
        yield return selection;
        if (selection.Texture is not Texture picture || !picture.IsAlive())
        {
            ModelessManager.ShowMessage(selection.Cancel ? MstMessageEnum.CancelMessage : MstMessageEnum.ImageLoadError);
            yield break;
        }

        // Encoding starts at once in the background, and the choice keeps the task; Upload waits
        // for it only when the player confirms.
        _choice = new(Uploaded, Task.Run(() => Pictures.EncodePng(picture)));
        _nextIcon.Reveal(new Sprite(picture, new(0, 0, picture.Width, picture.Height)));
        ShowMarker();
    }

    private IEnumerator ChangeIconId()
    {
        var call = DataManager.Instance.SendSetUserProfile(ProfileType.IconId, $"{_choice.IconId}");
        yield return call;
        if (call.IsRefused)
        {
            yield return this.TellUnsaved(call.Refusal);
            yield break;
        }

        // Brings the local user data up to date before Finish calls back.
        yield return DataManager.Instance.SendGetUserData();
        Finish();
    }

    /// <summary>
    /// Asks for an upload address, sends the file there, then has the server take it as the
    /// player's picture. A failure at one of these steps tells the player and ends the routine,
    /// before the local data is touched.
    /// </summary>
    private IEnumerator Upload(Task<byte[]> writing)
    {
        var place = DataManager.Instance.SendGetIconUploadUrlRequest();
        yield return place;
        if (place.IsRefused || place.Reply?.Url is not { Length: > 0 } url)
        {
            yield return this.TellUnsaved(place.Refusal);
            yield break;
        }

        // Waiting by frames keeps the game running, and GetResult then returns without blocking.
        // If encoding failed it throws here, before the touch block is set.
        yield return Wait.Until(() => writing.IsCompleted);
        var file = writing.GetAwaiter().GetResult();
        Connecting.Instance.SetTouchBlock(true, this);
        var upload = UserIconManager.UploadUserIconData(url, file);
        yield return upload.Wait();
        // Released before the result is looked at, so that the error path is not blocked either.
        Connecting.Instance.SetTouchBlock(false, this);
        if (upload.IsError)
        {
            yield return this.TellUnsaved(Words.Of("絵を 送れませんでした。"));
            yield break;
        }

        var call = DataManager.Instance.SendSetUserIconRequest();
        yield return call;
        if (call.IsRefused
            || call.Reply?.UploadIconUrl is not { Length: > 0 } address
            || DataManager.Instance.User?.DisplayData is not { } player)
        {
            yield return this.TellUnsaved(call.Refusal);
            yield break;
        }

        (player.IconId, player.UploadIconUrl) = (Uploaded, address);
        // Here the user data is not fetched again as in ChangeIconId. The player's data is set by
        // hand, the sent bytes are cached under the new address, and only then is the change
        // announced.
        UserIconManager.Instance.addCacheUserData(player.UserId, file, null, address);
        UserIconManager.Instance.SaveIconCtrlData();
        DataManager.Instance.AnnounceUser();
        Finish();
    }

    private void Finish()
    {
        _iconUpdareResponseCallback?.Invoke();
        Close();
    }

    /// <summary>One of the game's pictures, or the file of an own one, which is written beside the game.</summary>
    private sealed record Choice(long IconId, Task<byte[]>? File);
}
