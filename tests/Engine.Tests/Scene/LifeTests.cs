/*
 * Checks the life of scene objects and components: the order of callbacks, destruction, parents
 * and routines. `Witness` writes its callbacks to the static list `_calls`, routines add their own
 * lines, and the tests compare the list after stepping the world. Tests that care only about
 * routines filter out the lines of the object that owns them. The last test builds objects on
 * other threads while this one keeps stepping.
 */
using System.Collections;

namespace Qel.Engine.Tests;

public class LifeTests : World
{
    private static readonly List<string> _calls = [];

    /// <summary>
    /// The list outlives the test instance, so each case has to begin by emptying it.
    /// </summary>
    public LifeTests() => _calls.Clear();

    [Fact]
    public void Callbacks_come_in_order_and_a_whole_scene_is_created_before_the_first_start()
    {
        Scenes.Register("Room", () => [new Witness("a").SceneObject, new Witness("b").SceneObject]);
        var load = Scenes.LoadAsync("Home/Room");
        load.Completed += _ => _calls.Add("loaded");
        // The call only asks for the scene. Its objects are made in the next step, which is why
        // `Completed` can still be attached after it.
        Assert.Empty(_calls);

        Step();
        Assert.Equal(
            ["a created", "a enabled", "b created", "b enabled", "a start", "b start", "loaded",
                "a update", "b update", "a late", "b late"],
            _calls);
    }

    [Fact]
    public void A_template_copy_is_awake_when_the_call_returns_and_an_inactive_one_sleeps()
    {
        var parent = Place(new Witness("parent"));
        _calls.Clear();

        new Template<Witness>(() => new Witness("copy")).Create(parent.SceneObject);
        // No "start" yet: creating and enabling happen within the call, while the start is left to
        // a later step.
        Assert.Equal(["copy created", "copy enabled"], _calls);

        _calls.Clear();
        var sleeper = new Witness("sleeper");
        sleeper.SceneObject.SetActive(false);
        sleeper.SceneObject.SetParent(parent.SceneObject);
        Step();
        // Being put under an active parent isn't enough. `OnCreated` waits until the object itself
        // is switched on, and then comes within that call.
        Assert.DoesNotContain("sleeper created", _calls);
        sleeper.SceneObject.SetActive(true);
        Assert.Contains("sleeper created", _calls);
    }

    [Fact]
    public void Destroyed_objects_work_until_the_frame_ends_and_count_as_absent_afterwards()
    {
        var parent = Place(new Witness("parent"));
        var child = new Witness("child");
        child.SceneObject.SetParent(parent.SceneObject);
        Step();
        _calls.Clear();

        parent.SceneObject.Destroy();
        Assert.True(parent.IsAlive());
        Step();

        Assert.False(parent.IsAlive());
        // The cast checks that a reference typed as plain `object` also counts as absent.
        Assert.False(((object)child.SceneObject).IsAlive());
        Assert.Null(Components.Find<Witness>());
        // The child goes with its parent and hears of it exactly once.
        Assert.Single(_calls, "child destroyed");
        _calls.Clear();
        Step();
        Assert.Empty(_calls);
    }

    [Fact]
    public void A_failing_callback_is_logged_with_its_path_and_the_others_go_on()
    {
        Place(new Witness("bad") { Fails = true });
        Place(new Witness("good"));
        // Once for each of the two steps: a component that throws isn't switched off but called
        // again in the next frame.
        ExpectLog("'bad'", times: 2);
        Step(2);

        Assert.Equal(2, _calls.Count(call => call == "good update"));
    }

    /// <summary>
    /// The parent's scale makes (0, 0, 3) into (0, 0, 6), its turn by 90 degrees into (6, 0, 0),
    /// and its place into (16, 0, 0). With `keepWorld` the object stays at (0, 0, 3), and its local
    /// scale becomes 0.5 to make up for the parent's 2.
    /// </summary>
    [Fact]
    public void Reparenting_keeps_local_values_or_the_place_in_the_world()
    {
        var parent = Place(new Witness("parent"));
        parent.Transform.LocalPosition = new(10, 0, 0);
        parent.Transform.LocalEulerAngles = new(0, 90, 0);
        parent.Transform.LocalScale = new(2);
        var local = new Witness("local") { Transform = { LocalPosition = new(0, 0, 3) } };
        var world = new Witness("world") { Transform = { LocalPosition = new(0, 0, 3) } };

        local.SceneObject.SetParent(parent.SceneObject);
        world.SceneObject.SetParent(parent.SceneObject, keepWorld: true);

        AssertNear(new(16, 0, 0), local.Transform.Position);
        AssertNear(new(0, 0, 3), world.Transform.Position);
        AssertNear(new(0.5f), world.Transform.LocalScale);

        static void AssertNear(System.Numerics.Vector3 expected, System.Numerics.Vector3 actual) =>
            Assert.True((expected - actual).Length() < 1e-4f, $"{expected} is not {actual}");
    }

