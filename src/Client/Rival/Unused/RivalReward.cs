namespace Qel.Client.App;

/// <summary>Something that a place in a ranking brings.</summary>
public sealed class RivalReward
{
    public int order { get; set; }

    public int itemType { get; set; }

    public long itemId { get; set; }

    public int itemVal { get; set; }

    public int mainReward { get; set; }

    public string? name { get; set; }
}
