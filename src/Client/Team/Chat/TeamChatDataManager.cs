using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>
/// What the client knows of its team's chat: the last messages, who writes there, and when to ask for more. It outlives the page,
/// so that whoever comes back sees the chat at once.
/// </summary>
public sealed partial class TeamChatDataManager : Singleton<TeamChatDataManager>
{
    /// <summary>Signs of a message.</summary>
    public const int MaxChatFreeTextNum = TeamLimits.LongestChatText;

    /// <summary>Messages that are kept.</summary>
    public const int MaxChatLogNum = TeamLimits.ChatLog;

    private readonly ChatBackupData _chatBackupData = new();

    private static DisplayData? Me => DataManager.Instance.User?.DisplayData;

    /// <summary>The team of the chat.</summary>
    public TeamBasicData? Team => _chatBackupData.TeamTopData?.BasicData;

    /// <summary>Those of whom the team's data tells.</summary>
    public IReadOnlyList<DisplayData> Members => _chatBackupData.TeamMemberDisplayDatas ?? [];

    /// <summary>Another team than before has another chat.</summary>
    public void SetTeamData(TeamTopData? teamTopData, FooterData? footerData)
    {
        if (teamTopData?.BasicData is not { } basic || footerData is null)
            return;

        var backup = _chatBackupData;
        var isOther = Team is { } known && known.TeamId != basic.TeamId;
        if (isOther || backup.TeamTopData is null || backup.FooterData is null)
            backup.ClearCache();
        backup.TeamTopData = teamTopData;
        backup.FooterData = footerData;
        backup.TeamDataRequestedDateTimeOffset = TimeUtil.ServerTime;
    }

    public void SetTeamMemberDisplayData(List<DisplayData>? members) =>
        _chatBackupData.TeamMemberDisplayDatas = members ?? _chatBackupData.TeamMemberDisplayDatas;

    public void SetUserPosition(Dictionary<long, int>? positions) =>
        _chatBackupData.UserPositions = positions ?? _chatBackupData.UserPositions;

    /// <summary>Forgets everything if it belongs to another team.</summary>
    public void CheckTeamDataCache(long teamId)
    {
        _chatBackupData.ReservedReloadMsgIdx = TeamChatMakeRequest.NotGetChatMsgIndex;
        if (Team?.TeamId != teamId)
            _chatBackupData.ClearCache();
    }

    public int GetTeamPlayerNum() => _chatBackupData.IsValid ? Members.Count : 0;

    /// <summary>Somebody has come or gone since the team's data was read.</summary>
    public bool IsNeedRealodTeamDataMsg(MsgData? msgData) =>
        (ChatMsgType?)msgData?.MsgType is ChatMsgType.Join or ChatMsgType.JoinRequestAccept or ChatMsgType.Expulsion or ChatMsgType.Left
        && msgData!.SendTime >= _chatBackupData.TeamDataRequestedDateTimeOffset; // it has a type

    public bool IsOwn(long userId) => Me?.UserId == userId;

    public bool IsOther(long userId) => !IsOwn(userId);

    /// <summary>Null for people whom nobody has told of yet.</summary>
    public DisplayData? GetDisplayData(long userId) =>
        IsOwn(userId) ? Me
        : !_chatBackupData.IsValid ? null
        : Members.FirstOrDefault(member => member.UserId == userId) ?? _chatBackupData.OtherUserProfiles.GetValueOrDefault(userId);

    public string GetUserName(long userId) => GetDisplayData(userId)?.UserName ?? "";

    public string GetUserImageUrl(long userId) => GetDisplayData(userId)?.UploadIconUrl ?? "";

    public bool IsExistCacheUser(long userId) => GetDisplayData(userId) is not null;

    /// <summary>A member as long as nobody says more.</summary>
    public int GetUserPosition(long userId) =>
        _chatBackupData.IsValid
            ? _chatBackupData.UserPositions!.GetValueOrDefault(userId, (int)MstPostEnum.MEMBER)
            : (int)MstPostEnum.MEMBER;

    /// <summary>The player may answer those who ask to join.</summary>
    public bool IsUserPositionAdmin() =>
        Me is { } me && (MstPostEnum)GetUserPosition(me.UserId) is MstPostEnum.SUB_LEADER or MstPostEnum.LEADER;

    /// <summary>For people who write there without being members.</summary>
    public void SetOtherUserProfile(long otherId, DisplayData? displayData)
    {
        if (displayData?.UserId == otherId)
            _chatBackupData.OtherUserProfiles[otherId] = displayData;
    }

    public void ClearOtherUserProfile() => _chatBackupData.OtherUserProfiles.Clear();

    /// <summary>Gifts that the player can send.</summary>
    public static long GetHaveGiftNum() =>
        DataManager.Instance.User?.Gifts?.Sum(gift => Math.Max(0L, gift.CrntCnt)) ?? 0;

    public bool IsEnableSendGift() => GetTeamPlayerNum() > 1 && GetHaveGiftNum() > 0;

    /// <summary>How often the player can still call for help today.</summary>
    public static int GetSupportRequestRemainNum() => Me?.SupportNum ?? 0;

    public static int GetSupportRequestTotalNum() => Me?.SupportMaxNum ?? 0;

    /// <summary>The deck that somebody shows; null if it isn't one.</summary>
    public static DeckData? ConvertDeckData(DeckShareData? deckShareData)
    {
        var cards = (deckShareData?.CardIds ?? []).Select(id => MasterdataManager.Get<MstCardRecord>(id)).ToArray();
        if (cards.Contains(null) // so the others aren't null
            || cards.LastOrDefault(card => card!.IsTower()) is not { } tower
            || cards.All(card => card!.IsTower()))
        {
            return null;
        }

        return new()
        {
            Cards = [.. cards.Where(card => !card!.IsTower()).Select(card => new CardData { CardId = card!.Id })],
            Tower = new() { TowerId = tower.Id },
        };
    }

    /// <summary>All of it belongs to one team.</summary>
    private sealed class ChatBackupData
    {
        public TeamTopData? TeamTopData { get; set; }

        public List<DisplayData>? TeamMemberDisplayDatas { get; set; }

        public FooterData? FooterData { get; set; }

        /// <summary>When it was read.</summary>
        public DateTimeOffset TeamDataRequestedDateTimeOffset { get; set; }

        /// <summary>The oldest first.</summary>
        public List<MsgData> MsgLogs { get; } = [];

        public Dictionary<long, int>? UserPositions { get; set; }

        public Dictionary<long, DisplayData> OtherUserProfiles { get; } = [];

        /// <summary>From where the next fetch begins, if somebody has asked for it.</summary>
        public long ReservedReloadMsgIdx { get; set; } = TeamChatMakeRequest.NotGetChatMsgIndex;

        /// <summary>There is all that messages need to be shown.</summary>
        public bool IsValid =>
            TeamTopData?.BasicData is not null && FooterData is not null
            && TeamMemberDisplayDatas is not null && UserPositions is not null;

        public void ClearCache()
        {
            TeamTopData = null;
            FooterData = null;
            TeamMemberDisplayDatas = null;
            UserPositions = null;
            TeamDataRequestedDateTimeOffset = default;
            ReservedReloadMsgIdx = TeamChatMakeRequest.NotGetChatMsgIndex;
            MsgLogs.Clear();
            OtherUserProfiles.Clear();
        }
    }
}
