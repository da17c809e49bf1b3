using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Protocol;
using Qel.Shared.Subjugation;

namespace Qel.Client.App;

/// <summary>
/// Stands between a battle and whoever decides it: the computer, a server, a recording. It names the players, turns
/// requests into orders and keeps the orders of the whole battle.
/// </summary>
public abstract partial class ServerMediatorBase
{
    public GAME_MODE GameMode { get; set; }

    public BATTLE_MODE BattleMode { get; set; }

    /// <summary>Whether the opponent is a player or the computer.</summary>
    public VS_STATE VaState { get; set; }

    public BattleType BattleType { get; set; } = BattleType.Masters;

    /// <summary>The tutorial being played, 0 for none.</summary>
    public MstBtltutInitparamEnum TutorialIndex { get; set; }

    /// <summary>No battle server takes part.</summary>
    public virtual bool IsLocalBattle => true;

    /// <summary>Whoever decides the battle can be reached.</summary>
    public virtual bool IsConnected => true;

    /// <summary>After <see cref="Init"/>: there is all that the battle needs.</summary>
    public virtual bool IsArranged => GetCardList(PlayerType.PType_Home01).Count > 0 && GetCardList(PlayerType.PType_Visitor01).Count > 0;

    /// <summary>What the game server says of this battle.</summary>
    protected ProtocolGame Protocol { get; } = new();

    /// <summary>Prepares the battle before its scene is loaded.</summary>
    public virtual IEnumerator Init()
    {
        yield return null;
    }

    /// <summary>Gets the players and the master data, and opens the source of orders.</summary>
    public abstract IEnumerator GetVsInfo();

    /// <summary>Tells that this client is ready.</summary>
    public abstract IEnumerator BattleStartBegin();

    /// <summary>Ends when the battle may begin.</summary>
    public abstract IEnumerator BattleStartEnd();

    /// <summary>Fetches the result.</summary>
    public abstract IEnumerator BattleResult(BattleBookKeepData bookKeeping);

    /// <summary>The source of orders says that the battle begins.</summary>
    public virtual void RecvBattleStart() { }

    public virtual bool IsBattleStarted() => true;

    /// <summary>The battle has ended: no more catching up with the server.</summary>
    public virtual void DisableReconnectCalc() { }

    public abstract long GetBattleId();

    /// <summary>The local player's slot.</summary>
    public abstract PlayerType GetPlayerType();

    public abstract UserData? GetPlayerData(PlayerType player);

    /// <summary>The player who helps in that slot, if any.</summary>
    public virtual UserData? GetSupportData(PlayerType player) => null;

    /// <summary>The local side has such a player.</summary>
    public virtual bool IsSupport() => false;

    /// <summary>The card that he lends; 0 for none.</summary>
    public virtual long GetSupportCardId(PlayerType player) => 0;

    /// <summary>The dealt deck: four cards in the hand, the next one, and those that follow.</summary>
    public abstract IReadOnlyList<CardData> GetCardList(PlayerType player);

    public virtual IReadOnlyList<NicePlayData>? GetNicePlayList(PlayerType player) => null;

    public abstract TowerData GetTowerData(PlayerType player);

    /// <summary>The lane in which that tower stands.</summary>
    public abstract int GetTowerLandId(PlayerType player);

    public abstract long GetPlayerLevel(PlayerType player);

    public abstract long GetMapId();

    /// <summary>The computer's deck; 0 against a player.</summary>
    public virtual long GetComDeckID() => 0;

    /// <summary>How slowly the computer plays its cards.</summary>
    public virtual int GetComDispositionCycle() => 0;

    public virtual long GetModeRuleId() => 1;

    public virtual long GetBattleRuleId() => 1;

    public virtual long GetRivalGroupId() => 1;

    /// <summary>The raid being fought, found by its opponent and the time; 0 outside raids.</summary>
    public virtual long GetRaidDetailsId()
    {
        if (BattleType != BattleType.Toubatsu)
            return 0;

        var opponent = GameManager.GetTeamType(GetPlayerType()) == TeamType.TType_Home
            ? PlayerType.PType_Visitor01
            : PlayerType.PType_Home01;
        var (now, com) = (TimeUtil.ServerTime, GetPlayerData(opponent)?.DisplayData?.UserId);
        var raid = MasterdataManager.All<MstSubjugationRecord>().FirstOrDefault(raid => raid.StartTime <= now && raid.EndTime >= now);
        return MasterdataManager.All<MstSubjugationDetailsRecord>()
            .FirstOrDefault(row => row.ComId == com && row.SubjugationId == raid?.Id)?.Id ?? 0;
    }

    // What is known of the result once BattleResult has run.

    /// <summary>Towers that the home side has lost.</summary>
    public virtual int GetHomeDeadTower() => Protocol.HomeDeadTower;

    public virtual int GetVisitorDeadTower() => Protocol.VisitorDeadTower;

    public virtual WinState GetBattleResult() => Protocol.BattleResult;

    /// <summary>Points and win streak of a league battle.</summary>
    public virtual LeagueResultData? GetLeagueResultData() => Protocol.LeagueResultData;

