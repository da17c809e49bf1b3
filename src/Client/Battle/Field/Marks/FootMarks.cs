/*
 * Collects flat quads afresh for each draw of the marks phase and hands them to the device in one
 * call with one material. Draw empties the list, lets the subclass's AddAll fill it through Add,
 * and draws only if something came in.
 */
namespace Qel.Client.App;

/// <summary>Flat marks around the feet of all who are on the field, drawn together below them.</summary>
public abstract class FootMarks : Renderer
{
    private const float NearGround = 0.03f;

    private readonly Quads _quads = new();

    protected FootMarks()
    {
        Material = new Material("Flat/Ground");
        // Both areas are used with this one texture, so Ring and Dot must lie on the same sheet.
        Material.Set("_MainTex", Picture("Ring").Texture);
        (Ring, Disc) = (AreaOf(Picture("Ring")), AreaOf(Picture("Dot")));
    }

    protected Area Ring { get; }

    protected Area Disc { get; }

    public override void Draw(Phase phase, Camera? camera)
    {
        if (phase != Phase.Marks)
            return;

        _quads.Clear();
        AddAll();
        if (_quads.Count > 0)
            Device.Draw(_quads, Material!, phase); // made above
    }

    protected abstract void AddAll();

    /// <summary>
    /// The place's own height is dropped; a radius of 1 reaches 1 along X but 0.8 along Z.
    /// </summary>
    protected void Add(Vector3 place, float radius, Area picture, uint color) =>
        _quads.Add(place with { Y = NearGround }, new(radius, 0, 0), new(0, 0, radius * 0.8f), picture, color);

    private static Sprite Picture(string name) => Assets.GetSprite("3D/Effect/Pictures", name);

    private static Area AreaOf(Sprite sprite) => new(
        sprite.Area.X / sprite.Texture.Width, sprite.Area.Y / sprite.Texture.Height,
        sprite.Area.Width / sprite.Texture.Width, sprite.Area.Height / sprite.Texture.Height);
}
