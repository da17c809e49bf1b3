/*
 * Numbers the states of a subjugation event from 0 in declaration order, so inserting a member
 * renumbers those after it.
 */
namespace Qel.Shared.Constants.SubjugationDef;

public enum SubjugationOpenStatus
{
    Close,
    Open,
}

public enum SubjugationClearStatus
{
    None,
    Clear,
    Complete,
}

public enum SubjugationMissionClearStatus
{
    None,
    Clear,
}

public enum SubjugationAchieveStatus
{
    Unachieved,
    Achieved,
}

public enum SubjugationRewardStatus
{
    Rewardable,
    Rewarded,
    EventEnd,
}
