/*
 * Tests the lifetimes of shared objects: singleton behaviours, plain singletons, pooled copies and
 * objects that end with their owner. Small private classes count their awakenings, uses or ends,
 * and the tests compare those counts after placing, renting, returning or destroying. Memory's
 * counter is static, so its test needs to be the only one that uses that class.
 */
using Qel.Engine;

namespace Qel.Client.Tests;

public class SingletonTests : World
{
    [Fact]
    public void The_first_one_is_registered_and_the_end_of_any_clears_it()
    {
        Assert.Null(Service.InstanceOrNull);
        var first = Place(new Service());
        var second = Place(new Service());
        Assert.Same(first, Service.Instance);
        Assert.Equal((1, 0), (first.Awakenings, second.Awakenings));

        // Destroying the second, which was never registered, clears the registration all the same.
        // The next use of Instance searches again, finds the first and wakes it a second time.
        second.DestroyNow();
        Assert.False(Service.Exists);
        Assert.Same(first, Service.Instance); // found again, and set up again
        Assert.Equal(2, first.Awakenings);
    }

    [Fact]
    public void Plain_data_is_made_on_first_use_and_stays()
    {
        Assert.Equal(0, Memory.Made);
        Memory.Instance.Page = 3;
        // Resets the engine's world; Memory isn't part of it and keeps both its page and its
        // single instance.
        GameLoop.Reset(); // not even a new game clears it
        Assert.Equal((3, 1), (Memory.Instance.Page, Memory.Made));
    }

    [Fact]
    public void A_pool_makes_copies_up_to_its_maximum_and_rents_the_last_returned_first()
    {
        var root = Place(new Service()).SceneObject;
        var pool = new ObjectPool<Witness>();
        // At most two copies, numbered from "0" as they are made; the callback counts each rental.
        pool.Initialize(new(() => new Witness()), root, 2, copy => copy.Uses++, null);

        var first = pool.Rent(isActive: true)!;
        var second = pool.Rent(isActive: false)!;
        Assert.Null(pool.Rent(isActive: true));
        Assert.Equal(("0", "1", false), (first.Name, second.Name, second.SceneObject.IsSelfActive));

        pool.Return(second);
        // Refused while the first copy is still out; with force it works below even though a copy
        // is rented.
        Assert.False(pool.Clear(forceClear: false));
        pool.Return(first);
        // Returned last, so rented first; a queue would have given the second.
        Assert.Same(first, pool.Rent(isActive: true));
        Assert.Equal(2, first.Uses);
        Assert.True(pool.Clear(forceClear: true));
        Step();
        Assert.False(second.IsAlive());
    }

    [Fact]
    public void Objects_go_with_their_behaviour_the_last_first()
    {
        var owner = Place(new Witness());
        var ended = new List<string>();
        owner.AutoDestroy(new Thing("a", ended));
        // AutoDestroy hands back what it was given. Destroyed by hand here, "b" must not end again
        // with its owner, so the rest follows in reverse: "c", then "a".
        owner.AutoDestroy(new Thing("b", ended)).Destroy();
        owner.AutoDestroy(new Thing("c", ended));
        owner.DestroyNow();

        Assert.Equal(["b", "c", "a"], ended);
    }

    private sealed class Service : SingletonBehaviour<Service>
    {
        public int Awakenings { get; private set; }

        protected override void OnSingletonAwake() => Awakenings++;
    }

    private sealed class Memory : Singleton<Memory>
    {
        public Memory() => Made++;

        public static int Made { get; private set; }

        public int Page { get; set; }
    }

    private sealed class Witness : QelBehaviour
    {
        public int Uses { get; set; }
    }

    private sealed class Thing(string name, List<string> ended) : IDestroyable
    {
        public bool IsDestroyed { get; private set; }

        public void Destroy()
        {
            IsDestroyed = true;
            ended.Add(name);
        }
    }
}
