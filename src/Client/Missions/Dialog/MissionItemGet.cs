namespace Qel.Client.App;

/// <summary>A thing that missions have brought, with its number.</summary>
public sealed class MissionItemGet : Element
{
    private readonly Label _title = new() { Font = Fonts.Strong, Fit = (15, 23), Grow = 1, Height = 40 };
    private readonly Label _num = new() { Font = Fonts.Strong, Width = 150, Alignment = Anchor.MiddleRight };
    private readonly Image _darkBase = new(Art.Hollow) { Stretch = 0 };

    public MissionItemGet()
    {
        Height = 54;
        Children = [_darkBase, new Row { Stretch = new Border(24, 6), Align = Align.Center, Children = [_title, _num] }];
    }

    /// <param name="name">Of the thing.</param>
    /// <param name="num">How many there are.</param>
    /// <param name="dark">Every other row, so that the eye keeps to its line.</param>
    public void Init(string name, string num, bool dark) => (_title.Text, _num.Text, _darkBase.IsShown) = (name, num, dark);
}
