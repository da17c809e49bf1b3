/*
 * Sends the requests to open, join or watch room battles, raids and sparring, and those that fetch
 * raid data, replays and running battles. Public methods describe a request and hand it to
 * Data.Send; for entries, creator and joiner meet in one private method per mode. Entering and
 * joining as a watcher go through Fresh, which clears the shared matching info while the request
 * is made, and a successful reply may then fill it through Watch, ShowRaid or the handler of the
 * room entry. Plain queries leave that state alone.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>Rooms, raids and sparring, where players name each other, and the battles of others.</summary>
public sealed partial class ProtocolHome
{
    /// <summary>
    /// The casts don't check that the numbers belong to a named stage or rule, so callers have to
    /// pass valid ids. The request is filled right here, which fixes the selected deck at the time
    /// of the call.
    /// </summary>
    public ServerCall<ProtocolCmdAppRoomBattleEntryResponse> RequestRoomMatchOwnerEntry(
        long mapId, long ruleId, bool enableWatch, bool sendChat, Action<ProtocolCmdAppRoomBattleEntryResponse>? callback = null) =>
        RequestRoomMatchEntry(
            new()
            {
                EntryType = CreatorJoinnerEnum.Creator, Map = (MstStageEnum)mapId, RoommatchRuleBase = (MstRoommatchRuleBaseEnum)ruleId,
                EnableWatch = enableWatch, SendChat = sendChat, UseDeckId = SelectedDeck,
            },
            callback);

    /// <summary>
    /// A guest sends no map, rule or watch setting, so these keep the request's defaults. The map
    /// becomes known from the room info in the reply.
    /// </summary>
    public ServerCall<ProtocolCmdAppRoomBattleEntryResponse> RequestRoomMatchGuestEntry(
        long roomId, Action<ProtocolCmdAppRoomBattleEntryResponse>? callback = null) =>
        RequestRoomMatchEntry(new() { EntryType = CreatorJoinnerEnum.Joinner, UseDeckId = SelectedDeck, RoomId = roomId }, callback);

    /// <summary>
    /// Doesn't go through Fresh, so looking up a room leaves the current matching info as it is.
    /// </summary>
    public ServerCall<ProtocolCmdAppRoomGetInfoResponse> RequestRoomMatchGetInfo(
        int roomId, Action<ProtocolCmdAppRoomGetInfoResponse>? callback = null) =>
        Data.Send(() => new ProtocolCmdAppRoomGetInfoRequest { RoomId = roomId }, callback);

    /// <summary>
    /// Watch is handed over as first and the caller's callback as the ordinary one, so that the
    /// callback can find the battle in MatchingInfo.
    /// </summary>
    public ServerCall<ProtocolCmdAppRoomWatchJoinResponse> RequestRoomMatchWatchJoin(
        int roomId, Action<ProtocolCmdAppRoomWatchJoinResponse>? callback = null) =>
        Data.Send(
            () => Fresh(new ProtocolCmdAppRoomWatchJoinRequest { RoomId = roomId }),
            callback,
            first: reply => Watch(reply, reply.ViewBattleInfo));

    public ServerCall<ProtocolCmdAppSubjugationGetDataResponse> RequestRaidGetData(
        Action<ProtocolCmdAppSubjugationGetDataResponse>? callback = null) =>
        Data.Send(() => new ProtocolCmdAppSubjugationGetDataRequest(), callback);

    /// <summary>
    /// The deck comes from the caller here, whereas room and sparring entries take SelectedDeck.
    /// Only the creator says whether it is a single battle; a joiner leaves that at its default.
    /// </summary>
    public ServerCall<ProtocolCmdAppSubjugationBattleEntryResponse> RequestRaidCreateRoom(
        long detailsId, bool singleBattle, sbyte deckId, Action<ProtocolCmdAppSubjugationBattleEntryResponse>? callback = null) =>
        RequestRaidEntry(
            new() { EntryType = CreatorJoinnerEnum.Creator, DetailsId = detailsId, SingleBattle = singleBattle, UseDeckId = deckId },
            callback);

    public ServerCall<ProtocolCmdAppSubjugationBattleEntryResponse> RequestRaidJoinRoom(
        long detailsId, long roomId, sbyte deckId, Action<ProtocolCmdAppSubjugationBattleEntryResponse>? callback = null) =>
        RequestRaidEntry(
            new() { EntryType = CreatorJoinnerEnum.Joinner, DetailsId = detailsId, UseDeckId = deckId, RoomId = roomId },
            callback);

    /// <summary>
    /// The roles are the other way round than for rooms and sparring: the caller's callback is
    /// handed over as first, and Watch as the ordinary one. Such a callback should work from its
    /// reply and not count on MatchingInfo.
    /// </summary>
    public ServerCall<ProtocolCmdAppSubjugationWatchJoinResponse> RequestRaidWatchJoinRoom(
        long roomId, Action<ProtocolCmdAppSubjugationWatchJoinResponse>? callback = null) =>
        Data.Send(
            () => Fresh(new ProtocolCmdAppSubjugationWatchJoinRequest { RoomId = roomId }),
            reply => Watch(reply, reply.ViewBattleInfo),
            first: callback);

    public ServerCall<ProtocolCmdAppSubjugationGetRewardListResponse> RequestRaidGetRewardList(
        long raidId, Action<ProtocolCmdAppSubjugationGetRewardListResponse>? callback = null) =>
        Data.Send(() => new ProtocolCmdAppSubjugationGetRewardListRequest { Id = raidId }, callback);

    public ServerCall<ProtocolCmdAppSubjugationGetRewardResponse> RequestRaidGetReward(
        long raidId, long rewardId, Action<ProtocolCmdAppSubjugationGetRewardResponse>? callback = null) =>
        Data.Send(() => new ProtocolCmdAppSubjugationGetRewardRequest { Id = raidId, RewardId = rewardId }, first: callback);

    public ServerCall<ProtocolCmdAppSubjugationRecoverStaminaResponse> RequestRaidRecoverStamina(
        long id, Action<ProtocolCmdAppSubjugationRecoverStaminaResponse>? callback = null) =>
        Data.Send(() => new ProtocolCmdAppSubjugationRecoverStaminaRequest { Id = id }, callback, Adopt.Nothing);

    public ServerCall<ProtocolCmdAppSparringBattleEntryResponse> RequestSparringRoomCreate(
        long rule, long map, bool watch, Action<ProtocolCmdAppSparringBattleEntryResponse>? callback = null) =>
        RequestSparringEntry(
            new()
            {
                EntryType = CreatorJoinnerEnum.Creator, SparringRuleBase = (MstSparringRuleBaseEnum)rule, Map = (MstStageEnum)map,
                EnableWatch = watch, UseDeckId = SelectedDeck,
            },
            callback);

    /// <summary>
    /// Rule, map and watch setting stay at their defaults, as only the creator sends them.
    /// </summary>
    public ServerCall<ProtocolCmdAppSparringBattleEntryResponse> RequestSparringRoomJoin(
        long roomId, Action<ProtocolCmdAppSparringBattleEntryResponse>? callback = null) =>
        RequestSparringEntry(new() { EntryType = CreatorJoinnerEnum.Joinner, UseDeckId = SelectedDeck, RoomId = roomId }, callback);

    public ServerCall<ProtocolCmdAppSparringWatchJoinResponse> RequestSparringRoomWatchJoin(
        long roomId, Action<ProtocolCmdAppSparringWatchJoinResponse>? callback = null) =>
        Data.Send(
            () => Fresh(new ProtocolCmdAppSparringWatchJoinRequest { RoomId = roomId }),
            callback,
            first: reply => Watch(reply, reply.ViewBattleInfo));

    public ServerCall<ProtocolCmdAppSparringGetRoomInfoResponse> RequestSparringRoomGetInfo(
        long roomId, Action<ProtocolCmdAppSparringGetRoomInfoResponse>? callback = null) =>
        Data.Send(() => new ProtocolCmdAppSparringGetRoomInfoRequest { RoomId = roomId }, callback);

    /// <summary>The player's own last battles.</summary>
    public ServerCall<ProtocolCmdAppUserGetBattleHistoryResponse> SendGetUserReplayList(Action<ReplayInfo[]>? callback = null) =>
        Data.Send(() => new ProtocolCmdAppUserGetBattleHistoryRequest(), reply => Give(reply.BattleHistories, callback));

    /// <summary>Battles of the leagues that can be seen again.</summary>
    public ServerCall<ProtocolCmdAppGetReplayListResponse> SendGetLeagueReplayList(
        long battleId = 0, Action<ReplayInfo[]>? callback = null) =>
        Data.Send(() => new ProtocolCmdAppGetReplayListRequest { BattleId = battleId }, reply => Give(reply.ReplayInfoList, callback));

    public ServerCall<ProtocolCmdAppGetReplayDataResponse> SendGetReplayData(
        long battleId, Action<ProtocolCmdAppGetReplayDataResponse>? callback = null) =>
        Data.Send(() => new ProtocolCmdAppGetReplayDataRequest { BattleId = battleId }, callback);

    /// <summary>Battles that can be watched now.</summary>
    public ServerCall<ProtocolCmdAppGetCurrentBattlesResponse> SendGetCurrentBattles(Action<ViewBattleInfo[]>? callback = null) =>
        Data.Send(() => new ProtocolCmdAppGetCurrentBattlesRequest(), reply => Give(reply.Battles ?? [], callback));

    /// <summary>Tells the server that the player goes to watch.</summary>
    public ServerCall<ProtocolCmdAppWatchLiveResponse> SendWatchLiveRequest(long battleId, long roomId, BattleType battleType) => Data.Send(
        () => new ProtocolCmdAppWatchLiveRequest { BattleId = battleId, RoomId = roomId, BattleType = battleType },
        adopt: Adopt.Nothing, dispConnecting: false, enableTouchBlock: false);

    /// <summary>
    /// A null list means that the callback isn't called at all, while an empty one is passed on.
    /// SendGetCurrentBattles turns null into an empty array beforehand, so its callback still hears
    /// that there are no battles; the two replay lists stay silent in that case.
    /// </summary>
    private static void Give<T>(T[]? list, Action<T[]>? callback)
    {
        if (list is not null)
            callback?.Invoke(list);
    }

    /// <summary>Whoever sends it begins with a new descriptor.</summary>
    private T Fresh<T>(T request)
    {
        // Callers run this inside the function they give to Data.Send, so the old matching info
        // goes when the request is made, and before the reply is handled. Clearing it any later
        // could wipe out what the reply has filled in.
        ClearMatchingInfo();
        return request;
    }

    /// <summary>
    /// Replaces the matching info as a whole. After a failure, or a success without a battle, it
    /// stays as Fresh has left it, so a screen can't show the battle of an earlier request.
    /// </summary>
    private void Watch(ProtocolCmdAppResponse reply, ViewBattleInfo? battle)
    {
        if (reply.ResCode == Success && battle is not null)
            MatchingInfo = battle;
    }

    private ServerCall<ProtocolCmdAppRoomBattleEntryResponse> RequestRoomMatchEntry(
        ProtocolCmdAppRoomBattleEntryRequest request, Action<ProtocolCmdAppRoomBattleEntryResponse>? callback) =>
        Data.Send(() => Fresh(request), callback, first: reply =>
        {
            // After a refusal IsRoomCreate keeps its former value, and the matching info stays
            // cleared.
            if (reply.ResCode != Success)
                return;

            // The role is taken from the request that was sent, not from the reply. If a
            // successful reply has no room info, room and map both become 0.
            IsRoomCreate = request.EntryType == CreatorJoinnerEnum.Creator;
            (MatchingInfo.RoomId, MatchingInfo.MapId) = (reply.RoomInfo?.RoomId ?? 0, (short)(reply.RoomInfo?.MapId ?? 0));
        });

    /// <summary>
    /// Only the role is noted here; room and map aren't copied from the reply as they are for a
    /// room match. On failure IsRoomCreate is assigned its own value and so doesn't change.
    /// </summary>
    private ServerCall<ProtocolCmdAppSparringBattleEntryResponse> RequestSparringEntry(
        ProtocolCmdAppSparringBattleEntryRequest request, Action<ProtocolCmdAppSparringBattleEntryResponse>? callback) =>
        Data.Send(
            () => Fresh(request), callback,
            first: reply => IsRoomCreate = reply.ResCode == Success ? request.EntryType == CreatorJoinnerEnum.Creator : IsRoomCreate);

    /// <summary>
    /// As with watching a raid, the caller's callback is handed over as first and ShowRaid as the
    /// ordinary one.
    /// </summary>
    private ServerCall<ProtocolCmdAppSubjugationBattleEntryResponse> RequestRaidEntry(
        ProtocolCmdAppSubjugationBattleEntryRequest request, Action<ProtocolCmdAppSubjugationBattleEntryResponse>? callback) =>
        Data.Send(() => Fresh(request), reply => ShowRaid(request, reply), first: callback);

    /// <summary>The matching screen shows the raid's opponent before the battle is arranged.</summary>
    private void ShowRaid(ProtocolCmdAppSubjugationBattleEntryRequest request, ProtocolCmdAppSubjugationBattleEntryResponse reply)
    {
        // The details have to be found first, since their ComId leads to the opponent's record. If
        // the reply failed or either record is missing, nothing below is set, not even the role or
        // RaidDetailsId.
        if (reply.ResCode != Success || MasterdataManager.Get<MstSubjugationDetailsRecord>(request.DetailsId) is not { } details
            || MasterdataManager.Get<MstSubjugationComRecord>(details.ComId) is not { } com)
        {
            return;
        }

        // All checks are passed by now, so role, raid, room, map and players change together. The
        // map comes from the master data, as opposed to a room match, where the reply names it.
        IsRoomCreate = request.EntryType == CreatorJoinnerEnum.Creator;
        RaidDetailsId = request.DetailsId;
        (MatchingInfo.RoomId, MatchingInfo.MapId) = (reply.RoomId, (short)details.MapId);
        // The opponent is no real user: its record's id, name and icon stand in the fields of a
        // player, so that it fits into the same list. The player goes first and the opponent
        // second.
        var opponent = new DisplayData { UserId = com.Id, UserName = com.ComName, IconId = com.ComProfileiconId };
        ReplaceUserDataToViewBattleInfo([Data.User, new() { DisplayData = opponent }]);
    }
}
