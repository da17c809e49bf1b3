/*
 * Damages, removes or replaces the server's files between two sessions and checks that the player
 * comes back with the same id and, where a copy has it, the same name. Work passed to Restart is
 * done while the server is down, after the session's end has copied the database. The next start
 * then chooses among server.db, server.db.copy and server.db.older. A login that brings one
 * message tells the player that his database had to be replaced; no message means that nothing was
 * lost. Helpers at the end flip bits, imitate a killed game and wait for files that are written in
 * the background.
 */
using System.Text;
using Microsoft.Data.Sqlite;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using static SQLitePCL.raw;

namespace Qel.Server.Tests;

/// <summary>The player's game survives what happens to files and clocks.</summary>
public sealed class RestartTests : IAsyncLifetime
{
    /// <summary>
    /// xUnit makes a new instance for each case, so each has its own server and folder, and damage
    /// from one case can't reach the next.
    /// </summary>
    private readonly World _world = new();

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    /// <summary>
    /// No file is called "nothing", and File.Delete passes over a missing file, so the first case
    /// is a plain restart to compare the others with.
    /// </summary>
    [Theory]
    [InlineData("nothing")]
    [InlineData("server.db", true)]
    [InlineData("server.db", false)]
    [InlineData("server.db", false, true)]
    [InlineData("server.db.copy", true)]
    [InlineData("certificate.pfx", true)]
    [InlineData("certificate.pfx", false)]
    [InlineData("certificate.pem", false)]
    public async Task A_damaged_or_missing_file_costs_nobody_the_account(string file, bool isDamaged = false, bool isEmpty = false)
    {
        var device = await Device.Enter(_world);
        await _world.Restart(); // copies the database
        var path = Path.Combine(_world.Options.DataFolder, file);
        await _world.Restart(() =>
        {
            // Of each 100 bytes the first 50 stay and the other 50 are inverted, so the file keeps
            // its size and its beginning.
            if (isDamaged)
                File.WriteAllBytes(path, [.. File.ReadAllBytes(path).Select((value, place) => place % 100 < 50 ? value : (byte)~value)]);
            else if (isEmpty)
                File.WriteAllBytes(path, []);
            else
                File.Delete(path);
        });

        var former = device.UserId;
        // Only the loss of server.db itself is told to the player. The copy and the certificates
        // are replaced without a word.
        Assert.Equal(file == "server.db" ? 1 : 0, (await device.LogIn()).Messages!.Length);
        Assert.Equal(former, device.UserId);
    }

    /// <summary>
    /// In the second case the newer copy is damaged too, so only the older one can help. That is
    /// why the name is set before two restarts.
    /// </summary>
    [Theory]
    [InlineData(false, "server.db")]
    [InlineData(false, "server.db", "server.db.copy")]
    [InlineData(true, "server.db")]
    public async Task One_flipped_bit_takes_the_player_back_to_the_last_copy(bool isOfFormerVersion, params string[] files)
    {
        var device = await Device.Enter(_world);
        await SetName(device, "Alice");
        await _world.Restart();
        await _world.Restart(); // two copies have her now
        // The packed record is what FlipBit looks for in the files, so it is loaded after the name
        // was set.
        var (player, damaged) = (_world.Host.Server.Players.Load(device.UserId).User, new List<string>());
        // Without this table the file is like one from a former version, and the flipped bit must
        // be noticed all the same.
        if (isOfFormerVersion)
            _world.Host.Server.Store.Run("DROP TABLE sealed");
        var log = Path.Combine(_world.Options.DataFolder, "server.db-wal");
        await _world.Restart(() =>
        {
            File.WriteAllText(log, "What a crash has left.");
            damaged.AddRange(files.Select(file => FlipBit(file, Records.Pack(player))));
        });

        var former = device.UserId;
        Assert.Single((await device.LogIn()).Messages!);
        Assert.Equal((former, "Alice"), (device.UserId, (await device.Fetch()).DisplayData!.UserName));
        // Each list of files begins with server.db, so damaged[0] is its content after the flip.
        // The damaged file must be kept byte for byte, and its log beside it under a matching
        // name.
        Assert.Equal(damaged[0], Convert.ToHexString(File.ReadAllBytes(Path.Combine(_world.Options.DataFolder, "server.db.damaged"))));
        Assert.Equal("What a crash has left.", File.ReadAllText(log.Replace("-wal", ".damaged-wal", StringComparison.Ordinal)));
        Assert.NotEmpty(_world.Faults);

        // The message comes once: the mended database is sound at the next start.
        await _world.Restart();
        Assert.Empty((await device.LogIn()).Messages!);
    }