    public virtual List<ItemModel>? GetRewardItems() => Protocol.RewardItems;

    public MastersRewardGoldInfo? GetMastersRewardGoldInfo() => Protocol.MastersRewardGoldInfo;

    public MastersLoseBonusData? GetMastersLoseBonusData() => Protocol.MastersLoseBonusData;

    public ProtocolCmdAppGetBetResultResponse? GetBetResult() => Protocol.BetResultResponse;

    public RivalLeagueBattleRecord? GetRivalLeagueBattleRecord() => Protocol.RivalLeagueBattleRecord;

    public RivalScoreDetail? GetRivalScoreDetail() => Protocol.RivalScoreDetail;

    public SubjugationResultPointData? GetRaidResultPointData() => Protocol.RaidResultPointData;

    /// <summary>Who has helped today as often as it pays.</summary>
    public bool GetSupportUpperLimit() => Protocol.SupportUpperLimit;

    /// <summary>How often helping still pays today.</summary>
    public int GetSupportRemainingNum() => Protocol.SupportRemainingNum;

    public ResultMastery.Data? GetResultMasteryData() => Protocol.ResultMasteryData;

    public ResultTriArena.Data? GetResultTriArenaData() => Protocol.ResultTriArenaData;

    public ResultError.Data? GetResultErrorData() => Protocol.ResultErrorData;

    // Requests; those of a spectator do nothing.

    /// <summary>Asks for a card at a grid cell.</summary>
    public virtual void UnitCreateRequest(int counter, PlayerType player, MstCardEnum card, int x, int z) { }

    /// <summary>Places a card at once, without an order.</summary>
    public virtual void UnitCreateDirect(PlayerType player, MstCardEnum card, int x, int z) { }

    /// <summary>Announces a draw, the first of two steps. The answers of all draw requests tell whether they went out.</summary>
    public virtual bool RegistDrawRequest(int counter, PlayerType player, RegistDrawInfo info) => false;

    public virtual bool UnregistDrawRequest(int counter, PlayerType player, RegistDrawInfo info) => false;

    public virtual bool RegistDrawExecRequest(int counter, PlayerType player, RegistDrawInfo info) => false;

    /// <summary>Asks for a draw in one step, or for the next link of a chain.</summary>
    public virtual bool RegistDrawDirectExecRequest(int counter, PlayerType player, RegistDrawInfo info, bool fromDraw) => false;

    public virtual void StampRequest(int counter, PlayerType player, int stampId) { }

    /// <summary>Sends a spectator's stamp.</summary>
    public virtual void AudienceStampRequest(int counter, TeamType team, int stampId) { }

    /// <summary>The team that the spectator has bet on; Max for none.</summary>
    public virtual TeamType BattleBetTeamType() => TeamType.TType_Max;

    /// <summary>Bets a ticket on a team; the callback runs when the server has taken it.</summary>
    public virtual IEnumerator BattleBet(TeamType team, Action accepted)
    {
        yield break;
    }

    /// <summary>Tells the other spectators and the players of a bet.</summary>
    public virtual void AudienceBetRequest(int counter, TeamType team, int betNum) { }

    /// <summary>Fetches what a bet on this battle has brought.</summary>
    public virtual IEnumerator BattleBetResult()
    {
        yield break;
    }

    /// <summary>The orders have come anew: the player's next numbers follow those that are used already.</summary>
    public virtual void RecalcRegistId() { }

    /// <summary>Starts the numbers of placements anew.</summary>
    public virtual void ResetDispositionRegistId() { }

    /// <summary>Starts the numbers of draws anew.</summary>
    public virtual void ResetDrawRegistId() => UnitDrawCtrl.DrawRegistID = 1;

    /// <summary>How the connection has behaved, for the server.</summary>
    public virtual void Describe(BattleBookKeepData bookKeeping) { }

    /// <summary>Towers of a team that have fallen on the field.</summary>
    protected static int DeadTowers(TeamType team) =>
        GameManager.Exists ? GameManager.Instance.TowerMax - GameManager.Instance.GetTeamTowerCount(team) : 0;

    /// <summary>No battle without a connection: the player can only go back to the title.</summary>
    protected static IEnumerator ShowNetworkErrorDialog() => GiveUp(
        new Dialog.Element(MstMessageEnum.NetworkErrorTitle, MstMessageEnum.NetworkError).Ok(Message.Get(MstMessageEnum.GoToTitle)),
        () => DataManager.ReturnToTitle());

    /// <summary>Tells why the battle can't go on, and leaves it.</summary>
    protected static IEnumerator GiveUp(Dialog.Element reason, Action leave)
    {
        yield return DialogManager.OpenModal(reason, DialogManager.DialogType.System);
        leave();
        yield return Wait.Until(() => false); // the scene ends now, and this routine with it
    }

    /// <summary>Gives the simulation the server's own tables.</summary>
    protected IEnumerator TakeLogicMaster()
    {
        yield return Protocol.SendGetLogicMaster();
        if (!Protocol.HasLogicMaster)
            yield return ShowNetworkErrorDialog();
    }
}
