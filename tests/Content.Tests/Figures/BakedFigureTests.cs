/*
 * Checks that poses baked into a texture put each joint where sampling the clip itself would put
 * it, and that spectators stay cheap to draw. For one figure of each kind and gait, the first test
 * bakes the model and hands ten moments of each clip to Compare, which works out the same point
 * both ways.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Qel.Content.Figures;
using Qel.Engine;

namespace Qel.Content.Tests.Figures;

public class BakedFigureTests
{
    private const string Pivot = "C_Pelvis";

    [Fact]
    public void Whoever_is_drawn_with_his_kind_moves_as_if_alone()
    {
        foreach (var figure in FigureList.All.Where(figure => !figure.IsThing).DistinctBy(figure => (figure.Kind, figure.Gait)))
        {
            var model = figure.Build(0.6f);
            var baked = BakedModel.Of(model, Pivot);
            foreach (var clip in model.Clips)
            {
                // The stretch is in seconds, and times Rate it gives pose numbers. Rounding keeps
                // 11.9999 from being cut to 11.
                var (start, end) = baked.StretchOf(clip.Name);
                var (first, poses) = ((int)MathF.Round(start * BakedModel.Rate), (int)MathF.Round((end - start) * BakedModel.Rate));
                // Whole-number division picks existing poses: of 25 poses, tenth 3 gives pose 7,
                // sampled at 7/25 of the clip.
                for (var tenth = 0; tenth < 10; tenth++)
                    Compare(model, baked, clip, clip.Length * (poses * tenth / 10) / poses, first + poses * tenth / 10);
            }
        }
    }

    /// <summary>They are drawn by the hundred.</summary>
    [Fact]
    public void Spectators_have_few_triangles() =>
        Assert.All(Spectators.All, figure => Assert.InRange(figure.Build(Spectators.Detail).Mesh.Indices.Length / 3, 1, 60));

    private static void Compare(Model model, BakedModel baked, Clip clip, float time, int pose)
    {
        var root = model.CreateNodes();
        clip.Sample(root, time);
        // Each pose is one line of the texture, with three pixels per joint.
        var line = MemoryMarshal.Cast<byte, Vector4>(baked.Poses.Pixels).Slice(pose * baked.Poses.Width, baked.Poses.Width);
        for (var joint = 0; joint < model.Mesh.Joints.Count; joint++)
        {
            // Off all axes, so that a wrong turn shows; the 1 lets the shift in the fourth column
            // count.
            var corner = new Vector4(0.2f, 0.3f, -0.1f, 1);
            var rows = line.Slice(joint * 3, 3);
            // Baked places are relative to the pivot, so its own place is added back.
            var place = new Vector3(Vector4.Dot(rows[0], corner), Vector4.Dot(rows[1], corner), Vector4.Dot(rows[2], corner))
                + baked.PivotAt((float)pose / BakedModel.Rate);
            var expected = root.FindPath(model.Mesh.Joints[joint])!.Transform.ToWorld(corner.AsVector3());
            Assert.True(
                Vector3.Distance(expected, place) < 0.01f,
                $"{model.Mesh.Name}, {clip.Name} at {time}: {model.Mesh.Joints[joint]} is at {place}, not {expected}");
        }
    }
}
