/*
 * Draws a chest with a count below it. Set writes the count at once and asks SpriteManager for the
 * chest only if the item is a card pack with a record; the picture then comes in through Show.
 */
namespace Qel.Client.App;

/// <summary>A card pack as its chest.</summary>
public sealed class TreasureUI : QelElement
{
    private readonly Image _icon = new() { Y = 8, PreserveAspect = true };
    private readonly Label _num = new()
    {
        Anchor = Anchor.LowerCenter, Y = -6, Height = 34, Font = Fonts.Strong, Alignment = Anchor.MiddleCenter,
    };
    private readonly bool _big;

    /// <param name="size">Of the chest.</param>
    /// <param name="big">Takes the picture for large sizes.</param>
    public TreasureUI(float size = 96, bool big = false)
    {
        _icon.Width = _icon.Height = _num.Width = size;
        _big = big;
        (Width, Height) = (size * 1.2f, size * 1.4f);
        Children = [_icon, _num];
    }

    public void Set(MstItemTypeEnum type, long id)
    {
        _num.Text = "x1";
        _icon.IsShown = true;
        if (type is MstItemTypeEnum.CARDPACK or MstItemTypeEnum.AUTOCARDPACK
            && MasterdataManager.Get<MstCardpackRecord>(id) is { } pack)
        {
            SpriteManager.Instance.GetItemTreasureIcon(pack, _big, Show);
        }
    }

    public void Reset()
    {
        // The sprite itself stays in the hidden image; Set makes the image visible again before a
        // new chest has come.
        _num.Text = "";
        _icon.IsShown = false;
    }

    private void Show(Sprite? chest)
    {
        // The picture may come after this element has been destroyed.
        if (_icon.IsAlive())
            _icon.Sprite = chest;
    }
}
