namespace Qel.Client;

/// <summary>
/// Shows one of several pictures by a number. Between two numbers the picture slides toward the next one, which lies beside
/// it in the texture. Masks of masked images change in the same way by a number of their own.
/// </summary>
public sealed class VexoUIImageChanger : MeshModifier
{
    private Slide _image = Slide.None;
    private Slide _mask = Slide.None;
    private bool _isAlone;

    public IReadOnlyList<Sprite> Sprites { get; init; } = [];

    public IReadOnlyList<Sprite> Masks { get; init; } = [];

    public int PatternMax => Sprites.Count;

    public int MaskPatternMax => Masks.Count;

    [Animated]
    public float PatternNumber { get; set => Change(ref field, value); }

    [Animated]
    public float MaskPatternNumber { get; set => Change(ref field, value); }

    /// <summary>Images get the size of their picture.</summary>
    public bool SetNativeSize { get; init; }

    /// <summary>The masked image gets the size of its mask, and so do those below that have no picture.</summary>
    public bool SetMaskNativeSize { get; init; }

    /// <summary>All images below change too.</summary>
    public bool ApplyChildrenRecursive { get; init; }

    /// <summary>The changers on the children get the same numbers.</summary>
    public bool ApplyChildrenPatternNo { get; init; }

    /// <summary>Leaves the changers on the children as they are.</summary>
    public void SetSelfPatternNumber(float value)
    {
        _isAlone = true;
        PatternNumber = value;
        _isAlone = false;
    }

    /// <inheritdoc cref="SetSelfPatternNumber"/>
    public void SetSelfMaskPatternNumber(float value)
    {
        _isAlone = true;
        MaskPatternNumber = value;
        _isAlone = false;
    }

    public override void Modify(GraphicMesh mesh)
    {
        foreach (ref var vertex in mesh.Vertices)
            (vertex.Uv0, vertex.Uv1) = (_image.Move(vertex.Uv0), _mask.Move(vertex.Uv1));
    }

    protected override void OnEnabled() => Apply();

    protected override void OnDisabled()
    {
        foreach (var image in Targets())
            Show(image, null, null);
    }

    protected override void OnAnimated() => Apply();

    private void Change(ref float field, float value)
    {
        if (SetPropertyUtility.Set(ref field, value) && IsRunning)
            Apply();
    }

    private void Apply()
    {
        (_image, _mask) = (Slide.Between(Sprites, PatternNumber), Slide.Between(Masks, MaskPatternNumber));
        foreach (var image in Targets())
        {
            Show(image, _image.Sprite, _mask.Sprite);
            if (SetNativeSize)
                Resize(image, _image);
            else if (SetMaskNativeSize && image is VexoUIMaskedImage && (image == Graphic || image.ShownSprite is null))
                Resize(image, _mask);
            image.MarkMesh();
        }

        if (ApplyChildrenPatternNo && !_isAlone)
            HandDown(SceneObject);
    }

    private void HandDown(SceneObject place)
    {
        foreach (var child in place.Children)
        {
            if (child.Get<VexoUIImageChanger>() is not { } changer)
                continue;

            (changer.PatternNumber, changer.MaskPatternNumber) = (PatternNumber, MaskPatternNumber);
            HandDown(child);
        }
    }

    private List<Image> Targets() => ApplyChildrenRecursive && !ApplyChildrenPatternNo
        ? SceneObject.GetAllBelow<Image>()
        : Graphic is Image image ? [image] : [];

    private static void Show(Image image, Sprite? sprite, Sprite? mask)
    {
        image.OverrideSprite = sprite;
        if (image is VexoUIMaskedImage masked)
            masked.OverrideMask = mask;
    }

    private static void Resize(Image image, in Slide slide)
    {
        if (slide.Size == Vector2.Zero)
            return;

        image.Rect.AnchorMax = image.Rect.AnchorMin;
        image.Rect.SizeDelta = slide.Size / image.PixelsPerUnit;
    }

    /// <summary>A picture on its way to the next one.</summary>
    private readonly record struct Slide(Sprite? Sprite, Vector2 Size, Area From, Area To)
    {
        public static Slide None { get; } = new(null, Vector2.Zero, new(0, 0, 1, 1), new(0, 0, 1, 1));

        public static Slide Between(IReadOnlyList<Sprite> sprites, float number)
        {
            if (sprites.Count == 0)
                return None;

            var (whole, part) = ((int)MathF.Floor(number), number - MathF.Floor(number));
            var (sprite, next) = (At(whole), At(whole + 1));
            return new(
                sprite, Vector2.Lerp(sprite.Size, next.Size, part), sprite.Uv,
                new(
                    float.Lerp(sprite.Uv.X, next.Uv.X, part), float.Lerp(sprite.Uv.Y, next.Uv.Y, part),
                    float.Lerp(sprite.Uv.Width, next.Uv.Width, part), float.Lerp(sprite.Uv.Height, next.Uv.Height, part)));

            Sprite At(int index) => sprites[(index % sprites.Count + sprites.Count) % sprites.Count];
        }

        /// <summary>Takes a place of the picture to the same place of what shows.</summary>
        public Vector2 Move(Vector2 uv) => To.Min + (uv - From.Min) * To.Size / From.Size;
    }
}
