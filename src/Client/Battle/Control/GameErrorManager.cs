namespace Qel.Client.App;

/// <summary>Why the running battle can't go on; the sequence looks here in every frame.</summary>
public sealed class GameErrorManager : SingletonBehaviour<GameErrorManager>
{
    public enum ErrorType
    {
        None,

        /// <summary>The room's battle is over already.</summary>
        GameFinished,
        AudienceFull,
        Fatal,

        /// <summary>No network while the end of the battle waits for it.</summary>
        OffLine,
        UnknownRoomAudience,
        UnknownRoomPlayer,
    }

    public ErrorType Error { get; set; }
}
