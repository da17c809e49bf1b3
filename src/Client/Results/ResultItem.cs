/*
 * Shows one reward as a picture with a name, a number and a message below. SetDefault, SetCount
 * and SetLimit differ only in the number text they hand to Show, which empties the element, asks
 * SpriteManager for name and picture, and fills the labels in the callback. LimitCardPack goes the
 * same way but writes the message instead. A label with nothing to say is hidden, so it needs no
 * flag of its own.
 */
using System.Globalization;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>A reward: its picture, and below it name and number as far as they say something.</summary>
public sealed class ResultItem : QelElement
{
    private readonly Image _icon = new() { Width = 92, Height = 92, PreserveAspect = true, IsTarget = false };
    private readonly Image _choiceIcon = new(Art.BadgeForAll) { Anchor = Anchor.UpperRight, Width = 40, Height = 40, IsTarget = false, IsOutsideLayout = true };
    private readonly Label _name = new() { Font = Fonts.Strong, Fit = (13, 20), Width = 150, Height = 26, Wraps = false, Alignment = Anchor.MiddleCenter };
    private readonly Label _num = new() { Font = Fonts.Title, Fit = (16, 31), Width = 150, Height = 34, Wraps = false, Alignment = Anchor.MiddleCenter };
    private readonly Label _message = new() { Font = Fonts.Caption with { Size = 17 }, Width = 150, Height = 60, Alignment = Anchor.MiddleCenter };

    public ResultItem()
    {
        Width = 156;
        _choiceIcon.IsShown = false;
        Layout = new Column { Gap = 2, Pack = Align.Center, Align = Align.Center, Children = [_icon, _name, _num, _message] };
        // The badge lies outside the column, in the picture's upper right corner, so showing it
        // moves nothing else.
        Add(_choiceIcon);
    }

    /// <summary>There is one of it.</summary>
    public void SetDefault(ItemModel itemModel) => Show(itemModel, "");

    /// <summary>
    /// A count of 3 reads "×3".
    /// </summary>
    public void SetCount(ItemModel itemModel) => Show(itemModel, string.Create(CultureInfo.InvariantCulture, $"×{itemModel.ItemCount}"));

    /// <summary>How much of what a day can bring has come.</summary>
    public void SetLimit(ItemModel itemModel, int current, int max) =>
        Show(itemModel, string.Create(CultureInfo.InvariantCulture, $"{current}<size=20>/{max}</size>"));

    /// <summary>There was no room for another card pack.</summary>
    public void LimitCardPack()
    {
        Clear();
        // The name that comes back is dropped, as the message takes its place; the stone tint sets
        // the picture apart from a reward received.
        SpriteManager.GetItemIconInfo(MstItemTypeEnum.CARDPACK, 1, (_, sprite) =>
        {
            Picture(sprite, Inks.Stone);
            Write(_message, Message.Get(MstMessageEnum.BattleResultLimitCardPack));
        });
    }

    /// <summary>
    /// Text and visibility change together: null or "" hides the label.
    /// </summary>
    private static void Write(Label label, string? text) => (label.Text, label.IsShown) = (text, text is { Length: > 0 });

    private void Show(ItemModel item, string number)
    {
        // Empties first, so that an earlier reward doesn't stand there until the callback comes.
        Clear();
        SpriteManager.GetItemIconInfo(item.ItemType, item.ItemId, (name, sprite) =>
        {
            // Only card packs have this record. Its ResultName goes before the general name, and
            // without a record the badge stays hidden too.
            var pack = item.ItemType == MstItemTypeEnum.CARDPACK ? MasterdataManager.Get<MstCardpackRecord>(item.ItemId) : null;
            Picture(sprite, Color.White);
            Write(_name, pack?.ResultName ?? name);
            Write(_num, number);
            _choiceIcon.IsShown = pack is { ChoiceId: > 0 };
        });
    }

    /// <summary>Empty until name and picture are known.</summary>
    private void Clear()
    {
        _icon.IsShown = _choiceIcon.IsShown = false;
        foreach (var label in new[] { _name, _num, _message })
            Write(label, "");
    }

    /// <summary>
    /// Without a sprite the picture is hidden, while the labels are still written.
    /// </summary>
    private void Picture(Sprite? sprite, Color color) => (_icon.Sprite, _icon.Color, _icon.IsShown) = (sprite, color, sprite is not null);
}
