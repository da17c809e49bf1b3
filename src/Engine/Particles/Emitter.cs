using System.Numerics;

namespace Qel.Engine;

/// <summary>Some particles at once.</summary>
public readonly record struct Burst(float Time, int Count);

/// <summary>
/// Gives off particles and moves them. They are drawn in the world, or on the canvas that the emitter stands on, where
/// lengths are the canvas's units.
/// </summary>
public sealed class Emitter : Component, IPlayer, IDriven
{
    /// <summary>The longest stretch that is worked out in one go.</summary>
    private const float LongestStep = 0.05f;

    private static uint _seeds;

    private IParticleView? _view;
    private Dice _dice = new(++_seeds);
    private Particle[] _particles = [];
    private int _count;
    private float _delay;
    private float _due;

    /// <summary>Where the last step ended; unknown until the first one, as an object is often placed after it was switched on.</summary>
    private Vector3? _last;
    private bool _isStopped, _isDriven;

    /// <summary>Pictures that particles get by chance.</summary>
    public IReadOnlyList<Sprite> Pictures { get; init; } = [];

    /// <summary>Adds light instead of covering what lies behind. Light fades; everything else shrinks away.</summary>
    public bool IsLight { get; init; }

    /// <summary>What particles in the world are drawn with, such as "Flat/Area" for those that end at the field's edge.</summary>
    public string Shader { get; init; } = "Flat";

    /// <summary>How the pictures lie in the world.</summary>
    public Facing Facing { get; init; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }

    /// <summary>Particles for each unit that the emitter moves.</summary>
    public float RateOverWay { get; set; }

    public IReadOnlyList<Burst> Bursts { get; init; } = [];

    public Source Source { get; init; } = Sources.Point;

    public Spread Lifetime { get; set; } = 1;

    public Spread Speed { get; init; }

    /// <summary>Height of a picture.</summary>
    public Spread Size { get; init; } = 1;

    /// <summary>Degrees at birth.</summary>
    public Spread Turn { get; init; }

    /// <summary>Degrees a second.</summary>
    public Spread Spin { get; init; }

    /// <summary>Particles get a colour between these by chance.</summary>
    public Gradient Colors { get; set; } = new();

    /// <summary>Size over the part of the life gone.</summary>
    public Func<float, float> Growth { get; init; } = Shrink;

    /// <summary>Multiplied with the colour over the part of the life gone. Light without one fades.</summary>
    public Gradient? ColorOverLife { get; init; }

    /// <summary>Pull downwards, in units a second for each second. Below 0 things rise.</summary>
    public float Gravity { get; init; }

    /// <summary>Share of the speed that is lost in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Particles move with the emitter. On canvases they always do.</summary>
    public bool IsLocal { get; init; }

    public int MostParticles { get; set; } = 200;

    /// <summary>Seconds in which particles are born.</summary>
    public float Duration { get; set; } = 1;

    public bool Loops { get; set; } = true;

    /// <summary>Seconds between the start and the first particles.</summary>
    public float StartDelay { get; set; }

    /// <summary>The effect begins as if it had run for a while.</summary>
    public bool IsWarm { get; init; }

    public bool PlaysWhenActivated { get; set; } = true;

    /// <summary>0 stops the time of all particles.</summary>
    public float SimulationSpeed { get; set; } = 1;

    /// <summary>Switched off, no new particles come and the others live on.</summary>
    public bool IsEmitting { get; set; } = true;

    /// <summary>Seconds since the start, or since the last loop began.</summary>
    public float Time { get; private set; }

    /// <summary>Particles come or are still there.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>The living ones, the oldest first, in the emitter's space or in the world's.</summary>
    public Span<Particle> Particles => _particles.AsSpan(0, _count);

    internal bool MovesWithObject => IsLocal || Transform is Rect;

    /// <summary>A usual growth: there at once, then smaller and smaller.</summary>
    public static float Shrink(float part) => (part < 0.12f ? Ease.Out(part / 0.12f) : 1) * (1 - part * part * part);

    /// <summary>Keeps its size.</summary>
    public static float Steady(float part) => 1;

    /// <summary>Starts from the beginning; particles of before live on.</summary>
    public void Play()
    {
        (Time, _delay, _due) = (0, StartDelay, 0);
        (IsPlaying, _isStopped) = (true, false);
        _last = null;
        if (IsWarm)
            Advance(Duration);
    }

    /// <summary>No more particles come; those that are there live on.</summary>
    public void Stop() => _isStopped = true;

    /// <summary>Removes all particles.</summary>
    public void Clear() => _count = 0;

    void IPlayer.Step()
    {
        if (IsPlaying && !_isDriven)
            Advance(Engine.Time.Delta * SimulationSpeed);
    }

    void IDriven.Drive(double time)
    {
        var ahead = (float)time - Time;
        if (!_isDriven || ahead < 0)
        {
            Clear();
            Play();
            ahead = (float)time;
        }

        _isDriven = true;
        Advance(ahead);
    }

