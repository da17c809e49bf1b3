/*
 * Builds small canvases, lets frames pass with Step and reads what they made for drawing:
 * vertices, indices, and ranges with their texture and stencil. Elements are changed between
 * steps, and the tests look again after the next one. Places are measured from the middle of the
 * canvas, and an element's own place is its middle, which the expected numbers rely on. The two
 * modifiers at the end give different results in a different order, which makes their order
 * visible.
 */
using System.Numerics;

namespace Qel.Engine.Tests;

public class CanvasTests : World
{
    private readonly Texture _sheet = new(64, 64);

    [Fact]
    public void Rows_of_pictures_share_a_batch_and_overlapping_ones_keep_their_order()
    {
        var other = new Texture(8, 8);
        // Rows 20 high and 30 apart don't touch, so all five backs can be drawn first and all
        // inner pictures after them.
        var rows = Enumerable.Range(0, 5).Select(i => new RawImage(_sheet)
        {
            Width = 50, Height = 20, Y = i * 30, Children = [new RawImage(other) { Width = 10, Height = 10 }],
        });
        var canvas = Place(new Canvas { Children = [.. rows] });
        Step();
        Assert.Equal([_sheet, other], canvas.Ranges.Select(range => range.Texture));
        // Five rectangles of two triangles each make 5 * 6 = 30 indices.
        Assert.All(canvas.Ranges, range => Assert.Equal(30, range.IndexCount));

        // Moves the second row from 30 to 4, onto the first. Its back must now cover the first
        // row's inner picture, so it can no longer be drawn before that one and the batches split.
        canvas.SceneObject.Children[1].Transform.LocalPosition = new(0, 4, 0);
        Step();
        Assert.Equal([_sheet, other, _sheet, other], canvas.Ranges.Select(range => range.Texture));
    }

    [Fact]
    public void Nothing_is_done_or_allocated_while_nothing_changes()
    {
        var canvas = Place(new Canvas { Children = [.. Enumerable.Range(0, 50).Select(i => new Image { X = i })] });
        // The first frames build the mesh; only after them can work or allocation be told from
        // setting up.
        Step(3);
        var version = canvas.Mesh.Version;
        Assert.Equal(0, BytesOf(() => Step(10)));
        Assert.Equal(version, canvas.Mesh.Version);
    }

    [Fact]
    public void Fading_tinting_and_moving_reach_the_vertices()
    {
        var image = new Image { Color = Color.Rgb(0xFF8000), Width = 10, Height = 10 };
        var panel = new Column { Children = [image], Alpha = 0.5f, Interactable = false };
        // Switched off itself, the panel still passes its alpha and its place on to the image.
        panel.Enabled = false;
        var canvas = Place(new Canvas { Children = [panel] });
        image.Tint = new Color(0.5f, 1, 1);
        panel.X = 100;
        Step();
        // The colour (1, 0.5, 0) times the tint (0.5, 1, 1) gives (0.5, 0.5, 0), and the alpha
        // comes from the panel. The corner lies half a width left of 100, at 95.
        Assert.Equal(new Color(0.5f, 0.5f, 0, 0.5f).ToBytes(), canvas.Mesh.Vertices[0].Color);
        Assert.Equal(new Vector3(95, -5, 0), canvas.Mesh.Vertices[0].Position);
    }

    [Fact]
    public void Masks_set_one_bit_a_level_and_clear_it_again()
    {
        var canvas = Place(new Canvas { Children = [Masked(Masked(Masked(new Image())))] });
        Step();
        // Each level adds a bit: 1, 3, 7. Three ranges set the bits, one draws the image, and
        // three more take the bits back from the innermost outwards without showing colour.
        Assert.Equal(
            [
                new Stencil(Comparison.Always, 1, StencilOperation.Replace),
                new Stencil(Comparison.Equal, 3, StencilOperation.Replace, 1, 3),
                new Stencil(Comparison.Equal, 7, StencilOperation.Replace, 3, 7),
                new Stencil(Comparison.Equal, 7, StencilOperation.Keep, 7, 0),
                new Stencil(Comparison.Equal, 3, StencilOperation.Replace, 3, 7) { HidesColor = true },
                new Stencil(Comparison.Equal, 1, StencilOperation.Replace, 1, 3) { HidesColor = true },
                new Stencil(Comparison.Always, 1, StencilOperation.Zero) { HidesColor = true },
            ],
            canvas.Ranges.Select(range => range.Stencil));

        // Wraps the image from the inside out in nine masks, which need one bit more than the
        // usual eight of a stencil buffer.
        var chain = Enumerable.Range(0, 9).Aggregate<int, Element>(new Image(), (inner, _) => Masked(inner));
        canvas.Add(chain);
        ExpectLog("too many masks");
        Step();

        static Image Masked(Element inner) => new() { With = [new Mask()], Children = [inner] };
    }

