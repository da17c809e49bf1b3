namespace Qel.Client.App;

/// <summary>
/// The line that the player draws from a unit. The touches are kept; every frame they become points on the ground anew,
/// because camera and unit may have moved. One line serves all draws of its unit.
/// </summary>
public abstract partial class DrawLineBase
{
    private const float CancelShare = 0.025f;
    private const float FinestStep = 0.3f;
    private const string Dots = "be_cmn_Draw_LinePoint_a";

    private DrawLineEndBase? _endPoint;
    private DrawLineEndArea? _endArea;
    private bool _enableTouchPos;

    public enum LineKind
    {
        Free,
        Straight,
        StraightFree,
        Parabola,
    }

    public enum LinePattern
    {
        Solid,
        Dot,
    }

    public enum EndType
    {
        Point,
        Arrow,
        Area,
    }

    public MstUnitEnum UnitId { get; init; }

    public MstDrawEnum DrawId { get; init; }

    public LineKind Kind { get; private set; }

    public LinePattern Pattern { get; private set; }

    public EndType End { get; private set; }

    /// <summary>Places on the screen that the line follows; the first is where it began.</summary>
    public List<Vector2> TouchPosList { get; } = [];

    /// <summary>The line on the field. It begins where the unit stood.</summary>
    public List<Vector3> LinePosList { get; } = [];

    /// <summary>From the ground under the first touch to the unit.</summary>
    public Vector3 LineOffset { get; set; }

    /// <summary>Where the finger is now.</summary>
    protected Vector2 InputPos { get; private set; }

    protected Vector3 UnitPos { get; private set; }

    protected DrawLineEffect Effect { get; } = new();

    /// <summary>The effect of a solid line.</summary>
    protected abstract string LineTemplateName { get; }

    protected MstDrawRecord? Draw => MasterdataManager.Get<MstDrawRecord>((int)DrawId);

    private static float ScreenWidth => Screen.Size.X;

    /// <summary>Begins a draw. An area of some width limits it, else the radius does.</summary>
    public void InitDrawingLine(Vector3 unitpos, float drawradius, Vector2 inputpos, float areawidth = 0, float areaheight = 0)
    {
        UnitPos = unitpos with { Y = 0 };
        InputPos = inputpos;
        (_radius, _areaSize) = (drawradius, new(areawidth, areaheight));
        TouchPosList.Clear();
        TouchPosList.Add(inputpos);
        SetLinePoints();
        _enableTouchPos = true;
        Effect.Create(Pattern == LinePattern.Dot ? Dots : LineTemplateName, UnitPos);
        CreateLineEnd();
        Effect.Play("be_cmn_Draw_LineFree_a_wait");
    }

    /// <summary>Once a frame while the finger is down.</summary>
    public void UpdateDrawingLine(Vector3 unitpos, Vector2 inputpos)
    {
        UnitPos = unitpos with { Y = 0 };
        InputPos = inputpos;
        if (_enableTouchPos)
            UpdateTouchPos();
        _enableTouchPos &= SetLinePoints();
        UpdateDrawLine(canattack: LinePosList.Count > 1);
        UpdateLineEnd();
    }

    /// <summary>Once a frame from then on: the finished line goes with its unit.</summary>
    public void UpdateMoveDrawLine(Vector3 unitpos, Vector2 inputpos)
    {
        InputPos = inputpos;
        var way = (unitpos with { Y = 0 }) - UnitPos;
        UnitPos += way;
        for (var i = 0; i < LinePosList.Count; i++)
            LinePosList[i] += way;
        UpdateDrawLineEnd();
        UpdateLineEnd();
    }

    public void ClearTouchPos()
    {
        TouchPosList.Clear();
        _enableTouchPos = false;
    }

    /// <summary>So near to where it began, the draw is taken back.</summary>
    public bool IsCancel(Vector2 tp) =>
        TouchPosList is [var first, ..] && Vector2.Distance(first, tp) < ScreenWidth * CancelShare;

    public bool IsCancel() => TouchPosList.Count < 2 || IsCancel(TouchPosList[^1]);

    /// <summary>The line seen from its first point. Free lines lose points that tell little.</summary>
    public List<Vector3> GetLocalLinePos(bool half = true)
    {
        var line = half && Kind == LineKind.Free ? GetLinePosHalf() : LinePosList;
        return [.. line.Select(point => point - LinePosList[0])];
    }

    /// <summary>The point furthest from the first one, seen from there.</summary>
    public Vector3 GetFarPointLocal()
    {
        var far = Vector3.Zero;
        foreach (var point in LinePosList)
        {
            if ((point - LinePosList[0]).LengthSquared() > far.LengthSquared())
                far = point - LinePosList[0];
        }

        return far;
    }

    public float GetLineLength()
    {
        var length = 0f;
        for (var i = 1; i < LinePosList.Count; i++)
            length += Vector3.Distance(LinePosList[i - 1], LinePosList[i]);
        return length;
    }

    /// <summary>Takes away all that is seen.</summary>
    public void Destroy()
    {
        Effect.Destroy();
        DestroyEndPoint();
        _endArea?.DestroyObject();
        _endArea = null;
    }

    /// <summary>The draw is decided: the line flashes, and sparks run along it.</summary>
    public void FixEffect()
    {
        Effect.Play("be_cmn_Draw_LineFree_a_set");
        _endPoint?.InitFixEffect();
        Effect.Spark(GetShownLine());
    }

    /// <summary>The draw is carried out: the line goes as fast as the bullet flies.</summary>
    public virtual void InitDestroyAction(float spd) => Effect.BeginToGo(spd, GetLineLength());

    /// <summary>Once a frame; true when the line is gone.</summary>
    public virtual bool UpdateDestroyAction() => Effect.Wipe();

    /// <summary>Takes the finger's place into the list of touches.</summary>
    protected abstract void UpdateTouchPos();

    /// <summary>Adds the ground under a touch to the line. False when the line takes no more.</summary>
    protected abstract bool SetLinePoint(Vector2 touch);

    protected abstract void UpdateDrawLine(bool canattack);

    protected virtual void UpdateDrawLineEnd() => UpdateDrawLine(canattack: true);

    protected virtual void UpdateLineEnd()
    {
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

    protected void DestroyEndPoint()
    {
        _endPoint?.DestroyObject();
        _endPoint = null;
    }

    protected bool IsFurtherThan(float share, Vector2 touch) => Vector2.Distance(TouchPosList[^1], touch) > ScreenWidth * share;

    private void CreateLineEnd()
    {
        _endPoint = End == EndType.Arrow ? new DrawLineEndArrow { LineKind = Kind } : new DrawLineEndPoint();
        _endPoint.CreateLineEndObject(DrawId);
        if (Draw is not { AreaCircleType: not 0 })
            return;

        _endArea = new DrawLineEndArea { UnitId = UnitId };
        _endArea.CreateLineEndObject(DrawId);
    }

    private bool SetLinePoints()
    {
        LinePosList.Clear();
        var takesMore = true;
        foreach (var touch in TouchPosList)
            takesMore = SetLinePoint(touch);
        return takesMore;
    }

    /// <summary>At most every other point goes, and never the last.</summary>
    private IEnumerable<Vector3> GetLinePosHalf()
    {
        var (last, isSkipped) = (Vector3.Zero, true);
        for (var i = 0; i < LinePosList.Count; i++)
        {
            var point = LinePosList[i];
            isSkipped = !isSkipped && i < LinePosList.Count - 1 && Vector3.Distance(point, last) < FinestStep;
            if (isSkipped)
                continue;

            last = point;
            yield return point;
        }
    }
}
