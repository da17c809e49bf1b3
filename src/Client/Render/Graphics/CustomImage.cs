namespace Qel.Client;

/// <summary>An image that fades along the alpha masks above it, up to three of them.</summary>
public sealed class CustomImage : Image
{
    private static readonly (string Picture, string Matrix, string Place)[] _properties =
    [
        ("_MaskTex", "_World", "_MaskPlace"),
        ("_ParentMaskTex", "_Parent", "_ParentMaskPlace"),
        ("_Parent2MaskTex", "_Parent2", "_Parent2MaskPlace"),
    ];

    private readonly Material _own = new("UI/CustomMask");
    private readonly List<CustomAlphaMask> _masks = [];

    public CustomImage() => Material = _own;

    public CustomImage(Sprite sprite) : base(sprite) => Material = _own;

    public override bool FadesUnderMasks => true;

    /// <summary>The masks may have moved, or what they show.</summary>
    protected override void OnLateUpdate()
    {
        FindMasks();
        for (var i = 0; i < _properties.Length; i++)
        {
            if (i < _masks.Count)
                Wear(_masks[i], _properties[i]);
            else
                _own.Set(_properties[i].Picture, (Texture?)null);
        }

        if (_masks is [var nearest, ..])
            _own.Set("_MaskTex_ST", new Vector4(nearest.Tiling, nearest.Offset.X, nearest.Offset.Y));
    }

    private void Wear(CustomAlphaMask mask, (string Picture, string Matrix, string Place) properties)
    {
        var graphic = mask.SceneObject.Get<Graphic>()!; // it wouldn't mask without one
        var picture = graphic is Image { ShownSprite: { } sprite } ? sprite.Uv : new(0, 0, 1, 1);
        _own.Set(properties.Picture, graphic.Texture);
        _own.Set(properties.Matrix, mask.MaskMatrix);
        _own.Set(properties.Place, new Vector4(picture.X, picture.Y, picture.Width, picture.Height));
    }

    /// <summary>The nearest first, up to the canvas that they are drawn with.</summary>
    private void FindMasks()
    {
        _masks.Clear();
        for (var above = SceneObject.Parent; above.IsAlive() && _masks.Count < _properties.Length; above = above.Parent)
        {
            if (above.Get<CustomAlphaMask>() is { IsMasking: true } mask)
                _masks.Add(mask);
            if (above.Get<Canvas>() is { HasOwnOrder: true })
                break;
        }
    }
}
