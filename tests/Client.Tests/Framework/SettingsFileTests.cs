/*
 * Tests what the client keeps on disk: QelPrefs, the installation key and save slots. Each test
 * has its own temporary folder, and files are deleted, damaged or blocked there by hand to see
 * what the next load or save makes of it. Reading back goes through a new object, so that the file
 * and not the memory answers. Serializer's cryptor and validator are static and are set before and
 * cleared after each test.
 */
using Qel.Client.App;
using Qel.Client.Native;

namespace Qel.Client.Tests;

public sealed class SettingsFileTests : World, IDisposable
{
    /// <summary>
    /// The folder "New" doesn't exist yet, so whoever saves first has to create it.
    /// </summary>
    private readonly string _path = Path.Combine(Directory.CreateTempSubdirectory("zuv-").FullName, "New", "Config");

    public SettingsFileTests() => (Serializer.Cryptor, Serializer.Validator) = (new OvCryptor(), new DefaultValidator());

    /// <summary>
    /// Implemented again on this class so that the test runner's call through IDisposable arrives
    /// here; the call inside goes to the inherited Dispose, not back to this method.
    /// </summary>
    void IDisposable.Dispose()
    {
        Dispose();
        (Serializer.Cryptor, Serializer.Validator) = (null, null);
        // Two levels up from the path is the temporary folder itself, with "New" inside it.
        Directory.Delete(Path.GetDirectoryName(Path.GetDirectoryName(_path))!, recursive: true);
    }

    [Fact]
    public void Settings_are_written_when_something_has_changed()
    {
        var prefs = new QelPrefs(_path);
        prefs.SetBool("On", true);
        prefs.SetFloat("Volume", 0.5f);
        prefs.SetString("Name", "ひなた");
        prefs.Save();
        // Removed so that a needless save would show by bringing the file back.
        File.Delete(_path + ".save");
        // A bool is kept as an int, true as 1, so this changes nothing and the settings stay
        // clean.
        prefs.SetInt("On", 1);
        Assert.False(prefs.Dirty);
        prefs.Save();
        Assert.False(File.Exists(_path + ".save"));

        prefs.DeleteFloatKey("Volume");
        prefs.Save();
        var read = new QelPrefs(_path);
        Assert.Equal((true, 0.1f, "ひなた"), (read.GetBool("On"), read.GetFloat("Volume", 0.1f), read.GetString("Name")));
        // The keys are kept apart by type: "On" exists among the ints only.
        Assert.Equal((true, false), (read.HasIntKey("On"), read.HasStringKey("On")));

        read.DeleteAll();
        read.Save();
        Assert.Equal(32, new FileInfo(_path + ".save").Length); // the empty maps take 28 bytes
    }

    [Fact]
    public void Settings_that_could_not_be_written_are_written_next_time()
    {
        var prefs = new QelPrefs(_path);
        prefs.SetInt("Coins", 3);
        var folder = Path.GetDirectoryName(_path)!;
        // A file with the folder's name keeps the folder from being created, so the save fails.
        // The settings must stay dirty, or the next Save would skip them and the coins would be
        // lost.
        File.WriteAllText(folder, "in the way");
        ExpectLog("already exists");
        prefs.Save();
        Assert.True(prefs.Dirty);
        File.Delete(folder);
        prefs.Save();
        Assert.Equal((false, 3), (prefs.Dirty, new QelPrefs(_path).GetInt("Coins")));
    }

