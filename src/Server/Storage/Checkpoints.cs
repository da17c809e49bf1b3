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

    /// <summary>So many milliseconds a command may keep the others out. Copies of large servers are made beside them.</summary>
    private const int LongestWait = 250;

    /// <summary>Times as long as such a copy takes, or purchases would keep the disk busy without end.</summary>
    private const int Rest = 10;

    private readonly CopiedDatabase _file;
    private readonly SqliteConnection _connection;
    private readonly PeriodicTimer _timer = new(TimeSpan.FromSeconds(1));
    private readonly Task _running;
    private bool _hasNews;

    /// <summary>Of the last copy. The first is made beside the commands, as nobody knows how long it takes.</summary>
    private long _duration = long.MaxValue;

    private long _nextCopy;
    private long _nextUrgentCopy;

    public Checkpoints(CopiedDatabase file)
    {
        (_file, _connection) = (file, file.Connect());
        _running = Task.Run(RunNowAndThen);
    }

    /// <summary>All that is committed stands in the file when this returns, and in a copy too, or soon.</summary>
    public void WriteThrough()
    {
        lock (_connection)
        {
            EmptyLog();
            if (_hasNews && _duration <= LongestWait)
                Copy();
            else if (_hasNews)
                _nextCopy = _nextUrgentCopy;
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
                if (_hasNews && Environment.TickCount64 >= _nextCopy)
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
        var start = Environment.TickCount64;
        _file.Copy(_connection);
        var end = Environment.TickCount64;
        (_hasNews, _duration) = (false, end - start);
        (_nextCopy, _nextUrgentCopy) = (end + MillisecondsBetweenCopies, end + _duration * Rest);
    }
}
