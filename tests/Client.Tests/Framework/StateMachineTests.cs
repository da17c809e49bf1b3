/*
 * Drives a state machine and nested routines step by step and compares what they wrote to a log.
 * The constructor registers this object's private routines Opening, Waiting and Talking under the
 * states of the same names, while Closed has none. Update moves the game clock and then the
 * machine, so a test decides when a step happens. The nested Keeper does the same as a component
 * inside the world, to show that finally blocks run when a state or its owner ends.
 */
using System.Collections;
using Qel.Engine;

namespace Qel.Client.Tests;

public partial class StateMachineTests : World, IStateOwner<StateMachineTests.State>
{
    private readonly List<string> _log = [];
    private readonly StateMachine<State> _machine = new(State.Opening);

    /// <summary>
    /// Routines are found by name, so renaming one of the private iterators below, or a state,
    /// breaks the link without a compile error.
    /// </summary>
    public StateMachineTests() => _machine.SearchAndRegisterRoutine(this);

    /// <summary>
    /// The order counts: Next without an argument goes to the following value, here from Opening to
    /// Waiting to Closed. Talking stands behind Closed and is reached by naming it.
    /// </summary>
    public enum State : byte
    {
        Opening,
        Waiting,
        Closed,
        Talking,
    }

    [Fact]
    public void Routines_of_the_states_names_run_one_after_the_other()
    {
        Assert.Equal(State.Opening, _machine.Current);
        Update(); // enters and takes the first step
        Assert.Equal(["opening"], _log);
        Assert.Equal(0, _machine.Time);

        Update(); // changes inside the routine: the next one starts with the next update
        Assert.Equal(["opening", "opened"], _log);
        Assert.Equal(State.Waiting, _machine.Current);
        Update();
        Assert.Equal("waiting", _log[^1]);
        // The change to Waiting came inside the update before, so this one already adds a delta.
        // The very first update, which entered Opening, left the time at 0.
        Assert.Equal(Time.Delta, _machine.Time);

        _machine.Next(); // no routine bears this name: the machine parks
        Update();
        Update();
        Assert.Equal((State.Closed, 0f), (_machine.Current, _machine.Time));
    }

    [Fact]
    public void Reserved_changes_come_with_the_next_update_and_only_the_last_counts()
    {
        var left = new List<State>();
        Update();
        // Leave is handed the state that comes, not the one that goes: Opening is current here,
        // yet Talking lands in the list.
        _machine.Leave = left.Add;
        _machine.ReserveNext(State.Waiting);
        _machine.ReserveNext(State.Talking);
        // Reserving the current state doesn't cancel the earlier reservation either: Talking still
        // follows.
        _machine.ReserveNext(State.Opening); // the current one: no effect
        Assert.Equal(State.Opening, _machine.Current);
        Update();

        Assert.Equal([State.Talking], left);
        Assert.Equal("talking", _log[^1]);
    }

    [Fact]
    public void Setting_a_state_leaves_the_old_one_without_its_exit()
    {
        // This machine has callbacks instead of routines. Set runs the enter of Waiting but not
        // the exit of Opening, Next to the current state does nothing, and Next by name runs the
        // exit of Waiting. Leave isn't heard in either change.
        var machine = new StateMachine<State>(State.Opening);
        machine.Register(State.Opening, exit: () => _log.Add("exit"));
        machine.Register(State.Waiting, () => _log.Add("enter"), exit: () => _log.Add("exit waiting"));
        machine.Update();
        machine.Leave = _ => _log.Add("leave");
        machine.Set(State.Waiting);
        machine.Next(State.Waiting);
        machine.Next("Closed");

        Assert.Equal(["enter", "exit waiting"], _log);
        Assert.Throws<ArgumentException>(() => machine.Register(State.Waiting));
        // State names are matched by case.
        Assert.Throws<ArgumentException>(() => machine.Next("closed"));
    }

    [Theory]
    [InlineData(true, new[] { 1, 1, 3 })] // the parent goes on in the step in which the wait ends
    [InlineData(false, new[] { 1, 1, 1, 2, 3 })] // each end costs a step
    public void Nested_routines_and_waits(bool continuous, int[] progress)
    {
        // Outer runs inside the routine and writes here. With continuous updates the third step
        // ends the first wait, passes the condition that is already true and stops at 3: even a
        // wait of zero seconds lasts beyond the step in which it begins.
        var reached = 0;
        var routine = new Routine { ContinuousUpdate = continuous };
        routine.Start(Outer());
        foreach (var expected in progress)
        {
            GameLoop.Step();
            routine.Update();
            Assert.Equal(expected, reached);
        }

        IEnumerator Outer()
        {
            reached = 1;
            yield return Wait.Seconds(0.06f);
            reached = 2;
            yield return Wait.Until(() => true);
            reached = 3;
            yield return Wait.Seconds(0);
            reached = 4;
        }
    }

    [Theory]
    [InlineData(false, false)] // somebody else changes the state
    [InlineData(true, false)] // the innermost routine itself does, and finishes its step first
    [InlineData(false, true)] // the owner goes
    public void What_a_state_has_taken_is_given_back_when_it_ends(bool changesItself, bool ownerGoes)
    {
        var keeper = Place(new Keeper { ChangesItself = changesItself });
        Step(3);
        // Three steps are enough for "taken" and "next". A keeper that changes its own state has
        // left it by then, and its finally blocks ran from the inside out.
        Assert.Equal(changesItself ? ["taken", "next", "inner", "outer"] : ["taken", "next"], keeper.Log);

        if (ownerGoes)
            keeper.DestroyNow();
        else
            keeper.Machine.Next(State.Closed);
        // For the keeper that changed itself the second change to Closed has no effect, so the
        // same two entries are still the last.
        Assert.Equal(["inner", "outer"], keeper.Log[^2..]);
    }

    private void Update()
    {
        // The clock must move first, because the machine reads the delta of this step. The machine
        // is no component, so nothing else updates it.
        GameLoop.Step();
        _machine.Update();
    }

    private IEnumerator Opening()
    {
        _log.Add("opening");
        yield return null;
        _log.Add("opened");
        _machine.Next();
    }

    private IEnumerator Waiting()
    {
        _log.Add("waiting");
        yield return null;
    }

    private IEnumerator Talking()
    {
        _log.Add("talking");
        yield break;
    }

    private sealed partial class Keeper : Component, IStateOwner<State>
    {
        public StateMachine<State> Machine { get; } = new(State.Opening);

        public List<string> Log { get; } = [];

        public bool ChangesItself { get; init; }

        protected override void OnCreated() => Machine.SearchAndRegisterRoutine(this);

        protected override void OnUpdate() => Machine.Update();

        private IEnumerator Opening()
        {
            try
            {
                yield return Inner();
            }
            finally
            {
                Log.Add("outer");
            }
        }

        private IEnumerator Inner()
        {
            try
            {
                Log.Add("taken");
                yield return null;
                if (ChangesItself)
                    Machine.Next(State.Closed);
                Log.Add("next");
                // This wait never ends, so the finally blocks here and in Opening are reached only
                // if the machine disposes both iterators.
                yield return Wait.Until(() => false);
            }
            finally
            {
                Log.Add("inner");
            }
        }
    }
}
