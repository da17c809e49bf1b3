using System.Globalization;

namespace Qel.Client.App;

/// <summary>A reward of a league, with its number.</summary>
public sealed class LeagueInfoItem : QelElement
{
    private readonly Image _image = new() { Y = 12, PreserveAspect = true, Enabled = false };
    private readonly Label _num = new() { Anchor = Anchor.LowerCenter, Height = 30, Font = Fonts.Tag, Alignment = Anchor.MiddleCenter };

    private readonly AchieveIcon _achieveIcont;

    public LeagueInfoItem(float size = 72)
    {
        (Width, Height) = (size + 12, size + 28);
        (_image.Width, _image.Height, _num.Width) = (size, size, size + 12);
        _achieveIcont = new AchieveIcon { Y = 8, Width = size * 2.5f, Height = size * 0.53f, IsShown = false };
        Children = [_image, _num, _achieveIcont];
    }

    public void Init(MstItemTypeEnum type, long id, int num)
    {
        var isTitle = type == MstItemTypeEnum.ACHIEVE;
        _image.IsShown = !isTitle;
        _num.IsShown = !isTitle;
        _achieveIcont.IsShown = isTitle;
        Width = isTitle ? _achieveIcont.Width : _num.Width;
        if (isTitle)
        {
            _achieveIcont.Init(0, id, acquired: true);
            return;
        }

        _num.Text = num.ToString(CultureInfo.InvariantCulture);
        SpriteManager.GetItemIconInfo(type, id, (_, icon) =>
        {
            if (icon is not null)
                _image.Reveal(icon);
        });
    }
}
