using System.Numerics;

namespace Qel.Engine;

/// <summary>Pulls the particles of its emitter together into a point. The pull compounds from frame to frame.</summary>
public sealed class ParticleAbsorb : Component
{
    private Emitter? _system;

    /// <summary>In the space that the particles move in.</summary>
    public Vector3 Goal { get; init; }

    /// <summary>Seconds of the emitter's time before the pull begins.</summary>
    public float StartTime { get; init; }

    /// <summary>How strong it is over the time that is left.</summary>
    public Func<float, float> Curve { get; init; } = Ease.Linear;

    protected internal override void OnUpdate()
    {
        _system ??= SceneObject.Get<Emitter>();
        if (_system is not { IsPlaying: true } || _system.Time < StartTime)
            return;

        var span = (_system.Lifetime.Most > 0 ? _system.Lifetime.Most : 1) - StartTime;
        var pull = Math.Clamp(Curve((_system.Time - StartTime) / (span > 0 ? span : 1)), 0, 1);
        foreach (ref var particle in _system.Particles)
            particle.Position = Vector3.Lerp(particle.Position, Goal, pull);
    }
}
