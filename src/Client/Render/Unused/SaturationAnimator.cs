/*
 * Writes a saturation value into a material made for this image.
 */
namespace Qel.Client;

/// <summary>Takes the colours out of an image.</summary>
public sealed class SaturationAnimator : MaterialWriter
{
    /// <summary>1 is grey.</summary>
    [Animated]
    public float Saturation { get; set; }

    protected override Material? FindMaterial()
    {
        if (SceneObject.Get<Image>() is not { } image)
            return null;

        // A copy keeps the writes off other users of the same material; one without the property
        // gives way to a new material.
        image.Material = image.Material.Has("_Saturation") ? new Material(image.Material) : new Material("UI/Saturation");
        return image.Material;
    }

    protected override void Write(Material material) => material.Set("_Saturation", Saturation);
}
