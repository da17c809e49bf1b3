namespace Qel.Client.App;

/// <summary>What home does while it stands: it follows the wishes of other screens and the back key.</summary>
public sealed partial class HomeSequence
{
    private const int None = -1;

    /// <summary>A page by its number; -1 asks for none.</summary>
    public int JumpPage { get; set; } = None;

    /// <summary>A VIP offer to show in the shop; -1 for none.</summary>
    public long JumpVipId { get; set; } = None;

    public int JumpShopNo { get; set; }

    public int JumpShopTab { get; set; }

    /// <summary>Opens the live battles on the league page.</summary>
    public bool JumpOpenHblDialog { get; set; }

    public static bool CheckRelogin() => Relogin.Check();

    /// <summary>Never ends if the game has to begin anew.</summary>
    public static IEnumerator CheckReloginAndWait()
    {
        if (!CheckRelogin())
            yield break;

        while (true)
        {
            Instance.JumpPage = None;
            yield return null;
        }
    }

    private IEnumerator Main()
    {
        // Beginners are led by the tutorial.
        while (TutorialManager.IsFinished())
        {
            Jump();
            if (!BackKey.Bans.IsExistsReference && !IsLeaving && BackKey.Push(callback: null))
            {
                yield return GoBack();
            }
            else if (!IsLeaving && IsWayOutWanted)
            {
                yield return OfferWayOut();
            }

            yield return null;
        }
    }

    /// <summary>While the player waits for the server, Escape is all that he can press.</summary>
    private static bool IsWayOutWanted =>
        Connecting.Instance.IsSlow && DialogManager.Instance.NowOpenSystemDialogNum == 0 && Input.WentDown(Key.Escape);

    /// <summary>A battle is on its way, or the title. What opens now would stand there.</summary>
    private static bool IsLeaving => NowLoading.IsLoading || HomeMatcihngManager.Instance.NowState != HomeMatcihngManager.State.None;

    private void Jump()
    {
        if (JumpPage == None || IsLeaving)
            return;

        DialogManager.ForceCloseAll();
        if (JumpPage == (int)HomeMultiSceneManager.Scene.Shop)
            EnterShop();
        else if (JumpPage == (int)HomeMultiSceneManager.Scene.League && JumpOpenHblDialog)
            HomeMultiSceneManager.Instance.OpenLiveBattles();
        else
            HomeMultiSceneManager.Instance.ChangePageImmediate(JumpPage);
        (JumpPage, JumpOpenHblDialog) = (None, false);
    }

    private void EnterShop()
    {
        ShopManager.Enter((ShopUiButtonType)JumpShopNo, (ShopCrystalGoldTabType)JumpShopTab);
        if (JumpVipId != None)
            ShopManager.Instance.SetScrollPosVip(JumpVipId);
        JumpVipId = None;
    }

    private static IEnumerator GoBack()
    {
        if (HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.League)
            yield return OpenExitTitleDialog();
        else
            HomeMultiSceneManager.Instance.ChangePageImmediate((int)HomeMultiSceneManager.Scene.League);
    }

    /// <summary>Gives way to whatever opens over it.</summary>
    private static IEnumerator OpenExitTitleDialog() =>
        AskForTitle(DialogManager.DialogType.App, static () => BackKey.Bans.IsExistsReference);

    /// <summary>
    /// A silent server must not hold the player.
    /// The question lies over the block of touches, and goes when the answer comes.
    /// </summary>
    private static IEnumerator OfferWayOut() =>
        AskForTitle(DialogManager.DialogType.System, static () => !Connecting.Instance.IsSlow);

    private static IEnumerator AskForTitle(DialogManager.DialogType type, Func<bool> isOver)
    {
        var question = new Dialog.Element(MstMessageEnum.Confirmation, MstMessageEnum.ExitTitle)
        {
            UpdateAction = window =>
            {
                if (isOver())
                    ((OvDialog)window).RequestForceClose();
            },
        };
        question.No().Yes(_ =>
        {
            DataManager.ReturnToTitle();
            return true;
        });
        return DialogManager.OpenModal(question, type, pushBackKeyStack: false);
    }
}
