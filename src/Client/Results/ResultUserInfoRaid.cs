/*
 * Sets a player beside a raid boss; SetRaidInfo casts EnemyInfo, so it must stay the
 * ResultRaidSide given to the base.
 */
namespace Qel.Client.App;

/// <summary>A player against the boss of a raid.</summary>
public sealed class ResultUserInfoRaid() : ResultUserInfoBase(new ResultUserSide(), new ResultRaidSide())
{
    public void SetRaidInfo(TimelinePlayer director, long raidDetailsId, ResultUserData userData, long modeRuleId)
    {
        ((ResultRaidSide)EnemyInfo).Show(raidDetailsId);
        EnemyInfo.Set(isPlayer: false, director, userData, modeRuleId);
    }
}
