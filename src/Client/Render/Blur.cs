/*
 * Blurs the target texture in place whenever the camera beside it reports a finished render.
 * Enabling subscribes Apply to that camera and disabling takes it off again. Apply copies the
 * target into a smaller borrowed texture, runs pairs of shader passes between two such textures,
 * and copies the result back.
 */
namespace Qel.Client;

/// <summary>Blurs a texture each time when the camera on the same object has drawn.</summary>
public sealed class Blur : Component
{
    private readonly Material _blurMaterial = new("OV/ShadowBlur");
    private Camera? _camera;

    public enum BlurType
    {
        StandardGauss,
        SgxGauss,
    }

    /// <summary>Each step halves the size that is worked at.</summary>
    public int Downsample { get; init; } = 1;

    public float BlurSize { get; set; } = 3;

    public int BlurIterations { get; init; } = 2;

    public BlurType Type { get; init; }

    public RenderTexture? Target { get; set; }

    protected override void OnEnabled()
    {
        _camera = SceneObject.Get<Camera>();
        if (_camera.IsAlive())
            _camera.Rendered += Apply;
    }

    protected override void OnDisabled()
    {
        if (_camera.IsAlive())
            _camera.Rendered -= Apply;
    }

    private void Apply(Camera camera)
    {
        if (!Target.IsAlive() || !Device.IsOpen)
            return;

        // Shifting halves per step: with Downsample 1, a 1920 by 1080 target is worked at 960 by
        // 540 and unit is 0.5.
        var (width, height, unit) = (Target.Width >> Downsample, Target.Height >> Downsample, 1f / (1 << Downsample));
        var (first, second) = (RenderTexture.Borrow(width, height), RenderTexture.Borrow(width, height));
        Device.Copy(Target, first, _blurMaterial);
        // The types use neighbouring passes, 1 and 2 or 3 and 4.
        var pass = Type == BlurType.StandardGauss ? 1 : 3;
        for (var i = 0; i < BlurIterations; i++)
        {
            // The reach grows by one per round: size 3 at unit 0.5 gives 1.5, then 2.5.
            var reach = BlurSize * unit + i;
            _blurMaterial.Set("_Parameter", new Vector4(reach, -reach, 0, 0));
            Device.Copy(first, second, _blurMaterial, pass);
            // Each round ends in first, so the copy back is right for any count, even 0.
            Device.Copy(second, first, _blurMaterial, pass + 1);
        }

        Device.Copy(first, Target, _blurMaterial);
        first.Return();
        second.Return();
    }
}
