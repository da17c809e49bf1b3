namespace Qel.Client;

/// <summary>Lets bright places shine as strongly as an animation says.</summary>
public sealed class BloomAnimation : Component
{
    [Animated]
    public float Intensity { get; set; }

    protected override void OnUpdate()
    {
        if (SceneObject.Get<PictureEffects>() is { } effects)
            effects.Bloom.Intensity = Intensity;
    }
}
