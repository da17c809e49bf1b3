using System.Globalization;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>News, missions, other players and what the server likes to know.</summary>
public static class CommunityCommands
{
    extension(DataManager data)
    {
        public ServerCall<ProtocolCmdAppGetNotificationResponse> GetNotification() => data.Send(
            () => new ProtocolCmdAppGetNotificationRequest { LanguageType = GameSetting.Lang },
            reply =>
            {
                if (reply.ResCode == CommonResCode.Success)
                {
                    data.NotificationInfos = [.. (reply.NotificationList ?? []).Where(IsUnseen)];
                    data.InfoLastUpdateTime = reply.InfoLastUpdateTime;
                    data.PresentCount = reply.PresentCount;
                }
            },
            dispConnecting: false, enableTouchBlock: false);

        /// <summary>One list at a time is enough. It also comes when the screen that has asked for it is gone.</summary>
        public ServerCall<ProtocolCmdAppGetMissionListResponse> GetMissionListData(bool enableTouchBlock = false) =>
            new(keep => data.Finish(data.Send(
                () => data.AwaitsMissions ? null : data.AskForMissions(), data.ListMissions,
                enableTouchBlock: enableTouchBlock, first: keep, ended: _ => data.AwaitsMissions = false)));

        /// <summary>
        /// Claims what missions bring. The player owns it at once;
        /// the screen announces it when it has shown how it came.
        /// </summary>
        /// <param name="missions">All of them, or none.</param>
        /// <param name="first">Gets the answer while the player's record is still as it was.</param>
        public ServerCall<ProtocolCmdAppGetMissionRewardResponse> GetMissionReward(
            long[] missions, Action<ProtocolCmdAppGetMissionRewardResponse> first) =>
            data.Send(
                () => new ProtocolCmdAppGetMissionRewardRequest { MissionIds = missions },
                adopt: Adopt.Quietly | Adopt.IfDone, first: first);

        /// <summary>The same for a card's nice play.</summary>
        public ServerCall<ProtocolCmdAppGetNicePlayRewardResponse> GetNicePlayReward(long card, MstNiceplaySettingnumEnum setting) =>
            data.Send(
                () => new ProtocolCmdAppGetNicePlayRewardRequest { CardId = card, NicePlayNum = setting },
                adopt: Adopt.Quietly | Adopt.IfDone);

        /// <summary>Tells of something that a mission may count.</summary>
        public ServerCall<ProtocolCmdAppUserLifelogResponse> SendUserLifelog(UserActionType userActionType) =>
            data.Send(() => new ProtocolCmdAppUserLifelogRequest { ActionType = userActionType }, dispConnecting: false);

        /// <summary>Tells how fast downloads are here, in bits a second.</summary>
        public ServerCall<ProtocolCmdAppUserLifelogResponse> SendBpsLog(string log) => new(keep => new WebApiApp().Post(
            new ProtocolCmdAppUserLifelogRequest { ActionType = UserActionType.BpsRec, ActionParam = log }, keep,
            apiPath: "api/user/lifelog"));

        public ServerCall<ProtocolCmdAppUserGetOtherProfileResponse> GetOtherProfile(
            long otherUserId, Action<DisplayData?>? callback = null, bool isQuiet = false) => data.Send(
            () => new ProtocolCmdAppUserGetOtherProfileRequest { OtherUserId = otherUserId },
            reply => callback?.Invoke(Read(reply.ProfileDataCache)), dispConnecting: !isQuiet, enableTouchBlock: !isQuiet);

        /// <summary>Fetches what was said in the team, and says what the request holds.</summary>
        public ServerCall<ProtocolCmdAppChatMsgResponse> SendChatMsgRequest(
            ProtocolCmdAppChatMsgRequest? req, Action<ProtocolCmdAppChatMsgResponse>? callback = null, bool isQuiet = false) =>
            data.Send(() => req, callback, dispConnecting: false, enableTouchBlock: !isQuiet);

        public ServerCall<ProtocolCmdAppReportUserResponse> SendReportUserRequest(
            long id, Action<ProtocolCmdAppReportUserResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppReportUserRequest { ReportUserId = id }, callback);

        public ServerCall<ProtocolCmdAppBetEventBetResponse> SendBetEventBet(long eventId, long eventBattleId, long betPlayerId) =>
            data.Send(() => new ProtocolCmdAppBetEventBetRequest
            {
                EventId = eventId, EventBattleId = eventBattleId, BetPlayerId = betPlayerId,
            });

        public ServerCall<ProtocolCmdAppBetEventCheckResultResponse> SendBetEventCheckResult(long eventId, long eventBattleId) =>
            data.Send(() => new ProtocolCmdAppBetEventCheckResultRequest { EventId = eventId, EventBattleId = eventBattleId });

        /// <summary>Claims what the link promises with which the game was started.</summary>
        public ServerCall<ProtocolCmdNimbRewardResponse> SendNimbRewardRequest(
            string urlScheme, Action<ProtocolCmdNimbRewardResponse>? callback = null) => data.Send(
            () => new ProtocolCmdNimbRewardRequest
            {
                UrlScheme = urlScheme, Platform = Native.Device.GetPlatform(), KestoId = QelKestoPlugin.GetKestoID(),
            },
            callback);

        /// <summary>Asks for a link that brings friends.</summary>
        public ServerCall<ProtocolCmdNimbInviteUrlResponse> SendNimbInviteUrlRequest(
            Action<ProtocolCmdNimbInviteUrlResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdNimbInviteUrlRequest { Cid = "zuv_invite", KestoId = QelKestoPlugin.GetKestoID() }, callback);

        private IEnumerator Finish(IEnumerator call)
        {
            yield return data.StartRoutine(call);
        }

        private ProtocolCmdAppGetMissionListRequest AskForMissions()
        {
            data.AwaitsMissions = true;
            return new ProtocolCmdAppGetMissionListRequest();
        }
    }

    /// <summary>The league page notes what it has shown.</summary>
    private static bool IsUnseen(NotificationInfo news) =>
        !Config.Prefs.GetBool(string.Create(CultureInfo.InvariantCulture, $"App.NotificationId.{news.NotificationId}"));

    private static DisplayData? Read(byte[]? profile)
    {
        try
        {
            return profile is null ? null : Records.Unpack<DisplayData>(profile);
        }
        catch (RecordFormatException e)
        {
            Log.Warn($"A player's profile can't be read: {e.Message}");
            return null;
        }
    }
}
