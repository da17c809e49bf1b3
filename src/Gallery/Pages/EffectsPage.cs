/*
 * Lays out fifteen sample effects as a grid on the battle field. Build first passes on what
 * Field.Build makes, then calls each factory in _effects and places what it returns. A factory
 * returns a Group, which hangs its parts under one scene object, so that placing and scaling this
 * object carries the whole effect. Emitters are only configured here, while Orbit and Wave move by
 * themselves: they compute their positions anew from Time.Now in each update.
 */
using System.Numerics;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Particles, lines and trails over the ground.</summary>
internal static class EffectsPage
{
    private static readonly Color _gold = Color.Rgb(0xFFC42E);

    private const int Columns = 5;

    /// <summary>
    /// The order here decides the place in the grid, row by row. The array holds factories, not
    /// finished effects, so each pass through Build gets components of its own.
    /// </summary>
    private static readonly Func<Component>[] _effects =
    [
        MakeHit, MakeSmoke, MakeFire, MakeSummon, MakeHealing,
        MakeFountain, MakeLeaves, MakeConfetti, MakeExplosion, MakeBubbles,
        MakeComet, MakeBeam, MakeDizzy, MakeSplash, MakeShine,
    ];

    public static IEnumerable<SceneObject> Build()
    {
        foreach (var thing in Field.Build())
            yield return thing;

        for (var i = 0; i < _effects.Length; i++)
        {
            var effect = _effects[i]();
            // The integer division yields the row before the step is applied. MakeConfetti has i =
            // 7: column 2 gives x = 2 * 4.7 - 9.4 = 0, and row 1 gives z = 3.6 - 4.2 = -0.6. The
            // 9.4 is two column steps and centres five columns, so it has to change along with
            // Columns.
            effect.Transform.LocalPosition = new Vector3(i % Columns * 4.7f - 9.4f, 0, 3.6f - i / Columns * 4.2f);
            effect.Transform.LocalScale = new Vector3(1.4f);
            yield return effect.SceneObject;
        }
    }

    /// <summary>A strike: a flash, small stars, a puff.</summary>
    private static Group MakeHit() => new(
        new Emitter
        {
            Pictures = [Picture("Hit")], Bursts = [new(0, 1)], Lifetime = 0.22f, Size = 1.7f, Turn = (0, 360),
            Transform = { LocalPosition = new(0, 0.8f, 0) },
        },
        new Emitter
        {
            Pictures = [Picture("Star")], Bursts = [new(0, 5)], Source = Sources.Ball(0.2f), Speed = (2.5f, 4), Drag = 3,
            Gravity = 3, Lifetime = (0.4f, 0.6f), Size = (0.3f, 0.5f), Turn = (0, 360), Spin = (-360, 360),
            Transform = { LocalPosition = new(0, 0.8f, 0) },
        });

    /// <summary>
    /// Positive gravity pulls down, as on the fountain's drops; the small negative value lets the
    /// puffs drift up while drag uses up their starting speed.
    /// </summary>
    private static Group MakeSmoke() => new(new Emitter
    {
        Pictures = [Picture("Puff")], Bursts = [new(0, 9)], Duration = 1.2f, Source = Sources.Disc(0.3f, rise: 0.6f),
        Speed = (1.2f, 2.2f), Drag = 2.5f, Gravity = -0.6f, Lifetime = (0.6f, 0.9f), Size = (0.5f, 0.9f),
        Colors = Gradient.Of(Color.White, Color.Rgb(0xE6DCF5)),
    });

    private static Group MakeFire() => new(
        new Emitter
        {
            Pictures = [Picture("Flame")], Rate = 14, Source = Sources.Cone(10, 0.35f), Speed = (1, 1.8f), Lifetime = (0.5f, 0.8f),
            Size = (0.7f, 1.1f), Turn = (-12, 12),
        },
        new Emitter
        {
            Pictures = [Picture("Dot")], IsLight = true, Rate = 8, Source = Sources.Cone(20, 0.3f), Speed = (1.6f, 2.6f),
            Lifetime = (0.6f, 1), Size = (0.08f, 0.14f), Colors = Gradient.Of(_gold, Color.Rgb(0xFF7A3D)),
        });

