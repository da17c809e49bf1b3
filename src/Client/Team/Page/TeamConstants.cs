using Qel.Shared.Constants.TeamDef;

namespace Qel.Client.App;

public static class TeamConstants
{
    // Signs that a reader counts
    public const int TeamNameLengthMax = 10;
    public const int TeamCommentLengthMax = 20;
    public const int TeamMessageLengthMax = 80;
    public const int TeamJoinMessageLenghtMax = 20;

    /// <summary>Of the cards that the craft machine takes.</summary>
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
