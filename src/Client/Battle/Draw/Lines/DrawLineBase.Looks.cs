/*
 * Builds, shows and removes what is seen of a line. CreateDrawLine and CreateLineEnd make the
 * effect and its end marks, Show hands points to the renderers, and UpdateLineEnds moves the
 * marks. When the draw is carried out, InitDestroyAction must run first: it stores the speed and
 * the alpha keys from which Wipe and Fade work out each frame until they return true. Destroy then
 * clears the objects.
 */
namespace Qel.Client.App;

/// <summary>How the line looks: an effect with line renderers, and a mark at its end.</summary>
public abstract partial class DrawLineBase
{
    private const string Dots = "be_cmn_Draw_LinePoint_a";
    private const float SparkDistance = 0.5f;
    /// <summary>
    /// In shares of the line per second, so a fade takes 0.2 seconds at most.
    /// </summary>
    private const float SlowestFade = 5;
    private const float AtOnce = 1000;

    private SceneObject? _goDrawLine;
    private DrawLineEndBase? _endPoint;
    private DrawLineEndArea? _endArea;
    private Gradient.AlphaKey[][] _alphasBefore = [];
    /// <summary>
    /// Share of the line that goes per second, not a distance.
    /// </summary>
    private float _speed;
    /// <summary>
    /// Share of the line that is gone, from 0 to 1.
    /// </summary>
    private float _gtime;
    private float _alphatime;

    protected IReadOnlyList<LineRenderer> LineRenderers { get; private set; } = [];

    /// <summary>The effect of a solid line.</summary>
    protected abstract string LineTemplateName { get; }

    protected MstDrawRecord? Draw => BattleMaster.Get<MstDrawRecord>((int)DrawId);

    /// <summary>Takes away all that is seen.</summary>
    public void Destroy()
    {
        if (_goDrawLine.IsAlive())
            _goDrawLine.Destroy();
        // Emptied so that Show and Wipe no longer reach renderers of the destroyed effect.
        LineRenderers = [];
        DestroyEndPoint();
        _endArea?.DestroyObject();
        _endArea = null;
    }

    /// <summary>The draw is decided: the line flashes, and sparks run along it.</summary>
    public void FixEffect()
    {
        Play("be_cmn_Draw_LineFree_a_set");
        _endPoint?.InitFixEffect();
        if (_goDrawLine.IsAlive())
            Spark(_goDrawLine, GetShownLine());
    }

    /// <summary>The draw is carried out: the line goes from its start on, as fast as the bullet flies.</summary>
    public virtual void InitDestroyAction(float spd)
    {
        var length = GetLineLength();
        // A bullet with speed 10 on a line of length 4 gives 2.5, so the line is gone after 0.4
        // seconds. Without speed or length it goes nearly at once, which also avoids dividing by
        // zero.
        _speed = spd > 0 && length > 0 ? spd / length : AtOnce;
        (_gtime, _alphatime) = (0, 0);
        // Each frame starts from these keys, not from those of the frame before, or the changes
        // would pile up.
        _alphasBefore = [.. LineRenderers.Select(line => line.Ribbon.Colors.Alphas)];
    }

    /// <summary>Once a frame; true when the line is gone.</summary>
    public virtual bool UpdateDestroyAction() => Wipe((alpha, time) => new(alpha, _gtime + time * (1 - _gtime)));

    protected abstract void UpdateDrawLine(bool canattack);

    protected virtual void UpdateDrawLineEnd() => UpdateDrawLine(canattack: true);

    protected virtual void UpdateLineEnd()
    {
        // Needs a last piece to point along and a finger away from the start. Otherwise the places
        // are only defaults, and the marks must go by canattack.
        var canattack = LinePosList.Count > 1 && !IsCancel(InputPos);
        UpdateLineEnds(canattack, canattack ? LinePosList[^2] : default, canattack ? LinePosList[^1] : default);
    }

    protected void UpdateLineEnds(bool canattack, Vector3 spos, Vector3 epos)
    {
        _endPoint?.UpdateLineEndObject(canattack, spos, epos);
        _endArea?.UpdateLineEndObject(canattack, spos, epos);
    }

