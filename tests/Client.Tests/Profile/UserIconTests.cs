/*
 * Follows uploaded pictures from the server's store through UserIconManager to rows on the screen
 * and files on the disk. Upload puts a picture straight into the server and returns its address;
 * Ask and Load request it from the manager. Fetched counts the downloads in the wire's log, which
 * tells whether a picture came from the server or from the cache. Restart replaces the manager by
 * a new one, which then has only the files to start from.
 */
using Qel.Client.App;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Shared.Rules;

namespace Qel.Client.Tests.Profile;

/// <summary>Pictures that players have uploaded, from the server to the screen and into the cache.</summary>
public sealed class UserIconTests : HomeWorld
{
    private const int Players = 30;

    /// <summary>
    /// Four bytes a pixel; the cast wraps at 256, so the values keep changing over the whole
    /// picture.
    /// </summary>
    private static readonly byte[] _file = Pictures.EncodePng(new(
        PlayerPicture.Side, PlayerPicture.Side,
        [.. Enumerable.Range(0, PlayerPicture.Side * PlayerPicture.Side * 4).Select(i => (byte)(i * 7))]));

    private static string Folder => Path.Combine(Folders.Data, "UserIconImage");

    /// <summary>
    /// A stored picture is still good if the name is the same and its version is equal or higher: 6
    /// serves for 5, but 4 doesn't. Without a name or a proper version nothing can be compared, so
    /// even equal addresses count as old.
    /// </summary>
    [Theory]
    [InlineData("a.png?v=5", "a.png?v=5", false)]
    [InlineData("a.png?v=6", "a.png?v=5", false)]
    [InlineData("a.png?v=4", "a.png?v=5", true)]
    [InlineData("b.png?v=5", "a.png?v=5", true)]
    [InlineData("a.png", "a.png", true)]
    [InlineData("=5", "=5", true)]
    [InlineData("a=x", "a=x", true)]
    [InlineData("a=-1", "a=-1", true)]
    [InlineData(null, "a=1", true)]
    public void Addresses_tell_whether_a_picture_is_old(string? stored, string wanted, bool isStale) =>
        Assert.Equal(isStale, UserIconManager.compareURL(stored, wanted));

    [Fact]
    public void Every_player_gets_his_picture_whatever_scene_comes()
    {
        var addresses = Enumerable.Range(1, Players).Select(player => Upload(player)).ToArray();
        var came = new Dictionary<long, int>();
        for (var round = 0; round < 3; round++)
        {
            foreach (var (index, address) in addresses.Index())
            {
                var player = index + 1;
                // A callback without a picture or hash adds 0, so the wait below would never see
                // three for that player.
                Ask(player, address, (picture, hash) =>
                    came[player] = came.GetValueOrDefault(player) + (picture is not null && hash is not null ? 1 : 0));
            }
            // The scene changes while pictures are still under way; their callbacks must come all
            // the same.
            Scenes.Load(SceneNames.Title);
            Step();
        }

        StepUntil(() => came.Count == Players && came.Values.All(times => times == 3));
        // Thirty players asked three times make 90 requests to the manager, but each picture may
        // be downloaded only once.
        Assert.Equal(Players, Fetched);
    }

    [Fact]
    public void A_row_shows_its_player_and_not_the_one_before()
    {
        var (row, address) = (new Image(), Upload(1));
        UserIconManager.Instance.Show(row, new() { UserId = 1, IconId = 1, ImageUrl = address });
        // The row is given to another player before the first one's picture has come. When that
        // arrives late, it must not replace what the row shows now.
        UserIconManager.Instance.Show(row, new() { UserId = 2, IconId = 10001 });
        var shown = row.Sprite;
        Load(address); // pictures of a player come one after the other
        Assert.NotNull(shown);
        Assert.Same(shown, row.Sprite);
    }

    [Fact]
    public void Kept_pictures_come_from_the_disk_unless_they_are_damaged()
    {
        var address = Upload(1);
        Load(address);
        var files = StepUntilKept();
        Restart();
        Load(address);
        // The count is still 1, so the second Load was served from the disk.
        Assert.Equal(1, Fetched);

        // One file is the picture and the other the index. Damage to either must lead to exactly
        // one new download, not to an error or a wrong picture.
        foreach (var file in files)
        {
            // The damage has to come between the two managers: earlier, the old one could write
            // over it, and later, the new one might already have read the file.
            Restart(() =>
            {
                var bytes = File.ReadAllBytes(file);
                bytes[bytes.Length / 2] ^= 0x55;
                File.WriteAllBytes(file, bytes);
            });
            var fetched = Fetched;
            Load(address);
            Assert.Equal(fetched + 1, Fetched);
            // The next round damages the other file, so both must be whole again by then.
            StepUntilKept();
        }

        Load(Upload(1)); // a new one
        Run(UserIconManager.Instance.reqUserDataAllDelete());
        Assert.Single(Directory.GetFiles(Folder)); // the index, without any
    }

