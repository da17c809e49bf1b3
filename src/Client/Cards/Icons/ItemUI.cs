using System.Globalization;

namespace Qel.Client.App;

/// <summary>A thing of any kind with its number, and with whatever else its layout has a place for.</summary>
public class ItemUI : QelElement
{
    /// <summary>Things of which a player can hold only so many.</summary>
    private static readonly MstItemEnum[] _limited =
        [MstItemEnum.OPENTICKET, MstItemEnum.OPENTICKET_SILVER, MstItemEnum.OPENTICKET_BRONZE, MstItemEnum.BETTICKET];

    private int _changes;

    public Image? IconBg { get; init; }

    public Image? Icon { get; init; }

    /// <summary>In place of the other one for cards and their souls.</summary>
    public Image? IconBig { get; init; }

    public Label? NameText { get; init; }

    public Label? Num { get; init; }

    public Image? NumBg { get; init; }

    public Label? Description { get; init; }

    public Sprite? IconSprite
    {
        get => Icon.IsAlive() ? Icon.Sprite : null;
        set
        {
            if (Icon.IsAlive())
                Icon.Sprite = value;
        }
    }

    /// <summary>The thing alone with its number: how a reward shows.</summary>
    /// <param name="size">Of the picture.</param>
    /// <param name="name">Stands elsewhere in the layout, as the description does.</param>
    /// <param name="description">Of what it's good for.</param>
    /// <param name="count">How the number is set; left out, it stands on paper.</param>
    public static ItemUI MakeReward(float size = 96, Label? name = null, Label? description = null, Font? count = null)
    {
        count ??= Fonts.Strong;
        var lift = MathF.Max(8, 24 - size / 5); // the number stands free below
        var icon = new Image { Width = size, Height = size, Y = lift, PreserveAspect = true };
        var big = new Image { Width = size * 1.1f, Height = size * 1.1f, Y = lift, PreserveAspect = true };
        var number = new Label
        {
            Anchor = Anchor.LowerCenter, Y = -6, Width = size * 1.5f, Height = 34,
            Font = count, Fit = (15, count.Size), Alignment = Anchor.MiddleCenter,
        };
        return new()
        {
            Width = size * 1.2f, Height = size * 1.4f,
            Icon = icon, IconBig = big, Num = number, NameText = name, Description = description,
            Children = [icon, big, number],
        };
    }

    public void Set(long id, long num, long max = -1, bool x = false)
    {
        if (MasterdataManager.Get<MstItemRecord>(id) is { } item)
            Set(item, num, max, x);
    }

    /// <param name="item">What it shows.</param>
    /// <param name="num">Its number, or the least there can be.</param>
    /// <param name="max">The most there can be; -1 if the number is certain.</param>
    /// <param name="x">Puts an x before the number.</param>
    /// <param name="limit">Shows beside it how many a player can hold, where that matters.</param>
    /// <param name="payedInfo">The name also tells whether it was paid for.</param>
    public void Set(MstItemRecord item, long num, long max = -1, bool x = false, bool limit = false, bool payedInfo = true)
    {
        _changes++;
        IconBg.Switch(true);
        Icon.Appear(true);
        IconSprite = SpriteManager.Instance.GetItemIcon(item);
        IconBig.Appear(false);
        NameText.Write(payedInfo ? item.Name : MstItemUIInitializer.WithoutPayedInfo(item.Name));
        NumBg.Switch(Num.IsAlive());
        Num.Write(limit && _limited.Contains((MstItemEnum)item.Id) ? $"{Digits(num)} / {Digits(item.UpperLimit)}" : RangeOf(num, max, x));
        Description.Write(item.Description);
    }

    public void Set(MstItemTypeEnum type, long id, long num, bool x = false, bool payedInfo = true)
    {
        NameText.Write(MstItemUIInitializer.GetName(type, id, payedInfo));
        Num.Write(RangeOf(num, -1, x));
        var isBig = IconBig.IsAlive() && type is MstItemTypeEnum.CARD or MstItemTypeEnum.MASTERY_SOUL;
        var target = isBig ? IconBig : Icon;
        Icon.Appear(!IconBig.IsAlive());
        IconBig.Appear(false);
        var change = ++_changes;
        SpriteManager.GetItemIconInfo(type, id, (_, icon) =>
        {
            // It may show something else by now.
            if (!target.IsAlive() || change != _changes)
                return;

            target.IsShown = true;
            target.Sprite = icon;
        });
    }

    /// <summary>Makes the icon as high as its picture asks.</summary>
    public void ResizeIcon()
    {
        if (Icon.IsAlive() && Icon.Sprite is { } sprite)
            Icon.Height = Icon.Width * sprite.Size.Y / sprite.Size.X;
    }

    public void Reset()
    {
        _changes++;
        IconBg.Switch(false);
        NumBg.Switch(false);
        foreach (var text in (Label?[])[NameText, Num, Description])
            text.Write("");
        Icon.Appear(false);
    }

    private static string Digits(long number) => number.ToString(CultureInfo.InvariantCulture);

    private static string RangeOf(long num, long max, bool x) =>
        max == -1 ? (x ? "x" : "") + Digits(num)
        : num == max ? Digits(max)
        : Message.Get(MstMessageEnum.MinToMax, num, max);
}
