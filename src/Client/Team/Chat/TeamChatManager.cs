/*
 * Runs the team chat page as a state machine that is stepped at every update. Come starts
 * SequenceSetup, which leads through the team's data and details, and the log if it is empty, to
 * Idle. From there the player's wishes, expired reload timers and waiting profiles each start the
 * next piece of work, which finds its way back to Idle. Buttons go through Choose, so that a click
 * during a request is kept in _wish instead of disturbing it. Failures meet in NextErrorState, and
 * ErrorProc then either returns to Idle or leaves the page through MoveFooter.
 */
using System.Diagnostics;
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.Constants.ResCode;

namespace Qel.Client.App;

/// <summary>
/// The page of the team's chat. It asks for news by itself and does one thing at a time: what the player wants while it asks is done
/// right after that.
/// </summary>
public sealed partial class TeamChatManager : MenuPage<TeamChatManager>, IStateOwner<TeamChatManager.State>
{
    /// <summary>Code of a page that can't work. It has no text of its own.</summary>
    private const int Useless = -2;

    private const int WaitToIdleMsec = 1000;
    private const float SecondsBetweenTriesToLeave = 0.2f;

    private readonly StateMachine<State> _stateMachine = new(State.Init);
    private readonly Stopwatch _waitTimer = Stopwatch.StartNew();
    private readonly TeamChatResource _resource;
    /// <summary>
    /// Written by NextErrorState just before ErrorProc reads it. There is room for one error, so a
    /// later one replaces it.
    /// </summary>
    private (int Code, string Message) _error;
    private HomeMultiSceneManager.Scene _moveScene;
    /// <summary>
    /// ClearData leaves this alone, so the picture comes once in the life of this object and not at
    /// each visit.
    /// </summary>
    private bool _tutorialShowed;

    /// <summary>What the player has chosen while the page was asking for news.</summary>
    private State? _wish;

    public TeamChatManager() => _resource = new(CallbackClickSendFreeTextButton);

    /// <summary>
    /// Transmitting has two meanings. As the machine's current state it waits for a request; as an
    /// action given to Choose or Begin, or kept in _wish, it means that the text in the field is to
    /// be sent.
    /// </summary>
    public enum State
    {
        Init,
        SequenceSetup,
        TeamInfoGet,
        TeamInfoCheck,
        TeamDetailGet,
        TeamDetailCheck,
        ChatMsgCheck,
        ChatLogGet,
        MatchingWait,
        WaitToIdle,
        Idle,
        ProfileDialog,
        BanDialog,
        DeckCopy,
        GiftSendDialog,
        GiftGetDialog,
        TeamOfferAnswer,
        SupportRequest,
        SupportJoin,
        SupportWatch,
        ReplayWatch,
        RoomMatchEntry,
        Transmitting,
        ErrorProc,
        MoveFooter,
    }

    /// <summary>The page has gone, and with it whoever asked.</summary>
    public static bool NotExists => !Exists;

    protected override Element Body => _resource;

    protected override IReadOnlyList<Component> Parts => [new TeamChatDialogManager()];

    private static TeamChatDataManager Chat => TeamChatDataManager.Instance;

    private static TeamChatDialogManager Dialogs => TeamChatDialogManager.Instance;

    /// <summary>The page only looks whether there is news.</summary>
    private bool IsAsking =>
        _stateMachine.Current is State.TeamInfoGet or State.TeamInfoCheck or State.TeamDetailGet or State.TeamDetailCheck
            or State.ChatLogGet or State.ChatMsgCheck or State.Transmitting;

    protected override bool MayCome() => TeamUtility.MayCome();

    /// <summary>
    /// A running request, a check or a dialog keeps the player here. MoveFooter has to be in the
    /// list, since the page is then trying to go by itself.
    /// </summary>
    protected override bool MayLeave() =>
        _stateMachine.Current is State.Init or State.WaitToIdle or State.Idle or State.MoveFooter;

    protected override void OnSingletonAwake()
    {
        // Routines such as Idle and ErrorProc have no direct caller; they bear the names of State
        // values, so rename both together.
        _stateMachine.SearchAndRegisterRoutine(this);
        UIUtil.InitInputFieldValidate(_resource.ChatInputField, TeamChatDataManager.MaxChatFreeTextNum);
        UIUtil.InitButton(_resource.ChatSendButton, enable: true, CallbackClickSendFreeTextButton);
        UIUtil.InitButton(_resource.ChatJumpLatestButton, enable: true, CallbackClickJumpLatestButton);
        UIUtil.InitButton(_resource.ChatJumpTargetButton, enable: true, CallbackClickJumpTargetButton);
        _resource.GiftSendButton.Init(() => Choose(State.GiftSendDialog));
        _resource.SupportSendButton.Init(() => Choose(State.SupportRequest));
    }

    protected override void OnUpdate()
    {
        CountRefreshes();
        _stateMachine.Update();
        // Comes after the machine's step, so that it judges the state this update has led to.
        WatchRequest();
    }

    protected override void OnSingletonDestroy()
    {
        // The icon and the touch block belong to Connecting and would outlast the page.
        if (Connecting.Exists)
            ShowWaiting(false);
    }

    protected override IEnumerator Come()
    {
        // Only starts the machine, so coming in doesn't wait for the server.
        _stateMachine.Next(State.SequenceSetup);
        yield break;
    }

    protected override IEnumerator Leave()
    {
        _resource.ChatLog.Terminate();
        Dialogs.Terminate();
        ClearData();
        _stateMachine.Next(State.Init);
        yield break;
    }

