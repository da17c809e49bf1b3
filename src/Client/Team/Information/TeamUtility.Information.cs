using Qel.Shared.Protocol;

namespace Qel.Client.App.Sequence.Home.Team;

public static partial class TeamUtility
{
    /// <summary>Opens all that is known of a team, and what the player can do with it.</summary>
    /// <param name="teamId">Any team.</param>
    /// <param name="opener">Stands in the window that this one is to lie over; null for none.</param>
    /// <param name="teamJoinEvent">The player has asked to join it; true if that went well.</param>
    public static IEnumerator OpenTeamInfo(long teamId, Element? opener = null, Action<bool>? teamJoinEvent = null)
    {
        yield return AskFor(teamId, opener, window => Open(window, opener), teamJoinEvent);
    }

    /// <summary>The same of the player's own team. Ends when the window has closed.</summary>
    /// <param name="onEdited">It was changed.</param>
    public static IEnumerator ShowOwnTeam(Action onEdited)
    {
        Dialog.Element? info = null;
        yield return AskFor(UserDataSingleton.Instance.userData.TeamId, null, window => info = window, teamEditEvent: onEdited);
        if (info is not null)
            yield return DialogManager.OpenModal(info, DialogManager.DialogType.App, DialogManager.DialogTemplateType.Team);
    }

    /// <summary>The player has just become a member: gets what there is to know, or leaves the page if that can't be had.</summary>
    /// <param name="joinEvent">Gets whether it is known.</param>
    public static IEnumerator EnterNewTeam(Action<bool>? joinEvent)
    {
        ProtocolCmdAppGetTeamDataResponse? team = null;
        yield return TeamSceneParameters.Instance.SendGetTeamData(reply => team = reply, isForce: true);
        // A player who isn't a member after all sees that when the page asks anew.
        if (team?.IsSucceededResponse() == true || !UserDataSingleton.Instance.userData.IsJoinTeam)
        {
            joinEvent?.Invoke(true);
            yield break;
        }

        yield return ShowErrorDialog(team);
        joinEvent?.Invoke(false);
        yield return ForceOutFromTeamScene();
    }

    /// <summary>How the player stands to the team.</summary>
    internal static TeamInfoManager.Type TypeOf(long teamId, ProtocolCmdAppGetTeamDetailsResponse details)
    {
        var own = UserDataSingleton.Instance.userData.TeamId;
        if (own != teamId)
            return own < 1 ? TeamInfoManager.Type.OtherAlone : TeamInfoManager.Type.OtherJoined;

        return GetTeamPositionId(details.MyTeamPosition) == MstPostEnum.LEADER
            ? TeamInfoManager.Type.MyTeamLeader
            : TeamInfoManager.Type.MyTeamMember;
    }

    private static void Open(Dialog.Element window, Element? opener)
    {
        if (opener.IsAlive())
            opener.OpenTeamWindow(window);
        else
            DialogManager.OpenModeless(window);
    }

    private static IEnumerator AskFor(
        long teamId, Element? opener, Action<Dialog.Element> show, Action<bool>? teamJoinEvent = null, Action? teamEditEvent = null)
    {
        var parent = opener.IsAlive() ? opener.SceneObject.GetAbove<DialogContents>() : null;
        var details = DataManager.Instance.SendGetTeamDetailsRequest(teamId);
        yield return details;
        var record = DataManager.Instance.SendGetTeamRecordRequest(teamId); // the window has no place yet for what it has won
        if (!details.IsRefused)
            yield return record;
        if (details.IsRefused || record.IsRefused)
        {
            yield return ShowErrorDialog(details.IsRefused ? details.Reply : record.Reply, parent);
            yield break;
        }

        var team = details.Reply!; // it isn't refused
        show(new Dialog.Element<TeamInfoManager>(
            MstMessageEnum.TeamDetail, () => new TeamInfoManager(TypeOf(teamId, team), team))
        {
            ContentsInit = info =>
            {
                info.TeamJoinEvent += teamJoinEvent;
                info.TeamEditEvent += teamEditEvent;
            },
        });
    }
}
