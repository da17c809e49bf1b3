/*
 * Shows one team in two panes, its information with the buttons on the left and its members on the
 * right. The window holds the last details from the server and how the player stands to the team;
 * each button starts a routine or opens a further window from these. When DataManager reports
 * changed members, Reload fetches the details anew, refreshes both panes and then raises
 * TeamEditEvent. Rankings are fetched on the first click and kept in fields, while leaving resets
 * the local user and team data and closes all windows.
 */
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>A team with its members, and what the player can do there: lead it, leave it, or ask to join.</summary>
public sealed partial class TeamInfoManager : DialogContents
{
    private readonly Info _info;
    private readonly Member _member;
    private Type _type;
    private ProtocolCmdAppGetTeamDetailsResponse _detail;
    /// <summary>
    /// Null until a ranking request has been granted; Fetch takes a value here as a reason not to
    /// ask again.
    /// </summary>
    private ProtocolCmdAppTeamRankingResponse? _myRanking;
    private ProtocolCmdAppTeamRankingResponse? _topRanking;

    public TeamInfoManager(Type type, ProtocolCmdAppGetTeamDetailsResponse detail)
    {
        (Width, Height) = (1170, 660);
        _type = type;
        _detail = detail;
        _member = new Member { Grow = 1 };
        _member.SetDetail(detail);
        _info = new Info(type, detail.TeamData ?? new()) { Width = 470 };
        _info.OnClickEditButton += OnEditButton;
        _info.OnClickRankingButton += () => StartRoutine(RankingOpen());
        _info.OnClickLeftButton += () => StartRoutine(Leave());
        _info.OnClickJoinButton += OnJoinButton;
        _info.SetDetail(detail);
        Children = [new Row { Stretch = WindowLook.Page, Gap = 16, Align = Align.Stretch, Children = [_info, _member] }];
    }

    /// <summary>The player has asked to join; true if that went well.</summary>
    public event Action<bool>? TeamJoinEvent;

    /// <summary>The team was changed.</summary>
    public event Action? TeamEditEvent;

    /// <summary>How the player stands to the team.</summary>
    public enum Type
    {
        /// <summary>
        /// TeamUtility.TypeOf returns each of the other values but not this one.
        /// </summary>
        None,
        MyTeamLeader,
        MyTeamMember,
        /// <summary>
        /// The player belongs to a different team.
        /// </summary>
        OtherJoined,
        /// <summary>
        /// The player's own team id is below 1, so he belongs to none.
        /// </summary>
        OtherAlone,
    }

    /// <summary>
    /// Paired with the removal in OnDestroyed; without that the manager would go on calling a
    /// window that is gone.
    /// </summary>
    protected override void OnStart() => DataManager.Instance.TeamMembersChanged += OnMembersChanged;

    protected override void OnDestroyed()
    {
        // The manager may be gone before this window, so Instance is touched only while it exists.
        if (DataManager.Exists)
            DataManager.Instance.TeamMembersChanged -= OnMembersChanged;
        base.OnDestroyed();
    }

    private void OnMembersChanged() => StartRoutine(Reload());

    /// <summary>
    /// A member's profile lies over this window meanwhile, and the tent behind it shows members too.
    /// Without an answer all stays as it was.
    /// </summary>
    private IEnumerator Reload()
    {
        var details = DataManager.Instance.SendGetTeamDetailsRequest(_detail.TeamData?.TeamId ?? 0, isQuiet: true);
        yield return details;
        if (details.IsRefused || details.Reply is not { } reply)
            yield break;

        (_type, _detail) = (TeamUtility.TypeOf(reply.TeamData?.TeamId ?? 0, reply), reply);
        // The player's own rank may have changed too. The info pane got its type when it was made,
        // so whether he may edit is told to it separately.
        _info.SetDetail(reply);
        _info.SetCanEdit(_type == Type.MyTeamLeader);
        _member.SetDetail(reply);
        // Raised from the fetch's callback and not before it, so that listeners who read the team
        // data find what the forced fetch brought.
        yield return TeamSceneParameters.Instance.SendGetTeamData(_ => TeamEditEvent?.Invoke(), isForce: true);
    }

    private void OnEditButton()
    {
        // Declared before it is assigned because the callback inside closes this very window; by
        // the time an edit is done the variable is set.
        Dialog.Element<TeamDialogEdit>? window = null;
        window = new(MstMessageEnum.Edit, () => new TeamDialogEdit(_detail, detail =>
        {
            // Kept so that the next edit, and a join request, start from the changed team.
            _detail = detail;
            _info.SetDetail(detail);
            window?.Shown.Close();
            TeamEditEvent?.Invoke();
        }));
        this.OpenTeamWindow(window);
    }

