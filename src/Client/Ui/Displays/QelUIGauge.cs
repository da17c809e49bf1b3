namespace Qel.Client.Gfx;

/// <summary>A bar that is filled from 0 to 1. Its colour may follow the value.</summary>
public sealed class QelUIGauge : Element
{
    private float _value;
    private RoutineHandle? _animation;
    private int _latest;

    public enum Direction
    {
        LeftToRight,
        RightToLeft,
        BottomToTop,
        TopToBottom,
    }

    public QelUIGauge()
    {
    }

    /// <summary>A bar in its groove, as it looks in the whole game; take <see cref="Art"/>'s gauges to fill it.</summary>
    public QelUIGauge(Sprite fill, float value = 0)
    {
        Height = 28;
        SceneObject.Add(new Image(Art.Groove) { IsTarget = true });
        FillRect = this;
        FillImage = Add(new Image(fill));
        _value = value;
    }

    /// <summary>What the full bar covers.</summary>
    public Element? FillRect { get; set; }

    public Image? FillImage
    {
        get;
        set
        {
            field = value;
            LayOut();
        }
    }

    /// <summary>The way in which it grows.</summary>
    public Direction GaugeDirection
    {
        get;
        set
        {
            field = value;
            LayOut();
        }
    }

    /// <summary>Colours up to a value, the lowest first.</summary>
    public IReadOnlyList<ColorCtrl> ColorCtrlList { get; init; } = [];

    public float Value { get => _value; set => SetValue(value); }

    /// <summary>Lays a bar out so that its size along one axis is its length.</summary>
    public static void SetAnchorToFill(Direction dir, Rect target)
    {
        (target.AnchorMin, target.AnchorMax, target.Pivot) = dir switch
        {
            Direction.LeftToRight => (Vector2.Zero, Vector2.UnitY, new Vector2(0, 0.5f)),
            Direction.RightToLeft => (Vector2.UnitX, Vector2.One, new Vector2(1, 0.5f)),
            Direction.BottomToTop => (Vector2.Zero, Vector2.UnitX, new Vector2(0.5f, 0)),
            Direction.TopToBottom => (Vector2.UnitY, Vector2.One, new Vector2(0.5f, 1)),
            _ => throw new ArgumentOutOfRangeException(nameof(dir), dir, null),
        };
        target.SizeDelta = Vector2.Zero;
    }

    public void SetValue(float value)
    {
        if (!FillRect.IsAlive() || !FillImage.IsAlive())
            return;

        _value = Math.Clamp(value, 0, 1);
        var isLevel = GaugeDirection is Direction.LeftToRight or Direction.RightToLeft;
        FillImage.Rect.SizeDelta = isLevel ? new Vector2(FillRect.Width * _value, 0) : new Vector2(0, FillRect.Height * _value);
        if (ColorCtrlList.Count > 0)
            SetColor((ColorCtrlList.FirstOrDefault(each => each.Less >= _value) ?? ColorCtrlList[^1]).Color);
    }

    /// <summary>Goes to the value over some time. On an inactive gauge it is set at once, without the callback.</summary>
    public void Animate(float value, float lerpTime, Action? endCallback = null)
    {
        if (SceneObject.IsActive)
            _animation = StartRoutine(LerpValue(value, lerpTime, endCallback));
        else
            SetValue(value);
    }

    /// <summary>Of several at a time the one that began last moves the bar; the others only call back.</summary>
    public IEnumerator LerpValue(float aim, float time, Action? endCallback)
    {
        var (start, own) = (_value, ++_latest);
        for (var elapsed = 0f; elapsed < time; elapsed += Time.Delta)
        {
            if (own == _latest)
                SetValue(start + (aim - start) * elapsed / time);
            yield return null;
        }

        endCallback?.Invoke();
        if (own == _latest)
            SetValue(aim);
    }

    public void Stop() => StopRoutine(_animation);

    public void SetColor(Color color)
    {
        if (FillImage.IsAlive())
            FillImage.Color = color;
    }

    protected override void OnCreated() => SetValue(_value);

    protected override void OnRectChanged() => SetValue(_value);

    protected override void OnDestroyed() => Stop();

    private void LayOut()
    {
        if (!FillImage.IsAlive())
            return;

        SetAnchorToFill(GaugeDirection, FillImage.Rect);
        SetValue(_value);
    }

    /// <summary>The colour while the value is at most this.</summary>
    public sealed record ColorCtrl(float Less, Color Color);
}
