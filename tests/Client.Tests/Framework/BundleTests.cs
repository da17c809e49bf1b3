/*
 * Checks the way of an asset from a server to the program: fetching the list of bundles, comparing
 * it with the cache, downloading, checking and opening. Publish or PublishFile fills a FileServer,
 * Start makes a manager whose cache lies in a temporary folder, and Run steps the world until one
 * of its routines is over. A test usually publishes, loads the list, downloads and then loads an
 * asset, and breaks something on the server or on the disk in between. Then it compares the result
 * with the requests in the server's log.
 */
using Qel.Client.App;
using Qel.Client.AssetBundle;
using Qel.Client.Network;
using Qel.Content.Kit;
using Qel.Engine;
using Qel.Shared.AssetBundle;
using Qel.Shared.Serialization;

namespace Qel.Client.Tests;

public sealed class BundleTests : World, IDisposable
{
    private readonly FileServer _server = new();
    private readonly string _folder = Directory.CreateTempSubdirectory("zuv-").FullName;
    private readonly AssetManager _assets;
    /// <summary>
    /// Not readonly, because the test of a crash starts a second manager over the same folder.
    /// </summary>
    private AssetBundleManager _bundles;
    /// <summary>
    /// Goes up only in the LoadError handlers that some tests set on the asset manager or the
    /// bundle manager.
    /// </summary>
    private int _complaints;

    public BundleTests()
    {
        Assets.Clear();
        Place(new Http2Manager());
        _assets = Place(new AssetManager());
        _assets.LoadSelectors.Add(new AssetBundleLoadSelector { LoadFrom = AssetBundleLoadSelector.Source.AssetBundles });
        _bundles = Start();
    }

