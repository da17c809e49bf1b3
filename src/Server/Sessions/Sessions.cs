using System.Security.Cryptography;
using Qel.Shared.Constants.Common;

namespace Qel.Server;

/// <summary>Who is logged in. Nobody is after a restart: players are told to log in again.</summary>
internal sealed class Sessions(TimeProvider time)
{
    private static readonly TimeSpan _longestSilence = TimeSpan.FromDays(1);

    /// <summary>Clients that stand at home ask at least so often.</summary>
    private static readonly TimeSpan _absence = TimeSpan.FromMinutes(1);

    private readonly Dictionary<string, Session> _byId = [];

    /// <summary>Begins an account's session and ends its former one.</summary>
    public string Begin(Account account, LanguageType language)
    {
        foreach (var (former, _) in _byId.Where(entry => entry.Value.AccountId == account.Id || IsOver(entry.Value)).ToArray())
            _byId.Remove(former);

        var id = Convert.ToHexString(RandomNumberGenerator.GetBytes(16));
        _byId[id] = new Session(account.Id, account.UserId, language) { LastUse = time.GetTimestamp() };
        return id;
    }

    public Session? Find(string? id, long userId) => Find(id) is { } session && session.UserId == userId ? session : null;

    public Session? Find(string? id)
    {
        if (id is null || !_byId.TryGetValue(id, out var session) || IsOver(session))
            return null;

        session.LastUse = time.GetTimestamp();
        return session;
    }

    /// <summary>Whether a player has asked for anything just now.</summary>
    public bool IsThere(long userId) =>
        _byId.Values.Any(session => session.UserId == userId && time.GetElapsedTime(session.LastUse) < _absence);

    private bool IsOver(Session session) => time.GetElapsedTime(session.LastUse) > _longestSilence;
}

internal sealed record Session(string AccountId, long UserId, LanguageType Language)
{
    private DateTime? _day;

    public long LastUse { get; set; }

    /// <summary>
    /// Whether the player has come in on that day. The first one that is asked for is his: clients count from the answer to
    /// the login, and a day may begin before that is sent.
    /// </summary>
    public bool IsOf(DateTime day) => (_day ??= day) == day;
}
