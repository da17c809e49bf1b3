using Microsoft.Data.Sqlite;

namespace Qel.Server;

/// <summary>
/// Takes what the database's log holds into its file, as it would be lost with the log, and copies the file now and then. Both wait
/// for the disk, so this has a connection of its own, and commands go on meanwhile.
/// </summary>
internal sealed class Checkpoints : IDisposable
{
    /// <summary>The column that tells it.</summary>
    private const int LengthOfLog = 1;

    /// <summary>A game that is killed makes no copy at its end.</summary>
    private const int MillisecondsBetweenCopies = 5 * 60 * 1000;

    /// <summary>Times as long as the last copy took. So long even what is urgent waits, or purchases would keep a large server busy.</summary>
    private const int Rest = 20;

    private readonly CopiedDatabase _file;
    private readonly SqliteConnection _connection;
    private readonly PeriodicTimer _timer = new(TimeSpan.FromSeconds(1));
    private readonly Task _running;
    private bool _hasNews;
    private bool _isUrgent;
    private long _nextCopy;
    private long _nextUrgentCopy;

    public Checkpoints(CopiedDatabase file)
    {
        (_file, _connection) = (file, file.Connect());
        _running = Task.Run(RunNowAndThen);
    }

    /// <summary>All that is committed stands in the file when this returns, and soon in a copy.</summary>
    public void WriteThrough()
    {
        lock (_connection)
        {
            EmptyLog();
            _isUrgent = _hasNews; // a copy may have come between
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
        {
            lock (_connection)
            {
                EmptyLog();
                if (_hasNews && Environment.TickCount64 >= (_isUrgent ? _nextUrgentCopy : _nextCopy))
                    Copy();
            }
        }
    }

    /// <summary>
    /// Writes nothing if there is nothing new. A log that kept its earlier pages would put them over the file's if it was damaged
    /// later. The first step waits for the disk, and leaves the second, which keeps commands out, next to nothing to do.
    /// </summary>
    private void EmptyLog()
    {
        try
        {
            if (_connection.List(row => row.GetInt32(LengthOfLog), "PRAGMA wal_checkpoint") is not [> 0])
                return;

            _hasNews = true;
            _connection.Run("PRAGMA wal_checkpoint(TRUNCATE)");
        }
        catch (SqliteException)
        {
            // What a full disk doesn't take stays in the log.
        }
    }

    private void Copy()
    {
        (_hasNews, _isUrgent) = (false, false);
        var start = Environment.TickCount64;
        _file.Copy(_connection);
        var end = Environment.TickCount64;
        (_nextCopy, _nextUrgentCopy) = (end + MillisecondsBetweenCopies, end + (end - start) * Rest);
    }
}
