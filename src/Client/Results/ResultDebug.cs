/*
 * Makes up a battle from its settings and plays it on Result. OnStart begins by itself only where
 * the scene doesn't lie over a battle; otherwise DebugPlayEnumerator has to be run from elsewhere.
 * That waits for the data, calls Init on Result and then DebugPlay, which orders the two sides,
 * works out the winner from the towers and picks the Play method for DebugBattleType. Rewards and
 * league data are put together anew for each run, and the settings are only read.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>
/// Plays the result screen from settings, so that all of it can be seen without a battle: by itself where there is none, or
/// in place of a battle's own result.
/// </summary>
public sealed partial class ResultDebug : SingletonBehaviour<ResultDebug>
{
    /// <summary>
    /// Also decides which settings matter: raid points are read only for Toubatsu, rival points
    /// only for Rival.
    /// </summary>
    public BattleType DebugBattleType { get; init; } = BattleType.Masters;

    public GAME_MODE DebugGameMode { get; init; }

    /// <summary>
    /// Vs_Pvc would leave a Masters result without its points.
    /// </summary>
    public VS_STATE DebugVsState { get; init; } = VS_STATE.Vs_Pvp;

    /// <summary>The player has looked on and helped.</summary>
    public bool DebugIsSupport { get; init; }

    /// <summary>
    /// Its league also becomes the new league of the result, even when the sides are turned round.
    /// </summary>
    public DebugResultUserData DebugPlayerData { get; init; } = new();

    public DebugResultUserData DebugEnemyData { get; init; } = new();

    /// <summary>
    /// Its items serve as rewards for a raid as well, not just for the league.
    /// </summary>
    public DebugLeagueResultData DebugLeagueResultData { get; init; } = new();

    public DebugRivalLeagueResultData DebugRivalLeagueResultData { get; init; } = new();

    public DebugRaidPointData DebugRaidPointData { get; init; } = new();

    /// <summary>
    /// A bet on the visitor turns the sides round. The bet panel itself needs IsBet and a
    /// DebugGameMode of Watching.
    /// </summary>
    public DebugBetResult DebugBetResult { get; init; } = new();

    /// <summary>
    /// Get decides the reward: 1 or more gives that many copies of the card, anything less the
    /// item.
    /// </summary>
    public DebugMasteryResultData DebugMasteryResultData { get; init; } = new();

    public DebugTriArenaResult DebugTriArenaResult { get; init; } = new();

    public DebugResultError DebugResultError { get; init; } = new();

    /// <summary>
    /// With 0 or less the icon for no best card is shown instead.
    /// </summary>
    public MstCardEnum DebugMvpCardId { get; init; } = (MstCardEnum)10001;

    public long DebugModeRuleId { get; init; } = 1;

    /// <summary>Waits until the game has its data, and calls back at the end.</summary>
    public IEnumerator DebugPlayEnumerator(Action? callback = null)
    {
        // Either sign is enough. DebugPlay makes records that read master data, so it mustn't
        // start earlier.
        yield return Wait.Until(() => Boot.IsInitSceneStart || DataManager.SettingId != 0);
        Result.Instance.Init();
        yield return DebugPlay();
        // Comes only when the result has been played and tapped away or closed.
        callback?.Invoke();
    }

    /// <summary>
    /// Seen from the home side: 2 against 1 is a win, 1 against 2 a loss. This agrees with the sign
    /// of Lead in ResultBattle, by which Result chooses its timeline.
    /// </summary>
    public static WinState GetBattleResult(int homeBreakTowerCount, int visitorBreakTowerCount) =>
        homeBreakTowerCount > visitorBreakTowerCount ? WinState.Win
        : homeBreakTowerCount < visitorBreakTowerCount ? WinState.Lose
        : WinState.Draw;

    /// <summary>A gold rule as the settings have it, for panels that would ask the battle's time for one.</summary>
    public MstLeagueBattleRewardBaseRecord? GetGoldRule() =>
        DebugLeagueResultData.IsGoldBoost ? new() { WinGoldPerDay = DebugLeagueResultData.WinGoldPerDay } : null;

    protected override void OnStart()
    {
        if (!ResultScene.IsOverBattle)
            StartRoutine(DebugPlayEnumerator());
    }

    /// <summary>Who has bet on the other side sees that one first.</summary>
    private IEnumerator DebugPlay()
    {
        // Data and colours are swapped together, so each side keeps its own colour. With 1 tower
        // for the player, 3 for the enemy and a bet on the visitor, the enemy comes first in red
        // and the result is a win.
        var isTurned = DebugBetResult.BetTeamType == TeamType.TType_Visitor;
        var player = ConvertUserData(
            isTurned ? DebugEnemyData : DebugPlayerData,
            isTurned ? ResultUserData.ColorType.Red : ResultUserData.ColorType.Blue);
        var enemy = ConvertUserData(
            isTurned ? DebugPlayerData : DebugEnemyData,
            isTurned ? ResultUserData.ColorType.Blue : ResultUserData.ColorType.Red);
        var battle = new ResultBattle(DebugModeRuleId, DebugGameMode, DebugVsState, DebugMvpCardId, player, enemy);
        var battleResult = GetBattleResult(player.BreakTowerCount, enemy.BreakTowerCount);
        var error = ConvertResultErrorData(DebugResultError);
        // A type without a case gets an empty routine, which ends at once, so the callback still
        // comes.
        return DebugBattleType switch
        {
            BattleType.Masters => Result.Instance.PlayMasters(battle, MakeLeague(battleResult), error),
            BattleType.Room or BattleType.Sparring => Result.Instance.PlayRoom(battle, error),
            BattleType.Rival => Result.Instance.PlayRival(battle, ConvertRivalScoreDetail(DebugRivalLeagueResultData), error),
            BattleType.Toubatsu => Result.Instance.PlayRaid(
                battle, DebugRaidPointData.RaidDetailsId, ConvertRaidResultPointData(DebugRaidPointData), MakeRewards(), error),
            BattleType.TriArena => Result.Instance.PlayTriArena(
                battle, battleResult, ConvertResultTriArenaData(DebugTriArenaResult, battleResult), error),
            _ => Enumerable.Empty<object>().GetEnumerator(),
        };
    }

    private ResultLeague MakeLeague(WinState battleResult)
    {
        // The rewards are made first because the loss bonus takes its pack id from the first card
        // pack among them, or 0 if there is none.
        var (rewards, league) = (MakeRewards(), DebugLeagueResultData);
        // Mastery is filled in each time, so its panel follows whenever the league's points are
        // played. Support and bet are passed on as set, and PlayMasters decides between them.
        return new()
        {
            BattleResult = battleResult,
            LeagueInfo = ConvertLeagueResultData(league),
            RewardItems = rewards,
            GoldInfo = new() { RemainingGold = league.RemainingGold },
            LoseBonus = !league.IsLoseBonus ? null : new()
            {
                GettableCount = league.RemainingPack, LimitPerDay = league.WinPackPerDay,
                CardPackId = rewards.Find(item => item.ItemType == MstItemTypeEnum.CARDPACK)?.ItemId ?? 0,
            },
            Mastery = ConvertMasteryData(DebugMasteryResultData),
            IsSupport = DebugIsSupport,
            SupportRemainingNum = 1,
            IsBet = DebugBetResult.IsBet,
            BetResult = new()
            {
                UpdateItemList = [.. (DebugBetResult.DebugItemModels ?? []).Select(item => ConvertItemModel(item, EnumAddType.BetCoin))],
            },
        };
    }

    /// <summary>From the battle, and from mastery.</summary>
    private List<ItemModel> MakeRewards()
    {
        // Only Masters has a support panel, so DebugIsSupport doesn't change the tag for other
        // types.
        var tag = DebugBattleType == BattleType.Masters && DebugIsSupport ? EnumAddType.SupportReward : EnumAddType.BattleReward;
        var mastery = ConvertMasteryRewardData(DebugMasteryResultData);
        // Missing item settings count as an empty list, so the list holds at least the mastery
        // reward.
        List<ItemModel> rewards = [.. (DebugLeagueResultData.DebugItemModels ?? []).Select(item => ConvertItemModel(item, tag)), mastery];
        if (!DebugMasteryResultData.IsAutoSale)
            return rewards;

        // A sale is told by an extra gold item that names the sold one by its id. Its amount is
        // the mastery reward's count, so 3 copies give 3 gold, and the sold item itself stays in
        // the list.
        var gold = new ItemModel { ItemId = (int)MstItemEnum.GOLD, ItemType = MstItemTypeEnum.ITEM, ItemCount = mastery.ItemCount };
        gold.SetAutoSaleTargetItemId(mastery.ItemId);
        return [.. rewards, gold];
    }
}
