/*
 * Builds the fixed parts of one trophy place, which the other half of the class fills and colours
 * for each trophy. The constructor stacks the hollow and the frame of the current one below a
 * column of picture, stars, name, points and button. It also prepares four colour settings, two
 * for the picture and two for the tag, from which a status later picks one of each. Nothing here
 * depends on a trophy, so the place can be used again for another.
 */
namespace Qel.Client.App;

public sealed partial class TeamTrophyListItem
{
    private const float Wide = 214;
    private const float Star = 34;

    private static readonly Color _dark = new(0.42f, 0.34f, 0.58f);

    private readonly Image _currentFrame = new(Art.HollowChosen) { Stretch = 0, IsShown = false };
    /// <summary>
    /// Drawn before the trophy and a little aside, so that it shows as a shadow. It isn't a target
    /// of the colour settings and keeps its faint ink whatever the status.
    /// </summary>
    private readonly Image _trophyShadow = new()
    {
        Width = 144, Height = 144, Y = -6, X = 6, PreserveAspect = true,
        Enabled = false, Color = Inks.Ink with { A = 0.25f },
    };
    private readonly Image _trophy = new() { Width = 144, Height = 144, PreserveAspect = true, Enabled = false };
    private readonly Image _tag = new(Art.NightTag) { Height = 40 };
    private readonly Label _requiredPoint = new()
    {
        Stretch = new Border(8, 2, 8, 4), Font = Fonts.Tag, Fit = (15, 21), Alignment = Anchor.MiddleCenter,
    };
    private readonly Label _name = new()
    {
        Font = Fonts.Strong, Height = 62, Fit = (15, 23), Alignment = Anchor.MiddleCenter, Wraps = true,
    };
    /// <summary>
    /// Rows of one, two and three stars, all hidden at first. The row for a rarity stands at rarity
    /// - 1, so a rarity of 2 shows _stars[1] with its two stars.
    /// </summary>
    private readonly Row[] _stars = [.. Enumerable.Range(1, 3).Select(StarsOf)];
    private readonly Panel _rankRoot;
    private readonly ColorSetting _finishedColor;
    private readonly ColorSetting _notFinishedColor;
    private readonly ColorSetting _currentColor;
    private readonly ColorSetting _notCurrentColor;

    public TeamTrophyListItem()
    {
        Width = Wide;
        _rankRoot = new Panel { Height = Star, Children = _stars };
        _tag.Add(_requiredPoint);
        // The settings need the scene objects of _trophy and _tag. A field's initializer can't
        // refer to other instance fields, so they are made here.
        _finishedColor = new(ColorSetting.Type.Image, Color.White, _trophy.SceneObject);
        _notFinishedColor = new(ColorSetting.Type.Image, _dark, _trophy.SceneObject);
        _currentColor = new(ColorSetting.Type.Image, Color.White, _tag.SceneObject);
        _notCurrentColor = new(ColorSetting.Type.Image, new Color(0.86f, 0.84f, 0.94f), _tag.SceneObject);
        // The button's lambda reads OnClick when it is pressed, so an action that is set or
        // replaced later still takes effect, and a null one does nothing.
        Children =
        [
            new Image(Art.Hollow) { Stretch = 0 }, _currentFrame,
            new Column
            {
                Stretch = new Border(12, 12, 12, 14), Gap = 8, Align = Align.Stretch, Pack = Align.Center,
                Children =
                [
                    new Panel { Height = 152, Children = [_trophyShadow, _trophy] }, _rankRoot, _name, _tag,
                    new OvButton(Words.Of("なかみ"), ButtonLook.Sky, () => OnClick?.Invoke()) { Icon = Art.IconGift, Height = 58 },
                ],
            },
        ];
    }

    private static Row StarsOf(int count) => new()
    {
        Stretch = 0, Gap = 2, Pack = Align.Center, Align = Align.Center, IsShown = false,
        Children = [.. Enumerable.Range(0, count).Select(_ => new Image(Art.IconStar) { Width = Star, Height = Star })],
    };
}