    /// <summary>
    /// The folder goes last: Windows does not delete files that are open, so the world, the assets
    /// and the server have to let go first.
    /// </summary>
    void IDisposable.Dispose()
    {
        Dispose();
        Assets.Clear();
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Many_bundles_come_with_progress_and_only_once()
    {
        Publish(60);
        _server.Cuts["set/7.bdl"] = 4; // more than one request bears
        Run(_bundles.LoadBundleList());
        Run(_bundles.CheckDownload());
        var total = _bundles.TotalDownloadSize;
        // The list itself is not part of the total, just the bundles.
        Assert.Equal(
            _server.Files.Where(file => file.Key.EndsWith(".bdl", StringComparison.Ordinal)).Sum(file => file.Value.Length),
            total);

        var progress = new List<long>();
        var download = _bundles.StartRoutine(_bundles.DownloadAll())!;
        StepUntil(() =>
        {
            // The condition runs again and again while stepping, which makes it a place to take
            // samples. It notes the size before it looks whether the download is over, so the
            // final value is among them.
            progress.Add(_bundles.ProgressDownloadSize);
            return download.IsOver;
        });
        Assert.Equal(total, _bundles.ProgressDownloadSize);
        Assert.True(progress.Distinct().Count() > 5);
        // What was fetched twice because of the cut must not count twice, or the progress would
        // exceed the total.
        Assert.Equal(total, progress.Max());

        Run(_bundles.CheckDownload());
        Assert.Equal((0, 0), (_bundles.TotalDownloadSize, _complaints));
    }

    [Fact]
    public void During_the_tutorial_files_come_behind_and_nobody_hears_of_one_that_is_missing()
    {
        Publish(40);
        _server.Files.Remove("set/7.bdl", out var missing);
        Place(new TutorialManager());
        Run(_bundles.LoadBundleList());
        // The size comes from the list, so it includes the bundle that the server no longer has.
        // In the end just that one's length is left to download.
        var size = TutorialManager.CalcDownloadSize();
        TutorialManager.StartDownload();
        StepUntil(() => TutorialManager.IsTutorialDownloadFinished()
            && !Http2Manager.Instance.IsLoading
            && TutorialManager.CalcDownloadSize() == missing!.Length);
        Run(TutorialManager.StopDownload());
        Assert.Equal(
            _server.Files.Where(file => file.Key.EndsWith(".bdl", StringComparison.Ordinal)).Sum(file => file.Value.Length),
            size - missing!.Length);
        Assert.Equal(0, _complaints);
    }

    [Fact]
    public void What_a_scene_needs_at_once_comes_once_and_before_what_the_tutorial_brings()
    {
        Publish(20);
        Place(new TutorialManager());
        Run(_bundles.LoadBundleList());
        TutorialManager.CalcDownloadSize();
        // The delay keeps the first bundle on its way, so that the scene asks for it while the
        // tutorial's own request is still open.
        _server.Delay = TimeSpan.FromSeconds(1);
        TutorialManager.StartDownload();
        StepUntil(() => CountOf("set/0.bdl") == 1);
        // Without this the further requests would each be held up for a second as well.
        _server.Delay = default;
        _assets.LoadError = _ => _complaints++;
        var text = _assets.Load<string>("Texts/First");
        StepUntil(() => text.IsDone);
        Assert.Equal(("text 0", 0), (text.Result, _complaints));
        StepUntil(() => !Http2Manager.Instance.IsLoading && TutorialManager.CalcDownloadSize() == 0);
        Assert.InRange(CountOf("set/0.bdl"), 1, 2); // it began anew, unless it came just in time
    }

    [Fact]
    public void What_the_tutorial_needs_is_published() =>
        Assert.Subset(
            Qel.Content.Recipes.All.Select(recipe => recipe.FileName.ToLowerInvariant()).ToHashSet(),
            TutorialAssetList.AssetList.ToHashSet());

    [Fact]
    public void After_a_crash_the_download_goes_on()
    {
        Publish(30);
        Run(_bundles.LoadBundleList());
        _bundles.StartRoutine(_bundles.DownloadAll());
        // Waits until something has been finished, so that the crash leaves at least one bundle on
        // the disk.
        StepUntil(() => _bundles.FinishedDownloadSize > 0);
        GameLoop.Reset(); // nothing is saved on the way out
        var half = Directory.GetFiles(_folder, "*.bdl", SearchOption.AllDirectories);
        Assert.InRange(half.Length, 1, 30);
        var bytes = File.ReadAllBytes(half[0]);
        // The last byte becomes 0 and a 1 is added, so the file is one byte too long whatever it
        // ended with.
        File.WriteAllBytes(half[0], [.. bytes[..^1], 0, 1]); // and one was damaged

        Place(new Http2Manager());
        _server.Log.Clear();
        // Start uses the same folders again, and so the new manager finds the bundles and hashes
        // that the old one left.
        _bundles = Start();
        Run(_bundles.LoadBundleList());
        Run(_bundles.DownloadAll());
        // The damaged one counts as missing. With 12 files on the disk, 30 - 12 + 1 = 19 are to be
        // fetched, and 16 to 22 requests are accepted.
        var left = 30 - half.Length + 1;
        // Some were on their way.
        Assert.InRange(_server.Log.Count(line => line.Contains(".bdl", StringComparison.Ordinal)), left - 3, left + 3);
        Run(_bundles.CheckDownload());
        Assert.Equal(0, _bundles.TotalDownloadSize);
    }

    [Fact]
    public void Wrong_files_are_fetched_again_with_a_new_list()
    {
        Publish(3);
        var right = _server.Files["set/1.bdl"];
        _server.Files["set/1.bdl"] = [1, 2, 3];
        Run(_bundles.LoadBundleList());
        _bundles.LoadError = () =>
        {
            _complaints++;
            _server.Files["set/1.bdl"] = right;
            // An empty routine is over at once, so the manager goes on to its next try without a
            // pause.
            return Enumerable.Empty<object>().GetEnumerator();
        };
        Run(_bundles.DownloadAll());
        Assert.Equal(1, _complaints);
        Assert.Equal(2, _server.Log.Count(line => line.Contains("files.json", StringComparison.Ordinal)));
        // Three in the first round, then just the wrong one again. The list was fetched once
        // before and once after the failure, which makes two.
        Assert.Equal(4, _server.Log.Count(line => line.Contains(".bdl", StringComparison.Ordinal)));
    }

    [Fact]
    public void Missing_and_silent_files_are_asked_for_until_they_come()
    {
        Publish(5);
        _server.Files.Remove("set/1.bdl", out var late);
        // The timeouts have to be far shorter than the delay of 30 s below, so that requests are
        // given up and not answered late.
        VelHttp2.SetOption(new VelHttp2.Options { ConnectionTimeout = 1, ReadWriteTimeout = 1, RetryCount = 0 });
        Run(_bundles.LoadBundleList());
        _server.Delay = TimeSpan.FromSeconds(30);
        var download = _bundles.StartRoutine(_bundles.DownloadAll())!;
        StepUntil(() => _server.Log.Count > 5); // no answer in time
        _server.Delay = default;
        // By now the server answers quickly, but has no such file. The manager must keep asking
        // for it without ending the download. "set/1" fits no other name here, as there are five
        // bundles.
        StepUntil(() => _server.Log.Count(line => line.Contains("set/1", StringComparison.Ordinal)) > 5);
        Assert.False(download.IsOver);
        _server.Files["set/1.bdl"] = late!;
        StepUntil(() => download.IsOver);
        Run(_bundles.CheckDownload());
        Assert.Equal((0, 0), (_bundles.TotalDownloadSize, _complaints));
    }

    [Fact]
    public void A_server_that_hangs_is_told_of_after_its_first_silence()
    {
        Publish(1); // further ones would wait for their turn, and then hang by themselves
        Run(_bundles.LoadBundleList());
        VelHttp2.SetOption(new VelHttp2.Options { LongestSilence = 1 }); // a single try could take 70 s
        // Set after the list has come, so that the silence meets the download of the bundle.
        _server.Delay = Timeout.InfiniteTimeSpan;
        _bundles.LoadError = () =>
        {
            _complaints++;
            _server.Delay = default;
            VelHttp2.SetOption(new VelHttp2.Options()); // a busy machine may be silent for a second, too
            return Enumerable.Empty<object>().GetEnumerator();
        };
        Run(_bundles.DownloadAll());
        Assert.Equal(1, _complaints);
    }

    [Theory]
    [InlineData("../outside")]
    [InlineData("/etc/passwd")]
    [InlineData("set/../../outside")]
    [InlineData("..\\\\outside")]
    [InlineData("C:/outside")]
    [InlineData("\"")] // can't even be read
    public void A_list_that_makes_no_sense_counts_as_a_failed_download(string path)
    {
        Publish(2);
        // A good list has to be in use first, as the test wants to see that a bad one does not
        // replace it.
        Run(_bundles.LoadBundleList());
        var (old, right) = (_bundles.Bundles, _server.Files["files.json"]);
        var list = System.Text.Encoding.UTF8.GetString(right);
        var forged = list.Replace("\"Path\":\"set/0\"", $"\"Path\":\"{path}\"", StringComparison.Ordinal);
        _server.Files["files.json"] = System.Text.Encoding.UTF8.GetBytes(forged);
        // Makes sure that the text was found and replaced. It works because none of the paths
        // above has the five characters of "set/0".
        Assert.NotEqual(list.Length, _server.Files["files.json"].Length);
        ExpectLog("The list of bundles");
        _bundles.LoadError = () =>
        {
            _complaints++;
            // While the failure is told, the former list is still in use.
            Assert.Same(old, _bundles.Bundles);
            _server.Files["files.json"] = right;
            return Enumerable.Empty<object>().GetEnumerator();
        };
        Run(_bundles.LoadBundleList());
        Assert.Equal((1, false), (_complaints, ReferenceEquals(old, _bundles.Bundles)));
    }

    [Theory]
    [InlineData("Effects/Spark", true, 1)] // the program makes it
    [InlineData("Texts/Nowhere", false, 2)] // perhaps the list was old
    [InlineData("Texts/Plain.txt", false, 2)] // stands in the list, but is no bundle
    public void What_no_bundle_holds_comes_with_the_program_or_not_at_all(string path, bool isThere, int lists)
    {
        PublishFile("Texts/Plain.txt", [1]);
        Assets.Add(new Sparks());
        Run(_bundles.LoadBundleList());
        _assets.LoadError = _ => _complaints++;
        // Has to be announced before the load. The asset that the program makes must not log
        // anything.
        ExpectLog($"There is no asset '{path}'", times: isThere ? 0 : 1);
        var asset = _assets.Load<object>(path);
        StepUntil(() => asset.IsDone);
        Step();
        // An asset that is not there still ends its request: IsDone with a null result, without a
        // call of LoadError.
        Assert.Equal((isThere, 0, false), (asset.Result is not null, _complaints, _assets.IsLoading));
        Assert.Equal(lists, _server.Log.Count);
    }

    [Fact]
    public void An_asset_brings_its_bundle_and_those_that_it_needs()
    {
        Publish(2);
        // Nobody has loaded the list, so this request has to fetch it, then "set/1" with the text,
        // and "set/0" because the other needs it.
        var text = _assets.Load<string>("Texts/Second");
        StepUntil(() => text.IsDone);
        Assert.Equal("text 1", text.Result);
        Assert.Equal("text 0", Assets.Find<string>("texts/first"));
        Assert.Equal(3, _server.Log.Count); // the list and both bundles

        _assets.BeginSceneTransition();
        _assets.EndSceneTransition(unloadAllLoadedObjects: true);
        // The bundle that came along as a need goes together with the one that was asked for.
        Assert.Null(Assets.Find<string>("texts/first"));
    }

    [Fact]
    public void A_bundle_that_nobody_wants_any_more_is_closed_even_if_it_was_just_being_opened()
    {
        Publish(1);
        Run(_bundles.LoadBundleList());
        Run(_bundles.DownloadAll());
        var file = Directory.GetFiles(_folder, "*.bdl", SearchOption.AllDirectories).Single();
        _assets.Load<string>("Texts/First");
        // A single step, so that the bundle may still be opening when the scenes change.
        Step();
        var loaders = _assets.Resources.Values.ToArray();
        _assets.BeginSceneTransition();
        _assets.EndSceneTransition(unloadAllLoadedObjects: true);
        StepUntil(IsClosed);
        // Holds the loaders until the file is free. Otherwise the garbage collector could close it
        // and hide that unloading did not.
        GC.KeepAlive(loaders);

        bool IsClosed()
        {
            try
            {
                // Opening with FileShare.None fails as long as the file is open elsewhere, and
                // that is taken as "not closed yet".
                using var alone = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None);
                return true;
            }
            catch (IOException)
            {
                return false;
            }
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Disguised_bundles_are_read_from_under_their_other_names(bool isDownloadedBefore)
    {
        Publish(2);
        var list = Records.FromJson<AssetBundleTree>(_server.Files["files.json"])!;
        foreach (var node in list.Nodes!)
        {
            var file = _server.Files[node.Path + ".bdl"];
            // Changes the bytes in place, so the server serves the disguised file under its plain
            // path. The other name shows up in the cache folder.
            AssetBundleManager.Scrambler.Obfuscate(file, 0, file.Length);
            node.ObfuscatedPath = $"x/{node.Size}";
            node.ObfuscatedData = true;
            // The hash must be that of the disguised bytes. The old Sha256 still belongs to the
            // plain ones and would not fit, so it is dropped.
            node.Hash = AssetBundleManager.CalcHash(file);
            node.Sha256 = null;
        }

        _server.Files["files.json"] = Records.ToJson(list);
        Run(_bundles.LoadBundleList());
        if (isDownloadedBefore)
            Run(_bundles.DownloadAll());
        var text = _assets.Load<string>("Texts/Second");
        StepUntil(() => text.IsDone);
        Assert.Equal(("text 1", 3), (text.Result, _server.Log.Count));
        Run(_bundles.CheckDownload());
        Assert.Equal((0, 2), (_bundles.TotalDownloadSize, Directory.GetFiles(Path.Combine(AssetBundleManager.CachePath, "x")).Length));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Sounds_are_played_from_bundles_and_from_files_of_their_own(bool isFile)
    {
        _assets.LoadSelectors.Add(new CueLoadSelector { LoadFrom = AssetBundleLoadSelector.Source.AssetBundles });
        Publish(1);
        if (isFile)
            PublishFile("Sounds/tap.acb", TapSheet());
        Run(_bundles.LoadBundleList());
        var player = new CuePlayer(maxCueCount: 2, isStreaming: false);
        player.Initialize("Se", "Sounds", null);
        var sound = player.Play("tap", "tap");
        StepUntil(() => sound.Status == PlayStatus.Playing);
        Assert.True(player.IsLoadFinished("tap"));
    }

    [Fact]
    public void Changed_files_can_be_tried()
    {
        Publish(1);
        Run(_bundles.LoadBundleList());
        Run(_bundles.DownloadAll());
        _bundles.ForgetHash("set/0");
        // Static, so it has to be set back even if the test fails, or later tests would run
        // without validation.
        AssetBundleManager.IgnoreValidation = true;
        try
        {
            var text = _assets.Load<string>("Texts/First");
            StepUntil(() => text.IsDone);
            // One request is the download above, so the file on the disk was used although its
            // hash is forgotten.
            Assert.Equal(("text 0", 1), (text.Result, CountOf("set/0.bdl")));
        }
        finally
        {
            AssetBundleManager.IgnoreValidation = false;
        }
    }

    [Fact]
    public void A_bundle_that_was_damaged_here_is_downloaded_again()
    {
        Publish(1);
        Run(_bundles.LoadBundleList());
        Run(_bundles.DownloadAll());
        var file = Directory.GetFiles(_folder, "*.bdl", SearchOption.AllDirectories).Single();
        // The length stays the same, so only the content tells that the file is damaged.
        File.WriteAllBytes(file, new byte[new FileInfo(file).Length]);
        ExpectLog("is damaged and will be downloaded again");
        _assets.LoadError = loader =>
        {
            _complaints++;
            loader.Status = LoadStatus.Stop;
            // Stop comes first and the retry follows at once, from within the report. The text
            // then has to arrive with a single complaint.
            _assets.RetryAll();
        };
        var text = _assets.Load<string>("Texts/First");
        StepUntil(() => text.IsDone);
        Assert.Equal(("text 0", 1), (text.Result, _complaints));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_server_tells_list_digest_and_version_plainly_or_packed(bool isJson)
    {
        Publish(2);
        _bundles.IsJson = isJson;
        var answers = 0;
        _bundles.StartLoadBundleList(() => answers++);
        _bundles.StartGetCheckSum(() => answers++);
        // The second request for the digest must be answered too, although it joins one that is
        // still running; hence three answers.
        _bundles.StartGetCheckSum(() => answers++); // is going on already
        _bundles.StartGetRevision(() => answers++);
        StepUntil(() => answers == 3);
        Assert.Equal((3, 2), (answers, _bundles.Bundles?.Nodes?.Count));
        Assert.Equal(AssetBundleManager.CalcHash(_server.Files["files.json"]), _bundles.CheckSum?.Hash);
        Assert.Equal(_bundles.Revision, _bundles.CheckSum?.Hash);
    }

    private sealed class Sparks : IAssetSource
    {
        public object? Load(string path) => path == "Effects/Spark" ? new SceneTemplate(() => new SceneObject("Spark")) : null;
    }

    /// <summary>
    /// The cache path and the address of the server are static and are set for each new manager, so
    /// they never point to the folder or server of an earlier test.
    /// </summary>
    private AssetBundleManager Start()
    {
        var bundles = Place(new AssetBundleManager());
        AssetBundleManager.CachePath = Path.Combine(_folder, "Cache");
        AssetBundleManager.CdnUri = new Uri(_server.Root);
        bundles.LocalHash = new QelPrefs(Path.Combine(_folder, "Hash"));
        return bundles;
    }

    /// <summary>Puts bundles of some kilobytes on the server, each of which needs the one before.</summary>
    private void Publish(int count)
    {
        var folder = Path.Combine(_folder, "Server");
        var set = new BundleSet(folder);
        for (var i = 0; i < count; i++)
        {
            using var archive = new MemoryStream();
            using (var writer = new ArchiveWriter(archive))
            {
                // For Publish(3) the texts are "Texts/First" in set/0, "Texts/Second" in set/1 and
                // "Texts/2" in set/2, where set/2 needs set/1 and that needs set/0.
                writer.Add(i switch { 0 => "Texts/First", 1 => "Texts/Second", _ => $"Texts/{i}" }, $"text {i}");
                writer.Add($"Bytes/{i}", new byte[20_000 + i]);
                if (i == 0)
                    writer.Add("Sounds/tap.acb", TapSheet());
            }

            // Runs after the writer has been disposed, so the archive is complete. The array can
            // be taken even if the stream was closed with it.
            set.Add($"set/{i}", archive.ToArray(), i == 0 ? [] : [$"set/{i - 1}"]);
        }

        set.WriteList();
        // The server knows files by their path below the folder with forward slashes, so those of
        // Windows are turned round.
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
            _server.Files[Path.GetRelativePath(folder, file).Replace('\\', '/')] = File.ReadAllBytes(file);
        // Tests search the whole temporary folder for *.bdl and partly expect a single one. Copies
        // left here would be counted with the cache.
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Puts a file on the server that stands in the list for itself and holds no bundle.</summary>
    private void PublishFile(string path, byte[] file)
    {
        _server.Files[path] = file;
        _server.Files["files.json"] = Records.ToJson(new AssetBundleTree
        {
            Map = new() { [path.ToLowerInvariant()] = 0 },
            Nodes = [new() { Path = path, Hash = AssetBundleManager.CalcHash(file), Size = file.Length }],
        });
    }

    private static byte[] TapSheet() =>
        new CueSheet("tap", new Cue("tap", new Take(Wave.Pack(new float[Wave.Rate], new float[Wave.Rate])))).Save();

    /// <summary>
    /// Give the extension too: "set/1.bdl" does not fit "set/11.bdl", but "set/1" would.
    /// </summary>
    private int CountOf(string file) => _server.Log.Count(line => line.Contains(file, StringComparison.Ordinal));

    private void Run(System.Collections.IEnumerator routine)
    {
        var running = _bundles.StartRoutine(routine)!;
        StepUntil(() => running.IsOver);
    }
}
