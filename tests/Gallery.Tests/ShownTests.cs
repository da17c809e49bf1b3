using Qel.Client;
using Qel.Engine;

namespace Qel.Game.Tests;

/// <summary>The measures that judge all pages, on texts of which the answer is known.</summary>
public sealed class ShownTests : IDisposable
{
    public ShownTests() => GameLoop.Reset();

    public void Dispose() => GameLoop.Reset();

    [Theory]
    [InlineData(0x000000, 0xFFFFFF, 0, 1, 21)]
    [InlineData(0x767676, 0xFFFFFF, 0, 1, 4.54)] // the well-known grey that can just be read on white
    [InlineData(0xFFFFFF, 0xFFFFFF, 0, 1, 1)]
    [InlineData(0xFFFFFF, 0xFFFFFF, 3, 1, 21)] // a black line carries it
    [InlineData(0xFFFFFF, 0x000000, 0, 0.5, 4)] // half of the white page below shines through
    public void Contrast_is_that_of_a_sign_and_what_lies_below_it(int color, int ground, float line, float cover, double contrast)
    {
        var text = new Label("口口")
        {
            Font = Fonts.Body with { Color = Color.Rgb((uint)color), Outline = line, OutlineColor = Color.Black },
            Width = 200, Height = 60,
        };
        Show(
            new Image(Color.White) { Width = 400, Height = 200 },
            new Image(Color.Rgb((uint)ground) with { A = cover }) { Width = 300, Height = 100 },
            text);
        Assert.Equal(contrast, new Shown().ContrastOf(text)!.Value, 0.05);
    }

    [Fact]
    public void What_a_window_covers_isnt_judged()
    {
        var text = new Label("口口") { Width = 200, Height = 60 };
        Show(new Image(Color.White) { Width = 400, Height = 200 }, text, new Image(Color.White) { Width = 300, Height = 100 });
        Assert.Null(new Shown().ContrastOf(text));
    }

    [Theory]
    [InlineData(0, 0, 0, false)]
    [InlineData(-85, 0, 0, true)] // its first sign lies on the line
    [InlineData(0, 28, 0, true)]
    [InlineData(0, 28, 3, false)] // with a line of its own it may stand out above, as on gauges
    [InlineData(-85, 0, 3, true)]
    [InlineData(-130, 0, 0, false)] // lies over the frame, not in it
    public void A_text_keeps_off_the_line_of_its_frame(float x, float y, float line, bool lies)
    {
        var text = new Label("口口口")
        {
            Font = Fonts.Body with { Size = 20, Outline = line },
            X = x, Y = y, Width = 60, Height = 24, Alignment = Anchor.MiddleCenter,
        };
        Show(new Image(MakeFrame()) { Width = 240, Height = 80 }, text);
        Assert.Equal(lies, new Shown().OnFrame(text) > 1);
    }

    /// <summary>White, with a black line of 8 pixels.</summary>
    private static Sprite MakeFrame()
    {
        const int size = 32, line = 8;
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < size * size; i++)
        {
            var isPage = i % size is >= line and < size - line && i / size is >= line and < size - line;
            pixels.AsSpan(i * 4, 3).Fill(isPage ? (byte)255 : (byte)0);
            pixels[i * 4 + 3] = 255;
        }

        return new Sprite(new Texture(size, size, pixels), new Area(0, 0, size, size)) { Border = line + 2 };
    }

    private static void Show(params Element[] parts)
    {
        Scenes.Place(new Canvas { Children = parts }.SceneObject);
        GameLoop.Step();
        GameLoop.Step();
    }
}
