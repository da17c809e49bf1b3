/*
 * Checks how many particles an `Emitter` holds, where they are and what running it costs. Each
 * test places emitters, steps the world and reads `Particles`. The expected counts rest on 30
 * steps making one second, and on lifetimes long enough that particles die only where the test
 * wants it.
 */
using System.Numerics;

namespace Qel.Engine.Tests;

public class EmitterTests : World
{
    [Theory]
    [InlineData(30, 0, 1, 200, 30)]
    [InlineData(30, 0.5f, 1, 200, 15)]
    [InlineData(30, 0, 2, 200, 60)] // twice as fast
    [InlineData(30, 0, 0, 200, 0)]
    [InlineData(30, 0, 1, 10, 10)]
    public void Particles_come_at_their_rate(float rate, float delay, float speed, int most, int count)
    {
        var emitter = Place(new Emitter
        {
            Rate = rate, StartDelay = delay, SimulationSpeed = speed, MostParticles = most, Lifetime = 9,
        });
        Step(30);
        // One more or less is allowed, as a particle may fall on either side of the last frame.
        Assert.InRange(emitter.Particles.Length, count - 1, count + 1);

        emitter.IsEmitting = false;
        var last = emitter.Particles.Length;
        Step(30);
        Assert.Equal(last, emitter.Particles.Length); // those that are there live on
    }

    /// <summary>
    /// 50 frames are about 1.67 seconds. Looping, the bursts at 0, 0.5, 1 and 1.5 give 3 + 1 + 3 +
    /// 1 = 8, without looping only the first 4. The last particle is born at 0.5 and lives for 2
    /// seconds, so after 80 frames, about 2.67 seconds, the effect is over.
    /// </summary>
    [Theory]
    [InlineData(true, 8, true)]
    [InlineData(false, 4, true)]
    [InlineData(false, 0, false, 80)]
    public void Bursts_come_once_a_loop_and_an_effect_ends_with_its_last_particle(
        bool loops, int count, bool isPlaying, int frames = 50)
    {
        var emitter = Place(new Emitter { Bursts = [new(0, 3), new(0.5f, 1)], Loops = loops, Lifetime = 2 });
        Step(frames);
        Assert.Equal((count, isPlaying), (emitter.Particles.Length, emitter.IsPlaying));
    }

    [Fact]
    public void Particles_stay_behind_or_move_along_and_code_may_move_them()
    {
        var free = Place(new Emitter { Bursts = [new(0, 1)], Loops = false, Lifetime = 9, Size = 1 });
        free.Transform.LocalScale = new(2);
        var bound = Place(new Emitter { Bursts = [new(0, 1)], Loops = false, Lifetime = 9, IsLocal = true });
        free.Transform.LocalPosition = bound.Transform.LocalPosition = new(5, 0, 0);
        free.Play();
        Step();
        Assert.Equal((new Vector3(5, 0, 0), 2), (free.Particles[0].Position, free.Particles[0].Size));
        Assert.Equal(Vector3.Zero, bound.Particles[0].Position);

        // Writes to the living particle itself, not to a copy, which the next step shows.
        free.Particles[0].Position = new(1, 2, 3);
        Step();
        Assert.Equal(new Vector3(1, 2, 3), free.Particles[0].Position);
    }

    [Fact]
    public void What_is_switched_on_and_then_put_somewhere_leaves_nothing_on_the_way()
    {
        var emitter = Place(new Emitter { RateOverWay = 2, Lifetime = 9 });
        Step();
        emitter.SceneObject.SetActive(false);
        emitter.SceneObject.SetActive(true);
        // At 2 particles per unit this way of 10 would leave 20, had switching on not made the
        // emitter forget its old place. The way of 3 further down leaves 6.
        emitter.Transform.LocalPosition = new(10, 0, 0);
        Step();
        Assert.Empty(emitter.Particles.ToArray());

        emitter.Transform.LocalPosition = new(13, 0, 0);
        Step();
        Assert.Equal(6, emitter.Particles.Length);
    }

    [Fact]
    public void A_timeline_shows_an_effect_at_any_time()
    {
        var emitter = new Emitter { Rate = 30, Lifetime = 0.5f, Duration = 2, Loops = false };
        var player = Place(new TimelinePlayer
        {
            PlaysWhenActivated = false,
            Timeline = new() { Tracks = [new ControlTrack { Clips = [new ControlClip { Duration = 4, Source = emitter.SceneObject }] }] },
        });
        emitter.SceneObject.SetParent(player.SceneObject);
        // At 1 second, 30 a second living for 0.5 seconds make 15. At 3, the last one, born at 2,
        // is gone. The times also jump backwards, so the state must follow from the time alone.
        // Rounding to multiples of 3 forgives one particle more or less.
        int[] counts = [.. new[] { 1, 3, 0.2, 1 }.Select(time =>
        {
            player.Time = time;
            player.Evaluate();
            return emitter.Particles.Length;
        })];
        Assert.Equal([15, 0, 6, 15], counts.Select(count => (int)MathF.Round(count / 3f) * 3));
        Step(10);
        Assert.InRange(emitter.Particles.Length, 14, 16); // the timeline stands still
    }

    [Fact]
    public void A_running_effect_leaves_nothing_to_collect()
    {
        Step(3);
        var withoutEffect = BytesOf(() => Step(30));
        for (var i = 0; i < 5; i++)
        {
            Place(new Emitter
            {
                Rate = 60, Bursts = [new(0, 5)], Source = Sources.Cone(20),
                Speed = (1, 2), Colors = Gradient.Of(Color.White, Color.Black),
            });
        }
        // Lets the effects reach their full number first, so that what they allocate while growing
        // isn't measured.
        Step(60);
        Assert.Equal(withoutEffect, BytesOf(() => Step(30)));
    }
}
