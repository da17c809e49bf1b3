using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>Tells after a battle how it has ended, in a scene of its own over the field.</summary>
public sealed class ResultManager : SingletonBehaviour<ResultManager>
{
    /// <summary>Returns at once, and calls back when the player has seen enough.</summary>
    /// <param name="isTutorial">The battle belongs to the player's first steps.</param>
    /// <param name="isBet">The player has bet on it.</param>
    /// <param name="mvpCardId">The card to show; none below 1.</param>
    /// <param name="playerData">The side that stands first.</param>
    /// <param name="enemyData">The other one.</param>
    /// <param name="callback">Leads on.</param>
    public void Play(
        bool isTutorial, bool isBet, MstCardEnum mvpCardId, ResultUserData playerData, ResultUserData enemyData, Action? callback = null) =>
        StartRoutine(GameSequence.DebugIsResultDebugSystem
            ? Debug(callback)
            : PlayAnimation(isTutorial, isBet, MakeBattle(mvpCardId, playerData, enemyData), callback));

    private static IEnumerator Debug(Action? callback)
    {
        yield return SequenceManager.Instance.LoadAdditiveAsync(SceneNames.GameResult);
        yield return ResultDebug.Instance.DebugPlayEnumerator(callback);
    }

    private static IEnumerator PlayAnimation(bool isTutorial, bool isBet, ResultBattle battle, Action? callback)
    {
        yield return SequenceManager.Instance.LoadAdditiveAsync(SceneNames.GameResult);
        var result = Result.Instance;
        result.Init();
        yield return isTutorial ? PlayTutorial(result, battle) : PlayType(result, battle, isBet);
        callback?.Invoke();
    }

    private static ResultBattle MakeBattle(MstCardEnum mvpCardId, ResultUserData playerData, ResultUserData enemyData) => new(
        ServerMediator.Current.GetModeRuleId(), GameManager.Instance.GameMode,
        GameManager.Instance.VsState, mvpCardId, playerData, enemyData);

    /// <summary>All that the battle's server has told.</summary>
    private static ResultLeague MakeLeague(ServerMediatorBase mediator, bool isBet) => new()
    {
        BattleResult = mediator.GetBattleResult(),
        LeagueInfo = mediator.GetLeagueResultData(),
        RewardItems = mediator.GetRewardItems(),
        GoldInfo = mediator.GetMastersRewardGoldInfo(),
        LoseBonus = mediator.GetMastersLoseBonusData(),
        Mastery = mediator.GetResultMasteryData(),
        IsSupport = GameManager.Instance.GameMode == GAME_MODE.Watching && mediator.IsSupport(),
        SupportRemainingNum = mediator.GetSupportRemainingNum(),
        SupportUpperLimit = mediator.GetSupportUpperLimit(),
        IsBet = isBet,
        BetResult = mediator.GetBetResult(),
    };

    private static IEnumerator PlayTutorial(Result result, ResultBattle battle)
    {
        var mediator = ServerMediator.Current;
        return result.PlayTutorial(battle, mediator.GetBattleResult(), mediator.GetLeagueResultData(), mediator.GetRewardItems());
    }

    private static IEnumerator PlayType(Result result, ResultBattle battle, bool isBet)
    {
        var mediator = ServerMediator.Current;
        var error = mediator.GetResultErrorData();
        return GameManager.Instance.BattleType switch
        {
            BattleType.Room or BattleType.Sparring => result.PlayRoom(battle, error),
            BattleType.Rival => result.PlayRival(battle, mediator.GetRivalScoreDetail(), error),
            BattleType.Toubatsu => result.PlayRaid(
                battle, mediator.GetRaidDetailsId(), mediator.GetRaidResultPointData(), mediator.GetRewardItems(), error),
            BattleType.TriArena => result.PlayTriArena(battle, mediator.GetBattleResult(), mediator.GetResultTriArenaData(), error),
            _ => result.PlayMasters(battle, MakeLeague(mediator, isBet), error),
        };
    }
}
