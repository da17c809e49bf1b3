using System.Globalization;
using Qel.Client.Network;
using Qel.Shared.Protocol;
using static Qel.Client.App.DialogManager;

namespace Qel.Client.App;

/// <summary>
/// What the title asks and tells. Questions of the first minute stand on pages of the picture book;
/// each routine ends when its window has closed.
/// </summary>
public sealed partial class TitleView
{
    private const string Fix = "se_fix_01";
    private const string AgreedBalance = "AGREED_BALANCE_ADJUST";

    /// <summary>Who has only refused what follows isn't asked again.</summary>
    private bool _hasAgreedToTerms;

    /// <summary>Everything that a country with laws about consent wants to be asked.</summary>
    /// <param name="okCallback">The player has agreed to all of it.</param>
    public IEnumerator OpenAgeInputDialog(Action okCallback)
    {
        var gdpr = GdprManager.Instance;
        if (gdpr.IsNeedAgeInput())
            yield return Ask(new Dialog.Element("Age Verification", () => new TitleAgeInputDialog()).Ok());
        yield return OpenConsentGateDialog();

        var isAgreed = Config.Prefs.GetBool(AgreedBalance);
        if (!isAgreed)
            yield return OpenBalanceAdjustDialog(() => isAgreed = true);
        if (!isAgreed)
            yield break;

        if (GdprManager.FunctionalRestriction)
            yield return OpenFunctionalRestrictionDialog();
        okCallback();
    }

    /// <summary>Everything else that a new player agrees to.</summary>
    /// <param name="okCallback">The player has agreed to all of it.</param>
    public IEnumerator OpenNewPlayerDialogs(Action okCallback)
    {
        // Where the law wants a consent, the player has given it already.
        _hasAgreedToTerms |= GdprManager.Instance.IsGdprTarget();
        if (!_hasAgreedToTerms)
            yield return OpenTermsOfServiceDialog(() => _hasAgreedToTerms = true);
        if (!_hasAgreedToTerms)
            yield break;

        if (Config.Prefs.GetBool(AgreedBalance))
            okCallback();
        else
            yield return OpenBalanceAdjustDialog(okCallback);
    }

    public IEnumerator OpenTermsOfServiceDialog(Action okCallback) =>
        Ask(Agreement(new Dialog.Element(MstMessageEnum.TermsOfServiceTitle, () => new TermsOfServiceDialog()), okCallback));

    /// <summary>Only to be read, over what is open.</summary>
    public static void OpenTermsOfServiceDialog() => OpenModeless(new Dialog.Element(
        MstMessageEnum.TermsOfServiceTitle, () => new WebViewDialog(WebViewManager.GetUri("support/tos.html"))));

    /// <summary>A page that closes itself is no answer, so it is asked again.</summary>
    public IEnumerator OpenConsentGateDialog()
    {
        for (var isAgreed = false; !isAgreed;)
        {
            yield return Ask(new Dialog.Element(
                ConsentGateDialog.Title, () => new ConsentGateDialog { Agreed = () => isAgreed = true }).Ok());
        }
    }

    public IEnumerator OpenBalanceAdjustDialog(Action okCallback) => Ask(Agreement(
        new Dialog.Element(MstMessageEnum.BlanceAdjustTitle, MstMessageEnum.BlanceAdjustInfo),
        () =>
        {
            Config.Prefs.SetBool(AgreedBalance, true);
            okCallback();
        }));

    public IEnumerator OpenFunctionalRestrictionDialog() =>
        Ask(new Dialog.Element("Information", Message.Get(MstMessageEnum.FunctionalRestriction)).Ok());

    public IEnumerator OpenLegalsUpdateDialog() =>
        Ask(new Dialog.Element(MstMessageEnum.TermsofuseUpdateTitle, MstMessageEnum.TermsofuseUpdateMsg).Ok());

    /// <summary>The player goes on when he has seen how well the game runs here.</summary>
    public void OpenGraphicSpecSettingDialog() => OpenModeless(
        OnPaper(new Dialog.Element(MstMessageEnum.GraphicSpecSettingTitle, () => new GraphicSpecSettingDialog()).Ok(Dialog.Accept, Fix)),
        DialogType.System);

    /// <summary>A player can be shut out, which the server explains, or gets some word on the way.</summary>
    public static IEnumerator OpenLoginMessages(bool isBanned, LoginMessageInfo[]? messages)
    {
        var texts = messages?.Select(message => message.Message ?? "").ToArray() ?? [];
        if (isBanned && texts.Length == 0)
            texts = [Message.Get(MstMessageEnum.BanUser)];
        foreach (var text in texts)
        {
            var title = isBanned ? MstMessageEnum.BanUserTitle : MstMessageEnum.Warning;
            var message = new Dialog.Element(Message.Get(title), text);
            if (isBanned)
                message.Cancel(Message.Get(MstMessageEnum.TermsOfServiceTitle), ShowTerms);
            yield return OpenModal(message.Ok());
        }
    }

    public static IEnumerator OpenGetNimbRewardDialog() =>
        OpenModal(new Dialog.Element(MstMessageEnum.NimbRewardErrorTitle, MstMessageEnum.GetNimbReward).Ok(), DialogType.System);

