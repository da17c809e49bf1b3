/*
 * Adds a team's shared activities to DataManager: cards, ink pot, units, missions, trophies and
 * gifts. The methods all go through Send and differ mainly in the Adopt flags, which decide what a
 * reply may change in the player's record. Those flags don't hold back the callback, which runs
 * after the merge and for failed replies too.
 */
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>What the members of a team do together.</summary>
public static class TeamActivityCommands
{
    /// <summary>
    /// The lambdas run only when Send's routine does. SendTeamCreateCraftCardRequest passes on the
    /// caller's array itself, so its contents must stay unchanged until then.
    /// </summary>
    extension(DataManager data)
    {
        /// <summary>Turns cards into those that stand for any of their rarity.</summary>
        public ServerCall<ProtocolCmdAppTeamCreateCraftCardResponse> SendTeamCreateCraftCardRequest(
            int[] cardIds, Action<ProtocolCmdAppTeamCreateCraftCardResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppTeamCreateCraftCardRequest { CardIds = cardIds }, callback, Adopt.UserIfDone);

        // UserIfDone merges the reply's record only on Success, so a refused opening leaves User
        // as it was.
        public ServerCall<ProtocolCmdAppTeamInkPotOpenResponse> SendTeamInkPotOpenRequest(
            Action<ProtocolCmdAppTeamInkPotOpenResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppTeamInkPotOpenRequest(), callback, Adopt.UserIfDone);

        public ServerCall<ProtocolCmdAppTeamReinforceUnitResponse> SendTeamReinforceUnitRequest(
            long idx, int useEnergy, Action<ProtocolCmdAppTeamReinforceUnitResponse>? callback = null) =>
            data.Send(
                () => new ProtocolCmdAppTeamReinforceUnitRequest { UnitIdx = idx, EnergyCnt = useEnergy },
                callback, Adopt.UserIfDone);

        public ServerCall<ProtocolCmdAppTeamGetUnitListResponse> SendTeamGetUnitListRequest(
            Action<ProtocolCmdAppTeamGetUnitListResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppTeamGetUnitListRequest(), callback);

        public ServerCall<ProtocolCmdAppGetTeamMissionDataResponse> SendGetTeamMissionDataRequest(
            Action<ProtocolCmdAppGetTeamMissionDataResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppGetTeamMissionDataRequest(), callback, Adopt.IfDone);

        // ForceOrder is read when the request is made, so a change of IsForceOrderTeamMssion
        // before that still counts, whereas index is fixed by the call.
        public ServerCall<ProtocolCmdAppTeamMissionOrderResponse> SendTeamMissionOrderRequest(
            int index, Action<ProtocolCmdAppTeamMissionOrderResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppTeamMissionOrderRequest { Idx = index, ForceOrder = data.IsForceOrderTeamMssion }, callback);

        public ServerCall<ProtocolCmdAppTeamMissionCancelResponse> SendTeamMissionCancelRequest(
            int index, Action<ProtocolCmdAppTeamMissionCancelResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppTeamMissionCancelRequest { Idx = index }, callback);

        public ServerCall<ProtocolCmdAppGetTeamTrophyRewardResponse> SendGetTeamTrophyReward(
            long trophyId, Action<ProtocolCmdAppGetTeamTrophyRewardResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppGetTeamTrophyRewardRequest { TrohpyId = trophyId }, callback, Adopt.IfDone);

        public ServerCall<ProtocolCmdAppTeamSendGiftResponse> SendTeamSendGiftRequest(
            long giftId, Action<ProtocolCmdAppTeamSendGiftResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppTeamSendGiftRequest { GiftId = giftId }, callback, Adopt.IfDone);

        // Quietly merges the record without raising OnUpdateUserData. Screens that listen for it
        // need a later announcement, such as CallOnUpdateUserData; the callback already sees the
        // merged User.
        public ServerCall<ProtocolCmdAppTeamOpenGiftResponse> SendTeamOpenGiftRequest(
            long idx, Action<ProtocolCmdAppTeamOpenGiftResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppTeamOpenGiftRequest { Idx = idx }, callback, Adopt.IfDone | Adopt.Quietly);
    }
}
