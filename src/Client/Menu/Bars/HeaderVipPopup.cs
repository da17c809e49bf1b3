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
            Back = Art.List, Padding = new Border(16, 16, 16, 18), Gap = 10, Align = Align.Stretch, Children = _items,
        };
        // It hangs from the button.
        (Rect.Pivot, Width, Y) = (new Vector2(0.5f, 1), 620, -44);
    }

    protected override void OnEnabled() => Init();

    private void Init()
    {
        var vips = MasterdataManager.All<MstShopVipRecord>().Where(vip => vip.Id != 0).ToArray();
        for (var i = 0; i < _items.Length; i++)
        {
            _items[i].IsShown = i < vips.Length;
            if (i < vips.Length)
                _items[i].SetText(vips[i].Id);
        }
    }
}
