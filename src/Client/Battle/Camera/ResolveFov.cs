namespace Qel.Client.App;

/// <summary>Lets a perspective camera see the same width on narrow screens.</summary>
public sealed class ResolveFov : Component
{
    public const float UsualAspect = 16f / 9;

    private float _widening = 1;

    /// <summary>Factor for the field of view, 1 on screens as wide as the usual one.</summary>
    public static float Widening => MathF.Max(1, Screen.Size.Y / Screen.Size.X * UsualAspect);

    protected override void OnCreated() => Fit();

    protected override void OnEnabled() => Screen.Resized += Fit;

    protected override void OnDisabled() => Screen.Resized -= Fit;

    private void Fit()
    {
        if (SceneObject.Get<Camera>() is { } camera)
            camera.FieldOfView *= Widening / _widening;
        _widening = Widening;
    }
}
