using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Protocol;
using Qel.Shared.UserTeam;
using Scene = Qel.Client.App.HomeMultiSceneManager.Scene;

namespace Qel.Client.App.Sequence.Home.Team;

/// <summary>What all screens of teams need.</summary>
public static partial class TeamUtility
{
    /// <summary>Says why the server hasn't done something, and ends when the player has read it.</summary>
    /// <param name="response">Null if there is none.</param>
    /// <param name="parentDlg">The window that waits meanwhile.</param>
    public static IEnumerator ShowErrorDialog(ProtocolCmdAppResponse? response, DialogContents? parentDlg = null)
    {
        var reason = response is null ? "" : Message.GetErrorMessage(response.ResCode);
        var title = Message.Get(MstMessageEnum.Error);
        var window = new Dialog.Element(title, reason.Length > 0 ? reason : title)
        {
            EnableCloseButton = false, ShowCloseButton = false,
        };
        window.Ok();
        return parentDlg.IsAlive()
            ? parentDlg.OpenDialogNest(window, templateType: DialogManager.DialogTemplateType.Team)
            : DialogManager.OpenModal(window, DialogManager.DialogType.App, DialogManager.DialogTemplateType.Team);
    }

    /// <summary>Whether the player has got so far that there are teams for him. If not, he hears when.</summary>
    public static bool MayCome()
    {
        var content = MasterdataManager.Get<MstContentsUnlockRecord>((long)MstContentsUnlockEnum.TEAM);
        if (content?.IsReachLeague(UserDataSingleton.Instance.userData.MaxLeagueId) == true)
            return true;

        content?.ShowMessage();
        return false;
    }

    /// <summary>A message that the player can only take note of. Ends when he has.</summary>
    public static IEnumerator Tell(MstMessageEnum title, string message) => DialogManager.OpenModal(
        new Dialog.Element(Message.Get(title), message) { ShowCloseButton = false }.Ok(),
        DialogManager.DialogType.App, DialogManager.DialogTemplateType.Team);

    /// <summary>Ends when another page of home is shown. Whatever refuses that is asked again.</summary>
    public static IEnumerator ForceOutFromTeamScene()
    {
        while (HomeMultiSceneManager.GetNowPage() is (int)Scene.Team or (int)Scene.TeamChat)
        {
            HomeMultiSceneManager.Instance.ChangePageImmediate((int)Scene.League);
            yield return null;
        }
    }

    /// <summary>How long something rests until it can be done again.</summary>
    public static string WriteWait(TimeSpan left) => $"{Words.Of("つぎは あと")} {AppTimeUtil.GetTimeText(left)}";

    public static MstPostEnum GetTeamPositionId(int position) => (MstPostEnum)position;

    public static MstPostEnum GetTeamPositionId(int? position) => (MstPostEnum)(position ?? 0);

    public static TeamMissionOrderStatus GetMissionOrderStatus(int status) => (TeamMissionOrderStatus)status;

    public static MstItemTypeEnum GetItemTypeId(long id) => (MstItemTypeEnum)id;

    /// <summary>How many cards of a rarity the machine takes at a time from players of a league.</summary>
    public static int GetCraftDisposalNum(MstLeagueRecord? record, TeamConstants.Rarity rarity) =>
        record?.MostCards((int)rarity) ?? 0;

    /// <summary>Null between seasons.</summary>
    public static MstTrophySeasonRecord? GetCurrentTrophySeasonRecord()
    {
        var now = TimeUtil.ServerTime;
        return MasterdataManager.All<MstTrophySeasonRecord>()
            .FirstOrDefault(season => season.StartTime.InUtc() <= now && now < season.EndTime.InUtc());
    }

    public static MstTrophySeasonRecord? GetNextTrophySeasonRecord()
    {
        var now = TimeUtil.ServerTime;
        return MasterdataManager.All<MstTrophySeasonRecord>()
            .Where(season => season.StartTime.InUtc() > now)
            .MinBy(season => season.StartTime);
    }

    /// <summary>The easiest comes first.</summary>
    public static List<MstTrophyRecord>? GetSeasonTrophyRecords(MstTrophySeasonRecord? season) =>
        season is null
            ? null
            : [.. MasterdataManager.All<MstTrophyRecord>()
                .Where(trophy => trophy.TrophySeasonId == season.Id)
                .OrderBy(trophy => trophy.Point)];

    /// <summary>The trophy that the team is after: 0 if it has them all, -1 if nobody can tell.</summary>
    public static long GetCurrentChallengeTrophyId(TrophyData? trophyData, List<MstTrophyRecord>? trophyRecords)
    {
        if (trophyData is null || trophyRecords is not { Count: > 0 })
            return -1;
        if (trophyData.TrohpyID == 0)
            return trophyRecords[0].Id;

        var reached = trophyRecords.FindIndex(trophy => trophy.Id == trophyData.TrohpyID);
        return reached < 0 ? -1 : trophyRecords.ElementAtOrDefault(reached + 1)?.Id ?? 0;
    }

    public static void SetUserIcon(Image target, DisplayData? displayData)
    {
        if (displayData is not null)
            SetUserIcon(target, displayData.UserId, displayData.IconId, displayData.UploadIconUrl);
    }

    public static void SetUserIcon(Image target, long userId, long iconId, string? iconUrl) =>
        UserIconManager.Instance.Show(target, new() { UserId = userId, IconId = iconId, ImageUrl = iconUrl ?? "" });
}
