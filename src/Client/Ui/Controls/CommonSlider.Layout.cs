public sealed partial class CommonSlider
{
    /// <summary>
    /// The marks' area is this much shorter than the slider at both ends: a slider 300 wide leaves
    /// them 272.
    /// </summary>
    private const float Ends = 14;

    private readonly Label _text = new() { Font = Fonts.Strong, Grow = 1, Wraps = true };
    private readonly Panel _gradationsRoot = new() { Stretch = new Border(Ends, 0) };
    private readonly TouchedSlider _slider;

    public CommonSlider()
    {
        _slider = new TouchedSlider(this)
        {
            Width = 300, Height = 28, OnChange = _ => OnValueChanged(),
            With = [new Image(Art.Groove) { IsTarget = true }],
            Fill = new Image(Art.GaugeGold),
            Handle = new Image(Art.IconMushroom) { Width = 60, Height = 60, Y = 4, IsTarget = true },
        };
        _slider.Add(_gradationsRoot);
        _gradationsRoot.SceneObject.SiblingIndex = 1;
        Layout = new Row { Gap = 24, Align = Align.Center, Children = [_text, _slider] };
    }

    private Image MakeGradation(float part)
    {
        var mark = new Image(Inks.SoftInk) { Width = 4, Height = 8, Alpha = 0.8f };
        // Both anchors meet in one point, so the mark keeps its own size and only its place
        // follows the slider's width. With five marks, Init asks for 0.25, 0.5 and 0.75.
        mark.Rect.AnchorMin = mark.Rect.AnchorMax = new Vector2(part, 0.5f);
        _gradationsRoot.Add(mark);
        return mark;
    }

    /// <summary>Tells its owner when it is held.</summary>
    private sealed class TouchedSlider(CommonSlider owner) : Slider
    {
        public override void OnPointerDown(PointerEvent pointer)
        {
            // Ends a running glide first, because OnValueChanged ignores whatever the slider
            // reports during one.
            owner.TouchDown();
            base.OnPointerDown(pointer);
        }

        public override void OnPointerUp(PointerEvent pointer)
        {
            // The base handles the release first, since ReleaseTouch reads the slider's value to
            // choose the mark to glide to.
            base.OnPointerUp(pointer);
            owner.ReleaseTouch();
        }
    }
}
