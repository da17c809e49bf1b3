using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Client.Tests.Render;

public sealed class GraphicTests : World
{
    private readonly Canvas _canvas;

    public GraphicTests() => _canvas = Place(new Canvas());

    [Theory]
    [InlineData(0, 255, 0)]
    [InlineData(0.5f, 255, 127)] // half a height further up the way
    [InlineData(-1, 0, 0)]
    public void A_picture_fades_toward_its_lower_corners(float offset, int above, int below)
    {
        var image = Show(new Image(Color.White) { Width = 100, Height = 50 });
        image.SceneObject.Add(new GradientAlpha { AlphaBottomLeft = 0, AlphaBottomRight = 0, GradientOffsetVertical = offset });
        Step();
        foreach (ref readonly var vertex in _canvas.Mesh.Vertices[.._canvas.Mesh.VertexCount].AsSpan())
            Assert.Equal(vertex.Position.Y > 0 ? above : below, (int)(vertex.Color >> 24));
    }

    [Fact]
    public void Graphics_with_the_same_decoration_are_drawn_in_one_go()
    {
        var images = Enumerable.Range(0, 3).Select(i => Show(new Image(Color.White) { X = i * 200, Width = 100, Height = 50 })).ToArray();
        var decorators = images.Select(image => image.SceneObject.Add(new VexoUIDecorator { SaturateControl = true, SaturateStrength = 1 })).ToArray();
        Step();
        Assert.Single(_canvas.Ranges);
        Assert.Equal(1, images[0].ShownMaterial.GetNumber("_SaturationStrength"));

        decorators[1].SaturateControl = false;
        Step();
        Assert.Equal(2, _canvas.Ranges.Count);
    }

    [Fact]
    public void Groups_of_colours_mix_unless_they_stand_alone()
    {
        var (outer, inner, alone) = (Show(new Panel()), new Panel(), new Panel());
        inner.SceneObject.SetParent(outer.SceneObject);
        alone.SceneObject.SetParent(outer.SceneObject);
        var (mixed, kept) = (new Image(Color.White), new Image(Color.White));
        mixed.SceneObject.SetParent(inner.SceneObject);
        kept.SceneObject.SetParent(alone.SceneObject);
        var decorator = mixed.SceneObject.Add(new VexoUIDecorator());

        outer.SceneObject.Add(new VexoUICanvasGroupColor { Color = new(1, 0.5f, 0.5f) });
        alone.SceneObject.Add(new VexoUICanvasGroupColor { IgnoreParentGroups = true });
        inner.SceneObject.Add(new VexoUICanvasGroupColor { Color = new(0.5f, 1, 1), Emission = new(0.1f, 0, 0, 0) });
        Assert.Equal((new Color(0.5f, 0.5f, 0.5f), 0.1f), (decorator.VertexColor, decorator.AddColor.R));
        Assert.Equal(Color.White, kept.Tint);
    }

    [Fact]
    public void A_second_picture_covers_the_whole_element_and_scrolls()
    {
        var image = Show(new MultiImage
        {
            Width = 100, Height = 50, Image2 = new Sprite(new Texture(40, 20), new(10, 0, 20, 20)),
            Image2UVType = MultiImageImage2UVType.Normalize, UV1Scale = new(0.5f, 0, 1, 1), BlendType = BlendControl.Add,
        });
        Step();
        var corners = _canvas.Mesh.Vertices[..4];
        Assert.Equal((0.75f, 1.25f), (corners.Min(corner => corner.Uv1.X), corners.Max(corner => corner.Uv1.X)));
        Assert.Equal((5, 1), (image.ShownMaterial.GetNumber("_SrcBlend"), image.ShownMaterial.GetNumber("_DstBlend")));

        image.CalculateWH();
        Assert.Equal((5, 2.5f), (image.UV1Scale.Width, image.UV1Scale.Height));
    }

    private T Show<T>(T element) where T : Element
    {
        element.SceneObject.SetParent(_canvas.SceneObject);
        return element;
    }
}
