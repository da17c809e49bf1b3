namespace Qel.Client.App;

/// <summary>The league page's way to live battles and replays. It tells how many bets the player has left.</summary>
internal sealed class LiveBattleEntry : HomeEntry
{
    /// <summary>Until the window opens. The camera goes to the stadium's monitor meanwhile.</summary>
    private const float HblWaitSeconds = 0.5f;

    private readonly Label _tickets = new() { Font = Fonts.Tiny };

    public LiveBattleEntry(Action open) : base(open)
    {
        (Icon, Text) = (Art.IconLive, Words.Of("ライブ"));
        Add(new Row
        {
            Anchor = Anchor.UpperLeft, Rect = { Pivot = new(1, 1) }, X = 22, Y = -22, Height = 28, IsOutsideLayout = true,
            Back = Art.NightTag, Padding = new Border(8, 2, 10, 4), Gap = 2, Align = Align.Center,
            Children = [new Image(Art.IconTicket) { Width = 24, Height = 24 }, _tickets],
        });
    }

    public void InitHblItems() => _tickets.Text = $"x{UserDataSingleton.Instance.userData.GetItemValue(MstItemEnum.BETTICKET)}";

    /// <summary>The stadium's monitor comes near, then the window opens.</summary>
    public static IEnumerator WaitAndShowWatchingDialog(int tab)
    {
        if (GameSetting.EnableStadiumModel)
        {
            Connecting.Instance.SetTouchBlock(true, LeagueManager.Instance);
            HomeCameraActiveManager.Instance.ChangeCamera(true);
            yield return Wait.Seconds(HblWaitSeconds);
            ArenaModelManager.Instance.SetActive(false);
            Connecting.Instance.SetTouchBlock(false, LeagueManager.Instance);
        }

        ShowWatchingDialog(tab);
    }

    public static void ShowWatchingDialog(int tab)
    {
        var window = new Dialog.Element<LeagueHblDialog>("", () => new LeagueHblDialog())
        {
            ShowCloseButton = false,
            ContentsInit = contents =>
            {
                Audio.Bgm.Play(Audio.BgmConstants.bgm_wtv);
                contents.CloseCallback = ShowHomeAgain;
                contents.Init(tab);
                TutorialManager.ShowPicture(TutorialManager.Picture.HalcyBattleLive);
            },
        };
        DialogManager.OpenModeless(window, useSpecialDesign: true);
    }

    /// <summary>What a bet has taken or brought back is known only when the page stands.</summary>
    protected override void OnStart() => DataManager.Instance.OnUpdateUserData += InitHblItems;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (DataManager.Exists)
            DataManager.Instance.OnUpdateUserData -= InitHblItems;
    }

    private static void ShowHomeAgain()
    {
        ArenaModelManager.Instance.SetActive(true);
        ArenaModelManager.Instance.SetArenaCameraAnimator();
        if (GameSetting.EnableStadiumModel)
        {
            HomeCameraActiveManager.Instance.SetActive(true);
            HomeCameraActiveManager.Instance.ChangeCamera(false);
            ArenaModelManager.Instance.SetCardDirty();
        }

        // Whoever leaves for a battle hears its music, and comes back to where he began.
        if (HomeMatcihngManager.Instance.NowState != HomeMatcihngManager.State.None)
            return;

        LeagueManager.AwakeDialogType = LeagueManager.DialogType.None;
        Audio.Bgm.Play(Audio.BgmConstants.bgm_home);
    }
}
