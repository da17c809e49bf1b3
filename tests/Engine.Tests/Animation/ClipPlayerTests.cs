/*
 * Plays clips on a single object and compares its position with the number of frames gone by. The
 * clips last ten frames and move ten units, each along its own axis, so one frame is one unit and
 * the axis tells which clip is at work. The first step after Play shows the pose at the start
 * without advancing, so n steps show the pose of frame n - 1. The test class is created anew for
 * each test, so the player in _player carries nothing over.
 */
using System.Numerics;

namespace Qel.Engine.Tests;

public class ClipPlayerTests : World
{
    /// <summary>
    /// Clip lengths are given in frames through this, which keeps the expected positions whole
    /// numbers.
    /// </summary>
    private const float Frame = (float)GameLoop.FrameSeconds;

    private readonly ClipPlayer _player;

    public ClipPlayerTests() => _player = Place(new ClipPlayer
    {
        PlaysWhenActivated = false,
        Clips =
        [
            new((pose, t) => pose.Move(x: 10 * t), 10 * Frame) { Name = "Go" },
            new((pose, t) => pose.Move(y: 10 * t), 10 * Frame) { Name = "Rise", Wrap = WrapMode.Loop },
            new((pose, t) => pose.Move(z: 10 * t), 10 * Frame) { Name = "Hold", Wrap = WrapMode.Hold },
        ],
    });

    private Vector3 At => _player.Transform.LocalPosition;

    [Fact]
    public void A_clip_shows_its_first_pose_first_isnt_restarted_and_leaves_its_last()
    {
        // A clip's movement is added to where the object stood, so x runs from 100 to 110.
        _player.Transform.LocalPosition = new(100, 0, 0);
        Assert.True(_player.Play("Go"));
        Step();
        Assert.Equal(100, At.X);
        Step(4);
        // If this restarted the clip, the next step would show 100 again instead of 105.
        _player.Play("Go");
        Step();
        Assert.Equal(105, At.X, 0.01f);

        Step(6);
        Assert.False(_player.IsPlaying);
        // At its end the clip's time goes back to 0, while the object stays in the last pose.
        Assert.Equal((110, 0), (At.X, _player["Go"]!.Time));
        _player.Transform.LocalPosition = new(200, 0, 0); // placed anew, the next clip starts out from there
        _player.Play("Go");
        Step(2);
        Assert.Equal(201, At.X, 0.01f);
        Assert.False(_player.Play("None"));
    }

    [Fact]
    public void A_time_set_by_code_is_where_it_starts_and_counts_as_it_is()
    {
        // A time set before Play is kept, and the first step shows just that time: 5, then 6.
        _player["Go"]!.Time = 5 * Frame;
        _player.Play("Go");
        Step();
        Assert.Equal(5, At.X, 0.01f);
        Step();
        Assert.Equal(6, At.X, 0.01f);

        _player["Go"]!.NormalizedTime = 0.2f;
        _player["Go"]!.Speed = 0;
        Step(20);
        Assert.Equal(2, At.X, 0.01f);
        Assert.True(_player.IsPlaying);

        _player["Go"]!.NormalizedTime = 0.8f;
        // Shows the new time at once, without a step. Stop then rewinds the time but leaves the
        // pose.
        _player.Sample();
        Assert.Equal(8, At.X, 0.01f);
        _player.Stop();
        Assert.Equal((8, 0), (MathF.Round(At.X), _player["Go"]!.Time));
    }

