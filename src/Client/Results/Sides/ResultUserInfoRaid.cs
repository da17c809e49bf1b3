/*
 * Sets a player against a raid boss; the constructor passes a RaidUserInfo as the enemy, which the
 * cast in SetRaidInfo relies on.
 */
namespace Qel.Client.App;

/// <summary>A player against the boss of a raid.</summary>
public sealed partial class ResultUserInfoRaid() : ResultUserInfoBase(new UserInfo(), new RaidUserInfo())
{
    public void SetRaidInfo(TimelinePlayer director, long raidDetailsId, ResultUserData userData, long modeRuleId)
    {
        ((RaidUserInfo)EnemyInfo).Show(raidDetailsId);
        EnemyInfo.Set(isPlayer: false, director, userData, modeRuleId);
    }
}
