namespace Qel.Client.App;

/// <summary>A thing that missions have brought, with its number.</summary>
public sealed class MissionItemGet : Element
{
    private readonly ItemUI _picture;
    private readonly Label _title = new() { Font = Fonts.Strong, Fit = (15, 23), Grow = 1, Height = 40 };
    private readonly Label _num = new() { Font = Fonts.Strong, Width = 150, Alignment = Anchor.MiddleRight };
    private readonly Image _darkBase = new(Art.Hollow) { Stretch = 0 };

    public MissionItemGet()
    {
        Height = 54;
        var icon = new Image { Stretch = 0, PreserveAspect = true }; // as the big one, too, it is hidden until its picture is there
        _picture = new ItemUI { Width = 46, Height = 46, Icon = icon, IconBig = icon, Children = [icon] };
        Children =
        [
            _darkBase,
            new Row { Stretch = new Border(24, 4), Gap = 16, Align = Align.Center, Children = [_picture, _title, _num] },
        ];
    }

    /// <param name="name">Of the thing.</param>
    /// <param name="num">How many there are.</param>
    /// <param name="dark">Every other row, so that the eye keeps to its line.</param>
    public void Init(string name, string num, bool dark) => (_title.Text, _num.Text, _darkBase.IsShown) = (name, num, dark);

    /// <summary>All stamps have the same name, and only its picture tells that a title is one.</summary>
    public void ShowPicture(MstItemTypeEnum type, long id) => _picture.Set(type, id, 1);
}
