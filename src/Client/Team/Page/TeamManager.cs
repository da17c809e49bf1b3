using Qel.Shared.UserTeam;

namespace Qel.Client.App.Sequence.Home.Team;

/// <summary>
/// The page of teams. Who has none finds one here, members come into their team's tent. When the player joins or leaves, one
/// gives way to the other.
/// </summary>
public sealed partial class TeamManager : MenuPage<TeamManager>, IStateOwner<TeamManager.State>
{
    private readonly StateMachine<State> _stateMachine = new(State.Init);
    private readonly TeamEntryManager _teamEntryManager = new() { Stretch = 0, IsShown = false };
    private readonly TeamFunctionManager _teamFunctionManager = new() { Stretch = 0, IsShown = false };

    public TeamManager()
    {
        _teamEntryManager.TeamEntryEvent += EnterTeam;
        _teamFunctionManager.TeamEscapeEvent += () => ChangeState(State.TeamEntry);
        Body = new Panel
        {
            Stretch = 0,
            Children = [new Image(Art.TeamTent) { Stretch = 0, IsTarget = true }, _teamEntryManager, _teamFunctionManager],
        };
        _stateMachine.SearchAndRegisterRoutine(this);
    }

    public enum State
    {
        Init,
        Transition,
        TeamEntry,
        TeamFunction,
    }

    protected override Element Body { get; }

    /// <summary>Shows how a unit of the team grows, as long as the player is in the tent.</summary>
    public void PlayTeamUnitReinforceEffect(TeamUnitData unit, int useEnergy)
    {
        if (_stateMachine.Current == State.TeamFunction)
            _teamFunctionManager.PlayTeamUnitReinforceEffect(unit, useEnergy);
    }

    protected override bool MayCome() => TeamUtility.MayCome();

    /// <summary>What has to be asked first may fail, and then the player must be able to leave.</summary>
    protected override IEnumerator Come()
    {
        FooterManager.Instance.SetBatch(FooterManager.MenuType.Team, CommonBatch.Type.Special, 0, isSave: true);
        ChangeState(State.Transition);
        yield break;
    }

    protected override IEnumerator Leave()
    {
        DialogManager.ForceCloseAll();
        _teamFunctionManager.LeaveImmediate();
        _teamEntryManager.LeaveImmediate();
        yield break;
    }

    protected override void OnUpdate() => _stateMachine.Update();

    private void ChangeState(State state)
    {
        _teamEntryManager.IsShown = state == State.TeamEntry;
        _teamFunctionManager.IsShown = state == State.TeamFunction;
        _stateMachine.Next(state);
    }

    private IEnumerator Transition()
    {
        if (!UserDataSingleton.Instance.userData.IsJoinTeam)
        {
            ChangeState(State.TeamEntry);
            yield break;
        }

        var response = TeamSceneParameters.Instance.TeamData;
        if (response is null)
            yield return TeamSceneParameters.Instance.SendGetTeamData(reply => response = reply, isForce: true);
        if (response?.IsSucceededResponse() == true)
        {
            EnterTeam();
            yield break;
        }

        yield return TeamUtility.ShowErrorDialog(response);
        yield return TeamUtility.ForceOutFromTeamScene();
        ChangeState(State.Init);
    }

    private void EnterTeam()
    {
        _teamFunctionManager.SetupTeamInformation(TeamSceneParameters.Instance.TopData);
        ChangeState(State.TeamFunction);
        _teamFunctionManager.ChangeInitState();
    }
}