    /// <summary>
    /// Both emitters have the same duration, which keeps rings and rays in step. The second ring
    /// starts at 0.2 and lives 0.7, so it is gone at 0.9, within the 1.4. Rings lie at 0.05 because
    /// a flat picture at the ground's own height would flicker against it.
    /// </summary>
    private static Group MakeSummon() => new(
        new Emitter
        {
            Pictures = [Picture("Ring")], IsLight = true, Facing = Facing.Ground, Bursts = [new(0, 1), new(0.2f, 1)],
            Duration = 1.4f, Lifetime = 0.7f, Size = 2.4f, Growth = Ease.Out, Colors = Gradient.Of(Color.Rgb(0x5CC3FF)),
            Transform = { LocalPosition = new(0, 0.05f, 0) },
        },
        new Emitter
        {
            Pictures = [Picture("Ray")], IsLight = true, Bursts = [new(0, 12)], Duration = 1.4f, Source = Sources.Disc(0.9f, isEdge: true),
            Lifetime = (0.4f, 0.7f), Size = (0.9f, 1.6f), Gravity = -5, Colors = Gradient.Of(Color.Rgb(0x9FDCFF)),
            Transform = { LocalPosition = new(0, 0.5f, 0) },
        });

    private static Group MakeHealing() => new(
        new Emitter
        {
            Pictures = [Picture("Glint")], IsLight = true, Rate = 9, Source = Sources.Disc(0.8f), Gravity = -2.5f,
            Lifetime = (0.8f, 1.1f), Size = (0.3f, 0.6f), Colors = Gradient.Of(Color.Rgb(0xB8FF7A), Color.Rgb(0xFFF6A8)),
        },
        new Emitter
        {
            Pictures = [Picture("Leaf")], Rate = 5, Source = Sources.Disc(0.7f), Gravity = -1.6f, Lifetime = (0.9f, 1.2f),
            Size = (0.25f, 0.4f), Turn = (0, 360), Spin = (-200, 200), Colors = Gradient.Of(Color.Rgb(0x84D84A)),
        });

    /// <summary>
    /// Speed, gravity and lifetime belong together: a drop thrown straight up at 4.5 against a
    /// gravity of 9 is back at its starting height after 2 * 4.5 / 9 = 1 second, just before its
    /// life of 1.05 ends. Faster drops vanish while still falling.
    /// </summary>
    private static Group MakeFountain() => new(new Emitter
    {
        Pictures = [Picture("Drop")], Rate = 36, Source = Sources.Cone(14), Speed = (4.5f, 5.5f), Gravity = 9, Facing = Facing.Way,
        Lifetime = 1.05f, Size = (0.18f, 0.3f), Colors = Gradient.Of(Color.Rgb(0x7FD4FF), Color.Rgb(0xD5F3FF)),
    });

    /// <summary>
    /// The negative speed sends the leaves down from a source 2.6 up. At 0.9 a second they sink
    /// 1.98 to 2.52 in their 2.2 to 2.8 seconds, so they end shortly before the ground.
    /// </summary>
    private static Group MakeLeaves() => new(new Emitter
    {
        Pictures = [Picture("Leaf")], Rate = 7, IsWarm = true, Duration = 3, Source = Sources.Box(2, 0.2f, 1), Speed = -0.9f,
        Lifetime = (2.2f, 2.8f), Size = (0.25f, 0.4f), Turn = (0, 360), Spin = (-160, 160),
        Colors = Gradient.Of(Color.Rgb(0xFF9438), _gold, Color.Rgb(0x84D84A)), Transform = { LocalPosition = new(0, 2.6f, 0) },
    });

    private static Group MakeConfetti() => new(new Emitter
    {
        Pictures = [Picture("Paper")], Bursts = [new(0, 40)], Duration = 2.2f, Source = Sources.Cone(28),
        Speed = (5, 8.5f), Drag = 2.2f, Gravity = 4, Lifetime = (1.4f, 2), Size = (0.14f, 0.28f), Turn = (0, 360), Spin = (-500, 500),
        Colors = Gradient.Of(Color.Rgb(0xFF5A64), _gold, Color.Rgb(0x84D84A), Color.Rgb(0x5CC3FF), Color.Rgb(0xFF8FC7)),
    });