    public static IEnumerator OpenErrorNimbRewardDialog(int resCode) => OpenModal(
        new Dialog.Element(Message.Get(MstMessageEnum.NimbRewardErrorTitle), Message.GetErrorMessage(resCode)).Ok(), DialogType.System);

    public static IEnumerator OpenExitAppDialog(Action<Dialog>? updateAction = null) => OpenModal(
        new Dialog.Element(MstMessageEnum.Confirmation, MstMessageEnum.ExitApp) { UpdateAction = updateAction }.No().Yes(_ =>
        {
            Platform.Quit();
            return true;
        }));

    /// <param name="cacheClear">Answers whether all is gone.</param>
    public static IEnumerator OpenCacheClearDialog(Func<bool> cacheClear)
    {
        var isCleared = false;
        var question = new Dialog.Element(MstMessageEnum.DeleteCacheTitle, MstMessageEnum.DeleteCache);
        yield return OpenModal(question.Cancel().Ok(_ => isCleared = cacheClear(), Fix));
        if (!isCleared)
            yield break;

        yield return UserIconManager.Instance.reqUserDataAllDelete();
        yield return OpenCacheClearFinishDialog();
    }

    public static IEnumerator OpenCacheClearFinishDialog() =>
        OpenModal(new Dialog.Element(MstMessageEnum.DeleteCacheCompleteTitle, MstMessageEnum.DeleteCacheComplete).Ok());

    /// <param name="isEnd">The service has ended; an account can still be brought here to see what is left.</param>
    public static IEnumerator OpenInheritingDialog(bool isEnd = false)
    {
        var dialog = new Dialog.Element(MstMessageEnum.InheritingTitle, () => new InheritingDialog(isEnd)).Cancel().Ok(Dialog.Accept, Fix);
        return OpenModal(isEnd ? dialog.SetButton(RecoveryButton()) : dialog);
    }

    public static IEnumerator OpenRefundDialog()
    {
        var user = DataManager.Instance.User;
        var crystals = user?.Items?.FirstOrDefault(item => item.ItemId == (int)MstItemEnum.CRYSTAL)?.ItemCount ?? 0;
        return OpenModal(new Dialog.Element(
            MstMessageEnum.RefundTitle,
            () => new RefundDialog(user?.DisplayData?.UserName ?? "", NetworkManager.FriendCode, crystals)
            {
                OnNewsButtonAction = TitleSequence.ShowNewsDialog,
            }));
    }

    /// <summary>OK closes it, so that the space can be looked at again.</summary>
    /// <param name="size">Bytes that are needed.</param>
    /// <param name="callback">Gets false from who doesn't want to go on.</param>
    public static IEnumerator OpenCheckStorageDialog(long size, Action<bool> callback) =>
        OpenSizeDialog(MstMessageEnum.NeedFreeStorageTitle, MstMessageEnum.NeedFreeStorage, size, callback);

    /// <inheritdoc cref="OpenCheckStorageDialog"/>
    public static IEnumerator OpenDownloadStartDialog(long size, Action<bool> callback) =>
        OpenSizeDialog(MstMessageEnum.DownloadStartTitle, MstMessageEnum.DownloadStart, size, callback);

    /// <inheritdoc cref="OpenCheckStorageDialog"/>
    public static IEnumerator OpenTutorialDownloadDialog(long size, Action<bool> callback) =>
        OpenSizeDialog(MstMessageEnum.TutorialTitle, MstMessageEnum.TutorialDownload, size, callback, Fix);

    private static IEnumerator OpenSizeDialog(
        MstMessageEnum title, MstMessageEnum text, long size, Action<bool> callback, string seName = "")
    {
        var megabytes = (size / 1024f / 1024f).ToString("0.0", CultureInfo.InvariantCulture);
        var question = new Dialog.Element(Message.Get(title), Message.Get(text, megabytes));
        return OpenModal(question.Cancel(Decline).Ok(seName: seName), DialogType.System);

        bool Decline(Dialog window)
        {
            callback(false);
            return true;
        }
    }

    private static Dialog.DialogButtonElement RecoveryButton() => new()
    {
        Type = Dialog.ButtonType.Other, Label = Message.Get(MstMessageEnum.DataRecovery), SeName = Fix,
        CallBack = _ =>
        {
            WebViewManager.Show(Message.Get(MstMessageEnum.DataRecoveryUrl));
            return false;
        },
    };

    private static bool ShowTerms(Dialog below)
    {
        OpenTermsOfServiceDialog();
        return false; // the one below stays open
    }

    private static T OnPaper<T>(T question) where T : Dialog.Element
    {
        question.Look = WindowLook.Book;
        return question;
    }

    private static Dialog.Element Agreement(Dialog.Element question, Action agree) => question
        .Cancel(Message.Get(MstMessageEnum.NotAgree))
        .Ok(Message.Get(MstMessageEnum.Agree), _ =>
        {
            agree();
            return true;
        }, Fix);

    /// <summary>Before the title is shown, each question has a page of the book for itself.</summary>
    private IEnumerator Ask(Dialog.Element question)
    {
        if (!IsReady)
            yield return Play(_table.TurnPage());
        yield return OpenModal(OnPaper(question), DialogType.System);
    }
}