    /// <summary>SQLite's own check passes over many of these places, and some only fail when something is written.</summary>
    [Theory]
    [InlineData("SQLite format", 18)] // a format that can only be read
    [InlineData("SQLite format", 47)] // one that nobody knows
    [InlineData("state BLOB NOT NULL", 1)] // a column has another name
    [InlineData("account", 0)] // its id, in the table, the index and the seal
    [InlineData("account", -1)] // what stands before it there, such as the name of the sealed table
    public async Task One_flipped_bit_elsewhere_keeps_nobody_out(string text, int place)
    {
        var device = await Device.Enter(_world);
        await device.Fetch(); // makes the last tables
        await _world.Restart(); // copies the database
        await _world.Restart();
        var (player, path) = (device.UserId, Path.Combine(_world.Options.DataFolder, "server.db"));
        var former = Encoding.ASCII.GetBytes(text == "account" ? device.AccountId! : text);
        // Each round flips one bit at the next place where the text stands, then logs in, writes
        // and restarts. The new name in each round shows that the database can be written again
        // and that what is read later isn't from an earlier round.
        var found = 0;
        for (var from = 0; from >= 0; found++)
        {
            await _world.Restart(() => from = Flip(from));
            await device.LogIn();
            Assert.Equal(player, device.UserId);
            await SetName(device, $"Alice{found}");
            await _world.Restart();
            Assert.Empty((await device.LogIn()).Messages!);
            Assert.Equal($"Alice{found}", (await device.Fetch()).DisplayData!.UserName);
        }

        // The last round finds no place but is counted too. Two therefore means one place was
        // found; with none the count would be 1 and the test would fail.
        Assert.InRange(found, 2, 20);

        // Where to go on; less than 0 after the last place.
        int Flip(int from)
        {
            var bytes = File.ReadAllBytes(path);
            // The index counts from the start of the slice, so from is added back below. Going on
            // one byte after the match keeps the same place from being found twice.
            var next = bytes.AsSpan(from).IndexOf(former);
            if (next < 0)
                return -1;

            bytes[from + next + place] ^= 4;
            File.WriteAllBytes(path, bytes);
            return from + next + 1;
        }
    }

