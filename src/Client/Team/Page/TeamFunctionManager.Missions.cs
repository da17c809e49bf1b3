using Qel.Shared.Protocol;

namespace Qel.Client.App;

public sealed partial class TeamFunctionManager
{
    /// <summary>What the player has done or taken on there shows in the tent too.</summary>
    private IEnumerator Mission()
    {
        Func<ProtocolCmdAppGetTeamMissionDataResponse?> read = () => null;
        yield return this.ShowTeamWindow(new Dialog.Element<TeamDialogMission>(
            MstMessageEnum.TeamMissionTitle, () => new TeamDialogMission())
        {
            ContentsInit = contents =>
            {
                read = () => contents.MissionDataResponse;
                // Rewards wait until the player can see them.
                TutorialManager.ShowPicture(TutorialManager.Picture.TeamTrophy, func: _ => contents.Init());
            },
        });
        if (read()?.UpdateUserTeamMissionData is { } user && Team.TeamData?.FooterData is { } footer)
            footer.CanOrderFlag = user.MaxCnt > user.OrderCnt;
        if (read()?.ClearTeamMissionData is { Count: > 0 })
            yield return Refresh(_ => { });
        ChangeState(State.Home);
    }
}
