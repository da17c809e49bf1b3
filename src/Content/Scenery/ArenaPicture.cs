using System.Numerics;
using Qel.Content.Figures;
using Qel.Engine;

namespace Qel.Content.Scenery;

/// <summary>
/// A stadium as home's camera sees it, which covers the view while the models are missing. It is as wide as the widest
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

    /// <summary>They stand in for the player's deck, where that will stand.</summary>
    private static readonly (string Figure, float X, float Y, float Z, float Turn)[] _friends =
    [
        ("Tower_ToyTower", 0, 0, 6.2f, 0), ("Tower_ToyTowerTop", 0, 1.82f, 6.2f, 0),
        ("Unit_MushroomKnight", -1.9f, 0, 1.7f, 0), ("Unit_MoonRabbit", 1.2f, 0, 1.6f, 0), ("Unit_CookieSoldier", -5, 0, 2, -12), ("Unit_StargazerCat", 3.8f, 0, 3.3f, 10),
        ("Unit_FrogPrince", -3.5f, 0, 5.2f, -8), ("Unit_PumpkinBomber", 2.5f, 0, 6.4f, 8), ("Unit_BabyDragon", -7.4f, 0.9f, 4.6f, -18),
    ];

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
        var film = new Film(Width, Height);
        var (view, still) = (View(), new[] { Matrix4x4.Identity });
        var things = new[] { arena.Build(), Arena.BuildCommon(Landmarks.Cup) }.Select(mesh => (Mesh: mesh, Joints: still))
            .Append((Audience.Build("", Arena.Seats, lean: 0).Mesh, [.. Arena.Seats.Select(Matrix4x4.CreateTranslation)]))
            .Concat(_friends.Select(friend => Pose(friend.Figure, new(friend.X, friend.Y, friend.Z), friend.Turn)))
            .ToArray();
        film.Draw(arena.BuildGround(), still, view);
        foreach (var (mesh, joints) in things)
            film.DrawShadow(mesh, joints, view);
        foreach (var (mesh, joints) in things.Append((arena.BuildClouds(), still)).Append((arena.BuildScreen(), still)))
            film.Draw(mesh, joints, view);
        return film.Develop(new Light(view.ToViewer, Portrait.Blue));
    }

    /// <summary>A figure that stands and looks at the viewer.</summary>
    private static (Mesh Mesh, Matrix4x4[] Joints) Pose(string name, Vector3 place, float turn)
    {
        var model = FigureList.Find(name)!.Build(1.6f); // all of them are modelled
        var root = model.CreateNodes();
        model.Clips.FirstOrDefault(clip => clip.Name == "Idle_lp")?.Sample(root, 0.3f);
        (root.Transform.LocalPosition, root.Transform.LocalEulerAngles) = (place, new(0, 180 + turn, 0));
        return (model.Mesh, [.. model.Mesh.Joints.Select(path => root.FindPath(path)!.Transform.World)]);
    }

    private static View View()
    {
        var way = Vector3.Transform(Vector3.UnitZ, Matrix4x4.CreateRotationX(Pitch * MathF.PI / 180));
        var high = 2 * HalfHeight * Height / UsualHeight;
        return new(
            Matrix4x4.CreateLookToLeftHanded(_place, way, Vector3.UnitY) * Matrix4x4.CreatePerspectiveLeftHanded(high * Width / Height, high, 1, 160),
            -way);
    }
}