    /// <summary>
    /// From an empty file to one longer than needed; 32 is the length that a valid file without
    /// settings has, so the length alone can't tell them apart.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(32)]
    [InlineData(48)]
    public void A_damaged_file_counts_as_empty(int length)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
        File.WriteAllBytes(_path + ".save", new byte[length]);
        ExpectLog("Config.save: This is no");
        var prefs = new QelPrefs(_path);
        Assert.Equal(7, prefs.GetInt("Coins", 7));
        // Damage isn't lasting: the next save replaces the file with a good one.
        prefs.SetInt("Coins", 3);
        prefs.Save();
        Assert.Equal(3, new QelPrefs(_path).GetInt("Coins"));
    }

    [Fact]
    public void Games_that_are_opened_together_have_one_key()
    {
        var keys = new byte[8][];
        // Eight threads meet an empty folder at once, and each writes only its own slot of the
        // array. If one made a key without regard to the others, the slots would differ.
        var threads = Enumerable.Range(0, keys.Length)
            .Select(i => new Thread(() => keys[i] = InstallationKey.Load(Path.GetDirectoryName(_path)!))).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());
        Assert.All(keys, key => Assert.Equal(keys[0], key));
    }

    [Theory]
    [InlineData(null, "Installation.copy")] // one is lost
    [InlineData("", "Installation.key")] // one was cut off
    [InlineData("a key of the right length, but damaged by one sign or another...", "Installation.copy")]
    public void The_key_outlives_one_of_its_files(string? content, string file)
    {
        var folder = Path.GetDirectoryName(_path)!;
        var key = InstallationKey.Load(folder);
        file = Path.Combine(folder, file);
        File.Delete(file);
        if (content is not null)
            File.WriteAllText(file, content);
        Assert.Equal(key, InstallationKey.Load(folder));
        // The load has mended the bad file from the good one; a bare key would have only 32 bytes.
        Assert.Equal(64, new FileInfo(file).Length); // it is there twice again
    }

    [Fact]
    public void The_key_is_read_also_where_no_lock_can_be_made()
    {
        var folder = Path.GetDirectoryName(_path)!;
        var key = InstallationKey.Load(folder);
        File.Delete(Path.Combine(folder, "Installation.copy"));
        File.Delete(Path.Combine(folder, "Installation.lock"));
        // A folder in place of the lock file makes it impossible to open one. With the copy gone
        // too, the key must come from the one file that is left.
        Directory.CreateDirectory(Path.Combine(folder, "Installation.lock"));
        Assert.Equal(key, InstallationKey.Load(folder));
    }

    [Fact]
    public void A_key_without_a_digest_is_an_older_one_and_stays()
    {
        var folder = Directory.CreateDirectory(Path.GetDirectoryName(_path)!).FullName;
        var key = Enumerable.Range(0, 32).Select(i => (byte)i).ToArray();
        // Just the 32 bytes of the key with nothing to check them by; they must be accepted as
        // they are, since a new key would take the place of the old.
        File.WriteAllBytes(Path.Combine(folder, "Installation.key"), key);
        Assert.Equal(key, InstallationKey.Load(folder));
    }

    [Fact]
    public void A_key_that_cannot_be_read_is_not_replaced()
    {
        var folder = Path.GetDirectoryName(_path)!;
        var key = InstallationKey.Load(folder);
        File.Delete(Path.Combine(folder, "Installation.copy"));
        File.Move(Path.Combine(folder, "Installation.key"), Path.Combine(folder, "away"));
        // A folder with the file's name makes reading fail although something is there. That has
        // to end in an exception: a new key made here would leave everything encrypted with the
        // old one unreadable.
        Directory.CreateDirectory(Path.Combine(folder, "Installation.key"));
        Assert.Throws<IOException>(() => InstallationKey.Load(folder));
        Directory.Delete(Path.Combine(folder, "Installation.key"));
        File.Move(Path.Combine(folder, "away"), Path.Combine(folder, "Installation.key"));
        Assert.Equal(key, InstallationKey.Load(folder));
    }

    [Theory]
    [InlineData(true, ".json")]
    [InlineData(false, ".save")]
    public void A_slot_saves_and_loads_beside_the_game(bool isJson, string extension)
    {
        // The extension given here is replaced: IsJson decides between ".json" and ".save".
        var slot = new Savedata<string[]> { Path = _path + ".bin", IsJson = isJson };
        Run(slot.LoadAsync());
        // A slot that was never saved finishes with an error and without data.
        Assert.Equal((true, true, null), (slot.IsFinished, slot.IsError, slot.Data));

        Run(slot.SaveAsync(["a", "b"]));
        Assert.False(slot.IsError);
        Assert.True(File.Exists(_path + extension));

        // Another digest is no error: the owner decides.
        slot.Validation = "other";
        Run(slot.LoadAsync());
        Assert.Equal((false, false), (slot.IsError, slot.IsValid));
        Assert.Equal(["a", "b"], slot.Data!);
    }

    /// <summary>
    /// Takes one MoveNext at a time with the world stepped in between, and ignores what the routine
    /// yields.
    /// </summary>
    private static void Run(System.Collections.IEnumerator routine) => StepUntil(() => !routine.MoveNext());
}
