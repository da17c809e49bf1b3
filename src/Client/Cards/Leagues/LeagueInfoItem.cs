/*
 * Shows a reward either as a picture with its number or, for an achievement, as a wide title. Both
 * forms are built in the constructor, and Init switches between them on each call, so an item can
 * be filled again with another kind.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A reward of a league, with its number.</summary>
public sealed class LeagueInfoItem : QelElement
{
    private readonly Image _image = new() { Y = 12, PreserveAspect = true, Enabled = false };
    private readonly Label _num;
    private readonly AchieveIcon _achieveIcont;

    /// <param name="size">Of the picture.</param>
    /// <param name="count">How the number is set; left out, it stands on paper.</param>
    public LeagueInfoItem(float size = 72, Font? count = null)
    {
        count ??= Fonts.Strong;
        _num = new Label
        {
            Anchor = Anchor.LowerCenter, Height = 30, Font = count, Fit = (15, count.Size), Alignment = Anchor.MiddleCenter,
        };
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
        // The width follows the form while the height stays: with a size of 72 it is 180 for a
        // title and 84 for a picture.
        Width = isTitle ? _achieveIcont.Width : _num.Width;
        if (isTitle)
        {
            _achieveIcont.Init(0, id, acquired: true);
            return;
        }

        _num.Text = num.ToString(CultureInfo.InvariantCulture);
        SpriteManager.GetItemIconInfo(type, id, (_, icon) =>
        {
            // Without an icon the image isn't revealed, and the number stands alone if no earlier
            // picture was there.
            if (icon is not null)
                _image.Reveal(icon);
        });
    }
}