    [Fact]
    public void Clips_blend_and_queue()
    {
        _player.Play("Go");
        _player.PlayQueued("Rise");
        // Eleven steps bring Go to frame 10, its end. Rise shows its start in the next step, so
        // six more make y = 5, and x falls back to 0 because Rise doesn't move it.
        Step(11);
        Assert.True(_player.IsPlaying); // the queue goes on without a gap
        Assert.Equal(10, At.X, 0.01f);
        Step(6);
        Assert.Equal((0, 5), (At.X, MathF.Round(At.Y, 2)));

        _player.CrossFade("Hold", 4 * Frame);
        var last = At.Y;
        for (var i = 0; i < 3; i++)
        {
            Step();
            // Rise gains up to a unit a frame while its weight falls, so its height may not jump
            // beyond that, nor drop to nothing before the fade is over.
            Assert.InRange(At.Y, 0.1f, last + 1);
            Assert.InRange(_player["Hold"]!.Weight, 0.1f, 0.9f);
        }

        Step(12);
        Assert.Equal(new Vector3(0, 0, 10), At);
        Assert.False(_player["Rise"]!.IsPlaying);
        Assert.True(_player.IsPlaying); // a held pose doesn't end
    }

    /// <summary>
    /// Twenty-one steps show frames 0 to 20: an event at the start of Rise is met at 0, 10 and 20,
    /// one at its middle at 5 and 15.
    /// </summary>
    [Theory]
    [InlineData("Go", 0, 12, 1)]
    [InlineData("Go", 0.999f, 12, 1)]
    [InlineData("Rise", 0, 21, 3)] // each pass
    [InlineData("Rise", 0.5f, 21, 2)]
    public void Events_are_called_once_a_pass(string clip, float at, int frames, int calls)
    {
        var witness = _player.SceneObject.Add(new Witness());
        _player[clip]!.Events.Add(new(at * 10 * Frame, "Call") { Text = "x" });
        _player.Play(clip);
        Step(frames);
        Assert.Equal(calls, witness.Calls);
    }

    [Fact]
    public void Events_belong_to_the_player_and_a_jump_leaves_them_out()
    {
        var witness = _player.SceneObject.Add(new Witness());
        // Both players have the same clips, but the event is added to the state of one, so the
        // other's witness must hear nothing.
        var other = Place(new ClipPlayer { Clips = _player.Clips });
        var otherWitness = other.SceneObject.Add(new Witness());
        _player["Go"]!.Events.Add(new(0, "Call"));
        other.Play("Go");

        _player.Play("Go");
        // A jump over the whole clip skips the event at 0, while moving on by a single frame, as
        // below, still counts as playing through it.
        _player["Go"]!.NormalizedTime = 1;
        Step(2);
        Assert.Equal((0, 0), (witness.Calls, otherWitness.Calls));

        _player.Play("Go");
        _player["Go"]!.Time = Frame; // driven by code frame by frame
        Step();
        Assert.Equal(1, witness.Calls);
    }

    [Fact]
    public void Layers_lie_over_each_other_by_their_weights()
    {
        var go = new ClipState(_player["Go"]!.Clip) { Weight = 1 };
        var rise = new ClipState(_player["Rise"]!.Clip) { Weight = 0.25f };
        // Setting place 6 makes seven layers, with empty ones between. After six steps both clips
        // stand at 5: x is 5 * 0.75 = 3.75 and y is 5 * 0.25 = 1.25.
        var mixer = Place(new LayerMixer { [0] = go, [6] = rise });
        Step(6);
        Assert.Equal(7, mixer.Count);
        Assert.Equal(new Vector3(3.75f, 1.25f, 0), Rounded(mixer.Transform.LocalPosition));

        (go.IsPaused, rise.Weight) = (true, 0);
        Step(2);
        Assert.Equal(new Vector3(5, 0, 0), Rounded(mixer.Transform.LocalPosition));
        mixer[0] = null;
        Step();
        Assert.Equal(Vector3.Zero, mixer.Transform.LocalPosition);

        static Vector3 Rounded(Vector3 place) => new(MathF.Round(place.X, 3), MathF.Round(place.Y, 3), place.Z);
    }

    internal sealed class Witness : Component
    {
        public int Calls { get; private set; }

        [CalledByName]
        public void Call() => Calls++;
    }
}
