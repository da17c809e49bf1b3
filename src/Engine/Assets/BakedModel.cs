using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>A component that shows one of the poses of a baked figure.</summary>
public interface IPosed
{
    /// <summary>Which pose: seconds along all clips of the figure, one after another.</summary>
    float Frame { get; set; }
}

/// <summary>
/// A figure with all poses of its clips worked out beforehand, so that hundreds of it can be drawn in one go. Its clips have
/// their names, lengths and events, but all that they write is the number of a pose.
/// </summary>
public sealed class BakedModel
{
    /// <summary>Poses in a second; in between they are mixed. Fewer would miss the beat of wings.</summary>
    public const int Rate = 2 * Time.FrameRate;

    private readonly Vector3[] _pivots;

    private readonly Dictionary<string, (float Start, float End)> _stretches;

    private BakedModel(
        Model model, Vector3[] pivots, Texture poses, IReadOnlyList<Clip> clips,
        Dictionary<string, (float Start, float End)> stretches) =>
        (Mesh, _pivots, Poses, Clips, _stretches) = (model.Mesh, pivots, poses, clips, stretches);

    public Mesh Mesh { get; }

    /// <summary>A line for each pose, with three rows of numbers for each joint of the mesh. They are relative to the pivot.</summary>
    public Texture Poses { get; }

    public IReadOnlyList<Clip> Clips { get; }

    /// <summary>Works out all poses.</summary>
    /// <param name="model">A figure with clips.</param>
    /// <param name="pivot">Path of the node that carries all others, if it is to stay a node, so that it can lean.</param>
    public static BakedModel Of(Model model, string? pivot = null)
    {
        var root = model.CreateNodes();
        var joints = model.Mesh.Joints.Select(path => root.FindPath(path)!).ToArray(); // a model has the nodes of its mesh
        var carrier = pivot is null ? null : root.FindPath(pivot);
        var rig = new Rig(root);
        var (rows, pivots, clips) = (new List<Vector4>(), new List<Vector3>(), new List<Clip>());
        var stretches = new Dictionary<string, (float Start, float End)>();
        foreach (var clip in model.Clips)
        {
            var steps = Math.Max(1, (int)MathF.Ceiling(clip.Length * Rate - 0.001f));
            var (start, length) = ((float)pivots.Count / Rate, (float)steps / Rate);
            clips.Add(clip with { Motion = Show(start, length) });
            stretches[clip.Name] = (start, start + length);
            for (var step = 0; step <= steps; step++)
                Keep(clip, (float)step / steps);
        }

        return new(model, [.. pivots], Print(rows, pivots.Count), clips, stretches);

        void Keep(Clip clip, float progress)
        {
            rig.Mix(clip, progress, share: 1);
            rig.Apply();
            var place = carrier?.Transform.Position ?? Vector3.Zero;
            pivots.Add(place);
            Span<Vector4> joint = stackalloc Vector4[Joint.Rows];
            foreach (var node in joints)
            {
                Joint.Write(node.Transform.World * Matrix4x4.CreateTranslation(-place), joint);
                rows.AddRange(joint);
            }
        }
    }

    /// <summary>Where the pivot stands in a pose.</summary>
    public Vector3 PivotAt(float frame)
    {
        var moment = Math.Clamp(frame * Rate, 0, _pivots.Length - 1);
        var before = (int)moment;
        return Vector3.Lerp(_pivots[before], _pivots[Math.Min(before + 1, _pivots.Length - 1)], moment - before);
    }

    /// <summary>Where among all poses a clip runs, in seconds.</summary>
    public (float Start, float End) StretchOf(string clip) => _stretches[clip];

    private static Motion Show(float start, float length) => (pose, progress) =>
    {
        if (pose.Get<IPosed>() is { } figure)
            figure.Frame = start + length * progress;
    };

    private static Texture Print(List<Vector4> rows, int lines)
    {
        var pixels = MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(rows)).ToArray();
        return new Texture(rows.Count / lines, lines, pixels) { Name = "Poses", Format = TextureFormat.Numbers };
    }
}
