/*
 * Fills a dialog with one pot's picture, name and opening cost on the left and up to four kinds of
 * craft cards beside them. The constructor lays out all four reward views in advance. Initialize
 * then fills as many as the card pack has lots for and hides the rest.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>What a pot holds, and how much ink it takes.</summary>
public sealed class TeamDialogCraftBoxReward : DialogContents
{
    private const int Rewards = 4;

    private readonly Image _boxImage = new() { Width = 190, Height = 190, PreserveAspect = true, Enabled = false };
    private readonly Label _boxName = new() { Font = Fonts.Head };
    private readonly Label _requirePoint = new() { Font = Fonts.Head };
    /// <summary>
    /// Made before the constructor's body runs, since the layout takes the views from here.
    /// </summary>
    private readonly Reward[] _rewards = [.. Enumerable.Range(0, Rewards).Select(_ => new Reward())];

    public TeamDialogCraftBoxReward() => Layout = new Row
    {
        Padding = WindowLook.Page, Gap = 24, Align = Align.Center, Pack = Align.Center, Height = 390,
        Children =
        [
            new Column
            {
                Gap = 8, Width = 260, Align = Align.Center,
                Children =
                [
                    _boxImage, _boxName,
                    new Row
                    {
                        Gap = 8, Align = Align.Center,
                        Children = [new Image(Art.IconInk) { Width = 40, Height = 40 }, _requirePoint],
                    },
                ],
            },
            .. _rewards.Select(reward => reward.View),
        ],
    };

    public void Initialize(MstInkpotRecord record, CardPackMstData cardPack)
    {
        // Type 2 asks for "TreasureCtaft02_01". The picture is revealed when it arrives, while the
        // texts below are set at once.
        SpriteManager.GetCraftBox($"TreasureCtaft{record.Type:00}_01", _boxImage.Reveal);
        _boxName.Text = Message.Get(MstMessageEnum.CraftBoxName, record.Name);
        _requirePoint.Text = $"{record.OpenCnt}";
        var lots = CraftCardLot.Of(cardPack.CraftCardCounts);
        // Runs over the views and not over the lots: two lots fill views 0 and 1 and hide 2 and 3,
        // and a fifth lot would have no place.
        for (var i = 0; i < _rewards.Length; i++)
        {
            if (lots.ElementAtOrDefault(i) is { } lot)
                _rewards[i].Initialize(lot.ItemId, lot.Min, lot.Max);
            else
                _rewards[i].Hide();
        }
    }

    /// <summary>Craft cards of one rarity.</summary>
    public sealed class Reward
    {
        private readonly RarityUI _rarityUI = new();

        internal Element View => _rarityUI;

        public void Initialize(long itemId, long min, long max)
        {
            // An earlier call may have hidden this view, so it is shown again before it is filled.
            _rarityUI.IsShown = true;
            _rarityUI.SetCraft(CraftMachineRules.RarityOf(itemId), (int)min, (int)max);
        }

        public void Hide() => _rarityUI.IsShown = false;
    }
}
