using Qel.Client.App;
using Qel.Client.Native;

namespace Qel.Client.Tests;

public sealed class SettingsFileTests : World, IDisposable
{
    private readonly string _path = Path.Combine(Directory.CreateTempSubdirectory("zuv-").FullName, "New", "Config");

    public SettingsFileTests() => (Serializer.Cryptor, Serializer.Validator) = (new OvCryptor(), new DefaultValidator());

    void IDisposable.Dispose()
    {
        Dispose();
        (Serializer.Cryptor, Serializer.Validator) = (null, null);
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
        File.Delete(_path + ".save");
        prefs.SetInt("On", 1);
        Assert.False(prefs.Dirty);
        prefs.Save();
        Assert.False(File.Exists(_path + ".save"));

        prefs.DeleteFloatKey("Volume");
        prefs.Save();
        var read = new QelPrefs(_path);
        Assert.Equal((true, 0.1f, "ひなた"), (read.GetBool("On"), read.GetFloat("Volume", 0.1f), read.GetString("Name")));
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
        File.WriteAllText(folder, "in the way");
        ExpectLog("already exists");
        prefs.Save();
        Assert.True(prefs.Dirty);
        File.Delete(folder);
        prefs.Save();
        Assert.Equal((false, 3), (prefs.Dirty, new QelPrefs(_path).GetInt("Coins")));
    }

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
        prefs.SetInt("Coins", 3);
        prefs.Save();
        Assert.Equal(3, new QelPrefs(_path).GetInt("Coins"));
    }

    [Theory]
    [InlineData(true, ".json")]
    [InlineData(false, ".save")]
    public void A_slot_saves_and_loads_beside_the_game(bool isJson, string extension)
    {
        var slot = new Savedata<string[]> { Path = _path + ".bin", IsJson = isJson };
        Run(slot.LoadAsync());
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

    private static void Run(System.Collections.IEnumerator routine) => StepUntil(() => !routine.MoveNext());
}
