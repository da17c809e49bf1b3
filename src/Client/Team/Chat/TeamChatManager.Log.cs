/*
 * Keeps the scroll view in step with the cached log and runs the menu and jump buttons on it.
 * SetupChatLogView comes first: it registers templates and callbacks, then fills the view through
 * UpdateLogViewAll, which later rebuilds it whenever the message indexes differ. _dataIdToMsgIdxs
 * ties items to messages, and every way from a click or a scroll position to a message goes
 * through it. CountRefreshes sets the flag by which items and buttons are written anew.
 */
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;

namespace Qel.Client.App;

/// <summary>The log in view, the menu on a message, and the ways through the log.</summary>
public sealed partial class TeamChatManager
{
    public const float ItemSpaceY = 10;
    public const float ItemPaddingBottomY = 10;

    /// <summary>Room for the menu of the oldest message.</summary>
    public const float ItemPaddingTopY = 150;

    /// <summary>
    /// Serves both to remember the reading position before a rebuild and to choose the message from
    /// which the next jump target is sought.
    /// </summary>
    public const float TopViewRange = 100;
    /// <summary>
    /// ItemPaddingTopY is just as large, which gives the oldest message this much room above it.
    /// </summary>
    public const float ScrollMoveOffset = 150;
    public const long InvalidDataId = FreeSizeScrollView.InvalidDataId;

    /// <summary>What changes by itself, such as the time that a gift has left, is written so often.</summary>
    private const double SecondsBetweenRefreshes = 0.5;

    /// <summary>Which message each item shows.</summary>
    private readonly SortedDictionary<long, long> _dataIdToMsgIdxs = [];

    private TeamChatPopupMenu? _menu;
    /// <summary>
    /// Stays set after closing, so whether a menu is open also depends on _menu being alive.
    /// </summary>
    private (PopUpMenuType Type, long DataId) _menuOf;
    private double _refreshAt;

    /// <summary>From one update of the page to the next, so that the log, which is updated later, sees it too.</summary>
    private bool _isRefreshing;

    public enum PopUpMenuType
    {
        Normal,
        DeckCopy,
    }

    public static bool IsValidDataId(long dataId) => FreeSizeScrollView.IsValidDataId(dataId);

    /// <summary>Nobody has a menu for his own messages.</summary>
    public static bool IsEnablePopUpMenu(long dataId) =>
        Exists && Instance.FindMessage(dataId) is { } message && Chat.IsOther(message.UserId);

    /// <summary>Opens a menu at a message, or closes it if it is the one that is open there.</summary>
    public static void RequestPopUpMenu(PopUpMenuType menuType, long dataId, SceneObject posObj)
    {
        if (Exists)
            Instance.OpenPopUpMenu(menuType, dataId, posObj);
    }

    private void OpenPopUpMenu(PopUpMenuType menuType, long dataId, SceneObject posObj)
    {
        // Has to be noted before closing. A second press with the same type and item only closes
        // the menu; another type at the same message replaces it.
        var isOpen = _menu.IsAlive() && _menuOf == (menuType, dataId);
        ClosePopUpMenu();
        if (isOpen || !posObj.IsAlive() || FindMessage(dataId) is not { } message || !IsEnablePopUpMenu(dataId))
            return;

        if (_resource.ChatLog.IsVisibleTopItem(dataId, ScrollMoveOffset)) // else the top of the menu would be cut off
            _resource.ChatLog.MoveScrollBar(dataId, smooth: true, -ScrollMoveOffset);
        // The menu hangs on the item, so the item must come last among its siblings, or those
        // after it would cover the menu.
        posObj.GetAbove<TeamChatContentBase>()?.SceneObject.SetAsLastSibling();
        _menuOf = (menuType, dataId);
        _menu = new TeamChatPopupMenu
        {
            OnClickProfileButton = () => ChooseFromMenu(State.ProfileDialog),
            OnClickBanButton = () => ChooseFromMenu(State.BanDialog),
            OnClickDeckCopyButton = CallbackDeckCopyButton,
        };
        // A deck menu offers only the copying. The normal one offers the profile, and the report
        // only for texts, replays and decks.
        _menu.SetEnableDeckCopy(menuType == PopUpMenuType.DeckCopy);
        _menu.SetEnableProfile(menuType == PopUpMenuType.Normal);
        _menu.SetEnableBan(menuType == PopUpMenuType.Normal
            && (ChatMsgType)message.MsgType is ChatMsgType.Text or ChatMsgType.ReplayShare or ChatMsgType.DeckShare);
        _menu.SceneObject.SetParent(posObj);
        _resource.ChatLog.SetAutoScrollBottom(false); // or the next message would push it out of view
    }

