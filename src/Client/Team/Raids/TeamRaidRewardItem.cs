/*
 * Shows one raid reward: the points it needs, its item and count, and a check mark once it is
 * claimed. Initialize writes what the record holds at once and leaves the icon to a callback. As
 * rows are reused while the list scrolls, _record tells that callback whether the row still shows
 * the reward it was asked for.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>What so many points of a raid bring.</summary>
public sealed class TeamRaidRewardItem : QelElement
{
    private readonly Label _point = new()
    {
        Stretch = new Border(8, 2, 8, 4), Font = Fonts.Label, Fit = (15, 26), Alignment = Anchor.MiddleCenter,
    };
    private readonly Image _icon = new() { Width = 66, Height = 66, PreserveAspect = true };
    private readonly Label _name = new() { Font = Fonts.Strong, Grow = 1, Height = 40, Fit = (15, 23), Alignment = Anchor.MiddleLeft };
    private readonly Label _count = new() { Font = Fonts.Head, Width = 110, Alignment = Anchor.MiddleRight };
    private readonly Image _complete = new(Art.IconCheck) { Width = 62, Height = 62, Color = Inks.Leaf };
    private MstSubjugationRewardRecord? _record;

    public TeamRaidRewardItem()
    {
        Height = 90;
        Children =
        [
            new Image(Art.Slip) { Stretch = 0 },
            new Row
            {
                Stretch = new Border(14, 8, 18, 8), Gap = 8, Align = Align.Center,
                Children =
                [
                    new Image(Art.NightTag) { Width = 150, Height = 50, Children = [_point] },
                    _icon, _name, _count,
                    new Panel { Width = 62, Height = 62, Children = [_complete] },
                ],
            },
        ];
    }

    public void Initialize(MstSubjugationRewardRecord record, bool isCleared)
    {
        // Set before the icon is requested, because the callback compares it with the record it
        // was started for.
        _record = record;
        _point.Text = string.Create(CultureInfo.InvariantCulture, $"{record.Point}pt");
        _count.Text = string.Create(CultureInfo.InvariantCulture, $"×{record.ItemCount}");
        _complete.IsShown = isCleared;
        // Also written before the request: the callback puts in the item's own name only where
        // this one came out empty.
        _name.Text = MasterdataLocalizer.Localize(record.Name) ?? "";
        SpriteManager.GetItemIconInfo((MstItemTypeEnum)record.ItemType, record.ItemId, (name, icon) =>
        {
            // Without this check, a slow icon for an earlier reward could land on a row that has
            // since been given another, or on one that no longer exists.
            if (!_icon.IsAlive() || _record != record) // it may show another one by now
                return;

            _icon.Reveal(icon);
            if (_name.Text.Length == 0)
                _name.Text = name ?? "";
        });
    }
}
