using System.Numerics;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Sixty moving figures of ten joints each on a field with a hundred still things around it.</summary>
internal static class BattlePage
{
    private const int Joints = 10;

    public static IEnumerable<SceneObject> Build() => Build(tour: false);

    /// <summary>The same while the camera moves all the time.</summary>
    public static IEnumerable<SceneObject> BuildTour() => Build(tour: true);

    private static IEnumerable<SceneObject> Build(bool tour)
    {
        var camera = new Camera
        {
            Name = "Camera",
            FieldOfView = 9,
            Near = 50,
            Far = 200,
            Background = Color.Rgb(0x8FD3F0),
            Transform = { LocalPosition = new(0, 83.5f, -70), LocalEulerAngles = new(50, 0, 0) },
        };
        if (tour)
            camera.SceneObject.Add(new Sway());
        yield return camera.SceneObject;
        yield return new MeshRenderer
        {
            Name = "Ground",
            IsStill = true,
            Mesh = Shapes.Square(20),
            Material = Colored("Ground", "_Color", 0x9AD893),
        }.SceneObject;

        var tree = Shapes.Ball(Color.Rgb(0x56B254), 24);
        var wood = Colored("Toon", "_BaseColor", 0xFFFFFF);
        for (var i = 0; i < 100; i++)
        {
            yield return new MeshRenderer
            {
                IsStill = true,
                Mesh = tree,
                Material = wood,
                Transform = { LocalPosition = new(i % 25 * 1.3f - 16, 0.8f, i < 50 ? 8 + i / 25 : -8 - i / 25) },
            }.SceneObject;
        }

        var mesh = Figure();
        for (var i = 0; i < 60; i++)
        {
            var material = Colored(Quality.Level == 0 ? "Toon/Plain" : "Toon", "_TeamColor", i % 2 == 0 ? 0x388CFFu : 0xFF4F5Eu);
            yield return new Dancer(mesh, material)
            {
                Transform = { LocalPosition = new(i % 12 * 2 - 11, 0, i / 12 * 2.4f - 5), LocalEulerAngles = new(0, 180, 0) },
            }.SceneObject;
        }
    }

    private static Material Colored(string shader, string property, uint color)
    {
        var material = new Material(shader);
        material.Set(property, Color.Rgb(color));
        return material;
    }

    private static Mesh Figure()
    {
        var ball = Shapes.Ball(Color.White, 10);
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        for (var joint = 0; joint < Joints; joint++)
        {
            indices.AddRange(ball.Indices.Select(index => (ushort)(index + vertices.Count)));
            vertices.AddRange(ball.Vertices.Select(vertex => vertex with
            {
                Position = vertex.Position * 0.3f,
                Joint = (byte)joint,
                A = (byte)Surface.Team,
            }));
        }

        return new Mesh([.. vertices], [.. indices]);
    }

    private sealed class Sway : Component
    {
        protected override void OnUpdate() => Transform.LocalPosition =
            Transform.LocalPosition with { X = MathF.Sin((float)Time.Now) };
    }

    private sealed class Dancer : Component
    {
        private readonly List<SceneObject> _joints = [];

        public Dancer(Mesh mesh, Material material)
        {
            var place = SceneObject;
            for (var i = 0; i < Joints; i++)
            {
                _joints.Add(new SceneObject($"Joint{i}") { Transform = { LocalPosition = new(i % 2 * 0.3f, 0.16f, 0) } });
                _joints[i].SetParent(place);
                place = _joints[i];
            }

            new FigureRenderer { Mesh = mesh, Material = material, Joints = _joints }.SceneObject.SetParent(SceneObject);
        }

        protected override void OnUpdate()
        {
            var swing = MathF.Sin((float)Time.Now * 4 + Transform.Position.X) * 6;
            foreach (var joint in _joints)
                joint.Transform.LocalEulerAngles = new Vector3(0, swing, swing);
        }
    }
}
