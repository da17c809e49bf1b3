using System.Numerics;
using Qel.Engine;

namespace Qel.Content.Figures;

/// <summary>Photographs one figure in a pose; the camera frames whatever it takes up.</summary>
internal sealed record Portrait(Model Model)
{
    public static readonly Vector3 Blue = new(0.22f, 0.55f, 1);
    public static readonly Vector3 Red = new(1, 0.31f, 0.37f);

    /// <summary>The clip that it poses in, and when.</summary>
    public string Clip { get; init; } = "Attack";

    public float Time { get; init; } = 0.16f;

    /// <summary>Turned away from the viewer, in degrees; at 180 it shows its back.</summary>
    public float Turn { get; init; } = -24;

    /// <summary>How steeply the camera looks down, and how far the figure leans back from it.</summary>
    public float Pitch { get; init; } = 10;
    public float Lean { get; init; }

    public Vector3 Team { get; init; } = Blue;

    public int Size { get; init; } = 256;

    public int Samples { get; init; } = 3;

    /// <summary>How much of the figure's space is seen, from the middle to the edge.</summary>
    public float Reach => 1 / Frame(PlaceJoints()).ToScreen.M11;

    public Texture Take()
    {
        var joints = PlaceJoints();
        using var film = new Film(Size, Size, Samples);
        var view = Frame(joints);
        film.Draw(Model.Mesh, joints, view, ink: 0.028f);
        return new Texture(Size, Size, film.Develop(new Light(view.ToViewer, Team))) { Name = Model.Mesh.Name };
    }

    /// <summary>
    /// Where the face is seen, from its middle to its edge, in parts of the picture. Faces have two red cheeks, and nothing else
    /// has their colour; who has none shows all of his head, and who has no head all of himself.
    /// </summary>
    public (Vector2 Middle, float Radius) FindFace()
    {
        var joints = PlaceJoints();
        var view = Frame(joints);
        if (Find(vertex => (vertex.R << 16 | vertex.G << 8 | vertex.B) == (Paint.Blush & 0xFFFFFF)) is { } cheeks)
        {
            var radius = (cheeks.High.X - cheeks.Low.X) * 0.7f;
            return ((cheeks.Low + cheeks.High) / 2 - new Vector2(0, radius * 0.3f), radius);
        }

        var heads = Model.Mesh.Joints.Select(path => path.EndsWith(BoneNames.Usual.NameOf(Bone.Head), StringComparison.Ordinal)).ToArray();
        var (low, high) = Find(vertex => heads[vertex.Joint]) ?? (Vector2.Zero, Vector2.One);
        return ((low + high) / 2, MathF.Max(high.X - low.X, high.Y - low.Y) / 2);

        (Vector2 Low, Vector2 High)? Find(Func<Vertex, bool> belongs)
        {
            var places = Model.Mesh.Vertices.Where(belongs)
                .Select(vertex => Vector4.Transform(Vector3.Transform(vertex.Position, joints[vertex.Joint]), view.ToScreen))
                .Select(seen => new Vector2(1 + seen.X, 1 - seen.Y) / 2).ToArray();
            return places.Length > 0 ? (places.Aggregate(Vector2.Min), places.Aggregate(Vector2.Max)) : null;
        }
    }

    private Matrix4x4[] PlaceJoints()
    {
        var root = Model.CreateNodes();
        Model.Clips.FirstOrDefault(clip => clip.Name == Clip)?.Sample(root, Time);
        root.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, Lean * MathF.PI / 180)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitY, (180 + Turn) * MathF.PI / 180);
        return [.. Model.Mesh.Joints.Select(path => root.FindPath(path)!.Transform.World)];
    }

    private View Frame(Matrix4x4[] joints)
    {
        var (sin, cos) = MathF.SinCos(Pitch * MathF.PI / 180);
        var toViewer = new Vector3(0, sin, -cos);
        var toCamera = Matrix4x4.CreateLookToLeftHanded(Vector3.Zero, -toViewer, Vector3.UnitY);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var vertex in Model.Mesh.Vertices)
        {
            var seen = Vector3.Transform(Vector3.Transform(vertex.Position, joints[vertex.Joint]), toCamera);
            (low, high) = (Vector2.Min(low, new(seen.X, seen.Y)), Vector2.Max(high, new(seen.X, seen.Y)));
        }

        var half = MathF.Max(high.X - low.X, high.Y - low.Y) / 2 + 0.06f;
        var middle = (low + high) / 2;
        var toScreen = Matrix4x4.CreateOrthographicOffCenterLeftHanded(
            middle.X - half, middle.X + half, middle.Y - half, middle.Y + half, -20, 20);
        return new View(toCamera * toScreen, toViewer);
    }
}
