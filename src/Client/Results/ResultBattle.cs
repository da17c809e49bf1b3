namespace Qel.Client.App;

/// <summary>What the result screen has to know of any battle.</summary>
public sealed record ResultBattle(long ModeRuleId, GAME_MODE GameMode, VS_STATE VsState, MstCardEnum MvpCardId, ResultUserData PlayerData, ResultUserData EnemyData)
{
    /// <summary>The battle that has just been fought or watched.</summary>
    public static ResultBattle Of(MstCardEnum mvpCardId, ResultUserData playerData, ResultUserData enemyData) => new(
        ServerMediator.Current.GetModeRuleId(), GameManager.Instance.GameMode, GameManager.Instance.VsState, mvpCardId, playerData, enemyData);

    /// <summary>How many towers more the first side has broken.</summary>
    public int Lead => PlayerData.BreakTowerCount - EnemyData.BreakTowerCount;
}
