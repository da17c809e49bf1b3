/*
 * Adds the commands for a team's life to DataManager, each a request handed to Send. Send runs its
 * steps in a fixed order: the first hook, the merge into the player's record, then the callback.
 * Leaving a team and changing a post use the first hook to update local state or raise
 * TeamMembersChanged, while creating and joining wrap the callback in Tell to report a milestone.
 * The callback gets failed replies too, so callers check ResCode.
 */
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>Teams: finding, founding, joining and leading them.</summary>
public static class TeamCommands
{
    extension(DataManager data)
    {
        // The callback is wrapped in a lambda, so the milestone is reported even if the caller
        // passes none. As the merge comes before it, User already holds what a successful reply
        // brought when Tell runs.
        public ServerCall<ProtocolCmdAppTeamCreateResponse> SendTeamCreateRequest(
            string teamName, string comment, string message, int joinPt, int joinConditionId, string region, int style, long emblemId,
            Action<ProtocolCmdAppTeamCreateResponse>? callback = null) => data.Send(
            () => new ProtocolCmdAppTeamCreateRequest
            {
                Name = teamName, Comment = comment, Message = message, JoinPt = joinPt, JoinConditionId = joinConditionId,
                Region = region, Style = style, EmblemId = (int)emblemId,
            },
            reply => Tell(reply, AttributionUtil.TokenTeam.Create, callback), Adopt.UserIfDone);

        // Unlike creation it sends no team name and reports no milestone, so the callback goes to
        // Send unwrapped. UserIfDone keeps a refused edit out of the player's record.
        public ServerCall<ProtocolCmdAppTeamEditResponse> SendTeamEditRequest(
            string comment, string message, int joinPt, int joinConditionId, string region, int style, long emblemId,
            Action<ProtocolCmdAppTeamEditResponse>? callback = null) => data.Send(
            () => new ProtocolCmdAppTeamEditRequest
            {
                Comment = comment, Message = message, JoinPt = joinPt, JoinConditionId = joinConditionId,
                Region = region, Style = style, EmblemId = (int)emblemId,
            },
            callback, Adopt.UserIfDone);

        // Reports Entry through Tell, after the merge and only on Success; a refused request still
        // reaches the callback.
        public ServerCall<ProtocolCmdAppTeamJoinResponse> SendTeamJoinRequest(
            long teamId, string message, Action<ProtocolCmdAppTeamJoinResponse>? callback = null) => data.Send(
            () => new ProtocolCmdAppTeamJoinRequest { TeamId = teamId, Message = message },
            reply => Tell(reply, AttributionUtil.TokenTeam.Entry, callback), Adopt.UserIfDone);

        /// <summary>Leaves the own team, or sends another member away.</summary>
        public ServerCall<ProtocolCmdAppTeamLeftResponse> SendTeamLeftRequest(
            long otherUserId, Action<ProtocolCmdAppTeamLeftResponse>? callback = null) => data.Send(
            () => new ProtocolCmdAppTeamLeftRequest { OtherUserId = otherUserId }, callback, Adopt.Nothing,
            first: reply =>
            {
                // A refused request must leave the team fields and the member lists alone. The
                // callback still gets the reply afterwards.
                if (reply.ResCode != Success)
                    return;

                // Nothing of the reply is merged, so the record is changed by hand here. If the
                // player's UserId is 7, an otherUserId of 7 clears his team to 0, "" and 0 points,
                // without raising OnUpdateUserData; an otherUserId of 9 raises TeamMembersChanged
                // instead. That also happens when no display data is loaded. Either way it is done
                // before the callback runs.
                if (data.User?.DisplayData is { } display && display.UserId == otherUserId)
                    (display.TeamId, display.TeamName, display.TotalTeamPoint) = (0, "", 0);
                else
                    data.AnnounceTeamMembers();
            });

        // A quiet call shows no connecting sign and blocks no touches, which suits a refresh in
        // the background. The merge is the same either way, and on Success only.
        public ServerCall<ProtocolCmdAppGetTeamDataResponse> SendGetTeamDataRequest(
            Action<ProtocolCmdAppGetTeamDataResponse>? callback = null, bool isQuiet = false) =>
            data.Send(
                () => new ProtocolCmdAppGetTeamDataRequest(),
                callback, Adopt.UserIfDone, dispConnecting: !isQuiet, enableTouchBlock: !isQuiet);

