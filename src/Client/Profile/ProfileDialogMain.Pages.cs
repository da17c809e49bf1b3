/*
 * Opens the nested dialogs for name, message, icon, title and stamps, and brings the profile up to
 * date when one of them reports a change. PlaceEditButtons ties the pens to the Show methods,
 * which lead through ShowPage, where a profile that isn't the player's own is turned away. Name,
 * message, icon and title report to Callback, which renews the shared user data and the header;
 * the stamp page reports to UpdateStampList instead.
 */
namespace Qel.Client.App;

/// <summary>The pages on which the player changes what others see of him.</summary>
public sealed partial class ProfileDialogMain
{
    private const int USER_NAME_MIN_LENGTH = 1;
    private const int USER_NAME_MAX_LENGTH = ProfileTextRule.LongestName;
    private const int USER_MESSAGE_MAX_LENGTH = ProfileTextRule.LongestMessage;

    /// <summary>
    /// The number of name changes left decides: with 0 the player is only told that he can't, with
    /// 1 or more he is asked first and told the number. Nothing is counted down here.
    /// </summary>
    public void ShowNameEditConfirmDialog()
    {
        var left = UserDataSingleton.Instance.userData.RemainSetNameCount;
        if (left < 1)
        {
            ShowCannotNameEditDialog();
            return;
        }

        var question = new Dialog.Element(
            Message.Get(MstMessageEnum.ChangeNameTitle), Message.Get(MstMessageEnum.ChangeNameConfirm, left));
        OpenDialogNestModeless(question.Cancel().Ok(_ =>
        {
            ShowNameEditDialog();
            return true;
        }));
    }

    public void ShowNameEditDialog() =>
        ShowTextPage(
            MstMessageEnum.UserNameChange, ProfileDialogUpdateString.StrType.UserName,
            _userDataMadiator.UserName, USER_NAME_MIN_LENGTH, USER_NAME_MAX_LENGTH);

    public void ShowMessageEditDialog() =>
        ShowTextPage(
            MstMessageEnum.UserCommentChange, ProfileDialogUpdateString.StrType.Message,
            _userDataMadiator.Message, 1, USER_MESSAGE_MAX_LENGTH);

    /// <summary>
    /// Opened without an OK button, so the page itself has to tell through Callback that an icon
    /// was chosen.
    /// </summary>
    public void ShowIconEditDialog() =>
        ShowPage(
            MstMessageEnum.UserIconChange,
            () => new ProfileDialogChangeIcon(),
            page => page.Init(_userDataMadiator, Callback),
            hasOk: false);

    /// <summary>
    /// The current title is read from the DataManager; 0 stands in when there is no user or no
    /// display data yet.
    /// </summary>
    public void ShowArchiveDialog() => ShowPage(
        MstMessageEnum.AcheiveChange,
        () => new ProfileDialogAchieveList(),
        page => page.Init(DataManager.Instance.User?.DisplayData?.TitleId ?? 0, Callback));

    public void ShowStampDialog() =>
        ShowPage(MstMessageEnum.StampExchange, () => new ProfileDialogStamp(), page => page.Init(UpdateStampList));

    private void ShowCannotNameEditDialog() =>
        OpenDialogNestModeless(new Dialog.Element(MstMessageEnum.ChangeNameTitle, MstMessageEnum.ChangeNameCannot).Ok());

    /// <summary>
    /// A missing text becomes an empty one, so the page can count on getting a string.
    /// </summary>
    private void ShowTextPage(MstMessageEnum title, ProfileDialogUpdateString.StrType type, string? text, int shortest, int longest) =>
        ShowPage(title, () => new ProfileDialogUpdateString(), page => page.Init(type, text ?? "", shortest, longest, Callback));

    /// <summary>Only whoever plays changes his own profile.</summary>
    private void ShowPage<T>(MstMessageEnum title, Func<T> make, Action<T> init, bool hasOk = true) where T : DialogContents
    {
        // Silently does nothing for another's profile, even if a caller has placed a button or
        // calls a Show method directly.
        if (!_userDataMadiator.IsMyself)
            return;

        var page = new Dialog.Element<T>(title, make) { ContentsInit = init };
        OpenDialogNestModeless(hasOk ? page.Ok("OK", seName: "se_fix_01") : page);
    }

    private void PlaceEditButtons()
    {
        Place(_changeButtonNullUserIcon, ShowIconEditDialog);
        Place(_changeButtonNullUserName, ShowNameEditConfirmDialog);
        Place(_changeButtonNullUserComment, ShowMessageEditDialog);
        Place(_changeButtonNullAchieve, ShowArchiveDialog);
        Place(_changeButtonNullStamp, ShowStampDialog);
    }

    private static void Place(Panel anchor, Action open)
    {
        // Init can run again on the same dialog. An anchor that already has its pen is left alone,
        // or a second one would lie on top.
        if (anchor.SceneObject.Children.Count == 0)
            anchor.Add(new OvButton(Art.IconPen, ButtonLook.RoundSky, open) { Stretch = 0 });
    }

    /// <summary>What the player has at hand in battles.</summary>
    private void UpdateStampList()
    {
        if (!_userDataMadiator.IsMyself)
            return;

        // The lambdas below hold on to this array, so the icons must be initialized anew on each
        // call; otherwise they would go on showing the former deck.
        var stamps = ProfileDialogStamp.PlacesOf(DataManager.Instance.User?.StampDeck);
        // Adds just the missing icons: with four places the first call makes four, and a second
        // call makes none.
        while (_stampIconList.Count < stamps.Length)
        {
            var icon = _stampGridNull.Add(new StampIcon { Width = StampSize, Height = StampSize });
            icon.Disable();
            _stampIconList.Add(icon);
        }

        // The place serves as the icon's id: icon 2 looks up stamps[2].
        foreach (var (place, icon) in _stampIconList.Index())
        {
            icon.Initialize(id => StampIcon.PathOf(stamps[id]), null);
            icon.UpdateId(place);
        }
    }

    /// <summary>A page has changed the profile.</summary>
    private void Callback()
    {
        // Has to come first, since the user data shown below is read from this singleton
        // afterwards.
        UserDataSingleton.Instance.Recreate();
        if (HeaderManager.Exists)
            HeaderManager.Instance.ReloadData();
        _user.SetUserData(UserDataSingleton.Instance.userData);
        ShowHints();
    }
}
