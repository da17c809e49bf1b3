/*
 * Shows a picture, a name and a number in one row, and can be filled again with something else.
 * Both Initialize methods write the texts at once and then ask SpriteManager for the picture,
 * which comes through a callback. Each request takes a new number from _changes, so that a late
 * picture for an earlier subject is dropped.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>What something is used for: a card on its way to the next level, or a thing with its number.</summary>
public sealed class ComUseItemInfo : QelElement
{
    private readonly Image _image = new() { Width = 96, Height = 112, PreserveAspect = true };
    private readonly Label _name = new() { Font = Fonts.Strong };
    private readonly Label _number = new() { Font = Fonts.Head };
    private int _changes;

    public ComUseItemInfo() => Layout = new Row
    {
        Back = Art.Hollow, Padding = new Border(24, 12), Gap = 16, Align = Align.Center,
        Children = [_image, new Column { Grow = 1, Gap = 8, Children = [_name, _number] }],
    };

    public void Initialize(MstCardRecord? card, int current, int max)
    {
        // Without a record the row keeps what it shows, and a picture still on its way stays
        // valid.
        if (card is null)
            return;

        Write(card.Name, string.Create(CultureInfo.InvariantCulture, $"{current} / {max}"));
        SpriteManager.GetCardIcon(card, MakeReceiver());
    }

    public void Initialize(MstItemRecord? item, int num)
    {
        if (item is null)
            return;

        Write(item.Name, num.ToString(CultureInfo.InvariantCulture));
        var show = MakeReceiver();
        SpriteManager.GetItemIconInfo(MstItemTypeEnum.ITEM, item.Id, (_, icon) => show(icon));
    }

    private void Write(string? name, string number) => (_name.Text, _number.Text) = (name ?? "", number);

    /// <summary>Takes the picture, unless something else is shown by then.</summary>
    private Action<Sprite?> MakeReceiver()
    {
        var change = ++_changes;
        return picture =>
        {
            // Of two requests numbered 1 and 2, only the second passes here; a row that is no
            // longer alive takes neither.
            if (change == _changes && _image.IsAlive())
                _image.Sprite = picture;
        };
    }
}
