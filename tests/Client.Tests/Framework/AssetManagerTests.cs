/*
 * Checks how AssetManager shares, answers, cancels, retries and unloads loads, without touching
 * real files. The class is itself a load selector: it answers paths below "slow/" with a
 * SlowLoader and keeps that in _loaders, where a test finds it to decide when and how the load
 * ends. Finish only notes the outcome; the next Step lets the loader's Update pass it on to the
 * manager, which then calls the waiting requests.
 */
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Client.Tests;

public class AssetManagerTests : World, AssetManager.ILoadSelector
{
    private readonly AssetManager _assets;
    private readonly List<string> _calls = [];
    private readonly Dictionary<string, SlowLoader> _loaders = [];

    public AssetManagerTests()
    {
        _assets = Place(new AssetManager());
        _assets.LoadSelectors.Add(this);
    }

    /// <summary>Serves all paths below "slow/".</summary>
    public IAssetLoader? Select<T>(IAssetAddress address) where T : class =>
        address.Path.StartsWith("slow/", StringComparison.Ordinal) ? _loaders[address.Path] = new SlowLoader() : null;

    [Fact]
    public void Requests_for_a_path_share_its_loader_and_are_answered_in_order()
    {
        _assets.Load<string>("slow/a", _ => _calls.Add("first"));
        // The capital A must lead to the loader of "slow/a", which is why a single Finish answers
        // both requests.
        var second = _assets.Load<string>("slow/A", state => _calls.Add("second " + state.Result));
        var cancelled = _assets.Load<string>("slow/a", _ => _calls.Add("cancelled"));
        cancelled.Cancel();
        Step();
        Assert.Empty(_calls);

        _loaders["slow/a"].Finish("picture");
        Step();
        Assert.Equal(["first", "second picture"], _calls);
        // The cancelled request counts as well, so three requests give a RefCount of 3.
        Assert.Equal((3, false), (second.Loader.RefCount.Count, _assets.IsLoading));

        // The asset is there already, so the callback runs inside Load and no Step is needed.
        _assets.Load<string>("slow/a", _ => _calls.Add("at once"));
        Assert.Equal("at once", _calls[^1]);
        Assert.Throws<InvalidCastException>(() => _assets.GetObject<Texture>("slow/a"));
    }

    [Fact]
    public void An_answer_can_cancel_requests_that_still_wait()
    {
        LoadState<string>? later = null;
        // later is still null when this lambda is made. It is read when the answer comes, and that
        // is not before the Step below.
        _assets.Load<string>("slow/a", _ => later!.Cancel());
        later = _assets.Load<string>("slow/a", _ => _calls.Add("cancelled"));
        _assets.Load<string>("slow/a", _ => _calls.Add("last"));
        _loaders["slow/a"].Finish("picture");
        Step();
        Assert.Equal(["last"], _calls);
    }

    [Fact]
    public void What_is_loaded_early_stays_for_all_scenes()
    {
        new PreloadShaderList("slow/a", "slow/b").Preload();
        _assets.Load<string>("slow/c");
        foreach (var loader in _loaders.Values)
            loader.Finish("shader");
        Step();
        // "slow/c" was loaded the usual way and goes here, while the two preloaded ones stay.
        _assets.Clear();
        Assert.Equal(["slow/a", "slow/b"], _assets.Resources.Keys.Order());
    }

    [Fact]
    public void A_failed_load_is_reported_and_its_requests_wait_for_the_retry()
    {
        var reported = 0;
        _assets.LoadError = loader =>
        {
            reported++;
            // With the loader at Stop, the three steps below bring a single report instead of one
            // after another.
            loader.Status = LoadStatus.Stop;
        };
        _assets.Load<string>("slow/a", state => _calls.Add(state.Result!));
        _loaders["slow/a"].Finish(null);
        Step(3);
        // Clearing does not drop the failed load: its request is still open, so IsLoading stays
        // true.
        _assets.Clear();
        Assert.Equal((1, true), (reported, _assets.IsLoading));

        _assets.RetryAll();
        _loaders["slow/a"].Finish("late");
        Step();
        Assert.Equal(["late"], _calls);
    }

    [Fact]
    public void A_change_of_scenes_unloads_what_the_new_one_does_not_ask_for()
    {
        foreach (var path in new[] { "slow/old", "slow/both", "slow/static" })
        {
            _assets.Load<string>(new QelAssetAddress(path) { Static = path == "slow/static" });
            _loaders[path].Finish(path);
        }

        Step();
        _assets.BeginSceneTransition();
        // Asking between Begin and End is what keeps "slow/both". "slow/static" stays without
        // being asked for, because of its address.
        _assets.Load<string>("slow/both");
        _assets.EndSceneTransition(unloadAllLoadedObjects: true);

        Assert.Equal(["slow/both", "slow/static"], _assets.Resources.Keys.Order());
        Assert.Equal([true, false, false], _loaders.Values.Select(loader => loader.IsUnloaded));
    }

    [Theory]
    [InlineData("UI/Button/Red.png", true, true, true)]
    [InlineData("UI", true, false, false)]
    [InlineData("/UI/Button.PNG", false, false, false)]
    [InlineData("2D/UI/Button.png", false, false, true)]
    public void A_selector_can_choose_by_parts_of_a_path(string path, bool byRoot, bool byFolder, bool byExtension)
    {
        var rules = new LoadSelectorHelper();
        Assert.Null(rules.SelectLoaderByExtensionRule(path));
        rules.AddRootDirectoryRule<SlowLoader>("UI");
        rules.AddDirectoryRule<SlowLoader>("UI/Button");
        rules.AddExtensionRule<SlowLoader>(".png");
        Assert.Equal(byRoot, rules.SelectLoaderByRootDirectoryRule(path) is not null);
        Assert.Equal(byFolder, rules.SelectLoaderByDirectoryRule(path) is not null);
        Assert.Equal(byExtension, rules.SelectLoaderByExtensionRule(path) is not null);
    }

    private sealed class SlowLoader : AssetLoader
    {
        private string? _result;
        private bool _isFinished;

        public override object? Result => _result;

        public bool IsUnloaded { get; private set; }

        public void Finish(string? result) => (_result, _isFinished) = (result, true);

        public override void Update()
        {
            if (!_isFinished)
                return;

            // A null result stands for a failed load.
            Status = _result is null ? LoadStatus.Error : LoadStatus.Complete;
            CompleteLoad();
        }

        /// <summary>
        /// The flag has to fall too, or the next Update would report the old failure again before a
        /// new Finish.
        /// </summary>
        public override void Retry() => (Status, _isFinished) = (LoadStatus.Loading, false);

        public override void Unload(bool unloadAllLoadedObjects) => IsUnloaded = true;
    }
}
