/*
 * Draws one row of a reward list: a medal or a number for the place, and up to three items with
 * their counts. Rows are meant for reuse: RivalInfoDialogRenew calls ClearRewards and takes the
 * frame off, then sets the place and adds the rewards one by one. SetReward only ever shows cells,
 * so ClearRewards has to come before a new set.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>What a place brings.</summary>
public sealed class RivalItemReward : QelElement
{
    public const float Wide = 438;
    public const float Tall = 88;

    /// <summary>
    /// Rewards with an index from here on are ignored by SetReward.
    /// </summary>
    private const int Cells = 3;

    private static readonly Color _originalDotColor = Inks.PaperLine;
    private static readonly Color _myOrderDotColor = Inks.Gold;

    private readonly Image _myOrderFrame = new(Art.SlipChosen) { Stretch = 0, IsFrameOnly = true, IsShown = false };
    private readonly Image _dot = new(_originalDotColor) { Anchor = Anchor.MiddleLeft, X = 12, Width = 8, Height = 44 };
    private readonly Image _frameUpperOrder = new(Art.Slip) { Stretch = 0 };
    private readonly Image _frameLowerOrder = new(Art.Hollow) { Stretch = 0 };
    /// <summary>
    /// The three medals and the number share one spot on the left. SetRankOrder sees to it that no
    /// two of them show at once.
    /// </summary>
    private readonly Image _orderTop = MakeMedal(Art.MedalGold);
    private readonly Image _orderSecond = MakeMedal(Art.MedalSilver);
    private readonly Image _orderThird = MakeMedal(Art.MedalBronze);
    private readonly Label _orderLowerText = new()
    {
        Anchor = Anchor.MiddleLeft, X = 28, Width = 56, Height = 40, Font = Fonts.Head, Alignment = Anchor.MiddleCenter,
    };
    private readonly Cell[] _items = [.. Enumerable.Range(0, Cells).Select(_ => new Cell())];

    public RivalItemReward()
    {
        (Width, Height) = (Wide, Tall);
        Children =
        [
            _frameUpperOrder, _frameLowerOrder, _myOrderFrame, _dot, _orderTop, _orderSecond, _orderThird, _orderLowerText,
            new Row
            {
                Anchor = Anchor.MiddleLeft, X = 96, Height = 60, Gap = 8, Align = Align.Center,
                Children = [.. _items.Select(item => item.Root)],
            },
        ];
    }

    /// <summary>
    /// Places 1 to 3 get the upper frame and a medal, and the number is emptied. From 4 on the
    /// lower frame shows with the number, so 4 gives "4" and no medal.
    /// </summary>
    public void SetRankOrder(int order)
    {
        (_frameUpperOrder.IsShown, _frameLowerOrder.IsShown) = (order < 4, order >= 4);
        _orderTop.IsShown = order == 1;
        _orderSecond.IsShown = order == 2;
        _orderThird.IsShown = order == 3;
        _orderLowerText.Text = order < 4 ? "" : order.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Only hides the cells. Their old icon and count stay until SetReward overwrites them.
    /// </summary>
    public void ClearRewards() => Array.ForEach(_items, item => item.Root.IsShown = false);

    public void SetReward(int index, MstItemEnum item, int count)
    {
        // Item 0 stands for no reward, and an index outside the cells, negative ones included,
        // finds none. In both cases the row stays as it is.
        if (item == 0 || _items.ElementAtOrDefault(index) is not { } cell)
            return;

        cell.Root.IsShown = true;
        // An item without a record loses its icon, but its cell and count still show.
        cell.ImageRef.Sprite = MasterdataManager.Get<MstItemRecord>((long)item) is { } record
            ? SpriteManager.Instance.GetItemIcon(record)
            : null;
        cell.Count.Text = string.Create(CultureInfo.InvariantCulture, $"x{count}");
    }

    /// <summary>It is the player's place.</summary>
    public void SetActivePlayerFrame(bool isActive)
    {
        _myOrderFrame.IsShown = isActive;
        _dot.Color = isActive ? _myOrderDotColor : _originalDotColor;
    }

    private static Image MakeMedal(Sprite medal) => new(medal) { Anchor = Anchor.MiddleLeft, X = 28, Width = 56, Height = 56 };

    private sealed class Cell
    {
        /// <summary>
        /// ImageRef and Count are set by their initializers before this body runs, so they can be
        /// used as children here.
        /// </summary>
        public Cell() => Root = new Row { Width = 108, Height = 56, Gap = 2, Align = Align.Center, Children = [ImageRef, Count] };

        public Row Root { get; }

        public Image ImageRef { get; } = new() { Width = 44, Height = 44, PreserveAspect = true };

        public Label Count { get; } = new() { Font = Fonts.Strong with { Size = 20 }, Width = 62, Height = 28, Fit = (15, 20) };
    }
}