    /// <summary>A crash may come at any time.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Pictures_of_rows_are_kept_while_the_game_runs(bool isSlot)
    {
        // Starts without pictures, so the files found at the end come from this test. Unlike in
        // Load, nobody asks for the index to be saved here, and the manager isn't ended: it must
        // write by itself.
        Run(UserIconManager.Instance.reqUserDataAllDelete());
        var (row, address) = (new Image(), Upload(1));
        if (isSlot)
            UIUtil.SetUserImage(row, 1, address, 1, new());
        else
            UserIconManager.Instance.Show(row, new() { UserId = 1, IconId = 1, ImageUrl = address });
        Assert.NotEmpty(StepUntilKept());
    }

    /// <summary>
    /// For a stranger whose pictures aren't wanted, the callback brings no hash, and the manager
    /// sets the IconId of the request itself to 10001. The player's own picture comes regardless of
    /// the setting.
    /// </summary>
    [Theory]
    [InlineData(2, true, true)]
    [InlineData(2, false, false)]
    [InlineData(0, false, true)] // his own
    public void Players_may_not_want_to_see_what_others_have_uploaded(int player, bool isWanted, bool isShown)
    {
        GameSetting.EnableUserSettingIcon = isWanted;
        var id = player == 0 ? Data.User!.DisplayData!.UserId : player;
        var (address, isDone, hash) = (Upload(id), false, (string?)null);
        var asked = new UserIconManager.UserIconLoadData { UserId = id, IconId = 1, ImageUrl = address };
        UserIconManager.Instance.GetUserIcon(asked, (picture, digest) => (isDone, hash) = (picture is not null, digest));
        // A picture comes in each case, also when it is only the standard icon, so this wait ends
        // for all of them.
        StepUntil(() => isDone);
        // The setting is static, so it is put back before the check that may fail.
        GameSetting.EnableUserSettingIcon = true;
        Assert.Equal((isShown, isShown ? 1 : 10001), (hash is not null, asked.IconId));
    }

    [Fact]
    public void Damaged_pictures_are_no_pictures()
    {
        var dice = new Random(5);
        Assert.NotNull(PlayerPicture.Decode(_file));
        for (var i = 0; i < 300; i++)
        {
            // About one file in three is cut short, even down to nothing. The others are copied,
            // as the damage below must not reach _file.
            var file = dice.Next(3) == 0 ? _file[..dice.Next(_file.Length)] : [.. _file];
            // Half of the hits fall within the first 60 bytes, so that the start of the file is
            // damaged often. The mask is never 0, which would change nothing.
            for (var damage = 0; damage < 3 && file.Length > 0; damage++)
                file[dice.Next(Math.Min(file.Length, dice.Next(2) == 0 ? 60 : file.Length))] ^= (byte)dice.Next(1, 256);
            // Damaged files may still decode, but then to the full size. Otherwise the answer must
            // be null and not an exception.
            if (PlayerPicture.Decode(file) is { } pixels)
                Assert.Equal(PlayerPicture.Side * PlayerPicture.Side * 4, pixels.Length);
        }
    }

    private int Fetched => Wire.Log.Count(path => path.StartsWith("/icons/", StringComparison.Ordinal));

    private static void Ask(long player, string address, Action<Sprite?, string?> callback) =>
        UserIconManager.Instance.GetUserIcon(new() { UserId = player, IconId = 1, ImageUrl = address }, callback);

    /// <summary>
    /// Asks for player 1, so the address has to be his. Saving the index afterwards lets a
    /// following Restart find the picture.
    /// </summary>
    private static void Load(string address)
    {
        var isDone = false;
        Ask(1, address, (picture, hash) => isDone = picture is not null && hash == UserIconManager.calcHash(_file));
        StepUntil(() => isDone);
        UserIconManager.Instance.SaveIconCtrlData();
    }

    /// <summary>The files of the picture and of the index, when both are there.</summary>
    private static string[] StepUntilKept()
    {
        StepUntil(() => Directory.Exists(Folder)
            && Directory.GetFiles(Folder, "*.bin") is { Length: 2 } files
            && files.All(file => new FileInfo(file).Length > 60));
        // Gives writing that is still going on time to end before the files are used.
        Step(100);
        return Directory.GetFiles(Folder, "*.bin");
    }

    /// <summary>The service of another run.</summary>
    /// <param name="meanwhile">Comes when the last run has written its files.</param>
    private static void Restart(Action? meanwhile = null)
    {
        // The old manager gets its steps to finish before anything touches the files, and the new
        // one is placed only after that.
        UserIconManager.Instance.Destroy();
        Step(2);
        meanwhile?.Invoke();
        Place(new UserIconManager());
        Step(2);
    }

    private string Upload(long player)
    {
        // The server may be at work meanwhile, so its state is touched only while holding its
        // turn.
        lock (Wire.Server.Turn)
        {
            var icons = Wire.Server.UploadedIcons;
            // Open gives the place for the upload without the leading slash that Take expects.
            Assert.True(icons.Take("/" + icons.Open(player), _file));
            var address = "";
            Wire.Server.Store.Transact(() => (address = icons.Show(player)!).Length > 0);
            return address;
        }
    }
}
