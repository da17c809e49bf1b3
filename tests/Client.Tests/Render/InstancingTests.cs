/*
 * Checks figures that share instanced draws: how they are grouped, dressed, posed and blended, and
 * how a crowd is set out of step. Figure builds a scene object with a Body below it, whose
 * transform the baked animation moves, and figures from it share one baked kind. Placing,
 * disabling or dressing a figure changes which draws exist, and InstancingManager counts them. One
 * test opens the platform offscreen and reads real pixels; the others need no picture.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;
using static Qel.Client.App.StadiumAudienceContainer;

namespace Qel.Client.Tests.Render;

/// <summary>Figures that are drawn together, and the crowd that is made of them.</summary>
public class InstancingTests : World
{
    /// <summary>
    /// A pose function gets the share of the clip that has passed, from 0 to 1, not the seconds.
    /// </summary>
    private static readonly Model _model = new(new Mesh([], []) { Joints = ["Body"] }, [new("Body", Vector3.UnitY)])
    {
        Clips =
        [
            new((pose, t) => pose["Body"].Move(x: t), 1) { Name = "Go" },
            new((pose, t) => pose["Body"].Move(x: -t), 0.5f) { Name = "Back" },
        ],
    };

    private readonly BakedAnimationContainer _kind =
        new(BakedModel.Of(_model, "Body"), new Material("Toon/Instancing"));

    [Fact]
    public void Figures_of_a_kind_share_a_draw_until_it_is_full()
    {
        var figures = Enumerable.Range(0, 5).Select(_ => Place(Figure(maxCount: 2))).ToArray();
        // Five figures at two to a draw make 2 + 2 + 1.
        Assert.Equal(3, InstancingManager.Instance.Count);

        figures[0].Enabled = figures[3].Enabled = false;
        Place(Figure(maxCount: 2)); // there is room again
        Assert.Equal(3, InstancingManager.Instance.Count);

        figures[4].SceneObject.Destroy();
        figures[1].Enabled = false;
        Step();
        // Two figures are left, the third and the late one. They would fit into one draw, but the
        // draws that still hold somebody are not merged; emptied ones go.
        Assert.Equal(2, InstancingManager.Instance.Count);
    }

    [Fact]
    public void Those_who_look_alike_wear_one_material_that_suits_the_quality()
    {
        var (one, other, look) = (Place(Figure()), Place(Figure()), new Material("Toon"));
        InstancingMaterialReplaceHelper.Replace(one, look, transparent: false, nooutline: false);
        // Only one of the two has changed its look, so they no longer fit into a draw. Once the
        // other gets the same look it must receive the same material, or the count would stay at
        // 2.
        Assert.Equal(2, InstancingManager.Instance.Count);
        InstancingMaterialReplaceHelper.Replace(other, look, transparent: false, nooutline: false);
        Assert.Equal(1, InstancingManager.Instance.Count);

        Quality.Level = Quality.Lightest;
        InstancingMaterialReplaceHelper.Replace(other, look, transparent: false, nooutline: false);
        Quality.Level = Quality.Normal;
        // The quality is read when a figure is dressed, so the first one keeps its shader. The
        // level is static and is put back before the check.
        Assert.Equal(("Toon/Instancing", "Toon/Plain/Instancing"), (one.ReplaceMaterial!.Shader, other.ReplaceMaterial!.Shader));
    }

    [Fact]
    public void Clips_choose_the_pose_and_its_place()
    {
        var figure = Place(Figure());
        _kind.Clips[1].Sample(figure.SceneObject, 0.26f); // between two poses
        // The frame counts in seconds over the joined clips. 0.26 seconds into a clip of 0.5 is a
        // share of 0.52, so the body stands at -0.52.
        Assert.Equal(_kind.StretchOf("Back").Start + 0.26f, figure.Frame, 4);
        Assert.Equal(-0.52f, figure.Root.LocalPosition.X, 4);
    }

    [Fact]
    public void Far_figures_are_seen_through_near_ones()
    {
        Assert.Null(Platform.Open("Test", offscreen: true));
        var picture = new RenderTexture(8, 8);
        Place(new Camera { Target = picture, IsOrthographic = true, HalfHeight = 1, Near = 0 });
        // The corners lie far outside the view, which reaches 1 from its middle, so the triangle
        // covers the whole picture.
        var mesh = new Mesh([Corner(-9, -9), Corner(0, 9), Corner(9, -9)], [0, 1, 2]) { Joints = ["Body"] };
        var model = new Model(mesh, [new("Body", Vector3.Zero)]) { Clips = [new((_, _) => { }, 1) { Name = "Stand" }] };
        var kind = new BakedAnimationContainer(BakedModel.Of(model), new Material("Toon/Transparent/Instancing"));
        // The near red figure is placed first, so drawing in the order of placing would put the
        // blue one on top.
        foreach (var (depth, color) in new[] { (1, new Color(1, 0, 0)), (2, new Color(0, 0, 1)) })
        {
            var body = new SceneObject("Body") { Transform = { LocalPosition = new(0, 0, depth) } };
            var look = new BakedAnimation(kind, body.Transform) { AddColor = color, Color = new(1, 1, 1, 0.5f) };
            var figure = new SceneObject("Figure") { Children = [body] }.Add(look);
            Place(figure).Replace(kind.Dress(new Material("Toon"), "Toon/Transparent/Instancing"));
        }

        Step();
        // Row 4, column 4 of an 8 wide picture with four bytes a pixel; the three colour bytes are
        // taken. They are read before the platform closes.
        var middle = Device.Read(picture).Pixels.AsSpan((4 * 8 + 4) * 4, 3);
        Platform.Close();
        Assert.True(middle[0] > middle[2] && middle[2] > 20, $"{middle[0]} red, {middle[2]} blue");

        static Vertex Corner(int x, int y) => new() { Position = new(x, y, 0), NormalZ = -127 };
    }

    /// <summary>
    /// Neighbours start 0.03 apart. The fifth would start at 0.12, past the end of 0.1, and is set
    /// to the beginning itself. While time runs the rest is kept instead: 1.03 + 0.98 = 2.01
    /// becomes 1.01.
    /// </summary>
    [Theory]
    [InlineData(0, 0.1f, 0, new[] { 0, 0.03f, 0.06f, 0.09f, 0 })] // one after the other, and from the start again
    [InlineData(1, 2, 0.98f, new[] { 1.98f, 1.01f, 1.04f, 1.07f, 1.1f })]
    public void Neighbours_in_the_crowd_are_not_in_step(float begin, float end, float seconds, float[] expected)
    {
        var audience = new Audience { Matrices = new Matrix4x4[5], BeginFrame = begin, EndFrame = end };
        audience.Begin();
        audience.Advance(seconds);
        Assert.Equal(expected, audience.AnimationInfos, (a, b) => MathF.Abs(a - b) < 1e-4f);
    }

    private BakedAnimation Figure(int maxCount = 400)
    {
        var body = new SceneObject("Body");
        return new SceneObject("Figure") { Children = [body] }.Add(new BakedAnimation(_kind, body.Transform, maxCount));
    }
}
