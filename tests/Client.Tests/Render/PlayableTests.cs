/*
 * Checks how clips follow one another in a player: at once, by a blend or from a queue. The clips
 * hold the object at 10 or at 20, so its X tells which one is at work, and a value between them
 * means a blend. Starting a clip takes effect in later frames, hence the steps between a call and
 * its check.
 */
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Client.Tests.Render;

public sealed class PlayableTests : World
{
    private readonly PlayableWrapperObject _player;

    public PlayableTests() => _player = Place(new PlayableWrapperObject
    {
        Clips =
        [
            new Clip((pose, _) => pose.Move(x: 10), 1) { Name = "Right", Wrap = WrapMode.Loop },
            new Clip((pose, _) => pose.Move(x: 20), 0.5f) { Name = "Far" },
        ],
    });

    [Fact]
    public void One_clip_blends_into_another()
    {
        _player.Play();
        Step();
        Assert.Equal(10, _player.Transform.LocalPosition.X);

        _player.CrossFade("Far", 0.3f);
        Assert.Null(_player.GetState("Far")); // not seen yet
        Step(5);
        Assert.Equal(1, _player.GetState("Far")!.Weight + _player.GetState("Right")!.Weight, 0.01f);
        // The blend takes 0.3 seconds, nine steps. After eleven the old clip has no state any
        // more.
        Step(6);
        Assert.Equal(20, _player.Transform.LocalPosition.X, 0.01f);
        Assert.Null(_player.GetState("Right"));
    }

    [Fact]
    public void A_queued_clip_waits_for_the_end_of_the_first_pass()
    {
        _player.Play("Right");
        Assert.False(_player.PlayQueued("Far")!.IsPlaying);
        // Right loops, yet the queue waits just for its first pass of 30 steps: at 25 it still
        // plays, at 33 Far has taken over, and at 53 Far's 15 steps are over.
        Step(25);
        Assert.Equal(10, _player.Transform.LocalPosition.X);
        Step(8);
        Assert.Equal(20, _player.Transform.LocalPosition.X);
        Step(20);
        Assert.False(_player.IsPlaying);

        _player.Play("Far");
        _player.Stop();
        // Nothing plays after Stop, so the queued clip has no end to wait for.
        _player.PlayQueued("Right");
        Step(40);
        Assert.Equal(10, _player.Transform.LocalPosition.X);
        Assert.Null(_player.Play("Nothing"));
    }
}
