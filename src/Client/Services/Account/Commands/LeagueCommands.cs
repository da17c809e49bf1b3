using Qel.Shared.Protocol;
using Qel.Shared.Ranking;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>Ranking, rivals and tri-arena, but for their battles.</summary>
public static class LeagueCommands
{
    extension(DataManager data)
    {
        /// <summary>Takes over what a league battle has changed, for home to show.</summary>
        public void TakeLeagueResult(ProtocolCmdAppGetBattleResultResponse result)
        {
            data.RankIsFirstReach = result.RankInfo?.IsFirstReach ?? data.RankIsFirstReach;
            data.MastersRewardGoldInfo = result.MastersRewardGoldInfo ?? data.MastersRewardGoldInfo;
            data.AnnounceLeagueResult(result);
            data.MastersThreeBonusData = result.MastersThreeBonusData ?? data.MastersThreeBonusData;
            data.CheckUpdateUserData(result.UpdatedUserData);
        }

        /// <param name="seasonId">The season.</param>
        /// <param name="type">The part of its ranking.</param>
        /// <param name="callback">Gets the answer.</param>
        /// <param name="isQuiet">The player needn't wait for it.</param>
        public ServerCall<ProtocolCmdAppLeagueGetRankingDataResponse> SendGetLeagueData(
            long seasonId, LeagueRankingType type,
            Action<ProtocolCmdAppLeagueGetRankingDataResponse>? callback = null, bool isQuiet = false) => data.Send(
            () => new ProtocolCmdAppLeagueGetRankingDataRequest { SeasonId = seasonId, Type = type }, callback,
            dispConnecting: !isQuiet, enableTouchBlock: !isQuiet);

        public ServerCall<ProtocolCmdAppRivalGetDataResponse> SendRequestRivalLeagueData(
            Action<ProtocolCmdAppRivalGetDataResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppRivalGetDataRequest(), callback);

        /// <summary>Picks one of the cards offered for the deck.</summary>
        public ServerCall<ProtocolCmdAppRivalChoiceDeckCardResponse> SendRequestRivalChoiceDeck(
            long cardId, Action<ProtocolCmdAppRivalChoiceDeckCardResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppRivalChoiceDeckCardRequest { CardId = cardId }, callback);

        /// <summary>Pays for another go at the day's battles.</summary>
        public ServerCall<ProtocolCmdAppRivalResetBattleResponse> SendRequestRivalResetBattle(
            MstItemEnum itemType, Action<ProtocolCmdAppRivalResetBattleResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppRivalResetBattleRequest { ItemId = (long)itemType }, callback, Adopt.UserIfDone);

        public ServerCall<ProtocolCmdAppTriArenaGetUserInfoResponse> SendTriArenaGetUserInfo(
            Action<ProtocolCmdAppTriArenaGetUserInfoResponse>? callback = null) => data.Send(
            () => new ProtocolCmdAppTriArenaGetUserInfoRequest(), callback,
            first: reply => data.TriArenaUserData = reply.ResCode == Success ? reply.TriArenaUserData : data.TriArenaUserData);

        /// <summary>Tries a day again. The callback gets null if that isn't allowed.</summary>
        public ServerCall<ProtocolCmdAppTriArenaReChallangeResponse> SendRequestTriArenaResetBattle(
            int day, Action<TriArenaUserData?>? callback = null) => data.Send(
            () => new ProtocolCmdAppTriArenaReChallangeRequest { Day = day },
            reply =>
            {
                if (reply.ResCode == Success)
                    data.TriArenaUserData = reply.TriArenaUserData;
                callback?.Invoke(reply.ResCode == Success ? reply.TriArenaUserData : null);
            },
            Adopt.UserIfDone);
    }
}
