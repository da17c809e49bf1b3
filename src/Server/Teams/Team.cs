using Qel.Shared.Constants.Common;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>A team as its leader has described it, with what its members make of it.</summary>
internal sealed record Team
{
    public const int MostMembers = 20;

    public long Id { get; init; }

    public required string Name { get; init; }

    public required string Comment { get; init; }

    public required string Message { get; init; }

    public long Emblem { get; init; }

    public int Style { get; init; }

    public required string Region { get; init; }

    /// <summary>So many league points it takes to come in.</summary>
    public int LeastPoints { get; init; }

    public JoinCondition Condition { get; init; }

    public DateTimeOffset Founded { get; init; }

    public int Members { get; init; }

    /// <summary>The league points of all members.</summary>
    public long Power { get; init; }

    /// <summary>By this players tell each other which team they mean.</summary>
    public string Code => $"{Id:000000}";

    public bool IsFull => Members >= MostMembers;

    /// <summary>Whether somebody with so many points can come in, or ask to.</summary>
    public bool Takes(long points) => !IsFull && points >= LeastPoints;

    /// <summary>Teams of people speak as their leaders do.</summary>
    public Team In(LanguageType language) => ComputerTeam.Find(Id)?.Translate(this, language) ?? this;
}

/// <summary>Ids of the conditions under which teams take new members.</summary>
internal enum JoinCondition
{
    Anybody = 1,
    ByRequest,
}

/// <summary>Somebody in a team.</summary>
internal sealed record TeamMember(long UserId, long TeamId, MstPostEnum Post, DateTimeOffset Since)
{
    public bool IsPerson => StoredPlayers.IsPerson(UserId);

    /// <summary>May decide who comes in and who goes.</summary>
    public bool Leads => Post >= MstPostEnum.SUB_LEADER;
}
