using Qel.Client.App;
using Qel.Client.AssetBundle;
using Qel.Client.Network;
using Qel.Content.Kit;
using Qel.Engine;
using Qel.Shared.Constants.Common;

namespace Qel.Client.Tests;

public sealed class LoadHandlerTests : World, IDisposable
{
    private readonly FileServer _server = new();

    void IDisposable.Dispose()
    {
        Dispose();
        (LoadHandler.CdnRoot, LoadHandler.LoadMaster, AssetBundleManager.CdnUri) = (null, false, null);
        GameSetting.Lang = LanguageType.Japanese;
        Assets.Clear();
        _server.Dispose();
    }

    [Fact]
    public void A_failed_download_asks_the_player_and_tries_again()
    {
        (LoadHandler.CdnRoot, GameSetting.Lang) = (new Uri(_server.Root), LanguageType.English);
        Place(new SceneObject("Services") { With = [new Http2Manager(), new AssetManager(), new AssetBundleManager()] }.Get<AssetManager>()!);
        Place(new DialogManager());
        Place(new LoadHandler());
        StepUntil(() => !_server.Log.IsEmpty);
        Assert.EndsWith("/Android_En/files.json HTTP/1.1", _server.Log.First(), StringComparison.Ordinal);

        // Nothing can be said before the texts are there.
        Step(30);
        Assert.Null(Components.Find<OvDialog>());
        LoadHandler.LoadMaster = true;
        StepUntil(() => Components.Find<OvDialog>() is { Buttons.Count: 1 });
        Publish(_server.Log.First().Split(' ')[1].Replace("files.json", "", StringComparison.Ordinal));
        Step(20);
        Components.Find<OvDialog>()!.Buttons[0].Button.Click();
        StepUntil(() => AssetBundleManager.Instance.ExistsAsset("Texts/Hello"));

        var text = AssetManager.Instance.Load<string>("Texts/Hello");
        StepUntil(() => text.IsDone);
        Assert.Equal("Hello", text.Result);
    }

    private void Publish(string path)
    {
        var folder = Directory.CreateTempSubdirectory("zuv-").FullName;
        var set = new BundleSet(folder);
        using var archive = new MemoryStream();
        using (var writer = new ArchiveWriter(archive))
            writer.Add("Texts/Hello", "Hello");
        set.Add("texts", archive.ToArray());
        set.WriteList();
        foreach (var file in Directory.GetFiles(folder))
            _server.Files[path + Path.GetFileName(file)] = File.ReadAllBytes(file);
        Directory.Delete(folder, recursive: true);
    }
}
