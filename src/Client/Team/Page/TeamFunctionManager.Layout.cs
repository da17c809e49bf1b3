namespace Qel.Client.App;

public sealed partial class TeamFunctionManager
{
    private readonly TeamTopManager _teamTopMgr;

    public TeamFunctionManager()
    {
        _teamTopMgr = new(Open);
        _teamCraftManager.CloseButtonEvent += Return;
        _teamRaidManager.CloseButtonEvent += Return;
        Children = [_teamTopMgr, _teamCraftManager, _teamRaidManager];
    }

    /// <summary>Raids and the units that grow with them wait for an event.</summary>
    private void Open(State place)
    {
        if (place is State.Raid or State.BondUnitGrow)
            ShowOutOfSeason();
        else
            ChangeState(place);
    }

    /// <summary>Makes room for a page that takes the tent's place.</summary>
    private IEnumerator StepAside()
    {
        _teamTopMgr.Play(TeamTopManager.AnimState.Out_01);
        yield return Wait.Until(() => !_teamTopMgr.IsPlaying());
    }

    /// <summary>Such a page has closed. Tovrin and the pot may have changed meanwhile.</summary>
    private void Return()
    {
        SetupTeamInformation(Team.TopData);
        _teamTopMgr.Play(TeamTopManager.AnimState.In_01);
        ChangeState(State.Home);
    }
}