    private static Group MakeExplosion() => new(
        new Emitter
        {
            Pictures = [Picture("Puff")], Bursts = [new(0, 18)], Duration = 1.6f,
            Source = Sources.Disc(0.5f, rise: 0.7f), Speed = (1.5f, 4.5f),
            Drag = 4, Lifetime = (0.5f, 1), Size = (0.5f, 1),
            Colors = Gradient.Of(Color.Rgb(0xFFF3C4), Color.Rgb(0xFFB066), Color.Rgb(0xB9A6CC)),
            Transform = { LocalPosition = new(0, 0.7f, 0) },
        },
        new Emitter
        {
            Pictures = [Picture("Hit")], Bursts = [new(0, 1)], Duration = 1.6f, Lifetime = 0.25f, Size = 3, Turn = (0, 45),
            Transform = { LocalPosition = new(0, 0.7f, 0) },
        });

    private static Group MakeBubbles() => new(new Emitter
    {
        Pictures = [Picture("Bubble")], Rate = 6, Source = Sources.Disc(0.7f),
        Gravity = -1.1f, Lifetime = (1.2f, 1.8f), Size = (0.2f, 0.55f),
        Colors = Gradient.Of(Color.Rgb(0xD5F3FF), Color.Rgb(0xFFD6EC)),
    });

    /// <summary>A star on its way round, with a trail and sparks left behind.</summary>
    private static Group MakeComet() => new(new Orbit
    {
        Sway = 0.4f,
        With =
        [
            new Emitter { Pictures = [Picture("Star")], IsLocal = true, Rate = 30, Lifetime = 0.05f, Size = 0.6f, Growth = Emitter.Steady },
            new TrailRenderer
            {
                Lifetime = 0.5f,
                Ribbon = new() { Width = 0.4f, Taper = part => 1 - part, IsLight = true, Colors = Gradient.Of(_gold, Color.Rgb(0xFF7A3D)) },
            },
        ],
        Children =
        [
            new Emitter
            {
                // Not local, unlike the star in With: the glints stay where they appeared while
                // the orbit carries their emitter on, at 4 * 1.1 = 4.4 units a second.
                Pictures = [Picture("Glint")], IsLight = true, RateOverWay = 3,
                Source = Sources.Ball(0.15f), Speed = 0.3f, Lifetime = (0.4f, 0.8f),
                Size = (0.2f, 0.4f), Colors = Gradient.Of(Color.Rgb(0xFFF6A8)),
            },
        ],
    });

    /// <summary>A drawn line with a bright core.</summary>
    private static Group MakeBeam() => new(
        new Wave { Line = new() { Width = 0.34f, IsFlat = true, Colors = Gradient.Of(Color.Rgb(0x3A2154)) } },
        new Wave { Line = new() { Width = 0.24f, IsFlat = true, Colors = Gradient.Of(Color.Rgb(0x388CFF), Color.Rgb(0x9FDCFF)) } },
        new Wave
        {
            Line = new() { Width = 0.08f, IsFlat = true, IsLight = true, Colors = Gradient.Of(Color.Clear with { A = 1 }, Color.White) },
        });

    /// <summary>Stars around a head.</summary>
    private static Group MakeDizzy() => new(
        new Orbit { Radius = 0.5f, Height = 1.2f, With = [MakeStar()] },
        new Orbit { Radius = 0.5f, Height = 1.2f, Phase = 2.1f, With = [MakeStar()] },
        new Orbit { Radius = 0.5f, Height = 1.2f, Phase = 4.2f, With = [MakeStar()] });

    /// <summary>
    /// Shows a lasting star through very short particles: a new one comes every 0.033 seconds and
    /// lives 0.05, so the next is there before the last one goes. Being local, they follow the
    /// orbit. Each orbit needs its own emitter, hence a method and not a shared field.
    /// </summary>
    private static Emitter MakeStar() => new()
    {
        Pictures = [Picture("Star")], IsLocal = true, Rate = 30, Lifetime = 0.05f, Size = 0.35f, Growth = Emitter.Steady,
    };

    private static Group MakeSplash() => new(
        new Emitter
        {
            Pictures = [Picture("Drop")], Bursts = [new(0, 16)], Duration = 1.3f,
            Source = Sources.Cone(45, 0.3f), Speed = (3, 5), Gravity = 10,
            Facing = Facing.Way, Lifetime = (0.6f, 0.9f), Size = (0.25f, 0.45f),
            Colors = Gradient.Of(Color.Rgb(0x7FD4FF), Color.Rgb(0xD5F3FF)),
        },
        new Emitter
        {
            Pictures = [Picture("Ring")], IsLight = true, Facing = Facing.Ground, Bursts = [new(0, 1), new(0.15f, 1)], Duration = 1.3f,
            Lifetime = 0.6f, Size = 2, Growth = Ease.Out, Colors = Gradient.Of(Color.Rgb(0x7FD4FF)),
            Transform = { LocalPosition = new(0, 0.05f, 0) },
        });

