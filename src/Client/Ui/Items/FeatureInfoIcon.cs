namespace Qel.Client.App;

/// <summary>A card that another one is good or bad against, or works well with.</summary>
public sealed class FeatureInfoIcon : Element
{
    private const float Side = 62;

    private readonly Image _icon = new() { Stretch = new Border(3, 3) };
    private readonly Image _frame = new(Art.SlipChosen) { Stretch = 0 };

    public FeatureInfoIcon()
    {
        (Width, Height) = (Side, Side * 1.15f);
        Children = [_frame, _icon];
        IsShown = false;
    }

    public enum Type
    {
        None,
        Good,
        Bad,
        Coop,
    }

    /// <summary>Shows itself when the picture has come.</summary>
    public void Setup(MstCardRecord card, Type type)
    {
        _frame.Color = type switch
        {
            Type.Good => Inks.Leaf,
            Type.Bad => Inks.Berry,
            Type.Coop => Inks.Sky,
            _ => Color.White,
        };
        SpriteManager.GetCardIcon(card, icon =>
        {
            if (!_icon.IsAlive())
                return;

            _icon.Sprite = icon;
            IsShown = true;
        });
    }
}