    /// <summary>Asks once for as long as the window is open.</summary>
    private IEnumerator RankingOpen()
    {
        // A refusal leaves the field null: the player's own ranking is then not asked for, no
        // window opens, and the next click tries again. With both fields filled, the window opens
        // without a request.
        yield return Fetch(TeamRankingType.SummaryAll, _topRanking, reply => _topRanking = reply);
        if (_topRanking is not null)
            yield return Fetch(TeamRankingType.SummaryMine, _myRanking, reply => _myRanking = reply);
        if (_topRanking is null || _myRanking is null)
            yield break;

        var own = UserDataSingleton.Instance.userData.TeamId;
        this.OpenTeamWindow(new Dialog.Element<TeamDialogContent>(MstMessageEnum.TeamRanking, () => new TeamDialogContent(
            TeamDialogContent.DialogType.MyRank,
            new TeamRankingManager(_myRanking, own, isFocusMyTeam: true),
            new TeamRankingManager(_topRanking, own), new TeamSearchManager(own)))
        {
            ContentsInit = ranking =>
            {
                // Becomes 0 when the player's team isn't among the orders or there are none.
                ranking.SetMyTeamRank((int)(_myRanking.RankingOrders?.FirstOrDefault(order => order.TeamId == own)?.Order ?? 0));
                ranking.Current(1);
            },
        });
    }

    /// <summary>
    /// Hands over the reply through keep, since an iterator can't take a ref parameter. A refusal
    /// is shown and waited for, and keep isn't called.
    /// </summary>
    private IEnumerator Fetch(
        TeamRankingType type, ProtocolCmdAppTeamRankingResponse? known, Action<ProtocolCmdAppTeamRankingResponse> keep)
    {
        if (known is not null)
            yield break;

        var ranking = DataManager.Instance.SendGetTeamRankingRequest(type);
        yield return ranking;
        if (ranking.IsRefused)
            yield return this.ShowTeamRefusal(ranking.Reply);
        else
            keep(ranking.Reply!); // it isn't refused
    }

    /// <summary>Whoever has left stands before an empty page; who shows that page brings him on.</summary>
    private IEnumerator Leave()
    {
        // Declared outside the loop because its condition reads it.
        ServerCall<ProtocolCmdAppTeamLeftResponse> leaving;
        do
        {
            // Starts as false in each round, so closing the question by anything but OK ends the
            // routine with nothing sent.
            var isSure = false;
            var question = new Dialog.Element(MstMessageEnum.TeamInfoLeftTitle, _type == Type.MyTeamLeader
                ? MstMessageEnum.TeamInfoLeftLeaderMessageSoftLaunch
                : MstMessageEnum.TeamInfoLeftMessageSoftLaunch);
            yield return this.ShowTeamWindow(question.Cancel().Ok(_ => isSure = true, "se_fix_01"));
            if (!isSure)
                yield break;

            leaving = DataManager.Instance.SendTeamLeftRequest(UserDataSingleton.Instance.userData.UserId);
            yield return leaving;
            var outcome = leaving.IsRefused ? MstMessageEnum.Message_00252 : MstMessageEnum.Message_00249;
            var news = new Dialog.Element(MstMessageEnum.Result, outcome) { ShowCloseButton = false };
            yield return this.ShowTeamWindow(news.Ok());
        }
        while (leaving.IsRefused);

        // Reached only when the server has let the player go. The local data is reset first, then
        // the windows that showed it are closed.
        UserDataSingleton.Instance.Recreate();
        TeamSceneParameters.Instance.ResetRecievedData();
        TeamSceneParameters.Instance.ResetConfigData();
        DialogManager.ForceCloseAll();
    }

    private void OnJoinButton()
    {
        var team = _detail.TeamData ?? new();
        this.OpenTeamWindow(new Dialog.Element<TeamEntryJoinMessage>(
            MstMessageEnum.TeamDialogTitleJoinRequest, () => new TeamEntryJoinMessage(team.TeamId, team.JoinConditionId, isCompleted =>
            {
                // This window is closed before listeners hear the outcome, so whatever they open
                // doesn't depend on it.
                Close();
                TeamJoinEvent?.Invoke(isCompleted);
            })).Cancel().Ok("", null, "se_fix_01"));
    }
}