    private static TeamChatResource.MsgTemplate TemplateOf(MsgData message) =>
        TeamChatResource.GetMsgTypeToTemplate((ChatMsgType)message.MsgType, Chat.IsOwn(message.UserId));

    /// <summary>
    /// Null if the item is gone from the map, or if the message is gone from the log data.
    /// </summary>
    private MsgData? FindMessage(long dataId) =>
        _dataIdToMsgIdxs.TryGetValue(dataId, out var msgIdx) ? Chat.GetMsgData(msgIdx) : null;

    private void ClosePopUpMenu()
    {
        // The menu is a child of the item it belongs to, so it may have been destroyed along with
        // it.
        if (_menu.IsAlive())
            _menu.SceneObject.Destroy();
        _menu = null;
        _resource.ChatLog.SetAutoScrollBottom(true);
    }

    private void SetupChatLogView()
    {
        var view = _resource.ChatLog;
        view.Initialize(autoCreateDataId: true);
        view.SetAutoScrollBottom(true);
        view.SetMaxItemNum(TeamChatDataManager.MaxChatLogNum);
        view.SetItemSpace(new(0, ItemSpaceY));
        view.SetItemPaddingY(ItemPaddingTopY, ItemPaddingBottomY);
        foreach (var (id, template) in TeamChatResource.Templates)
            view.RegisterTemplateObj((int)id, template);
        // Once the view drops an item, such as one beyond the maximum, its entry must go too, or
        // the map would name a message that nothing shows.
        view.CallbackPopItem = dataId => _dataIdToMsgIdxs.Remove(dataId);
        view.CallbackDisplay = CallbackDisplayItem;
        view.CallbackChangeHide = CallbackChageHideItem;
        UpdateLogViewAll();
    }

    /// <summary>Shows the log anew if it isn't the one in view. Who reads old messages stays there.</summary>
    private void UpdateLogViewAll()
    {
        var (view, messages) = (_resource.ChatLog, Chat.GetDisplayMsgDatas());
        // The map yields its values in order of data ids, so this relies on ids that grow as items
        // are added. A message that keeps its index but has new contents causes no rebuild;
        // CallbackDisplayItem reads it again at a refresh.
        if (_dataIdToMsgIdxs.Values.SequenceEqual(messages.Select(message => message.Idx)))
            return;

        // Must be read before the map is cleared. Items get new data ids, while the message index
        // stays: if item 7 showed message 42 and the rebuild makes it item 12, ConvertToDataId(42)
        // leads to 12. At the bottom there is no place to remember.
        var read = view.IsScrollBarBottom() || !_dataIdToMsgIdxs.TryGetValue(view.GetVisibleTopItem(TopViewRange), out var idx)
            ? (long?)null
            : idx;
        ClosePopUpMenu();
        _dataIdToMsgIdxs.Clear();
        view.ClearItemAll();
        foreach (var message in messages)
            AddToView(message);
        if (read is { } msgIdx && ConvertToDataId(msgIdx) is { } dataId)
            view.MoveScrollBar(dataId, smooth: false);
    }

