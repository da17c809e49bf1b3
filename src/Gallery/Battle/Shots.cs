/*
 * Keeps fixed pools of emitters for stars, hit flashes and puffs, so that no emitter is made
 * during the fight. Fly takes an idle star and notes a Shot; OnUpdate moves it and, on arrival,
 * frees the star and calls Hit, which shows the flash and deals the damage. Blows at close
 * quarters call Hit directly. Whether a star is free is told by its scene object being inactive.
 */
using System.Numerics;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Everything that flies and flashes in the skirmish.</summary>
internal sealed class Shots : Component
{
    private const int Most = 24;
    private const float Damage = 0.16f;

    private readonly List<Shot> _flying = [];
    private readonly Emitter[] _hits = new Emitter[Most];
    private readonly Emitter[] _stars = new Emitter[Most];
    private readonly Emitter[] _puffs = new Emitter[Most];
    private int _nextHit;
    private int _nextPuff;

    public Shots()
    {
        SceneObject.Name = "Shots";
        for (var i = 0; i < Most; i++)
        {
            _hits[i] = Add(new Emitter
            {
                Pictures = [Picture("Hit")], Bursts = [new(0, 1)], Lifetime = 0.2f, Size = 1.3f,
                Turn = (0, 360), Loops = false, PlaysWhenActivated = false,
            });
            _puffs[i] = Add(new Emitter
            {
                Pictures = [Picture("Puff")], Bursts = [new(0, 6)], Source = Sources.Disc(0.3f, rise: 0.6f), Speed = (1, 2), Drag = 2.5f,
                Gravity = -0.6f, Lifetime = (0.4f, 0.8f), Size = (0.4f, 0.8f), Loops = false, PlaysWhenActivated = false,
            });
            _stars[i] = Add(new Emitter
            {
                Pictures = [Picture("Star")], IsLocal = true, Rate = 30,
                Lifetime = 0.05f, Size = 0.5f, Growth = Emitter.Steady,
            });
            // Stars start inactive, since Fly looks for inactive ones; an active star would count
            // as taken.
            _stars[i].SceneObject.SetActive(false);
        }
    }

    /// <summary>Sends a star after a target, in a bow so high.</summary>
    public void Fly(Vector3 from, Fighter target, float bow)
    {
        var free = _stars.FirstOrDefault(star => !star.SceneObject.IsSelfActive);
        // With all 24 stars in the air the shot is dropped, and its damage with it.
        if (!free.IsAlive())
            return;

        free.Transform.Position = from;
        free.SceneObject.SetActive(true);
        // The flight time is fixed at the start at 8 units a second: 3.6 units take 0.45 seconds,
        // however the target moves meanwhile.
        _flying.Add(new Shot(free, from, target, bow, Vector3.Distance(from, target.Chest) / 8));
    }

    public void Hit(Fighter target)
    {
        // The counter goes round the pool, so the 25th hit takes the first emitter again, even if
        // it were still playing.
        Play(_hits[_nextHit++ % Most], target.Chest);
        target.TakeHit(Damage);
    }

    public void Burst(Vector3 place) => Play(_puffs[_nextPuff++ % Most], place);

    protected override void OnUpdate()
    {
        // Backwards, because RemoveAt moves the later shots down, and those have been handled
        // already.
        for (var i = _flying.Count - 1; i >= 0; i--)
        {
            var shot = _flying[i];
            shot.Age += Time.Delta;
            var part = shot.Age / shot.Seconds;
            // The end point is read anew each frame, so the star follows a walking target; the
            // clamp keeps it from overshooting.
            shot.Star.Transform.Position = Vector3.Lerp(shot.From, shot.Target.Chest, MathF.Min(1, part))
                + new Vector3(0, shot.Bow * Ease.Hop(MathF.Min(1, part)), 0);
            if (part < 1)
                continue;

            shot.Star.SceneObject.SetActive(false);
            _flying.RemoveAt(i);
            Hit(shot.Target);
        }
    }

    private static Sprite Picture(string name) => Assets.GetSprite("3D/Effect/Pictures", name);

    private static void Play(Emitter emitter, Vector3 place)
    {
        emitter.Transform.Position = place;
        emitter.Play();
    }

    private Emitter Add(Emitter emitter)
    {
        emitter.SceneObject.SetParent(SceneObject);
        return emitter;
    }

    private sealed record Shot(Emitter Star, Vector3 From, Fighter Target, float Bow, float Seconds)
    {
        public float Age { get; set; }
    }
}
