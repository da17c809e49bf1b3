namespace Qel.Client;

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
