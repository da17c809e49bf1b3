/*
 * Paints the backdrop that banners and faces share, and picks a sky for a name. Paint works inside
 * any box and keeps to it by a clip, so callers can put it on part of a canvas and paint their
 * figures over it afterwards.
 */
using Qel.Content.Interface;
using SkiaSharp;

namespace Qel.Content.Portraits;

/// <summary>The little stage behind a figure: sky, rays, a hill.</summary>
internal static class Scene
{
    /// <summary>
    /// SkyOf adds up the characters of a name and takes the rest by the length of this list: "AB"
    /// gives 131, and 131 % 6 = 5, the last. Adding or moving a colour therefore changes the skies
    /// of names.
    /// </summary>
    private static readonly SKColor[] _skies =
    [
        Tint.Sky.Light(0.2f), Tint.Leaf.Light(0.35f), Tint.Orange.Light(0.4f),
        Tint.Rose.Light(0.25f), Tint.Grape.Light(0.35f), Tint.Teal.Light(0.35f),
    ];

    /// <summary>The same name always has the same sky.</summary>
    public static SKColor SkyOf(string name) => _skies[name.Sum(sign => sign) % _skies.Length];

    public static void Paint(SKCanvas canvas, SKRect box, SKColor sky)
    {
        canvas.Save();
        canvas.ClipRect(box);
        canvas.DrawColor(sky);
        canvas.Save();
        canvas.Translate(box.MidX, box.Top + box.Height * 0.6f);
        var reach = box.Width + box.Height; // they end outside
        // A ray is about 15 degrees wide and is repeated at every 36, which leaves some 21 degrees
        // of plain sky between two.
        using (var ray = Brush.Svg($"M0,0 L{-reach * 0.13f},{-reach} L{reach * 0.13f},{-reach} Z"))
        {
            for (var i = 0; i < 10; i++)
            {
                canvas.RotateDegrees(36);
                Brush.Fill(canvas, ray, SKColors.White.Alpha(0.27f));
            }
        }

        // This undoes the turning only; the clip to the box stays until the last Restore and cuts
        // the hills, whose middles lie below the box.
        canvas.Restore();
        using var far = Brush.Oval(box.Left + box.Width * 0.2f, box.Bottom + box.Height * 0.08f, box.Width * 0.7f, box.Height * 0.32f);
        using var near = Brush.Oval(box.Left + box.Width * 0.75f, box.Bottom + box.Height * 0.12f, box.Width * 0.8f, box.Height * 0.32f);
        Brush.Fill(canvas, far, Tint.Moss.Light(0.25f));
        Brush.Fill(canvas, near, Tint.Leaf.Light(0.2f));
        canvas.Restore();
    }
}
