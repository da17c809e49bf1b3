namespace Qel.Client;

/// <summary>The materials of images that fade under masks. Each image has one of its own, as it lies in another place.</summary>
public static class CustomMaterial
{
    /// <summary>So many masks work on an image.</summary>
    public const int MostMasks = 3;

    private static readonly (string Picture, string Matrix, string Place)[] _properties =
    [
        ("_MaskTex", "_World", "_MaskPlace"),
        ("_ParentMaskTex", "_Parent", "_ParentMaskPlace"),
        ("_Parent2MaskTex", "_Parent2", "_Parent2MaskPlace"),
    ];

    public static Material Add() => new("UI/CustomMask");

    public static void Remove(Material material) => material.Destroy();

    /// <summary>Tells a material of the masks above its image, the nearest first.</summary>
    public static void SetMaterial(Material material, IReadOnlyList<CustomAlphaMask> masks)
    {
        for (var i = 0; i < MostMasks; i++)
        {
            if (i < masks.Count)
                Wear(material, masks[i], _properties[i]);
            else
                material.Set(_properties[i].Picture, (Texture?)null);
        }

        if (masks is [var nearest, ..])
            material.Set("_MaskTex_ST", new Vector4(nearest.Tiling, nearest.Offset.X, nearest.Offset.Y));
    }

    private static void Wear(Material material, CustomAlphaMask mask, (string Picture, string Matrix, string Place) properties)
    {
        var graphic = mask.SceneObject.Get<Graphic>()!; // it wouldn't mask without one
        var picture = graphic is Image { ShownSprite: { } sprite } ? sprite.Uv : new(0, 0, 1, 1);
        material.Set(properties.Picture, graphic.Texture);
        material.Set(properties.Matrix, mask.MaskMatrix);
        material.Set(properties.Place, new Vector4(picture.X, picture.Y, picture.Width, picture.Height));
    }
}
