using System.Numerics;

namespace Qel.Engine.Tests;

public sealed class ScreenTests : World
{
    public override void Dispose()
    {
        Screen.WidestShape = float.PositiveInfinity;
        Screen.Fill(new(1280, 720));
        base.Dispose();
    }

    [Theory]
    [InlineData(1920, 1080, 720, 0)]
    [InlineData(2960, 1440, 622, 0)] // no hair of black, though its height is a whole number
    [InlineData(800, 600, 960, 0)]
    [InlineData(600, 1200, 1024, 360)] // nothing is made for windows that stand upright
    [InlineData(3840, 1080, 640, 840)] // the widest shape here is 2 : 1
    public void The_picture_takes_the_shape_of_its_window(int width, int height, int tall, int bar)
    {
        Screen.WidestShape = width == 3840 ? 2 : float.PositiveInfinity;
        Screen.Fill(new(width, height));
        Assert.Equal(new Vector2(1280, tall), Screen.Size);
        var place = Screen.FitInto(new(width, height));
        Assert.Equal(bar, MathF.Max(place.X, place.Y), tolerance: 0.01f);
    }
}
