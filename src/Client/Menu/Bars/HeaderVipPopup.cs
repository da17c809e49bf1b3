/*
 * Refills a fixed set of rows from the shop's pass records each time the popup is enabled, so
 * remaining times are read afresh. The rows are built once and reused; Init hides the ones left
 * over and hands the others an id, from which HeaderVipPopupItem.SetText fetches what it shows.
 */
namespace Qel.Client.App;

/// <summary>Lists the passes of the shop, and how long those run that the player has.</summary>
public sealed class HeaderVipPopup : QelElement
{
    private const int Rows = 4;

    private readonly HeaderVipPopupItem[] _items = [.. Enumerable.Range(0, Rows).Select(_ => new HeaderVipPopupItem())];

    public HeaderVipPopup()
    {
        Layout = new Column
        {
            Back = Art.List, Padding = new Border(16, 16, 16, 18), Gap = 8, Align = Align.Stretch,
            Children =
            [
                new Row
                {
                    Height = 44, Gap = 8, Align = Align.Center,
                    Children = [new Image(Art.IconVip) { Width = 44, Height = 44 }, new Words("パス") { Font = Fonts.Head }],
                },
                .. _items,
            ],
        };
        Add(new OvButton(Art.IconCross, ButtonLook.RoundMilk, static () => CommonPopupWindowManager.Instance.OnClickDisplay())
        {
            Anchor = Anchor.UpperRight, X = 14, Y = 14, Width = 56, Height = 56, IsOutsideLayout = true, Se = OvButton.SeType.Cancel,
        });
        // It hangs from the button.
        (Rect.Pivot, Width, Y) = (new Vector2(0.5f, 1), 620, -44);
    }

    protected override void OnEnabled() => Init();

    private void Init()
    {
        // The record with id 0 gets no row; the rest keep the order of the master data.
        var vips = MasterdataManager.All<MstShopVipRecord>().Where(vip => vip.Id != 0).ToArray();
        for (var i = 0; i < _items.Length; i++)
        {
            // With two passes, rows 0 and 1 show while 2 and 3 hide.
            _items[i].IsShown = i < vips.Length;
            if (i < vips.Length)
                _items[i].SetText(vips[i].Id);
        }
    }
}