    /// <summary>The first copy that has a new player is made when the first session ends.</summary>
    [Theory]
    [InlineData(false, "Alice")]
    [InlineData(true, "Alice")]
    [InlineData(false, null)]
    [InlineData(true, null)]
    public async Task Damage_after_the_first_session_costs_only_those_whom_no_copy_has(bool isWholeFile, string? name)
    {
        var device = await Device.Enter(_world);
        await SetName(device, "Alice");
        // Loaded before the restart, because FlipBit needs the record as the file holds it.
        var player = _world.Host.Server.Players.Load(device.UserId).User;
        await _world.Restart(() =>
        {
            FlipBit("server.db", Records.Pack(player));
            if (isWholeFile)
                File.WriteAllText(Path.Combine(_world.Options.DataFolder, "server.db"), "This was a database.");
            // Without the copy no file has the player any more. The login still works, but for a
            // player without a name.
            if (name is null)
                File.Delete(Path.Combine(_world.Options.DataFolder, "server.db.copy"));
        });
        Assert.Single((await device.LogIn()).Messages!);
        Assert.Equal(name, (await device.Fetch()).DisplayData!.UserName);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(true, "server.db-wal")]
    [InlineData(true, "server.db", "server.db-wal")]
    [InlineData(false, "server.db-wal")]
    public async Task A_killed_game_keeps_the_player(bool isFirstSession, params string[] damaged)
    {
        var device = await Device.Enter(_world);
        if (!isFirstSession)
        {
            await _world.Restart();
            await device.LogIn();
        }

        var created = (await device.LogIn()).CreateTs;
        // The copy must have the player before he gets his name. It then knows his account but not
        // "Alice", which tells below which file was used.
        await Until(() => Holds("server.db.copy", device.AccountId!));
        await SetName(device, "Alice");
        var folder = _world.Options.DataFolder;
        // Once the log is empty, server.db alone holds everything. Ruining the log then costs
        // nothing.
        await Until(() => Holds("server.db", "Alice") && new FileInfo(Path.Combine(folder, "server.db-wal")).Length == 0);
        // A later session's first copy may be on its way.
        var files = isFirstSession
            ? Directory.GetFiles(folder, "server.db*") : [Path.Combine(folder, "server.db"), Path.Combine(folder, "server.db-wal")];
        // Read while the server runs, as a kill would leave them. Restart ends the session in good
        // order and may write more, so its files are deleted and these put back.
        var killed = files.ToDictionary(file => file, File.ReadAllBytes);
        await _world.Restart(() =>
        {
            Array.ForEach(Directory.GetFiles(folder, "server.db*"), File.Delete);
            foreach (var (file, content) in killed)
                File.WriteAllBytes(file, content);
            Array.ForEach(damaged, file => File.WriteAllText(Path.Combine(folder, file), "This was a database."));
        });

        // The parts of a tuple are evaluated from left to right, so the id is read before the
        // login that could change it.
        var (former, isFileLost, login) = (device.UserId, damaged.Contains("server.db"), await device.LogIn());
        // With server.db lost the copy takes over: one message and no name, but the same id and
        // the same time of creation. In the other cases the name is there and no message comes.
        Assert.Equal((isFileLost ? 1 : 0, created), (login.Messages!.Length, login.CreateTs));
        var name = (await device.Fetch()).DisplayData!.UserName;
        Assert.Equal((former, isFileLost ? null : "Alice"), (device.UserId, name));
    }

    /// <summary>What a game leaves that is killed while its database has no log yet.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_half_written_file_is_taken_back(bool wasEmpty)
    {
        var device = await Device.Enter(_world);
        await SetName(device, "Alice");
        await _world.Restart(() =>
        {
            var path = Path.Combine(_world.Options.DataFolder, "server.db");
            if (wasEmpty)
                File.WriteAllBytes(path, []);
            // The journal takes the file back to what it was before the transaction. For the
            // emptied file that is nothing at all.
            BreakOffWriting(path);
        });

        var former = device.UserId;
        Assert.Equal(wasEmpty ? 1 : 0, (await device.LogIn()).Messages!.Length); // an empty one gives way to the copy
        Assert.Equal((former, "Alice"), (device.UserId, (await device.Fetch()).DisplayData!.UserName));
    }

    [Theory]
    [InlineData("icture BLOB", 128)] // a column has another name
    [InlineData("layer_addedplayerCREATE TRIGGER", 32)] // SQLite's list has another one for a trigger than the trigger itself
    public async Task A_copy_with_damaged_tables_gives_way_to_the_older_one(string text, byte bit)
    {
        var device = await Device.Enter(_world);
        await SetName(device, "Alice");
        // After this restart and the next, the copy and the older one both have Alice, so one of
        // them can be spoilt.
        await _world.Restart();
        await _world.Restart(() =>
        {
            File.WriteAllText(Path.Combine(_world.Options.DataFolder, "server.db"), "This was a database.");
            var copy = Path.Combine(_world.Options.DataFolder, "server.db.copy");
            var bytes = File.ReadAllBytes(copy);
            // If the text weren't in the file the index would be -1 and this would throw, so the
            // test can't pass without any damage. In the second case bit 32 turns the first l into
            // L in one place only.
            bytes[bytes.AsSpan().IndexOf(Encoding.ASCII.GetBytes(text))] ^= bit;
            File.WriteAllBytes(copy, bytes);
        });
        Assert.Single((await device.LogIn()).Messages!);
        Assert.Equal("Alice", (await device.Fetch()).DisplayData!.UserName);

        // The database taken from the older copy must also accept new data and keep it over a
        // restart.
        await SetName(device, "Bob");
        await _world.Restart();
        Assert.Empty((await device.LogIn()).Messages!);
        Assert.Equal("Bob", (await device.Fetch()).DisplayData!.UserName);
    }

