/*
 * Checks timeline tracks that hold, repeat or switch something, the map selector built on them,
 * and waits that a press can end. Play builds a player around a single track, and its time is then
 * compared after a number of steps, thirty to a second. Tracks and clips are found by name, so the
 * names in a test must agree with those in its timeline. The waits are either run by a routine or
 * asked directly, with presses fed in before the step that should see them.
 */
using System.Collections;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Client.Tests.Render;

public sealed class TimelineTests : World
{
    [Fact]
    public void A_held_part_is_skipped_at_one_tap_and_left_at_the_next()
    {
        var told = 0;
        SkipPlayableBehaviour? part = null;
        var player = Play(4, new SkipPlayableTrack
        {
            Clips = [new SkipPlayableClip
            {
                Start = 0.5, Duration = 2, WaitSkip = true,
                Receiver = clip => (part, told) = (clip, told + 1),
            }],
        });
        Step(20);
        // The receiver is told again and again while the part is active, not just at its start.
        Assert.True(told > 1 && player.Time < 1);

        part!.Skip = true;
        Step(30);
        // The part runs from 0.5 to 2.5. Skipping jumps to its end, and there the time is held, or
        // it would have run on during these 30 steps.
        Assert.Equal(2.5, player.Time, 0.05);

        part.WaitSkip = false;
        Step(15);
        // Let go at 2.5, the time runs on for half a second to about 3.
        Assert.InRange(player.Time, 2.8, 3.1);
    }

    [Fact]
    public void A_loop_goes_back_to_the_last_beginning_until_it_is_muted()
    {
        var player = Play(4, new LoopTrack
        {
            Name = "Loop",
            Clips = [At(0.2, LoopClip.Type.LoopStart), At(0.6, LoopClip.Type.LoopStart), At(1, LoopClip.Type.LoopEnd)],
        });
        for (var i = 0; i < 90; i++)
        {
            Step();
            // At 1 the time goes back to 0.6, the beginning passed last, and not to 0.2. Within
            // the first second it may be anywhere below the end.
            Assert.True(player.Time < 1.1 && (i < 30 || player.Time >= 0.6));
        }

        player.SetMute("Loop", true);
        Step(30);
        // At least 0.6 plus one second; with the loop still working it could not pass 1.1.
        Assert.True(player.Time > 1.4);

        static LoopClip At(double start, LoopClip.Type kind) => new() { Start = start, Duration = 0.1, Kind = kind };
    }

    [Theory]
    [InlineData(null, "usual")]
    [InlineData("other", "other")]
    [InlineData("unknown", "start")]
    public void An_animator_shows_the_state_that_was_chosen(string? chosen, string shown)
    {
        var still = Motions.Still with { Length = 1 };
        var animator = Place(new Animator
        {
            Name = "Face",
            States = new() { Start = "start", ["start"] = still, ["usual"] = still, ["other"] = still },
        });
        // The choice is filed under the animator's name. Without a manager the clip's default
        // state is shown; a name that the clip doesn't list leaves the animator in its own start
        // state.
        if (chosen is not null)
            Place(new TimelineSwitchStateManager()).Add("Face", chosen);
        Play(2, new SwitchStatePlayableTrack
        {
            Target = animator,
            Clips = [new SwitchStatePlayableClip { Duration = 2, DefaultState = "usual", States = [("usual", still), ("other", still)] }],
        });
        Step(15);
        Assert.Equal(shown, animator.State);
    }

    [Fact]
    public void A_clip_player_follows_the_time_and_gets_its_speed_back()
    {
        var legs = Place(new ClipPlayer { PlaysWhenActivated = false, Clips = [Motions.Still with { Name = "Walk", Length = 5 }] });
        legs["Walk"]!.Speed = 3;
        var player = Play(2, new LegacyPlayableTrack
        {
            Target = legs,
            Clips = [new LegacyPlayableClip { Clip = "Walk", Duration = 1, Speed = 2 }],
        });
        Step(16);
        // The track sets the clip's time itself, at twice the timeline's, whatever speed the clip
        // had.
        Assert.Equal(player.Time * 2, legs["Walk"]!.Time, 0.1);
        Step(20);
        // The part ended at 1 second, but the timeline runs until 2, and the clip stands still
        // until then. Its own speed of 3 comes back when the timeline is over.
        Assert.Equal(0, legs["Walk"]!.Speed);
        Step(40);
        Assert.Equal(3, legs["Walk"]!.Speed);
    }

