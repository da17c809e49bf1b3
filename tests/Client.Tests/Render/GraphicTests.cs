/*
 * Places images, labels and panels on a canvas, lets frames pass and reads back what would be
 * drawn: corners with their colours and texture coordinates, draw ranges with their stencils, and
 * numbers in the shown materials. xUnit makes a new instance for each test case, so the
 * constructor gives each a canvas of its own, and Show adds elements to it. Mesh and ranges are
 * read after a Step, which builds them; sizes and mixed colours are in places read straight after
 * they are set.
 */
using System.Numerics;
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Client.Tests.Render;

public sealed class GraphicTests : World
{
    private readonly Canvas _canvas;

    public GraphicTests() => _canvas = Place(new Canvas());

    /// <summary>
    /// The offset is added to the height, which runs from 0 at the bottom to 1 at the top, and the
    /// sum is held between 0 and 1. With 0.5 the top stays at 255 and the bottom gets 0.5 * 255,
    /// cut to 127; with -1 both ends come to 0.
    /// </summary>
    [Theory]
    [InlineData(0, 255, 0)]
    [InlineData(0.5f, 255, 127)] // half a height further up the way
    [InlineData(-1, 0, 0)]
    public void A_picture_fades_toward_its_lower_corners(float offset, int above, int below)
    {
        var image = Show(new Image(Color.White) { Width = 100, Height = 50 });
        image.SceneObject.Add(new GradientAlpha { AlphaBottomLeft = 0, AlphaBottomRight = 0, GradientOffsetVertical = offset });
        Step();
        // VertexCount tells how many vertices are in use, so the array is cut to it. Y is measured
        // from the middle of the image, and the alpha sits in the top eight bits of the colour.
        foreach (ref readonly var vertex in _canvas.Mesh.Vertices[.._canvas.Mesh.VertexCount].AsSpan())
            Assert.Equal(vertex.Position.Y > 0 ? above : below, (int)(vertex.Color >> 24));
    }

    [Fact]
    public void Graphics_with_the_same_decoration_are_drawn_in_one_go()
    {
        var images = Enumerable.Range(0, 3).Select(i => Show(new Image(Color.White) { X = i * 200, Width = 100, Height = 50 })).ToArray();
        var decorators = images.Select(image => image.SceneObject.Add(new VexoUIDecorator
        {
            SaturateControl = true, SaturateStrength = 1,
        })).ToArray();
        Step();
        Assert.Single(_canvas.Ranges);
        Assert.Equal(1, images[0].ShownMaterial.GetNumber("_SaturationStrength"));

        var grey = images[0].ShownMaterial;
        decorators[1].SaturateControl = false;
        Step();
        // The first and third image still share a range though the changed one lies between them.
        // They are 200 apart and 100 wide, so none overlaps another and the order of drawing
        // doesn't show.
        Assert.Equal(2, _canvas.Ranges.Count);

        (decorators[0].Enabled, decorators[2].BlendControl) = (false, BlendControl.Add);
        Step();
        // The first image has dropped its decoration and the third has another blend, so nobody
        // wears the shared material any longer and it must be gone.
        Assert.True(grey.IsDestroyed);
        Assert.Same(Graphic.DefaultMaterial, images[0].ShownMaterial);
    }

    /// <summary>
    /// Each text is a quad: its left edge, then the stretch of the picture, then that of the mask.
    /// A quad ends where either of them reaches 1. In the first case the mask, begun at 0.5, ends
    /// at 50, and the picture, begun at 0.25, at 75, which makes three quads. Of an offset of 1.5
    /// the fraction 0.5 counts. Tiles are 40 wide, so the third has 20 left and shows half.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 0.5f, ImageKind.Simple, "0: 0.25-0.75 0.5-1", "50: 0.75-1 0-0.25", "75: 0-0.25 0.25-0.5")]
    [InlineData(1.5f, 0, ImageKind.Simple, "0: 0.5-1 0-0.5", "50: 0-0.5 0.5-1")]
    [InlineData(0, 0, ImageKind.Tiled, "0: 0-1 0-1", "40: 0-1 0-1", "80: 0-0.5 0-0.5")] // the last one is cut off
    [InlineData(0, 0, ImageKind.Sliced)] // isn't drawn
    [InlineData(0, 0, ImageKind.Filled)]
    public void A_picture_and_its_mask_begin_anew_at_their_ends(float image, float mask, ImageKind kind, params string[] columns)
    {
        Show(new VexoUIMaskedImage
        {
            Width = 100, Height = 40,
            Sprite = new Sprite(new Texture(40, 40), new(0, 0, 40, 40)),
            Mask = new Sprite(new Texture(40, 40), new(0, 0, 40, 40)),
            Kind = kind, ImageOffset = new(image, 0), MaskOffset = new(mask, 0),
        });
        Step();
        // Four corners make a quad, and corners 0 and 2 are opposite ones. Adding 50 counts X from
        // the left edge of the 100 wide image instead of from its middle.
        var corners = _canvas.Mesh.Vertices[.._canvas.Mesh.VertexCount];
        Assert.Equal(columns, corners.Chunk(4).Select(quad =>
            FormattableString.Invariant($"{quad[0].Position.X + 50}: {quad[0].Uv0.X}-{quad[2].Uv0.X} {quad[0].Uv1.X}-{quad[2].Uv1.X}")));
    }