    [Fact]
    public void Routines_nest_wait_and_end_with_their_object()
    {
        var owner = Place(new Witness("owner"));
        owner.StartRoutine(Outer());
        Assert.Equal("inner 1", _calls[^1]); // the first step runs in the starting call
        Step();
        Assert.Equal(["inner 2", "outer"], _calls.Where(call => !call.Contains("owner", StringComparison.Ordinal)).TakeLast(2));
        // At 30 steps a second, two steps are about 0.067 seconds, short of the 0.09 to wait for.
        // The next two pass it.
        Step(2);
        Assert.NotEqual("waited", _calls[^1]);
        Step(2);
        Assert.Contains("waited", _calls);

        owner.StartRoutine(Endless());
        Step();
        owner.Enabled = false; // switching the component off doesn't stop it
        _calls.Clear();
        Step();
        Assert.Equal(["turn"], _calls);
        // Unlike disabling the component, this ends the routine: the list stays at one "turn", and
        // a new routine can't be started, so null comes back.
        owner.SceneObject.SetActive(false);
        Step();
        Assert.Equal(["turn"], _calls);
        Assert.Null(owner.StartRoutine(Endless()));

        static IEnumerator Outer()
        {
            yield return Inner();
            _calls.Add("outer");
            yield return Wait.Seconds(0.09f);
            _calls.Add("waited");
        }

        static IEnumerator Inner()
        {
            _calls.Add("inner 1");
            yield return null;
            _calls.Add("inner 2");
        }

        static IEnumerator Endless()
        {
            while (true)
            {
                yield return null;
                _calls.Add("turn");
            }
        }
    }

    [Fact]
    public void Work_for_the_next_frame_leaves_the_one_in_which_an_update_has_begun_it()
    {
        Place(new Beginner { Routine = Work() });
        Step(2);
        Assert.Contains("later by 1", _calls);

        IEnumerator Work()
        {
            // An iterator runs nothing until it is first advanced, so this reads the frame of the
            // update that starts the routine, not the one in which `Work()` was called. A result
            // of 0 would mean that it went on later in the same frame.
            var frame = Time.FrameCount;
            yield return Wait.NextFrame;
            _calls.Add($"later by {Time.FrameCount - frame}");
        }
    }

    /// <summary>
    /// C# runs the `finally` of a suspended iterator only when it is disposed. So whatever ends the
    /// routine must dispose the nested iterator first and then the outer one. Only a routine that
    /// runs through reaches "end".
    /// </summary>
    [Theory]
    [InlineData("stopped", "inner, outer")]
    [InlineData("destroyed", "inner, outer")]
    [InlineData("switches itself off", "inner, outer")]
    [InlineData("fails", "inner, outer")]
    [InlineData("ends", "inner, outer, end")]
    public void What_a_routine_has_taken_it_gives_back_however_it_ends(string way, string given)
    {
        var owner = Place(new Witness("owner"));
        _calls.Clear();
        // Zero times for the other ways, since only the failing one may log.
        ExpectLog("It fails.", times: way == "fails" ? 1 : 0);
        var routine = owner.StartRoutine(Outer())!;
        if (way == "stopped")
            routine.Stop();
        if (way == "destroyed")
            owner.SceneObject.Destroy();
        Step(3);
        Assert.Equal(given, string.Join(", ", _calls.Where(call => !call.Contains("owner", StringComparison.Ordinal))));

        IEnumerator Outer()
        {
            try
            {
                yield return Inner();
            }
            finally
            {
                _calls.Add("outer");
            }

            _calls.Add("end");
        }

        IEnumerator Inner()
        {
            try
            {
                yield return null;
                if (way == "fails")
                    throw new InvalidOperationException("It fails.");
                // The object goes inactive in the middle of the routine's own step, so the code
                // runs on to the next yield before it can be ended there.
                if (way == "switches itself off")
                    owner.SceneObject.SetActive(false);
                yield return null;
            }
            finally
            {
                _calls.Add("inner");
            }
        }
    }

    [Fact]
    public void Figures_are_put_together_on_other_threads_while_the_scene_runs()
    {
        // Nothing here belongs to the scene, so pairs may be joined on many threads at once. The
        // task isn't awaited, so a failure would show only in its `Exception`, which is checked at
        // the end.
        var making = Task.Run(() => Parallel.For(0, 200_000, _ => new SceneObject("hand").SetParent(new SceneObject("arm"))));
        while (!making.IsCompleted)
        {
            Place(new Witness("guest")).SceneObject.Destroy();
            Step();
        }

        Assert.Null(making.Exception);
    }

    /// <summary>Begins a routine in its first update.</summary>
    private sealed class Beginner : Component
    {
        private bool _hasBegun;

        public required IEnumerator Routine { get; init; }

        protected override void OnUpdate()
        {
            if (!_hasBegun)
                StartRoutine(Routine);
            _hasBegun = true;
        }
    }

    /// <summary>
    /// Logs its callbacks under its name. A failing one throws before it logs, so it leaves no
    /// "update" line.
    /// </summary>
    private sealed class Witness : Component
    {
        public Witness(string name) => Name = name;

        public bool Fails { get; init; }

        protected override void OnCreated() => _calls.Add($"{Name} created");

        protected override void OnEnabled() => _calls.Add($"{Name} enabled");

        protected override void OnStart() => _calls.Add($"{Name} start");

        protected override void OnUpdate()
        {
            if (Fails)
                throw new InvalidOperationException("broken");
            _calls.Add($"{Name} update");
        }

        protected override void OnLateUpdate() => _calls.Add($"{Name} late");

        protected override void OnDestroyed() => _calls.Add($"{Name} destroyed");
    }
}
