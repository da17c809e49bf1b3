/*
 * Reports tutorial steps and lessons, fetches and accepts presents, and places bets and asks how
 * they ended. Answers update shared state: the tutorial step, the present list with its count, and
 * data.BettedBattleId. That id links the bet calls: placing a bet sets it, asking for the result
 * reads it, and a settled result puts it back to -1. A request lambda that returns null means
 * there is nothing to send.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>Presents, first steps, and bets on the battles of others.</summary>
public static class ProgressCommands
{
    extension(DataManager data)
    {
        /// <summary>Goes on by itself where nobody waits for it.</summary>
        public void StartSendTutorialComplete(TutorialStep step, bool skip) => data.StartRoutine(data.SendTutorialComplete(step, skip));

        /// <summary>Nobody goes back to a step that is behind him: that one isn't sent.</summary>
        public ServerCall<ProtocolCmdAppTutorialCompleteResponse> SendTutorialComplete(
            TutorialStep step, bool skip, Action<List<ItemModel>?>? rewardAction = null) => data.Send(
            () => TutorialManager.Step >= step ? null : new ProtocolCmdAppTutorialCompleteRequest { Step = step, Skip = skip },
            reply =>
            {
                // A failed answer leaves the step as it was, so the same step still passes the
                // check above and can be sent again.
                if (reply.ResCode != Success)
                    return;

                // The assignment inside the argument stores the server's step, not the one sent,
                // and tracks that same value. It must come before IsFinished is asked.
                AttributionUtil.EventTrackingTutorial(TutorialManager.Step = reply.NowCompStep);
                // Steps along the way end here: rewardAction is called only once the tutorial is
                // finished.
                if (!TutorialManager.IsFinished())
                    return;

                AttributionUtil.EventTrackingMastersLeagueReach(UserDataSingleton.Instance.userData.LeagueId);
                rewardAction?.Invoke(reply.RewardItems);
            },
            Adopt.Quietly);

        /// <summary>Tells how a lesson has ended. Its rewards are adopted by who shows them.</summary>
        public ServerCall<ProtocolCmdAppGymCompleteResponse> SendGymComplete(long gymId, WinState winStatus) => data.Send(
            () => new ProtocolCmdAppGymCompleteRequest { GymId = gymId, WinStatus = winStatus }, adopt: Adopt.NoUser);

        public ServerCall<ProtocolCmdAppGetPresentListResponse> SendGetPresentBoxItems(
            bool showConnect, Action<ProtocolCmdAppGetPresentListResponse>? callback = null) => data.Send(
            () => new ProtocolCmdAppGetPresentListRequest(), callback, dispConnecting: showConnect, enableTouchBlock: showConnect,
            first: reply =>
            {
                // List and count are set together from one array so that they agree. A failed
                // answer, or one without a list, leaves both alone; an empty list gives a count of
                // 0.
                if (reply is { ResCode: Success, PresentList: { } presents })
                    (data.PresentList, data.PresentCount) = (presents, presents.Length);
            });

        public ServerCall<ProtocolCmdAppGetPresentsResponse> SendPresentBoxAcceptance(
            long[] presentIds, Action<ProtocolCmdAppGetPresentsResponse?>? callback = null) => data.Send(
            () => new ProtocolCmdAppGetPresentsRequest { PresentIds = presentIds }, adopt: Adopt.Quietly,
            ended: reply =>
            {
                // Announced whatever the answer, null included, and before the callback runs.
                data.AnnounceUser();
                callback?.Invoke(reply);
            });

        // Remembers the battle that was sent, not one from the reply: a successful bet on battle
        // 12 makes SendGetBetResult ask about 12. A failed bet keeps the earlier id.
        public ServerCall<ProtocolCmdAppBetCurrentBattleResponse> SendBet(
            long battleId, long teamType, long betTicketCount,
            Action<ProtocolCmdAppBetCurrentBattleResponse>? callback = null) => data.Send(
            () => new ProtocolCmdAppBetCurrentBattleRequest { BattleId = battleId, TeamTypeId = teamType, BetTicketCount = betTicketCount },
            callback, Adopt.Nothing, first: reply => data.BettedBattleId = reply.ResCode == Success ? battleId : data.BettedBattleId);

        /// <summary>Asks only if there is a bet, and again as long as its battle runs. The caller hears of it first.</summary>
        public ServerCall<ProtocolCmdAppGetBetResultResponse> SendGetBetResult(
            Action<ProtocolCmdAppGetBetResultResponse>? callback = null) => data.Send(
            () => data.BettedBattleId < 0 ? null : new ProtocolCmdAppGetBetResultRequest { BattleId = data.BettedBattleId },
            adopt: Adopt.IfDone,
            first: reply =>
            {
                // Runs on an unsettled or failed reply too, and while BettedBattleId still names
                // the battle.
                callback?.Invoke(reply);
                // -1 stands for no bet, since the request is built only for ids from 0 up. While
                // the battle is unsettled the id stays, so the next call asks again.
                if (reply is { ResCode: Success, Status: not ProtocolCmdAppGetBetResultResponse.NotSettled })
                    data.BettedBattleId = -1;
            });
    }
}