    [Fact]
    public void A_crop_cuts_with_soft_edges()
    {
        var crop = new Crop
        {
            Width = 100, Height = 100, Softness = new(20, 0),
            Children = [new Image { Width = 80, Height = 10, X = 50 }, new Image { X = 101 }, new Image { Width = 5, Height = 5 }],
        };
        var canvas = Place(new Canvas { Children = [crop] });
        Step();

        // Goes by the indices, so that only corners used by a triangle are looked at.
        var corners = canvas.Mesh.Indices.Take(canvas.Mesh.IndexCount).Select(i => canvas.Mesh.Vertices[i]).ToArray();
        Assert.Equal(50, corners.Max(corner => corner.Position.X));
        // The top byte of a colour is its alpha. Corners up to 40 stay solid, those beyond are
        // fading, and at the edge of 50 nothing is left.
        Assert.All(corners, corner => Assert.Equal(corner.Position.X > 40, corner.Color >> 24 < 255));
        Assert.All(corners, corner => Assert.Equal(corner.Position.X == 50, corner.Color >> 24 == 0));
        // The texture is cut along with the rectangle, which runs from 10 to 90.
        Assert.All(corners.Where(corner => corner.Position.X == 50), corner => Assert.Equal(0.5f, corner.Uv0.X, 0.001f));
    }

    [Fact]
    public void Modifiers_work_in_the_order_of_the_components()
    {
        var image = new Image { Width = 10, Height = 10, With = [new Shift(2), new Stretcher(), new Shift(1)] };
        var canvas = Place(new Canvas { Children = [image] });
        Step();
        // -5 becomes -3, then -30, then -29. With both shifts after the stretch it would be -47.
        Assert.Equal((-5 + 2) * 10 + 1, canvas.Mesh.Vertices[0].Position.X);

        image.SceneObject.Get<Stretcher>()!.Enabled = false;
        Step();
        Assert.Equal(-5 + 2 + 1, canvas.Mesh.Vertices[0].Position.X);
    }

    [Fact]
    public void A_canvas_scales_to_the_screen_and_one_with_its_own_order_is_drawn_apart()
    {
        var popup = new Canvas { HasOwnOrder = true, SortingOrder = 5, Children = [new Image()] };
        var canvas = Place(new Canvas
        {
            SortingOrder = 1, With = [new CanvasScaler { Match = 1 }], Children = [popup, new Image { Anchor = Anchor.UpperRight }],
        });
        Place(new Canvas { SortingOrder = 2 });
        try
        {
            Screen.Resize(new Vector2(1280, 360));
            Step();
            // Match 1 goes by the height alone: 360 of 720 gives 0.5, and 1280 / 0.5 makes the
            // canvas 2560 wide. Its upper right corner is then half of that from the middle, at
            // (1280, 360).
            Assert.Equal((0.5f, new Vector2(2560, 720)), (canvas.ScaleFactor, canvas.Rect.Size));
            Assert.Equal(new Vector3(1280, 360, 0), canvas.SceneObject.Children[1].Transform.Position);
            Assert.Equal([1, 2, 5], Canvases.Drawn.Select(drawn => drawn.SortingOrder));
            // One rectangle only: the popup's image is not in this mesh.
            Assert.Equal(6, canvas.Mesh.IndexCount);
        }
        finally
        {
            // The screen is shared, so its size goes back even when a check fails; other tests
            // would otherwise be laid out on the wrong one.
            Screen.Resize(new Vector2(1280, 720));
        }
    }

    private sealed class Shift(float by) : MeshModifier
    {
        public override void Modify(GraphicMesh mesh)
        {
            foreach (ref var vertex in mesh.Vertices)
                vertex.Position.X += by;
        }
    }

    private sealed class Stretcher : MeshModifier
    {
        public override void Modify(GraphicMesh mesh)
        {
            foreach (ref var vertex in mesh.Vertices)
                vertex.Position.X *= 10;
        }
    }
}
