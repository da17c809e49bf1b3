using System.Globalization;

namespace Qel.Client.App;

/// <summary>Asks before a bond unit is fed: how much food is left then, and how far the unit comes.</summary>
public sealed class ComItemUseConfirm : DialogContents
{
    private readonly OneLineInfo _oneLineInfo = new();

    public ComItemUseConfirm() => Layout = new Column
    {
        Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Stretch, Width = 620,
        Children = [new Words("これを あげますか？") { Font = Fonts.Lead, Alignment = Anchor.MiddleCenter, Wraps = true }, _oneLineInfo],
    };

    /// <param name="cardRecord">The unit.</param>
    /// <param name="itemRecord">Its food.</param>
    /// <param name="disp">Experience that it has on its level.</param>
    /// <param name="next">Experience that it needs for the next one.</param>
    /// <param name="use">Food that it gets.</param>
    /// <param name="possession">Food that the player has.</param>
    public void InitializeEnergyConfirm(MstCardRecord cardRecord, MstItemRecord itemRecord, int disp, int next, int use, int possession)
    {
        _oneLineInfo.Initiazlie(itemRecord, possession, possession - use);
        _oneLineInfo.CreateUseItemInfo().Initialize(cardRecord, disp + use, next);
    }

    /// <summary>The same for what can be bought and won: both kinds stand one below the other.</summary>
    public sealed class TwoLineInfo : QelElement
    {
        private readonly OneLineInfo _free = new();
        private readonly OneLineInfo _pay = new();

        public TwoLineInfo() => Layout = new Column { Gap = 8, Align = Align.Stretch, Children = [_free, _pay] };

        public void Initialize((MstItemRecord Item, int Before, int After) free, (MstItemRecord Item, int Before, int After) pay)
        {
            _free.Initiazlie(free.Item, free.Before, free.After);
            _pay.Initiazlie(pay.Item, pay.Before, pay.After);
        }
    }

    /// <summary>A thing before and after, below what it's used for.</summary>
    public sealed class OneLineInfo : QelElement
    {
        private readonly Panel _itemInfoRoot = new() { Height = 140 };
        private readonly Image _beforeIcon = MakeIcon();
        private readonly Image _afterIcon = MakeIcon();
        private readonly Label _beforeText = MakeNumber();
        private readonly Label _afterText = MakeNumber();

        public OneLineInfo() => Layout = new Column
        {
            Gap = 16, Align = Align.Stretch,
            Children =
            [
                _itemInfoRoot,
                new Row
                {
                    Gap = 16, Pack = Align.Center, Align = Align.Center,
                    Children = [_beforeIcon, _beforeText, new Image(Art.IconNext) { Width = 36, Height = 36 }, _afterIcon, _afterText],
                },
            ],
        };

        public void Initiazlie(MstItemRecord itemRecord, int before, int after)
        {
            _itemInfoRoot.IsShown = false; // until it is known what the thing is used for
            _beforeText.Text = before.ToString(CultureInfo.InvariantCulture);
            _afterText.Text = after.ToString(CultureInfo.InvariantCulture);
            SpriteManager.GetItemIconInfo(
                MstItemTypeEnum.ITEM, itemRecord.Id,
                (_, icon) => (_beforeIcon.Sprite, _afterIcon.Sprite) = (icon, icon));
        }

        public ComUseItemInfo CreateUseItemInfo()
        {
            _itemInfoRoot.IsShown = true;
            return _itemInfoRoot.Add(new ComUseItemInfo { Stretch = 0 });
        }

        private static Image MakeIcon() => new() { Width = 60, Height = 60, PreserveAspect = true };

        private static Label MakeNumber() => new() { Font = Fonts.Head };
    }
}
