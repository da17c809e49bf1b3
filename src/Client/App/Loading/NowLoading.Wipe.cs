namespace Qel.Client.App;

/// <summary>The curtain: two halves of cloth close, then the tips spring up on them.</summary>
public sealed partial class NowLoading
{
    /// <summary>Below the system's windows: whoever waits here still has to hear that a download has failed.</summary>
    public const int Order = 1980;

    // Places of the wipe in seconds: it is open at both ends.
    private const float Open = 0;
    private const float Closed = 0.9f;
    private const float OpenAgain = 1.8f;

    /// <summary>When the halves meet; the rest of the time belongs to the tips.</summary>
    private const float Meeting = 0.6f;

    private const float Tall = 2000;
    private const float FoldWidth = 96;

    /// <summary>Enough for the widest screens.</summary>
    private const int Folds = 14;

    private readonly Image _left = Half(Anchor.MiddleLeft, Anchor.MiddleRight);
    private readonly Image _right = Half(Anchor.MiddleRight, Anchor.MiddleLeft);
    private float _frame;

    private bool IsClosed => _frame == Closed;

    public NowLoading()
    {
        SortingOrder = Order;
        SceneObject.Add<OvCanvasScaler>();
        Children = [_left, _right, Tips];
    }

    /// <summary>Cloth in folds, with a golden seam where it meets the other half.</summary>
    private static Image Half(Anchor side, Anchor seam) => new(Inks.Cloth)
    {
        Anchor = side, Height = Tall, IsTarget = true,
        Children =
        [
            .. Enumerable.Range(0, Folds).SelectMany(fold => MakeFold(seam, fold * FoldWidth)),
            MakeStripe(seam, 0, 18, Inks.Ink),
            MakeStripe(seam, 0, 12, Inks.Gold),
        ],
    };

    /// <summary>At a distance from the seam; those that find no room are beyond the screen.</summary>
    private static IEnumerable<Image> MakeFold(Anchor seam, float x)
    {
        var way = seam == Anchor.MiddleLeft ? 1 : -1;
        yield return MakeStripe(seam, x * way, 26, Inks.Cloth.Mix(Inks.Night, 0.35f));
        yield return MakeStripe(seam, x * way, 10, Inks.Cloth.Mix(Inks.Night, 0.65f));
        yield return MakeStripe(seam, (x + 62) * way, 14, Inks.Cloth.Mix(Color.White, 0.06f));
    }

    private static Image MakeStripe(Anchor side, float x, float width, Color color) =>
        new(color) { Anchor = side, X = x, Width = width, Height = Tall };

    private IEnumerator FadeOut()
    {
        Tips.IsShown = true;
        return Wipe(Closed - MathF.Abs(_frame - Closed), Closed);
    }

    private IEnumerator FadeIn()
    {
        yield return Wipe(Closed, OpenAgain);
        Tips.DisableTips();
    }

    private IEnumerator Wipe(float from, float to)
    {
        for (var frame = from; frame < to;)
        {
            frame = MathF.Min(frame + Time.Delta, to);
            Draw(frame);
            yield return null;
        }
    }

    private void Draw(float frame)
    {
        _frame = frame;
        var part = 1 - MathF.Abs(frame - Closed) / Closed;
        var width = Rect.Size.X / 2 + 1;
        _left.Width = _right.Width = width;
        _right.X = width * (1 - Ease.InOut(MathF.Min(1, part / Meeting)));
        _left.X = -_right.X;
        Tips.Transform.LocalScale = new(Ease.Out(Ease.Within(part, Meeting, 1)));
    }
}
