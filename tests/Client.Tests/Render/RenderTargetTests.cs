/*
 * Checks who owns the texture that cameras draw into and how big it is. A RenderTarget makes it,
 * hands it to its cameras and destroys it when it is replaced or goes itself; RenderCanvas makes
 * one to suit its panel's size.
 */
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Client.Tests.Render;

public sealed class RenderTargetTests : World
{
    [Fact]
    public void A_texture_goes_with_its_target_or_when_it_is_replaced()
    {
        var (first, second) = (Place(new Camera()), Place(new Camera()));
        var target = Place(new RenderTarget { Cameras = [first], Width = 64, Height = 32 });
        Step();
        var texture = target.RenderTexture!;
        Assert.Same(texture, first.Target);

        target.ForceCreate([second], 512, 512); // there is one already
        Assert.Same(texture, target.RenderTexture);
        // The call with a size kept the texture that was there; this one replaces it and destroys
        // the old one.
        target.ForceCreate([second]);
        Assert.True(texture.IsDestroyed);
        Assert.Equal((512, 512), (second.Target!.Width, second.Target.Height));

        target.SceneObject.DestroyNow();
        Assert.True(second.Target.IsDestroyed);
        Step(); // nobody draws into it any more
    }

    [Fact]
    public void A_canvas_shows_what_a_camera_sees_when_its_size_is_known()
    {
        var canvas = Place(new Canvas());
        var place = new Panel { Width = 300.7f, Height = 200.2f };
        var shown = place.SceneObject.Add(new RenderCanvas { StretchRate = (0.5f, 1) });
        canvas.Add(place);
        Step();
        // The panel's size isn't known in the first frame, so the texture comes in the second:
        // 300.7 * 0.5 gives 150 whole pixels, while the shown image keeps the full width.
        Assert.Null(shown.RenderTexture);
        Step();
        Assert.Equal((150, 200), (shown.RenderTexture!.Width, shown.RenderTexture.Height));
        Assert.Equal(300.7f, shown.RawImage!.Width, 0.01f);
    }
}
