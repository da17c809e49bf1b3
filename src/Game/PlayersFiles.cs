using Qel.Client;
using Qel.Engine;
using Qel.Server;

namespace Qel.Game;

/// <summary>
/// Settings and accounts belong to one game at a time, on whatever server it plays. Another game that is opened meanwhile
/// reads them, to say so in the player's language, and writes nothing.
/// </summary>
internal static class PlayersFiles
{
    private const int Attempts = 10;
    private const int BetweenAttempts = 100; // milliseconds

    private static IDisposable? _lock;

    /// <summary>Another game has them.</summary>
    public static DataFolderInUseException? Refusal { get; private set; }

    /// <summary>Takes them until the program ends. One that is just closing gets a moment to finish.</summary>
    public static void Take()
    {
        for (var attempts = 1; _lock is null; attempts++)
        {
            try
            {
                _lock = FolderLock.Take(Directory.CreateDirectory(Folders.Data).FullName);
            }
            catch (DataFolderInUseException e) when (attempts == Attempts)
            {
                (Refusal, FileUtil.IsReadOnly) = (e, true);
                return;
            }
            catch (DataFolderInUseException)
            {
                Thread.Sleep(BetweenAttempts);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warn($"The player's files can't be kept for this game alone: {e.Message}");
                return;
            }
        }
    }
}
