/*
 * Shows a box on a small sheet of paper: its name, how much ink it needs, and up to four of the
 * things in it. The constructor makes all places at once, and Init then fills them from the pack's
 * lots and hides those that are left over. As each place is either filled or hidden, Init can be
 * called again with another box.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>The same on a small panel, with the least that there will be.</summary>
public sealed class TeamCraftBoxRewardPopup : QelElement
{
    /// <summary>
    /// The number of places. Lots beyond the fourth aren't shown.
    /// </summary>
    private const int Rewards = 4;

    private readonly Label _boxName = new() { Font = Fonts.Head };
    private readonly Label _rewardsTitle = new(Words.Of("なかに入っているもの")) { Font = Fonts.Caption };
    private readonly Label _needCreateNum = new() { Font = Fonts.Strong };
    private readonly Reward[] _rewards = [.. Enumerable.Range(0, Rewards).Select(_ => new Reward())];

    public TeamCraftBoxRewardPopup()
    {
        (Width, Height, Back) = (440, 214, Art.Paper);
        Children =
        [
            new Column
            {
                Stretch = new Border(24, 16, 24, 18), Gap = 4, Align = Align.Center, Pack = Align.Center,
                Children =
                [
                    new Row
                    {
                        Gap = 16, Align = Align.Center,
                        Children =
                        [
                            _boxName,
                            new Row
                            {
                                Gap = 4, Align = Align.Center,
                                Children = [new Image(Art.IconInk) { Width = 34, Height = 34 }, _needCreateNum],
                            },
                        ],
                    },
                    _rewardsTitle, new Row { Gap = 8, Height = 92, Children = [.. _rewards.Select(reward => reward.Root)] },
                ],
            },
        ];
    }

    /// <summary>
    /// Both arguments must be there; only a missing name is allowed for and becomes an empty text.
    /// </summary>
    public void Init(MstInkpotRecord record, CardPackMstData cardPack)
    {
        (_boxName.Text, _needCreateNum.Text) = (record.Name ?? "", $"{record.OpenCnt}");
        // The pack's items, gathered into lots; each lot that has a place here gives it an item
        // and a number.
        var lots = CraftCardLot.Of(cardPack.InnerItems);
        for (var i = 0; i < _rewards.Length; i++)
        {
            // With two lots, places 0 and 1 are filled while 2 and 3 fall to the else branch and
            // vanish. The number shown is the least that the lot gives.
            if (lots.ElementAtOrDefault(i) is { } lot)
                _rewards[i].Initialize(lot.ItemId, lot.Min);
            else
                _rewards[i].Hide();
        }

        // A heading above an empty row would promise something, so it goes when there are no lots.
        _rewardsTitle.IsShown = lots.Count > 0;
    }

    /// <summary>
    /// One place for an item: an icon with its number at the lower edge. It isn't an element
    /// itself, so its Root is what goes into the row.
    /// </summary>
    public sealed class Reward
    {
        internal Panel Root { get; }

        private readonly Image _itemIcon = new() { Y = 12, Width = 58, Height = 58 };
        private readonly Label _itemNum = new() { Anchor = Anchor.LowerCenter, Font = Fonts.Strong };

        public Reward() => Root = new() { Width = 76, Height = 92, Children = [_itemIcon, _itemNum] };

        public void Initialize(long itemId, long num)
        {
            // Needed because an earlier box may have hidden this place.
            Root.IsShown = true;
            _itemNum.Text = $"{num}";
            // The icon comes through a callback, while the number is already there.
            SpriteManager.GetItemIconInfo(MstItemTypeEnum.ITEM, itemId, (_, icon) => _itemIcon.Reveal(icon));
        }

        public void Hide() => Root.IsShown = false;
    }
}
