namespace Qel.Client;

/// <summary>A cloth band with a title. It is wrapped around the upper left corner of a window, as wide as its text.</summary>
public sealed class TitleRibbon : Element
{
    private const float Tall = 58;
    private const float Ends = 84;
    private const float Widest = 620;

    private readonly Image _band;
    private readonly Label _label = new()
    {
        Font = Fonts.Title, Fit = (16, Fonts.Title.Size),
        Stretch = new Border(28, 0, 50, 0),
    };

    public TitleRibbon(WindowLook look, string text = "")
    {
        _band = SceneObject.Add(new Image(look.Ribbon));
        (Anchor, X, Y, Height, IsOutsideLayout) = (Anchor.UpperLeft, -14, 18, Tall, true);
        Add(_label);
        Text = text;
    }

    /// <summary>Without a text there is no ribbon.</summary>
    public string Text
    {
        get => _label.Text;
        set
        {
            _label.Text = value;
            Width = MathF.Min(_label.PreferredWidth + Ends, Widest);
            IsShown = value.Length > 0;
        }
    }

    public WindowLook Look { set => _band.Sprite = value.Ribbon; }
}
