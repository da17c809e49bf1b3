public sealed partial class TeamTopBadge
{
    /// <summary>Where signs come from.</summary>
    public enum AtlasIndexId
    {
        Item,
        Team,
        TreasureBox,
    }

    /// <summary>Signs of pots have a place of their own.</summary>
    public enum IconIndexId
    {
        Other,
        TreasureBox,
    }
}
