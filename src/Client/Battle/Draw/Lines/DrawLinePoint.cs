namespace Qel.Client.App;

/// <summary>A line from the unit to one place.</summary>
public abstract class DrawLinePoint : DrawLineBase
{
    private const int Pieces = 14;
    private const float Height = 0.1f;

    protected override string LineTemplateName => "be_cmn_Draw_LineThrow_a";

    /// <summary>Shorter lines aren't drawn anew.</summary>
    protected virtual float ShortestLength => 0.2f;

    /// <summary>Where the line goes when the finger is there.</summary>
    protected virtual Vector3 TargetOf(Vector2 touch) => GetDrawLinePoint(touch);

    /// <summary>A point of the line as it is seen.</summary>
    protected virtual Vector3 PointAt(Vector3 start, Vector3 end, float rate) => Vector3.Lerp(start, end, rate);

    protected override void UpdateTouchPos()
    {
        if (TouchPosList.Count > 1)
            TouchPosList.RemoveAt(1);
        TouchPosList.Add(InputPos);
    }

    protected override bool SetLinePoint(Vector2 touch)
    {
        if (LinePosList.Count > 1)
            LinePosList.RemoveAt(1);
        LinePosList.Add(TargetOf(touch));
        return true;
    }

    protected override void UpdateDrawLine(bool canattack) => ShowLine(canattack && !IsCancel(InputPos));

    protected override void UpdateDrawLineEnd() => ShowLine(isShown: true);

    /// <summary>The points that are seen of the way between two places.</summary>
    protected List<Vector3> PointsBetween(Vector3 start, Vector3 end) =>
        [.. Enumerable.Range(0, Pieces + 1).Select(i => PointAt(start with { Y = Height }, end with { Y = Height }, (float)i / Pieces))];

    private void ShowLine(bool isShown)
    {
        if (!isShown || LinePosList.Count < 2)
            Effect.Show(isShown: false);
        else if (Vector3.Distance(LinePosList[0], LinePosList[1]) > ShortestLength)
            Effect.Show(UnitPos, [.. PointsBetween(LinePosList[0], LinePosList[1])]);
        else
            Effect.Show(isShown: true);
    }
}

/// <summary>Always as far as the unit reaches.</summary>
public sealed class DrawLineStraight : DrawLinePoint
{
    protected override Vector3 TargetOf(Vector2 touch) => GetDrawMaxPoint(touch);
}

/// <summary>Up to the finger.</summary>
public sealed class DrawLineStraightFree : DrawLinePoint;
