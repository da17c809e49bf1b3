using System.Globalization;
using Qel.Shared.Protocol;
using Qel.Shared.UserTeam;

/// <summary>
/// What the server has said last of the player's team, for all pages that show it, and what the player has seen of it.
/// </summary>
public sealed class TeamSceneParameters : Singleton<TeamSceneParameters>
{
    public const string ConfigKeyCatLevel = "App.Team.Craft.CatLevelStatus";

    private const string LastChatMsgIdx = "LastChatMsgIdx";

    private static readonly TimeSpan _freshFor = TimeSpan.FromMinutes(5);

    /// <summary>When the last question began, by the server's clock.</summary>
    private DateTimeOffset _blocksLastRecvTime;

    /// <summary>How Tovrin's machine stands against the last visit.</summary>
    public enum PurrwickLevelStatus
    {
        Unchanged,
        Upped,
        Downed,
    }

    /// <summary>Null as long as nothing is known.</summary>
    public ProtocolCmdAppGetTeamDataResponse? TeamData { get; private set; }

    public TeamTopData? TopData => TeamData?.TeamData;

    /// <summary>False once the craft machine takes everybody's cards again, and likes others.</summary>
    public bool IsOfThisPeriod => TeamData is null || _blocksLastRecvTime >= CraftMachineRules.PeriodOf(TimeUtil.ServerTime);

    private FooterData? FooterData => TeamData?.FooterData;

    private static UserDataMediator Player => UserDataSingleton.Instance.userData;

    /// <summary>Asks anew if the player has a team, and if what is known is old or was changed.</summary>
    /// <param name="result">Gets the answer whatever it is, and nothing if nobody was asked.</param>
    /// <param name="isForce">Something has changed.</param>
    public IEnumerator SendGetTeamData(Action<ProtocolCmdAppGetTeamDataResponse?>? result, bool isForce)
    {
        var now = TimeUtil.ServerTime;
        if (!Player.IsJoinTeam || (!isForce && now - _blocksLastRecvTime < _freshFor && IsOfThisPeriod))
        {
            result?.Invoke(null);
            yield break;
        }

        _blocksLastRecvTime = now;
        var request = DataManager.Instance.SendGetTeamDataRequest();
        yield return request;
        if (request.IsRefused)
            _blocksLastRecvTime = default;
        else
            SetTeamDataResponse(request.Reply!); // it isn't refused
        result?.Invoke(request.Reply);
    }

    /// <summary>Forgets all of it.</summary>
    public void ResetRecievedData() => (TeamData, _blocksLastRecvTime) = (null, default);

    /// <summary>Who has no team any more has no machine to remember, and no news in its chat.</summary>
    public void ResetConfigData()
    {
        if (Player.IsJoinTeam)
            return;

        MarkChatRead(0);
        DeleteCatLevelStatus();
        if (FooterManager.Exists)
            FooterManager.Instance.SetBatch(FooterManager.MenuType.Chat, CommonBatch.Type.Special, 0, isSave: true);
    }

    public void DeleteCatLevelStatus()
    {
        Config.Prefs.DeleteStringKey(ConfigKeyCatLevel);
        Config.Prefs.Save();
    }

    public PurrwickLevelStatus GetCatLevelStatus(long currentTeamId, int currentCatLevel) =>
        Config.Prefs.GetString(ConfigKeyCatLevel).Split(',') is [var team, var cat, ..]
        && long.TryParse(team, CultureInfo.InvariantCulture, out var teamId)
        && int.TryParse(cat, CultureInfo.InvariantCulture, out var level)
        && teamId != 0 && level != 0 && teamId == currentTeamId && level != currentCatLevel
            ? level < currentCatLevel ? PurrwickLevelStatus.Upped : PurrwickLevelStatus.Downed
            : PurrwickLevelStatus.Unchanged;

    public void UpdateConfigCatLevel(long teamId, int catLevel)
    {
        Config.Prefs.SetString(ConfigKeyCatLevel, string.Create(CultureInfo.InvariantCulture, $"{teamId},{catLevel}"));
        Config.Prefs.Save();
    }

    /// <summary>The player has read the chat up to this message.</summary>
    public void MarkChatRead(long idx) => Config.Prefs.SetFloat(LastChatMsgIdx, idx);

    public bool HasRaidStamina() => FooterData?.PlayableFlag == true;

    public bool HasCraftCardCreateCount() => FooterData?.CraftableFlag == true;

    public bool CanDischargedCraftBox() => FooterData?.DischargeableFlag == true;

    public bool HasTeamMissionOrderCount() => FooterData?.CanOrderFlag == true;

    public bool CanGetTrophyReward() => FooterData?.TrophyRewardableFlag == true;

    public bool IsCompletedTeamMission() => FooterData?.TeamMissionClearFlag == true;

    private void SetTeamDataResponse(ProtocolCmdAppGetTeamDataResponse res)
    {
        TeamData = res;
        if (FooterData?.LastChatMsgInfo is not { } last)
            return;

        // Whoever has the chat open sees what is new. The settings keep no more digits of the id than this.
        var isOpen = HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.TeamChat;
        if (!isOpen && (float)last.Idx != Config.Prefs.GetFloat(LastChatMsgIdx) && FooterManager.Exists)
            FooterManager.Instance.SetBatch(FooterManager.MenuType.Chat, CommonBatch.Type.Special, 1, isSave: true);
        MarkChatRead(last.Idx);
    }
}
