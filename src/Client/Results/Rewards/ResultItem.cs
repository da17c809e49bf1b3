/*
 * Shows one reward as a picture with one of four blocks below it. All the blocks are made at once
 * and lie hidden in the column; SetDefault, SetCount and SetLimit write their numbers into one and
 * pass it to Show. Show hides everything, asks SpriteManager for name and picture, and reveals the
 * chosen block in the callback. LimitCardPack does the same with the balloon.
 */
using System.Globalization;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>A reward: its picture, and below it as much as there is to say.</summary>
public sealed partial class ResultItem : QelElement
{
    private readonly Image _icon = new() { Width = 84, Height = 84, PreserveAspect = true };
    private readonly Image _choiceIcon = new(Art.BadgeForAll)
    {
        Anchor = Anchor.UpperRight, Width = 40, Height = 40, IsOutsideLayout = true,
    };
    private readonly Default _default = new();
    private readonly Count _count = new();
    private readonly Limit _limit = new();
    private readonly LimitCardpack _limitCardpack = new();

    public ResultItem()
    {
        Width = 156;
        Layout = new Column
        {
            Gap = 2, Pack = Align.Center, Align = Align.Center,
            Children = [_icon, _default, _count, _limit, _limitCardpack],
        };
        Add(_choiceIcon);
        // Hides the parts, which would otherwise stand there empty before the first reward is set.
        Clear();
    }

    /// <summary>There is one of it.</summary>
    public void SetDefault(ItemModel itemModel) => Show(itemModel, _default);

    public void SetCount(ItemModel itemModel)
    {
        // Can be written before Show, since the block is hidden until the callback.
        _count.Num.Text = string.Create(CultureInfo.InvariantCulture, $"×{itemModel.ItemCount}");
        Show(itemModel, _count);
    }

    /// <summary>How much of what a day can bring has come.</summary>
    public void SetLimit(ItemModel itemModel, int current, int max)
    {
        // With 3 of 10 the two labels read "3" and "/10".
        _limit.Num.Text = current.ToString(CultureInfo.InvariantCulture);
        _limit.MaxNum.Text = string.Create(CultureInfo.InvariantCulture, $"/{max}");
        Show(itemModel, _limit);
    }

    /// <summary>There was no room for another card pack.</summary>
    public void LimitCardPack()
    {
        Clear();
        SpriteManager.GetItemIconInfo(MstItemTypeEnum.CARDPACK, 1, (_, sprite) =>
        {
            Picture(sprite, Inks.Stone);
            _limitCardpack.IsShown = true;
        });
    }

    /// <summary>Nothing shows until name and picture are known.</summary>
    private void Show(ItemModel item, Default text)
    {
        // An earlier call may have left another block visible; without this, both would stand
        // below the picture.
        Clear();
        SpriteManager.GetItemIconInfo(item.ItemType, item.ItemId, (name, sprite) =>
        {
            // Only card packs have this record. Its ResultName goes first, then the name from
            // SpriteManager, then an empty text.
            var pack = item.ItemType == MstItemTypeEnum.CARDPACK ? MasterdataManager.Get<MstCardpackRecord>(item.ItemId) : null;
            Picture(sprite, Color.White);
            text.NameText.Text = pack?.ResultName ?? name ?? "";
            text.IsShown = true;
            // False also when pack is null, so other rewards have no badge.
            _choiceIcon.IsShown = pack is { ChoiceId: > 0 };
        });
    }

    private void Clear()
    {
        // The cast gives the list a type, which foreach can't infer. A new part belongs in here,
        // or it stays visible.
        foreach (var part in (Element[])[_icon, _choiceIcon, _default, _count, _limit, _limitCardpack])
            part.IsShown = false;
    }

    /// <summary>
    /// Without a sprite the picture is hidden, but the text block still shows.
    /// </summary>
    private void Picture(Sprite? sprite, Color color) =>
        (_icon.Sprite, _icon.Color, _icon.IsShown) = (sprite, color, sprite is not null);
}
