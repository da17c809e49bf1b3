using Qel.Client.App.RoomMatch;
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.Protocol;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>
/// The team's tent: what the members have and do together stands around in it. Each thing leads to a state of its own, and
/// its routine ends at home again; until then nothing else can be touched.
/// </summary>
public sealed partial class TeamFunctionManager : QelElement, IStateOwner<TeamFunctionManager.State>
{
    private readonly StateMachine<State> _stateMachine = new(State.Awake);

    /// <summary>The player has no team any more.</summary>
    public event Action? TeamEscapeEvent;

    public enum State
    {
        Awake,
        Init,
        Gread,
        Chat,
        Sparring,
        Raid,
        Trophy,
        Craft,
        Mission,
        BondUnitGrow,
        Info,
        Home,
    }

    private static TeamSceneParameters Team => TeamSceneParameters.Instance;

    /// <summary>The player comes in.</summary>
    public void ChangeInitState() => ChangeState(State.Init);

    /// <summary>Leads to a place without its button, which may still be closed.</summary>
    public void Enter(State place) => ChangeState(place);

    public void SetupTeamInformation(TeamTopData? topData) => _teamTopMgr.SetupInformations(topData);

    /// <summary>The player goes, whatever is open.</summary>
    public void LeaveImmediate()
    {
        if (_teamCraftManager.IsShown)
            _teamCraftManager.HideImmediate();
        if (_teamRaidManager.IsShown)
            _teamRaidManager.HideImmediate();
        _teamTopMgr.Play(TeamTopManager.AnimState.In_01);
        ChangeState(State.Home);
    }

    protected override void OnCreated() => _stateMachine.SearchAndRegisterRoutine(this);

    protected override void OnUpdate() => _stateMachine.Update();

    private void ChangeState(State state)
    {
        _teamTopMgr.Interactable = state == State.Home;
        _stateMachine.Next(state);
    }

    private IEnumerator Init()
    {
        yield return Team.SendGetTeamData(null, isForce: false);
        if (Team.TeamData is null)
        {
            yield return TeamUtility.ShowErrorDialog(null);
            yield return TeamUtility.ForceOutFromTeamScene();
            ChangeState(State.Awake);
            yield break;
        }

        SetupTeamInformation(Team.TopData);
        StartRoutine(LookAround());
        ChangeState(State.Home);
    }

    /// <summary>Who the others are may come later, or not at all.</summary>
    private IEnumerator LookAround()
    {
        var details = DataManager.Instance.SendGetTeamDetailsRequest(UserDataSingleton.Instance.userData.TeamId, isQuiet: true);
        yield return details;
        if (details is not { IsRefused: false, Reply: { } reply })
            yield break;

        _teamTopMgr.ShowMembers(DisplayDataExtension.ReadAll(reply.TeamMemberDisplayDataCaches));
        if (reply.TeamData is { } team)
            _teamTopMgr.ShowPower(team.Power);
    }

    /// <summary>With each period of the craft machine there is more to do, also for who stays.</summary>
    private IEnumerator Home()
    {
        TutorialManager.ShowPicture(TutorialManager.Picture.TeamInfo);
        var latest = Team.TeamData;
        while (latest?.FooterData is { } news)
        {
            _teamTopMgr.ShowNews(news);
            yield return Wait.Until(() => !Team.IsOfThisPeriod && !DialogManager.IsOpen());
            // Touches wait for the answer even if the player leaves the tent before it comes.
            var asking = DataManager.Instance.StartRoutine(Team.SendGetTeamData(reply => latest = reply, isForce: true));
            yield return Wait.Until(() => asking is not { IsOver: false });
            SetupTeamInformation(Team.TopData);
        }
    }

    /// <summary>The chat has a page of its own, which may refuse to open.</summary>
    private IEnumerator Chat()
    {
        if (HomeMultiSceneManager.Exists) // the tent can stand alone
            HomeMultiSceneManager.Instance.ChangePageImmediate((int)HomeMultiSceneManager.Scene.TeamChat);
        yield return null;
        ChangeState(State.Home);
    }

    /// <summary>Members fight each other in a room to which the team is invited.</summary>
    private IEnumerator Sparring()
    {
        yield return this.ShowTeamWindow(new Dialog.Element<RoomMatchMain>(Words.Of("手合わせ"), () => new RoomMatchMain())
        {
            ContentsInit = static room => room.OpenRoomMatchCreate(),
        });
        ChangeState(State.Home);
    }

    /// <summary>Asks again for what the tent shows, and tells the player if that fails. The answer is null then.</summary>
    private IEnumerator Refresh(Action<TeamTopData?> result)
    {
        ProtocolCmdAppGetTeamDataResponse? response = null;
        yield return Team.SendGetTeamData(reply => response = reply, isForce: true);
        if (response?.IsSucceededResponse() == true)
            SetupTeamInformation(Team.TopData);
        else
            yield return TeamUtility.ShowErrorDialog(response);
        result(response?.IsSucceededResponse() == true ? Team.TopData : null);
    }

    private IEnumerator Info()
    {
        yield return TeamUtility.ShowOwnTeam(onEdited: () =>
        {
            SetupTeamInformation(Team.TopData);
            StartRoutine(LookAround());
        });
        ChangeState(State.Home);
        if (!UserDataSingleton.Instance.userData.IsJoinTeam)
            TeamEscapeEvent?.Invoke();
    }
}
