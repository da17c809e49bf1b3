namespace Vexo;

/// <summary>Keeps a rectangle square, whichever side an animation changes.</summary>
public sealed class VexoUIIsotropicScaler : Component
{
    private const float Same = 0.00001f;

    private float _prevSize;

    /// <summary>The size for animations to change. A change of it counts before one of the sides.</summary>
    [Animated]
    public float localSize_;

    public float LocalSize
    {
        get => Rect.Size.X;
        set
        {
            Rect.Size = new(value);
            _prevSize = localSize_ = value;
        }
    }

    private Rect Rect => (Rect)Transform;

    protected override void OnEnabled() => _prevSize = localSize_ = LocalSize;

    protected override void OnAnimated()
    {
        if (Differs(localSize_))
            LocalSize = localSize_;
        else if (Differs(Rect.Size.X))
            LocalSize = Rect.Size.X;
        else if (Differs(Rect.Size.Y))
            LocalSize = Rect.Size.Y;
    }

    private bool Differs(float size) => MathF.Abs(size - _prevSize) >= Same;
}
