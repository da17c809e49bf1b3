/// <summary>One of several answers: the chosen one stands up from its hollow.</summary>
public sealed class CommonToggle : QelElement
{
    private readonly OvToggle _ovToggle;
    private readonly Label _message = new()
    {
        Stretch = new Border(8, 9, 8, 3), Font = Fonts.Strong, Fit = (15, Fonts.Strong.Size),
        Alignment = Anchor.MiddleCenter,
    };

    private int _index;
    private CommonToggles? _toggles;

    public CommonToggle()
    {
        var mark = new Image(Art.Pebble) { Stretch = new Border(0, -2, 0, -2) };
        _ovToggle = new OvToggle
        {
            Stretch = 0, With = [new HitArea()], Children = [mark, _message], Mark = mark, OnChange = _ => OnValueChanged(),
        };
        Layout = _ovToggle;
    }

    public bool IsOn => _ovToggle.IsOn;

    public Color EnableColor { get; init; } = Inks.Ink;

    public Color DisableColor { get; init; } = Inks.SoftInk;

    public void Init(int index, bool isOn, string text, ToggleGroup group, CommonToggles toggles)
    {
        _index = index;
        // At the first Init the owner isn't known yet, so a change reported from here only
        // recolours the text. The call at the end of Init reports the chosen answer once index and
        // owner are set.
        _ovToggle.IsOn = isOn;
        _ovToggle.Group = group;
        _message.Text = text;
        _toggles = toggles;
        OnValueChanged();
    }

    public void OnValueChanged()
    {
        _message.Color = IsOn ? EnableColor : DisableColor;
        // An answer that goes off only changes its colour; the owner hears just from the one that
        // is on, so a switch from 0 to 2 reports 2.
        if (IsOn && _toggles.IsAlive())
            _toggles.OnValueChanged(_index);
    }

    public void SetOnOff(bool isOn)
    {
        _ovToggle.IsOn = isOn;
        // Refreshes the colour even if the toggle had that state already. A repeated report does
        // no harm, as the owner ignores the index it holds.
        OnValueChanged();
    }
}
