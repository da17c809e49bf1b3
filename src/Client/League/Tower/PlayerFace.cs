namespace Qel.Client.App;

/// <summary>The picture by which players know each other, in its wooden frame.</summary>
internal sealed class PlayerFace : QelElement
{
    private readonly Image _picture;

    public PlayerFace(float size)
    {
        (Width, Height) = (size, size);
        var rim = size * 0.13f;
        _picture = new Image { Stretch = rim, PreserveAspect = true, Enabled = false };
        Children = [new Image(Inks.Sky) { Stretch = rim }, _picture, new Image(Art.FaceFrame) { Stretch = 0 }];
    }

    public void Show(long userId, long iconId, string? iconUrl) =>
        UserIconManager.Instance.GetUserIcon(new() { UserId = userId, IconId = iconId, ImageUrl = iconUrl }, (picture, _) =>
        {
            if (!_picture.IsAlive())
                return;

            _picture.Enabled = picture is not null;
            if (picture is not null)
                _picture.Reveal(picture);
        });
}
