using Qel.Client.App.Sequence.Home.Team;

namespace Qel.Client.App;

/// <summary>What the team page shows to players without a team.</summary>
public sealed partial class TeamEntryManager : QelElement, IStateOwner<TeamEntryManager.State>
{
    private readonly StateMachine<State> _stateMachine = new(State.Init);

    /// <summary>The player is in a team now.</summary>
    public event Action? TeamEntryEvent;

    public enum State
    {
        Init,
        Show,
        Ranking,
        Create,
        Search,
        Close,
    }

    public void LeaveImmediate() => _stateMachine.Next(State.Init);

    protected override void OnCreated() => _stateMachine.SearchAndRegisterRoutine(this);

    protected override void OnUpdate() => _stateMachine.Update();

    private IEnumerator Init()
    {
        yield return Wait.Until(() => !UserDataSingleton.Instance.userData.IsJoinTeam);
        _stateMachine.Next(State.Show);
    }

    private IEnumerator Show()
    {
        ModelessManager.ShowWarningMessage();
        _stateMachine.Next(State.Close);
        yield break;
    }

    private IEnumerator Close()
    {
        yield return null;
        yield return TeamUtility.ForceOutFromTeamScene();
        TeamEntryEvent?.Invoke();
    }
}
