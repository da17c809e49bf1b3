using System.Globalization;

namespace Qel.Client.App;

/// <summary>A reward of a league, with its number.</summary>
public sealed class LeagueInfoItem : QelElement
{
    private readonly Image _image = new() { Y = 12, PreserveAspect = true, Enabled = false };
    private readonly Label _num = new() { Anchor = Anchor.LowerCenter, Height = 30, Font = Fonts.Tag, Alignment = Anchor.MiddleCenter };

    public LeagueInfoItem(float size = 72)
    {
        (Width, Height) = (size + 12, size + 28);
        (_image.Width, _image.Height, _num.Width) = (size, size, size + 12);
        Children = [_image, _num];
    }

    public void Init(MstItemTypeEnum type, long id, int num)
    {
        // A title is won once.
        _num.Text = type == MstItemTypeEnum.ACHIEVE ? "" : num.ToString(CultureInfo.InvariantCulture);
        SpriteManager.GetItemIconInfo(type, id, (_, icon) =>
        {
            if (icon is not null)
                _image.Reveal(icon);
        });
    }
}
