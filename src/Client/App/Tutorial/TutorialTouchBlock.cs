namespace Qel.Client.App;

/// <summary>Leaves one place of the screen free to be touched, darkens the rest, and can point at the place.</summary>
public sealed class TutorialTouchBlock : QelElement
{
    /// <summary>Reaches beyond every edge of the screen, wherever the opening lies.</summary>
    private const float Far = 6000;

    private const float OutlineWidth = 8;

    private readonly Image[] _sides =
    [
        Side(new Vector2(0, 0.5f), new Vector2(1, 0.5f), new Vector2(Far, 2 * Far)),
        Side(new Vector2(1, 0.5f), new Vector2(0, 0.5f), new Vector2(Far, 2 * Far)),
        Side(new Vector2(0.5f, 1), new Vector2(0.5f, 0), new Vector2(0, Far)),
        Side(new Vector2(0.5f, 0), new Vector2(0.5f, 1), new Vector2(0, Far)),
    ];

    /// <summary>Around the opening, of which it covers nothing, unless that ends at the screen's edge.</summary>
    private readonly Image _outline = new(Art.Spotlight) { Stretch = 0 };

    private readonly Panel _arrow;
    private readonly Animator _animator = new()
    {
        States = new AnimatorStates { Start = "in01", ["in01"] = Motions.FadeIn(), ["out01"] = Motions.FadeOut() },
    };

    /// <summary>The opening follows it, as long as it is there.</summary>
    private Rect? _target;

    public TutorialTouchBlock()
    {
        SceneObject.Add(_animator);
        _arrow = new Panel
        {
            Width = 0, Height = 0,
            Children =
            [
                new Image(Art.GuideArrow)
                {
                    Anchor = Anchor.LowerLeft,
                    With = [new Animator { States = new AnimatorStates { Start = "loop01", ["loop01"] = Motions.Float(10, 0.8f) } }],
                },
            ],
        };
        Children = [.. _sides, _outline, _arrow];
    }

    /// <summary>Touches reach only the opening. Once it begins to fade, they are free.</summary>
    public bool IsBlocking => SceneObject.IsActive && _sides[0].IsTarget;

    private Canvas Screen => SceneObject.GetAbove<Canvas>()!; // it lies on one

    public void In(Rect rectTrans, bool outline)
    {
        Show(outline);
        _target = rectTrans;
        Follow(rectTrans);
    }

    /// <param name="pos">A point of the screen.</param>
    /// <param name="rect">Its size is the opening's.</param>
    public void In(Vector3 pos, Area rect, bool outline)
    {
        Show(outline);
        Place(ToOwn(new Vector2(pos.X, pos.Y)), rect.Size);
    }

    /// <summary>Ends when the next opening comes.</summary>
    public void PointAt()
    {
        _arrow.IsShown = true;
        Audio.Se.Play(Audio.SeConstants.se_attention);
    }

    public void Out()
    {
        Free();
        if (!SceneObject.IsActive)
        {
            IsShown = false;
            return;
        }

        _animator.Play("out01", 0);
        StartRoutine(Leaving());
    }

    public void Hide()
    {
        Free();
        IsShown = false;
    }

    protected override void OnLateUpdate()
    {
        if (_target.IsAlive() && _target.SceneObject.IsActive)
            Follow(_target);
    }

    private void Show(bool outline)
    {
        StopAllRoutines();
        _target = null;
        (IsShown, _outline.IsShown, _arrow.IsShown) = (true, outline, false);
        Array.ForEach(_sides, side => side.IsTarget = true);
        _animator.Play("in01", 0);
    }

    private void Free() => Array.ForEach(_sides, side => side.IsTarget = false);

    private IEnumerator Leaving()
    {
        yield return Wait.Seconds(1);
        IsShown = false;
    }

    private void Follow(Rect target)
    {
        var area = target.OnScreen();
        Place(ToOwn(area.Center), ToOwn(area.Max) - ToOwn(area.Min));
    }

    private Vector2 ToOwn(Vector2 point) => Screen.Rect.FromScreen(point, null) ?? default;

    private void Place(Vector2 middle, Vector2 size)
    {
        // On whole units, or the parts would show seams.
        (Rect.Size, Rect.AnchoredPosition) = (Round(size / 2) * 2, Round(middle));
        var edge = new Vector2(Screen.Width, Screen.Height) / 2;
        _outline.Rect.OffsetMin = Vector2.Max(new(-OutlineWidth), Rect.Size / 2 - Rect.AnchoredPosition - edge);
        _outline.Rect.OffsetMax = Vector2.Min(new(OutlineWidth), edge - Rect.AnchoredPosition - Rect.Size / 2);

        // The arrow comes from where there is room for it, and ends at the corner: what the opening shows stays free.
        var side = new Vector2(middle.X > Screen.Width / 4 ? -1 : 1, middle.Y > Screen.Height / 4 ? -1 : 1);
        _arrow.Rect.AnchoredPosition = side * size / 2;
        _arrow.Rect.LocalScale = new Vector3(side, 1);
    }

    private static Vector2 Round(Vector2 place) => new(MathF.Round(place.X), MathF.Round(place.Y));

    /// <summary>The dark beside one edge of the opening, along a part of it or the whole screen.</summary>
    private static Image Side(Vector2 edge, Vector2 pivot, Vector2 size)
    {
        var side = new Image(Inks.Ink with { A = 0.55f });
        var rect = side.Rect;
        (rect.AnchorMin, rect.AnchorMax) = size.X == 0 ? (edge with { X = 0 }, edge with { X = 1 }) : (edge, edge);
        rect.Pivot = pivot;
        rect.SizeDelta = size;
        rect.AnchoredPosition = default;
        return side;
    }
}
