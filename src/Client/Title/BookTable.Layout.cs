namespace Qel.Client.App;

/// <summary>How the table looks, and where everything is while the viewer comes nearer.</summary>
public sealed partial class BookTable
{
    /// <summary>Draws the table below everything else.</summary>
    private const int Order = -100;

    // The letters on the cover and before the title.
    private const float SmallLetters = 0.6f;

    private const float LargeLetters = 0.95f;

    private static readonly Vector2 _lettersOnCover = new(18, 70);

    private readonly Panel _world;
    private readonly PictureBook _book = new();
    private readonly Image _branch = new(BookArt.Branch) { Anchor = Anchor.UpperLeft, X = -60, Y = 50, Width = 1216, Height = 736 };
    private readonly Panel _nextPage = new() { Stretch = 0, IsShown = false };
    private readonly Image _nextPaper = new(Inks.Paper)
    {
        Stretch = 0,
        Children = [MakeNearPage(), MakePrint(), MakeWanderer()],
    };

    private readonly Leaf _lastPage = new() { Stretch = 0 };
    private readonly Leaf _lastPageBack = new() { Stretch = 0, IsBack = true, Color = Inks.PaperLow };
    private bool _gaugeShown;
    private float _alive;
    private float _gaugeSize;

    public BookTable()
    {
        SortingOrder = Order;
        SceneObject.SurvivesSceneLoads = true;
        SceneObject.Add<OvCanvasScaler>();
        _branch.Rect.Pivot = new Vector2(0, 1);
        _world = new Panel
        {
            Stretch = 0,
            Children =
            [
                Lay(BookArt.TableTop, Anchor.MiddleCenter, 0, 0),
                Lay(BookArt.Crayons, Anchor.LowerLeft, -50, -34),
                Lay(BookArt.Thread, Anchor.UpperRight, 20, 6),
                Lay(BookArt.Lumps, Anchor.LowerRight, 30, -26),
                _book, _branch,
            ],
        };
        foreach (var part in new Element[] { _nextPaper, _lastPage, _lastPageBack })
            _nextPage.Add(part);
        Children = [_world, Lettering, Front, _nextPage];
    }

    /// <summary>The book's page, so near that its round corners lie just beyond those of the screen, whatever its shape.</summary>
    public static RawImage MakeNearPage()
    {
        var (page, edge) = (BookArt.BookPage, BookArt.BookPage.Uv.Size * 0.011f);
        return new RawImage(page.Texture) { Part = Area.Between(page.Uv.Min + edge, page.Uv.Max - edge), Stretch = 0 };
    }

    private static Image Lay(Sprite sprite, Anchor anchor, float x, float y)
    {
        var thing = new Image(sprite);
        thing.SetNativeSize();
        (thing.Anchor, thing.X, thing.Y) = (anchor, x, y);
        return thing;
    }

    /// <summary>The cover's picture again, in the middle of the page.</summary>
    private static Panel MakePrint() => new()
    {
        Width = 720, Height = 540,
        Children = [new Image(BookArt.CoverView) { Stretch = 0 }, new Image(BookArt.CoverFrame) { Stretch = -11 }],
    };

    /// <summary>Somebody who was pressed between the pages and walks on.</summary>
    private static Panel MakeWanderer()
    {
        var walk = new Clip((pose, t) => pose.Move(1400 * ((t + 0.3f) % 1) - 700, 26 * MathF.Sin(t * 14)), 9) { Wrap = WrapMode.Loop };
        var step = Motions.Hop(5, 0.3f) with { Wrap = WrapMode.Loop };
        return new Panel
        {
            With = [new ClipPlayer { Clips = [walk] }],
            Children = [new Image(BookArt.Ladybird) { Width = 90, Height = 66, With = [new ClipPlayer { Clips = [step] }] }],
        };
    }

    private void Arrange()
    {
        var sway = (float)(Time.RealNow % 1000);
        _branch.Transform.LocalEulerAngles = new(0, 0, 2.2f * MathF.Sin(sway * 0.9f) + 0.8f * MathF.Sin(sway * 2.3f));
        // The branch fades while the book is open: nobody reads well under leaves.
        _branch.Color = Color.White with { A = 1 - 0.75f * _book.Open };
        _alive = Math.Clamp(_alive + (_isLiving ? 4 : -4) * Time.Delta, 0, 1);
        _gaugeSize = Math.Clamp(_gaugeSize + (_gaugeShown ? 5 : -5) * Time.Delta, 0, 1);
        _book.Gauge.Transform.LocalScale = new(Ease.Out(_gaugeSize));
        FitCover();
        _book.ShowLiving(_cover, _alive);
        _world.IsShown = _near < 1;
        if (_field.IsAlive())
            _field.Camera.Target = _near < 1 ? _cover : null;
        ComeNearer();
    }

    /// <summary>The cover's picture has the shape of the screen that it will fill.</summary>
    private void FitCover()
    {
        if (new Vector2(_cover.Width, _cover.Height) != Screen.Size)
        {
            _cover.Destroy();
            _cover = MakeCover();
        }

        _book.FitPicture(Rect.Size.X / Rect.Size.Y);
    }

    /// <summary>The table grows around the cover's picture, which moves to the middle; the letters rise from it.</summary>
    private void ComeNearer()
    {
        var scale = MathF.Pow(Rect.Size.X / _book.PictureSize.X, _near);
        _world.Transform.LocalScale = new(scale, scale, 1);
        _world.Rect.AnchoredPosition = _book.PictureCenter * (1 - _near - scale);

        var fold = MathF.Max(0, MathF.Cos(_book.Open * MathF.PI));
        var hinge = -_book.Width / 2;
        var onCover = _lettersOnCover with { X = hinge + (_lettersOnCover.X - hinge) * fold };
        var size = SmallLetters + (LargeLetters - SmallLetters) * _near;
        Lettering.Transform.LocalScale = new(size * fold, size, 1);
        Lettering.Rect.AnchoredPosition = Vector2.Lerp(onCover, new(0, Rect.Size.Y / 2 - 178), _near);
    }
}
