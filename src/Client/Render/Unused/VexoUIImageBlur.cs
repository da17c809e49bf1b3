namespace Qel.Client;

/// <summary>Blurs the image on its object.</summary>
public sealed class VexoUIImageBlur : Component
{
    private const int BlurTapSize = 5;
    private const int BlurHalfTapSize = 2;

    /// <summary>Below this nothing is blurred.</summary>
    private const float Least = 1e-5f;

    private readonly Material _material = new("UI/Blur");

    /// <summary>How far it reaches, in pixels of the picture.</summary>
    [Animated]
    public float BlurWeight { get; set; } = 1;

    public static float Gauss(float d, float sigma) =>
        MathF.Exp(-d * d / (2 * sigma * sigma)) / (sigma * MathF.Sqrt(MathF.Tau));

    /// <summary>A change of the weight shows after this.</summary>
    public void Reset()
    {
        var weights = new float[BlurTapSize];
        for (var tap = 0; tap < BlurTapSize; tap++)
            weights[tap] = BlurWeight < Least ? tap == BlurHalfTapSize ? 1 : 0 : Gauss(tap - BlurHalfTapSize, BlurWeight);
        _material.Set("_BlurWeights", weights);
        if (SceneObject.Get<Image>() is { } image)
            image.Material = _material;
    }

    protected override void OnStart() => Reset();

    protected override void OnAnimated() => Reset();

    protected override void OnDestroyed() => _material.Destroy();
}
