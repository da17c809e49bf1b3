namespace Qel.Client;

/// <summary>An image that fades along the alpha masks above it, up to three of them.</summary>
public sealed class CustomImage : Image
{
    private readonly Material _own = CustomMaterial.Add();
    private readonly List<CustomAlphaMask> _masks = [];

    public CustomImage() => Material = _own;

    public CustomImage(Sprite sprite) : base(sprite) => Material = _own;

    public override bool FadesUnderMasks => true;

    /// <summary>The masks may have moved, or what they show. They reach up to the canvas that they are drawn with.</summary>
    protected override void OnLateUpdate()
    {
        _masks.Clear();
        CustomMaskUtilities.GetMaskParentComponents(SceneObject, CanvasOf(SceneObject), _masks);
        CustomMaterial.SetMaterial(_own, _masks);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        CustomMaterial.Remove(_own);
    }

    private static SceneObject? CanvasOf(SceneObject place)
    {
        var above = place.Parent;
        while (above.IsAlive() && above.Get<Canvas>() is not { HasOwnOrder: true })
            above = above.Parent;
        return above;
    }
}
