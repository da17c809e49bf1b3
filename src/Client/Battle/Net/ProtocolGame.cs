/*
 * Asks the game server for battle results, bets and the simulation's tables, and keeps the answers
 * for later reading. SendResult picks a request by battle type, and each of these goes through
 * Ask, which adds the bookkeeping, stores the outcome, runs the callback and, only for a valid and
 * successful answer, calls TakeOver and then the step of that kind of battle. Support results go a
 * similar way without Ask. Nothing here resets the stored values, so whatever an answer doesn't
 * fill keeps its default or its earlier value.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;
using Qel.Shared.Subjugation;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>What a battle has to ask the game server, and what the result screen reads of the answers.</summary>
public sealed class ProtocolGame
{
    private static DataManager Data => DataManager.Instance;

    public WinState BattleResult { get; private set; }

    /// <summary>Towers that the home side has lost.</summary>
    public int HomeDeadTower { get; private set; }

    public int VisitorDeadTower { get; private set; }

    public LeagueResultData? LeagueResultData { get; private set; }

    public List<ItemModel>? RewardItems { get; private set; }

    public MastersRewardGoldInfo? MastersRewardGoldInfo { get; private set; }

    public MastersLoseBonusData? MastersLoseBonusData { get; private set; }

    /// <summary>The side of the last bet that was taken.</summary>
    public TeamType BetTeamType { get; private set; } = TeamType.TType_Max;

    public ProtocolCmdAppGetBetResultResponse? BetResultResponse { get; private set; }

    public RivalLeagueBattleRecord? RivalLeagueBattleRecord { get; private set; }

    public RivalScoreDetail? RivalScoreDetail { get; private set; }

    public SubjugationResultPointData? RaidResultPointData { get; private set; }

    public ResultMastery.Data? ResultMasteryData { get; private set; }

    public ResultTriArena.Data? ResultTriArenaData { get; private set; }

    public ResultError.Data? ResultErrorData { get; private set; }

    public bool SupportUpperLimit { get; private set; }

    public int SupportRemainingNum { get; private set; }

    /// <summary>The simulation has got its tables.</summary>
    public bool HasLogicMaster { get; private set; }

    /// <summary>Hands the server's tables to the simulation; each battle takes them anew.</summary>
    public IEnumerator SendGetLogicMaster()
    {
        // Tables that are already waiting in the data manager are used as they are; the server is
        // asked only when there are none.
        if (Data.ServerLogicMaster is null)
            yield return Data.SendGetLogicMaster();
        // ServerMediatorBase.TakeLogicMaster reads this flag right after the call and gives the
        // battle up with a network error when it is false.
        HasLogicMaster = Data.TrySetMasterNative(Data.ServerLogicMaster);
        // Without this the next battle would find the old tables still waiting and skip the
        // request above.
        Data.ServerLogicMaster = null;
    }

    /// <summary>Asks how a battle of a kind has ended.</summary>
    /// <param name="type">Other kinds than these have no result on the server.</param>
    /// <param name="roomId">Where it was fought.</param>
    /// <param name="book">How it was played.</param>
    /// <param name="callback">Gets the answer, whatever it says.</param>
    public IEnumerator SendResult(
        BattleType type, long roomId, BattleBookKeepData book, Action<ProtocolCmdAppBaseBattleResult>? callback = null) => type switch
        {
            BattleType.Masters => SendGetBattleResult(book, callback),
            BattleType.Room => SendGetRoomBattleResult(roomId, book, callback),
            BattleType.Rival => SendGetRivalBattleResult(book, callback),
            BattleType.Toubatsu => SendGetRaidRoomBattleResult(book, callback),
            BattleType.Sparring => SendGetSparringRoomBattleResult(roomId, book, callback),
            BattleType.TriArena => SendGetTriArenaBattleResult(book, callback),
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "Such a battle has no result on the server."),
        };

    public IEnumerator SendGetBattleResult(BattleBookKeepData book, Action<ProtocolCmdAppBaseBattleResult>? callback = null) =>
        Ask(new ProtocolCmdAppGetBattleResultRequest(), book, callback, Take);

    /// <summary>
    /// No step of its own is passed, so a good answer fills just the outcome, the lost towers and
    /// the error data. Rewards stay as they were.
    /// </summary>
    public IEnumerator SendGetRoomBattleResult(
        long roomId, BattleBookKeepData book, Action<ProtocolCmdAppBaseBattleResult>? callback = null) =>
        Ask(new ProtocolCmdAppRoomBattleResultRequest { RoomId = roomId }, book, callback);

    public IEnumerator SendGetRaidRoomBattleResult(BattleBookKeepData book, Action<ProtocolCmdAppBaseBattleResult>? callback = null) =>
        Ask(new ProtocolCmdAppSubjugationGetBattleResultRequest(), book, callback, answer =>
        {
            (RewardItems, RaidResultPointData) = (answer.RewardItems, answer.PointInfo);
            Data.CheckUpdateUserData(answer.UpdatedUserData);
        });

    public IEnumerator SendGetRivalBattleResult(BattleBookKeepData book, Action<ProtocolCmdAppBaseBattleResult>? callback = null) =>
        Ask(new ProtocolCmdAppRivalGetBattleResultRequest(), book, callback, answer =>
        {
            (RivalLeagueBattleRecord, RivalScoreDetail) = (answer.BattleRecord, answer.BattleResultDetail);
            (Data.RivalDailyRewards, Data.RivalShowLastBattleResult) = (answer.RewardItems, true);
            Data.CheckUpdateUserData(answer.UpdatedUserData);
        });

    public IEnumerator SendGetSparringRoomBattleResult(
        long roomId, BattleBookKeepData book, Action<ProtocolCmdAppBaseBattleResult>? callback = null) =>
        Ask(new ProtocolCmdAppSparringBattleResultRequest { RoomId = roomId }, book, callback);

    public IEnumerator SendGetTriArenaBattleResult(BattleBookKeepData book, Action<ProtocolCmdAppBaseBattleResult>? callback = null) =>
        Ask(new ProtocolCmdAppTriArenaGetBattleResultRequest(), book, callback, answer =>
        {
            // Has to come before Data.TriArenaUserData is replaced below, because it is built from
            // the state before the battle and the state after it. If the order were swapped, both
            // arguments would be the same new state.
            ResultTriArenaData = ResultTriArena.Data.Of(Data.TriArenaUserData, answer.TriArenaUserData);
            Data.TriArenaRewards = answer.RewardItems;
            // An answer without rewards counts as an empty list here, while TriArenaRewards keeps
            // the null.
            Data.AddStackReward(answer.RewardItems ?? []);
            Data.TriArenaUserData = answer.TriArenaUserData;
            Data.CheckUpdateUserData(answer.UpdatedUserData);
        });

    /// <summary>For who has helped a player; calls back whether there is a result.</summary>
    public IEnumerator SendGetSupportBattleResult(Action<bool>? callback = null) => Data.Send(
        () => new ProtocolCmdAppSupportBattleResultRequest(), adopt: Adopt.Nothing, first: answer =>
        {
            // Set before the validity check, so an invalid answer changes the outcome too.
            BattleResult = (WinState)answer.Result;
            // Runs before the lines below, so the callback can read BattleResult but not yet the
            // towers, rewards or remaining number of this answer.
            callback?.Invoke(answer.IsValid);
            if (!answer.IsValid)
                return;

            TakeOver(answer);
            RewardItems = answer.RewardItems;
            SupportUpperLimit = answer.UpperLimit;
            SupportRemainingNum = answer.RemainingNum;
            Data.CheckUpdateUserData(answer.UpdatedUserData);
        });

    /// <summary>Bets on a battle; calls back only if the server has taken it.</summary>
    public IEnumerator SendBet(long battleId, TeamType teamType, long betTicketCount, Action? callback = null) =>
        Data.SendBet(battleId, (long)teamType, betTicketCount, answer =>
        {
            // A refused bet leaves BetTeamType at the side of the last accepted one, or at
            // TType_Max if there was none.
            if (answer.ResCode != Success)
                return;

            BetTeamType = teamType;
            callback?.Invoke();
        });

    /// <summary>Asks only for the battle that the player has bet on.</summary>
    public IEnumerator SendBetResult(long battleId)
    {
        // For any other battle the routine ends at once without a request, and BetResultResponse
        // keeps what it had, null at first.
        if (Data.BettedBattleId == battleId)
            yield return Data.SendGetBetResult(answer => BetResultResponse = answer);
    }

    /// <summary>
    /// Common path of the results asked for through SendResult. TReply lets each take step read the
    /// fields of its own answer type, while the shared part needs only the base class.
    /// </summary>
    private ServerCall<TReply> Ask<TReply>(
        IRequest<TReply> request, BattleBookKeepData book, Action<ProtocolCmdAppBaseBattleResult>? callback, Action<TReply>? take = null)
        where TReply : ProtocolCmdAppBaseBattleResult
    {
        // The signature doesn't demand this base class, so a request type that implements IRequest
        // but doesn't derive from it compiles and then fails here with an InvalidCastException.
        var question = (ProtocolCmdAppBaseBattleResultRequest)request;
        question.BookKeep = book.OfPlayer();
        question.BattleCommunicationRecord = book.OfConnection();
        return Data.Send(() => request, adopt: Adopt.Nothing, first: answer =>
        {
            BattleResult = (WinState)answer.Result;
            // The callback gets failed answers as well and must check them itself. It runs before
            // TakeOver, so of this answer's data only BattleResult can be read from the properties
            // by then.
            callback?.Invoke(answer);
            // Both conditions must hold. Otherwise the lost towers, the rewards and the error data
            // keep their earlier values, although BattleResult has already changed.
            if (answer is not { IsValid: true, ResCode: Success })
                return;

            TakeOver(answer);
            take?.Invoke(answer);
        });
    }

    private void TakeOver(ProtocolCmdAppBaseBattleResult answer)
    {
        (HomeDeadTower, VisitorDeadTower) = (answer.HomeDeadTower, answer.VisitorDeadTower);
        // Built for every answer that gets this far, even one without an invalid loss, so null
        // means that no answer has been taken over yet.
        ResultErrorData = new(answer.InvalidLoseByLag, answer.InvalidLoseCount);
    }

    private void Take(ProtocolCmdAppGetBattleResultResponse answer)
    {
        (LeagueResultData, RewardItems) = (answer.RankInfo, answer.RewardItems);
        MastersRewardGoldInfo = answer.MastersRewardGoldInfo;
        MastersLoseBonusData = answer.MastersLoseBonusData;
        // Mastery is shown only when the unlock row exists and the player's highest league reaches
        // it. With UnlockLeague 5, a MaxLeagueId of 5 passes and 4 doesn't; a missing user or
        // missing display data makes the comparison false, so ResultMasteryData stays unchanged.
        if (MasterdataManager.Get<MstContentsUnlockRecord>((long)MstContentsUnlockEnum.MASTERY) is { } unlock
            && Data.User?.DisplayData?.MaxLeagueId >= unlock.UnlockLeague)
        {
            // Takes the mastery held locally as the state before the battle and the answer's as
            // the state after. It therefore has to run before the answer is handed to Data at the
            // end of this method. Without an edited deck the card list is empty.
            ResultMasteryData = ResultMastery.Data.Of(
                HomeDataManager.GetEditDeckStatic()?.Cards ?? [],
                Data.User.MasteryData, answer.UpdatedUserData?.MasteryData);
        }
        Data.TakeLeagueResult(answer);
    }
}
