/// <summary>Something that is on or off, with its caption. A face is awake while it is on.</summary>
public sealed class CommonSwitch : QelElement
{
    private static readonly Vector2 _size = new(96, 52);

    private readonly Label _text = new() { Font = Fonts.Strong, Grow = 1, Wraps = true };
    /// <summary>
    /// UpdateLabel relies on this order: the picture for on comes first, the one for off second.
    /// </summary>
    private readonly Element[] _selectingLabelList =
    [
        new Image(Art.SwitchOn) { Stretch = 0 },
        new Image(Art.SwitchOff) { Stretch = 0 },
    ];

    private readonly TweenAnimation _anim = new() { Clip = Motions.Release() };
    private readonly OvButton _button;
    private Action<bool>? _onValueChanged;

    public CommonSwitch()
    {
        // IsOn is read at the moment of the click, so each click asks for the opposite of the
        // state shown then.
        _button = new OvButton(() => OnClick(!IsOn))
        {
            Width = _size.X, Height = _size.Y, Se = OvButton.SeType.Tap,
            With = [new HitArea(), _anim],
            Children = _selectingLabelList,
        };
        Layout = new Row { Gap = 16, Align = Align.Center, Children = [_text, _button] };
        UpdateLabel(IsOn);
    }

    /// <summary>
    /// Sets the state directly instead of through OnClick, so the callback isn't raised for the
    /// initial value and no animation starts.
    /// </summary>
    public CommonSwitch(string text, bool isOn, Action<bool> onValueChanged) : this()
    {
        (_text.Text, IsOn, _onValueChanged) = (text, isOn, onValueChanged);
        UpdateLabel(isOn);
    }

    public bool IsOn { get; private set; }

    public void Init(bool initialState, string text, Vector3 contentOffset)
    {
        _text.Text = text;
        Rect.AnchoredPosition = new Vector2(contentOffset.X, contentOffset.Y);
        // Set before OnClick so that it finds no change and leaves the callback silent; OnClick
        // then only sets the picture and plays the animation.
        IsOn = initialState;
        OnClick(initialState);
    }

    public void SetOnValueChanged(Action<bool> onValueChanged) => _onValueChanged = onValueChanged;

    public void OnClick(bool isOn)
    {
        // The callback comes before the state changes: a handler that reads IsOn while switching
        // on still sees false, and should use its argument. Asking for the state it already has
        // raises nothing.
        if (isOn != IsOn)
            _onValueChanged?.Invoke(isOn);
        IsOn = isOn;
        UpdateLabel(isOn);
        // On is the clip's start and off its end, so switching on plays it in reverse.
        if (isOn)
            _anim.Tween.PlayBackwards();
        else
            _anim.Tween.PlayForwards();
    }

    public void OnClickOn() => OnClick(true);

    public void OnClickOff() => OnClick(false);

    /// <summary>Shows the mark of one state.</summary>
    public void UpdateLabel(bool enable)
    {
        _selectingLabelList[0].IsShown = enable;
        _selectingLabelList[1].IsShown = !enable;
    }

    public void SetInputEnable(bool enable)
    {
        // Only the button stops taking input; OnClick called from code still changes the state.
        _button.Enabled = enable;
        Alpha = enable ? 1 : 0.7f;
        UpdateLabel(IsOn);
    }
}
