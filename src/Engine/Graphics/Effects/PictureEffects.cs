using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// Works on the finished picture of the camera on the same object: colours, shine, dark corners and a blur away from the
/// focus. All of them start switched off and cost nothing then.
/// </summary>
public sealed class PictureEffects : Component
{
    private const int BlurUp = 1;
    private const int BlurAcross = 2;

    /// <summary>What is blurred needs few pixels.</summary>
    private const int Smaller = 4;

    private static readonly Material _copy = new("Copy");

    private readonly Material _finish = new("Effects");
    private readonly Material _blur = new("OV/ShadowBlur");
    private readonly PictureEffect[] _all;

    public PictureEffects() => _all = [ColorGrading, Bloom, Vignette, DepthOfField];

    public IReadOnlyList<PictureEffect> All => _all;

    public ColorGrading ColorGrading { get; } = new();

    public Bloom Bloom { get; } = new();

    public Vignette Vignette { get; } = new();

    public DepthOfField DepthOfField { get; } = new();

    internal void Apply(Camera camera, RenderTexture picture)
    {
        if (!Array.Exists(_all, effect => effect.IsActive))
            return;

        foreach (var effect in _all)
        {
            _finish.SetKeyword(effect.Keyword, effect.IsActive);
            if (effect.IsActive)
                effect.Fill(_finish, camera);
        }

        var before = RenderTexture.Borrow(picture.Width, picture.Height);
        var blurred = RenderTexture.Borrow(picture.Width / Smaller, picture.Height / Smaller);
        Device.Copy(picture, before);
        if (Bloom.IsActive || DepthOfField.IsActive)
            Blur(before, blurred);
        _finish.Set("_Blurred", blurred);
        Device.Copy(before, picture, _finish);
        before.Return();
        blurred.Return();
    }

    /// <summary>Each round reaches twice as far.</summary>
    private void Blur(RenderTexture picture, RenderTexture blurred)
    {
        var between = RenderTexture.Borrow(blurred.Width, blurred.Height);
        Device.Copy(picture, blurred, _copy);
        for (var reach = 1; reach <= 2; reach *= 2)
        {
            _blur.Set("_Parameter", new Vector4(reach, -reach, 0, 0));
            Device.Copy(blurred, between, _blur, BlurUp);
            Device.Copy(between, blurred, _blur, BlurAcross);
        }

        between.Return();
    }
}
