using System.Globalization;

namespace Qel.Client.App;

/// <summary>What a place brings, in one row.</summary>
public sealed class RivalRankingReward : QelElement
{
    private const int Slots = 3;

    private readonly Label _rankNum = new() { Font = Fonts.Head, Width = 60, Alignment = Anchor.MiddleCenter };
    private readonly Image _orderIcon = new(Art.IconCrown) { Width = 44, Height = 44 };
    private readonly ItemUI[] _itemList = [.. Enumerable.Range(0, Slots).Select(_ => ItemUI.MakeReward(72))];

    public RivalRankingReward()
    {
        (Width, Height) = (540, 150);
        Layout = new Row
        {
            Back = Art.Slip, Padding = new Border(24, 10, 24, 30), Gap = 16, Align = Align.Center,
            Children = [_orderIcon, _rankNum, .. _itemList],
        };
    }

    /// <param name="rewards">All of one place.</param>
    /// <param name="rewardIconContainer">Medals by the name of their place; the usual crown stays for places without one.</param>
    public void Init(IReadOnlyList<RivalReward> rewards, SpriteContainer rewardIconContainer)
    {
        var order = rewards.Count == 0 ? "" : rewards[0].order.ToString(CultureInfo.InvariantCulture);
        _rankNum.Text = order;
        _orderIcon.Sprite = rewardIconContainer.GetSprite(order) ?? Art.IconCrown;
        for (var i = 0; i < Slots; i++)
        {
            _itemList[i].IsShown = i < rewards.Count;
            if (i < rewards.Count)
                _itemList[i].Set(rewards[i].itemId, rewards[i].itemVal);
        }
    }
}
