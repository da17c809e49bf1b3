using Qel.Shared.UserTeam;

namespace Qel.Client.App;

public sealed partial class TeamFunctionManager
{
    private readonly TeamCraftManager _teamCraftManager = new() { IsShown = false };

    /// <summary>The machine's page comes in the place of the tent, and stays until it is closed.</summary>
    private IEnumerator Craft()
    {
        _teamTopMgr.Play(TeamTopManager.AnimState.Out_01);
        yield return Wait.Until(() => !_teamTopMgr.IsPlaying());
        TeamTopData? data = null;
        yield return Refresh(top => data = top);
        if (data is null)
        {
            ReturnFromCraft();
            yield break;
        }

        _teamCraftManager.Show(() =>
        {
            _teamCraftManager.Init(data);
            TutorialManager.ShowPicture(TutorialManager.Picture.TeamCraft);
        });
    }

    /// <summary>Tovrin and the pot may have changed meanwhile.</summary>
    private void ReturnFromCraft()
    {
        SetupTeamInformation(Team.TopData);
        _teamTopMgr.Play(TeamTopManager.AnimState.In_01);
        ChangeState(State.Home);
    }

    /// <summary>The player leaves it by another way than its own.</summary>
    private void HideCraft()
    {
        if (_teamCraftManager.IsShown)
            _teamCraftManager.HideImmediate();
    }
}