    [Theory]
    [InlineData("server.db", "server.db.copy")]
    [InlineData("server.db.copy", "server.db")]
    public async Task The_older_copy_is_enough(string empty, string missing)
    {
        var device = await Device.Enter(_world);
        await SetName(device, "Alice");
        await _world.Restart();
        // One of the two newer files is empty and the other is gone, so only server.db.older still
        // has the player.
        await _world.Restart(() =>
        {
            File.WriteAllBytes(Path.Combine(_world.Options.DataFolder, empty), []);
            File.Delete(Path.Combine(_world.Options.DataFolder, missing));
        });
        Assert.Single((await device.LogIn()).Messages!);
        Assert.Equal("Alice", (await device.Fetch()).DisplayData!.UserName);
    }

    [Fact]
    public async Task What_was_damaged_last_and_before_is_kept()
    {
        var path = Path.Combine(_world.Options.DataFolder, "server.db");
        // A log without its database. It must not be kept beside the files that are damaged later.
        await _world.Restart(() =>
        {
            File.Delete(path);
            File.WriteAllText($"{path}-wal", "The log of a file that was lost.");
        });
        foreach (var damage in new[] { "first", "second", "third" })
        {
            await _world.Restart(() => File.WriteAllText(path, damage));
            Assert.False(File.Exists($"{path}.damaged-wal")); // it would pass for this one's
        }

        // Each new damaged file moves the former one to .older. After three rounds the first is
        // gone, which keeps the number of these files limited.
        Assert.Equal(("third", "second"), (File.ReadAllText($"{path}.damaged"), File.ReadAllText($"{path}.damaged.older")));
    }

    [Fact]
    public void Half_a_copy_leaves_the_disk_its_room()
    {
        var path = Path.Combine(_world.Options.DataFolder, "other.db");
        string[] halves = [$"{path}.next", $"{path}.next-journal"];
        foreach (var file in halves.Append(path))
            File.WriteAllText(file, "What a killed game has left.");
        // The file at path is no database, so Open has to mend it and reports that through this
        // callback. The check inside runs at that moment.
        var strict = new CopiedDatabase(path, _ => Assert.DoesNotContain(halves, File.Exists)); // they are gone before it is mended
        var database = new CopiedDatabase(path, _ => { });
        using (var connection = strict.Open())
        {
            // The copy can't take its final name because a directory has it. Copy must clear away
            // its half without throwing, as an exception here would fail the test.
            Directory.CreateDirectory($"{path}.copy"); // in the way of the last step; a full disk has the same effect
            database.Copy(connection);
        }

        Assert.DoesNotContain(halves, File.Exists);
        File.WriteAllText(path, "This was a database.");
        // Now mending is what can't finish. Open may throw, but it must leave no halves either.
        Directory.CreateDirectory($"{path}.mended");
        Assert.NotNull(Record.Exception(database.Open));
        Assert.DoesNotContain(halves, File.Exists);
    }

