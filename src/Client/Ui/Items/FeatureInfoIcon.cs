namespace Qel.Client.App;

/// <summary>A card that another one is good or bad against, or works well with.</summary>
public sealed class FeatureInfoIcon : Element
{
    private readonly Image _icon = new() { Stretch = new Border(5, 9, 5, 3) };
    private readonly Image _frame = new() { Stretch = 0 };

    /// <summary>The words beside it tell who beats whom.</summary>
    private readonly Image _heart = new(Art.IconHeart) { Anchor = Anchor.UpperLeft, X = -6, Y = 6, Width = 24, Height = 24 };

    public FeatureInfoIcon()
    {
        (Width, Height) = (62, 73);
        Children = [_icon, _frame, _heart];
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
        _frame.Sprite = CardFrames.Of(card);
        _heart.IsShown = type == Type.Coop;
        SpriteManager.GetCardIcon(card, icon =>
        {
            if (!_icon.IsAlive())
                return;

            _icon.Sprite = icon;
            IsShown = true;
        });
    }
}