    void IDriven.LetGo()
    {
        _isDriven = false;
        Stop();
    }

    protected internal override void OnCreated()
    {
        _view = SceneObject.Get<IParticleView>() ?? (SceneObject.GetAbove<Canvas>() is null
            ? SceneObject.Add(new ParticleRenderer())
            : SceneObject.Add(new ParticleGraphic()));
    }

    protected internal override void OnEnabled()
    {
        if (PlaysWhenActivated)
            Play();
    }

    protected internal override void OnDisabled() => Clear();

    internal float SizeOf(in Particle particle) => particle.Size * Growth(particle.Part);

    /// <summary>Degrees by which a particle's picture is turned, as seen with these directions.</summary>
    internal float TurnOf(in Particle particle, Vector3 right, Vector3 up) => Facing == Facing.Way
        ? MathF.Atan2(-Vector3.Dot(particle.Velocity, right), Vector3.Dot(particle.Velocity, up)) * 180 / MathF.PI
        : particle.Turn;

    internal Color ColorOf(in Particle particle)
    {
        if (ColorOverLife is not null)
            return particle.Color * ColorOverLife.At(particle.Part);
        return IsLight ? particle.Color with { A = particle.Color.A * (1 - particle.Part) } : particle.Color;
    }

    /// <summary>The part of the texture that a particle shows, and how wide it is for its height.</summary>
    internal (Area Part, float Wide) PictureOf(in Particle particle)
    {
        if (Pictures.Count == 0)
            return (new Area(0, 0, 1, 1), 1);

        var picture = Pictures[particle.Picture];
        return (picture.Uv, picture.Area.Width / picture.Area.Height);
    }

    private void Advance(float seconds)
    {
        for (; seconds > 0; seconds -= LongestStep)
            Step(Math.Min(seconds, LongestStep));
        _view?.Refresh();
    }

    private void Step(float seconds)
    {
        Age(seconds);
        if (_delay > 0)
        {
            _delay -= seconds;
            return;
        }

        Emit(seconds);
        IsPlaying = _count > 0 || (!_isStopped && Time < Duration);
    }

    /// <summary>Moves the living and closes the gaps that the dead leave.</summary>
    private void Age(float seconds)
    {
        var (kept, slowing) = (0, Math.Max(0, 1 - Drag * seconds));
        for (var i = 0; i < _count; i++)
        {
            ref var particle = ref _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Lifetime)
                continue;

            particle.Velocity.Y -= Gravity * seconds;
            particle.Velocity *= slowing;
            particle.Position += particle.Velocity * seconds;
            particle.Turn += particle.Spin * seconds;
            if (kept != i)
                _particles[kept] = particle;
            kept++;
        }

        _count = kept;
    }

    private void Emit(float seconds)
    {
        var place = Transform.Position;
        var way = (place - (_last ??= place)).Length();
        if (IsEmitting && !_isStopped && Time < Duration)
        {
            _due += Rate * seconds + RateOverWay * way;
            var count = (int)_due;
            _due -= count;
            for (var i = 0; i < count; i++)
                Add(seconds, (i + 1f) / count);
            for (var i = 0; i < Bursts.Count; i++)
                Add(Bursts[i], seconds);
        }

        _last = place;
        Time += seconds;
        if (Loops && Time >= Duration)
            Time -= Duration;
    }

    private void Add(Burst burst, float seconds)
    {
        // A step may reach into the next loop.
        var isDue = IsWithin(burst.Time) || (Loops && IsWithin(burst.Time + Duration));
        for (var i = 0; isDue && i < burst.Count; i++)
            Add(seconds, part: 1);

        bool IsWithin(float time) => time >= Time && time < Time + seconds;
    }

    /// <summary>A new particle, born when this part of the step was gone.</summary>
    private void Add(float seconds, float part)
    {
        if (_count >= MostParticles)
            return;
        if (_count == _particles.Length)
            Array.Resize(ref _particles, Math.Min(MostParticles, Math.Max(8, _count * 2)));

        var (place, way) = Source(ref _dice);
        var velocity = way * _dice.Roll(Speed);
        var size = _dice.Roll(Size);
        if (!MovesWithObject)
        {
            var world = Transform.World;
            velocity = Vector3.TransformNormal(velocity, world);
            size *= Transform.Scale.Y;
            // Between the places of the last step and this one, so that trails have no gaps.
            place = Vector3.Transform(place, world) + ((_last ?? world.Translation) - world.Translation) * (1 - part);
        }

        var age = seconds * (1 - part);
        _particles[_count++] = new Particle
        {
            Position = place + velocity * age,
            Velocity = velocity,
            Age = age,
            Lifetime = Math.Max(0.001f, _dice.Roll(Lifetime)),
            Size = size,
            Turn = _dice.Roll(Turn),
            Spin = _dice.Roll(Spin),
            Color = Colors.At(_dice.Roll()),
            Picture = (int)(_dice.Roll() * Pictures.Count),
        };
    }
}
