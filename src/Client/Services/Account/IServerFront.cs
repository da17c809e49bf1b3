namespace Qel.Client.App;

/// <summary>What the player sees of the talk with the server. The layer that has windows installs one.</summary>
public interface IServerFront
{
    /// <summary>Shows that a request is on its way.</summary>
    void SetConnecting(bool isShown);

    /// <summary>Adds or takes back one hold of a requester that keeps touches away.</summary>
    void SetTouchBlock(bool isBlocked, object requester);

    /// <summary>Ends when the player has read it. The detail stands in the text: a code, or the text itself.</summary>
    IEnumerator Tell(ServerNotice notice, object? detail = null);

    /// <summary>The way to the title isn't over: what was shown still stands.</summary>
    bool IsLeaving { get; }

    /// <summary>Leaves whatever is shown. The title then begins by itself if asked to.</summary>
    void ReturnToTitle(bool autoLogin = false);
}

/// <summary>What a server has to say to a player.</summary>
public enum ServerNotice
{
    /// <summary>There is a newer game, and only that one may go on.</summary>
    ClientUpdate,

    /// <summary>Another device plays with the account now.</summary>
    AccountMoved,
    RemovedFromTeam,

    /// <summary>The server doesn't know the player any more: it was started anew, or another device has logged in.</summary>
    LoggedOut,
    ServerError,

    /// <summary>The server can't save anything. Whoever plays alone can make room for it.</summary>
    DiskFull,
    Maintenance,
    NetworkError,
}
