/*
 * Follows the client from startup to the title and on to the home scene, with a FileServer in
 * place of the content network. The constructor publishes the server's address through the static
 * Endpoints.Current, which startup turns into the settings of NetworkManager and the loaders. Each
 * test arranges preferences, tables or files first, then boots and steps the game until a scene or
 * dialog appears. Since those settings are static, disposal clears them before it stops the
 * server.
 */
using Qel.Client.App;
using Qel.Client.AssetBundle;
using Qel.Client.Game;
using Qel.Client.Master;
using Qel.Client.Network;
using Qel.Content.Kit;
using Qel.Engine;
using Qel.Shared.Master;
using Qel.Shared.Serialization;
using Qel.Shared.User;

namespace Qel.Client.Tests;

/// <summary>The way from the first scene to the one after the title.</summary>
public sealed class StartTests : World, IDisposable
{
    private readonly FileServer _server = new();

    public StartTests() => Endpoints = new(new Uri(_server.Root))
    {
        Pages = new(_server.Root + "pages/"), Icons = new(_server.Root + "icons/"), Name = "Zuv.elsewhere",
    };

    private static Endpoints? Endpoints { set => Endpoints.Current = value; get => Endpoints.Current; }

    /// <summary>
    /// Implementing the interface again makes a disposal through IDisposable land here. The plain
    /// Dispose() inside is the inherited one, so this doesn't call itself.
    /// </summary>
    void IDisposable.Dispose()
    {
        Dispose();
        Endpoints = null;
        LoadHandler.CdnRoot = null;
        LoadHandler.LoadMaster = false;
        AssetBundleManager.CdnUri = null;
        NetworkManager.ServerUri = null;
        NetworkManager.SaveEnvName = "Default";
        _server.Dispose();
    }

    [Fact]
    public void A_first_start_speaks_with_the_words_that_it_brings_along()
    {
        Assets.Add(new Words());
        Startup.Run(new UserData());
        Scenes.Register(SceneNames.Title, () => [new SceneObject("Reached")]);
        Place(new InitSequence());
        StepUntil(() => Scenes.Active.Name == SceneNames.Title);
        // This text can only come from Words, which hands the message table over as JSON for its
        // one path.
        Assert.Equal("はい", MasterdataManager.Get<MstMessageRecord>((long)MstMessageEnum.Yes)?.Jp);
        Assert.True(LoadHandler.LoadMaster);
        Assert.Equal(("Zuv.elsewhere", new Uri(_server.Root)), (NetworkManager.SaveEnvName, NetworkManager.ServerUri));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)] // another version may read them in another way
    public void Tables_are_kept_as_long_as_the_version_stays(bool isSameVersion, bool isCleared)
    {
        Startup.Run(new UserData());
        // Startup has run by now, so the stored version is overwritten afterwards to make the next
        // boot see a change from "0.9".
        if (!isSameVersion)
            Config.Prefs.SetString("App.Version", "0.9");
        // The folder has to exist before the boot; otherwise its absence afterwards would prove
        // nothing.
        Directory.CreateDirectory(MasterdataManager.CachePath);
        AppBoot.Initialize();
        Assert.Equal(isCleared, !Directory.Exists(MasterdataManager.CachePath));
        Assert.Equal(LoadHandler.Version, Config.Prefs.GetString("App.Version"));
    }

    [Theory]
    [InlineData(1, SceneNames.Home)]
    [InlineData(0, SceneNames.Title)] // the player doesn't want to wait
    public void A_great_download_is_asked_for_and_leads_on(int button, string scene)
    {
        // Content address, messages and files are all set up before Startup.Run, because the test
        // waits for the bundle list right after it.
        Endpoints = Endpoints! with { Content = new Uri(_server.Root) };
        MasterdataManager.Fill(type => type == typeof(MstMessageRecord) ? Words.Messages : null);
        LoadHandler.LoadMaster = true;
        Publish();
        Startup.Run(new UserData(), BuildHome);
        Scenes.Register(SceneNames.Title, () => [new SceneObject("Title")]);
        StepUntil(() => AssetBundleManager.Instance.Bundles is not null);

        var left = false;
        // The callback marks that the title was left for good and returns an empty routine, so
        // nothing more happens in it.
        SequenceManager.Instance.StartRoutine(TitleSequence.Download(() =>
        {
            left = true;
            return Enumerable.Empty<object>().GetEnumerator();
        }));
        StepUntil(() => Components.Find<OvDialog>() is { Buttons.Count: 2 });
        // The archive holds 2 << 20 = 2,097,152 bytes; divided by 1,048,576 that is 2.0, put into
        // the "{0} MB" of Words.
        Assert.Contains(Components.Find<OvDialog>()!.SceneObject.GetAllBelow<Label>(), label => label.Text == "2.0 MB");
        Step(20);
        Components.Find<OvDialog>()!.Buttons[button].Button.Click();
        StepUntil(() => Scenes.Active.Name == scene && !NowLoading.IsLoading);
        // Button 1 must have run the callback and fetched everything. Button 0 must have done
        // neither, so the two sizes still differ.
        Assert.Equal(
            (button == 1, button == 1),
            (left, AssetBundleManager.Instance.TotalDownloadSize == AssetBundleManager.Instance.ProgressDownloadSize));
    }

    private static IEnumerable<SceneObject> BuildHome()
    {
        NowLoading.WaitOpen = false;
        return [new SceneObject("Home")];
    }

    /// <summary>Two megabytes, which don't get smaller by packing.</summary>
    private void Publish()
    {
        using var archive = new MemoryStream();
        // The writer is closed before ToArray is called, so that the archive is complete when its
        // bytes are taken.
        using (var writer = new ArchiveWriter(archive))
            writer.Add("Bytes", new byte[2 << 20]);
        var folder = Path.Combine(Folders.Data, "Server");
        var set = new BundleSet(folder);
        set.Add("bytes", archive.ToArray());
        set.WriteList();
        // The list is written before the folder is read, so it is published along with the bundle.
        // Each file is offered twice, under Android_Jp and Android_En, whichever language the
        // client asks for.
        foreach (var (file, language) in Directory.GetFiles(folder).SelectMany(file => new[] { (file, "Jp"), (file, "En") }))
            _server.Files[$"{LoadHandler.Version}/Android_{language}/{Path.GetFileName(file)}"] = File.ReadAllBytes(file);
    }

    private sealed class Words : IAssetSource
    {
        public static MstMessageRecord[] Messages { get; } =
            [
                new() { Id = (long)MstMessageEnum.Yes, Jp = "はい" },
                new() { Id = (long)MstMessageEnum.DownloadStart, Jp = "{0} MB", En = "{0} MB" },
            ];

        public object? Load(string path) => path == "Master/Texts/mst_message" ? Records.ToJson(Messages) : null;
    }
}
