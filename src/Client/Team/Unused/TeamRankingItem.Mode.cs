namespace Qel.Client.App;

public sealed partial class TeamRankingItem
{
    /// <summary>Teams stand in their order, or are recommended.</summary>
    public enum Mode
    {
        Rank,
        Osusume,
    }
}