    [Theory]
    [InlineData(new long[] { }, null, 0)]
    [InlineData(new long[] { 7 }, "Loop Track01", 1)]
    [InlineData(new long[] { 7, 8 }, "Loop Track02", 2)]
    [InlineData(new long[] { 7, 8, 9, 10 }, null, 3)] // there is room for three
    public void Maps_take_turns_as_suits_their_number(long[] maps, string? loop, int shown)
    {
        Place(new AssetManager());
        string[] icons = ["MapDicisionAnim01", "MapDicisionAnim02", "MapDicisionAnim03"];
        // These tracks have no clips; they serve by their names, their muting and their target.
        string[] loops = ["Loop Track01", "Loop Track02", "Loop Track03"];
        var roots = new[] { new Panel(), new Panel(), new Panel() };
        var selector = new TimelineMapSelector
        {
            Random = Place(new TimelinePlayer
            {
                Timeline = new() { Tracks = [.. icons.Concat(loops).Select(name => new LoopTrack { Name = name })] },
            }),
            Director = Place(new TimelinePlayer
            {
                Timeline = new() { Tracks = [.. icons.Append("MapSelectAnim").Select(name => new LoopTrack { Name = name })] },
            }),
            MapRootList = roots, MapTemplate = () => new MapIcon(AnimatorStates.None),
        };
        // Fills the three places first, so that the second call has to reuse icons and hide the
        // spare ones. The list must still hold three afterwards, even for no maps.
        selector.InitSelector([7, 8, 9]);
        selector.InitSelector(maps);
        Assert.Equal(shown, selector.MapIconList.Count(icon => icon.IsShown));
        Assert.Equal(3, selector.MapIconList.Count);
        // SingleOrDefault throws when two loops are left on, so this also checks that there is at
        // most one.
        Assert.Equal(loop, selector.Random.Timeline!.Outputs.SingleOrDefault(track => loops.Contains(track.Name) && !track.IsMuted)?.Name);

        selector.SetMap(1);
        Assert.Same(selector.MapIconList[1].Anim, selector.Director.Timeline!.Find("MapSelectAnim")!.Target);
        // Places count from 0 and track names from 1, so map 1 opens MapDicisionAnim02 and mutes
        // the other two.
        Assert.Equal([true, false, true], icons.Select(name => selector.Director.Timeline.Find(name)!.IsMuted));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)] // more than usual
    public void Each_map_of_a_league_has_its_place(int maps)
    {
        Place(new AssetManager());
        var roulette = Place(new MapRoulette());
        // With five maps the roulette must make more icons and tracks than its usual number, up to
        // MapDicisionAnim05.
        roulette.Selector.InitSelector([.. Enumerable.Range(1, maps).Select(id => (long)id)]);
        roulette.Selector.SetMap(maps - 1);

        Assert.Equal(maps, roulette.Selector.MapIconList.Count(icon => icon.IsShown));
        Assert.Equal(
            [$"MapDicisionAnim0{maps}"],
            roulette.Selector.Director.Timeline!.Outputs.Where(track => track.Name != "MapSelectAnim" && !track.IsMuted)
                .Select(track => track.Name));
    }

    [Theory]
    [InlineData(false, 0.05f, false)]
    [InlineData(true, 0.05f, false)] // the very first moment can't be skipped
    [InlineData(true, 0.3f, true)]
    public void A_press_ends_a_wait_and_its_motion(bool isPressed, float seconds, bool isSkipped)
    {
        var animator = Place(new Animator { States = new() { ["Open"] = Motions.Still with { Length = 2 } } });
        var wait = new SkippableWaitForSecondsWithAnimation(1, animator, "Open");
        Place(new Panel()).StartRoutine(Waiting());
        // Half a second is less than the wait of 1 and the motion of 2, so neither can end by
        // itself in this loop; a press must have done it.
        for (var time = 0f; time < 0.5f; time += 1 / 30f)
        {
            // Picks the one frame in which the given moment falls, so the press is fed once, ahead
            // of the step that sees it.
            if (isPressed && time <= seconds && seconds < time + 1 / 30f)
                Input.Feed(new InputEvent(InputKind.PointerDown));
            Step();
        }

        Assert.Equal((isSkipped, isSkipped), (wait.Skipped, animator.NormalizedTime >= 1));

        IEnumerator Waiting()
        {
            yield return wait;
        }
    }

    [Fact]
    public void A_wait_in_real_time_passes_while_the_game_stands_still()
    {
        Time.Scale = 0;
        var (real, still) = (new SkippableWaitForSecondsRealTime(0.2f), new SkippableWaitForSeconds(0.2f));
        var frames = 0;
        for (; real.KeepsWaiting; frames++)
            Step();
        // 0.2 seconds are six frames, with one to spare either way.
        Assert.InRange(frames, 5, 7);
        Assert.True(still.KeepsWaiting);
        Input.Feed(new InputEvent(InputKind.PointerDown));
        Step();
        Assert.False(still.KeepsWaiting);
        // The real wait was over before the press came and so doesn't count as skipped. The
        // other's time stood still, so the press alone ended it.
        Assert.Equal((false, true), (real.Skipped, still.Skipped));
    }

    [Fact]
    public void A_screen_fits_a_timeline_to_its_purpose()
    {
        var (first, second, thing) = (Place(new Panel()), Place(new Panel()), Place(new Panel()).SceneObject);
        var director = Place(new TimelinePlayer
        {
            Timeline = new()
            {
                LeastDuration = 2,
                Tracks =
                [
                    Variant("Default"),
                    Variant("Bee"),
                    new ControlTrack { Name = "Things", Clips = [new ControlClip { Name = "Thing", Duration = 0.2 }] },
                ],
            },
        });
        // Muting goes first and the chosen group is opened after it; the other way round nothing
        // would be left to play. An unknown group changes nothing and gives false.
        director.SetMuteTrackGroupAll(mute: true);
        Assert.False(director.SetMuteTrackGroup("Wolf", mute: false));
        Assert.True(director.SetMuteTrackGroup("Default", mute: false));
        // Binds the Move tracks of both groups; the next call takes just the one in Default away
        // from it. The first panel then hangs on the muted Bee alone and keeps its scale of 1.
        director.BindObjects("Move", first);
        director.BindObject("Move", second); // the one in the first group
        director.SetAnimationClip("Move", "In", Motions.Scale(2, 2, 1));
        // No clip is called Out, so the 9 must not appear anywhere.
        director.SetAnimationClip("Move", "Out", Motions.Scale(9, 9, 1));
        director.BindControlObject("Things", "Thing", thing);
        Step(3);
        Assert.Equal((1, 2, true), (first.Transform.LocalScale.X, second.Transform.LocalScale.X, thing.IsActive));
        // Nine steps are 0.3 seconds, past the 0.2 for which the control clip keeps the thing
        // active.
        Step(6);
        Assert.False(thing.IsActive);

        director.Restart();
        Step(2);
        Assert.True(thing.IsActive && director.Time < 0.2);

        static TrackGroup Variant(string name) => new()
        {
            Name = name,
            Tracks = [new AnimationTrack { Name = "Move", Clips = [new AnimationClip(0, Motions.Scale(3, 3, 1)) { Name = "In" }] }],
        };
    }

    /// <summary>
    /// The least duration keeps the timeline running after its last clip, so that a test can see
    /// what happens there.
    /// </summary>
    private static TimelinePlayer Play(double duration, Track track) =>
        Place(new TimelinePlayer { Timeline = new() { LeastDuration = duration, Tracks = [track] } });
}