        /// <summary>The player's own request to join a team.</summary>
        public ServerCall<ProtocolCmdAppTeamGetOfferListResponse> SendTeamGetOfferListRequest(
            Action<ProtocolCmdAppTeamGetOfferListResponse>? callback = null, bool isQuiet = false) =>
            data.Send(() => new ProtocolCmdAppTeamGetOfferListRequest(), callback, dispConnecting: !isQuiet, enableTouchBlock: !isQuiet);

        public ServerCall<ProtocolCmdAppTeamOfferCancelResponse> SendTeamOfferCancel(
            long offerId, Action<ProtocolCmdAppTeamOfferCancelResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppTeamOfferCancelRequest { OfferId = offerId }, callback);

        /// <summary>Answers the request of somebody who wants to join.</summary>
        public ServerCall<ProtocolCmdAppTeamOfferAcceptResponse> SendTeamOfferAcceptRequest(
            long offerId, TeamOfferStatusDef status, Action<ProtocolCmdAppTeamOfferAcceptResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppTeamOfferAcceptRequest { OfferId = offerId, Status = (int)status }, callback);

        public ServerCall<ProtocolCmdAppTeamInvitResponse> SendGetTeamInvitRequest(
            long id, Action<ProtocolCmdAppTeamInvitResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppTeamInvitRequest { TargetUserId = id }, callback);

        // The new post travels in the request's Status field.
        public ServerCall<ProtocolCmdAppTeamChangePositionResponse> SendTeamChangePositionRequest(
            long userId, int pos, Action<ProtocolCmdAppTeamChangePositionResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppTeamChangePositionRequest { OtherUserId = userId, Status = pos }, callback, first: reply =>
            {
                // Runs before the merge and the callback, so listeners to TeamMembersChanged that
                // read User still see it as it was before this reply.
                if (reply.ResCode == Success)
                    data.AnnounceTeamMembers();
            });

        // All filters are sent whatever the searchType; nothing here drops those that a type might
        // not need.
        public ServerCall<ProtocolCmdAppTeamSearchResponse> SendGetTeamSearchRequest(
            TeamSearchType searchType, string input, bool canJoin, int requirePt, int playStyle, string region, long condition,
            Action<ProtocolCmdAppTeamSearchResponse>? callback = null) => data.Send(
            () => new ProtocolCmdAppTeamSearchRequest
            {
                SearchType = searchType, Name = input, CanJoin = canJoin, PtLowerLimit = requirePt,
                PlayStyle = playStyle, Region = region, JoinCondition = condition,
            },
            callback);

        public ServerCall<ProtocolCmdAppTeamRankingResponse> SendGetTeamRankingRequest(
            TeamRankingType type, Action<ProtocolCmdAppTeamRankingResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppTeamRankingRequest { Type = type }, callback);

        // isQuiet turns off both the connecting sign and the touch block, as in
        // SendGetTeamDataRequest.
        public ServerCall<ProtocolCmdAppGetTeamDetailsResponse> SendGetTeamDetailsRequest(
            long teamId, Action<ProtocolCmdAppGetTeamDetailsResponse>? callback = null, bool isQuiet = false) =>
            data.Send(
                () => new ProtocolCmdAppGetTeamDetailsRequest { TeamId = (int)teamId },
                callback, dispConnecting: !isQuiet, enableTouchBlock: !isQuiet);

        public ServerCall<ProtocolCmdAppGetTeamRecordResponse> SendGetTeamRecordRequest(
            long teamId, Action<ProtocolCmdAppGetTeamRecordResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppGetTeamRecordRequest { TeamId = teamId }, callback);

        // Takes no team id, unlike SendGetTeamRecordRequest, so the caller can't choose a team.
        public ServerCall<ProtocolCmdAppGetTeamMemberRecordResponse> SendGetTeamMemberRecordRequest(
            Action<ProtocolCmdAppGetTeamMemberRecordResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppGetTeamMemberRecordRequest(), callback);
    }

    /// <summary>
    /// Stands between Send and the caller's callback. The constraint to ProtocolCmdAppResponse
    /// gives it the ResCode while the callback keeps its exact reply type.
    /// </summary>
    private static void Tell<TReply>(TReply reply, AttributionUtil.TokenTeam milestone, Action<TReply>? callback)
        where TReply : ProtocolCmdAppResponse
    {
        if (reply.ResCode == Success)
            AttributionUtil.EventTrackingTeem(milestone);
        // Outside the check on purpose: callers must hear of failures too, or they would wait for
        // an answer that has already come.
        callback?.Invoke(reply);
    }
}
