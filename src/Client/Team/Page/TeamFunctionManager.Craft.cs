using Qel.Shared.UserTeam;

namespace Qel.Client.App;

public sealed partial class TeamFunctionManager
{
    private readonly TeamCraftManager _teamCraftManager = new() { IsShown = false };

    /// <summary>The machine's page comes in the place of the tent, and stays until it is closed.</summary>
    private IEnumerator Craft()
    {
        yield return StepAside();
        TeamTopData? data = null;
        yield return Refresh(top => data = top);
        if (data is null)
        {
            Return();
            yield break;
        }

        _teamCraftManager.Show(() =>
        {
            _teamCraftManager.Init(data);
            TutorialManager.ShowPicture(TutorialManager.Picture.TeamCraft);
        });
    }
}