    [Fact]
    public void Images_fade_under_alpha_masks_where_others_are_cut()
    {
        var mask = Show(new Image(new Sprite(new Texture(80, 40), new(40, 0, 40, 40)))
        {
            X = 300, Width = 100, Height = 50, With = [new CustomAlphaMask()],
        });
        var (soft, hard) = (new CustomImage { Color = Color.White }, new Image(Color.White));
        mask.Add(soft);
        mask.Add(hard);
        Step(2);
        // The soft image has no stencil, since its own material does the fading; the plain one is
        // let through where the stencil equals 1.
        Assert.Equal(default, _canvas.Ranges.Single(range => range.Material == soft.ShownMaterial).Stencil);
        Assert.Contains(_canvas.Ranges, range => range.Stencil == new Stencil(Comparison.Equal, 1, StencilOperation.Keep, 1, 0));

        // The sprite is the right half of an 80 wide texture: it begins at 40 / 80 = 0.5 and is
        // 0.5 wide and 1 high.
        Assert.Equal(new Vector4(0.5f, 0, 0.5f, 1), soft.ShownMaterial.GetVector("_MaskPlace"));
        // The matrix takes world places into a unit square around the mask's middle, so the lower
        // right corner, 50 and -25 from the middle of a 100 by 50 mask, lands on 0.5 and -0.5.
        var corner = Vector3.Transform(mask.Rect.ToWorld(new(50, -25, 0)), soft.ShownMaterial.Matrices["_World"]);
        Assert.True(Vector3.Distance(new(0.5f, -0.5f, 0), corner) < 1e-4f);
    }

    [Fact]
    public void Masks_are_found_from_the_nearest_up_to_where_the_search_ends()
    {
        // The chain from the top down is top, end, off, near, leaf.
        var (top, end, off, near) = (Masked(), Masked(), Masked(), Masked());
        Show(top).Add(end);
        end.Add(off);
        off.Add(near);
        var leaf = new CustomImage();
        near.Add(leaf);
        off.SceneObject.Get<CustomAlphaMask>()!.Enabled = false;
        Step();

        var masks = new List<CustomAlphaMask>();
        CustomMaskUtilities.GetMaskParentComponents(leaf.SceneObject, end.SceneObject, masks);
        Assert.Equal([near.SceneObject, end.SceneObject], masks.Select(mask => mask.SceneObject));
        // The object where the search ends is counted too: near and end make 2, and without an end
        // top joins them. The switched off mask never counts. A search that ends at the leaf
        // itself meets no mask and gives 0.
        Assert.Equal((2, 3, 0), (Depth(end.SceneObject), Depth(null), Depth(leaf.SceneObject)));

        int Depth(SceneObject? stopAfter) => CustomMaskUtilities.GetStencilDepth<CustomAlphaMask>(leaf.SceneObject, stopAfter);

        static Image Masked() => new(Color.White) { With = [new CustomAlphaMask()] };
    }

    [Theory]
    [InlineData(HorizontalOverflowEx.Fit)]
    [InlineData(HorizontalOverflowEx.Scroll)]
    public void A_long_line_stays_inside_its_label(HorizontalOverflowEx overflow)
    {
        var text = Show(new VexoText(new string('m', 40))
        {
            Width = 100, Height = 40, Alignment = Anchor.MiddleCenter, HorizontalOverflowEx = overflow,
        });
        Step();
        // Letters take four corners each, so index 4 is the first corner of the second letter.
        var second = _canvas.Mesh.Vertices[4].Position.X;
        Step(90);
        var places = _canvas.Mesh.Vertices[.._canvas.Mesh.VertexCount].Select(corner => corner.Position.X).ToArray();
        // The label reaches from -50 to 50. Both ends must be nearly touched but not passed by
        // more than 2, whether the line is squeezed or cut off at the edges.
        Assert.InRange(places.Min(), -52, -45);
        Assert.InRange(places.Max(), 45, 52);
        // Three seconds later a squeezed line stands exactly where it was, while a scrolled one
        // has moved.
        Assert.Equal(overflow == HorizontalOverflowEx.Fit, second == places[4]);
    }

    [Fact]
    public void Groups_of_colours_mix_unless_they_stand_alone()
    {
        var (outer, inner, alone) = (Show(new Panel()), new Panel(), new Panel());
        outer.Add(inner);
        outer.Add(alone);
        var (mixed, kept) = (new Image(Color.White), new Image(Color.White));
        inner.Add(mixed);
        alone.Add(kept);
        var decorator = mixed.SceneObject.Add(new VexoUIDecorator());

        outer.SceneObject.Add(new VexoUICanvasGroupColor { Color = new(1, 0.5f, 0.5f) });
        alone.SceneObject.Add(new VexoUICanvasGroupColor { IgnoreParentGroups = true });
        inner.SceneObject.Add(new VexoUICanvasGroupColor { Color = new(0.5f, 1, 1), Emission = new(0.1f, 0, 0, 0) });
        // Colours are multiplied down the tree: (1, 0.5, 0.5) by (0.5, 1, 1) gives 0.5 in each
        // channel. The emission is carried apart from them, as a colour to add.
        Assert.Equal((new Color(0.5f, 0.5f, 0.5f), 0.1f), (decorator.VertexColor, decorator.AddColor.R));
        Assert.Equal(Color.White, kept.Tint);
    }

