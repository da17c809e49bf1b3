using System.Numerics;
using Qel.Engine;

namespace Qel.Client.App;

/// <summary>Pulls the particles of its emitter together into a point. The pull compounds from frame to frame.</summary>
public sealed class ParticleAbsorb : Component
{
    private Emitter? _system;

    /// <summary>In the emitter's space.</summary>
    public Vector3 Goal { get; init; }

    /// <summary>Seconds of the emitter's time before the pull begins.</summary>
    public float StartTime { get; init; }

    /// <summary>How strong it is over the time that is left.</summary>
    public Func<float, float> Curve { get; init; } = progress => progress;

    protected override void OnUpdate()
    {
        if (!_system.IsAlive())
            _system = SceneObject.Get<Emitter>();
        if (!_system.IsAlive() || !_system.IsPlaying || _system.Time < StartTime)
            return;

        var span = _system.Lifetime.Most > 0 ? _system.Lifetime.Most - StartTime : 1 - StartTime;
        var pull = Math.Clamp(Curve((_system.Time - StartTime) / (span > 0 ? span : 1)), 0, 1);
        foreach (ref var particle in _system.Particles)
            particle.Position = Vector3.Lerp(particle.Position, Goal, pull);
    }
}

/// <summary>Switches all emitters of a template with one flag, which an animation may write.</summary>
public sealed class ParticleEmitController : Component
{
    private List<Emitter> _emitters = [];
    private bool _prevOn;

    [Animated]
    public bool On { get; set; } = true;

    protected override void OnCreated()
    {
        _emitters = SceneObject.GetAllBelow<Emitter>(withInactive: true);
        Switch();
    }

    protected override void OnUpdate()
    {
        if (On != _prevOn)
            Switch();
    }

    private void Switch()
    {
        foreach (var emitter in _emitters)
            emitter.IsEmitting = On;
        _prevOn = On;
    }
}
