namespace Qel.Client.App;

/// <summary>The picture book, as a thing that opens: a cover with a picture, and pages that turn.</summary>
public sealed class PictureBook : Element
{
    private const float Wide = 760;
    private const float Tall = 540;

    /// <summary>The cover's picture fills as much of this as the shape of the screen lets it, seen from the book's middle.</summary>
    private static readonly Area _room = new(-294, -158, 624, 390);

    private readonly Panel _front;
    private readonly Image _inside = new(BookArt.CoverInside);
    private readonly RawImage _view = new(BookArt.CoverView.Texture);
    private readonly RawImage _living = new();
    private readonly Image _frame = new(BookArt.CoverFrame);
    private readonly Image _inner;
    private readonly Leaf _leaf = MakeLeaf(isBack: false);
    private readonly Leaf _leafBack = MakeLeaf(isBack: true);

    public PictureBook()
    {
        (Width, Height) = (Wide, Tall);
        _front = new Panel
        {
            Width = Wide, Height = Tall,
            Children = [new Image(BookArt.Cover) { Stretch = 0 }, _view, _living, _frame, Gauge],
        };
        _inner = new Image(BookArt.BookPage) { Stretch = 0, Children = [Page] };
        Children =
        [
            new Image(BookArt.Bookmark) { Anchor = Anchor.LowerRight, X = -110, Y = -46, Width = 34, Height = 120 },
            new Image(BookArt.BookBlock) { Stretch = 0 },
            _inner, _leaf, _leafBack, _inside, _front,
        ];
        _inside.SetNativeSize();
        // Both sides of the cover turn around the spine.
        foreach (var (side, pivot) in new[] { (_front.Rect, 0), (_inside.Rect, 1) })
            (side.AnchorMin, side.AnchorMax, side.Pivot) = (new(0, 0.5f), new(0, 0.5f), new(pivot, 0.5f));
        Open = 0;
        PageTurn = 0;
    }

    /// <summary>What stands on the open page.</summary>
    public Panel Page { get; } = new() { Stretch = new Border(100, 60, 72, 60) };

    public SeamGauge Gauge { get; } = new() { Anchor = Anchor.LowerCenter, X = 36, Y = 44, Width = 470 };

    /// <summary>Middle of the cover's picture, from the book's.</summary>
    public Vector2 PictureCenter => _room.Center;

    public Vector2 PictureSize { get; private set; }

    /// <summary>From 0, closed, to 1, when the cover lies on its back.</summary>
    public float Open
    {
        get;
        set
        {
            field = value;
            var width = MathF.Cos(value * MathF.PI);
            _front.IsShown = width > 0;
            _inner.IsShown = value > 0;
            _inside.IsShown = width < 0;
            // The upright cover is nearer to the viewer, so it looks higher.
            var height = 1 + 0.12f * MathF.Sin(value * MathF.PI);
            _front.Transform.LocalScale = new(MathF.Max(width, 0), height, 1);
            _inside.Transform.LocalScale = new(MathF.Max(-width, 0), height, 1);
        }
    }

    /// <summary>A sheet goes over from 0 to 1; at both ends it is gone.</summary>
    public float PageTurn
    {
        set
        {
            _leaf.Turn = _leafBack.Turn = value;
            foreach (var side in new[] { _leaf, _leafBack })
                side.IsShown = value is > 0 and < 1;
        }
    }

    /// <summary>Gives the cover's picture the shape of the screen, so that it can fill it.</summary>
    public void FitPicture(float aspect)
    {
        PictureSize = _room.Width / aspect < _room.Height
            ? new(_room.Width, _room.Width / aspect)
            : new(_room.Height * aspect, _room.Height);
        foreach (var part in new Element[] { _view, _living, _frame })
            (part.X, part.Y, part.Rect.Size) = (_room.Center.X, _room.Center.Y, PictureSize);
        _frame.Rect.Size += new Vector2(22);
        _view.Part = CutOut(BookArt.CoverView.Uv, aspect);
    }

    /// <summary>The cover's picture begins to live.</summary>
    public void ShowLiving(Texture picture, float alpha)
    {
        _living.IsShown = alpha > 0;
        _view.IsShown = alpha < 1;
        _living.Picture = picture;
        _living.Color = Color.White with { A = alpha };
    }

    private static Area CutOut(Area uv, float aspect)
    {
        var texture = BookArt.CoverView.Texture;
        var shape = uv.Width * texture.Width / (uv.Height * texture.Height);
        var size = shape > aspect ? uv.Size with { X = uv.Width * aspect / shape } : uv.Size with { Y = uv.Height * shape / aspect };
        return Area.Between(uv.Center - size / 2, uv.Center + size / 2);
    }

    private static Leaf MakeLeaf(bool isBack) => new()
    {
        Picture = BookArt.BookPage.Texture, Part = BookArt.BookPage.Uv,
        IsBack = isBack, Stretch = new Border(10, 28, 26, 10),
    };
}