    [Fact]
    public void A_second_picture_covers_what_is_drawn_of_the_first_and_scrolls()
    {
        var image = Show(new MultiImage
        {
            Width = 100, Height = 50, Image2 = new Sprite(new Texture(40, 20), new(10, 0, 20, 20)),
            Image2UVType = MultiImageImage2UVType.Normalize, UV1Scale = new(0.5f, 0, 1, 1), BlendType = MultiImageBlendType.Add,
        });
        Step();
        var corners = _canvas.Mesh.Vertices[..4];
        // The sprite spans 10 to 30 of a 40 wide texture, so 0.25 to 0.75; the offset of 0.5 moves
        // that to 0.75 to 1.25.
        Assert.Equal((0.75f, 1.25f), (corners.Min(corner => corner.Uv1.X), corners.Max(corner => corner.Uv1.X)));
        Assert.Equal((5, 1), (image.ShownMaterial.GetNumber("_SrcBlend"), image.ShownMaterial.GetNumber("_DstBlend")));

        (image.Kind, image.FillAmount) = (ImageKind.Filled, 0.5f);
        Step();
        corners = _canvas.Mesh.Vertices[..4];
        // Half filled, the image ends at its middle, yet the second picture keeps its whole
        // stretch, because it is spread over what is drawn and not over the full size.
        Assert.Equal(0, corners.Max(corner => corner.Position.X));
        Assert.Equal((0.75f, 1.25f), (corners.Min(corner => corner.Uv1.X), corners.Max(corner => corner.Uv1.X)));

        image.CalculateWH();
        // The scale becomes the number of times the 20 by 20 sprite fits into the 100 by 50 image,
        // whatever the fill.
        Assert.Equal((5, 2.5f), (image.UV1Scale.Width, image.UV1Scale.Height));

        image.SceneObject.Destroy();
        Show(new UVImage { Width = 10, Height = 10, UVScale = new(0.5f, 0, 2, 1) });
        Step(2);
        // The first image was destroyed, so these corners belong to the new one. Its upper right
        // corner is at 0.5 + 1 * 2 across.
        Assert.Equal(new Vector2(2.5f, 1), _canvas.Mesh.Vertices[2].Uv0);
    }

    /// <summary>
    /// The whole part of the number picks the sprite, going round in fours: -1 is the fourth and 5
    /// the second. The fraction slides: 2.25 starts at (200 + 25) / 400 = 0.5625 of the sheet, and
    /// the width goes a quarter of the way from 100 to 140.
    /// </summary>
    [Theory]
    [InlineData(2.25f, 2, 0.5625f, 110)] // a quarter of the way to the wider last one
    [InlineData(-1, 3, 0.75f, 140)]
    [InlineData(5, 1, 0.25f, 100)]
    public void A_number_chooses_a_picture_and_slides_to_the_next(float number, int shown, float left, float width)
    {
        var sheet = new Texture(400, 100);
        Sprite[] sprites = [.. Enumerable.Range(0, 4).Select(i => new Sprite(sheet, new(i * 100, 0, i == 3 ? 140 : 100, 100)))];
        var image = Show(new Image { Width = 50, Height = 50 });
        var changer = image.SceneObject.Add(new VexoUIImageChanger { Sprites = sprites, SetNativeSize = true });
        changer.PatternNumber = number;
        Step();
        Assert.Same(sprites[shown], image.ShownSprite);
        Assert.Equal((left, width), (_canvas.Mesh.Vertices[0].Uv0.X, image.Width));

        changer.Enabled = false;
        Assert.Null(image.ShownSprite);
    }

    [Fact]
    public void Masks_give_their_size_where_there_is_no_picture()
    {
        var picture = new Sprite(new Texture(40, 40), new(0, 0, 40, 40));
        VexoUIMaskedImage[] images = [new() { Sprite = picture }, new() { Sprite = picture }, new()];
        foreach (var image in images)
            (image.Width, image.Height) = (50, 50);
        Show(images[0]);
        images[0].Add(images[1]);
        images[0].Add(images[2]);
        images[0].SceneObject.Add(new VexoUIImageChanger { Masks = [picture], SetMaskNativeSize = true, ApplyChildrenRecursive = true });
        // The image that carries the changer takes the mask's 40 although it has a picture. Below
        // it, the child with a picture keeps its 50 and the bare one gets 40.
        Assert.Equal([40, 50, 40], images.Select(image => image.Width));
    }

    private T Show<T>(T element) where T : Element
    {
        _canvas.Add(element);
        return element;
    }
}
