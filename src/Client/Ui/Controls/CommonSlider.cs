using System.Globalization;

/// <summary>A slider with marks. Let go, it glides to the nearest one.</summary>
public sealed partial class CommonSlider : QelElement
{
    private bool _isGliding;
    private float _gradationCoef;
    private float _showValue;
    private float _trueValue;
    private Action<float>? _onValueChangedCallback;
    private Action? _onValueExceedThreshold;

    public float CurrentValue => _trueValue;

    /// <summary>Part of the way that a second of gliding would cover.</summary>
    public float ConvergenceSpeed { get; init; } = 14;

    /// <summary>So near to a mark the glide is over.</summary>
    public float ConvergenceThreshold { get; init; } = 0.004f;

    /// <summary>
    /// Begins at a value from 0 to 1, with so many marks, both ends included. The first callback gets each value, also
    /// those between the marks; the second is raised when a mark is passed or reached.
    /// </summary>
    public void Init(
        float initValue,
        int gradationNum,
        string text,
        float width,
        float height,
        Vector3 contentOffset,
        Action<float> onValueChangedCallback,
        Action? onValueExceedThreshold = null)
    {
        _gradationCoef = gradationNum - 1;
        _text.Text = text;
        Rect.AnchoredPosition = new Vector2(contentOffset.X, contentOffset.Y);
        _slider.Rect.Size = new Vector2(width, height);
        _onValueChangedCallback = onValueChangedCallback;
        _onValueExceedThreshold = onValueExceedThreshold;
        for (var i = 1; i < gradationNum - 1; i++)
        {
            var mark = MakeGradation(i / _gradationCoef);
            mark.Name = i.ToString(CultureInfo.InvariantCulture);
        }

        SetValue(initValue);
    }

    public void SetValue(float value)
    {
        (_showValue, _trueValue, _slider.Value) = (value, value, value);
        _isGliding = false;
    }

    public void OnValueChanged()
    {
        if (_isGliding)
            return;

        var value = _slider.Value;
        _trueValue = value;
        var mark = GetTrueValue(value);
        if ((_showValue - mark) * (mark - value) > 0)
            _onValueExceedThreshold?.Invoke();
        _showValue = value;
        _onValueChangedCallback?.Invoke(value);
    }

    /// <summary>The nearest mark.</summary>
    public float GetTrueValue(float showValue) =>
        MathF.Round(_gradationCoef * showValue, MidpointRounding.ToEven) / _gradationCoef;

    public void TouchDown() => _isGliding = false;

    public void ReleaseTouch()
    {
        _isGliding = true;
        _showValue = _slider.Value;
        _trueValue = GetTrueValue(_showValue);
    }

    protected override void OnUpdate()
    {
        if (!_isGliding)
            return;

        _showValue += (_trueValue - _showValue) * MathF.Min(1, Time.Delta * ConvergenceSpeed);
        if (MathF.Abs(_showValue - _trueValue) > ConvergenceThreshold)
        {
            _slider.Value = _showValue;
            return;
        }

        // The callback hears of the last step only.
        _isGliding = false;
        _slider.Value = _trueValue;
        _onValueExceedThreshold?.Invoke();
    }
}
