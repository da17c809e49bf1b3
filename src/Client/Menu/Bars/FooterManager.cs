using System.Globalization;

namespace Qel.Client.App;

/// <summary>
/// The row of pages along the lower edge of home.
/// News hang on them as berries, some of which are remembered, and a balloon can speak of each.
/// </summary>
public sealed partial class FooterManager : SingletonBehaviour<FooterManager>
{
    // Times of the server at which the player has seen something, in the settings.
    public const string SHOP_EVENT_KEY = "App.Home.Event.ShopTime";
    public const string SHOP_BALLOON_KEY = "App.Home.Balloon.ShopSaleTime";
    public const string DECK_BALLOON_KEY = "App.Home.Balloon.DeckLvUpRecommendTime";
    public const string TEAM_BALLOON_KEY = "App.Home.Balloon.TeamInvitationTime";

    private int _nowPage;
    private bool _isCovered;

    /// <summary>The pages in their order, and the options, which have a badge only.</summary>
    public enum MenuType
    {
        Shop,
        Deck,
        League,
        Rival,
        Team,
        Chat,
        Option,
    }

    public MenuFooterPointerAnimationManager FooterAnimator { get; }

    /// <summary>Rivals or tri-arena have just opened: the player is told first.</summary>
    public bool NeedPerformance { get; set; }

    /// <summary>Rivals always let the player in, the tri-arena only while there is something to see.</summary>
    public bool IsRivalPageOn { get; set; } = true;

    /// <summary>Remembers a badge for the next time that home opens.</summary>
    public static void SetBatchSave(MenuType menuType, CommonBatch.Type batchType, int num)
    {
        Config.Prefs.SetString(menuType.ToString(), string.Create(CultureInfo.InvariantCulture, $"{(int)batchType}_{num}"));
        Config.Prefs.Save();
    }

    /// <summary>The remembered badge; none counts as 0.</summary>
    public static void GetBatch(MenuType menuType, out CommonBatch.Type batchType, out int num)
    {
        (batchType, num) = (default, 0);
        if (Config.Prefs.GetString(menuType.ToString()).Split('_') is [var type, var count]
            && Enum.TryParse(type, out CommonBatch.Type known)
            && Enum.IsDefined(known)
            && int.TryParse(count, CultureInfo.InvariantCulture, out var saved))
        {
            (batchType, num) = (known, saved);
        }
    }

    /// <summary>Adds to what is remembered; news of another type begin anew.</summary>
    public static void AddBatchSave(MenuType menuType, CommonBatch.Type batchType, int num)
    {
        GetBatch(menuType, out var savedType, out var saved);
        SetBatchSave(menuType, batchType, savedType == batchType ? saved + num : num);
    }

    /// <summary>For what isn't there yet.</summary>
    public static void Warning() => ModelessManager.ShowWarningMessage();

    public void SetBatch(MenuType menuType, CommonBatch.Type batchType, int num, bool isSave = false)
    {
        _batchList[(int)menuType].ForceSetCount(batchType, NotationOf(menuType), num);
        if (isSave)
            SetBatchSave(menuType, batchType, num);
    }

    public void AddBatch(MenuType menuType, CommonBatch.Type batchType, int num, bool isSave = false)
    {
        GetBatch(menuType, out _, out var saved);
        SetBatch(menuType, batchType, saved + num, isSave);
    }

    /// <summary>Speaks of a page, once the player knows them all. The listener runs on a tap, which leads there too.</summary>
    public void OpenBalloon(MenuType menuType, string value, Action? listener = null)
    {
        if (Speak(menuType, value))
            _balloons[(int)menuType].AddClickLister(listener + (() => OnTouchIcon((int)menuType)));
    }

    /// <summary>The listener hears true of a tap, after which it leads the player on, and false when the balloon closes.</summary>
    public void OpenBalloon(MenuType menuType, string value, Action<bool> listener)
    {
        if (Speak(menuType, value))
            _balloons[(int)menuType].AddClickListener(listener);
    }

    /// <summary>Closes all balloons and takes the marks of special things away.</summary>
    public void CloseBalloon()
    {
        foreach (var balloon in _balloons)
            balloon.Close();
        foreach (var menu in _menuObject)
            menu.NullEvent.IsShown = false;
    }

    public void HideBalloon() => Array.ForEach(_balloons, balloon => balloon.Hide());

