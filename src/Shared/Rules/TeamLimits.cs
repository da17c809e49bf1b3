namespace Qel.Shared.Rules;

/// <summary>What holds for all teams. Texts are counted in signs as a reader counts them, whatever their number of bytes.</summary>
public static class TeamLimits
{
    /// <summary>What it costs to found one, in gold.</summary>
    public const int Price = 50;

    public const int LongestName = 10;
    public const int LongestComment = 20;
    public const int LongestMessage = 80;
    public const int LinesOfMessage = 2;

    /// <summary>What somebody writes who wants to come in.</summary>
    public const int LongestWish = 20;

    public const int LongestChatText = 40;

    /// <summary>Messages that a chat keeps.</summary>
    public const int ChatLog = 200;

    /// <summary>League points that a team can ask of who wants to come in.</summary>
    public const int MostPoints = 99999;
}
