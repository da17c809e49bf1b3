namespace Qel.Client.App;

/// <summary>A kind of key with as many as the player has of it.</summary>
internal sealed class HeldKeys : Row
{
    private readonly CardPackKey _key;
    private readonly bool _hasLimit;
    private readonly Label _count = new() { Font = Fonts.Tag };

    /// <param name="key">The kind.</param>
    /// <param name="hasLimit">Also tells how many there can be.</param>
    public HeldKeys(CardPackKey key, bool hasLimit = false)
    {
        _key = key;
        _hasLimit = hasLimit;
        Gap = 4;
        Align = Align.Center;
        Children = [new Image { Sprite = key.Icon, Width = 34, Height = 34 }, _count];
        Refresh();
    }

    public void Refresh()
    {
        _count.Text = $"<size=17>×</size>{_key.Count}" + (_hasLimit ? $"<size=17>/{_key.Limit}</size>" : "");
        var color = ColorManager.Instance.GetColor("ResourceCount", _key.Count < _key.Limit ? "Normal" : "Max");
        _count.Font = _count.Font with { Color = color };
    }
}