    /// <summary>The same for lines whose area covers more than their last piece.</summary>
    protected void UpdateLineEnds(bool canattack, Vector3 spos, Vector3 epos, Vector3 areaStart)
    {
        _endPoint?.UpdateLineEndObject(canattack, spos, epos);
        _endArea?.UpdateLineEndObject(canattack, areaStart, epos);
    }

    /// <summary>The line as it is seen, from its first point.</summary>
    protected virtual List<Vector3> GetShownLine() => GetLocalLinePos(half: false);

    protected void Show(bool isShown)
    {
        foreach (var line in LineRenderers)
            line.Enabled = isShown;
    }

    protected void Show(params ReadOnlySpan<Vector3> points)
    {
        Show(isShown: true);
        if (_goDrawLine.IsAlive())
            _goDrawLine.Transform.Position = UnitPos;
        foreach (var line in LineRenderers)
            line.SetPoints(points);
    }

    protected void DestroyEndPoint()
    {
        _endPoint?.DestroyObject();
        _endPoint = null;
    }

    /// <summary>All of the line fades at the same time.</summary>
    protected bool Fade()
    {
        // The fade may finish before the line counts as gone: at speed 2.5 it is invisible after
        // 0.2 seconds, but the result turns true after 0.4, because Wipe goes by _gtime.
        _alphatime = MathF.Min(_alphatime + MathF.Max(_speed, SlowestFade) * Time.Delta, 1);
        return Wipe((alpha, time) => new(alpha * (1 - _alphatime), time));
    }

    /// <summary>
    /// Moves the share that is gone and rewrites the alpha keys of each renderer with the given
    /// change. UpdateDestroyAction squeezes the keys towards the end: with 0.4 gone, a key at 0.5
    /// moves to 0.4 + 0.5 * 0.6 = 0.7, while one at 1 stays.
    /// </summary>
    private bool Wipe(Func<float, float, Gradient.AlphaKey> change)
    {
        _gtime = MathF.Min(_gtime + _speed * Time.Delta, 1);
        for (var i = 0; i < LineRenderers.Count; i++)
            LineRenderers[i].Ribbon.Colors.Alphas = [.. _alphasBefore[i].Select(key => change(key.Alpha, key.Time))];
        return _gtime >= 1;
    }

    private void CreateDrawLine()
    {
        // Dotted lines share one effect; the template of the subclass is used for solid ones.
        var template = Pattern == LinePattern.Dot ? Dots : LineTemplateName;
        _goDrawLine = AssetManager.Instance.Instantiate(BattleEffect.Path + template);
        if (!_goDrawLine.IsAlive())
            return;

        _goDrawLine.Transform.Position = UnitPos;
        LineRenderers = _goDrawLine.GetAllBelow<LineRenderer>(withInactive: true);
        // Drops points that the template may bring along; the line stays hidden until Show gives
        // it its own.
        foreach (var line in LineRenderers)
            line.PointCount = 0;
        Show(isShown: false);
    }

    private void CreateLineEnd()
    {
        _endPoint = End == EndType.Arrow ? new DrawLineEndArrow { LineKind = Kind } : new DrawLineEndPoint();
        _endPoint.CreateLineEndObject(DrawId);
        // A draw without a record, or with an area type of 0, gets only the mark at the tip.
        if (Draw is not { AreaCircleType: not 0 })
            return;

        _endArea = new DrawLineEndArea { UnitId = UnitId };
        _endArea.CreateLineEndObject(DrawId);
    }

    private void Play(string clip)
    {
        if (_goDrawLine.IsAlive())
            _goDrawLine.GetBelow<ClipPlayer>()?.Play(clip);
    }

    private static void Spark(SceneObject line, List<Vector3> points)
    {
        // Distance from the start of the current piece to the next spark, carried over corners to
        // keep the spacing even. With pieces of 0.7 and 0.4, the first spark comes at 0.5; 0.3 is
        // left over, so the second comes 0.3 into the next piece. A piece without length gets
        // none, so nothing is divided by zero.
        var left = SparkDistance;
        for (var i = 1; i < points.Count; i++)
        {
            var way = points[i] - points[i - 1];
            var length = way.Length();
            for (; left <= length; left += SparkDistance)
            {
                BattleEffectManager.Instance.CreateEffect(
                    "be_cmn_DrawTop_LineAura_a", line, points[i - 1] + way * (left / length), GameManager.Instance.MyPlayerType, spdctrl: false);
            }

            left -= length;
        }
    }
}
