namespace Qel.Client.App;

/// <summary>What holds for all teams.</summary>
public static class TeamConstants
{
    /// <summary>What it costs to found one, in gold.</summary>
    public const int Price = 50;

    // In signs as a reader counts them, whatever their number of bytes
    public const int TeamNameLengthMax = 10;
    public const int TeamCommentLengthMax = 20;
    public const int TeamMessageLengthMax = 80;
    public const int TeamJoinMessageLenghtMax = 20;
    public const int ChatTextLengthMax = 40;

    /// <summary>Messages that a chat keeps.</summary>
    public const int ChatLogMax = 200;

    /// <summary>League points that a team can ask of who wants to come in.</summary>
    public const int JoinPointMax = 99999;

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