    public void ShowBalloon() => Array.ForEach(_balloons, balloon => balloon.Show());

    /// <summary>Marks that something special waits there.</summary>
    public void SetEvent(MenuType menuType) => _menuObject[(int)menuType].NullEvent.IsShown = true;

    /// <summary>Whether the page can be entered.</summary>
    public void SetActive(MenuType menuType, bool set)
    {
        if (set)
            FooterAnimator.SetActive(menuType);
        else
            FooterAnimator.SetDisable(menuType);
    }

    /// <summary>Tells how many cards and towers have what their next level takes. It stands out while there is gold for one.</summary>
    public void UpdateDeckBatch()
    {
        if (!HomeDataManager.Exists)
            return;

        var player = UserDataSingleton.Instance.userData;
        var (count, hasGold) = (0, false);
        var own = (player.Cards ?? []).Select(card => (long)card.CardId)
            .Concat((player.Towers ?? []).Select(tower => (long)tower.TowerId));
        foreach (var id in own)
        {
            HomeDataManager.Instance.CheckLevelUp(id, out var noGold, out var canLvUp);
            count += canLvUp ? 1 : 0;
            hasGold |= canLvUp && !noGold;
        }

        SetBatch(MenuType.Deck, hasGold ? CommonBatch.Type.Special : CommonBatch.Type.Normal, count, isSave: true);
    }

    /// <summary>The page of a place changes with what is on.</summary>
    public void SetPage(MenuType menuType, Sprite icon, string name) => _menuObject[(int)menuType].SetPage(icon, name);

    public SceneObject GetMenuObject(HomeMultiSceneManager.Scene page) => _menuObject[(int)page].SceneObject;

    internal Element IconOf(MenuType menuType) => _menuObject[(int)menuType].BatchRoot;

    public void OnTouchIcon(int pageNum)
    {
        if (!HomeMultiSceneManager.Exists || Relogin.Check())
            return;

        if (pageNum == HomeMultiSceneManager.GetNowPage())
            HomeMultiSceneManager.Instance.ToggleAction(pageNum);
        else if (pageNum != (int)MenuType.Shop || !HomeDataManager.Instance.EnterPriorityTab())
            HomeMultiSceneManager.Instance.ChangePageImmediate(pageNum);
    }

    protected override void OnSingletonAwake() => DataManager.Instance.OnUpdateUserData += UpdateDeckBatch;

    protected override void OnSingletonDestroy()
    {
        if (DataManager.Exists)
            DataManager.Instance.OnUpdateUserData -= UpdateDeckBatch;
    }

    protected override void OnStart()
    {
        foreach (var menuType in Enum.GetValues<MenuType>())
        {
            GetBatch(menuType, out var batchType, out var num);
            if (num > 0)
                SetBatch(menuType, batchType, num);
        }
    }

    protected override void OnUpdate()
    {
        LeaveRoom();
        var page = HomeMultiSceneManager.GetNowPage();
        if (page == _nowPage || page < 0)
            return;

        _nowPage = page;
        if (page == (int)MenuType.Chat)
            SetBatch(MenuType.Chat, CommonBatch.Type.Special, 0, isSave: true);
        if (page == (int)MenuType.Shop && TutorialManager.IsFinished() && TutorialManager.IsFinishedAllGym())
            NoteTime(SHOP_EVENT_KEY);
        _balloons[page].Close();
        _menuObject[page].NullEvent.IsShown = false;
    }

    /// <summary>Balloons would cover what other pages offer, and the camera beside open windows.</summary>
    private void LeaveRoom()
    {
        var isElsewhere = HomeMultiSceneManager.Exists && HomeMultiSceneManager.GetNowPage() != (int)MenuType.League;
        if (_isCovered == (isElsewhere || SnsButtonManager.Covers.IsExistsReference))
            return;

        _isCovered = !_isCovered;
        if (_isCovered)
            HideBalloon();
        else
            ShowBalloon();
    }

    private static void NoteTime(string key)
    {
        Config.Prefs.SetTime(key, TimeUtil.ServerTime);
        Config.Prefs.Save();
    }

    /// <summary>Beginners are left alone.</summary>
    private bool Speak(MenuType menuType, string value)
    {
        if (!TutorialManager.IsFinishedAllGym())
            return false;

        if (value.Length > 0)
            _balloons[(int)menuType].Open(value);
        return true;
    }
}
