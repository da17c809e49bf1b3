/*
 * Drives an animator through its states frame by frame and checks which state it is in and what it
 * shows. A test places an animator with a set of states, sets triggers or plays a state by name,
 * lets frames pass with Step and then reads the state. A frame lasts a thirtieth of a second, so a
 * motion of 0.1 s is over after three.
 */
namespace Qel.Engine.Tests;

public class AnimatorTests : World
{
    private static readonly WindowStates _window = new()
    {
        In = Motions.Pop(0.1f),
        Loop = Motions.Pulse(seconds: 0.2f),
        Out = Motions.Shrink(0.1f),
    };

    [Fact]
    public void A_window_opens_loops_and_closes()
    {
        var animator = Place(new Animator { States = _window });
        Assert.Equal("In", animator.State);
        Step(5);
        Assert.Equal("Loop", animator.State);
        Step(20);
        // Twenty frames are about 0.67 s, more than three passes of 0.2 s.
        Assert.True(animator.NormalizedTime > 2); // grows on in loops

        animator.SetTrigger("End");
        Step();
        Assert.Equal("Out", animator.State);
        Step(4);
        Assert.Equal("End", animator.State);
        Assert.Equal(0, animator.Transform.LocalScale.X);
    }

    [Theory]
    [InlineData(false, "Loop")]
    [InlineData(true, "End")]
    public void A_trigger_set_before_play_is_kept(bool closes, string last)
    {
        var popup = Place(new Animator { States = PopupStates.Usual });
        popup.SetTrigger("Open");
        popup.SetBool("Close", closes);
        // Play must not clear the trigger set above: it is what leads from Wait to In in the next
        // step.
        Assert.True(popup.Play("Wait"));
        Step();
        Assert.Equal("In", popup.State);
        Step(70);
        Assert.Equal(last, popup.State);
    }

    [Fact]
    public void A_window_can_be_closed_while_it_opens_but_not_while_disabled()
    {
        var animator = Place(new Animator { States = _window });
        animator.SetTrigger("End");
        // While disabled, the animator neither moves on nor uses up the trigger, so one step after
        // enabling is enough to reach Out.
        animator.Enabled = false;
        Step(10);
        Assert.Equal("In", animator.State);
        animator.Enabled = true;
        Step();
        Assert.Equal("Out", animator.State);
    }

    [Fact]
    public void A_new_activation_begins_anew_and_forgets_triggers()
    {
        var animator = Place(new Animator { States = _window });
        Step(10);
        animator.SetTrigger("End");
        animator.SceneObject.SetActive(false);
        // Had the trigger outlived this, the ten steps below would lead on to Out instead of
        // staying in Loop.
        animator.SceneObject.SetActive(true);
        Assert.Equal("In", animator.State);
        Step(10);
        Assert.Equal("Loop", animator.State);
    }

    [Fact]
    public void States_are_played_at_a_time_and_shown_at_once()
    {
        var animator = Place(new Animator { States = PartStates.Usual with { In = Motions.SlideIn(x: 100, seconds: 1) } });
        Assert.Equal("wait01", animator.State);
        Assert.True(animator.Has("Base Layer.in01"));
        Assert.False(animator.Play("in02"));

        animator.Play("Base Layer.in01", 0.5f);
        animator.Update(0);
        // 25 and not 50 at half time: the slide slows towards its end, so three quarters of the
        // way are done.
        Assert.Equal(25, animator.Transform.LocalPosition.X, 0.01f);
        Assert.Equal(1, animator.Transform.LocalScale.X); // what a state leaves out stands at rest
        // Without a time, playing the state that already plays doesn't restart it; with one, as
        // below, it jumps there.
        animator.Play("in01");
        Assert.Equal(0.5f, animator.NormalizedTime);
        animator.Play("in01", 1);
        Step(2);
        Assert.Equal("loop01", animator.State);
    }

    [Fact]
    public void Scripts_follow_their_state()
    {
        var calls = new List<string>();
        var animator = Place(new Animator
        {
            States = _window with { Scripts = [new("Loop", () => new Script(calls))] },
        });
        Step(5);
        animator.SetTrigger("End");
        Step(3);
        // Distinct folds the repeated updates into one, so this checks the order of the calls, not
        // their number.
        Assert.Equal(["enter Loop", "update", "leave"], calls.Distinct());
    }

    private sealed class Script(List<string> calls) : StateScript
    {
        protected override void OnEnter(Animator animator) => calls.Add("enter " + animator.State);

        protected override void OnUpdate(Animator animator) => calls.Add("update");

        protected override void OnLeave(Animator animator) => calls.Add("leave");
    }
}
