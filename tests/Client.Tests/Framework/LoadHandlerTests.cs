/*
 * Runs the start of the client against a local file server, or against an archive in memory, and
 * checks that assets arrive. The server has no files at first, so the first download fails;
 * PublishAndRetry then supplies them and presses the dialog's button. Server address, language and
 * asset sources are static and must be set before Start, and disposal clears them.
 */
using Qel.Client.App;
using Qel.Client.AssetBundle;
using Qel.Client.Network;
using Qel.Content.Kit;
using Qel.Engine;
using Qel.Shared.Constants.Common;

namespace Qel.Client.Tests;

public sealed class LoadHandlerTests : World, IDisposable
{
    private const string Cat = UnitTemplates.Path + "Unit_Cat";

    private readonly FileServer _server = new();

    void IDisposable.Dispose()
    {
        Dispose();
        LoadHandler.CdnRoot = null;
        LoadHandler.LoadMaster = false;
        AssetBundleManager.CdnUri = null;
        GameSetting.Lang = LanguageType.Japanese;
        Assets.Clear();
        _server.Dispose();
    }

    [Fact]
    public void A_failed_download_asks_the_player_and_tries_again()
    {
        (LoadHandler.CdnRoot, GameSetting.Lang) = (new Uri(_server.Root), LanguageType.English);
        Start();
        StepUntil(() => !_server.Log.IsEmpty);
        // The language is part of the folder name, here "_En", so each language has its own list
        // of files.
        Assert.EndsWith("/Android_En/files.json HTTP/1.1", _server.Log.First(), StringComparison.Ordinal);

        // Nothing can be said before the texts are there.
        Step(30);
        Assert.Null(Components.Find<OvDialog>());
        LoadHandler.LoadMaster = true;
        PublishAndRetry();
        StepUntil(() => AssetBundleManager.Instance.ExistsAsset("Texts/Hello"));

        var text = AssetManager.Instance.Load<string>("Texts/Hello");
        StepUntil(() => text.IsDone);
        Assert.Equal("Hello", text.Result);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Units_are_built_from_models_wherever_these_come_from(bool hasContentServer)
    {
        LoadHandler.CdnRoot = hasContentServer ? new Uri(_server.Root) : null;
        LoadHandler.LoadMaster = true;
        Start();
        if (hasContentServer)
            PublishAndRetry();
        else
            Assets.Add(new ArchiveSource(new Archive(new MemoryStream(Pack()), "local")));

        // The second name has an "s" too many. Its load must end with null and a log entry,
        // without holding up the first.
        var (unit, nobody) = (AssetManager.Instance.Load<SceneTemplate>(Cat), AssetManager.Instance.Load<SceneTemplate>(Cat + "s"));
        ExpectLog("There is no asset '3D/UnitTemplate/Unit_Cats'");
        StepUntil(() => !AssetManager.Instance.IsLoading);
        // The archive holds only a bare model under this name; the UnitTemplates selector makes
        // the template with its UnitMaterial from it.
        Assert.True(unit.Result!.Create().Get<UnitMaterial>().IsAlive());
        Assert.Null(nobody.Result);
    }

    /// <summary>
    /// The managers share one scene object. The selectors are added before LoadHandler is placed,
    /// so they are there for whatever it loads.
    /// </summary>
    private static void Start()
    {
        Component[] services = [new Http2Manager(), new AssetManager(), new AssetBundleManager()];
        Place(new SceneObject("Services") { With = services }.Get<AssetManager>()!);
        AssetManager.Instance.LoadSelectors.AddRange([new CueLoadSelector(), new UnitTemplates()]);
        Place(new DialogManager());
        Place(new LoadHandler());
    }

    private void PublishAndRetry()
    {
        // Waiting for the dialog ensures that the first attempt has failed before the files
        // appear.
        StepUntil(() => Components.Find<OvDialog>() is { Buttons.Count: 1 });
        // The log holds request lines, whose second word is the path. Without "files.json" it is
        // the folder the client asks in, so the files are published exactly there.
        Publish(_server.Log.First().Split(' ')[1].Replace("files.json", "", StringComparison.Ordinal));
        Step(20);
        Components.Find<OvDialog>()!.Buttons[0].Button.Click();
    }

    private void Publish(string path)
    {
        var folder = Directory.CreateTempSubdirectory("zuv-").FullName;
        var set = new BundleSet(folder);
        set.Add("texts", Pack());
        set.WriteList();
        // The server answers from memory, so the folder can be deleted right after this.
        foreach (var file in Directory.GetFiles(folder))
            _server.Files[path + Path.GetFileName(file)] = File.ReadAllBytes(file);
        Directory.Delete(folder, recursive: true);
    }

    private static byte[] Pack()
    {
        using var archive = new MemoryStream();
        // The writer must be disposed before the bytes are taken, so that the archive is complete.
        using (var writer = new ArchiveWriter(archive))
        {
            writer.Add("Texts/Hello", "Hello");
            writer.Add(Cat, new Model(new Mesh([default, default, default], [0, 1, 2]), []));
        }

        return archive.ToArray();
    }
}
