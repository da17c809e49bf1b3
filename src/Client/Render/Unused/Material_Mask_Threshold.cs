/*
 * Hands two colours and a threshold to the object's own material. MaterialWriter repeats Write in
 * each late update, so animated values arrive without any change check here.
 */
namespace Qel.Client;

/// <summary>Lets a picture appear out of its own shades.</summary>
public sealed class Material_Mask_Threshold : MaterialWriter
{
    [Animated]
    public Color MainColor { get; set; } = Color.White;

    [Animated]
    public Color SubColor { get; set; } = Color.White;

    [Animated]
    public float Threshold { get; set; }

    protected override void Write(Material material)
    {
        material.Set("_Color", MainColor);
        material.Set("_SubColor", SubColor);
        material.Set("_Thres", Threshold);
    }
}
