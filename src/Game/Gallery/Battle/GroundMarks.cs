/*
 * Draws the marks under all standing units of a skirmish in one call during the Marks phase. The
 * constructor turns two sprites into areas of their texture, and Draw fills the same quads anew
 * each time, so a fallen unit loses its mark with the next drawing.
 */
using System.Numerics;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Rings in the colour of their team around everybody's feet; without cast shadows also a dark disc.</summary>
internal sealed class GroundMarks : Renderer
{
    /// <summary>
    /// The index is the team: 0 is blue, 1 is red, and no other number is allowed.
    /// </summary>
    private static readonly uint[] _teams = [Color.Rgb(0x388CFF, 0.75f).ToBytes(), Color.Rgb(0xFF4F5E, 0.75f).ToBytes()];
    private static readonly uint _shade = Color.Rgb(0x2A2060, 0.28f).ToBytes();

    private readonly Quads _quads = new();
    private readonly Skirmish _skirmish;
    private readonly Area _ring;
    private readonly Area _disc;

    public GroundMarks(Skirmish skirmish)
    {
        _skirmish = skirmish;
        var (ring, disc) = (Assets.GetSprite("3D/Effect/Pictures", "Ring"), Assets.GetSprite("3D/Effect/Pictures", "Dot"));
        Material = new Material("Flat/Ground");
        // The material has only the ring's texture, so the disc has to lie on the same one.
        Material.Set("_MainTex", ring.Texture);
        (_ring, _disc) = (Part(ring), Part(disc));
    }

    public override void Draw(Phase phase, Camera? camera)
    {
        if (phase != Phase.Marks)
            return;

        _quads.Clear();
        foreach (var one in _skirmish.All)
        {
            if (!one.IsStanding)
                continue;

            // The disc goes in before the ring at the same height, so that the ring comes to lie
            // over it.
            if (Quality.Level == Quality.Lightest)
                Add(one.Place, 0.62f, _disc, _shade);
            Add(one.Place, 0.52f, _ring, _teams[one.Team]);
        }

        Device.Draw(_quads, Material!, phase);
    }

    /// <summary>
    /// The place's Y becomes the depth Z. The mark floats 0.03 above zero, and its depth is 0.8 of
    /// its size: a ring of 0.52 gets 0.416.
    /// </summary>
    private void Add(Vector2 place, float size, Area part, uint color) =>
        _quads.Add(new(place.X, 0.03f, place.Y), new(size, 0, 0), new(0, 0, size * 0.8f), part, color);

    private static Area Part(Sprite sprite) => new(
        sprite.Area.X / sprite.Texture.Width, sprite.Area.Y / sprite.Texture.Height,
        sprite.Area.Width / sprite.Texture.Width, sprite.Area.Height / sprite.Texture.Height);
}
