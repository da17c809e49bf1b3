namespace Qel.Client.App;

/// <summary>What the result screen has to know of any battle.</summary>
public sealed record ResultBattle(
    long ModeRuleId, GAME_MODE GameMode, VS_STATE VsState, MstCardEnum MvpCardId,
    ResultUserData PlayerData, ResultUserData EnemyData)
{
    /// <summary>How many towers more the first side has broken.</summary>
    public int Lead => PlayerData.BreakTowerCount - EnemyData.BreakTowerCount;
}
