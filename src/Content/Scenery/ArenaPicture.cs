using System.Numerics;
using Qel.Content.Figures;
using Qel.Engine;

namespace Qel.Content.Scenery;

/// <summary>
/// An empty stadium as home's camera sees it; it covers the view while the models are missing. It is as wide as the widest
/// window and as high as the highest one, and its middle fits all others.
/// </summary>
internal static class ArenaPicture
{
    private const int Width = 1680;
    private const int Height = 960;

    /// <summary>Height of the usual window, which sees <see cref="HalfHeight"/> up and down, one unit away.</summary>
    private const float UsualHeight = 720;

    private const float HalfHeight = 0.35f;
    private const float Pitch = 12.5f;

    private static readonly Vector3 _place = new(0, 4.9f, -14.5f);

    /// <summary>Large pictures need much memory while they are taken.</summary>
    private static readonly Lock _camera = new();

    public static SpriteSheet Take(Arena arena)
    {
        lock (_camera)
        {
            var texture = new Texture(Width, Height, Photograph(arena)) { Name = arena.Name };
            return new SpriteSheet(texture, [new Sprite(texture, new Area(0, 0, Width, Height)) { Name = arena.Name }]);
        }
    }

    private static byte[] Photograph(Arena arena)
    {
        using var film = new Film(Width, Height);
        var (view, still) = (View(), new[] { Matrix4x4.Identity });
        var things = new[] { arena.Build(), Arena.BuildCommon(Landmarks.Cup) }.Select(mesh => (Mesh: mesh, Joints: still))
            .Concat(CrowdSource.Photograph(Arena.Seats))
            .ToArray();
        film.Draw(arena.BuildGround(), still, view);
        foreach (var (mesh, joints) in things)
            film.DrawShadow(mesh, joints, view);
        foreach (var (mesh, joints) in things.Append((arena.BuildClouds(), still)))
            film.Draw(mesh, joints, view);
        return film.Develop(new Light(view.ToViewer, Portrait.Blue));
    }

    private static View View()
    {
        var way = Vector3.Transform(Vector3.UnitZ, Matrix4x4.CreateRotationX(Pitch * MathF.PI / 180));
        var high = 2 * HalfHeight * Height / UsualHeight;
        return new(
            Matrix4x4.CreateLookToLeftHanded(_place, way, Vector3.UnitY)
                * Matrix4x4.CreatePerspectiveLeftHanded(high * Width / Height, high, 1, 160),
            -way);
    }
}
