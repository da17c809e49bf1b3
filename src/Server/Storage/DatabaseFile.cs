using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Qel.Server;

/// <summary>A file of SQLite's, or what has become of one.</summary>
internal sealed class DatabaseFile(string path)
{
    /// <summary>SQLite's code for what the disk can't read. On Windows it says SQLITE_IOERR_READ.</summary>
    public const int BadDisk = SQLITE_IOERR | (33 << 8);

    /// <summary>How SQLite writes its files, and where in them that stands.</summary>
    private const int LatestFormat = 2;
    private const int PlaceOfFormat = 18;

    /// <summary>What SQLite says if it can't read or write a file. All else that it complains of is the file's fault.</summary>
    private static readonly int[] _troubleWithDisk =
        [SQLITE_PERM, SQLITE_BUSY, SQLITE_LOCKED, SQLITE_NOMEM, SQLITE_READONLY, SQLITE_IOERR, SQLITE_FULL, SQLITE_CANTOPEN];

    /// <summary>A part of the file that the disk can't read. That doesn't pass, so it counts as damage.</summary>
    private static readonly int[] _badPlaces = [SQLITE_IOERR_READ, BadDisk];

    public string Path => path;

    public bool Exists => File.Exists(path);

    /// <summary>Whether an error tells of a damaged file, not of a disk that is full or forbidden.</summary>
    public static bool IsDamage(SqliteException e) =>
        _badPlaces.Contains(e.SqliteExtendedErrorCode) || !_troubleWithDisk.Contains(e.SqliteErrorCode);

    public SqliteConnection Connect(SqliteOpenMode mode = SqliteOpenMode.ReadWriteCreate)
    {
        var source = new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, Mode = mode };
        var connection = new SqliteConnection(source.ToString());
        connection.Open();
        Seals.Prepare(connection);
        return connection;
    }

    /// <summary>Reads everything and changes nothing.</summary>
    /// <returns>Null if the file is damaged as a whole, or not there.</returns>
    public SealedRecord[]? FindBroken()
    {
        // An empty one would pass for a new database, and one of a format that is still to come can only be read.
        if (new FileInfo(path) is not { Exists: true, Length: > 0 } || ReadFormat() > LatestFormat)
            return null;

        try
        {
            using var connection = Connect(SqliteOpenMode.ReadOnly);
            return connection.List(row => row.GetString(0), "PRAGMA integrity_check") is ["ok"] && Seals.AreTablesSound(connection)
                ? Seals.FindBroken(connection)
                : null;
        }
        catch (SqliteException e) when (IsDamage(e))
        {
            return null;
        }
    }

    /// <summary>None before the first player.</summary>
    public (string Id, long Player)[] ListAccounts()
    {
        using var connection = Connect(SqliteOpenMode.ReadOnly);
        return connection.HasTable(StoredPlayers.Table)
            ? connection.List(
                row => (row.GetString(0), row.GetInt64(1)),
                "SELECT account.id, player.id FROM account JOIN player ON player.id = account.user")
            : [];
    }

    /// <summary>None that is known if the disk can't read it.</summary>
    private int ReadFormat()
    {
        using var file = File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        file.Position = PlaceOfFormat;
        try
        {
            return file.ReadByte();
        }
        catch (IOException)
        {
            return int.MaxValue;
        }
    }
}
