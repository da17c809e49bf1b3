namespace Qel.Client.App;

/// <summary>The pages on which the player changes what others see of him.</summary>
public sealed partial class ProfileDialogMain
{
    private const int USER_NAME_MIN_LENGTH = 1;
    private const int USER_NAME_MAX_LENGTH = 8;
    private const int USER_MESSAGE_MAX_LENGTH = 20;

    public void ShowNameEditConfirmDialog()
    {
        var left = UserDataSingleton.Instance.userData.RemainSetNameCount;
        if (left < 1)
        {
            ShowCannotNameEditDialog();
            return;
        }

        OpenDialogNestModeless(new Dialog.Element(Message.Get(MstMessageEnum.ChangeNameTitle), Message.Get(MstMessageEnum.ChangeNameConfirm, left)).Cancel().Ok(_ =>
        {
            ShowNameEditDialog();
            return true;
        }));
    }

    public void ShowNameEditDialog() =>
        ShowTextPage(MstMessageEnum.UserNameChange, ProfileDialogUpdateString.StrType.UserName, _userDataMadiator.UserName, USER_NAME_MIN_LENGTH, USER_NAME_MAX_LENGTH);

    public void ShowMessageEditDialog() =>
        ShowTextPage(MstMessageEnum.UserCommentChange, ProfileDialogUpdateString.StrType.Message, _userDataMadiator.Message, 1, USER_MESSAGE_MAX_LENGTH);

    private void ShowCannotNameEditDialog() =>
        OpenDialogNestModeless(new Dialog.Element(MstMessageEnum.ChangeNameTitle, MstMessageEnum.ChangeNameCannot).Ok());

    private void ShowTextPage(MstMessageEnum title, ProfileDialogUpdateString.StrType type, string? text, int shortest, int longest) =>
        ShowPage(title, () => new ProfileDialogUpdateString(), page => page.Init(type, text ?? "", shortest, longest, Callback));

    /// <summary>Only whoever plays changes his own profile.</summary>
    private void ShowPage<T>(MstMessageEnum title, Func<T> make, Action<T> init, bool hasOk = true) where T : DialogContents
    {
        if (!_userDataMadiator.IsMyself)
            return;

        var page = new Dialog.Element<T>(title, make) { ContentsInit = init };
        OpenDialogNestModeless(hasOk ? page.Ok("OK", seName: "se_fix_01") : page);
    }

    private void PlaceEditButtons()
    {
        Place(_changeButtonNullUserIcon, ModelessManager.ShowWarningMessage);
        Place(_changeButtonNullUserName, ShowNameEditConfirmDialog);
        Place(_changeButtonNullUserComment, ShowMessageEditDialog);
    }

    private static void Place(Panel anchor, Action open)
    {
        if (anchor.SceneObject.Children.Count == 0)
            anchor.Add(new OvButton(Art.IconPen, ButtonLook.RoundSky, open) { Stretch = 0 });
    }

    /// <summary>A page has changed the profile.</summary>
    private void Callback()
    {
        UserDataSingleton.Instance.Recreate();
        if (HeaderManager.Exists)
            HeaderManager.Instance.ReloadData();
        _user.SetUserData(UserDataSingleton.Instance.userData);
    }
}
