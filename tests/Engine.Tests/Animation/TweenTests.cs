/*
 * Checks tweens, which carry a value from a start to an end and hand it to a callback. A tween
 * runs from its creation on, without being placed in a scene, and its first step already moves it
 * on by a frame, so 0.1 s is done after three. Apart from plain runs, the tests cover control by
 * code, routines that wait for a tween, owners that are destroyed, and a TweenAnimation that plays
 * a clip through its tween.
 */
using System.Collections;
using System.Numerics;

namespace Qel.Engine.Tests;

public class TweenTests : World
{
    [Fact]
    public void Values_of_each_kind_arrive_exactly()
    {
        var (number, whole, big) = (0f, 0, 0L);
        var (point, color) = (Vector3.Zero, Color.Clear);
        _ = new Tween<float>(1, 3, 0.1f, value => number = value);
        _ = new Tween<int>(10, -7, 0.1f, value => whole = value);
        // long.MaxValue has no exact float or double, so an end reached by rounding would show
        // here.
        _ = new Tween<long>(0, long.MaxValue, 0.1f, value => big = value);
        _ = new Tween<Vector3>(Vector3.Zero, new(1, 2, 3), 0.1f, value => point = value);
        _ = new Tween<Color>(Color.Black, Color.White, 0.1f, value => color = value);

        Step();
        Assert.InRange(number, 2, 2.2f); // the usual easing is past half after a third of the time
        Step(3);
        Assert.Equal((3, -7, long.MaxValue), (number, whole, big));
        Assert.Equal((new Vector3(1, 2, 3), Color.White), (point, color));
    }

    [Fact]
    public void A_kept_tween_plays_forwards_backwards_and_again()
    {
        var (value, completed) = (0f, 0);
        // Kept, so that it can be played again after it has completed.
        var tween = new Tween<float>(0, 1, 0.1f, next => value = next) { IsKept = true };
        tween.Completed += () => completed++;

        Step(4);
        Assert.Equal((1, 1), (value, completed));
        tween.PlayBackwards();
        Step();
        tween.Pause();
        var paused = value;
        Step(5);
        Assert.Equal(paused, value);
        Assert.InRange(value, 0.1f, 0.99f);
        // Play goes on in the direction it had before the pause, here backwards, so it arrives at
        // 0. Arriving there counts as completed too.
        tween.Play();
        Step(4);
        Assert.Equal((0, 2), (value, completed));

        tween.Restart();
        Step();
        // Changing the end halfway doesn't start over or complete early: it arrives at 5 and
        // completes once.
        tween.ChangeEnd(5);
        Step(4);
        Assert.Equal((5, 3), (value, completed));
        tween.Kill();
        // A killed tween can't be revived: a restart that worked would have brought the value
        // below 5.
        tween.Restart();
        Step(2);
        Assert.Equal(5, value);
    }

    [Fact]
    public void A_routine_waits_and_a_skip_lands_on_the_end()
    {
        var owner = Place(new Owner());
        var (value, done) = (0L, 0);
        var tween = new Tween<long>(0, 900, 1, next => value = next);
        owner.StartRoutine(Waiting());
        Step(5);
        Assert.Equal(0, done);

        // With no time left the tween sets its end in the next step; the routine waiting for it
        // has gone on by the step after.
        tween.ChangeValues(900, 900, 0); // how skipping code ends a count
        Step();
        Assert.Equal(900, value);
        Step();
        Assert.Equal(1, done);

        IEnumerator Waiting()
        {
            yield return tween;
            done++;
        }
    }

    [Fact]
    public void A_tween_goes_with_its_owner_and_a_failing_one_ends_alone()
    {
        var owner = Place(new Owner());
        var (owned, free) = (0f, 0f);
        _ = new Tween<float>(0, 1, 1, value => owned = value) { Owner = owner };
        _ = new Tween<float>(0, 1, 1, _ => throw new InvalidOperationException("broken"));
        _ = new Tween<float>(0, 1, 1, value => free = value);
        // Has to be announced before the step in which the callback throws.
        ExpectLog("broken");
        Step();
        owner.SceneObject.DestroyNow();
        var last = owned;
        Step(40);

        // The owned value stays where it was when its owner was destroyed, while the free one
        // arrives in spite of the failure beside it.
        Assert.Equal((last, 1), (owned, free));
    }

    [Fact]
    public void A_switch_slides_there_and_back()
    {
        var knob = Place(new TweenAnimation { Clip = Motions.SlideOut(x: 40, seconds: 0.1f) });
        // The animation doesn't start by itself; it waits at its beginning until told to play
        // forwards.
        Step(5);
        Assert.Equal(0, knob.Transform.LocalPosition.X);
        knob.Tween.PlayForwards();
        Step(2);
        Assert.InRange(knob.Transform.LocalPosition.X, 1, 39);
        Step(3);
        Assert.Equal(40, knob.Transform.LocalPosition.X);
        knob.Tween.PlayBackwards();
        Step(5);
        Assert.Equal(0, knob.Transform.LocalPosition.X);
    }

    private sealed class Owner : Component;
}
