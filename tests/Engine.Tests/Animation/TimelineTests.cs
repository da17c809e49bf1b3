/*
 * Checks players that run timelines of tracks, where clips on a common time line switch objects
 * on, move them or start other timelines. MakePlayer builds the timeline most tests use, and its
 * tracks act on the shared _panel and _title, whose state the tests then read. Some tests set Time
 * and call Evaluate to see one moment, others let frames run. The first frame shows time 0, so n
 * steps reach (n - 1) / 30 seconds.
 */
namespace Qel.Engine.Tests;

public class TimelineTests : World
{
    private readonly ClipPlayer _panel;
    private readonly Animator _title;

    public TimelineTests() => (_panel, _title) = (Place(new ClipPlayer()), Place(new Animator()));

    [Theory]
    [InlineData(0, true, 0)]
    [InlineData(0.5, true, 0)]
    [InlineData(1.25, false, 25)]
    [InlineData(2, false, 100)]
    [InlineData(2.5, true, 100)]
    [InlineData(3, true, 100)] // the last moment still shows what ends there
    public void An_evaluation_puts_everything_where_it_belongs(double time, bool isOn, float x)
    {
        var player = Place(MakePlayer());
        // Evaluating the end first leaves the title at 100, so the jump back shows which tracks
        // undo their work. Before 1 s the move track does nothing, and 100 is expected instead of
        // x.
        player.Time = 3;
        player.Evaluate();
        player.Time = time;
        player.Evaluate();
        Assert.Equal(isOn, _panel.SceneObject.IsActive);
        Assert.Equal(time < 1 ? 100 : x, _title.Transform.LocalPosition.X, 0.01f); // before its clips a track leaves things alone
    }

    [Theory]
    [InlineData(EndMode.Stop, false, 3)]
    [InlineData(EndMode.Hold, true, 3)]
    [InlineData(EndMode.Loop, true, 0.5)] // 3.5 s are gone
    public void The_time_stands_exactly_at_the_end(EndMode mode, bool isPlaying, double time)
    {
        var player = Place(MakePlayer(mode));
        var stops = 0;
        player.Stopped += _ => stops++;
        // 106 steps are 3.5 s on a timeline of 3 s: Loop is 0.5 s into its second pass, the others
        // stand at 3. Hold still counts as playing and so raises no Stopped.
        Step(106);
        Assert.Equal((isPlaying, isPlaying ? 0 : 1), (player.IsPlaying, stops));
        Assert.Equal(time, player.Time, 2);
        Assert.True(mode == EndMode.Loop || player.Time == player.Duration);
    }

    [Fact]
    public void A_listener_may_replay_the_last_moment_without_end()
    {
        var player = Place(MakePlayer(EndMode.Stop));
        var stops = 0;
        // The Stop inside the listener must not call the listener again, or this would never
        // return. The last Play leaves the player at its end, so it stops once more in the next
        // frame: 1, then 2.
        player.Stopped += _ =>
        {
            stops++;
            player.Play();
            player.Time = player.Duration;
            player.Evaluate();
            player.Stop();
            player.Play();
            player.Time = player.Duration;
        };
        // The first step shows 0 and ninety more make 3 s, the end.
        Step(91);
        var first = stops;
        Step();
        Assert.Equal((1, 2), (first, stops));
        Assert.Equal(100, _title.Transform.LocalPosition.X);
    }

    [Fact]
    public void Each_player_has_its_own_tracks()
    {
        var first = Place(MakePlayer());
        var second = Place(new TimelinePlayer { Timeline = first.Timeline });
        // The second player was given the first one's timeline, yet muting a track here must not
        // reach it.
        first.Timeline!.Find("Move")!.IsMuted = true;
        Assert.False(second.Timeline!.Find("Move")!.IsMuted);

        first.Time = 2;
        first.Evaluate();
        Assert.Equal(0, _title.Transform.LocalPosition.X);
        first.Timeline.Tracks[0].IsMuted = true; // mutes the group's tracks
        // At 2 s the activation track would switch the panel off, so it stays on just because the
        // group is muted.
        _panel.SceneObject.SetActive(true);
        first.Evaluate();
        Assert.True(_panel.SceneObject.IsActive);
    }

    [Fact]
    public void Control_clips_start_other_timelines_and_keep_their_time()
    {
        var inner = Place(MakePlayer());
        inner.SceneObject.SetActive(false);
        var stops = 0;
        inner.Stopped += _ => stops++;
        var outer = Place(new TimelinePlayer
        {
            Timeline = new()
            {
                LeastDuration = 5,
                Tracks = [new ControlTrack { Clips = [new ControlClip { Start = 1, Duration = 2, Source = inner.SceneObject }] }],
            },
        });
        // Ends at 29/30 s, one frame before the control clip starts at 1.
        Step(30);
        Assert.False(inner.SceneObject.IsActive);
        Step(10);
        Assert.Equal(outer.Time - 1, inner.Time, 6);
        // A jump within the clip takes the inner player along to 2.5 - 1 = 1.5 without stopping
        // it. The thirty steps after it pass the clip's end at 3, which stops it once and switches
        // its object off.
        outer.Time = 2.5;
        Step();
        Assert.Equal(1.5, inner.Time, 6);
        Assert.Equal(0, stops);
        Step(30);
        Assert.Equal((false, 1), (inner.SceneObject.IsActive, stops));
    }

    [Fact]
    public void A_track_may_send_the_player_elsewhere_for_the_next_evaluation()
    {
        var track = new LoopingTrack();
        var player = Place(new TimelinePlayer { Timeline = new() { LeastDuration = 1, Tracks = [track] } });
        // The player works with its own copy of the track, so the times have to be read from there
        // and not from the track made above.
        var own = (LoopingTrack)player.Timeline!.Tracks[0];
        // Forty frames are 1.3 s, longer than the timeline; it still plays because the track sends
        // it back from 0.5 to 0.2 each time. A frame may overshoot 0.5 by up to 1/30, hence 0.54.
        Step(40);
        Assert.True(player.IsPlaying);
        Assert.InRange(own.Times.Max(), 0.5, 0.54);
        Assert.All(own.Times.Zip(own.Times.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
    }

    private TimelinePlayer MakePlayer(EndMode mode = EndMode.Stop) => new()
    {
        EndMode = mode,
        Timeline = new()
        {
            Tracks =
            [
                new TrackGroup
                {
                    Name = "Default",
                    Tracks =
                    [
                        new ActivationTrack
                        {
                            // On from 0 to 1 and from 2.5 to 3. The second clip ends last and so
                            // sets the timeline's duration of 3 s.
                            Target = _panel,
                            Clips = [new() { Duration = 1 }, new() { Start = 2.5, Duration = 0.5 }],
                        },
                    ],
                },
                new AnimationTrack
                {
                    Name = "Move",
                    Target = _title,
                    Clips = [new AnimationClip(1, new((pose, t) => pose.Move(x: 100 * t), 1))],
                },
            ],
        },
    };

    private sealed class LoopingTrack : Track
    {
        public List<double> Times { get; } = [];

        protected override void Evaluate(TimelinePlayer player, double time)
        {
            Times.Add(time);
            if (time >= 0.5)
                player.Time = 0.2;
        }
    }
}
