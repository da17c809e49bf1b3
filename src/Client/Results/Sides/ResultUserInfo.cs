/*
 * Puts a full player panel on both sides and fills the right one through the Enemy tracks.
 */
namespace Qel.Client.App;

/// <summary>Player against player.</summary>
public sealed class ResultUserInfo() : ResultUserInfoBase(new UserInfo(), new UserInfo())
{
    public void SetEnemyInfo(TimelinePlayer director, ResultUserData userData, long modeRuleId) =>
        EnemyInfo.Set(isPlayer: false, director, userData, modeRuleId);
}
