using System.Globalization;

namespace Qel.Client.App;

/// <summary>The player says how many copies of a card he wants, and sees what they cost.</summary>
public sealed class ShopCardCraftSelectDialog : DialogContents
{
    private const int Leap = 10;

    private readonly CardUI _cardUI = CardUI.MakeCell();
    private readonly CraftLine _need;
    private readonly CraftLine _use;
    private readonly CraftLine _own;
    private readonly Label _currentNumText = new() { Font = Fonts.Head with { Size = 40 }, Width = 90, Alignment = Anchor.MiddleCenter };
    private readonly OvButton _minusButton;
    private readonly OvButton _minus10Button;
    private readonly OvButton _plusButton;
    private readonly OvButton _plus10Button;
    private readonly CardCraftProductInfo _info;
    private readonly Action<CardCraftProductInfo, int, int, int> _callback;
    private readonly int _level;
    private int _num;
    private int _useNum;

    /// <param name="info">The card.</param>
    /// <param name="callback">Gets it with the number of copies, and the craft cards before and after.</param>
    public ShopCardCraftSelectDialog(CardCraftProductInfo info, Action<CardCraftProductInfo, int, int, int> callback)
    {
        _info = info;
        _callback = callback;
        _level = CardCalcurator.GetLevel(info.Record);
        _minusButton = MakeStep(Art.IconMinus, -1);
        _plusButton = MakeStep(Art.IconPlus, 1);
        (_minus10Button, _plus10Button) = (MakeLeap("-10", -Leap), MakeLeap("+10", Leap));
        (_need, _use, _own) = (MakeLine("1枚"), MakeLine("ぜんぶで"), MakeLine("もっている"));
        Layout = new Row
        {
            Padding = WindowLook.PageWithButtons, Gap = 32, Align = Align.Center, Pack = Align.Center,
            Children =
            [
                new Column { Gap = 8, Align = Align.Center, Children = [_cardUI, new Label(info.ProductName) { Font = Fonts.Strong }] },
                new Column
                {
                    Gap = 8, Align = Align.Stretch,
                    Children =
                    [
                        new Row
                        {
                            Gap = 8, Align = Align.Center, Pack = Align.Center,
                            Children = [_minus10Button, _minusButton, _currentNumText, _plusButton, _plus10Button],
                        },
                        new Row
                        {
                            Gap = 8,
                            Children =
                            [
                                new OvButton(Words.Of("クリア"), ButtonLook.Milk, OnButtonClear) { Width = 120, Height = 56 },
                                new OvButton(Words.Of("つぎのレベルまで"), ButtonLook.Sky, OnButtonNextLevel) { Grow = 1, Height = 56 },
                            ],
                        },
                        _need, _use, _own,
                    ],
                },
            ],
        };
        _cardUI.Set(info.Record, _level, 0, CardCalcurator.GetCardCountTotal(info.Record.Id));
        SetNum(1);
    }

    private int Own => UserDataSingleton.Instance.userData.GetCraftCard(_info.Record.Rarity);

    /// <summary>Begins anew, with one copy.</summary>
    public void OnButtonClear() => SetNum(0);

    public void OnButtonNextLevel()
    {
        _info.Record.GetNext(_level, CardCalcurator.GetCardCountTotal(_info.Record.Id), out var needed, out var counted);
        SetNum((int)Math.Max(0, needed - counted));
    }

    /// <summary>This window stays: the next one opens over it.</summary>
    public override bool OnPushOk()
    {
        if (Own < _useNum)
            DialogManager.OpenModeless(new Dialog.Element(MstMessageEnum.CardCraft, MstMessageEnum.CardCraftShort).Ok());
        else if (_num > 0)
            _callback(_info, _num, Own, Own - _useNum);
        return false;
    }

    /// <summary>Takes as many as the player can keep, if he wants more.</summary>
    private void SetNum(int num)
    {
        _info.Record.GetLimit(_level, out var limit);
        var current = CardCalcurator.GetCardCountCurrent(_info.Record.Id);
        var room = (int)(limit - current);
        _num = Math.Min(Math.Max(num, 1), room);
        _useNum = CraftPrice.Of(_info.Record, _num, limit, current, out var last) ?? 0;

        _currentNumText.Text = _num.ToString(CultureInfo.InvariantCulture);
        _need.Show(last);
        _use.Show(_useNum);
        _own.Show(Own, Own - _useNum);
        foreach (var button in (OvButton[])[_plusButton, _plus10Button])
            button.SetEnable(Math.Max(num, 1) < room);
        foreach (var button in (OvButton[])[_minusButton, _minus10Button])
            button.SetEnable(_num > 1);
    }

    private CraftLine MakeLine(string name) => new(name, _info.Record.Rarity);

    private OvButton MakeStep(Sprite icon, int step) =>
        new(icon, ButtonLook.RoundSky, () => SetNum(_num + step)) { Width = 64, Height = 64 };

    private OvButton MakeLeap(string text, int step) => new(text, ButtonLook.Milk, () => SetNum(_num + step)) { Width = 84, Height = 56 };
}