    /// <summary>If his record is damaged, the one that takes its place may be from before he paid.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Goods_of_a_purchase_come_once_whether_the_copy_has_them(bool hasThem)
    {
        var device = await Device.Enter(_world);
        await _world.Restart();
        await device.LogIn();
        var path = Path.Combine(_world.Options.DataFolder, "server.db");
        // The copy as it was before the purchase, kept to be put back later.
        var copy = File.ReadAllBytes($"{path}.copy");
        var order = new Purchase("order", device.UserId, "zuv.crystal.0060", 160, _world.Options.Now);
        InTurn(server => server.Orders.Add(order));
        Assert.Single((await Redeem()).GetItemList!);
        InTurn(server => server.Orders.Finish(order.Id, device.UserId));
        if (hasThem)
            await _world.Restart();
        // With a wrong digest the player's record counts as damaged at the next start and is
        // replaced from a copy.
        InTurn(server => server.Store.Run("UPDATE seal SET digest = x'00' WHERE name = 'player'"));
        // The end of the session makes a copy that has the goods already. To test a record from
        // before the purchase, both copies must be overwritten with the earlier one.
        string[] earlier = hasThem ? [] : ["copy", "older"];
        await _world.Restart(() => Array.ForEach(earlier, file => File.WriteAllBytes($"{path}.{file}", copy)));

        Assert.Single((await device.LogIn()).Messages!);
        // If the copy lacks the goods, the finished order must be open again so that they can be
        // fetched; if it has them, the order stays closed.
        Assert.Equal(hasThem ? 0 : 1, _world.Host.Server.Orders.ListOpen(device.UserId).Length);
        // The first round brings the 60 crystals where they were missing, and the second must add
        // none. In both cases the count is 60 each time.
        for (var i = 0; i < 2; i++)
        {
            await Redeem();
            Assert.Equal(60, Items.Count(await device.Fetch(), MstItemEnum.CRYSTAL));
        }

        void InTurn(Action<GameServer> work)
        {
            // Looked up at each call, because the test restarts the server in between. The lock
            // and the transaction are needed since this work doesn't arrive as a command.
            var server = _world.Host.Server;
            lock (server.Turn)
            {
                server.Store.Transact(() =>
                {
                    work(server);
                    return true;
                });
            }
        }

        Task<ProtocolCmdAppShopPurchaseAndroidResponse> Redeem()
        {
            var receipt = _world.Host.Server.Orders.Describe(order);
            return device.Ask<ProtocolCmdAppShopPurchaseAndroidResponse>(
                new ProtocolCmdAppShopPurchaseAndroidRequest { Receipt = receipt.Receipt, Sig = receipt.Signature });
        }
    }

    [Fact]
    public async Task A_sound_file_from_before_the_player_gives_way_to_the_copy_that_has_him()
    {
        var path = Path.Combine(_world.Options.DataFolder, "server.db");
        // Taken before the device enters, so it is a sound database that simply doesn't know the
        // player. No check of the file alone could find that; the copy has to be compared.
        var old = File.ReadAllBytes(path);
        var device = await Device.Enter(_world);
        await SetName(device, "Alice");
        await _world.Restart(() => File.WriteAllBytes(path, old));
        Assert.Single((await device.LogIn()).Messages!);
        Assert.Equal("Alice", (await device.Fetch()).DisplayData!.UserName);

        await _world.Restart();
        Assert.Empty((await device.LogIn()).Messages!);
    }

    [Fact]
    public async Task What_cannot_be_opened_now_is_not_thrown_away()
    {
        var device = await Device.Enter(_world);
        var obstacle = Path.Combine(_world.Options.DataFolder, "server.db-wal"); // a full disk has the same effect
        // A directory where the log should be makes opening fail, though the database itself is
        // whole. The start must fail instead of falling back to a copy, and once the obstacle is
        // gone no message may come.
        await Assert.ThrowsAsync<IOException>(() => _world.Restart(() => Directory.CreateDirectory(obstacle)));
        Directory.Delete(obstacle);
        await _world.InitializeAsync();

        var former = device.UserId;
        Assert.Empty((await device.LogIn()).Messages!);
        Assert.Equal(former, device.UserId);
    }

    /// <summary>
    /// A full disk or a failed write says nothing against what the file holds, so it must stay. The
    /// three middle cases share SQLITE_IOERR, so the extended code has to decide.
    /// </summary>
    [Theory]
    [InlineData(SQLITE_FULL, SQLITE_FULL, false)]
    [InlineData(SQLITE_IOERR, SQLITE_IOERR_WRITE, false)]
    [InlineData(SQLITE_IOERR, SQLITE_IOERR_READ, true)]
    [InlineData(SQLITE_IOERR, DatabaseFile.BadDisk, true)]
    [InlineData(SQLITE_CORRUPT, SQLITE_CORRUPT, true)]
    public void A_file_gives_way_to_its_copy_if_it_cannot_be_read_again(int code, int extendedCode, bool isDamage) =>
        Assert.Equal(isDamage, DatabaseFile.IsDamage(new SqliteException("", code, extendedCode)));

