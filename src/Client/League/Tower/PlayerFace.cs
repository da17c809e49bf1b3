/*
 * Stacks a sky-coloured ground, the player's picture and the frame in one square, and leaves
 * finding the picture to UserIconManager.
 */
namespace Qel.Client.App;

/// <summary>The picture by which players know each other, in its wooden frame.</summary>
internal sealed class PlayerFace : QelElement
{
    public PlayerFace(float size)
    {
        (Width, Height) = (size, size);
        // Ground and picture keep this far inside the frame: 46 * 0.13 is about 6 on each side.
        var rim = size * 0.13f;
        Picture = new Image { Stretch = rim, PreserveAspect = true, Enabled = false };
        Children = [new Image(Inks.Sky) { Stretch = rim }, Picture, new Image(Art.FaceFrame) { Stretch = 0 }];
    }

    public Image Picture { get; }

    public void Show(long userId, long iconId, string? iconUrl) =>
        UserIconManager.Instance.Show(Picture, new() { UserId = userId, IconId = iconId, ImageUrl = iconUrl });
}
