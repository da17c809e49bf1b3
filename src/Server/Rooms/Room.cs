using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>A place where a player waits for whoever knows its number.</summary>
internal sealed class Room(long number, int mapId, MstRoommatchRuleSelectRecord rule, bool isOpenToWatchers, Occupant creator)
{
    public long Number => number;

    public int MapId => mapId;

    public MstRoommatchRuleSelectRecord Rule => rule;

    public bool IsOpenToWatchers => isOpenToWatchers;

    public Occupant Creator => creator;

    public Occupant? Guest { get; set; }

    /// <summary>When its creator last asked for news. Who doesn't is gone.</summary>
    public long LastAsked { get; set; }

    /// <summary>Its creator has left, or the battle is over. For a while people are told so.</summary>
    public long? ClosedAt { get; set; }

    /// <summary>Null until both are there.</summary>
    public BattlePlan? Battle { get; set; }

    public bool Holds(long userId) => creator.UserId == userId || Guest?.UserId == userId;
}

/// <summary>Somebody in a room, with the deck of a page.</summary>
internal sealed record Occupant(long UserId, int DeckPage);
