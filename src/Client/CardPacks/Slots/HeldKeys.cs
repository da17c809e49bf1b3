namespace Qel.Client.App;

/// <summary>A kind of key with as many as the player has of it. He can carry only so many.</summary>
internal sealed class HeldKeys : Row
{
    private readonly MstItemRecord? _item;
    private readonly bool _hasLimit;
    private readonly Label _count = new() { Font = Fonts.Tag, Wraps = false };

    /// <param name="key">The kind.</param>
    /// <param name="hasLimit">Also tells how many there can be.</param>
    public HeldKeys(MstItemEnum key, bool hasLimit = false)
    {
        (_item, _hasLimit, Key) = (MasterdataManager.Get<MstItemRecord>((long)key), hasLimit, key);
        (Gap, Align) = (4, Align.Center);
        Children = [new Image { Sprite = Icon, Width = 34, Height = 34, IsTarget = false }, _count];
        Refresh();
    }

    public MstItemEnum Key { get; }

    public string ItemName => _item?.Name ?? "";

    public Sprite? Icon => _item is null ? null : SpriteManager.Instance.GetItemIcon(_item);

    public int Count => UserDataSingleton.Instance.userData.GetItemValue(Key);

    public void Refresh()
    {
        var isFull = Count >= _item?.UpperLimit;
        _count.Text = _hasLimit ? $"<size=17>×</size>{Count}<size=17>/{_item?.UpperLimit}</size>" : $"<size=17>×</size>{Count}";
        _count.Font = _count.Font with { Color = ColorManager.Instance.GetColor("ResourceCount", isFull ? "Max" : "Normal") };
    }
}
