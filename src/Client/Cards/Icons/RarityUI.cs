/*
 * Shows one rarity, a pair of rarities or a single card, with a number or a range below. The Set
 * overloads and SetCraft first pick one of two panels through SetRoot, then ask SpriteManager for
 * pictures; SetCardIcon leaves that pick as it was. All of them end in SetRange, which writes the
 * number. Some pictures arrive through callbacks, so they can change after the setter has
 * returned.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Stands for cards that aren't known yet: so many of one rarity, or of a span of two.</summary>
public sealed class RarityUI : QelElement
{
    /// <summary>
    /// Indexed by rarity: 1 to 4 have names here and 0 gives Invalid. Any other value throws in Set
    /// before the number is written, so a new rarity needs an entry here.
    /// </summary>
    private static readonly MstMessageEnum[] _ids =
    [
        MstMessageEnum.Invalid, MstMessageEnum.Message_00032, MstMessageEnum.Message_00033,
        MstMessageEnum.Message_00034, MstMessageEnum.Message_00035,
    ];

    private readonly Image _iconBack = new() { Y = 26, Width = 96, Height = 112 };
    private readonly Image _backShadow = new() { Stretch = 0, Color = Inks.Night with { A = 0.4f } };
    private readonly Image _icon = Badge(0);
    private readonly Image _icon1 = Badge(-26);
    private readonly Image _icon2 = Badge(26);
    private readonly Label _singleName = NameLabel();
    private readonly Label _doubleName = NameLabel();
    private readonly Label _times = new("x") { Font = Fonts.Strong };
    private readonly Label _num = new() { Font = Fonts.Strong };
    private readonly Panel _singleRoot;
    private readonly Panel _doubleRoot;

    public RarityUI()
    {
        (Width, Height) = (120, 180);
        _backShadow.IsShown = false;
        var number = new Row
        {
            Anchor = Anchor.LowerCenter, Width = 130, Height = 28, Pack = Align.Center, Align = Align.Center,
            Children = [_times, _num],
        };
        _singleRoot = new Panel { Stretch = 0, Children = [_icon, _singleName] };
        _doubleRoot = new Panel { Stretch = 0, Children = [_icon1, _icon2, _doubleName] };
        Children = [_backShadow, _iconBack, _singleRoot, _doubleRoot, number];
    }

    public void Set(int rarity, int num) => Set(rarity, num, num);

    /// <summary>
    /// Three numbers mean one rarity with a range, four mean two rarities; one argument more or
    /// less still compiles but changes the meaning.
    /// </summary>
    public void Set(int rarity, int min, int max)
    {
        SetRoot(isSingle: true);
        LoadBack(rarity);
        _icon.Sprite = SpriteManager.Instance.GetRarityIcon(rarity);
        _singleName.Text = Message.Get(_ids[rarity]);
        SetRange(min, max);
    }

    /// <summary>Either of two rarities, in any order.</summary>
    public void Set(int rarity1, int rarity2, int min, int max)
    {
        SetRoot(isSingle: false);
        // The back follows the higher rarity and the badges run from lower to higher, while the
        // name keeps the order of the arguments: 3 and 1 give the back of 3, the badges of 1 and
        // 3, and the name of 3 before that of 1.
        LoadBack(Math.Max(rarity1, rarity2));
        _icon1.Sprite = SpriteManager.Instance.GetRarityIcon(Math.Min(rarity1, rarity2));
        _icon2.Sprite = SpriteManager.Instance.GetRarityIcon(Math.Max(rarity1, rarity2));
        _doubleName.Text = Message.Get(_ids[rarity1]) + Message.Get(MstMessageEnum.And) + Message.Get(_ids[rarity2]);
        SetRange(min, max);
    }

    /// <summary>Craft cards. What is hidden for them stays hidden.</summary>
    public void SetCraft(int rarity, int min, int max = -1)
    {
        SetRoot(isSingle: true);
        foreach (var part in (Element[])[_icon, _singleName, _backShadow])
            part.IsShown = false;
        SpriteManager.GetCardCraftPackIcon(rarity, picture =>
        {
            _iconBack.Show(picture);
            _backShadow.Show(picture);
        });
        SetRange(min, max);
    }

    /// <summary>A card that is known after all.</summary>
    public void SetCardIcon(long cardId, int num)
    {
        if (MasterdataManager.Get<MstCardRecord>(cardId) is { } card)
            SpriteManager.GetCardIcon(card, _icon.Show);
        _iconBack.Sprite = null;
        (_singleName.Text, _doubleName.Text) = ("", "");
        SetRange(num, num);
    }

    private static Image Badge(float x) => new() { X = x, Y = -14, Width = 66, Height = 40 };

    private static Label NameLabel() => new()
    {
        Anchor = Anchor.LowerCenter, Y = 27, Width = 128, Height = 28, Font = Fonts.Strong with { Size = 17 },
        Alignment = Anchor.MiddleCenter,
    };

    private void SetRoot(bool isSingle) => (_singleRoot.IsShown, _doubleRoot.IsShown) = (isSingle, !isSingle);

    private void LoadBack(int rarity) =>
        SpriteManager.GetSprite(
            $"2D/Character/Icon/Cha_Icon00_{MasterdataManager.Get<MstRarityRecord>(rarity)?.Value}_Rarity01",
            _iconBack.Show);

    /// <summary>
    /// The number is certain when both ends are equal or max is negative, as with SetCraft's
    /// default of -1. So 3 and 3, or 3 and -1, show "x" and "3", while 2 and 5 hide the "x" and
    /// show the MinToMax message with both.
    /// </summary>
    private void SetRange(int min, int max)
    {
        var isCertain = min == max || max < 0;
        _times.IsShown = isCertain;
        _num.Text = isCertain ? min.ToString(CultureInfo.InvariantCulture) : Message.Get(MstMessageEnum.MinToMax, min, max);
    }
}