    /// <summary>Something valuable lies there.</summary>
    private static Group MakeShine() => new(
        new Emitter
        {
            Pictures = [Picture("Star")], IsLocal = true, Rate = 30, Lifetime = 0.05f, Size = 1, Growth = Emitter.Steady,
            Transform = { LocalPosition = new(0, 0.8f, 0) },
        },
        new Emitter
        {
            Pictures = [Picture("Glint")], IsLight = true, Rate = 7,
            Source = Sources.Ball(0.8f), Lifetime = (0.4f, 0.7f), Size = (0.3f, 0.7f),
            Colors = Gradient.Of(Color.Rgb(0xFFF6A8)), Transform = { LocalPosition = new(0, 0.8f, 0) },
        });

    private static Sprite Picture(string name) => Assets.GetSprite("3D/Effect/Pictures", name);

    private sealed class Group : Component
    {
        /// <summary>
        /// The parts have set their own local positions by now, and the group still stands at its
        /// origin. Build moves it only afterwards, and the parts go along as its children.
        /// </summary>
        public Group(params Component[] parts)
        {
            foreach (var part in parts)
                part.SceneObject.SetParent(SceneObject);
        }
    }

    private sealed class Orbit : Component
    {
        public float Radius { get; init; } = 1.1f;

        public float Height { get; init; } = 0.9f;

        public float Sway { get; init; }

        /// <summary>
        /// Radians added to the shared angle. MakeDizzy uses 0, 2.1 and 4.2, about a third of a
        /// circle apart, which spaces its three stars evenly.
        /// </summary>
        public float Phase { get; init; }

        /// <summary>
        /// Puts the components on the orbit's own scene object, so that they share its transform.
        /// Nothing is stored, which is why there is no getter.
        /// </summary>
        public IReadOnlyList<Component> With
        {
            init
            {
                foreach (var component in value)
                    SceneObject.Add(component);
            }
        }

        /// <summary>
        /// Keeps each child on a scene object of its own below the orbit's, where it can have its
        /// own local transform and still be carried round.
        /// </summary>
        public IReadOnlyList<Component> Children
        {
            init
            {
                foreach (var child in value)
                    child.SceneObject.SetParent(SceneObject);
            }
        }

        protected override void OnUpdate()
        {
            // Four radians a second make one round in about 1.57 seconds. The angle comes from the
            // clock and not from a running sum, so orbits with different phases keep their
            // distance.
            var (sin, cos) = MathF.SinCos((float)Time.Now * 4 + Phase);
            // Overwrites the local position in each update, so an orbit can be moved only through
            // its parent. Height follows the same sine as z: with a sway of 0.4 around 0.9 the
            // comet runs between 0.5 and 1.3.
            Transform.LocalPosition = new Vector3(cos * Radius, Height + sin * Sway, sin * Radius);
        }
    }

    private sealed class Wave : Component
    {
        private LineRenderer? _line;

        public required Ribbon Line { get; init; }

        /// <summary>
        /// Reads Line, so it has to run after the initializer has set it. The count of 24 is tied
        /// to the divisor in OnUpdate.
        /// </summary>
        protected override void OnCreated() => _line = SceneObject.Add(new LineRenderer { Ribbon = Line, PointCount = 24 });

        protected override void OnUpdate()
        {
            for (var i = 0; i < _line!.PointCount; i++) // made with this
            {
                // Runs from 0 at the first of the 24 points to exactly 1 at the last; another
                // PointCount needs another divisor.
                var along = i / 23f;
                // The last factor holds the start of the line still and lets the swing grow to
                // 0.45 at the far end. Subtracting the time makes the wave travel away from the
                // start.
                var side = MathF.Sin(along * 9 - (float)Time.Now * 5) * 0.45f * along;
                // The line's points are in world space, so the group's place and scale are applied
                // here. Locally z runs from -1.2 to 2.2. The three waves of a beam share clock and
                // origin, so their points coincide and the narrower lines lie within the wider
                // ones.
                _line.Points[i] = Transform.ToWorld(new Vector3(side, 0.1f, along * 3.4f - 1.2f));
            }
        }
    }
}