    [Theory]
    [InlineData("key")]
    [InlineData("columns")]
    public async Task A_damaged_note_about_the_seals_costs_nothing(string column)
    {
        var device = await Device.Enter(_world);
        // Only the note in sealed is spoilt, not the player's record, so nothing may be replaced
        // and no message may come.
        _world.Host.Server.Store.Run($"UPDATE sealed SET {column} = 'idd' WHERE name = 'player'");
        await _world.Restart();
        var former = device.UserId;
        Assert.Empty((await device.LogIn()).Messages!);
        Assert.Equal(former, device.UserId);
    }

    [Fact]
    public async Task Without_any_database_the_player_begins_anew()
    {
        var device = await Device.Enter(_world);
        await _world.Restart(() =>
        {
            // The pattern also covers the log and the copies, so there is nothing to go back to.
            foreach (var file in Directory.GetFiles(_world.Options.DataFolder, "server.db*"))
                File.WriteAllText(file, "This was a database.");
        });

        var login = await device.LogIn();
        Assert.Equal(1, login.ResCode);
        Assert.Single(login.Messages!);
        // A second login shows that the new account was kept.
        Assert.Equal(1, (await device.LogIn()).ResCode);
    }

    [Fact]
    public async Task A_battle_that_cannot_be_taken_up_again_keeps_nobody_out()
    {
        // A battle whose bytes can't be read. The first start reports it and removes the row, so
        // the second adds no further fault.
        _world.Host.Server.Store.Run("INSERT INTO underway VALUES (1, x'01', x'01')");
        await _world.Restart();
        Assert.Single(_world.Faults);
        await _world.Restart();
        Assert.Single(_world.Faults);
    }

    [Fact]
    public async Task Nor_does_one_that_cannot_even_be_deleted()
    {
        _world.Host.Server.Store.Run("INSERT INTO underway VALUES (1, x'01', x'01')");
        // The trigger makes each DELETE on this table fail, so the row can't be cleared away. That
        // must be reported, but a new player still gets in.
        _world.Host.Server.Store.Run(
            "CREATE TRIGGER obstacle BEFORE DELETE ON underway BEGIN SELECT RAISE(FAIL, 'The disk is full.'); END");
        await _world.Restart();
        Assert.Contains(_world.Faults, fault => fault.Contains("The disk is full.", StringComparison.Ordinal));
        await Device.Enter(_world);
    }

    [Fact]
    public async Task A_clock_set_back_a_day_changes_nothing()
    {
        var device = await Device.Enter(_world);
        await _world.Restart(() => _world.Options = _world.Options with { Ahead = TimeSpan.FromDays(-1) });
        var former = device.UserId;
        await device.LogIn();
        Assert.Equal(former, (await device.Fetch())?.DisplayData?.UserId);
        Assert.Empty(_world.Faults);
    }

    [Fact]
    public async Task A_second_server_is_told_that_the_folder_is_taken() =>
        await Assert.ThrowsAsync<DataFolderInUseException>(() => ServerHost.StartAsync(_world.Options));

    /// <summary>
    /// Checks the answer too, so that a name which was not accepted fails here and not in a later
    /// comparison.
    /// </summary>
    private static async Task SetName(Device device, string name) =>
        Assert.Equal(1, (await device.Ask<ProtocolCmdAppSetUserNameResponse>(
            new ProtocolCmdAppSetUserNameRequest { Name = name })).ResCode);

