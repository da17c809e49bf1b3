using Microsoft.Data.Sqlite;

namespace Qel.Server;

/// <summary>
/// Takes what the database's log holds into its file, as it would be lost with the log. This waits for the disk, so it has a
/// connection of its own, and commands go on meanwhile.
/// </summary>
internal sealed class Checkpoints : IDisposable
{
    private readonly SqliteConnection _connection;
    private readonly PeriodicTimer _timer = new(TimeSpan.FromSeconds(1));
    private readonly Task _running;

    public Checkpoints(SqliteConnection connection)
    {
        _connection = connection;
        _running = Task.Run(RunNowAndThen);
    }

    /// <summary>Writes nothing if there is nothing new.</summary>
    public void Run()
    {
        try
        {
            lock (_connection)
                _connection.Run("PRAGMA wal_checkpoint");
        }
        catch (SqliteException)
        {
            // What a full disk doesn't take stays in the log.
        }
    }

    public void Dispose()
    {
        _timer.Dispose();
        _running.Wait();
        _connection.Dispose();
    }

    private async Task RunNowAndThen()
    {
        while (await _timer.WaitForNextTickAsync())
            Run();
    }
}
