/*
 * Drives scene changes through SequenceManager and checks what the player sees meanwhile. Tests
 * register scenes as functions that make their objects, place the managers and a cover
 * (DefaultNowLoading or NowLoading), ask for a change and step the world until it should be over.
 * Step counts stand for phases of the fade, so they depend on how long the covers take. Some tests
 * set static hooks such as LoadHandler.OwnContent or PlayScene.ShowBack and put them back at their
 * end.
 */
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Engine;

namespace Qel.Client.Tests;

public class SequenceTests : World
{
    /// <summary>
    /// The split is at the last slash, and the directory keeps it: "a/b/c" gives "a/b/" and "c".
    /// Without a slash the directory is empty.
    /// </summary>
    [Theory]
    [InlineData("Home/HomeManager", "Home/", "HomeManager")]
    [InlineData("Game", "", "Game")]
    [InlineData("a/b/c", "a/b/", "c")]
    public void A_level_name_may_begin_with_its_directory(string name, string directory, string level)
    {
        var controller = new SequenceManager.Controller(name);
        Assert.Equal((directory, level, true), (controller.Directory, controller.LevelName, controller.IsLoadDone));
    }

    [Fact]
    public void Scenes_change_behind_the_cover_and_a_new_change_gives_up_the_old_one()
    {
        Place(new AssetManager());
        var scenes = Place(new SequenceManager());
        var cover = Place(new DefaultNowLoading());
        Scenes.Register("Title", () => [new SceneObject("Logo")]);
        Scenes.Register("Game", () => [new SceneObject("Field")]);
        // The cover is placed active and needs these steps to hide itself; only then does a change
        // start from a clear screen.
        Step(2);
        Assert.False(cover.SceneObject.IsActive);

        var called = new List<string>();
        scenes.SetTemporaryObject("ticket");
        scenes.Load("Title", () => called.Add("title"));
        // Asked for before the first change has got anywhere, so it takes that one's place: the
        // callback of "Title" must never run, and "game" stands alone in the list below.
        scenes.Load("Game", () => called.Add("game"));
        Step(20);
        Assert.Empty(called); // still fading to black
        // Steps 21 to 35 finish the fade to black and swap the scenes; the callback comes once the
        // new scene is there, while the cover is still up.
        Step(15);
        Assert.Equal(["game"], called);
        Assert.Equal(("Game", "ticket"), (scenes.Current, scenes.GetTemporaryObject<string>()));
        Step(40);
        Assert.False(cover.SceneObject.IsActive);

        // An additive scene needs no fade, so a few steps are enough for it to come and go, each
        // with its own callback.
        scenes.LoadAdditive("Title", () => called.Add("added"));
        Step(3);
        scenes.Unload("Title", () => called.Add("removed"));
        Step(2);
        Assert.Equal(["game", "added", "removed"], called);
        Assert.Null(Scenes.Find("Title"));
    }

    [Fact]
    public void The_curtain_stays_closed_until_the_new_scene_wants_to_be_seen()
    {
        Place(new AssetManager());
        Place(new DialogManager());
        var scenes = Place(new SequenceManager());
        var cover = Place(new NowLoading());
        // Belongs to the scene that is left later, and must outlive it because of
        // SurvivesSceneLoads.
        var kept = new SceneObject("Sound") { SurvivesSceneLoads = true };
        Scenes.Register("HomeManager", () => [kept]);
        Scenes.Register("Game", () => [new SceneObject("Field")]);
        Step(2);
        scenes.LoadHome();
        Step(60);
        // After 60 steps the scene itself is long there, but the curtain and its tips stay until
        // WaitOpen is cleared below.
        Assert.Equal(("HomeManager", true, true), (scenes.Current, NowLoading.IsLoading, cover.Tips.SceneObject.IsActive));
        NowLoading.WaitOpen = false;
        Step(40);
        Assert.Equal((false, false), (NowLoading.IsLoading, cover.Tips.SceneObject.IsActive));

        scenes.Load("Game");
        Step(80);
        // The home scene has gone although its object lives on, and "Empty" stays loaded beside
        // the new scene.
        Assert.Equal(["Empty", "Game"], Scenes.Loaded.Select(scene => scene.Name));
        Assert.Equal(("Game", false, false), (scenes.Current, NowLoading.IsLoading, kept.IsDestroyed));
    }

