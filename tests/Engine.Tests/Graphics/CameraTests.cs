/*
 * Checks the way from world to screen and back by plain numbers, for both kinds of projection,
 * without drawing a frame. The screen is 1280 x 720 here, so its middle is (640, 360).
 */
using System.Numerics;

namespace Qel.Engine.Tests;

public class CameraTests : World
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Places_go_to_the_screen_and_back(bool isOrthographic)
    {
        var camera = Place(new Camera { IsOrthographic = isOrthographic, FieldOfView = 40 });
        camera.Transform.LocalPosition = new(3, 20, -15);
        camera.Transform.LocalEulerAngles = new(50, 10, 0);

        var point = new Vector3(4, 1, 2);
        var onScreen = camera.WorldToScreen(point);
        Assert.InRange(onScreen.X, 0, 1280);
        AssertNear(point, camera.ScreenToWorld(onScreen));
        var ray = camera.ScreenToRay(new(onScreen.X, onScreen.Y));
        // Goes as far along the ray as the point is from its start. That meets the point only if
        // the ray has the right direction. Z of a screen place is the depth in front of the
        // camera, which the ray doesn't get.
        AssertNear(point, ray.At((point - ray.Start).Length()));

        // The camera looks at the middle of the picture.
        AssertNear(new(640, 360, 7), camera.WorldToScreen(camera.Transform.Position + camera.Transform.Forward * 7));
    }

    [Fact]
    public void An_orthographic_camera_sees_twice_its_half_height()
    {
        // 720 units fill 720 pixels, so x is 640 + 500 = 1140 and y is 360 + 100 = 460. The
        // projection below shows twice as much, which halves the way from the middle: 640 + 250 =
        // 890 and 360 + 50 = 410.
        var camera = Place(new Camera { IsOrthographic = true, HalfHeight = 360 });
        Assert.Equal(new Vector2(1140, 460), Flat(camera.WorldToScreen(new(500, 100, 10))));
        camera.OwnProjection = Matrix4x4.CreateOrthographicLeftHanded(2560, 1440, 0, 10);
        Assert.Equal(new Vector2(890, 410), Flat(camera.WorldToScreen(new(500, 100, 10))));

        static Vector2 Flat(Vector3 place) => new(MathF.Round(place.X), MathF.Round(place.Y));
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True((expected - actual).Length() < 0.02f, $"{expected} is not {actual}");
}