    /// <summary>
    /// The cast makes a missing message null; without it the default would be 0, which looks like
    /// an id.
    /// </summary>
    private long? ConvertToDataId(long msgIdx) =>
        _dataIdToMsgIdxs.Where(item => item.Value == msgIdx).Select(item => (long?)item.Key).FirstOrDefault();

    private void AddToView(MsgData message)
    {
        var template = TemplateOf(message);
        if (template == TeamChatResource.MsgTemplate.Unknow)
            return;

        // Only free text can need more height than its template has.
        var more = (ChatMsgType)message.MsgType == ChatMsgType.Text ? TeamChatContentFreeText.HeightOfMoreLines(message.Msg) : 0;
        var dataId = _resource.ChatLog.AddTallItem((int)template, more);
        if (IsValidDataId(dataId))
            _dataIdToMsgIdxs[dataId] = message.Idx;
    }

    private void CallbackDisplayItem(long dataId, int templateId, SceneObject item, bool isSameOwner)
    {
        // An item that still shows the same message is written only at a refresh; one that has
        // been given another message is written at once.
        if (isSameOwner && !_isRefreshing
            || FindMessage(dataId) is not { } message
            || item.Get<TeamChatContentBase>() is not { } view)
        {
            return;
        }

        // The order matters: Add comes last, so only people who are really unknown are noted as
        // asked, and each is queued once while the set holds him. The item is shown meanwhile
        // without a name, which a later refresh fills in.
        if (TeamChatContentSysMsg.IsNeedUserInfo((ChatMsgType)message.MsgType)
            && message.UserId > 0
            && !Chat.IsExistCacheUser(message.UserId)
            && _askedProfiles.Add(message.UserId))
        {
            _profiles.Enqueue(message.UserId);
        }
        view.SetData(dataId, message, !isSameOwner);
    }

    private void CallbackChageHideItem(long dataId)
    {
        if (_menuOf.DataId == dataId)
            ClosePopUpMenu();
    }

    private void CountRefreshes()
    {
        // Counts from now and not from when it was due: a refresh at 10.2 puts the next at 10.7,
        // so a long pause isn't made up for by several in a row.
        _isRefreshing = Time.RealNow >= _refreshAt;
        if (_isRefreshing)
            _refreshAt = Time.RealNow + SecondsBetweenRefreshes;
    }

    private void UpdateChatInterface()
    {
        var view = _resource.ChatLog;
        _resource.ChatInfo.IsShown = _dataIdToMsgIdxs.Count == 0;
        if (Chat.IsExpiredFreeTextSendInterval())
            _resource.ChatSendButton.SetEnable(true);
        _resource.ChatJumpLatestButton.IsShown = !view.IsScrollBarBottom();
        // What follows is renewed only at refreshes; the lines above react at every call.
        if (!_isRefreshing)
            return;

        _resource.SupportSendButton.Set(TeamChatDataManager.GetSupportRequestRemainNum(), TeamChatDataManager.GetSupportRequestTotalNum());
        _resource.GiftSendButton.Set(Chat.IsEnableSendGift(), TeamChatDataManager.GetHaveGiftNum());
        // The search starts from the top message in view. If there is none, null hides the button.
        _resource.ChatJumpTargetButton.SetTarget(FindMessage(view.GetVisibleTopItem(TopViewRange)) is { } top
            ? Chat.SearchNextJumpTarget(top.Idx)
            : null);
    }

    private void CallbackClickJumpLatestButton()
    {
        Audio.Se.Play(Audio.SeConstants.se_tap);
        _resource.ChatLog.MoveScrollBarBottom();
    }

    private void CallbackClickJumpTargetButton()
    {
        // The target dates from the last refresh, so its message may have left the log since; then
        // there is neither sound nor movement.
        if (_resource.ChatJumpTargetButton.GetTargetMsgIdx() is not { } msgIdx || ConvertToDataId(msgIdx) is not { } dataId)
            return;

        Audio.Se.Play(Audio.SeConstants.se_tap);
        _resource.ChatLog.MoveScrollBar(dataId, smooth: false);
    }
}