    /// <summary>Waits for what is written beside the commands.</summary>
    private static async Task Until(Func<bool> isWritten)
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromMinutes(2));
        // Task.Delay throws once the two minutes are over, so a file that is never written fails
        // the test instead of blocking it.
        while (!isWritten())
            await Task.Delay(50, patience.Token);
    }

    /// <summary>
    /// Looks at the raw bytes, without opening the database and so without touching its log or
    /// locks. A missing file holds nothing.
    /// </summary>
    private bool Holds(string file, string text) =>
        Path.Combine(_world.Options.DataFolder, file) is var path
        && File.Exists(path)
        && File.ReadAllBytes(path).AsSpan().IndexOf(Encoding.ASCII.GetBytes(text)) >= 0;

    /// <summary>Leaves the file and its journal as they are in the middle of a transaction.</summary>
    private static void BreakOffWriting(string path)
    {
        string[] parts = [path, $"{path}-journal"];
        using (var connection = new SqliteConnection($"Data Source={path};Pooling=False"))
        {
            connection.Open();
            // In this mode SQLite keeps the former pages in a -journal file, which is the second
            // part to be saved.
            connection.Run("PRAGMA journal_mode = DELETE");
            connection.Run("PRAGMA cache_size = 1"); // else all would wait for the end
            // There is no COMMIT. The 100 blobs of 3000 bytes are far more than the cache holds,
            // so pages reach the file while the transaction is still open.
            connection.Run("""
                BEGIN;
                CREATE TABLE half (written BLOB);
                WITH number (i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM number WHERE i < 100) INSERT INTO half SELECT randomblob(3000) FROM number
                """);
            // Copied while the connection is open, because closing it rolls the transaction back
            // and removes the journal. The copies take their places only afterwards.
            Array.ForEach(parts, part => File.Copy(part, $"{part}.killed"));
        }

        Array.ForEach(parts, part => File.Move($"{part}.killed", part, overwrite: true));
    }

    /// <summary>Wherever the file has the beginning of a record. Gives what the file holds then.</summary>
    private string FlipBit(string file, byte[] record)
    {
        var path = Path.Combine(_world.Options.DataFolder, file);
        var bytes = File.ReadAllBytes(path);
        // The first place from 100 to 199 where a flipped bit makes the record unreadable. It has
        // to lie within the 200 bytes searched for below, which also means the record can't be
        // shorter than that.
        var weak = Enumerable.Range(100, 100).First(place => !IsReadableWithout(place));
        var places = 0;
        // Only the beginning is compared, since SQLite may spread the rest of a long record over
        // other pages. The file can hold the record more than once, and each one is damaged.
        for (int next, from = 0; (next = bytes.AsSpan(from).IndexOf(record.AsSpan(0, 200))) >= 0; from += next + 1, places++)
            bytes[from + next + weak] ^= 4;
        // Without a match nothing would be damaged and the tests would prove nothing.
        Assert.NotEqual(0, places);
        File.WriteAllBytes(path, bytes);
        return Convert.ToHexString(bytes);

        // Not every bit matters.
        bool IsReadableWithout(int place)
        {
            // Works on its own array, so the record that is searched for stays as it was.
            byte[] broken = [.. record];
            broken[place] ^= 4;
            return StoredPlayers.CanRead(broken, Records.Pack(new PlayerState()));
        }
    }

    [Fact]
    public async Task Others_are_kept_out_of_a_folder_that_was_open_to_them()
    {
        // Windows has no such file modes.
        if (OperatingSystem.IsWindows())
            return;

        const UnixFileMode Owner = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        const UnixFileMode Others = UnixFileMode.GroupRead | UnixFileMode.OtherRead | UnixFileMode.GroupExecute | UnixFileMode.OtherExecute;
        var folder = _world.Options.DataFolder;
        File.SetUnixFileMode(folder, Owner | UnixFileMode.UserExecute | Others);
        foreach (var file in Directory.GetFiles(folder))
            File.SetUnixFileMode(file, Owner | Others);
        await _world.Restart();
        await Device.Enter(_world); // writes
        Check(folder);
        // The second check runs while the server is down, so it also covers the files that the end
        // of a session leaves.
        await _world.Restart(() => Check(folder));

        static void Check(string folder)
        {
            if (OperatingSystem.IsWindows())
                return;

            Assert.Equal(Owner | UnixFileMode.UserExecute, File.GetUnixFileMode(folder));
            // The file's name is part of the comparison so that a failure tells which file is open
            // to others.
            foreach (var file in Directory.GetFiles(folder))
                Assert.Equal((file, Owner), (file, File.GetUnixFileMode(file)));
        }
    }
}