    /// <summary>
    /// Runs both on leaving and on setup, so no wish, error or queued profile passes from one visit
    /// to the next.
    /// </summary>
    private void ClearData()
    {
        _error = default;
        _wish = null;
        _chatLogRequested = false;
        _moveScene = HomeMultiSceneManager.Scene.League;
        ClosePopUpMenu();
        _profiles.Clear();
        _askedProfiles.Clear();
        _dataIdToMsgIdxs.Clear();
    }

    private IEnumerator SequenceSetup()
    {
        ClearData();
        Chat.ClearOtherUserProfile();
        Chat.CheckChatLogCache();
        (_resource.ChatInfo.IsShown, _resource.ChatInputField.Text) = (false, "");
        if (Chat.Team is { } shown && shown.TeamId != OwnTeam)
            _resource.ShowTeam(new(), []); // the player has left it
        SetupChatLogView();
        // Each visit asks for the team's data first, whatever its reload timer says.
        _stateMachine.Next(State.TeamInfoGet);
        yield break;
    }

    /// <summary>
    /// Makes one pass per frame. A wish that is due goes before any refresh; one that must still
    /// wait for the send interval doesn't hold the refreshes up.
    /// </summary>
    private IEnumerator Idle()
    {
        ShowGuide();
        while (!Relogin.Check())
        {
            UpdateChatInterface();
            if (_wish is { } wish && IsDue(wish))
            {
                // Cleared before Begin, because SendFreeText may set it again and that must not be
                // lost.
                _wish = null;
                Begin(wish);
            }
            else if (FindNext() is { } next)
            {
                _stateMachine.Next(next);
            }

            // Begin doesn't always change the state: with an empty field SendFreeText only shows a
            // message, and the loop goes on.
            if (_stateMachine.Current != State.Idle)
                yield break;
            yield return null;
        }

        _stateMachine.Next(State.Init);
    }

    private void ShowGuide()
    {
        if (!_tutorialShowed)
            TutorialManager.ShowPicture(TutorialManager.Picture.TeamChat);
        _tutorialShowed = true;
    }

    /// <summary>
    /// Not a mere question: when a profile is next, this takes the user off the queue and stores
    /// the request through Send. The state it returns must therefore be entered.
    /// </summary>
    private State? FindNext()
    {
        if (Chat.IsExpiredTeamDataReloadInterval())
            return State.TeamInfoGet;
        if (Chat.IsExpiredChatLogReloadInterval())
            return State.ChatLogGet;
        return _profiles.TryDequeue(out var user) ? AskForProfile(user) : null;
    }

    /// <summary>Does what the player wants as soon as nothing else is done.</summary>
    private void Choose(State action)
    {
        // In Idle the action starts at once. While the page is asking it replaces any earlier
        // wish, so the last click counts. In other states, such as an open dialog, the click is
        // dropped.
        if (_stateMachine.Current == State.Idle)
            Begin(action);
        else if (IsAsking)
            _wish = action;
    }

    /// <summary>Messages keep their distance.</summary>
    private static bool IsDue(State wish) => wish != State.Transmitting || Chat.IsExpiredFreeTextSendInterval();

    private void Begin(State action)
    {
        if (action == State.Transmitting)
            SendFreeText();
        else
            _stateMachine.Next(action);
    }

    /// <summary>
    /// Ends when there is no matching manager or its state is None, then gives another second in
    /// WaitToIdle.
    /// </summary>
    private IEnumerator MatchingWait()
    {
        yield return Wait.Until(static () => !HomeMatcihngManager.Exists
            || HomeMatcihngManager.Instance.NowState == HomeMatcihngManager.State.None);
        _stateMachine.Next(State.WaitToIdle);
    }

    private IEnumerator WaitToIdle()
    {
        _waitTimer.Restart();
        yield return Wait.Until(() => _waitTimer.ElapsedMilliseconds >= WaitToIdleMsec);
        _stateMachine.Next(State.Idle);
    }

    private void NextErrorState(int code, string message = "")
    {
        _error = (code, message);
        _stateMachine.Next(State.ErrorProc);
    }

    private IEnumerator ErrorProc()
    {
        var (code, message) = _error;
        // NoTeamMember empties the log and leads to the team scene. DissolvedTeam, NotTeamMember
        // and Useless lead to the league scene. Others, such as ContainedNgWord, only show the
        // dialog and return to Idle.
        var isOut = code == (int)AppResCode.NoTeamMember;
        yield return TeamChatDialogManager.ErrorDialog(
            code, isOut && _chatLogRequested ? Message.Get(MstMessageEnum.ExpelledFromTeam) : message);
        if (isOut)
            Chat.ClearChatLogAll();
        _moveScene = isOut ? HomeMultiSceneManager.Scene.Team : HomeMultiSceneManager.Scene.League;
        _stateMachine.Next(isOut || code is (int)AppResCode.DissolvedTeam or (int)AppResCode.NotTeamMember or Useless
            ? State.MoveFooter
            : State.Idle);
    }

    /// <summary>Home may still be on the move, so the page asks until it is left.</summary>
    private IEnumerator MoveFooter()
    {
        // Asks again every 0.2 seconds as long as this page is still the current one.
        while (HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.TeamChat)
        {
            HomeMultiSceneManager.Instance.ChangePageImmediate((int)_moveScene);
            yield return Wait.Seconds(SecondsBetweenTriesToLeave);
        }

        _stateMachine.Next(State.Init);
    }
}