    [Fact]
    public void The_gauge_on_the_curtain_never_goes_back()
    {
        Place(new AssetManager());
        Place(new DialogManager());
        var scenes = Place(new SequenceManager());
        var tips = Place(new NowLoading()).Tips;
        Scenes.Register("Game", () => [new SceneObject("Field")]);
        Step(2);
        var (made, ways) = (0f, new List<float>());
        // Each call reports a hundredth more, so the content takes about a hundred calls to reach
        // 1 and the gauge has to show values in between.
        LoadHandler.OwnContent = () => made += 0.01f;
        scenes.Load("Game");
        StepUntil(() => tips.SceneObject.IsActive);
        // Takes one sample per step for as long as the tips are visible, so the first value is
        // from the moment they appear and the last from just before they go.
        while (tips.SceneObject.IsActive)
        {
            ways.Add(tips.Rate);
            Step();
        }

        // The hook is static; without this, later tests would go on with the counter of this one.
        LoadHandler.OwnContent = () => 1;
        // A list that equals its sorted self never falls; equal neighbours are allowed.
        Assert.Equal(ways.Order(), ways);
        Assert.Equal((0, 1), (ways[0], ways[^1]));
        Assert.Contains(ways, way => way is > 0.1f and < 0.9f);
    }

    [Fact]
    public void A_change_that_comes_while_the_curtain_opens_waits_until_it_has_closed_again()
    {
        Place(new AssetManager());
        Place(new DialogManager());
        var scenes = Place(new SequenceManager());
        Place(new NowLoading());
        Scenes.Register("HomeManager", () => [new SceneObject("Field")]);
        Scenes.Register("Game", () => [new SceneObject("Field")]);
        Step(2);
        scenes.Load("HomeManager");
        StepUntil(() => scenes.Current == "HomeManager");
        // Far enough for the curtain to have begun to open, but not for it to be open, as the next
        // line makes sure.
        Step(20);
        Assert.True(NowLoading.IsLoading);

        scenes.Load("Game");
        Step(5);
        // Five steps later the old scene is still current: a swap now would be visible through the
        // half-open curtain.
        Assert.Equal("HomeManager", scenes.Current);
        // IsLoading stays true through closing and opening again, so this wait ends only after the
        // second change.
        StepUntil(() => !NowLoading.IsLoading);
        Assert.Equal("Game", scenes.Current);
    }

    [Fact]
    public void Whatever_scene_comes_first_the_start_up_runs_once_in_the_init_scene()
    {
        var starts = 0;
        // Both scenes hold a Boot with the same action, so the shared counter would show a second
        // start-up wherever it ran.
        foreach (var name in new[] { "Init", "First" })
            Scenes.Register(name, () => [new Boot { InitAction = () => starts++ }.SceneObject]);
        Scenes.Load("First");
        Step();
        // One step is enough for the start-up, and the scene that was asked for is active at its
        // end.
        Assert.Equal(("First", 1), (Scenes.Active.Name, starts));

        Scenes.Load("Init");
        Step();
        Assert.Equal(("Init", 1), (Scenes.Active.Name, starts));
    }

    [Fact]
    public void A_scene_plays_over_the_others_until_it_has_finished()
    {
        Place(new AssetManager());
        var scenes = Place(new SequenceManager());
        Place(new DefaultNowLoading());
        Place(new Connecting());
        Scenes.Register("Home", () => []);
        Scenes.Register("LevelUp", () => [new SceneObject("Stars")]);
        Scenes.Load("Home");
        Step(2);

        var play = new PlayScene();
        var isBackShown = true;
        PlayScene.ShowBack = isShown => isBackShown = isShown;
        scenes.StartRoutine(play.Play("Home/LevelUp", hideBack: true, activeScene: true));
        // Checked without a step: the routine must block touches before its first wait, or a tap
        // could get through while the scene loads.
        Assert.True(Connecting.Instance.IsTouchBlocking);
        Step(5);
        // The directory of "Home/LevelUp" is dropped from the current name. Once the scene plays,
        // touches are free again, while the back stays hidden until Finish is set.
        Assert.Equal(("LevelUp", false, false, false), (scenes.Current, play.Finish, Connecting.Instance.IsTouchBlocking, isBackShown));
        play.Finish = true;
        Step(3);
        Assert.Equal((1, "Home", true), (Scenes.Loaded.Count, scenes.Current, isBackShown));
        PlayScene.ShowBack = null;
    }
}
