/*
 * On being enabled, it takes the emblem for RivalManager.ArenaOrLowest from RivalEmblemResource in
 * the chosen size and puts it on the given image, or on one found on its own object. Without a
 * living image, the resource or a defined size it changes nothing.
 */
namespace Qel.Client.App;

/// <summary>Shows the emblem of the player's arena whenever it comes into view.</summary>
public sealed class RivalEmblem(RivalEmblem.ImageType imageType, Image? image = null) : QelBehaviour
{
    private readonly ImageType _imageType = imageType;
    private Image? _image = image;

    public enum ImageType
    {
        Full,
        Small,
        Base,
    }

    protected override void OnEnabled()
    {
        _image = _image.IfAlive() ?? SceneObject.Get<Image>();
        if (!_image.IsAlive() || !RivalEmblemResource.Exists || !Enum.IsDefined(_imageType))
            return;

        var (emblems, arena) = (RivalEmblemResource.Instance, RivalManager.ArenaOrLowest);
        _image.Sprite = _imageType switch
        {
            ImageType.Full => emblems.GetFull(arena),
            ImageType.Small => emblems.GetSmall(arena),
            _ => emblems.GetBase(arena),
        };
        // A group without an emblem gives null, and the image is then switched off instead of
        // being drawn empty.
        _image.Enabled = _image.Sprite is not null;
    }
}
