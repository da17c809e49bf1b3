namespace Qel.Client.App;

/// <summary>A thin golden seam that grows, and a ladybird that walks ahead of it.</summary>
public sealed class SeamGauge : Element
{
    private const float Thick = 12;

    /// <summary>It follows the true value softly, so many parts of the rest in a second.</summary>
    private const float Haste = 5;

    private readonly Image _thread = new(BookArt.SeamThread) { Anchor = Anchor.MiddleLeft, Height = Thick };
    private readonly Image _ladybird = new(BookArt.Ladybird)
    {
        Width = 60, Height = 44,
        With = [new ClipPlayer { Clips = [Motions.Hop(5, 0.3f) with { Wrap = WrapMode.Loop }] }],
    };
    private readonly Panel _walker;
    private float _shown;

    public SeamGauge()
    {
        Height = Thick;
        _walker = new Panel { Anchor = Anchor.MiddleLeft, Children = [_ladybird] };
        Children = [new Image(BookArt.SeamGroove) { Stretch = 0 }, _thread, _walker];
    }

    /// <summary>From 0 to 1.</summary>
    public float Value { get; set; }

    protected override void OnUpdate()
    {
        _shown += (Value - _shown) * MathF.Min(1, Haste * Time.UnscaledDelta);
        _thread.Width = MathF.Max(Thick * 2, Width * _shown);
        (_walker.X, _walker.Y) = (_thread.Width, 20);
    }
}
