namespace Qel.Client.App;

/// <summary>
/// The open page of the prologue: a picture and a sentence below it. Its camera photographs it without what lies above, so
/// that it can turn over like the pages on the title's table.
/// </summary>
public sealed class ProloguePage : Canvas
{
    private const float LettersPerSecond = 30;

    /// <summary>Far from everything that another scene may still show.</summary>
    private static readonly Vector3 _away = new(0, 0, -9000);

    private readonly Leaf _front = new() { Stretch = 0 };
    private readonly Leaf _back = new() { Stretch = 0, IsBack = true, Color = Inks.PaperLow };

    /// <summary>They are back with the colours.</summary>
    private readonly RawImage _flowers = BookTable.MakeNearPage();

    private readonly Blot _former = new() { Stretch = 0, Spread = 1 };
    private readonly Blot _picture = new() { Stretch = 0 };
    private readonly Label _text = new()
    {
        Font = Fonts.Lead with { Size = 31 }, Y = -292,
        Width = 980, Height = 100, Alignment = Anchor.MiddleCenter, Wraps = true,
    };
    private RenderTexture? _photo;
    private Sheet? _sheet;

    public ProloguePage()
    {
        Camera = new Camera { Name = "PageCamera", IsOrthographic = true, Background = Inks.Paper, Transform = { LocalPosition = _away } };
        Camera.SceneObject.SetParent(SceneObject);
        _flowers.Color = Color.White with { A = 0 };
        Mode = CanvasMode.Camera;
        With = [new OvCanvasScaler()];
        Children =
        [
            new Image(Inks.Paper) { Stretch = 0 },
            _flowers,
            new Panel { Y = 44, Width = 960, Height = 540, Children = [_former, _picture] },
            _text,
        ];
        Turned = new Panel { Stretch = 0, IsShown = false, Children = [_front, _back] };
    }

    /// <summary>The page before, which turns over. It belongs on a canvas above.</summary>
    public Panel Turned { get; }

    /// <summary>Pictures by name, as far as they have come.</summary>
    public required IReadOnlyDictionary<string, Sprite> Pictures { get; init; }

    /// <summary>Where the next picture comes out of the paper: a point of the screen.</summary>
    public Vector2 Touch { get; set; }

    /// <summary>Shows a sheet as it is a part of its time after it has come.</summary>
    public void Show(Sheet sheet, float part)
    {
        if (sheet != _sheet)
            Begin(sheet);

        var seconds = part * sheet.Seconds;
        var turn = Ease.Within(seconds, 0, sheet.TurnSeconds);
        Turned.IsShown = turn < 1;
        _front.Turn = _back.Turn = turn;
        _picture.Picture = Pictures.GetValueOrDefault(sheet.Picture);
        _picture.Spread = sheet.DrawSeconds > 0
            ? Ease.InOut(Ease.Within(seconds, sheet.TurnSeconds / 2, sheet.TurnSeconds / 2 + sheet.DrawSeconds))
            : 1;
        if (sheet.IsColored)
            _flowers.Color = Color.White with { A = MathF.Max(_flowers.Color.A, _picture.Spread) };
        _text.VisibleSigns = part < 1 ? (int)((seconds - sheet.TurnSeconds / 2) * LettersPerSecond) : _text.SignCount;
    }

    protected override void OnDestroyed() => ThrowPhotoAway();

    private void Begin(Sheet sheet)
    {
        if (sheet.TurnSeconds > 0)
            Photograph();
        _former.Picture = sheet.TurnSeconds > 0 ? null : _picture.Picture;
        _picture.Origin = sheet.TurnSeconds > 0 || _sheet is null ? new(0.1f, 0.9f) : OriginOf(Touch);
        _text.Text = sheet.Text;
        _sheet = sheet;
    }

    /// <summary>In the shape that the window has at this moment.</summary>
    private void Photograph()
    {
        ThrowPhotoAway();
        Camera!.Target = _photo = new RenderTexture((int)Screen.Size.X, (int)Screen.Size.Y); // it has one of its own
        Camera.Render();
        Camera.Target = null;
        _front.Picture = _photo;
    }

    private void ThrowPhotoAway()
    {
        if (_photo.IsAlive())
            _photo.Destroy();
    }

    private Vector2 OriginOf(Vector2 point)
    {
        var area = _picture.Rect.Area;
        return _picture.Rect.FromScreen(point, Camera) is { } place
            ? Vector2.Clamp((place - area.Min) / area.Size, Vector2.Zero, Vector2.One)
            : new(0.5f);
    }
}
