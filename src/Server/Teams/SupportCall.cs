using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Somebody waits for help in a league battle.</summary>
/// <param name="id">That of its message in the chat, so that no other call has had it.</param>
/// <param name="owner">Who calls.</param>
/// <param name="team">Who can come.</param>
/// <param name="since">When he has begun.</param>
internal sealed class SupportCall(long id, DisplayData owner, long team, long since)
{
    public long Id => id;

    public DisplayData Owner => owner;

    public long Team => team;

    public bool IsOfComputer => !StoredPlayers.IsPerson(owner.UserId);

    public long Since { get; } = since;

    /// <summary>When he last asked how things stand. Who doesn't is gone.</summary>
    public long LastAsked { get; set; } = since;

    public DisplayData? Helper { get; set; }

    /// <summary>They go into battle: nobody can leave any more.</summary>
    public bool IsPrepared { get; set; }
}

/// <summary>Who helps one side of a battle.</summary>
/// <param name="Profile">His own.</param>
/// <param name="Card">The card that fights at his level; 0 if he has none to lend.</param>
/// <param name="Call">What he has answered.</param>
internal sealed record Helper(DisplayData Profile, long Card, long Call)
{
    public bool IsPerson => StoredPlayers.IsPerson(Profile.UserId);
}
