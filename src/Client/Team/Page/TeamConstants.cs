using Qel.Shared.Constants.TeamDef;

namespace Qel.Client.App;

/// <summary>What the pages of teams take and offer.</summary>
public static class TeamConstants
{
    public const int TeamNameLengthMax = TeamLimits.LongestName;
    public const int TeamCommentLengthMax = TeamLimits.LongestComment;
    public const int TeamMessageLengthMax = TeamLimits.LongestMessage;
    public const int TeamJoinMessageLenghtMax = TeamLimits.LongestWish;

    /// <summary>How rare the cards are that the craft machine takes.</summary>
    public enum Rarity
    {
        None,
        N,
        R,
        SR,
        HR,
    }

    /// <summary>In the order in which they can be chosen.</summary>
    public static PlayStyle[] PlayStyles { get; } = [PlayStyle.Thoroughly, PlayStyle.Decent, PlayStyle.Chillin];
}
